/*
 * Plays a bubble that fades in, swings from one side to the other and fades out, all within one
 * second.
 */
namespace Quorvel.Pelliwick.Vfx;

/// <summary>A bubble swings up from an achievement whose reward was claimed.</summary>
public sealed class AchievementItemVfx : Component
{
    Tween? tween;

    public required Group ClaimedBubbleCanvasGroup { get; init; }

    public void ShowClaimedBubble()
    {
        var bubble = ClaimedBubbleCanvasGroup.Element;
        bubble.WorldRotation = new(0, 0, -30);
        ClaimedBubbleCanvasGroup.Alpha = 0;
        // Rises to 50 and falls back in half a second each, while the turn takes the whole second;
        // the fade begins at 0.6 and ends with the fall.
        tween = new Sequence()
            .Insert(0, ClaimedBubbleCanvasGroup.FadeTo(1, 0.1))
            .Insert(0, bubble.LocalMoveYTo(50, 0.5))
            .Insert(0, bubble.TurnTo(30, 1))
            .Insert(0.5, bubble.LocalMoveYTo(0, 0.5).With(Ease.InQuad))
            .Insert(0.6, ClaimedBubbleCanvasGroup.FadeTo(0, 0.4));
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}
