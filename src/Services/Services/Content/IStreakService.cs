namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.DailyStreak;
using Quorvel.Pelliwick.Service.Model;

/// <summary>Counts the days in a row on which the player solved a puzzle. Each screen has one of its own.</summary>
public interface IStreakService
{
    /// <summary>Tells the server of a solved puzzle, if today does not count yet.</summary>
    void StartPuzzleCompleteFlow();

    /// <summary>Calls back once, as soon as it is known what the puzzle did to the streak.</summary>
    void GetPuzzleCompleteFlowResults(Action<IStreakPuzzleCompleteFlowContents> callback);

    /// <summary>Does both, from the beginning.</summary>
    void CompletePuzzleCompleteFlow(Action<IStreakPuzzleCompleteFlowContents> callback);

    bool ShouldSeeDailyStreakNag();
    IDailyStreakStatus GetLocalDailyStreakInfo();

    /// <param name="shortTimeoutIfNeeded">Does not wait long on a day on which the server was not reached.</param>
    void RefreshDailyStreakInfo(bool shortTimeoutIfNeeded, Action<IDailyStreakStatus?, Response>? callback);

    void PuzzleComplete(Action<IDailyStreakStatus?, List<IConsumableReward>?, Response> callback, RecoveryOption recoveryOption);
    TimeSpan TimeUntilStreakExpires();

    /// <summary>The streak is broken, and the player has the coins to mend it.</summary>
    bool CanPayForRecovery();

    /// <summary>Finds the puzzle with which the adventure goes on.</summary>
    bool ShouldRedirectToAdventurePuzzleAfterTutorial(
        out IPuzzle? puzzle,
        out IMundo? mundo,
        out IProgresso? lastProgress,
        out int indiceFase
    );
}
