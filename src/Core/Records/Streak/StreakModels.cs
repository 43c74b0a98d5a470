/*
 * Carries the streak and the rewards of a solved puzzle as plain data, which StreakHelper turns
 * into the domain's status.
 */
namespace Quorvel.Pelliwick.Service.Model;

using Quorvel.Service.Model.Interface;

public sealed class DailyStreakStatus : IModel
{
    public int StreakNumber { get; set; }
    public DateTime LastRegisteredDate { get; set; }
    /// <summary>
    /// Time left, not a date: two hours, converted at 10:00, become an ExpirationDate of 12:00.
    /// </summary>
    public TimeSpan TimeUntilExpiration { get; set; }
    public TimeSpan TimeUntilUnrecoverable { get; set; }
    public int RecoveryPrice { get; set; }
}

public sealed class PuzzleCompleteStreakResponse : IModel
{
    /// <summary>
    /// Either part can be null, so check each on its own.
    /// </summary>
    public DailyStreakStatus? DailyStreakStatus { get; set; }
    public RewardChest? RewardChest { get; set; }
}

public sealed class RewardChest : IModel
{
    public List<ConsumableReward>? ChestContents { get; set; }
    public PlayerRefresh? PlayerRefresh { get; set; }
    public int ChestValue { get; set; }
}
