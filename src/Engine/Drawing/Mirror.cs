namespace Quorvel.Engine;

/// <summary>Shows another element, alive, at its own place. It answers taps itself, and can have children of its own.</summary>
public sealed class Mirror : Graphic, IKeyStop
{
    Rest rest;
    bool drawing;

    /// <summary>Raised when it was tapped; the source hears nothing of it.</summary>
    public event Action? Clicked;

    /// <summary>What is shown; nothing when it is gone or switched off.</summary>
    public Element? Source
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Leaves out the children of the source.</summary>
    public bool Childless
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    protected internal override float Overhang => float.PositiveInfinity;

    protected internal override void Draw(Painter painter, Vector2 size)
    {
        // A mirror may lie in what it shows, but not show itself again.
        if (drawing || Source is not { Exists: true, Stage: not null } || !Matrix3x2.Invert(Source.RawWorld, out var back))
            return;
        // Middle on middle, whatever the pivots.
        var shift = (new Vector2(0.5f) - Element.Pivot) * size - (new Vector2(0.5f) - Source.Pivot) * Source.RawSize;
        drawing = true;
        painter.DrawElsewhere(Source, back * Matrix3x2.CreateTranslation(shift) * Element.RawWorld, !Childless, ref rest);
        drawing = false;
    }

    int IKeyStop.Urgency => Clicked is null ? 0 : 1;

    void IPointerClick.PointerClick(PointerEvent pointer) => Clicked?.Invoke();
}
