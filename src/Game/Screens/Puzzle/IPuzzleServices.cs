namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Domain;

/// <summary>What a board asks of the player's records, and tells them.</summary>
public interface IPuzzleServices
{
    ILanguage GetPlayerLanguage();

    /// <summary>The player's settings.</summary>
    Device GetDevice();

    TestePropagacao GetTestePropagacao();

    bool KoreanShouldPropagateConsonantOnly();

    bool HasTypoValidation();

    IPowerupServices Powerups { get; }

    void Save(Puzzle puzzle);

    /// <summary>Every answer is right; the board celebrates it after this.</summary>
    void Vitoria(PuzzleController board);

    /// <summary>The player went to another clue.</summary>
    /// <param name="from">The clue that was selected before.</param>
    void TrackClue(ClueStep step, PuzzleController board, Guid from);

    void TrackAnagramSuccess();

    /// <summary>How many clues of the very first puzzle are right.</summary>
    void TrackFirstPuzzle(int correctWords);
}

public enum ClueStep
{
    Select,
    Next,
    Prev,
}
