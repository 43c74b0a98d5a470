/*
 * Turns presses, moves and releases into calls on the components of the stage's element tree. Each
 * entry point fetches the state kept for its pointer id, finds what lies under the point by a
 * fresh walk of the tree, and reaches the listeners through Tell. Down settles which elements will
 * get the release, the click and the drag; Move and Up then work from those targets instead of
 * choosing new ones. Without a Down before it, Move only hovers and Up does nothing.
 */
namespace Quorvel.Engine;

/// <summary>How the pointer of the mouse looks.</summary>
public enum PointerShape
{
    Arrow,

    /// <summary>Over what can be pressed.</summary>
    Hand,

    /// <summary>Over what can be written.</summary>
    Text,
}

/// <summary>Brings pointer events to the components that listen.</summary>
public sealed class Pointers(Stage stage)
{
    /// <summary>
    /// Filled by Of on the first use of an id. Entries stay after the release, so one object serves
    /// all presses of that id and must be reset between them.
    /// </summary>
    readonly Dictionary<int, PointerEvent> pointers = [];

    /// <summary>How far a pointer may move before it drags, in pixels.</summary>
    public float DragThreshold { get; set; } = 10;

    /// <summary>False keeps every pointer event away.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>What the mouse shows of the thing below it.</summary>
    public PointerShape Shape
    {
        get
        {
            // The nearest active click component on the way up decides alone, even if its answer
            // is the arrow. The order of the cases matters: a switched-off element shows the arrow
            // whatever it is, and a text field is recognised before a key stop. On a 640 by 1136
            // screen, a stop of 640 by 568 covers half and so counts as ground.
            for (var at = Of(0).Over; at is not null; at = at.Parent)
                foreach (var component in at.Components)
                    if (component is IPointerClick && component.Active)
                        return component switch
                        {
                            _ when !at.Interactable => PointerShape.Arrow,
                            ITextTarget => PointerShape.Text,
                            IKeyStop when KeyPath.IsGround(at, stage) => PointerShape.Arrow,
                            IKeyStop => PointerShape.Hand,
                            _ => PointerShape.Arrow,
                        };
            return PointerShape.Arrow;
        }
    }

    public void Down(int id, Vector2 at)
    {
        stage.Shows.Hurry();
        stage.KeyPath.Leave(id);
        var pointer = Of(id);
        // A second press without a release first ends the earlier one, so that its listeners still
        // get their release and end of drag.
        if (pointer.Down)
            Up(id, at);
        pointer.Position = pointer.PressPosition = at;
        (pointer.Delta, pointer.Down, pointer.Dragging) = (Vector2.Zero, true, false);
        Hover(pointer);
        if (!Enabled)
            return;
        // Needs the Hover above: Entered now holds the hovered element and its parents, so a press
        // inside the focused field keeps the focus and one elsewhere drops it.
        if (stage.Focus is { } field && !pointer.Entered.Contains(field.Element))
            stage.Focus = null;
        pointer.ClickTarget = Above<IPointerClick>(pointer.Over);
        // The nearest element that listens for presses owns the release; failing that the click
        // target, and last one that listens for releases only.
        pointer.Pressed = Send<IPointerDown>(pointer.Over, pointer, static (to, e) => to.PointerDown(e))
            ?? pointer.ClickTarget
            ?? Above<IPointerUp>(pointer.Over);
        pointer.Dragged = Above<IDrag>(pointer.Over);
        // A touch stops what runs on below it, also when a control takes the touch.
        pointer.Dragged?.Get<ScrollView>()?.StopMovement();
    }

    public void Move(int id, Vector2 at)
    {
        var pointer = Of(id);
        pointer.Delta = at - pointer.Position;
        if (pointer.Delta != Vector2.Zero)
            stage.KeyPath.Leave(id);
        pointer.Position = at;
        Hover(pointer);
        if (!pointer.Down || pointer.Dragged is null || !Enabled)
            return;
        if (!pointer.Dragging)
        {
            // With the threshold at 10, a pointer 9 pixels from its press point does not drag yet
            // and one at 10 does. The distance is taken from the press, not summed over the moves.
            if (Vector2.Distance(at, pointer.PressPosition) < DragThreshold)
                return;
            pointer.Dragging = true;
            Tell<IBeginDrag>(pointer.Dragged, pointer, static (to, e) => to.BeginDrag(e));
            // A press that became a drag can no longer click. The comparison below comes after
            // BeginDrag because a handler may have handed the drag to another element; what was
            // pressed is let go now unless it is the one dragged.
            pointer.ClickTarget = null;
            if (pointer.Pressed != pointer.Dragged)
                LetGo(pointer);
        }
        Tell<IDrag>(pointer.Dragged, pointer, static (to, e) => to.Drag(e));
    }

