namespace Quorvel.Engine;

using SDL;
using static SDL.SDL3;

/// <summary>A native window that shows a stage.</summary>
public sealed unsafe class Window : Loop, IDisposable
{
    const float LargestPart = 0.9f;
    const int LeastHeight = 480;
    const int IconSize = 256;

    readonly string title;
    readonly float ratio;
    readonly uint wakeEvent;
    readonly WindowEvents events;
    readonly SDL_Window* window;
    readonly Surface surface;
    readonly Dictionary<PointerShape, nint> cursors = [];
    SKRectI view;
    WindowPlace place;
    PointerShape shape;
    bool hidden;

    /// <param name="ratio">Width by height of what is shown; night lies around it where the window is wider or higher.</param>
    /// <param name="graphicsCard">Null takes it where there is one.</param>
    /// <param name="last">Where it stood before.</param>
    public Window(string title, float ratio, bool? graphicsCard = null, WindowPlace? last = null)
    {
        (this.title, this.ratio) = (title, ratio);
        SDL_SetMainReady();
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        // Text is always taken, which must not call up the keyboard of a touch screen.
        SDL_SetHint(SDL_HINT_ENABLE_SCREEN_KEYBOARD, "0"u8);
        // Others keep their shadows while the game is open.
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8);
        SDL_SetAppMetadata(title, null, title.ToLowerInvariant());
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new PlatformNotSupportedException($"No window can be opened here: {SDL_GetError()}.");
        wakeEvent = SDL_RegisterEvents(1);
        var tryCard = graphicsCard ?? GlSurface.MayExist;
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, GlSurface.StencilBits);
        window = Open(title, tryCard ? SDL_WindowFlags.SDL_WINDOW_OPENGL : 0, last);
        Surface? drawnByCard = tryCard && window is not null ? GlSurface.Create(window, graphicsCard is true) : null;
        if (tryCard && drawnByCard is null)
        {
            if (window is not null)
                SDL_DestroyWindow(window);
            window = Open(title, 0, last);
        }
        if (window is null)
            throw new PlatformNotSupportedException($"No window can be opened here: {SDL_GetError()}.");
        surface = drawnByCard ?? new PlainSurface(window);
        events = new(this);
        Current = this;
        SDL_StartTextInput(window);
        Resize();
    }

    /// <summary>The open window, or null.</summary>
    public static Window? Current { get; private set; }

    /// <summary>Where it stands now, or stood before it was maximised.</summary>
    public WindowPlace Place => place;

    /// <summary>The part of the window that a stage fills, in pixels.</summary>
    public SKSizeI ViewSize => view.Size;

    public void Dispose()
    {
        Current = null;
        surface.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>
    /// Shows this picture of the assets beside the title and among the running programs, once it has been read.
    /// </summary>
    public void ShowIcon(string path) =>
        Background
            .Run(() =>
            {
                using var whole = SKBitmap.Decode(Assets.Find(path));
                return whole?.Resize(
                    new SKImageInfo(IconSize, IconSize, SKColorType.Rgba8888, SKAlphaType.Unpremul),
                    new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
                );
            })
            .ContinueWith(read => SetIcon(read.Result), TaskScheduler.FromCurrentSynchronizationContext());

    /// <summary>
    /// Shows these words in the place of the title and lets the system call the player to it; null gives the title back.
    /// </summary>
    public void Call(string? words)
    {
        SDL_SetWindowTitle(window, words ?? title);
        if (words is not null)
            SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    /// <summary>Shows itself above all others, where the system lets it.</summary>
    public void ComeToFront()
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
            SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <summary>Fills the whole screen, or goes back to a window.</summary>
    public void ToggleFullScreen() =>
        SDL_SetWindowFullscreen(window, (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);

    /// <summary>Puts the window out of the way, as the home button of a phone does.</summary>
    public void Minimise() => SDL_MinimizeWindow(window);

    internal static string ReadClipboard() => SDL_GetClipboardText() ?? "";

    internal static void WriteClipboard(string text) => SDL_SetClipboardText(text);

    internal static bool OpenLink(string address) => SDL_OpenURL(address);

    /// <summary>A place of the window, in its own units from the upper left, as pixels of the stage.</summary>
    internal Vector2 ToStage(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window);
        return new(x * density - view.Left, view.Bottom - y * density);
    }

    internal Vector2 Size
    {
        get
        {
            int width,
                height;
            SDL_GetWindowSize(window, &width, &height);
            return new(width, height);
        }
    }

    /// <summary>Finds the largest part of the window that has the right ratio.</summary>
    internal bool Resize()
    {
        int width,
            height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        var (wide, high) = ((int)MathF.Round(height * ratio), (int)MathF.Round(width / ratio));
        var size =
            Math.Abs(wide - width) <= 2 ? new SKSizeI(width, height)
            : wide < width ? new(wide, height)
            : new(width, high);
        NotePlace();
        var before = view;
        view = SKRectI.Create((width - size.Width) / 2, (height - size.Height) / 2, size.Width, size.Height);
        return view != before;
    }

    protected override void Sleep(double seconds) => SDL_WaitEventTimeout(null, (int)Math.Ceiling(seconds * 1000));

    protected override void WakeUp()
    {
        var wake = new SDL_Event { type = wakeEvent };
        SDL_PushEvent(&wake);
    }

    protected override void TakeEvents(Stage stage)
    {
        SDL_Event next;
        try
        {
            while (SDL_PollEvent(&next))
                if (!hidden || next.Type == SDL_EventType.SDL_EVENT_QUIT)
                    events.Take(stage, next);
            events.Settle(stage);
            Show(stage.Pointers.Shape);
        }
        catch (Exception fault)
        {
            Log.Fault("an event of the window", fault);
        }
    }

    protected override double Show(Stage stage) => hidden ? 0 : surface.Show(stage, view);

    protected override void Hide()
    {
        hidden = true;
        SDL_HideWindow(window);
    }

    /// <summary>Keeps in mind how the window stands while it is neither maximised nor fills the screen.</summary>
    internal void NotePlace()
    {
        var flags = SDL_GetWindowFlags(window);
        var maximised = (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;
        if (maximised || (flags & (SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) != 0)
        {
            place = place with { Maximised = maximised };
            return;
        }
        int left,
            top,
            width,
            height;
        SDL_GetWindowPosition(window, &left, &top);
        SDL_GetWindowSize(window, &width, &height);
        place = new(left, top, width, height, false);
    }

    void Show(PointerShape wanted)
    {
        if (shape == wanted)
            return;
        shape = wanted;
        if (!cursors.TryGetValue(wanted, out var cursor))
            cursors[wanted] = cursor = (nint)SDL_CreateSystemCursor(
                wanted switch
                {
                    PointerShape.Hand => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
                    PointerShape.Text => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
                    _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
                }
            );
        SDL_SetCursor((SDL_Cursor*)cursor);
    }

    void SetIcon(SKBitmap? icon)
    {
        if (icon is null)
            return;
        var surface = SDL_CreateSurfaceFrom(
            icon.Width,
            icon.Height,
            SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888,
            icon.GetPixels(),
            icon.RowBytes
        );
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
        icon.Dispose();
    }

    SDL_Window* Open(string title, SDL_WindowFlags flags, WindowPlace? last)
    {
        flags |= SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var display = SDL_GetPrimaryDisplay();
        if (last is { } before)
        {
            var middle = new SDL_Point { x = before.Left + before.Width / 2, y = before.Top + before.Height / 2 };
            display = SDL_GetDisplayForPoint(&middle);
        }
        SDL_Rect room;
        SDL_GetDisplayUsableBounds(display, &room);
        var height = MathF.Min(Stage.CanvasHeight * MathF.Max(1, SDL_GetDisplayContentScale(display)), room.h * LargestPart);
        height = MathF.Min(height, room.w * LargestPart / ratio);
        var size = new SKSizeI((int)MathF.Round(height * ratio), (int)MathF.Round(height));
        // The screen may be another one than before.
        if (last is { } kept)
            size = new(Math.Min(kept.Width, room.w), Math.Min(kept.Height, room.h));
        if (last is { Maximised: true })
            flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        var opened = SDL_CreateWindow(title, size.Width, size.Height, flags);
        if (opened is null)
            return null;
        SDL_SetWindowMinimumSize(opened, (int)(LeastHeight * ratio), LeastHeight);
        if (last is { } at)
            SDL_SetWindowPosition(
                opened,
                Math.Clamp(at.Left, room.x, room.x + room.w - size.Width),
                Math.Clamp(at.Top, room.y, room.y + room.h - size.Height)
            );
        return opened;
    }
}
