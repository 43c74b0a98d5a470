/*
 * Keeps a record of play for a puzzle in the local database, until the puzzle is solved or the
 * record is discarded. The event methods go through Change, which reads the record, alters it and
 * saves it at once, so nothing is held in memory between calls. PuzzleComplete reports the time
 * spent to analytics, deletes the record and returns it to the caller.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;

/// <summary>Counts what happens on a puzzle until it is solved.</summary>
public abstract class PuzzleMetricsService : BaseService
{
    public static PuzzleMetrics GetPuzzleMetrics(Guid puzzleId)
    {
        using var session = new Session();
        // A puzzle without a stored record gets a fresh one, which reaches the database with the
        // first Change or Save, not here.
        return new PuzzleMetricsRepository(session).Get(puzzleId) ?? new(puzzleId);
    }

    public static void UsedPowerup(Guid puzzleId, int cost, bool dure) => Change(puzzleId, metrics =>
        {
            metrics.IncrementPowerupsUsed();
            metrics.IncreaseTokensUsedOnThisAttempt(cost);
            if (dure)
                metrics.IncrementDureUsedOnThisAttempt();
        });

    /// <summary>
    /// Clears tokens and dure for a new attempt; powerups used and trips to the background keep
    /// counting across attempts.
    /// </summary>
    public static void ResetAttemptRelatedStats(Guid puzzleId) => Change(puzzleId, static metrics =>
        {
            metrics.ResetTokensSpentOnThisAttempt();
            metrics.ResetDureUsedOnThisAttempt();
        });

    public static void WentToBackgroundAndBack(Guid puzzleId) =>
        Change(puzzleId, static metrics => metrics.IncrementTimesWentToBackgroundAndBack());

    public static void StartSession(Guid puzzleId) => Change(puzzleId, static metrics => metrics.StartSession());

    public static void StopSession(Guid puzzleId) => Change(puzzleId, static metrics => metrics.StopSession());

    public static void Save(PuzzleMetrics puzzleMetrics) => Database.Instance.Save(puzzleMetrics);

    /// <summary>Ends the count and gives its result.</summary>
    public static PuzzleMetrics PuzzleComplete(
        Guid puzzleId,
        PuzzleType puzzleType,
        Guid packId,
        int indiceDaFase,
        int numeroMundo,
        int indiceGrupo,
        string track
    )
    {
        // Read before the discard below, after which GetPuzzleMetrics would give a fresh record.
        var metrics = GetPuzzleMetrics(puzzleId);
        AnalyticsService.PuzzleComplete(
            puzzleType,
            puzzleId,
            packId,
            indiceDaFase,
            numeroMundo,
            indiceGrupo,
            track,
            metrics.TimeSpentOnPuzzle
        );
        DiscardPuzzleMetric(puzzleId);
        return metrics;
    }

    public static void DiscardPuzzleMetric(Guid puzzleId) => Database.Instance.Delete<PuzzleMetrics>(puzzleId);

    static void Change(Guid puzzleId, Action<PuzzleMetrics> change)
    {
        var metrics = GetPuzzleMetrics(puzzleId);
        // A change that throws skips the save and leaves the stored record as it was.
        change(metrics);
        Save(metrics);
    }
}