    public void Up(int id, Vector2 at)
    {
        var pointer = Of(id);
        if (!pointer.Down)
            return;
        // Plays the last stretch first, so a drag ends at the release point and Over is up to date
        // for the click test.
        if (at != pointer.Position)
            Move(id, at);
        pointer.Down = false;
        LetGo(pointer);
        // Pressing one child of a button and releasing over another still clicks, since both lead
        // up to the same click target.
        if (Enabled && pointer.ClickTarget is { } target && Above<IPointerClick>(pointer.Over) == target)
            Tell<IPointerClick>(target, pointer, static (to, e) => to.PointerClick(e));
        if (pointer.Dragging)
            Tell<IEndDrag>(pointer.Dragged, pointer, static (to, e) => to.EndDrag(e));
        (pointer.Dragged, pointer.ClickTarget, pointer.Dragging) = (null, null, false);
        // A finger that is lifted is over nothing, while the mouse still lies somewhere and may
        // now be over something else.
        if (id != 0)
            Leave(pointer);
        else
            Hover(pointer);
    }

    /// <summary>The system took the pointer away: what was pressed is let go without a click.</summary>
    public void Cancel(int id)
    {
        var pointer = Of(id);
        (pointer.ClickTarget, pointer.Cancelled) = (null, true);
        // The click target is already cleared and Cancelled set, so the handlers called from here
        // can tell this from a wanted release. Passing the known position keeps Up from making a
        // move.
        Up(id, pointer.Position);
        pointer.Cancelled = false;
        Leave(pointer);
    }

    internal void CancelAll()
    {
        // Goes over a copy of the keys, because a handler may bring in a new pointer meanwhile.
        foreach (var id in new List<int>(pointers.Keys))
            Cancel(id);
    }

    /// <summary>The wheel or two fingers scroll by this many steps.</summary>
    public void Wheel(Vector2 at, Vector2 steps)
    {
        var pointer = Of(0);
        pointer.Position = at;
        Hover(pointer);
        if (Enabled)
            Send<IWheel>(pointer.Over, pointer, (to, e) => to.Wheel(e, steps));
    }

    /// <summary>The pointer left the window.</summary>
    public void Gone(int id) => Leave(Of(id));

    /// <summary>
    /// Everything under a point of the screen: topmost first, covered things too, each followed by what it lies in.
    /// </summary>
    public List<Element> Under(Vector2 point)
    {
        var found = new List<Element>();
        // Two hits a and b in the same parent p give a, p, p's parents, then b: a shared parent
        // stands once, after the first hit in it.
        foreach (var hit in Hits(point))
            for (var at = hit; at is not null; at = at.Parent)
                if (!found.Contains(at))
                    found.Add(at);
        return found;
    }

    /// <summary>The topmost thing that a press at this point would hit, or null.</summary>
    public Element? Top(Vector2 point) => Hits(point) is [var top, ..] ? top : null;

    /// <summary>
    /// Whether a press in the middle of the element would hit it or something in it, and nothing that lies above.
    /// </summary>
    public bool Reaches(Element element)
    {
        if (!element.ActiveInTree)
            return false;
        for (var at = Top(element.WorldCentre); at is not null; at = at.Parent)
            if (at == element)
                return true;
        return false;
    }

    List<Element> Hits(Vector2 point)
    {
        var hits = new List<Element>();
        // A window can be wider than the screen: what waits there, out of sight, is not to be touched.
        if (point is { X: >= 0, Y: >= 0 } && point.X <= stage.PixelSize.X && point.Y <= stage.PixelSize.Y)
            Collect(stage.Root, point, true, hits);
        return hits;
    }

