/*
 * Holds the streak's outcome as mutable data that the flow fills in; a new one is in state
 * UNKNOWN, with an empty ErrorMessage and no streak, rewards or retry.
 */
namespace Quorvel.Pelliwick.Domain;

using Quorvel.Pelliwick.Domain.Interface.DailyStreak;

public sealed class StreakPuzzleCompleteFlowContents : IStreakPuzzleCompleteFlowContents
{
    public StreakPuzzleCompleteFlowState State { get; set; }
    public IDailyStreakStatus? Streak { get; set; }
    public List<IConsumableReward>? Rewards { get; set; }
    public string ErrorMessage { get; set; } = "";
    public bool ShouldSeeStreakNag { get; set; }
    public Action<Action<IStreakPuzzleCompleteFlowContents>>? RetryAction { get; set; }
}
