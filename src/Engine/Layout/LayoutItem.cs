namespace Quorvel.Engine;

/// <summary>What an element asks of the layout group above it.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Left where it is.</summary>
    public bool Ignored
    {
        get;
        set
        {
            field = value;
            Element?.Parent?.LayoutChanged();
        }
    }

    public Vector2 Min
    {
        get;
        set
        {
            field = value;
            Element?.Parent?.LayoutChanged();
        }
    }

    /// <summary>The wanted size; a negative number leaves the element's own.</summary>
    public Vector2 Preferred
    {
        get;
        set
        {
            field = value;
            Element?.Parent?.LayoutChanged();
        }
    } = new(-1);

    /// <summary>Its share of spare room beside the other children; across the line it takes all of it.</summary>
    public Vector2 Flexible
    {
        get;
        set
        {
            field = value;
            Element?.Parent?.LayoutChanged();
        }
    }
}
