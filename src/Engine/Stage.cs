namespace Quorvel.Engine;

/// <summary>The living tree of elements with its clock: what a window shows, or a test steps through.</summary>
public sealed class Stage
{
    public const float CanvasHeight = 1136;
    public const float CanvasWidth = 640;

    static readonly AsyncLocal<Stage> Present = new();

    readonly MainThread mainThread = new();
    readonly List<Component?> updates = [],
        lateUpdates = [];
    readonly List<Component> fresh = [],
        starting = [],
        resizables = [];
    readonly List<ScrollView> scrolls = [];
    readonly List<Element> graves = [];
    readonly List<Task> lastWork = [];
    readonly Painter painter = new();
    int updating;
    bool sizesChanged,
        redraw = true;

    public Stage(int pixelWidth, int pixelHeight)
    {
        Layout = new(this);
        Routines = new(this);
        Tweens = new(this);
        Pointers = new(this);
        KeyPath = new(this);
        Sound = new(this);
        Root = new("Root");
        Resize(pixelWidth, pixelHeight);
        Root.JoinStage(this);
        Present.Value = this;
        TakeThread();
    }

    /// <summary>
    /// The stage that was made last where this runs, or where it was started from; null where there is none.
    /// </summary>
    public static Stage Current => Present.Value!;

    /// <summary>Covers the window; its scale turns canvas units into pixels.</summary>
    public Element Root { get; }

    public GameTime Time { get; } = new();

    /// <summary>Chance for everything that moves; a test gives it a seed.</summary>
    public Random Random { get; set; } = new();

    public Tweener Tweens { get; }

    public Pointers Pointers { get; }

    /// <summary>Leads through the screen by the keys that nothing else takes.</summary>
    public KeyPath KeyPath { get; }

    public Sound Sound { get; }

    /// <summary>The text that was copied, while no window can keep it.</summary>
    internal string Copied { get; set; } = "";

    /// <summary>The address that was opened last.</summary>
    internal string? OpenedLink { get; set; }

    internal PixelStore Pixels { get; } = new();

    /// <summary>What is made here in place of the program's own templates.</summary>
    internal Dictionary<string, Func<Element>> Templates { get; } = [];

    /// <summary>Work on other threads that is under way for this stage.</summary>
    internal List<Task> Work { get; } = [];

    /// <summary>Pixels a canvas unit.</summary>
    public float Scale => Root.Scale.Y;

    public Vector2 PixelSize { get; private set; }

    /// <summary>Counts the frames since the stage began.</summary>
    public int FrameNumber { get; private set; }

    /// <summary>Counts how often the screen was drawn.</summary>
    public int DrawingNumber { get; private set; }

    /// <summary>Whether the screen has to be drawn anew.</summary>
    public bool NeedsDrawing => redraw;

    /// <summary>Wakes a sleeping loop, from any thread.</summary>
    public Action? Wake
    {
        get => mainThread.Wake;
        set => mainThread.Wake = value;
    }

    /// <summary>Raised when the window was minimised or hidden, and when it came back.</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>Raised when the window got or lost the focus.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>Hears every line that is logged for this stage and, when something failed, the exception.</summary>
    public event Action<string, Exception?>? Logged;

    /// <summary>Raised once, when the program ends.</summary>
    public event Action? Quitting;

    /// <summary>Raised for the back key (Escape, or the back button of the mouse).</summary>
    public event Action? BackPressed;

    /// <summary>Raised for text that was typed on a real keyboard while no field takes it.</summary>
    public event Action<string>? Typed;

    /// <summary>Raised for every other key but the back key while no field takes it, until somebody says true: taken.</summary>
    public event Func<Key, bool>? KeyPressed;

    internal LayoutKeeper Layout { get; }

    internal RoutineRunner Routines { get; }

    internal Shows Shows { get; } = new();

    public void Resize(int pixelWidth, int pixelHeight)
    {
        PixelSize = new(Math.Max(1, pixelWidth), Math.Max(1, pixelHeight));
        var scale = PixelSize.Y / CanvasHeight;
        Root.ForgetDrawing();
        Root.Scale = new(scale);
        Root.SizeDelta = PixelSize / scale;
        Root.AnchoredPosition = PixelSize / 2;
        Redraw();
    }

    /// <summary>
    /// One frame: what was posted, routines, updates, tweens, late updates, layout, waits for the frame's end, destruction. It
    /// takes many such steps while a show runs out.
    /// </summary>
    public void Frame(double seconds)
    {
        TakeThread();
        Time.Advance(seconds);
        Step();
        for (Shows.Begin(); Shows.GoesOn(); Step())
            Time.Skip(Shows.Step);
    }

