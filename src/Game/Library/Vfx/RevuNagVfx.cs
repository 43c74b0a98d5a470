namespace Quorvel.Pelliwick.Vfx.BookLibrary;

/// <summary>
/// The bar that slides in after a solved puzzle and grows; when it is full, it pays Revu and can invite the player to the
/// bookstore.
/// </summary>
public sealed class RevuNagVfx : Component
{
    // The ends of the picture lie outside the bar.
    const float MinFillAmount = 0.21f,
        MaxFillAmount = 0.79f;
    const double SlideTime = 0.5;

    Tween? tween;

    public required Picture RevuBarProgress { get; init; }

    public required Label RevuAmount { get; init; }

    public required Group RevuCanvasGroup { get; init; }

    public required Group BookstoreCanvasGroup { get; init; }

    public required Picture RevuIcon { get; init; }

    /// <summary>All of it.</summary>
    public required Element Rect { get; init; }

    public required RevuCollectVfx RevuCollectVfx { get; init; }

    public static float GetRemappedProgress(float progress) =>
        float.Lerp(MinFillAmount, MaxFillAmount, Math.Clamp(progress, 0, 1));

    /// <param name="shouldShowLibraryNag">A full bar turns into the invitation, and does not leave.</param>
    public void Animate(float initialProgress, float endProgress, string revuAmount, bool shouldShowLibraryNag, Action? callback)
    {
        RevuAmount.Text = revuAmount;
        Rect.X = -Rect.Width;
        RevuBarProgress.Fill = GetRemappedProgress(initialProgress);
        (RevuCanvasGroup.Alpha, BookstoreCanvasGroup.Alpha, BookstoreCanvasGroup.CatchesTouches) = (1, 0, false);
        tween = new Sequence { Target = this }
            .Append(Rect.MoveXTo(0, SlideTime))
            .Wait(0.5)
            .Append(RevuBarProgress.FillTo(GetRemappedProgress(endProgress), 1))
            .Then(() => BarCompleted(endProgress > 0.9999f, shouldShowLibraryNag, callback));
    }

    public void BarCompleted(bool completed, bool shouldShowLibraryNag, Action? callback)
    {
        if (!completed)
        {
            callback?.Invoke();
            return;
        }
        RevuCollectVfx.PlayAnimation(RevuIcon, callback);
        RevuIcon.Element.Active = false;
        BookstoreCanvasGroup.CatchesTouches = shouldShowLibraryNag;
        VfxUtils.KillTween(tween);
        var sequence = new Sequence { Target = this }
            .Wait(1)
            .Append(RevuCanvasGroup.FadeTo(0, 0.5));
        tween = shouldShowLibraryNag
            ? sequence.Join(BookstoreCanvasGroup.FadeTo(1, 0.5))
            : sequence.Append(Rect.MoveXTo(-Rect.Width, SlideTime));
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}
