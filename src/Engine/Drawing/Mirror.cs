namespace Quorvel.Engine;

using System.Numerics;

/// <summary>Shows another element, alive, at its own place.</summary>
public sealed class Mirror : Graphic
{
    /// <summary>What is shown; nothing when it is gone.</summary>
    public Element? Source { get; set { field = value; Redraw(); } }

    protected internal override float Overhang => float.PositiveInfinity;

    protected internal override void Draw(Painter painter, Vector2 size)
    {
        if (Source is not { Exists: true, Stage: not null } || !Matrix3x2.Invert(Source.RawWorld, out var back)) return;
        // Middle on middle, whatever the pivots.
        var shift = (new Vector2(0.5f) - Element.Pivot) * size - (new Vector2(0.5f) - Source.Pivot) * Source.RawSize;
        painter.DrawElsewhere(Source, back * Matrix3x2.CreateTranslation(shift) * Element.RawWorld);
    }
}
