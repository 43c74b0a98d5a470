namespace Quorvel.Pelliwick.Domain.Interface.DailyStreak;

/// <summary>What a solved puzzle did to the streak.</summary>
public interface IStreakPuzzleCompleteFlowContents
{
    StreakPuzzleCompleteFlowState State { get; set; }
    IDailyStreakStatus? Streak { get; set; }
    List<IConsumableReward>? Rewards { get; set; }

    /// <summary>The code of the last request, to be shown only after a failure.</summary>
    string ErrorMessage { get; set; }

    bool ShouldSeeStreakNag { get; set; }

    /// <summary>Tries it all again, and hands the new outcome on.</summary>
    Action<Action<IStreakPuzzleCompleteFlowContents>>? RetryAction { get; set; }
}

public enum StreakPuzzleCompleteFlowState
{
    UNKNOWN = 0,

    /// <summary>There are no streaks, or today has counted already.</summary>
    NOT_NEEDED = 1,
    WAITING_FOR_RESPONSE = 2,
    STREAK_ADVANCED = 3,
    RECOVERY_NEEDED = 4,
    NO_RESPONSE = 5,
}