    void Step()
    {
        FrameNumber++;
        mainThread.Run();
        StartFresh();
        Routines.Run(frameEnd: false);
        StartFresh();
        RunUpdates(updates, static component => component.Update());
        Tweens.Step(Time.Delta);
        RunUpdates(lateUpdates, static component => component.LateUpdate());
        StartFresh();
        Settle();
        Routines.Run(frameEnd: true);
        StartFresh();
        Settle();
        KeyPath.Follow();
        BuryDead();
    }

    /// <summary>Lets the clocks run on over a time in which nothing was to be done.</summary>
    public void Rest(double seconds) => Time.Rest(seconds);

    /// <summary>Starts every component that lives but has not started yet.</summary>
    public void StartFresh()
    {
        while (fresh.Count > 0)
        {
            starting.AddRange(fresh);
            fresh.Clear();
            foreach (var component in starting)
            {
                if ((component.Life & (Life.Enabled | Life.Started | Life.Destroyed)) != Life.Enabled)
                    continue;
                component.Life |= Life.Started;
                Element.Guard(component, static one => one.Started());
            }
            starting.Clear();
        }
    }

    /// <summary>Draws the screen into this part of the canvas; what lies around it is black.</summary>
    public void Draw(SKCanvas canvas, SKRectI view)
    {
        redraw = false;
        DrawingNumber++;
        Settle();
        painter.Paint(canvas, this, view);
    }

    /// <summary>The screen as it looks now.</summary>
    public SKBitmap Picture()
    {
        var bitmap = new SKBitmap((int)PixelSize.X, (int)PixelSize.Y);
        using var canvas = new SKCanvas(bitmap);
        Draw(canvas, new(0, 0, bitmap.Width, bitmap.Height));
        return bitmap;
    }

