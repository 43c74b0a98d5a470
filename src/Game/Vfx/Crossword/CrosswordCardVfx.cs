/*
 * Shrinks the button to nothing, swaps it for the icon at the moment neither can be seen, and lets
 * the icon spring up from zero, in one 0.6-second sequence that is stopped on destruction.
 */
namespace Quorvel.Pelliwick.Vfx;

/// <summary>Turns the play button of a solved crossword into a tick.</summary>
public sealed class CrosswordCardVfx : Component
{
    Tween? tween;

    public required Element PlayButtonCanvas { get; init; }

    public required Element CompleteIcon { get; init; }

    public void AnimateComplete()
    {
        CompleteIcon.Scale = Vector2.Zero;
        tween = new Sequence()
            .Append(PlayButtonCanvas.ScaleTo(0, 0.3))
            .Call(() => (PlayButtonCanvas.Active, CompleteIcon.Active) = (false, true))
            .Append(CompleteIcon.ScaleTo(1, 0.3).With(Ease.OutBack));
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}
