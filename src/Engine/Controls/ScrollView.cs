namespace Quorvel.Engine;

/// <summary>Moves its content under the pointer, lets it run on and brings it back from beyond its ends.</summary>
public class ScrollView : Component, IPointerDown, IBeginDrag, IDrag, IEndDrag, IWheel
{
    const float Softness = 0.55f,
        ReturnTime = 0.1f,
        Slowest = 4,
        WheelStep = 110;

    Vector2 grabbed,
        start,
        velocity;
    (Vector2 Place, Vector2 Size, Vector2 Room)? shown;
    bool dragging;

    public ScrollView() => Updates = false;

    /// <summary>What moves; it may be smaller or larger than the view.</summary>
    public required Element Content { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Runs on when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The part of its speed that it keeps for a second.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Has no ends: the content stays wherever it is put.</summary>
    public bool Endless { get; set; }

    /// <summary>Can be pulled beyond its ends, and comes back.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>Canvas units a second.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set
        {
            velocity = value;
            Updates = true;
        }
    }

    /// <summary>1 shows the top, 0 the bottom.</summary>
    public float VerticalPosition
    {
        get => Position(1);
        set => SetPosition(1, value);
    }

    /// <summary>0 shows the left end, 1 the right.</summary>
    public float HorizontalPosition
    {
        get => Position(0);
        set => SetPosition(0, value);
    }

    /// <summary>Raised once in a frame in which the content has moved, whoever moved it, or changed its size.</summary>
    public event Action? Changed;

    public event Action? DragBegan;

    public event Action? DragEnded;

    public void StopMovement()
    {
        velocity = Vector2.Zero;
        Updates = false;
    }

