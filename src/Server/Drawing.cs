namespace Quorvel.Pelliwick.Server;

using SkiaSharp;
using Svg.Skia;

/// <summary>Turns drawings into pictures for the game.</summary>
static class Drawing
{
    const int Quality = 88;

    /// <summary>A piece of a larger drawing as WebP.</summary>
    public static byte[] Paint(SKRect area, float density, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(
            new SKImageInfo((int)MathF.Ceiling(area.Width * density), (int)MathF.Ceiling(area.Height * density))
        );
        surface.Canvas.Scale(density);
        surface.Canvas.Translate(-area.Left, -area.Top);
        draw(surface.Canvas);
        using var image = surface.Snapshot();
        using var picture = image.Encode(SKEncodedImageFormat.Webp, Quality);
        return picture.ToArray();
    }

    /// <summary>An SVG file as WebP of this many pixels' width.</summary>
    public static byte[] Paint(string file, int width)
    {
        using var svg = new SKSvg();
        var drawing = svg.Load(file) ?? throw new InvalidDataException($"{file} is no drawing.");
        return Paint(drawing.CullRect, width / drawing.CullRect.Width, canvas => canvas.DrawPicture(drawing));
    }
}
