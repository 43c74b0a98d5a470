namespace Quorvel.Pelliwick.Vfx;

using SkiaSharp;

/// <summary>
/// A wheel of light beams as wide as its element. Drawn anew each time, it turns in half the time that a picture needs.
/// </summary>
sealed class LightBeams : Graphic
{
    readonly SKPaint paint;
    readonly SKPath path;

    /// <param name="breadth">Of a beam, in degrees.</param>
    /// <param name="colours">From the middle outwards.</param>
    public LightBeams(int count, float breadth, SKColor[] colours, float[] stops)
    {
        Touchable = false;
        paint = new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(default, 1, colours, stops, SKShaderTileMode.Clamp),
        };
        using var builder = new SKPathBuilder();
        for (var i = 0; i < count; i++)
        {
            var from = i * 2 * MathF.PI / count;
            builder.MoveTo(0, 0);
            builder.LineTo(MathF.Cos(from), MathF.Sin(from));
            builder.LineTo(MathF.Cos(from + breadth * MathF.PI / 180), MathF.Sin(from + breadth * MathF.PI / 180));
            builder.Close();
        }
        path = builder.Detach();
    }

    protected override void Draw(Painter painter, Vector2 size)
    {
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.Translate(size.X / 2, size.Y / 2);
        canvas.Scale(size.X / 2);
        paint.Color = painter.Tint(SKColors.White);
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }

    protected override void Destroyed()
    {
        paint.Shader?.Dispose();
        paint.Dispose();
        path.Dispose();
    }
}
