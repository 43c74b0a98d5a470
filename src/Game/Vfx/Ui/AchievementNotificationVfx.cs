/*
 * Stretches a notice from zero height to full height with a bounce and fades its canvas group out
 * on request, with one tween kept for showing and one for hiding; destroying the component kills
 * both.
 */
namespace Quorvel.Pelliwick.Vfx;

/// <summary>Lets the notice of an achievement unfold, and fade.</summary>
public sealed class AchievementNotificationVfx : Component
{
    const double Time = 0.5;

    Tween? showTween,
        hideTween;

    public required Element AchievementRect { get; init; }

    public required Group AchievementCanvasGroup { get; init; }

    public void ShowNotificationAnimation()
    {
        VfxUtils.KillTween(showTween);
        showTween = AchievementRect.ScaleYTo(1, Time).With(Ease.OutBounce);
    }

    /// <summary>Returns the seconds that it takes.</summary>
    public float HideNotificationAnimation()
    {
        VfxUtils.KillTween(hideTween);
        hideTween = AchievementCanvasGroup.FadeTo(0, Time).With(Ease.Linear);
        return (float)hideTween.Duration;
    }

    /// <summary>
    /// Starts flat but at full width, because the show tween drives only the height.
    /// </summary>
    protected override void Started() => AchievementRect.Scale = new Vector2(1, 0);

    protected override void Destroyed()
    {
        VfxUtils.KillTween(showTween);
        VfxUtils.KillTween(hideTween);
    }
}
