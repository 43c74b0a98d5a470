/*
 * Shows a running list of input and window events, with buttons that try the clipboard, links and
 * window commands. Build creates one label and gives it to an InputWatcher, which writes the
 * latest twenty lines into it. The watcher gets pointer events through its interfaces and the rest
 * from Stage events, to which it listens while enabled. It also puts a round mark under every
 * pressed pointer.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using System.Globalization;

/// <summary>Shows what window, pointers and keyboard tell, and asks the system for what it can do.</summary>
static class WindowPage
{
    public static Element Build()
    {
        // Shared with the "Paste" button, whose text stays until the next event, when the watcher
        // writes its own lines again.
        var told = Plain.Text("", 20, Place.Inset(16));
        told.Align = Vector2.Zero;
        return new("Window", Plain.Page)
        {
            new InputWatcher { Told = told },
            new Element("Told", Place.Inset(24, 0, 24, 330))
            {
                new Box { Fill = "#1d005e", Radius = 20 },
                told,
            },
            new Element("Buttons", Place.Bottom(24, 290, margin: 24))
            {
                new GridLayout
                {
                    Cell = new(286, 60),
                    Spacing = 20,
                    RowSpacing = 16,
                    Columns = 2,
                },
                Plain.Button("Copy the time", static () =>
                    Clipboard.Text = DateTime.Now.ToString("T", CultureInfo.CurrentCulture)
                ),
                Plain.Button("Paste", () => told.Text = Clipboard.Text),
                Plain.Button("Open a page", static () => Links.Open("https://example.org/")),
                Plain.Button("Write a letter", static () =>
                    Links.Write("zubo@example.org", "Hello", "How is the weather up there?")
                ),
                Plain.Button("Minimise", static () => Engine.Window.Current?.Minimise()),
                Plain.Button("End", static () => Engine.Window.Current?.Close()),
            },
        };
    }
}

/// <summary>Writes down the last things that happened, and marks each pointer.</summary>
sealed class InputWatcher : Component, IPointerDown, IPointerUp, IDrag, IWheel
{
    const int Lines = 20;

    readonly Queue<string> lines = new();
    /// <summary>
    /// The mark of each pointer by its Id, so several fingers can be followed at once.
    /// </summary>
    readonly Dictionary<int, Element> marks = [];

    public required Label Told { get; init; }

    /// <summary>
    /// Must come before Drag and PointerUp for the same Id, since both look up the mark that is
    /// stored here.
    /// </summary>
    public void PointerDown(PointerEvent pointer)
    {
        Tell($"pointer {pointer.Id} down at {pointer.Position:0}");
        marks[pointer.Id] = new("Mark", Place.Corner(0, 0, 90, 90))
        {
            new Box { Fill = "#ffde0080", Radius = 45 },
        };
        Element.Add(marks[pointer.Id]);
        // The pivot moves to the middle before the position is set, so the circle is centred on
        // the pointer.
        marks[pointer.Id].Pivot = new(0.5f);
        marks[pointer.Id].WorldPosition = pointer.Position;
    }

    /// <summary>
    /// Writes no line, as a drag would soon push the other events out of the list.
    /// </summary>
    public void Drag(PointerEvent pointer) => marks[pointer.Id].WorldPosition = pointer.Position;

    public void PointerUp(PointerEvent pointer)
    {
        Tell($"pointer {pointer.Id} up at {pointer.Position:0}");
        // The mark leaves the screen; the next press with this Id stores a new one in its place.
        marks[pointer.Id].Destroy();
    }

    public void Wheel(PointerEvent pointer, Vector2 steps) => Tell($"wheel {steps}");

    /// <summary>
    /// Each handler added here needs its counterpart in Disabled. Without it, Stage would go on
    /// calling a disabled watcher, and enabling it again would write every line twice.
    /// </summary>
    protected override void Enabled()
    {
        Stage.Typed += TellText;
        Stage.KeyPressed += TellKey;
        Stage.BackPressed += TellBack;
        Stage.FocusChanged += TellFocus;
        Stage.PauseChanged += TellPause;
    }

    protected override void Disabled()
    {
        Stage.Typed -= TellText;
        Stage.KeyPressed -= TellKey;
        Stage.BackPressed -= TellBack;
        Stage.FocusChanged -= TellFocus;
        Stage.PauseChanged -= TellPause;
    }

    protected override void Resized() => Tell($"{Stage.PixelSize.X} × {Stage.PixelSize.Y} pixels");

    void TellText(string text) => Tell($"typed \"{text}\"");

    /// <summary>
    /// Reports the key and answers false, whichever key it was.
    /// </summary>
    bool TellKey(Key key)
    {
        Tell($"key {key}");
        return false;
    }

    void TellBack() => Tell("back");

    void TellFocus(bool focused) => Tell(focused ? "in front" : "behind");

    void TellPause(bool paused) => Tell(paused ? "minimised" : "back again");

    /// <summary>
    /// Drops the oldest line before it adds the new one, so the queue never holds more than twenty:
    /// the 21st event pushes out the first. The label is then rewritten as a whole, oldest line on
    /// top.
    /// </summary>
    void Tell(string line)
    {
        if (lines.Count == Lines)
            lines.Dequeue();
        lines.Enqueue(line);
        Told.Text = string.Join('\n', lines);
    }
}
