namespace Quorvel.Engine;

/// <summary>What a finger or the mouse does.</summary>
public sealed class PointerEvent
{
    /// <summary>0 is the mouse or the first finger.</summary>
    public int Id { get; internal init; }

    /// <summary>Where it is, in pixels from the lower left of the screen.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Where it was pressed.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>How far it moved since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    public bool Down { get; internal set; }

    /// <summary>Whether it has moved farther than the threshold since it was pressed.</summary>
    public bool Dragging { get; internal set; }

    /// <summary>It was taken away by the system: whatever ends now was not wanted.</summary>
    public bool Cancelled { get; internal set; }

    /// <summary>What answered the press, or null.</summary>
    public Element? Pressed { get; internal set; }

    /// <summary>What is being dragged, or null; a handler may hand the drag over to another element before it begins.</summary>
    public Element? Dragged { get; set; }

    /// <summary>What lies under it, the topmost thing that is hit.</summary>
    public Element? Over { get; internal set; }

    internal Element? ClickTarget { get; set; }

    internal List<Element> Entered { get; } = [];
}

/// <summary>
/// Marks components that hear of pointers; their element is hit in its whole rectangle, unless a <see cref="Group"/> lets touches
/// through.
/// </summary>
public interface IPointerListener;

public interface IPointerDown : IPointerListener
{
    void PointerDown(PointerEvent pointer);
}

public interface IPointerUp : IPointerListener
{
    void PointerUp(PointerEvent pointer);
}

public interface IPointerClick : IPointerListener
{
    void PointerClick(PointerEvent pointer);
}

public interface IPointerEnter : IPointerListener
{
    void PointerEnter(PointerEvent pointer);
}

public interface IPointerExit : IPointerListener
{
    void PointerExit(PointerEvent pointer);
}

public interface IBeginDrag : IPointerListener
{
    void BeginDrag(PointerEvent pointer);
}

public interface IDrag : IPointerListener
{
    void Drag(PointerEvent pointer);
}

public interface IEndDrag : IPointerListener
{
    void EndDrag(PointerEvent pointer);
}

public interface IWheel : IPointerListener
{
    void Wheel(PointerEvent pointer, Vector2 steps);
}
