/*
 * Shows or hides the title and the back button of the top bar, at once or in a fade of 0.2
 * seconds, and plays the show of the free badge. That show is held in a field, so that a new start
 * or the end of the component can kill it.
 */
namespace Quorvel.Pelliwick.Vfx;

/// <summary>Fades the parts of the top bar, and praises free coins.</summary>
public sealed class MenuTopVfx : Component
{
    const double FadeTime = 0.2;

    Tween? rewarded;

    public required Element Badge { get; init; }

    /// <summary>Sweeps over the badge.</summary>
    public required Element ShinyLight { get; init; }

    public required Group BackButtonCanvasGroup { get; init; }

    public required Label TitleText { get; init; }

    public void ShowTitle(bool show, bool animated)
    {
        if (animated)
            TitleText.FadeTo(show ? 1 : 0, FadeTime);
        else
            TitleText.Alpha = show ? 1 : 0;
    }

    public void ShowBackButton(bool show, bool animated)
    {
        // Changes at once even when the alpha still fades, so a button on its way out no longer
        // answers.
        BackButtonCanvasGroup.Interactable = show;
        if (animated)
            BackButtonCanvasGroup.FadeTo(show ? 1 : 0, FadeTime);
        else
            BackButtonCanvasGroup.Alpha = show ? 1 : 0;
    }

    public void AnimateFree()
    {
        VfxUtils.KillTween(rewarded);
        Badge.Scale = Vector2.Zero;
        ShinyLight.LocalPosition = new(-100, 0);
        // The times build on each other: 1.95 + 0.27 = 2.22, where the light sets off, and 2.22 +
        // 0.75 = 2.97, where the badge shrinks back.
        rewarded = new Sequence()
            .Insert(0, Badge.ScaleTo(1, 0.5).With(Ease.OutExpo))
            .Insert(1.95, Badge.ScaleTo(1.2f, 0.27).With(Ease.InExpo))
            .Insert(2.22, ShinyLight.LocalMoveXTo(100, 0.75))
            .Insert(2.97, Badge.ScaleTo(1, 0.27).With(Ease.InExpo))
            .WaitFirst(2.5);
    }

    protected override void Destroyed() => VfxUtils.KillTween(rewarded);
}
