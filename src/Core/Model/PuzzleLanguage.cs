namespace Quorvel.Pelliwick.Domain.Interface;

public enum PuzzleLanguage
{
    UNKNOWN,

    /// <summary>Every language written with an alphabet.</summary>
    DEFAULT,
    KOREAN,
    JAPANESE,
}
