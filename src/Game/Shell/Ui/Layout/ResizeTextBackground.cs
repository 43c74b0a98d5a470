namespace Quorvel.Pelliwick.Util.UI;

/// <summary>Makes a background as wide as the text before it.</summary>
public sealed class ResizeTextBackground : Component
{
    /// <summary>How much wider.</summary>
    public float BackgroundOffset { get; init; }

    public required Element Background { get; init; }

    public required QuorText Text { get; init; }

    protected override void Created() => Text.Callback ??= () => Background.Width = BackgroundOffset + Text.WrittenSize.X;
}
