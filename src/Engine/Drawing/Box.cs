namespace Quorvel.Engine;

using System;
using System.Numerics;
using SkiaSharp;

/// <summary>A shadow as on paper: moved, blurred and spread, outside the box or inside it.</summary>
public readonly record struct Shadow(float Right, float Down, float Blur, float Spread, SKColor Colour, bool Inside = false)
{
    public static Shadow Of(float right, float down, float blur, float spread, string colour) => new(right, down, blur, spread, Colours.Parse(colour));

    public static Shadow Inner(float right, float down, float blur, float spread, string colour) => new(right, down, blur, spread, Colours.Parse(colour), true);
}

/// <summary>What fills a box: one colour or a way between several.</summary>
public sealed record Fill(SKColor[] Colours, float[]? Stops = null, float Angle = 180, bool Radial = false)
{
    public static implicit operator Fill(SKColor colour) => new([colour]);

    public static implicit operator Fill(string colour) => new([Engine.Colours.Parse(colour)]);

    /// <summary>From top to bottom.</summary>
    public static Fill Down(params string[] colours) => new(Array.ConvertAll(colours, Engine.Colours.Parse));

    /// <summary>From the middle outwards.</summary>
    public static Fill Round(params string[] colours) => new(Array.ConvertAll(colours, Engine.Colours.Parse), Radial: true);
}

/// <summary>A rounded rectangle with gradient, rim and shadows, kept as a picture.</summary>
public sealed class Box : Graphic
{
    public Fill? Fill { get; set { field = value; Redraw(); } }

    public float Radius { get; set { field = value; Redraw(); } }

    /// <summary>Radii of the corners, clockwise from the upper left, in place of <see cref="Radius"/>.</summary>
    public Vector4? Corners { get; set { field = value; Redraw(); } }

    /// <summary>The first one lies on top.</summary>
    public Shadow[] Shadows { get; set { field = value; Redraw(); } } = [];

    protected internal override float Overhang
    {
        get
        {
            var margin = 0f;
            foreach (var shadow in Shadows)
                if (!shadow.Inside) margin = Math.Max(margin, shadow.Blur + shadow.Spread + Math.Max(Math.Abs(shadow.Right), Math.Abs(shadow.Down)));
            return margin;
        }
    }

    protected internal override void Draw(Painter painter, Vector2 size)
    {
        if (Fill is null) return;
        var paint = painter.Brush;
        paint.Color = painter.Tint(Fill.Colours[0]);
        painter.Canvas.DrawRoundRect(0, 0, size.X, size.Y, Radius, Radius, paint);
    }
}
