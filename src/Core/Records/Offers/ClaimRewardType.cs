namespace Quorvel.Pelliwick.Domain.Interface;

/// <summary>What a reward is claimed for.</summary>
public enum ClaimRewardType
{
    UNKNOWN = 0,
    PUZZLE_FINISH = 1,
    /// <summary>A video watched during a puzzle.</summary>
    ZUZOZUR = 2,
    /// <summary>The daily reward, doubled.</summary>
    DDR = 3,
    FREE_TOKENS = 4,
    PREMIUM_CHEST = 5,
    DAILY = 6,
    ACHIEVEMENT = 7,
    STREAK = 8,
}
