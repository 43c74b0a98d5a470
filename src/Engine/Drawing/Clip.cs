namespace Quorvel.Engine;

/// <summary>Cuts off what children draw outside the element's rectangle.</summary>
public sealed class Clip : Component
{
    readonly SKRoundRect shape = new();

    /// <summary>Rounds the corners of the cut.</summary>
    public float Radius
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Widens the cut beyond the rectangle.</summary>
    public Edges Margin
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Cuts by the shape of a picture instead.</summary>
    public Sprite? Mask
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Whether a point of the screen lies in the cut; its round corners count as well.</summary>
    internal bool Shows(Vector2 point)
    {
        var size = Element.Size;
        var local = Element.ToLocal(point) + Element.Pivot * size;
        return Area(size).Contains(local.X, size.Y - local.Y);
    }

    internal SKRect Area(Vector2 size) => new(-Margin.Left, -Margin.Top, size.X + Margin.Right, size.Y + Margin.Bottom);

    internal SKRoundRect Shape(SKRect area)
    {
        shape.SetRect(area, Radius, Radius);
        return shape;
    }
}
