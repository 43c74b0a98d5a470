/*
 * Shows a finished pack: AnimatePackComplete puts each part into its hidden state, then one
 * sequence darkens the screen, drops the label in and springs up the icon, the button and the
 * tick. The light turns in a tween of its own, as it has no end.
 */
namespace Quorvel.Pelliwick.Vfx;

using Quorvel.Pelliwick.Controller;

/// <summary>Celebrates a finished pack over a darkened screen.</summary>
public sealed class PuzzlePackCompleteVfx : Component
{
    public required Label CompleteLabel { get; init; }

    public required Element PackIconTrans { get; init; }

    public required Graphic SpinningTransImage { get; init; }

    public required Element BigTickTrans { get; init; }

    public required Element ContinueButtonTrans { get; init; }

    /// <summary>Darkens the screen.</summary>
    public required Graphic ModalBGImage { get; init; }

    public SoundClip PackCompleteSfx { get; init; } = SoundManager.Effect("pack_complete");

    public void AnimatePackComplete()
    {
        // Running tweens jump to their ends first, so that the label's resting height is not read
        // in the middle of a move.
        Stage.Tweens.CompleteAll();
        Element.Active = true;
        var label = CompleteLabel.Element;
        var rest = label.LocalPosition.Y;
        ModalBGImage.Alpha = SpinningTransImage.Alpha = CompleteLabel.Alpha = 0;
        // Lifts the label its own height above the upper edge; the height is scaled because world
        // positions count in pixels.
        label.WorldPosition = label.WorldPosition with { Y = Stage.PixelSize.Y + label.Height * Stage.Scale };
        PackIconTrans.Scale = ContinueButtonTrans.Scale = Vector2.Zero;
        BigTickTrans.Scale = Vector2.UnitY;

        _ = new Sequence()
            .Insert(0, ModalBGImage.FadeTo(0.8f, 0.5))
            .Insert(0, SpinningTransImage.FadeTo(1, 0.66))
            .Insert(0.36, label.LocalMoveYTo(rest, 0.3).With(Ease.OutQuint))
            .Insert(0.36, CompleteLabel.FadeTo(1, 0.66))
            .Insert(0.36, PackIconTrans.ScaleTo(1, 1.2).With(AnimationUtil.ShowPackImageSpringFunction(1.2)))
            .Insert(
                0.36,
                ContinueButtonTrans.ScaleTo(1, 0.6).With(AnimationUtil.ShowPackCompleteContinueButtonSpringFunction(0.6))
            )
            .Insert(1.42, BigTickTrans.ScaleXTo(1, 0.25).With(Ease.OutQuint));
        // Each round adds another -180 degrees to the last, so the wheel goes on without a jump,
        // once around in 10 seconds.
        SpinningTransImage.Element.TurnBy(new(0, 0, -180), 5).With(Ease.Linear).Forever(LoopKind.Increment);
        SoundManager.Instance?.PlaySound(PackCompleteSfx);
    }
}