    /// <summary>Writes the screen to a PNG file.</summary>
    public void Save(string file)
    {
        using var picture = Picture();
        // Written by the encoder itself, a full disk would end the program.
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, png.AsSpan());
    }

    /// <summary>Asks for a new drawing of the screen.</summary>
    public void Redraw() => redraw = true;

    /// <summary>
    /// Seconds until the loop has something to do; 0 when it has now, infinity when only an event can bring more.
    /// </summary>
    public double SecondsToSleep()
    {
        if (
            redraw
            || mainThread.HasWork
            || fresh.Count > 0
            || graves.Count > 0
            || Tweens.Busy
            || Shows.RunOut
            || HasAny(updates)
            || HasAny(lateUpdates)
        )
            return 0;
        return Math.Max(0, Routines.NextDue() - Time.Real);
    }

    /// <summary>Runs the action on the main thread in the next frame.</summary>
    public void Post(Action action) => mainThread.Post(static state => ((Action)state!)(), action);

    /// <summary>The first element with this tag that is switched on, or null.</summary>
    public Element? FindByTag(string tag) => FindByTag(Root, tag);

    /// <summary>Every element with this tag that is switched on.</summary>
    public List<Element> FindAllByTag(string tag)
    {
        var found = new List<Element>();
        Collect(Root, tag, found);
        return found;
    }

    /// <summary>Counts what lives, to notice what a screen has left behind.</summary>
    public Census TakeCensus() => new(Root.GetBelow<Component>().Count(), Routines.Count, Tweens.Count, Pixels.Count);

    public void SetPaused(bool paused)
    {
        // What is let go while the window is away, nobody tells of.
        if (paused)
            Pointers.CancelAll();
        Tell(PauseChanged, heard => heard(paused));
    }

    public void SetFocused(bool focused) => Tell(FocusChanged, heard => heard(focused));

    public void Quit() => Tell(Quitting, static heard => heard());

    /// <summary>Lets the program wait a short time for this work before it ends.</summary>
    public void FinishBeforeEnd(Task work) => lastWork.Add(work);

    internal bool MayEnd => lastWork.TrueForAll(static work => work.IsCompleted);

    public void PressBack() => BackPressed?.Invoke();

    /// <summary>Text from a real keyboard: the focused field takes it, or <see cref="Typed"/> tells of it.</summary>
    public void Type(string text)
    {
        Shows.Hurry();
        if (Focus is { ActiveInTree: true } field)
            field.TextTyped(text);
        else if (text == " " && KeyPath.Framed is not null)
            KeyPath.Press();
        else
            Typed?.Invoke(text);
    }

    public void Press(Key key)
    {
        Shows.Hurry();
        if (key == Key.Back)
            PressBack();
        else if (Focus is { ActiveInTree: true } field && key is not (Key.Tab or Key.BackTab))
            field.KeyTyped(key);
        else if (!IsTaken(key))
            KeyPath.Take(key);
    }

    bool IsTaken(Key key)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(KeyPressed))
            if (listener(key))
                return true;
        return false;
    }

    /// <summary>The component that takes what is typed, or null.</summary>
    public ITextTarget? Focus
    {
        get;
        set
        {
            if (field == value)
                return;
            var old = field;
            field = value;
            old?.FocusChanged(false);
            value?.FocusChanged(true);
            FocusMoved?.Invoke();
        }
    }

    /// <summary>Raised when <see cref="Focus"/> has changed.</summary>
    public event Action? FocusMoved;

    internal void Enrol(Component component)
    {
        if ((component.Life & Life.Started) == 0)
            fresh.Add(component);
        if ((component.Wanted & Wants.Resized) != 0)
        {
            resizables.Add(component);
            sizesChanged = true;
        }
        if (component is ScrollView scroll)
            scrolls.Add(scroll);
        if (component is IShow show)
            Shows.Add(show);
        EnrolUpdates(component);
    }

    internal void EnrolUpdates(Component component)
    {
        Place(updates, component, Wants.Update, ref component.UpdateSlot);
        Place(lateUpdates, component, Wants.LateUpdate, ref component.LateUpdateSlot);

        static void Place(List<Component?> list, Component component, Wants want, ref int slot)
        {
            var wanted = (component.Wanted & want) != 0 && component.Updates && (component.Life & Life.Enabled) != 0;
            if (wanted && slot < 0)
            {
                slot = list.Count;
                list.Add(component);
            }
            else if (!wanted && slot >= 0)
            {
                list[slot] = null;
                slot = -1;
            }
        }
    }

    internal void Dismiss(Component component)
    {
        if ((component.Wanted & Wants.Resized) != 0)
            resizables.Remove(component);
        if (component is ScrollView scroll)
            scrolls.Remove(scroll);
        if (component is IShow show)
            Shows.Remove(show);
        EnrolUpdates(component);
    }

    /// <summary>Lets what is awaited from here on go on in a frame of this stage.</summary>
    internal void TakeThread() => SynchronizationContext.SetSynchronizationContext(mainThread);

    /// <summary>The same where this is the thread that the stage was made on.</summary>
    internal void KeepThread()
    {
        if (mainThread.IsHere)
            TakeThread();
    }

    /// <summary>False when nobody listens.</summary>
    internal bool Tell(string text, Exception? fault)
    {
        Logged?.Invoke(text, fault);
        return Logged is not null;
    }

    internal void SizesChanged() => sizesChanged = true;

    internal void Bury(Element element) => graves.Add(element);

    void RunUpdates(List<Component?> list, Action<Component> act)
    {
        updating++;
        var gaps = 0;
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i] is { } component)
            {
                if ((component.Life & Life.Started) != 0)
                    Element.Guard(component, act);
            }
            else
                gaps++;
        }
        updating--;
        if (gaps > 0 && updating == 0)
            CloseGaps(list, list == updates);
    }

    static void CloseGaps(List<Component?> list, bool early)
    {
        list.RemoveAll(static component => component is null);
        for (var i = 0; i < list.Count; i++)
        {
            if (early)
                list[i]!.UpdateSlot = i;
            else
                list[i]!.LateUpdateSlot = i;
        }
    }

    void Settle()
    {
        for (var round = 0; round < 8; round++)
        {
            if (Layout.Dirty)
                Layout.Settle();
            if (sizesChanged)
                TellSizes();
            for (var i = 0; i < scrolls.Count; i++)
                Element.Guard(scrolls[i], static one => ((ScrollView)one).Notice());
            if (!Layout.Dirty && !sizesChanged)
                return;
        }
    }

    void TellSizes()
    {
        sizesChanged = false;
        for (var i = 0; i < resizables.Count; i++)
        {
            var component = resizables[i];
            var size = component.Element.RawSize;
            if (size == component.KnownSize)
                continue;
            component.KnownSize = size;
            Element.Guard(component, static one => one.Resized());
        }
    }

    void BuryDead()
    {
        for (var i = 0; i < graves.Count; i++)
            graves[i].Bury();
        graves.Clear();
    }

    /// <summary>Tells every listener, also when one of them fails.</summary>
    static void Tell<T>(T? listeners, Action<T> tell)
        where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                tell(listener);
            }
            catch (Exception fault)
            {
                Log.Fault($"{listener.Method.DeclaringType}.{listener.Method.Name}", fault);
            }
        }
    }

    static bool HasAny(List<Component?> list)
    {
        foreach (var component in list)
            if (component is not null)
                return true;
        return false;
    }

    static Element? FindByTag(Element from, string tag)
    {
        if (!from.Active)
            return null;
        if (from.Tag == tag)
            return from;
        foreach (var child in from.Children)
            if (FindByTag(child, tag) is { } found)
                return found;
        return null;
    }

    static void Collect(Element from, string tag, List<Element> found)
    {
        if (!from.Active)
            return;
        if (from.Tag == tag)
            found.Add(from);
        foreach (var child in from.Children)
            Collect(child, tag, found);
    }
}
