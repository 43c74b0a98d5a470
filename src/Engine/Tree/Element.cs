namespace Quorvel.Engine;

using System.Collections;

/// <summary>A node of the scene: a name, a rectangle, children and the components that draw and behave.</summary>
public sealed partial class Element : IEnumerable
{
    readonly List<Element> children = [];
    readonly List<Component> components = [];
    internal readonly List<Graphic> Graphics = [];
    internal Group? Group;
    internal Clip? Clip;
    internal LayoutGroup? LayoutGroup;
    internal AspectFit? AspectFit;
    internal bool ListensToPointer;
    bool active = true;

    public Element(string name, Place? place = null)
    {
        Name = name;
        (place ?? Place.Default).ApplyTo(this);
    }

    public string Name { get; set; }

    /// <summary>A word by which <see cref="Stage.FindByTag"/> finds the element.</summary>
    public string? Tag { get; set; }

    public Element? Parent { get; private set; }

    public IReadOnlyList<Element> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>The stage on which the element lives, until it has heard of its end, or null.</summary>
    public Stage? Stage { get; private set; }

    /// <summary>False from the call of <see cref="Destroy"/> on.</summary>
    public bool Exists { get; private set; } = true;

    /// <summary>The names from the root down to this element.</summary>
    public string Path => Parent is null ? Name : Parent.Path + "/" + Name;

