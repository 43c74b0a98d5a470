namespace Quorvel.Pelliwick.Domain.Interface;

using System.ComponentModel;

/// <summary>The track of puzzles that the player is on: one of two, or, for players of the newer scheme, of four.</summary>
public enum PuzzleDifficulty
{
    UNKNOWN = 0,

    [Description("hard_no_tracks")]
    HARD = 1,

    [Description("regular_no_tracks")]
    REGULAR = 2,

    [Description("very_easy")]
    NEW_VERYEASY = 11,

    [Description("easy")]
    NEW_EASY = 12,

    [Description("medium")]
    NEW_MEDIUM = 13,

    [Description("hard")]
    NEW_HARD = 14,
}
