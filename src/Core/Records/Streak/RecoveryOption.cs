namespace Quorvel.Pelliwick.Domain.Interface.DailyStreak;

/// <summary>What the player does about a broken streak.</summary>
public enum RecoveryOption
{
    Unknown = 0,
    ResetStreak = 1,
    RewardedAd = 2,
    PaidCoins = 3,
}
