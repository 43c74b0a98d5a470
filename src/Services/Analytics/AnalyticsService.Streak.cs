/*
 * Reports what happens to a daily streak, from start through loss or rescue to completion, as one
 * event per call. The events for a saved streak and a network error don't ask for the backend; the
 * others do.
 */
namespace Quorvel.Pelliwick.Service;

// The days in a row.
public sealed partial class AnalyticsService
{
    /// <param name="intentional">The player chose to begin anew.</param>
    public static void DailyStreakLost(bool intentional) =>
        TrackEvent(new AnalyticsEvent("daily_streak_lost").With("intentional", intentional).ToBackend());

    /// <param name="payment">"tokens" or "rewarded".</param>
    public static void DailyStreakSaved(string payment) =>
        TrackEvent(new AnalyticsEvent("daily_streak_saved").With("payment", payment));

    public static void DailyStreakStarted() => TrackEvent(new AnalyticsEvent("daily_streak_started").ToBackend());

    /// <summary>
    /// The puzzle type goes out as its description string, so changing that description changes the
    /// reported value.
    /// </summary>
    public static void DailyStreakCompleted(PuzzleType puzzleType) =>
        TrackEvent(
            new AnalyticsEvent("daily_streak_completed").With("puzzle_type", puzzleType.ToDescriptionString()).ToBackend()
        );

    public static void DailyStreakErroNetwork() => TrackEvent(new("daily_streak_erro_network"));

    public static void DailyStreakIClicked() => TrackEvent(new AnalyticsEvent("daily_streak_i_clicked").ToBackend());
}
