namespace Quorvel.Pelliwick.Controller.UI;

/// <summary>Shows how much of something is done.</summary>
public sealed class ProgressBar : Component
{
    public required Graphic Fill { get; init; }

    /// <summary>Lies over the bar.</summary>
    public required Label Text { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => Fill.Element.AnchorMax.X;
        set => Fill.Element.AnchorMax = new(Math.Clamp(value, 0, 1), 1);
    }

    public Tween GrowTo(float value, double seconds) =>
        Fill.Element.AnchorMaxTo(new Vector2(Math.Clamp(value, 0, 1), 1), seconds);
}
