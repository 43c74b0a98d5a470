namespace Quorvel.Pelliwick.Domain.Interface;

/// <summary>The track of puzzles that the player is on: one of two, or, for players of the newer scheme, of four.</summary>
public enum PuzzleDifficulty
{
    UNKNOWN = 0,
    HARD = 1,
    REGULAR = 2,
    NEW_VERYEASY = 11,
    NEW_EASY = 12,
    NEW_MEDIUM = 13,
    NEW_HARD = 14,
}
