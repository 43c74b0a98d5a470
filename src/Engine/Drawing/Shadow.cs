namespace Quorvel.Engine;

/// <summary>A shadow as on paper: moved, blurred and spread, outside the box or inside it.</summary>
public readonly record struct Shadow(float Right, float Down, float Blur, float Spread, SKColor Colour, bool Inside = false)
{
    public static Shadow Of(float right, float down, float blur, float spread, string colour) =>
        new(right, down, blur, spread, Colours.Parse(colour));

    public static Shadow Inner(float right, float down, float blur, float spread, string colour) =>
        new(right, down, blur, spread, Colours.Parse(colour), true);

    /// <summary>How far it reaches out of the box.</summary>
    internal float Reach => Inside ? 0 : MathF.Max(0, 1.5f * Blur + Spread + MathF.Max(MathF.Abs(Right), MathF.Abs(Down)));
}

/// <summary>A small oval of light on a box, its place measured from the upper left corner.</summary>
public readonly record struct Glint(float X, float Y, float RadiusX, float RadiusY, SKColor Colour)
{
    public static Glint Of(float x, float y, float radiusX, float radiusY, string colour = "#ffffffd9") =>
        new(x, y, radiusX, radiusY, Colours.Parse(colour));
}
