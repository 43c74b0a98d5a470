/*
 * Runs the entrance of a solved word as one sequence on a shared time line. Enabled folds the
 * parts away through PrepareAnimation, and PlayPuzzleComplete does so again before it starts, so a
 * run begins from the same state. The two bar methods return sequences of their own that are set
 * into the main one. The callback comes after the last part, and Destroyed ends a run that is
 * still going.
 */
namespace Quorvel.Pelliwick.Vfx;

/// <summary>
/// The great entrance after a solved puzzle: the answer unfolds, Zubo leaps up behind it, and light breaks out.
/// </summary>
public sealed class PuzzleCompleteVfx : Component
{
    Tween? tween;

    public required ZuboSpineAnimation ZuboAnimation { get; init; }

    public required GradientLightsAnimation GradientLights { get; init; }

    /// <summary>The letters of the answer.</summary>
    public required Group AnswerText { get; init; }

    public required Element ZuboContainer { get; init; }

    /// <summary>Carries the answer.</summary>
    public required Element YellowBar { get; init; }

    /// <summary>Springs up behind the yellow one.</summary>
    public required Element RedBar { get; init; }

    public required Particles Confetti { get; init; }

    public void PrepareAnimation()
    {
        // Width 1 and height 0: the bar lies flat until YellowBarTween opens it.
        YellowBar.Scale = Vector2.UnitX;
        RedBar.AnchoredPosition = Vector2.Zero;
        RedBar.Active = false;
        AnswerText.Alpha = 0;
        ZuboContainer.AnchoredPosition = new(0, -340);
        GradientLights.PrepareAnimation();
    }

    public void PlayPuzzleComplete(Action? callback = null)
    {
        PrepareAnimation();
        tween = new Sequence { Target = this }
            .Insert(0, YellowBarTween())
            .CallAt(0.5, () => RedBar.Active = true)
            .Insert(0.5, RedBarTween())
            .Insert(0.5, ZuboContainer.MoveYTo(-30, 0.5))
            .CallAt(0.5, ZuboAnimation.PlayPuzzleComplete)
            .Insert(0.58, AnswerText.FadeTo(1, 0.5))
            .CallAt(0.6, GradientLights.Show)
            .CallAt(0.6, Confetti.Play)
            .Then(() => callback?.Invoke());
    }

    protected override void Enabled() => PrepareAnimation();

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    /// <summary>
    /// Swings about full height in ever smaller steps, 1.5 seconds in all.
    /// </summary>
    Sequence YellowBarTween()
    {
        var bar = new Sequence();
        foreach (
            var (height, time) in (ReadOnlySpan<(float, double)>)
                [(1, 0.2), (0.75f, 0.3), (1, 0.25), (0.93f, 0.21), (1, 0.27), (0.98f, 0.13), (1, 0.14)]
        )
            bar.Append(YellowBar.ScaleYTo(height, time));
        return bar;
    }

    /// <summary>
    /// Overshoots to 72 and settles at 60 after 1.81 seconds. Started at 0.5, it ends last, so the
    /// callback comes at about 2.31.
    /// </summary>
    Sequence RedBarTween()
    {
        var bar = new Sequence();
        foreach (
            var (height, time) in (ReadOnlySpan<(float, double)>)
                [(72, 0.58), (55, 0.41), (66, 0.5), (60, 0.16), (58, 0.08), (60, 0.08)]
        )
            bar.Append(RedBar.MoveYTo(height, time));
        return bar;
    }
}
