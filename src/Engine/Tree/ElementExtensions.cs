namespace Quorvel.Engine;

/// <summary>Helpers that let a scene file read like an outline.</summary>
public static class ElementExtensions
{
    /// <summary>Gives the thing a name in the outline.</summary>
    public static T As<T>(this T thing, out T name)
        where T : class => name = thing;

    /// <summary>Changes the thing in passing.</summary>
    public static T Do<T>(this T thing, Action<T> change)
        where T : class
    {
        change(thing);
        return thing;
    }

    /// <summary>Puts the component on a new element of its own at this place.</summary>
    public static T On<T>(this T component, string name, Place? place = null)
        where T : Component
    {
        new Element(name, place).Add(component);
        return component;
    }

    /// <summary>Adds children to the component's element.</summary>
    public static T Holding<T>(this T component, params ReadOnlySpan<Element> children)
        where T : Component
    {
        foreach (var child in children)
            component.Element.Add(child);
        return component;
    }

    /// <summary>Switches the component's element off.</summary>
    public static T Hidden<T>(this T component)
        where T : Component
    {
        component.Element.Active = false;
        return component;
    }
}
