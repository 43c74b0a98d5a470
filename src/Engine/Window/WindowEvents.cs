/*
 * Translates SDL events into calls on the stage and its window. Take handles one event at a time,
 * but only stores pointer motion in moves, where a later place overwrites an earlier one, until
 * Settle delivers it. The window calls Settle once its queue is empty, and Take does so itself
 * before presses, lifts, wheel turns and the mouse leaving, so that the stage hears of these after
 * the movement that led to them. The mouse is pointer 0, and fingers are numbered by their slot in
 * the list.
 */
namespace Quorvel.Engine;

using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

/// <summary>Tells a stage what happens to its window, and what mouse, fingers and keyboard do there.</summary>
sealed unsafe class WindowEvents(Window window)
{
    // A finger keeps its place in this list, and with it the number of its pointer, until it is lifted.
    readonly List<SDL_FingerID?> fingers = [];
    /// <summary>
    /// Places not yet told to the stage, by pointer number: ten motions in one batch become a
    /// single Move.
    /// </summary>
    readonly Dictionary<int, Vector2> moves = [];
    /// <summary>
    /// The first is the pause state last told to the stage, the second whether the latest key press
    /// was a repeat.
    /// </summary>
    bool away,
        repeats;

    public void Take(Stage stage, in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                window.Close();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                // True also when the stage's part of the window has only shifted; the redraw
                // follows either way.
                if (window.Resize())
                    stage.Resize(window.ViewSize.Width, window.ViewSize.Height);
                stage.Redraw();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED:
                window.NotePlace();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                stage.Redraw();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                Pause(stage, true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED
            or SDL_EventType.SDL_EVENT_WINDOW_SHOWN
            or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                Pause(stage, false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                stage.SetFocused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                stage.SetFocused(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                // A stored move delivered after Gone would bring the pointer back.
                Settle(stage);
                stage.Pointers.Gone(0);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                moves[0] = window.ToStage(happened.motion.x, happened.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Settle(stage);
                TakeButton(stage, happened.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Settle(stage);
                var wheel = happened.wheel;
                // Shift turns an upright wheel sideways, unless the wheel already moves sideways
                // by itself: (0, 1) becomes (1, 0) with Shift and stays (0, 1) without.
                var sideways = (SDL_GetModState() & SDL_Keymod.SDL_KMOD_SHIFT) != 0 && wheel.x == 0;
                stage.Pointers.Wheel(
                    window.ToStage(wheel.mouse_x, wheel.mouse_y),
                    sideways ? new(wheel.y, 0) : new(-wheel.x, wheel.y)
                );
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN
            or SDL_EventType.SDL_EVENT_FINGER_MOTION
            or SDL_EventType.SDL_EVENT_FINGER_UP
            or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeFinger(stage, happened.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // A key held too long is one letter, but for those who write.
                if (
                    (!repeats || stage.Focus is not null)
                    && Marshal.PtrToStringUTF8((nint)happened.text.text) is { Length: > 0 } text
                )
                    stage.Type(text);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                // Kept for the text event that follows the key, as that one does not say whether
                // it is a repeat.
                repeats = happened.key.repeat;
                // Window keys count once per press, or a held F11 would flip the screen back and
                // forth.
                if (!repeats && TakesWindow(happened.key))
                    break;
                // Back and Enter act once per press, while others, such as Backspace and the
                // arrows, go on while held.
                if (KeyOf(happened.key) is { } key && !(key is Key.Back or Key.Enter && repeats))
                    stage.Press(key);
                break;
        }
    }

    /// <summary>Moves each pointer once, to where it has come by now.</summary>
    public void Settle(Stage stage)
    {
        foreach (var (pointer, at) in moves)
            stage.Pointers.Move(pointer, at);
        // Makes a second call without new motion do nothing.
        moves.Clear();
    }

    void Pause(Stage stage, bool paused)
    {
        // One change of the window can send several of these events, and the stage should hear of
        // it once.
        if (away == paused)
            return;
        away = paused;
        stage.SetPaused(paused);
    }

    /// <summary>
    /// The side button goes back when pressed, and the left one works pointer 0. Other buttons do
    /// nothing.
    /// </summary>
    void TakeButton(Stage stage, SDL_MouseButtonEvent button)
    {
        if (button.button == SDL_BUTTON_X1 && button.down)
            stage.PressBack();
        if (button.button != SDL_BUTTON_LEFT)
            return;
        var at = window.ToStage(button.x, button.y);
        if (button.down)
            stage.Pointers.Down(0, at);
        else
            stage.Pointers.Up(0, at);
    }

    /// <summary>
    /// A new finger takes the first free slot. With fingers in slots 0 and 1, lifting the first
    /// empties slot 0 for the next one, while the other remains pointer 1.
    /// </summary>
    void TakeFinger(Stage stage, SDL_TouchFingerEvent finger)
    {
        // SDL gives the place of a finger as a fraction of the window, while ToStage wants window
        // units: 0.5 across a width of 800 is 400.
        var size = window.Size;
        var at = window.ToStage(finger.x * size.X, finger.y * size.Y);
        var pointer = fingers.IndexOf(finger.fingerID);
        if (finger.type == SDL_EventType.SDL_EVENT_FINGER_DOWN)
        {
            // A null entry is a slot whose finger has been lifted.
            if (pointer < 0)
                pointer = fingers.IndexOf(null);
            if (pointer < 0)
            {
                pointer = fingers.Count;
                // Only makes room; the number of the finger is written just below.
                fingers.Add(null);
            }
            fingers[pointer] = finger.fingerID;
            Settle(stage);
            stage.Pointers.Down(pointer, at);
        }
        // A motion or lift of a finger that holds no slot is ignored.
        if (pointer < 0)
            return;
        if (finger.type == SDL_EventType.SDL_EVENT_FINGER_MOTION)
            moves[pointer] = at;
        if (finger.type is not (SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED))
            return;
        // Freed before the stage is called, so that an exception there, which the window logs and
        // survives, cannot leave the slot taken.
        fingers[pointer] = null;
        Settle(stage);
        if (finger.type == SDL_EventType.SDL_EVENT_FINGER_CANCELED)
            stage.Pointers.Cancel(pointer);
        else
            stage.Pointers.Up(pointer, at);
        // A finger does not hover after its lift, as a mouse does, so its pointer ends here.
        stage.Pointers.Gone(pointer);
    }

    static SDL_Keymod Command => OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;

    /// <summary>The usual keys for the window itself.</summary>
    bool TakesWindow(SDL_KeyboardEvent pressed)
    {
        // True means the key is used up and Take does not pass it to the stage.
        var (command, alt) = ((pressed.mod & Command) != 0, (pressed.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);
        if (pressed.key == SDL_Keycode.SDLK_F11 || alt && pressed.key == SDL_Keycode.SDLK_RETURN)
            window.ToggleFullScreen();
        else if (command && !alt && pressed.key is SDL_Keycode.SDLK_Q or SDL_Keycode.SDLK_W && command)
            window.Close();
        else
            return false;
        return true;
    }

    /// <summary>
    /// Null stands for a key without a meaning of its own here; letters arrive as text events
    /// instead.
    /// </summary>
    static Key? KeyOf(SDL_KeyboardEvent pressed)
    {
        var command = Command;
        // With Alt held too this is no command, since AltGr can be reported as Ctrl and Alt
        // together.
        if ((pressed.mod & command) != 0 && (pressed.mod & SDL_Keymod.SDL_KMOD_ALT) == 0)
        {
            // Every key ends here while the command key is held, so one not listed gives null and
            // does not fall through to its plain meaning.
            return pressed.key switch
            {
                SDL_Keycode.SDLK_A => Key.SelectAll,
                SDL_Keycode.SDLK_C => Key.Copy,
                SDL_Keycode.SDLK_V => Key.Paste,
                SDL_Keycode.SDLK_X => Key.Cut,
                SDL_Keycode.SDLK_Z => Key.Undo,
                SDL_Keycode.SDLK_LEFT => Key.WordLeft,
                SDL_Keycode.SDLK_RIGHT => Key.WordRight,
                SDL_Keycode.SDLK_BACKSPACE => Key.WordBackspace,
                _ => null,
            };
        }
        // A key not listed here goes on to the plain table: Shift with Enter is still Enter.
        if ((pressed.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0)
        {
            switch (pressed.key)
            {
                case SDL_Keycode.SDLK_LEFT:
                    return Key.SelectLeft;
                case SDL_Keycode.SDLK_RIGHT:
                    return Key.SelectRight;
                case SDL_Keycode.SDLK_HOME:
                    return Key.SelectHome;
                case SDL_Keycode.SDLK_END:
                    return Key.SelectEnd;
                case SDL_Keycode.SDLK_TAB:
                    return Key.BackTab;
            }
        }
        return pressed.key switch
        {
            SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Back,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_TAB => Key.Tab,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_UP => Key.Up,
            SDL_Keycode.SDLK_DOWN => Key.Down,
            SDL_Keycode.SDLK_HOME => Key.Home,
            SDL_Keycode.SDLK_END => Key.End,
            _ => null,
        };
    }
}
