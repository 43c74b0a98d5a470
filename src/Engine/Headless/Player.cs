namespace Quorvel.Engine;

/// <summary>
/// Plays a scene without a window and with its own clock: steps frames, finds, taps, drags, types and takes pictures.
/// </summary>
public sealed class Player : IDisposable
{
    const double FrameTime = 1 / 60.0;

    readonly List<string> faults = [];

    public Player(int width = 640, int height = 1136, int seed = 1)
    {
        Stage = new(width, height) { Random = new(seed) };
        Stage.Logged += Hear;
    }

    public Stage Stage { get; }

    /// <summary>What failed inside components since the last look; a player with faults left fails when it is disposed.</summary>
    public IReadOnlyList<string> TakeFaults()
    {
        var taken = faults.ToArray();
        faults.Clear();
        return taken;
    }

    /// <summary>Puts the element on the stage and plays its first frame.</summary>
    public Element Show(Element element)
    {
        // The test runner has put its own context in place, and waits for ever for what is still awaited there.
        Stage.TakeThread();
        Stage.Root.Add(element);
        Step();
        return element;
    }

    /// <summary>Plays a number of frames.</summary>
    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            // The clock must not run ahead of what other threads do.
            Background.WhenDone(Stage).Wait();
            Stage.Frame(FrameTime);
        }
    }

    /// <summary>Plays this many seconds.</summary>
    public void Play(double seconds) => Step((int)Math.Ceiling(seconds / FrameTime));

    /// <summary>Plays until the condition holds, and fails when it does not within the time.</summary>
    public void PlayUntil(Func<bool> condition, double seconds = 30)
    {
        for (var left = (int)(seconds / FrameTime); !condition(); left--)
        {
            if (left <= 0)
                throw new TimeoutException($"still waiting after {seconds} s of play; on the screen: {Outline()}");
            Step();
        }
    }

    /// <summary>The element of this name, or a path of names; fails when there is none that is switched on.</summary>
    public Element Find(string name)
    {
        var found = Stage.Root.Find(name) ?? throw new KeyNotFoundException($"no \"{name}\" on the screen: {Outline()}");
        return found.ActiveInTree
            ? found
            : Everything().FirstOrDefault(element => element.Name == name)
                ?? throw new KeyNotFoundException($"\"{name}\" is switched off");
    }

    /// <summary>Presses and lets go in the middle of the element; fails when something else lies over it.</summary>
    public void Tap(string name) => Tap(Find(name));

    public void Tap(Element element)
    {
        var at = element.WorldCentre;
        if (!Stage.Pointers.Reaches(element))
            throw new InvalidOperationException(
                $"{element.Path} cannot be tapped: {Stage.Pointers.Top(at)?.Path ?? "nothing"} lies there"
            );
        Tap(at);
    }

    public void Tap(Vector2 at)
    {
        Stage.Pointers.Down(0, at);
        Step();
        Stage.Pointers.Up(0, at);
        Step();
    }

    /// <summary>Drags from one point of the screen to another, over several frames.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Stage.Pointers.Down(0, from);
        Step();
        for (var i = 1; i <= frames; i++)
        {
            Stage.Pointers.Move(0, Vector2.Lerp(from, to, (float)i / frames));
            Step();
        }
        Stage.Pointers.Up(0, to);
        Step();
    }

    public void DragOnto(Element from, Element to) => Drag(from.WorldCentre, to.WorldCentre);

    /// <summary>Types on a real keyboard.</summary>
    public void Type(string text)
    {
        Stage.Type(text);
        Step();
    }

    public void Press(Key key)
    {
        Stage.Press(key);
        Step();
    }

    /// <summary>The screen as it looks now.</summary>
    public SKBitmap Picture() => Stage.Picture();

    /// <summary>Writes the screen to a PNG file.</summary>
    public void Save(string file) => Stage.Save(file);

    /// <summary>The colour at a point of the screen.</summary>
    public SKColor ColourAt(Vector2 at)
    {
        using var picture = Picture();
        return picture.GetPixel((int)at.X, picture.Height - 1 - (int)at.Y);
    }

    public void Dispose()
    {
        Stage.Quit();
        Stage.Root.DestroyChildren();
        Stage.Frame(0);
        if (faults.Count > 0)
            throw new InvalidOperationException("something failed on the stage:\n" + string.Join("\n", faults));
    }

    void Hear(string text, Exception? fault)
    {
        if (fault is not null)
            faults.Add($"{text}: {fault}");
    }

    string Outline() => string.Join(" ", Everything().Select(static element => element.Name).Take(60));

    IEnumerable<Element> Everything()
    {
        var waiting = new Stack<Element>([Stage.Root]);
        while (waiting.TryPop(out var element))
        {
            if (!element.Active)
                continue;
            yield return element;
            for (var i = element.Children.Count - 1; i >= 0; i--)
                waiting.Push(element.Children[i]);
        }
    }
}
