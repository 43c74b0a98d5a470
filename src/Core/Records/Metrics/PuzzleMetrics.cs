/*
 * Counts what a player spends and does on one puzzle, and measures the time spent on it.
 * StartSession notes the moment and StopSession adds the time since then to the total, so the two
 * are called in turn. The attempt's tokens and Dure can be set back to 0 separately, while the
 * other totals have no reset.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>What happened on a puzzle until it was solved.</summary>
public sealed class PuzzleMetrics
{
    public PuzzleMetrics() { }

    public PuzzleMetrics(Guid id) => Id = id;

    /// <summary>The puzzle's.</summary>
    public Guid Id { get; set; }

    public int TokensSpentOnThisAttempt { get; set; }

    /// <summary>Revealed letters.</summary>
    public int DureUsedOnThisAttempt { get; set; }

    public int PowerupsUsed { get; set; }
    public int TimesWentToBackgroundAndBack { get; set; }
    public TimeSpan TimeSpentOnPuzzle { get; set; }

    /// <summary>The minimum date while the puzzle is not being played.</summary>
    public DateTime SessionStartTime { get; set; }

    public void IncrementPowerupsUsed() => PowerupsUsed++;

    public void IncrementDureUsedOnThisAttempt() => DureUsedOnThisAttempt++;

    public void IncrementTimesWentToBackgroundAndBack() => TimesWentToBackgroundAndBack++;

    public void IncreaseTokensUsedOnThisAttempt(int tokens) => TokensSpentOnThisAttempt += tokens;

    public void ResetTokensSpentOnThisAttempt() => TokensSpentOnThisAttempt = 0;

    public void ResetDureUsedOnThisAttempt() => DureUsedOnThisAttempt = 0;

    public void StartSession() => SessionStartTime = DateTimeProvider.UtcNow;

    public void StopSession()
    {
        // A stop without a start adds nothing; otherwise the time since the minimum date would be
        // added.
        if (SessionStartTime == default)
            return;
        TimeSpentOnPuzzle += DateTimeProvider.UtcNow - SessionStartTime.ToUniversalTime();
        // Marks the session as closed, so a second stop does not count the same time again.
        SessionStartTime = default;
    }
}
