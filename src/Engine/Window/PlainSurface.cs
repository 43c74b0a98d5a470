/*
 * Draws a stage by processor into the pixel buffer that SDL keeps for the window, then asks SDL to
 * bring it to the screen. The Skia surface only wraps that buffer.
 */
namespace Quorvel.Engine;

using SDL;
using static SDL.SDL3;

/// <summary>The processor draws straight into the pixels of the window.</summary>
sealed unsafe class PlainSurface(SDL_Window* window) : Surface
{
    SKSurface? surface;
    (nint Pixels, int Width, int Height) drawnOn;

    public override double Show(Stage stage, SKRectI view)
    {
        var target = SDL_GetWindowSurface(window);
        if (target is null)
            return 0;
        // SDL may hand out another buffer, as after a change of size, and the old wrapping would
        // then point at stale memory.
        if (drawnOn != (target->pixels, target->w, target->h))
        {
            surface?.Dispose();
            surface = SKSurface.Create(
                new SKImageInfo(target->w, target->h, ColourType(target->format), SKAlphaType.Opaque),
                target->pixels,
                target->pitch
            );
            drawnOn = (target->pixels, target->w, target->h);
        }
        // Skia gives no surface for a colour type of Unknown.
        if (surface is null)
            throw new PlatformNotSupportedException(
                $"This screen cannot be drawn on: its pixels are of the kind {target->format}."
            );
        stage.Draw(surface.Canvas, view);
        SDL_UpdateWindowSurface(window);
        return 0;
    }

    public override void Dispose() => surface?.Dispose();

    /// <summary>
    /// SDL names the channels from the highest bit down, Skia by their order in memory: XRGB8888
    /// lies there as B, G, R, X on a little-endian machine.
    /// </summary>
    static SKColorType ColourType(SDL_PixelFormat format) =>
        format switch
        {
            SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 => SKColorType.Bgra8888,
            SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
            SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
            _ => SKColorType.Unknown,
        };
}
