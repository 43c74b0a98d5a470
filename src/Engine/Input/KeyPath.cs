namespace Quorvel.Engine;

/// <summary>Something that the keyboard can reach and press.</summary>
public interface IKeyStop : IPointerClick
{
    /// <summary>
    /// Enter presses the most urgent thing on the screen while nothing is framed; one with 0 only where it is alone, and never one
    /// below that, which leads away.
    /// </summary>
    int Urgency => 0;
}

/// <summary>
/// The way through a screen without a mouse. Tab and the arrows frame what can be pressed, Enter and the space bar press it as a
/// finger would. So whatever a finger cannot reach, the keyboard cannot either.
/// </summary>
public sealed class KeyPath(Stage stage)
{
    const int Finger = -1;

    /// <summary>In canvas units; what differs less in height stands in one row.</summary>
    const float RowHeight = 40;

    /// <summary>What lies aside of an arrow's way counts as so many times as far.</summary>
    const float Aside = 3;

    /// <summary>The least way along an arrow for each unit aside of it.</summary>
    const float Slant = 0.4f;

    /// <summary>What covers more of the screen is its ground, not a button.</summary>
    const float LargestPart = 0.5f;

    const float Margin = 5,
        Radius = 26;

    readonly Element frame = new("KeyFrame", Place.Centre(0, 0))
    {
        new Box
        {
            Fill = "#ffffff00",
            Radius = Radius,
            Shadows = [Shadow.Of(0, 0, 0, 5, "#ffde00"), Shadow.Of(0, 0, 0, 8, "#2b0a86")],
            Touchable = false,
        },
    };

    Element? framed;

    /// <summary>What the next press goes to; null while the mouse leads.</summary>
    public Element? Framed => framed is { ActiveInTree: true } ? framed : null;

    /// <summary>Follows a key that nobody else has taken.</summary>
    public void Take(Key key)
    {
        switch (key)
        {
            case Key.Enter:
                Press();
                break;
            case Key.Tab:
                Step(1);
                break;
            case Key.BackTab:
                Step(-1);
                break;
            case Key.Left:
                Step(-Vector2.UnitX);
                break;
            case Key.Right:
                Step(Vector2.UnitX);
                break;
            case Key.Up:
                Step(Vector2.UnitY);
                break;
            case Key.Down:
                Step(-Vector2.UnitY);
                break;
        }
    }

    /// <summary>Presses what is framed, else the most urgent thing on the screen.</summary>
    public void Press()
    {
        if ((Framed ?? MostUrgent()) is not { } target || !stage.Pointers.Reaches(target))
            return;
        var at = target.WorldCentre;
        stage.Pointers.Down(Finger, at);
        stage.Pointers.Up(Finger, at);
    }

    /// <summary>The mouse leads again.</summary>
    internal void Leave(int pointer)
    {
        if (pointer != Finger)
            Frame(null);
    }

    /// <summary>Keeps the frame around what it frames, and takes it away once that is gone or covered.</summary>
    internal void Follow()
    {
        if (framed is null)
            return;
        if (!framed.Exists || !stage.Pointers.Reaches(framed))
        {
            Frame(null);
            return;
        }
        var (low, high) = Bounds(framed);
        frame.Size = (high - low) / stage.Scale + new Vector2(2 * Margin);
        frame.WorldPosition = (low + high) / 2;
    }

    void Step(int way)
    {
        var stops = Stops();
        if (stops.Count == 0)
            return;
        var row = RowHeight * stage.Scale;
        Element[] order =
        [
            .. stops.OrderBy(stop => MathF.Round(-stop.WorldCentre.Y / row)).ThenBy(static stop => stop.WorldCentre.X),
        ];
        var at = Array.IndexOf(order, Framed);
        Frame(order[at < 0 ? (way > 0 ? 0 : ^1) : (at + way + order.Length) % order.Length]);
    }

    void Step(Vector2 way)
    {
        if (Framed is not { } from)
        {
            Frame(MostUrgent() ?? Stops().FirstOrDefault());
            return;
        }
        Element? nearest = null;
        var least = float.MaxValue;
        foreach (var stop in Stops())
        {
            var distance = stop.WorldCentre - from.WorldCentre;
            var along = Vector2.Dot(distance, way);
            var aside = (distance - along * way).Length();
            var cost = along + Aside * aside;
            if (stop == from || along <= Slant * aside || cost >= least)
                continue;
            (nearest, least) = (stop, cost);
        }
        if (nearest is not null)
            Frame(nearest);
    }

    void Frame(Element? target)
    {
        if (framed == target)
            return;
        framed = target;
        if (target is null)
        {
            frame.Active = false;
            return;
        }
        target.GetAbove<ScrollView>()?.Reveal(target);
        frame.Active = true;
        // Whatever came since lies below it.
        if (frame.Parent is null)
            stage.Root.Add(frame);
        frame.ToFront();
        Follow();
    }

    /// <summary>What Enter would press while nothing is framed; also the only thing there is.</summary>
    public Element? MostUrgent()
    {
        var stops = Stops();
        return stops.Count == 1
            ? stops.Find(static stop => UrgencyOf(stop) >= 0)
            : stops
                .Where(static stop => UrgencyOf(stop) > 0)
                .OrderByDescending(UrgencyOf)
                .ThenByDescending(static stop => stop.Size.X * stop.Size.Y)
                .FirstOrDefault();
    }

    static int UrgencyOf(Element element) => element.Components.OfType<IKeyStop>().Max(static stop => stop.Urgency);

    /// <summary>All that a finger could press now, or after scrolling.</summary>
    List<Element> Stops()
    {
        var stops = new List<Element>();
        Collect(stage.Root, stops);
        return stops;
    }

    void Collect(Element element, List<Element> stops)
    {
        if (!element.Active || !element.Visible)
            return;
        if (element.Interactable && IsStop(element) && (stage.Pointers.Reaches(element) || IsScrolledAway(element)))
        {
            // What lies in it belongs to it.
            stops.Add(element);
            return;
        }
        foreach (var child in element.Children)
            Collect(child, stops);
    }

    bool IsStop(Element element)
    {
        foreach (var component in element.Components)
            if (component is IKeyStop && component.Active)
                return !IsGround(element, stage);
        return false;
    }

    /// <summary>Whether it covers too much of the screen to be a button.</summary>
    internal static bool IsGround(Element element, Stage stage)
    {
        var (low, high) = Bounds(element);
        var part = (high - low) / stage.PixelSize;
        return part.X * part.Y >= LargestPart;
    }

    bool IsScrolledAway(Element element) =>
        element.GetAbove<ScrollView>() is { } scroll
        && !scroll.Contains(element.WorldCentre)
        && stage.Pointers.Reaches(scroll.Element);

    static (Vector2 Low, Vector2 High) Bounds(Element element)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        element.WorldCorners(corners);
        return (Vector2.Min(corners[0], corners[2]), Vector2.Max(corners[0], corners[2]));
    }
}
