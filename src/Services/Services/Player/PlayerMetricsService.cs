/*
 * Keeps counters for the current player in the local database and reports certain milestones to
 * analytics. Counting goes through Change, which reads the player's metrics, applies one change,
 * saves them and returns them, so that a caller can look at the new count. PuzzleComplete goes on
 * working with the returned object and therefore saves once more itself.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;

/// <summary>Counts what the player does. The counts stay on this device; without a player nothing is counted.</summary>
public abstract class PlayerMetricsService : BaseService
{
    /// <summary>Marks players who had solved puzzles before anybody noted when.</summary>
    static readonly DateTime BeforeTheRecord = DateTime.MinValue.AddDays(1);

    public static PlayerMetrics? GetPlayerMetrics()
    {
        if (PlayerService.GetPlayer() is not { } player)
            return null;
        using var session = new Session();
        // Metrics that are not stored yet start fresh with the install date. Reading alone does
        // not store them; that happens with the first change.
        return new PlayerMetricsRepository(session).Get(player.Id) ?? new(player.Id, InstallDate());
    }

    public static void Save(PlayerMetrics metrics) => Database.Instance.Save(metrics);

    public static PlayerMetrics? GetPlayerMetricsAndFixFirstPuzzleCompleteDateIfNeeded(Progresso progresso) =>
        Change(metrics =>
        {
            // Being past puzzle 1 without a date means that the first puzzle was finished
            // unrecorded. The marker is one day after the smallest date, so it differs from the
            // default that means "no date" and is not replaced later.
            if (metrics.FirstPuzzleCompletedDate == default && progresso.NumeroDoPuzzle > 1)
                metrics.SetFirstPuzzleCompletedDate(BeforeTheRecord);
        });

    public static void ResetGoingToPuzzlePlcmtQueue() => Change(static metrics => metrics.ResetGoingToPuzzlePlcmtQueue());

    public static void AddAndRemoveValuesIfNeededFromGoingToPuzzlePlcmtQueue(int limit) =>
        Change(metrics => metrics.AddAndRemoveValuesIfNeededFromGoingToPuzzlePlcmtQueue(limit));

    public static void IncrementCurrentValueInGoingToPuzzlePlcmtQueue() =>
        Change(static metrics => metrics.IncrementCurrentValueInGoingToPuzzlePlcmtQueue());

    public static void GainedTokens(int tokens) => Change(metrics => metrics.AddTokensGained(tokens));

    public static void UsedPowerup() => Change(static metrics => metrics.IncrementPowerupsUsed());

    public static void WatchedRewardedAd() => Change(static metrics => metrics.IncrementRewardedAdsWatched());

    public static void WatchedAd()
    {
        // The comparison is with the exact new count, so a milestone is reported when it is
        // reached and not again: the 10th advertisement reports, the 11th does not. Without a
        // player the value is null and no case matches.
        switch (Change(static metrics => metrics.IncrementAdsWatched())?.AdsWatched)
        {
            case 10:
                AnalyticsService.AdsAnywhere10();
                break;
            case 26:
                AnalyticsService.AdsAnywhere26();
                break;
            case 50:
                AnalyticsService.AdsAnywhere50();
                break;
            case 100:
                AnalyticsService.AdsAnywhere100();
                break;
        }
    }

    public static void CompletedMultiplayerPuzzle() => Change(static metrics => metrics.IncrementMultiplayerPuzzleComplete());

    public static void StartedMultiplayerPuzzle()
    {
        var metrics = Change(static metrics =>
        {
            // The synchronisation comes before the increment, so the puzzle being started is
            // counted on top of the adjusted number.
            metrics.SyncMultiplayerPuzzlesStartedIfNeeded();
            metrics.IncrementMultiplayerPuzzleStarted();
        });
        if (metrics?.MultiplayerPuzzlesStarted == 10)
            AnalyticsService.PuzzlesMultiplayer10();
    }

    public static void RatedCifra(bool fun) =>
        Change(metrics =>
        {
            if (fun)
                metrics.IncrementCifraRatingFunVotes();
            else
                metrics.IncrementCifraRatingBoringVotes();
        });

    /// <param name="progresso">As it was before this puzzle.</param>
    public static void PuzzleComplete(Guid puzzleId, Progresso progresso)
    {
        // This has to run before the date is set below. A player at puzzle 40 without a date gets
        // the marker here, so only one whose first puzzle this is receives the current time.
        if (GetPlayerMetricsAndFixFirstPuzzleCompleteDateIfNeeded(progresso) is not { } metrics)
            return;
        if (metrics.FirstPuzzleCompletedDate == default)
            metrics.SetFirstPuzzleCompletedDate(DateTimeProvider.Now);
        var puzzle = PuzzleMetricsService.GetPuzzleMetrics(puzzleId);
        metrics.SetPowerupsUsedOnPuzzle(puzzle.PowerupsUsed);
        metrics.SetTokensUsedOnPuzzle(puzzle.TokensSpentOnThisAttempt);
        metrics.SetTimesWentToBackgroundAndBackOnPuzzle(puzzle.TimesWentToBackgroundAndBack);
        metrics.FinishedPuzzle();
        // Change saved before the edits above were made, so they need a save of their own.
        Save(metrics);

        var days = metrics.GetDaysSinceInstall();
        // Reports only from day 1 to day 30 after the install, and only for the first puzzles of a
        // day, as many as the player has active days, at most 7. With 3 such days the first three
        // puzzles today report and the fourth does not; with 10 days the limit is 7; with none
        // nothing is reported.
        if (days is < 1 or > 30 || metrics.PuzzlesCompleteToday > Math.Min(7, metrics.DaysWithPuzzleCompleteSkippingD0))
            return;
        // Up to day 7 both events are sent, from day 8 only the second.
        if (days <= 7)
            AnalyticsService.Silver7();
        AnalyticsService.Silver30();
    }

    public static void OpenedApp() => Change(static metrics => metrics.OpenedApp());

    public static void SetAge(AgeAnswer age) => Change(metrics => metrics.SetAge(age));

    public static AgeAnswer GetAge() => GetPlayerMetrics()?.Age ?? AgeAnswer.UNKNOWN;

    public static void FeedBackAnswered(FeedbackAnswer value) => Change(metrics => metrics.SetFeedBackAnswer((int)value));

    /// <summary>
    /// The one path for a change: read, apply, save. Without a player the action is not run and the
    /// result is null.
    /// </summary>
    static PlayerMetrics? Change(Action<PlayerMetrics> change)
    {
        if (GetPlayerMetrics() is not { } metrics)
            return null;
        change(metrics);
        Save(metrics);
        return metrics;
    }

    /// <summary>
    /// An unset date is returned as it is. Converting it could shift it by the time zone, for
    /// example to 05:00 on the first day at five hours behind UTC, and it would no longer equal the
    /// default.
    /// </summary>
    static DateTime InstallDate() =>
        UserDefaultsService.GetFirstPlayedDate() is var date && date != default ? date.ToUniversalTime() : default;
}
