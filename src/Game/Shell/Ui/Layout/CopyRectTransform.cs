/*
 * Copies size, pivot, place, scale and rotation from another element when enabled, and again
 * whenever a watcher put on that element reports a new size; a mere move is not noticed.
 */
namespace Quorvel.Pelliwick.Util.UI;

/// <summary>Lies where another element lies, and follows when that changes its size.</summary>
public sealed class CopyRectTransform : Component
{
    sealed class Watcher(Action changed) : Component
    {
        protected override void Resized() => changed();
    }

    public required Element CopyFrom { get; init; }

    protected override void Created() => CopyFrom.Add(new Watcher(Copy));

    protected override void Enabled() => Copy();

    void Copy()
    {
        // The watcher lives on the other element and can still call after this component is gone.
        if (!Exists)
            return;
        (Element.SizeDelta, Element.Pivot, Element.AnchoredPosition, Element.Scale) = (
            CopyFrom.SizeDelta,
            CopyFrom.Pivot,
            CopyFrom.AnchoredPosition,
            CopyFrom.Scale
        );
        // World values come last, so that they hold even if the two parents differ.
        Element.WorldRotation = CopyFrom.WorldRotation;
        Element.WorldPosition = CopyFrom.WorldPosition;
    }
}
