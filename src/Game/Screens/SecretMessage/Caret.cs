/*
 * Keeps a blinking line just behind the last letter of a label. A rebuild of the label and the
 * switching on of the caret both lead to Follow, which moves the element and starts the blink
 * again from its visible half.
 */
namespace Quorvel.Pelliwick.Controller.SecretMessage;

/// <summary>Blinks behind the last letter of a text.</summary>
public sealed class Caret : Component
{
    const double BlinkTime = 0.5;
    const float Gap = 5;

    public required Label Text { get; init; }

    public required Box Line { get; init; }

    protected override void Created() => Text.Rebuilt += Follow;

    protected override void Enabled() => Follow();

    void Follow()
    {
        // A rebuild that comes while the caret is hidden may be skipped, since Enabled calls
        // Follow again.
        if (!ActiveInTree)
            return;
        if (Text.Text == "")
            Element.AnchoredPosition = default;
        else
        {
            var (low, high) = Text.ScreenAreaOf(Text.Text.Length - 1);
            // The gap is scaled because the position is in world units.
            Element.WorldPosition = new(high.X + Gap * Element.WorldScale.X, (low.Y + high.Y) / 2);
        }
        // It stays while the player types.
        StopRoutines();
        Run(Blink());
    }

    IEnumerator<Wait> Blink()
    {
        for (var shown = true; ; shown = !shown)
        {
            Line.Alpha = shown ? 1 : 0;
            yield return Wait.Seconds(BlinkTime);
        }
    }
}
