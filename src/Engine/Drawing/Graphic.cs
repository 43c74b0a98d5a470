namespace Quorvel.Engine;

/// <summary>Something that can be seen, drawn into the rectangle of its element.</summary>
public abstract class Graphic : Component
{
    SKColor colour = SKColors.White;
    float alpha = 1;

    /// <summary>Tints what is drawn.</summary>
    public SKColor Colour
    {
        get => colour;
        set
        {
            if (colour == value)
                return;
            colour = value;
            Redraw();
        }
    }

    /// <summary>How much of it shows, beside the alpha of its colour.</summary>
    public float Alpha
    {
        get => alpha;
        set
        {
            if (alpha == value)
                return;
            alpha = value;
            Redraw();
        }
    }

    /// <summary>Whether pointers hit it; what is hit keeps them from what lies behind.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>A shader in place of the plain colour, or null.</summary>
    public Effect? Effect
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>How far it draws beyond its rectangle.</summary>
    protected internal virtual float Overhang => 0;

    /// <summary>Draws with the origin in the upper left corner, y downwards, in canvas units.</summary>
    protected internal abstract void Draw(Painter painter, Vector2 size);

    /// <summary>Whether the point, from the upper left corner downwards, hits it.</summary>
    protected internal virtual bool Hits(Vector2 point, Vector2 size) =>
        point.X >= 0 && point.Y >= 0 && point.X <= size.X && point.Y <= size.Y;
}

/// <summary>Catches pointers without being seen.</summary>
public sealed class TouchArea : Graphic
{
    protected internal override void Draw(Painter painter, Vector2 size) { }
}
