namespace Quorvel.Pelliwick.View;

/// <summary>Where on the screen a bubble with an invitation lies.</summary>
public sealed record NagAnchors(Vector2 AnchorMin, Vector2 AnchorMax);

/// <summary>Gives the bubble its place on a phone or tablet.</summary>
public sealed class NagView : Component
{
    public required Element Rect { get; init; }

    public required NagAnchors MobileAnchors { get; init; }

    public required NagAnchors TabletAnchors { get; init; }

    public void Setup(bool isTablet)
    {
        var anchors = isTablet ? TabletAnchors : MobileAnchors;
        (Rect.AnchorMin, Rect.AnchorMax) = (anchors.AnchorMin, anchors.AnchorMax);
    }
}