    /// <summary>Scrolls until the element is whole in view, or its upper left part when it is too large.</summary>
    public void Reveal(Element element)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        element.WorldCorners(corners);
        var (low, high) = (Local(corners[0]), Local(corners[2]));
        var (viewLow, viewHigh) = View();
        var way = Vector2.Zero;
        if (Horizontal)
            way.X =
                low.X < viewLow.X || high.X - low.X > viewHigh.X - viewLow.X
                    ? viewLow.X - low.X
                    : Math.Min(0, viewHigh.X - high.X);
        if (Vertical)
            way.Y =
                high.Y > viewHigh.Y || high.Y - low.Y > viewHigh.Y - viewLow.Y
                    ? viewHigh.Y - high.Y
                    : Math.Max(0, viewLow.Y - low.Y);
        StopMovement();
        Content.AnchoredPosition += way;
    }

    /// <summary>Whether the element is whole in view.</summary>
    public bool Contains(Element element)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        element.WorldCorners(corners);
        return Contains(corners[0]) && Contains(corners[2]);
    }

    /// <summary>Whether a point of the screen lies in the view.</summary>
    internal bool Contains(Vector2 point)
    {
        var (low, high) = View();
        var at = Local(point);
        return at.X >= low.X && at.Y >= low.Y && at.X <= high.X && at.Y <= high.Y;
    }

    /// <summary>Scrolls until the element lies in the middle, or as near to it as the ends allow.</summary>
    public void Centre(Element element)
    {
        var (low, high) = View();
        var way = (low + high) / 2 - Local(element.WorldCentre);
        StopMovement();
        Content.AnchoredPosition += new Vector2(Horizontal ? way.X : 0, Vertical ? way.Y : 0);
        Content.AnchoredPosition -= Beyond();
    }

    /// <summary>Looks whether the content has moved since the last look.</summary>
    internal void Notice()
    {
        var now = (Content.LocalPosition, Content.Size, Element.Size);
        if (shown == now)
            return;
        var first = shown is null;
        shown = now;
        if (!first)
            Changed?.Invoke();
    }

    protected internal override void Update()
    {
        if (dragging)
            return;
        var step = Stage.Time.Delta;
        if (step <= 0)
            return;
        var beyond = Beyond();
        var way = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++)
        {
            if (!Moves(axis))
                continue;
            if (beyond[axis] != 0)
            {
                velocity[axis] = 0;
                way[axis] = Math.Abs(beyond[axis]) < 0.5f ? -beyond[axis] : -beyond[axis] * (1 - MathF.Exp(-step / ReturnTime));
            }
            else if (Inertia)
            {
                velocity[axis] *= MathF.Pow(DecelerationRate, step);
                if (Math.Abs(velocity[axis]) < Slowest)
                    velocity[axis] = 0;
                way[axis] = velocity[axis] * step;
            }
            else
                velocity[axis] = 0;
        }
        Content.AnchoredPosition += way;
        if (!Elastic)
            Content.AnchoredPosition -= Beyond();
        if (velocity == Vector2.Zero && Beyond() == Vector2.Zero)
            Updates = false;
    }

    protected internal override void Disabled()
    {
        dragging = false;
        StopMovement();
    }

    public virtual void PointerDown(PointerEvent pointer) => StopMovement();

    public virtual void BeginDrag(PointerEvent pointer)
    {
        if (OuterFor(pointer.Position - pointer.PressPosition) is { } outer)
        {
            pointer.Dragged = outer.Element;
            outer.BeginDrag(pointer);
            return;
        }
        grabbed = Local(pointer.Position);
        start = Content.AnchoredPosition;
        velocity = Vector2.Zero;
        dragging = Updates = true;
        DragBegan?.Invoke();
    }

    public virtual void Drag(PointerEvent pointer)
    {
        if (!dragging)
            return;
        var before = Content.AnchoredPosition;
        var way = Local(pointer.Position) - grabbed;
        if (!Horizontal)
            way.X = 0;
        if (!Vertical)
            way.Y = 0;
        Content.AnchoredPosition = start + way;
        var beyond = Beyond();
        if (beyond != Vector2.Zero)
            Content.AnchoredPosition -= Elastic ? new(Soften(beyond.X, Element.Width), Soften(beyond.Y, Element.Height)) : beyond;
        var moved = Content.AnchoredPosition - before;
        if (moved == Vector2.Zero)
            return;
        velocity = Vector2.Lerp(velocity, moved / Math.Max(Stage.Time.Delta, 0.001f), 0.5f);
    }

    public virtual void EndDrag(PointerEvent pointer)
    {
        if (!dragging)
            return;
        dragging = false;
        DragEnded?.Invoke();
    }

    void IWheel.Wheel(PointerEvent pointer, Vector2 steps)
    {
        if (OuterFor(steps) is { } outer && outer.HasMore(Math.Abs(steps.X) > Math.Abs(steps.Y) ? 0 : 1))
        {
            ((IWheel)outer).Wheel(pointer, steps);
            return;
        }
        if (Endless)
            return;
        StopMovement();
        Content.AnchoredPosition += (Vertical ? new Vector2(0, -steps.Y) : new Vector2(steps.Y + steps.X, 0)) * WheelStep;
        Content.AnchoredPosition -= Beyond();
    }

    /// <summary>The view around this one, when only that one can go this way.</summary>
    ScrollView? OuterFor(Vector2 way)
    {
        var axis = Math.Abs(way.X) > Math.Abs(way.Y) ? 0 : 1;
        return !Moves(axis) && Element.Parent?.GetAbove<ScrollView>() is { } outer && outer.Moves(axis) ? outer : null;
    }

    /// <summary>Whether some of the content lies outside of the view.</summary>
    bool HasMore(int axis) => Extent(axis) is var (low, high, room) && high - low > room.Length + 1;

    bool Moves(int axis) => Active && (axis == 0 ? Horizontal : Vertical);

    float Position(int axis)
    {
        var (low, high, room) = Extent(axis);
        var hidden = high - low - room.Length;
        return hidden <= 0
            ? 1 - axis == 1
                ? 0
                : 1
            : Math.Clamp((room.Low - low) / hidden, 0, 1);
    }

    void SetPosition(int axis, float value)
    {
        var (low, high, room) = Extent(axis);
        var hidden = high - low - room.Length;
        if (hidden <= 0)
            return;
        var way = Vector2.Zero;
        way[axis] = room.Low - value * hidden - low;
        Content.AnchoredPosition += way;
    }

    /// <summary>How far the content has left its place: what to subtract to bring it back.</summary>
    protected Vector2 Beyond()
    {
        var beyond = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++)
        {
            if (!Moves(axis) || Endless)
                continue;
            var (low, high, room) = Extent(axis);
            var roomHigh = room.Low + room.Length;
            // What fits stays at the upper or left end.
            if (high - low <= room.Length)
                beyond[axis] = axis == 1 ? high - roomHigh : low - room.Low;
            else if (low > room.Low)
                beyond[axis] = low - room.Low;
            else if (high < roomHigh)
                beyond[axis] = high - roomHigh;
            if (Math.Abs(beyond[axis]) < 0.01f)
                beyond[axis] = 0;
        }
        return beyond;
    }

    (float Low, float High, (float Low, float Length) Room) Extent(int axis)
    {
        var (viewLow, viewHigh) = View();
        var scale = Content.Scale[axis];
        var size = Content.Size[axis] * scale;
        // Content may lie some levels below; its place is taken on the screen.
        var pivot = Local(Content.WorldPosition)[axis];
        var low = pivot - Content.Pivot[axis] * size;
        return (low, low + size, (viewLow[axis], viewHigh[axis] - viewLow[axis]));
    }

    (Vector2 Low, Vector2 High) View()
    {
        var size = Element.Size;
        var low = -Element.Pivot * size;
        return (low, low + size);
    }

    Vector2 Local(Vector2 point) => Element.ToLocal(point);

    /// <summary>The part of a pull beyond the end that is not followed.</summary>
    static float Soften(float beyond, float room)
    {
        if (beyond == 0 || room <= 0)
            return 0;
        var pull = Math.Abs(beyond);
        return Math.Sign(beyond) * (pull - (1 - 1 / (pull * Softness / room + 1)) * room);
    }
}
