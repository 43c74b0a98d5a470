namespace Quorvel.Engine;

/// <summary>What fills a box: one colour or a way between several.</summary>
/// <param name="Stops">Where the colours lie on the way, from 0 to 1; evenly spread where none are given.</param>
/// <param name="Angle">The way's direction in degrees: 0 goes up, 90 to the right, 180 down.</param>
/// <param name="Radial">Goes from the middle outwards.</param>
public sealed record Fill(SKColor[] Colours, float[]? Stops = null, float Angle = 180, bool Radial = false)
{
    /// <summary>The middle of a radial fill, as a fraction from the upper left corner.</summary>
    public Vector2 Centre { get; init; } = new(0.5f);

    /// <summary>
    /// A radial fill ends in a circle through the farthest corner, and not in an oval that touches the nearest sides.
    /// </summary>
    public bool ToCorner { get; init; }

    public static implicit operator Fill(SKColor colour) => new([colour]);

    public static implicit operator Fill(string colour) => new([Engine.Colours.Parse(colour)]);

    /// <summary>From top to bottom.</summary>
    public static Fill Down(params string[] colours) => new(Array.ConvertAll(colours, Engine.Colours.Parse));

    /// <summary>From the middle outwards.</summary>
    public static Fill Round(params string[] colours) => new(Array.ConvertAll(colours, Engine.Colours.Parse), Radial: true);

    /// <summary>The same way with its colours at these places.</summary>
    public Fill At(params float[] stops) => this with { Stops = stops };

    internal bool IsOpaque => Array.TrueForAll(Colours, static colour => colour.Alpha == 255);

    internal SKShader? Shader(SKRect area)
    {
        if (Colours.Length == 1)
            return null;
        if (!Radial)
        {
            var (sin, cos) = MathF.SinCos(Angle * MathF.PI / 180);
            var way = new SKPoint(sin, -cos);
            var half = (MathF.Abs(area.Width * sin) + MathF.Abs(area.Height * cos)) / 2;
            var middle = new SKPoint(area.MidX, area.MidY);
            return SKShader.CreateLinearGradient(
                new(middle.X - way.X * half, middle.Y - way.Y * half),
                new(middle.X + way.X * half, middle.Y + way.Y * half),
                Colours,
                Stops,
                SKShaderTileMode.Clamp
            );
        }
        var centre = new SKPoint(area.Left + area.Width * Centre.X, area.Top + area.Height * Centre.Y);
        var (farX, farY) = (
            MathF.Max(centre.X - area.Left, area.Right - centre.X),
            MathF.Max(centre.Y - area.Top, area.Bottom - centre.Y)
        );
        if (ToCorner)
            return SKShader.CreateRadialGradient(
                centre,
                MathF.Sqrt(farX * farX + farY * farY),
                Colours,
                Stops,
                SKShaderTileMode.Clamp
            );
        var (nearX, nearY) = (MathF.Max(0.01f, area.Width - farX), MathF.Max(0.01f, area.Height - farY));
        return Oval(centre, nearX, nearY, Colours, Stops);
    }

    internal static SKShader Oval(SKPoint centre, float radiusX, float radiusY, SKColor[] colours, float[]? stops) =>
        SKShader.CreateRadialGradient(
            default,
            1,
            colours,
            stops,
            SKShaderTileMode.Clamp,
            SKMatrix.CreateScaleTranslation(radiusX, radiusY, centre.X, centre.Y)
        );

    public bool Equals(Fill? other) =>
        other is not null
        && Angle == other.Angle
        && Radial == other.Radial
        && Centre == other.Centre
        && ToCorner == other.ToCorner
        && Colours.AsSpan().SequenceEqual(other.Colours)
        && (Stops ?? []).AsSpan().SequenceEqual(other.Stops ?? []);

    public override int GetHashCode() => HashCode.Combine(Colours.Length, Colours[0], Colours[^1], Angle, Radial);
}