    static void LetGo(PointerEvent pointer)
    {
        Tell<IPointerUp>(pointer.Pressed, pointer, static (to, e) => to.PointerUp(e));
        pointer.Pressed = null;
    }

    /// <summary>
    /// Adds hits topmost first: children before their parent, and the last child before the first.
    /// A clip hides only the children from the point, not the element itself. Below a group that
    /// lets touches through the walk goes on, because a deeper group that catches touches and
    /// ignores its parents turns them on again.
    /// </summary>
    static void Collect(Element element, Vector2 point, bool catches, List<Element> hits)
    {
        if (!element.Active || !element.Visible)
            return;
        if (element.Group is { Active: true } group)
            catches = group.CatchesTouches && (catches || group.IgnoresParents);
        if (element.Clip is not { Active: true } clip || clip.Shows(point))
            for (var i = element.Children.Count - 1; i >= 0; i--)
                Collect(element.Children[i], point, catches, hits);
        if (catches && IsHit(element, point))
            hits.Add(element);
    }

    static bool IsHit(Element element, Vector2 point)
    {
        if (element.Graphics.Count == 0 && !element.ListensToPointer)
            return false;
        var size = element.Size;
        // Shifts the origin from the pivot to the lower left corner; the flip below then counts y
        // from the top. With size 100 by 40 and a centred pivot, local (0, 10) becomes (50, 30)
        // and then (50, 10).
        var local = element.ToLocal(point) + element.Pivot * size;
        if (float.IsNaN(local.X))
            return false;
        local.Y = size.Y - local.Y;
        foreach (var graphic in element.Graphics)
            if (graphic.Active && graphic.Touchable && graphic.Hits(local, size))
                return true;
        return element.ListensToPointer
            && local.X >= 0
            && local.Y >= 0
            && local.X <= size.X
            && local.Y <= size.Y
            && HasActiveListener(element);
    }

    static bool HasActiveListener(Element element)
    {
        foreach (var component in element.Components)
            if (component is IPointerListener && component.Active)
                return true;
        return false;
    }

    void Hover(PointerEvent pointer)
    {
        pointer.Over = Top(pointer.Position);
        var now = new List<Element>();
        for (var at = pointer.Over; at is not null; at = at.Parent)
            now.Add(at);
        // Exits are told before entries. Each element leaves the list before its handler runs, and
        // the index steps back because the rest has moved up by one.
        for (var i = 0; i < pointer.Entered.Count; i++)
        {
            var left = pointer.Entered[i];
            if (now.Contains(left))
                continue;
            pointer.Entered.RemoveAt(i--);
            Tell<IPointerExit>(left, pointer, static (to, e) => to.PointerExit(e));
        }
        foreach (var entered in now)
        {
            if (pointer.Entered.Contains(entered))
                continue;
            pointer.Entered.Add(entered);
            if (Enabled)
                Tell<IPointerEnter>(entered, pointer, static (to, e) => to.PointerEnter(e));
        }
    }

    static void Leave(PointerEvent pointer)
    {
        pointer.Over = null;
        foreach (var left in pointer.Entered.ToArray())
            Tell<IPointerExit>(left, pointer, static (to, e) => to.PointerExit(e));
        pointer.Entered.Clear();
    }

    PointerEvent Of(int id) => pointers.TryGetValue(id, out var pointer) ? pointer : pointers[id] = new() { Id = id };

    static Element? Above<T>(Element? from)
        where T : class
    {
        // Starts at the element itself, so the nearest one with an active component of this kind
        // wins.
        for (var at = from; at is not null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is T && component.Active)
                    return at;
        return null;
    }

    static Element? Send<T>(Element? from, PointerEvent pointer, Action<T, PointerEvent> act)
        where T : class
    {
        var target = Above<T>(from);
        Tell(target, pointer, act);
        return target;
    }

    static void Tell<T>(Element? target, PointerEvent pointer, Action<T, PointerEvent> act)
        where T : class
    {
        // The target may have been destroyed since the press that chose it.
        if (target is not { Exists: true })
            return;
        // The copy lets a listener add or remove components. ActiveInTree is read at each one's
        // turn, so a listener can silence those after it.
        foreach (var component in new List<Component>(target.Components))
            if (component is T listener && component.ActiveInTree)
                Element.Guard(component, _ => act(listener, pointer));
    }
}
