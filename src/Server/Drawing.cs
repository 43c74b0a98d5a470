namespace Quorvel.Pelliwick.Server;

using System.IO;
using SkiaSharp;
using Svg.Skia;

/// <summary>Turns drawings into pictures.</summary>
static class Drawing
{
    /// <summary>The drawing as PNG, this many pixels wide.</summary>
    public static byte[] Png(string file, int width)
    {
        using var svg = new SKSvg();
        var drawing = svg.Load(file) ?? throw new InvalidDataException($"{file} is no drawing.");
        var scale = width / drawing.CullRect.Width;
        using var surface = SKSurface.Create(new SKImageInfo(width, (int)(drawing.CullRect.Height * scale)));
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(drawing);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