    /// <summary>The element's own switch; an element that is off neither draws, moves nor answers, with all below it.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            LayoutChanged();
            Stage?.Redraw();
            RefreshLife();
        }
    }

    /// <summary>False hides the element with all below it from eyes and pointers; it lives on.</summary>
    public bool Visible
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Stage?.Redraw();
        }
    } = true;

    /// <summary>Whether this element and all above it are switched on and live on a stage.</summary>
    public bool ActiveInTree
    {
        get
        {
            if (Stage is null)
                return false;
            for (var at = this; at is not null; at = at.Parent)
                if (!at.active || !at.Exists)
                    return false;
            return true;
        }
    }

    /// <summary>Whether the groups here and above let controls answer.</summary>
    public bool Interactable
    {
        get
        {
            for (var at = this; at is not null; at = at.Parent)
            {
                if (at.Group is not { Active: true } group)
                    continue;
                if (!group.Interactable)
                    return false;
                if (group.IgnoresParents)
                    return true;
            }
            return true;
        }
    }

    /// <summary>The place among the children of the parent; later ones lie on top.</summary>
    public int Order
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
                return;
            var siblings = Parent.children;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent.LayoutChanged();
            Stage?.Redraw();
        }
    }

    public void ToFront() => Order = int.MaxValue;

    public void ToBack() => Order = 0;

    /// <summary>Adds a child on top of the others and brings it to life when this element lives.</summary>
    public void Add(Element child)
    {
        if (child.Parent is not null)
            throw new InvalidOperationException($"{child.Path} already has a parent; a template makes a new element each time");
        if (!child.Exists)
            throw new InvalidOperationException($"{child.Path} was destroyed");
        Link(child);
        child.RefreshLife();
    }

    /// <summary>Adds a component; one that brought an element of its own comes as a child.</summary>
    public void Add(Component component)
    {
        if (component.Element is not null)
        {
            Add(component.Element);
            return;
        }
        component.Element = this;
        components.Add(component);
        Notice(component);
        LayoutChanged();
        Stage?.Redraw();
        if (!ActiveInTree)
            return;
        Create(component);
        RefreshLife(component);
    }

    /// <summary>Adds several children or components.</summary>
    public void Add(IEnumerable<Element> more)
    {
        foreach (var child in more)
            Add(child);
    }

    /// <summary>Adds the component and returns it.</summary>
    public T With<T>(T component)
        where T : Component
    {
        Add(component);
        return component;
    }

    /// <summary>Makes a copy of the template below this element and returns it, created but not yet started.</summary>
    public Element Make(Func<Element> template)
    {
        var made = template();
        Add(made);
        return made;
    }

    /// <summary>Makes a copy of the template below this element and returns its component.</summary>
    public T Make<T>(Func<T> template)
        where T : Component
    {
        var made = template();
        Add(made.Element);
        return made;
    }

    /// <summary>Moves the element under another parent, on top of its children.</summary>
    /// <param name="keepPlace">True keeps the place on the screen, false the numbers relative to the parent.</param>
    public void SetParent(Element parent, bool keepPlace)
    {
        // What was destroyed stays gone.
        if (!Exists)
            return;
        for (var at = parent; at is not null; at = at.Parent)
            if (at == this)
                throw new InvalidOperationException($"{Path} cannot lie in itself");
        var (position, scale, rotation, size) = (WorldPosition, WorldScale, WorldRotation, Size);
        var old = Parent;
        Parent?.children.Remove(this);
        Parent = null;
        old?.LayoutChanged();
        if (parent.Stage != Stage)
            Leave();
        Link(parent, this);
        if (keepPlace)
        {
            Size = size;
            WorldScale = scale;
            WorldRotation = rotation;
            WorldPosition = position;
        }
        RefreshLife();
    }

    /// <summary>The first component of this type on the element, or null.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    /// <summary>The first component of this type on the element or above it, or null.</summary>
    public T? GetAbove<T>()
        where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Every component of this type on the element and below it, in drawing order.</summary>
    public IEnumerable<T> GetBelow<T>(bool alsoInactive = true)
        where T : class
    {
        if (!alsoInactive && !active)
            yield break;
        foreach (var component in components)
            if (component is T found)
                yield return found;
        foreach (var child in children)
        foreach (var found in child.GetBelow<T>(alsoInactive))
            yield return found;
    }

    /// <summary>The first element of this name below this one, or null; "a/b" names a b somewhere below an a.</summary>
    public Element? Find(string name)
    {
        var slash = name.IndexOf('/');
        if (slash >= 0)
            return Find(name[..slash])?.Find(name[(slash + 1)..]);
        foreach (var child in children)
        {
            if (child.Name == name)
                return child;
            if (child.Find(name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Takes the element off the screen at once; its components hear of it at the end of the frame.</summary>
    public void Destroy()
    {
        if (!Exists)
            return;
        var stage = Stage;
        var parent = Parent;
        SetGone();
        parent?.children.Remove(this);
        Parent = null;
        parent?.LayoutChanged();
        Sleep(false);
        stage?.Redraw();
        if (stage is null)
            Bury();
        else
            stage.Bury(this);
    }

    public void DestroyChildren()
    {
        while (children.Count > 0)
            children[^1].Destroy();
    }

    internal void Remove(Component component)
    {
        if (!components.Remove(component))
            return;
        Graphics.Clear();
        (Group, Clip, LayoutGroup, AspectFit, ListensToPointer) = (null, null, null, null, false);
        foreach (var left in components)
            Notice(left);
        TurnOff(component);
        End(component);
        LayoutChanged();
        Stage?.Redraw();
    }

    /// <summary>Runs Destroyed on everything below and here.</summary>
    internal void Bury()
    {
        for (var i = 0; i < children.Count; i++)
            children[i].Bury();
        foreach (var component in components.ToArray())
            End(component);
        Stage = null;
    }

    internal void JoinStage(Stage stage)
    {
        Join(stage);
        RefreshLife();
    }

    /// <summary>
    /// Brings the life of every component from here down in line with the switches: all are created before one is enabled.
    /// </summary>
    internal void RefreshLife()
    {
        if (Stage is null)
            return;
        if (ActiveInTree)
        {
            Wake(Create);
            Wake(Enable);
        }
        Sleep(ActiveInTree);
    }

    /// <summary>The same for one component, after its own switch was turned.</summary>
    internal void RefreshLife(Component component)
    {
        if (!component.Active)
            TurnOff(component);
        else if (ActiveInTree)
            Enable(component);
    }

    static void Create(Component component)
    {
        if (component.Life != Life.None)
            return;
        component.Life = Life.Created;
        Guard(component, static one => one.Created());
    }

    static void Enable(Component component)
    {
        if (!component.Active || (component.Life & (Life.Created | Life.Enabled | Life.Destroyed)) != Life.Created)
            return;
        component.Life |= Life.Enabled;
        component.Element.Stage!.Enrol(component);
        Guard(component, static one => one.Enabled());
    }

    void Wake(Action<Component> act)
    {
        if (!active || !Exists)
            return;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            act(component);
            if (!active || !Exists)
                return;
            if (i >= components.Count || components[i] != component)
                i = components.IndexOf(component);
        }
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            child.Wake(act);
            if (!active || !Exists)
                return;
            if (i >= children.Count || children[i] != child)
                i = children.IndexOf(child);
        }
    }

    void Sleep(bool aboveOn)
    {
        var on = aboveOn && active;
        for (var i = components.Count - 1; i >= 0; i--)
        {
            if (i >= components.Count)
                continue;
            var component = components[i];
            if (!(on && component.Active))
                TurnOff(component);
        }
        for (var i = children.Count - 1; i >= 0; i--)
            if (i < children.Count)
                children[i].Sleep(on);
    }

    static void TurnOff(Component component)
    {
        if ((component.Life & Life.Enabled) == 0)
            return;
        component.Life &= ~Life.Enabled;
        component.Element.Stage?.Dismiss(component);
        component.StopRoutines();
        Guard(component, static one => one.Disabled());
    }

    static void End(Component component)
    {
        component.Life |= Life.Destroyed;
        if ((component.Life & Life.Created) != 0)
            Guard(component, static one => one.Destroyed());
        // What was begun while it was switched off ends too.
        component.StopRoutines();
    }

    internal static void Guard(Component component, Action<Component> act)
    {
        try
        {
            act(component);
        }
        catch (Exception fault)
        {
            Log.Fault($"{component.Element.Path} ({component.GetType().Name})", fault);
        }
    }

    void Link(Element child) => Link(this, child);

    static void Link(Element parent, Element child)
    {
        child.Parent = parent;
        parent.children.Add(child);
        child.PlaceChanged();
        parent.LayoutChanged();
        if (parent.Stage is not null && child.Stage is null)
            child.Join(parent.Stage);
        parent.Stage?.Redraw();
    }

    void Join(Stage stage)
    {
        Stage = stage;
        if (LayoutGroup is not null || AspectFit is not null)
            stage.Layout.Mark(this);
        foreach (var child in children)
            child.Join(stage);
    }

    void Leave()
    {
        if (Stage is null)
            return;
        Sleep(false);
        Stage.Redraw();
        Forget();
    }

    void Forget()
    {
        Stage = null;
        foreach (var child in children)
            child.Forget();
    }

    void SetGone()
    {
        Exists = false;
        foreach (var child in children)
            child.SetGone();
    }

    void Notice(Component component)
    {
        switch (component)
        {
            case Graphic graphic:
                Graphics.Add(graphic);
                break;
            case Group group:
                Group = group;
                break;
            case Clip clip:
                Clip = clip;
                break;
            case LayoutGroup layout:
                LayoutGroup = layout;
                break;
            case AspectFit aspect:
                AspectFit = aspect;
                break;
        }
        ListensToPointer |= component is IPointerListener;
    }

    IEnumerator IEnumerable.GetEnumerator() => children.GetEnumerator();

    public override string ToString() => Path;
}
