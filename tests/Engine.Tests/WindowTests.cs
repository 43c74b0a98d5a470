/*
 * Runs a real Window with a Stage and checks what the stage hears when SDL events arrive. A test
 * pushes events from inside the running window by way of Play, the window takes them from SDL's
 * queue, and the components and handlers on the stage write what reached them into told. Play
 * returns after the window has closed, so handlers and elements must be set up before it and told
 * compared after it.
 */
namespace Quorvel.Engine.Tests;

using System.Diagnostics;
using SDL;
using static SDL.SDL3;

/// <summary>A window on a screen that only exists in memory; what people do is put into its queue of events.</summary>
public sealed unsafe class WindowTests : IDisposable
{
    readonly Window window;
    readonly Stage stage;
    readonly List<string> told = [];

    public WindowTests()
    {
        // SDL chooses its video driver when video starts, so the hint has to come before the
        // window is made.
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        window = new("test", 640 / 1136f);
        stage = new(window.ViewSize.Width, window.ViewSize.Height);
    }

    public void Dispose() => window.Dispose();

    /// <summary>
    /// Writes down each pointer event with the pointer's number. The element's name stands in downs
    /// and clicks, which shows which of two elements was hit.
    /// </summary>
    sealed class Touched(List<string> told) : Component, IPointerDown, IPointerUp, IPointerClick, IWheel
    {
        public void PointerDown(PointerEvent pointer) => told.Add($"{pointer.Id} down on {Element.Name}");

        public void PointerUp(PointerEvent pointer) => told.Add($"{pointer.Id} up");

        public void PointerClick(PointerEvent pointer) => told.Add($"{pointer.Id} click on {Element.Name}");

        public void Wheel(PointerEvent pointer, Vector2 steps) => told.Add($"wheel {steps.Y}");
    }

    /// <summary>Runs the window until this has been done and seen.</summary>
    void Play(Action act)
    {
        // The events are pushed from a posted action, when the window is already running. Closing
        // is put off by two more posts, one inside the other, so that the events are dealt with
        // before the window goes.
        stage.Post(() =>
        {
            act();
            stage.Post(() => stage.Post(window.Close));
        });
        // Gives the stage a task of 50 ms to finish as it quits, so closing with work still open
        // is gone through as well.
        stage.Quitting += () => stage.FinishBeforeEnd(Task.Delay(50));
        window.Run(stage);
    }

    /// <summary>
    /// SDL copies the event into its queue, so a pointer to the parameter is enough.
    /// </summary>
    static void Happen(SDL_Event happened) => SDL_PushEvent(&happened);

    /// <summary>
    /// SDL_Event is a union whose members all begin with the type, so filling tfinger sets the
    /// event's type too. x and y are fractions of the window from 0 to 1, unlike the mouse's. The
    /// ids start at 1000, so the small numbers in told cannot be SDL's own.
    /// </summary>
    static SDL_Event Finger(SDL_EventType type, int finger, float x, float y) =>
        new()
        {
            tfinger = new()
            {
                type = type,
                fingerID = (SDL_FingerID)(ulong)(1000 + finger),
                x = x,
                y = y,
            },
        };

    static SDL_Event Button(int button, bool down, float x, float y) =>
        new()
        {
            button = new()
            {
                type = down ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
                button = (byte)button,
                down = down,
                x = x,
                y = y,
            },
        };

    static SDL_Event Pressed(SDL_Keycode key, SDL_Keymod mod = 0) =>
        new()
        {
            key = new()
            {
                type = SDL_EventType.SDL_EVENT_KEY_DOWN,
                key = key,
                mod = mod,
                down = true,
            },
        };

    [Fact]
    public void Mouse_wheel_and_fingers_reach_what_lies_under_them_each_with_its_number()
    {
        // One element lies along the bottom and one along the top, so the name in told proves that
        // the height of each event was carried over rightly.
        stage.Root.Add(new Element("low", Place.Bottom(0, 500)) { new Touched(told) });
        stage.Root.Add(new Element("high", Place.Top(0, 500)) { new Touched(told) });
        var bottom = window.ViewSize.Height - 10;
        Play(() =>
        {
            Happen(Button(SDL_BUTTON_LEFT, true, 10, bottom));
            Happen(Button(SDL_BUTTON_LEFT, false, 10, bottom));
            Happen(
                new()
                {
                    wheel = new()
                    {
                        type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL,
                        y = -1,
                        mouse_x = 10,
                        mouse_y = 10,
                    },
                }
            );
            // Finger 7 becomes pointer 0 and finger 8, coming while 0 is held, becomes 1. Once
            // both are gone, finger 9 gets 0 again, so numbers are reused from the lowest.
            Happen(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 7, 0.5f, 0.1f));
            Happen(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 8, 0.5f, 0.9f));
            Happen(Finger(SDL_EventType.SDL_EVENT_FINGER_UP, 7, 0.5f, 0.1f));
            // A cancelled finger is let go without a click, hence "1 up" with no click after it.
            Happen(Finger(SDL_EventType.SDL_EVENT_FINGER_CANCELED, 8, 0.5f, 0.9f));
            Happen(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 9, 0.5f, 0.9f));
        });
        Assert.Equal(
            [
                "0 down on low",
                "0 up",
                "0 click on low",
                "wheel -1",
                "0 down on high",
                "1 down on low",
                "0 up",
                "0 click on high",
                "1 up",
                "0 down on low",
            ],
            told
        );
    }

    [Fact]
    public void What_is_held_while_the_window_is_minimised_is_let_go()
    {
        stage.Root.Add(new Element("held", Place.Fill) { new Touched(told) });
        Play(() =>
        {
            Happen(Button(SDL_BUTTON_LEFT, true, 10, 10));
            Happen(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED } });
            Happen(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_RESTORED } });
            Happen(Button(SDL_BUTTON_LEFT, false, 10, 10));
        });
        // The "0 up" comes from minimising. The button's own release after the window is restored
        // adds neither a second up nor a click.
        Assert.Equal(["0 down on held", "0 up"], told);
    }

    [Fact]
    public void Keys_back_button_pause_and_clipboard_arrive()
    {
        // Both Escape and the mouse's X1 button arrive here and not as keys, which is why told
        // begins with "back" twice.
        stage.BackPressed += () => told.Add("back");
        stage.KeyPressed += key =>
        {
            told.Add($"{key}");
            return true;
        };
        stage.PauseChanged += paused => told.Add(paused ? "paused" : "resumed");
        Play(() =>
        {
            Happen(Pressed(SDL_Keycode.SDLK_ESCAPE));
            Happen(Button(SDL_BUTTON_X1, true, 0, 0));
            Happen(Pressed(SDL_Keycode.SDLK_V, SDL_Keymod.SDL_KMOD_LCTRL));
            // V without Ctrl is no key press for the stage and leaves nothing in told.
            Happen(Pressed(SDL_Keycode.SDLK_V));
            Happen(Pressed(SDL_Keycode.SDLK_BACKSPACE));
            Happen(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED } });
            // Hidden follows minimised with no return between them, and the stage is told of one
            // pause only.
            Happen(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_HIDDEN } });
            Happen(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_RESTORED } });
        });
        Assert.Equal(["back", "back", "Paste", "Backspace", "paused", "resumed"], told);
        Clipboard.Text = "Zubo";
        Assert.Equal("Zubo", SDL_GetClipboardText());
    }
}
