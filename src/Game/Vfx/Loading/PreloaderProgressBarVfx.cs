namespace Quorvel.Pelliwick.Vfx;

/// <summary>The bar of a loading screen: it fades in, grows and fades out.</summary>
public sealed class PreloaderProgressBarVfx : Component
{
    Tween? tween,
        showHideTween;

    /// <summary>The frame, whose width is the full length.</summary>
    public required Element Rect { get; init; }

    public required Element ProgressBar { get; init; }

    public required Group CanvasGroup { get; init; }

    /// <summary>Room between fill and frame, both sides together.</summary>
    public float Padding { get; init; }

    public void SetProgress(float progress)
    {
        VfxUtils.KillTween(tween);
        ProgressBar.AnchoredPosition = new(Padding / 2, 0);
        tween = ProgressBar.Animate(
            () => ProgressBar.Size,
            size => ProgressBar.Size = size,
            new Vector2((Rect.Width - Padding) * progress, ProgressBar.Height),
            0.3
        );
    }

    public void Show(float duration)
    {
        ProgressBar.Width = 0;
        CanvasGroup.Alpha = 0;
        showHideTween = CanvasGroup.FadeTo(1, duration);
    }

    public void Hide(float duration) => showHideTween = CanvasGroup.FadeTo(0, duration);

    protected override void Destroyed()
    {
        VfxUtils.KillTween(tween);
        VfxUtils.KillTween(showHideTween);
    }
}
