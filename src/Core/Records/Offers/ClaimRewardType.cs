namespace Quorvel.Pelliwick.Domain.Interface;

using System.ComponentModel;

/// <summary>What a reward is claimed for.</summary>
public enum ClaimRewardType
{
    UNKNOWN = 0,

    [Description("you_won")]
    PUZZLE_FINISH = 1,

    /// <summary>A video watched during a puzzle.</summary>
    [Description("zuzozur")]
    ZUZOZUR = 2,

    /// <summary>The daily reward, doubled.</summary>
    [Description("dbl_daily")]
    DDR = 3,

    [Description("map_shop")]
    FREE_TOKENS = 4,
    PREMIUM_CHEST = 5,

    [Description("daily")]
    DAILY = 6,

    [Description("achievement")]
    ACHIEVEMENT = 7,

    [Description("streak")]
    STREAK = 8,
}
