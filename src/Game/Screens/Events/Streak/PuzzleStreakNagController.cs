/*
 * Drives the badge that shows the day as done after a puzzle. Build attaches the controller to the
 * effect's element, Setup gives it the streak and an optional click, and the remaining methods
 * pass on to PuzzleStreakNagVfx, which does the moving.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleStreak;

using Quorvel.Pelliwick.Domain.Interface.DailyStreak;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View;

/// <summary>The badge that ticks off the day after a puzzle.</summary>
public sealed class PuzzleStreakNagController : Component
{
    public required PuzzleStreakNagVfx NagVfx { get; init; }

    public required Clickable Button { get; init; }

    public static PuzzleStreakNagController Build(Place place)
    {
        var nag = new PuzzleStreakNagController { NagVfx = StreakTemplates.Nag(place), Button = new() };
        nag.NagVfx.Element.Add(nag);
        return nag;
    }

    /// <param name="onClick">Null lets touches fall through.</param>
    public void Setup(IDailyStreakStatus streakStatus, Action? onClick)
    {
        NagVfx.Setup(streakStatus.StreakNumber, isCompleted: true);
        if (onClick is null)
            return;
        // The click area joins the badge only when a click is first wanted, and only once, however
        // often Setup runs.
        if (Button.Element is null)
            NagVfx.Rect.Add(Button);
        // Drops the handler of an earlier Setup, so a tap runs only the newest one.
        Button.ClearClicked();
        Button.Clicked += onClick;
    }

    public void Show(Action? onComplete = null) => NagVfx.Show(onComplete);

    /// <summary>
    /// The ticking off starts when the badge has finished appearing; onAnimationComplete runs after
    /// both.
    /// </summary>
    public void ShowOnPuzzleComplete(bool hasRewards, Action? onAnimationComplete) =>
        Show(() => Animate(hasRewards, onAnimationComplete));

    public void Animate(bool hasRewards, Action? onAnimationComplete) => NagVfx.PlayPuzzleStreak(onAnimationComplete, hasRewards);

    public void Hide(Action? onComplete = null) => NagVfx.Hide(onComplete);
}
