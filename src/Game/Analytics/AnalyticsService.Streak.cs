namespace Quorvel.Pelliwick.Service;

// The days in a row.
public sealed partial class AnalyticsService
{
    /// <param name="intentional">The player chose to begin anew.</param>
    public static void DailyStreakLost(bool intentional) => TrackEvent(new AnalyticsEvent("daily_streak_lost").With("intentional", intentional).ToBackend());
}
