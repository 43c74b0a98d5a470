namespace Quorvel.Engine;

/// <summary>A rounded rectangle with gradient, glints and shadows, kept as a picture while its size rests.</summary>
public class Box : Graphic
{
    BoxLook? look;
    SKColor tint = SKColors.White;
    BoxShown shown;

    public Fill? Fill
    {
        get;
        set
        {
            field = value;
            Change();
        }
    }

    public float Radius
    {
        get;
        set
        {
            field = value;
            Change();
        }
    }

    /// <summary>Radii of the corners, clockwise from the upper left, in place of <see cref="Radius"/>.</summary>
    public Vector4? Corners
    {
        get;
        set
        {
            field = value;
            Change();
        }
    }

    /// <summary>The first one lies on top.</summary>
    public Shadow[] Shadows
    {
        get;
        set
        {
            field = value;
            Change();
        }
    } = [];

    /// <summary>Small lights above the fill.</summary>
    public Glint[] Glints
    {
        get;
        set
        {
            field = value;
            Change();
        }
    } = [];

    protected internal override float Overhang => Look.Margin;

    BoxLook Look
    {
        get
        {
            var colour = Colour.WithAlpha(255);
            if (look is not null && tint == colour)
                return look;
            tint = colour;
            look = new(Fill, Corners ?? new(Radius), Shadows, Glints);
            return tint == SKColors.White ? look : look = look.Tinted(tint);
        }
    }

    protected internal override void Draw(Painter painter, Vector2 size) => painter.Draw(Look, size, Colour.Alpha, ref shown);

    void Change()
    {
        look = null;
        Redraw();
    }
}
