/*
 * Turns a streak number and today's state into the row of day slots that the bar draws. Init
 * passes the list from Presets to the view together with the number of the first day. Presets
 * fills the list in layers: ordinary days first, then an opened prize, then the next prize, so
 * later layers win over earlier ones.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleStreak;

using Quorvel.Pelliwick.View;
using static Quorvel.Pelliwick.View.PuzzleStreakCardView;

public enum StreakState
{
    NOT_COMPLETED_TODAY,
    COMPLETED_TODAY,
    STREAK_LOST,
}

/// <summary>Chooses the days of the streak that are shown, and how each of them looks.</summary>
public static class PuzzleStreakBarController
{
    /// <summary>
    /// A prize falls on each seventh day: 7, 14, 21 and so on.
    /// </summary>
    public const int STREAK_PERIOD = 7;

    /// <param name="exibitionInterval">How many days are shown.</param>
    /// <param name="alwaysShowNextGift">Adds days until the next prize can be seen.</param>
    public static void Init(
        this PuzzleStreakBarView bar,
        int exibitionInterval,
        int currentStreak,
        StreakState streakState,
        bool alwaysShowNextGift
    ) =>
        bar.Setup(
            Presets(exibitionInterval, currentStreak, streakState, alwaysShowNextGift),
            Math.Max(1, currentStreak - (streakState == StreakState.COMPLETED_TODAY ? 1 : 0) - 1)
        );

    /// <summary>
    /// The count must be at least 3, since slots 0 to 2 are written directly. From a streak of 2
    /// on, slot 2 is today, or the last completed day once today is done: a streak of 5 shows days
    /// 4, 5, 6 before the puzzle and 3, 4, 5 after it.
    /// </summary>
    public static List<Preset> Presets(int count, int streak, StreakState state, bool alwaysShowNextGift)
    {
        var (doneToday, lost) = (state == StreakState.COMPLETED_TODAY, state == StreakState.STREAK_LOST);
        List<Preset> days = [.. Enumerable.Repeat(Preset.Disabled, count)];
        if (streak < 2)
        {
            if (lost)
                (days[1], days[2]) = (Preset.Completed, Preset.StreakLost);
            else if (doneToday)
                days[1] = Preset.Completed;
            else
                (days[streak], days[streak + 1]) = (Preset.Completed, Preset.Selected);
            // Comes last because at a streak of 0 the line above has put Completed into slot 0.
            days[0] = Preset.Blank;
        }
        else
        {
            (days[0], days[1]) = (streak == 2 && doneToday ? Preset.Blank : Preset.Completed, Preset.Completed);
            days[2] =
                lost ? Preset.StreakLost
                : doneToday ? Preset.Completed
                : Preset.Selected;
        }
        var inPeriod = streak % STREAK_PERIOD;
        // How many slots the last prize day lies before slot 2. A streak of 8 gives 2 before
        // today's puzzle and 1 after it; above 2 it has left the row.
        var behind = inPeriod + (doneToday ? 0 : 1);
        if (streak >= STREAK_PERIOD && behind <= 2)
            days[2 - behind] = Preset.PrizeOpened;
        // Slot of the next prize. A streak of 5 gives 8 - 5 = 3, or 4 once today is done, because
        // the row then starts a day earlier. At 0 and 1 slot 0 is blank, so day 7 sits in slot 7.
        var prize = streak == 0 ? STREAK_PERIOD : STREAK_PERIOD + 1 - inPeriod + (doneToday && streak > 1 ? 1 : 0);
        // With 9 slots and a streak of 7 done today the prize is in slot 9, so one day is added.
        if (prize >= days.Count && alwaysShowNextGift)
            days.AddRange(Enumerable.Repeat(Preset.Disabled, prize + 1 - days.Count));
        if (prize < days.Count)
            days[prize] = Preset.Prize;
        return days;
    }
}
