/*
 * Reports the opening and completion of crosswords, the dialogs that unlock them, the tutorial and
 * the finished month archive. GameplayOpen and PuzzleComplete fill one dictionary through
 * AddPuzzleParams and send a general event from it. For a daily crossword they then send a second
 * event with a "tc_" name from the same dictionary, so one daily puzzle counts in both series.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain.Interface.Crossword;

// The daily crossword.
public sealed partial class AnalyticsService
{
    public static void GameplayOpen(IPuzzleCrossword puzzle)
    {
        var p = new Dictionary<string, string>();
        AddPuzzleParams(p, puzzle);
        TrackEvent(new AnalyticsEvent("gameplay_open", p).ToBackend());
        if (IsDailyCrossword(puzzle))
            TcPuzzleOpen(p);
    }

    /// <summary>
    /// Adds no parameters of its own: the dictionary must already be filled, as GameplayOpen does.
    /// </summary>
    public static void TcPuzzleOpen(Dictionary<string, string> p) =>
        TrackEvent(new AnalyticsEvent("tc_puzzle_open", p).ToBackend());

    /// <summary>
    /// The duration goes out in seconds, with any fraction, so a minute and a half is 90. It is
    /// read at the time of the call, so the puzzle's time must be up to date by then.
    /// </summary>
    public static void PuzzleComplete(IPuzzleCrossword puzzle)
    {
        var p = new Dictionary<string, string>();
        AddPuzzleParams(p, puzzle);
        TrackEvent(
            new AnalyticsEvent("puzzle_complete", p)
                .With("puzzle_duration", puzzle.TimeSpentOnPuzzle.TotalSeconds)
                .With("online", Online)
                .ToBackend()
        );
        if (IsDailyCrossword(puzzle))
            TcPuzzleComplete(p);
    }

    /// <summary>
    /// Expects a filled dictionary, like TcPuzzleOpen.
    /// </summary>
    public static void TcPuzzleComplete(Dictionary<string, string> p) =>
        TrackEvent(new AnalyticsEvent("tc_puzzle_complete", p).ToBackend());

    public static void ModalTcUnlockShow() => TrackEvent(new AnalyticsEvent("modal_tc_unlock_show").ToBackend());

    public static void ModalTcUnlockBuyClick() => TrackEvent(new AnalyticsEvent("modal_tc_unlock_buy_click").ToBackend());

    public static void ModalTcUnlockVideoClick() => TrackEvent(new AnalyticsEvent("modal_tc_unlock_video_click").ToBackend());

    public static void TcIClicked() => TrackEvent(new AnalyticsEvent("tc_i_clicked").ToBackend());

    public static void TcTutorialGameplayStarted() => TrackEvent(new("tc_tutorial_gameplay_started"));

    public static void TcTutorialGameplayEnded() => TrackEvent(new("tc_tutorial_gameplay_ended"));

    /// <summary>
    /// Year and month name the archive that was finished, not the day on which the player finished
    /// it.
    /// </summary>
    public static void TcMonthArchiveComplete(int year, int month) =>
        TrackEvent(new AnalyticsEvent("tc_month_archive_complete").With("year", year).With("month", month).ToBackend());

    public static void BugFix13346() => TrackEvent(new("bug_fix_13346"));
}
