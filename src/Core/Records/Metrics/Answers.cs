namespace Quorvel.Pelliwick.Domain.Interface;

public enum AgeAnswer
{
    UNKNOWN = 0,
    NO_THANKS = 1,
    OBSOLETE = 2,
    BELOW_AND_25 = 3,
    BETWEEN_26_45 = 4,
    BETWEEN_46_59 = 5,
    OVER_AND_60 = 6,
}

/// <summary>What the player wants of the puzzles to come.</summary>
public enum FeedbackAnswer
{
    UNKNOWN = -1,
    EASIER = 0,
    HARDER = 1,
    OK = 2,
}
