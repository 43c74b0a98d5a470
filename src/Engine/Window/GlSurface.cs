/*
 * Draws a stage through OpenGL into the default framebuffer of an SDL window. Instances come from
 * Create, which makes the context, turns down a software driver unless told otherwise, and returns
 * null when nothing usable comes of it, so that the caller can draw another way. Show keeps one
 * Skia surface until the pixel size changes. The instance owns both contexts but not the window,
 * which has to outlive it.
 */
namespace Quorvel.Engine;

using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

/// <summary>The graphics card draws.</summary>
sealed unsafe class GlSurface : Surface
{
    public const int StencilBits = 8;

    const uint Rgba8 = 0x8058,
        Renderer = 0x1F01;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GRContext graphics;
    readonly double pace;
    SKSurface? surface;
    SKSizeI drawnOn;

    GlSurface(SDL_Window* window, SDL_GLContextState* context, GRContext graphics)
    {
        this.window = window;
        this.context = context;
        this.graphics = graphics;
        SDL_GL_SetSwapInterval(1);
        var screen = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        // Seconds per picture: 144 Hz gives about 0.0069, and an unknown rate counts as 60 Hz. The
        // loop waits three quarters of it and leaves the rest to the swap.
        pace = 1 / (screen is not null && screen->refresh_rate > 0 ? screen->refresh_rate : 60);
    }

    /// <summary>False where it is known, without the cost of a try, that there is no graphics card to ask.</summary>
    public static bool MayExist => !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidia0");

    /// <summary>
    /// The surface of a window made for OpenGL, or null when there is no driver or only one that draws by processor.
    /// </summary>
    public static GlSurface? Create(SDL_Window* window, bool evenSlow = false)
    {
        var context = SDL_GL_CreateContext(window);
        if (context is null)
            return null;
        if (evenSlow || !IsSlow())
        {
            // Answering 0 for the egl names tells Skia that those functions are absent.
            using var gl = GRGlInterface.Create(static name =>
                name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name)
            );
            if (gl is not null && GRContext.CreateGl(gl) is { } graphics)
                return new(window, context, graphics);
        }
        // Reached when the driver is slow or Skia refuses it; the window stays with the caller.
        SDL_GL_DestroyContext(context);
        return null;
    }

    public override double Show(Stage stage, SKRectI view)
    {
        int width,
            height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (surface is null || drawnOn != new SKSizeI(width, height))
        {
            surface?.Dispose();
            using var target = new GRBackendRenderTarget(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
            surface = SKSurface.Create(graphics, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
            drawnOn = new(width, height);
        }
        stage.Draw(surface.Canvas, view);
        // Skia queues its commands, so they have to be sent before the buffers are swapped.
        graphics.Flush();
        SDL_GL_SwapWindow(window);
        return pace;
    }

    public override void Dispose()
    {
        // Each of these rests on the next, hence this order.
        surface?.Dispose();
        graphics.Dispose();
        SDL_GL_DestroyContext(context);
    }

    static bool IsSlow()
    {
        // Needs the context that Create has just made current. A missing function or name counts
        // as slow.
        var ask = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        var name = ask is null ? null : Marshal.PtrToStringUTF8(ask(Renderer));
        return name is null
            || name.Contains("llvmpipe")
            || name.Contains("softpipe")
            || name.Contains("swrast")
            || name.Contains("Software")
            || name.Contains("SwiftShader")
            || name.Contains("GDI Generic");
    }
}
