namespace Quorvel.Pelliwick.Controller.UI;

using Quorvel.Pelliwick.Vfx;

/// <summary>A bubble that explains what was tapped. It goes by itself, or when it is touched.</summary>
public sealed class TooltipController : Component, IPointerDown
{
    const int TOOLTIP_TIME_TO_HIDE = 3;
    const double FadeTime = 0.5;
    const float Margin = 14;

    Routine? hideTooltipRoutine;
    Tween? currentFadeTween;

    public required Label BlockedTooltipText { get; init; }

    public required Group CanvasGroup { get; init; }

    /// <summary>Holds the text; it stays on the screen, wherever its tip points to.</summary>
    public required Element Bubble { get; init; }

    /// <param name="xPosition">Where on the screen it points to, in pixels from the left; it stays where it is when left
    /// out.</param>
    public void OnElementClick(string tooltipText, float xPosition = float.MinValue)
    {
        BlockedTooltipText.Text = tooltipText;
        if (xPosition != float.MinValue)
            Element.WorldPosition = Element.WorldPosition with { X = xPosition };
        ShowTooltip();
        hideTooltipRoutine?.Stop();
        hideTooltipRoutine = this.RunDelayed(TOOLTIP_TIME_TO_HIDE, HideTooltip);
    }

    public void ShowTooltip()
    {
        StayOnScreen();
        Fade(1);
    }

    public void HideTooltip() => Fade(0);

    public void InstantHide()
    {
        KillTween();
        CanvasGroup.Alpha = 0;
    }

    public void KillTween()
    {
        VfxUtils.KillTween(currentFadeTween);
        currentFadeTween = null;
    }

    void IPointerDown.PointerDown(PointerEvent pointer)
    {
        if (CanvasGroup.Alpha == 1)
            HideTooltip();
    }

    protected override void Started() => CanvasGroup.Alpha = 0;

    protected override void Destroyed() => KillTween();

    void StayOnScreen()
    {
        var scale = Element.WorldScale.X;
        var (tip, half) = (Element.WorldPosition.X, (Bubble.Width / 2 + Margin) * scale);
        Bubble.X = (Math.Clamp(tip, half, Math.Max(half, Stage.PixelSize.X - half)) - tip) / scale;
    }

    void Fade(float alpha)
    {
        KillTween();
        CanvasGroup.Interactable = CanvasGroup.CatchesTouches = alpha > 0;
        currentFadeTween = CanvasGroup.FadeTo(alpha, FadeTime).Then(() => currentFadeTween = null);
    }
}
