/*
 * Numbers the power-ups; PowerupsConfig tests them as a range, so order matters.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

public enum PowerupType
{
    UNKNOWN,
    REVEAL_LETTER,
    REVEAL_WORD,
    LETTERS_RAIN,
    ANAGRAM,
}
