namespace Quorvel.Engine;

/// <summary>Something drawn once at exactly the size at which it is shown: from then on its pixels are only copied.</summary>
sealed class PixelCopy(SKImage pixels)
{
    public SKImage? Pixels { get; private set; } = pixels;

    /// <summary>The last drawing of the screen that it was part of.</summary>
    public int Used { get; set; }

    /// <param name="opaque">Whether every pixel will be covered; such a copy is drawn several times as fast.</param>
    public static PixelCopy Draw(int width, int height, bool opaque, Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(
            new SKImageInfo(width, height, SKImageInfo.PlatformColorType, opaque ? SKAlphaType.Opaque : SKAlphaType.Premul)
        );
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            draw(canvas);
        }
        bitmap.SetImmutable();
        return new(SKImage.FromBitmap(bitmap));
    }

    public SKImage Use(PixelStore store)
    {
        Used = store.Drawing;
        return Pixels!;
    }

    public void Free()
    {
        Pixels?.Dispose();
        Pixels = null;
    }
}
