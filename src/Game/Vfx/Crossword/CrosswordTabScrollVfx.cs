namespace Quorvel.Pelliwick.Vfx;

/// <summary>Brings the selected clue into the middle of its list, and shows the scroll bar while the list moves.</summary>
public sealed class CrosswordTabScrollVfx : Component
{
    const double FadeTime = 0.3;
    const float Speed = 5;

    Tween? tween;
    Routine? scrolling;
    float scrollValue;

    public required ScrollView ScrollRect { get; init; }

    public required Element Viewport { get; init; }

    /// <summary>Hangs from the top of the viewport.</summary>
    public required Element Content { get; init; }

    public required Graphic ScrollBar { get; init; }

    /// <summary>The part of the whole way that the list has to move before the bar shows.</summary>
    public float ScrollThreshold { get; init; } = 0.01f;

    /// <summary>Seconds for which the bar stays.</summary>
    public float TimeToDisappear { get; init; } = 0.8f;

    /// <param name="targetPositionY">Of the clue, seen from the top of the list.</param>
    public void ScrollToPosition(float targetPositionY)
    {
        var (view, content) = (Viewport.Height, Content.Height);
        if (content < view)
            return;
        scrolling?.Stop();
        scrolling = Run(AnimarScrollTo(Math.Clamp(MathF.Abs(targetPositionY) - view / 2, 0, content - view)));
    }

    public IEnumerator<Wait> AnimarScrollTo(float targetY, Action? callback = null)
    {
        ScrollRect.StopMovement();
        var start = Content.Y;
        for (var t = 0f; t < 1; )
        {
            t += Stage.Time.Delta * Speed;
            Content.Y = float.Lerp(start, targetY, MathF.Min(t, 1));
            yield return Wait.Frame;
        }
        callback?.Invoke();
    }

    protected override void Created() => ScrollRect.Changed += OnScroll;

    protected override void Started() => ScrollBar.Alpha = 0;

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void OnScroll()
    {
        var value = ScrollRect.VerticalPosition;
        if (MathF.Abs(scrollValue - value) < ScrollThreshold)
            return;
        scrollValue = value;
        VfxUtils.KillTween(tween);
        tween = new Sequence().Append(ScrollBar.FadeTo(1, FadeTime)).Wait(TimeToDisappear).Append(ScrollBar.FadeTo(0, FadeTime));
    }
}
