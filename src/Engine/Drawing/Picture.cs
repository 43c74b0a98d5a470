namespace Quorvel.Engine;

using System;
using System.Numerics;
using SkiaSharp;

public enum PictureKind { Plain, Sliced, Filled }

public enum FillWay { LeftToRight, RightToLeft, BottomToTop, TopToBottom, Clockwise, CounterClockwise }

/// <summary>A picture stretched over its element; a plain coloured rectangle when it has no sprite.</summary>
public sealed class Picture : Graphic, IMeasured
{
    public Sprite? Sprite { get; set { field = value; Element?.LayoutChanged(); Redraw(); } }

    /// <summary>Shown in place of <see cref="Sprite"/> while it is set.</summary>
    public Sprite? Override { get; set { field = value; Redraw(); } }

    public PictureKind Kind { get; set { field = value; Redraw(); } }

    /// <summary>Shows the whole picture undistorted in the middle of the element.</summary>
    public bool KeepAspect { get; set { field = value; Redraw(); } }

    /// <summary>How much of a filled picture shows, from 0 to 1.</summary>
    public float Fill { get; set { field = Math.Clamp(value, 0, 1); Redraw(); } } = 1;

    public FillWay FillWay { get; set { field = value; Redraw(); } }

    /// <summary>Draws a sliced picture without its middle.</summary>
    public bool Hollow { get; set { field = value; Redraw(); } }

    /// <summary>Divides the size of a sliced picture's borders.</summary>
    public float BorderScale { get; set { field = value; Redraw(); } } = 1;

    /// <summary>Gives the element the size of the picture.</summary>
    public void TakeNaturalSize()
    {
        if (Sprite is not null) Element.Size = Sprite.Size;
    }

    public Vector2 NaturalSize(float width) => Sprite?.Size ?? Vector2.Zero;

    protected internal override void Draw(Painter painter, Vector2 size)
    {
        var sprite = Override ?? Sprite;
        var paint = painter.Brush;
        paint.Color = painter.Tint(Colour);
        var area = new SKRect(0, 0, size.X, size.Y);
        if (sprite is null)
        {
            painter.Canvas.DrawRect(area, paint);
            return;
        }
        if (sprite.Image is { } image) painter.Canvas.DrawImage(image, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }
}
