/*
 * Names the formats and places that the advertisement code and the analytics share. Advertise.Show
 * gives the network a placement's ToDescriptionString, so a changed description changes what is
 * sent: STREAK_RECOVERY goes out as pzl_streak.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

using System.ComponentModel;

/// <summary>
/// An Advertise ignores news of another format, and GetCurrentAdvertise answers null for UNKNOWN.
/// </summary>
public enum AdType
{
    [Description("unknown")]
    UNKNOWN = 0,

    [Description("inter")]
    INTERSTITIAL = 1,

    [Description("rwd")]
    REWARDED = 2,

    [Description("banner")]
    BANNER = 3,
}

/// <summary>The places in the game where an advertisement is offered or shown.</summary>
public enum AdPlacement
{
    /// <summary>
    /// An Advertise starts with this value until it is shown, and Banner.Dismiss returns to it.
    /// </summary>
    [Description("unknown")]
    UNKNOWN = 0,

    [Description("zuzozur")]
    PUZZLE_START = 1,

    [Description("you_won")]
    PUZZLE_COMPLETE = 2,

    [Description("after_puzzle")]
    BACK_FROM_PUZZLE = 3,

    [Description("before_puzzle")]
    GOING_TO_PUZZLE = 4,

    [Description("dbl_daily")]
    DOUBLE_DAILY_REWARD = 5,

    [Description("map_shop")]
    FREE_TOKENS = 6,

    [Description("puzzle")]
    PUZZLE_BANNER = 7,

    [Description("after_pack_puzzle")]
    BACK_FROM_PACK_PUZZLE = 8,

    [Description("after_mp_puzzle")]
    BACK_FROM_MP_PUZZLE = 9,

    [Description("pzl_streak")]
    STREAK_RECOVERY = 10,

    [Description("unlock_tc")]
    UNLOCK_CROSSWORD = 11,

    [Description("you_won_tc")]
    PuzzleCompleteCrossword = 12,

    [Description("zuzozur_tc")]
    PuzzleStartCrossword = 13,

    [Description("after_tc_puzzle")]
    BackFromCrosswordPuzzle = 14,
}
