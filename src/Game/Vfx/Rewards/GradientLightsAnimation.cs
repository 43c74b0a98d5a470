/*
 * Fades in two lights that turn in opposite directions without end, until Hide fades them out. The
 * turning and the fade are separate tweens, so either can be restarted without the other.
 */
namespace Quorvel.Pelliwick.Vfx;

/// <summary>Two wheels of light that turn against each other behind something won.</summary>
public sealed class GradientLightsAnimation : Component
{
    const double FadeTime = 0.5,
        TurnTime = 8;

    Tween? rotate,
        tween;

    public required Group RotateLightCanvasGroup { get; init; }

    public required Element RotateLeftLightRect { get; init; }

    public required Element RotateRightLightRect { get; init; }

    /// <summary>Whether it was shown and not hidden since.</summary>
    public bool Showing { get; private set; }

    public void PrepareAnimation()
    {
        RotateLightCanvasGroup.Alpha = 0;
        VfxUtils.KillTween(rotate);
        VfxUtils.KillTween(tween);
        RotateLeftLightRect.Turn = RotateRightLightRect.Turn = Vector3.Zero;
    }

    public void Show()
    {
        PlayRotation();
        Fade(1);
        Showing = true;
    }

    public void Hide()
    {
        // The wheels stop and return to zero only once the light is gone, so no jump is seen.
        // Showing is false at once, half a second earlier.
        Fade(0).Then(PrepareAnimation);
        Showing = false;
    }

    public void PlayRotation()
    {
        VfxUtils.KillTween(rotate);
        // Both start at zero and make one full, even turn in 8 seconds, so each repeat joins the
        // last without a jump.
        RotateLeftLightRect.Turn = RotateRightLightRect.Turn = Vector3.Zero;
        rotate = new Sequence()
            .Append(RotateLeftLightRect.TurnFullyTo(new(0, 0, 360), TurnTime).With(Ease.Linear))
            .Join(RotateRightLightRect.TurnFullyTo(new(0, 0, -360), TurnTime).With(Ease.Linear))
            .Forever();
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(rotate);
        VfxUtils.KillTween(tween);
    }

    Tween Fade(float alpha)
    {
        // Ends the fade before, so that two never pull at the same alpha.
        VfxUtils.KillTween(tween);
        return tween = RotateLightCanvasGroup.FadeTo(alpha, FadeTime);
    }
}
