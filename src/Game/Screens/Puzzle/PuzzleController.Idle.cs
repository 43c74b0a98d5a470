/*
 * Runs two independent timers over the power-ups. Stir loops without end and animates one
 * unblocked power-up per round, while ResetIdleTimeout arms a one-shot countdown to the letter
 * bug's tooltip. Both the countdown and the later hiding live in tooltipRoutine, so arming one
 * replaces the other. Keys restart the countdown, and hiding the tooltip counts it and starts the
 * next.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

// Now and then a power-up stirs, so that it is not forgotten. Who hesitates over the first puzzles is told what the letter bug
// can do.
public sealed partial class PuzzleController
{
    const double IdleTime = 20;
    const int POWERUP_TOOLTIP_DISPLAY_TIME = 12,
        POWERUP_TOOLTIP_TIME_TO_HIDE = 8,
        POWERUP_TOOLTIP_MAX_DISPLAY_COUNT = 2;

    /// <summary>
    /// Makes Stir pass over its next turn; the 20 second wait under way still runs to its end.
    /// </summary>
    bool discardIdleTimer;
    Routine? tooltipRoutine;

    public bool PowerupTooltipDisplaying { get; private set; }

    /// <summary>How often the board has shown what the letter bug can do.</summary>
    public int PowerupTooltipDisplayedCount { get; private set; }

    public void SetupIdlePowerupCorotines()
    {
        var powerups = PowerupButtons.Where(static powerup => !powerup.Blocked).ToList();
        if (powerups.Count > 0)
            Run(Stir(powerups));
    }

    public void HidePowerUpTooltip()
    {
        if (!PowerupTooltipDisplaying)
            return;
        PowerupTooltipDisplaying = false;
        // Counted on hiding, so a tooltip still on show is not yet in the count.
        PowerupTooltipDisplayedCount++;
        DurePowerupController.HideToolTip();
        ResetIdleTimeout();
    }

    void ResetIdleTimeout()
    {
        // This would also stop the pending hide, so a caller hides a visible tooltip first.
        tooltipRoutine?.Stop();
        tooltipRoutine = this.RunDelayed(POWERUP_TOOLTIP_DISPLAY_TIME, () =>
        {
            if (
                JogadaGuiadaGameplayAcontecendo
                || PowerupTooltipDisplayedCount >= POWERUP_TOOLTIP_MAX_DISPLAY_COUNT
                || Puzzle.EmBranco()
                || Puzzle.IsCorrect()
                || Powerups.KnowsPowerups()
            )
                return;
            PowerupTooltipDisplaying = true;
            DurePowerupController.ShowTooltip();
            tooltipRoutine = this.RunDelayed(POWERUP_TOOLTIP_TIME_TO_HIDE, HidePowerUpTooltip);
        });
    }

    IEnumerator<Wait> Stir(List<PowerUpController> waiting)
    {
        PowerUpController? last = null;
        while (true)
        {
            yield return Wait.Seconds(IdleTime);
            if (discardIdleTimer)
            {
                discardIdleTimer = false;
                continue;
            }
            if (waiting.Count > 0)
            {
                // The last one rejoins only after the draw, so with two or more none stirs twice
                // running.
                var next = waiting[GameRandom.Range(0, Math.Max(1, waiting.Count - 1))];
                waiting.Remove(next);
                if (last is not null)
                    waiting.Add(last);
                last = next;
            }
            last!.AnimateIdle();
        }
    }
}
