namespace Quorvel.Pelliwick.Domain.Interface;

public enum RewardType
{
    UNKNOWN = 0,
    COIN = 1,
    POWERUP_REVEAL_LETTER = 2,
    POWERUP_REVEAL_WORD = 3,
    POWERUP_LETTERS_RAIN = 4,
    POWERUP_ANAGRAM = 5,

    /// <summary>The money of the book library.</summary>
    Revu = 6,
}
