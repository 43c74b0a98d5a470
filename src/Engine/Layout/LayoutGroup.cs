namespace Quorvel.Engine;

/// <summary>Distances from the four edges.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public static implicit operator Edges(float all) => new(all, all, all, all);

    public Vector2 Sum => new(Left + Right, Top + Bottom);
}

/// <summary>Places the children of its element, and can size the element by what it holds.</summary>
public abstract class LayoutGroup : Component
{
    public Edges Padding
    {
        get;
        set => Change(ref field, value);
    }

    public float Spacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Where the children lie in spare room: 0 left or top, 0.5 the middle, 1 right or bottom.</summary>
    public Vector2 Align
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Makes the element as wide as what it holds.</summary>
    public bool FitWidth
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Makes the element as high as what it holds.</summary>
    public bool FitHeight
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The size that the content asks for, when this much width is there.</summary>
    public abstract Vector2 Measure(float width);

    /// <summary>Places the children.</summary>
    protected internal abstract void Arrange();

    protected internal override void Enabled() => Element.LayoutChanged();

    /// <summary>The size that an element asks of its parent's layout.</summary>
    public static Vector2 Wish(Element element, float width)
    {
        var item = element.Get<LayoutItem>();
        var wish =
            element.LayoutGroup is { Active: true } group && (group.FitWidth || group.FitHeight)
                ? Fitted(element, group, width)
                : element.RawSize;
        if (item is null)
            return wish;
        for (var axis = 0; axis < 2; axis++)
            if (item.Preferred[axis] >= 0)
                wish[axis] = item.Preferred[axis];
            else if (item.Flexible[axis] > 0)
                wish[axis] = 0;
        return Vector2.Max(wish, item.Min);
    }

    /// <summary>Sizes the element by its content.</summary>
    internal void Fit()
    {
        if (!FitWidth && !FitHeight)
            return;
        var size = Element.RawSize;
        var wish = Fitted(Element, this, size.X);
        if (wish == size)
            return;
        var anchors = Element.Parent is null ? Vector2.Zero : (Element.AnchorMax - Element.AnchorMin) * Element.Parent.RawSize;
        Element.SizeDelta = wish - anchors;
    }

    protected List<Element> Placed()
    {
        var placed = new List<Element>();
        foreach (var child in Element.Children)
            if (child.Active && child.Get<LayoutItem>() is not { Ignored: true })
                placed.Add(child);
        return placed;
    }

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Element?.LayoutChanged();
    }

    static Vector2 Fitted(Element element, LayoutGroup group, float width)
    {
        var content = group.Measure(group.FitWidth ? float.PositiveInfinity : width);
        var size = element.RawSize;
        return new(group.FitWidth ? content.X : size.X, group.FitHeight ? content.Y : size.Y);
    }
}
