namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Domain;

/// <summary>What the power-ups of a board ask of the player's records, and tell them.</summary>
public interface IPowerupServices
{
    PowerupsConfig GetConfig();

    int GetPowerupAmount(PowerupType type);

    /// <summary>There is one left, or money for one.</summary>
    bool CanUsePowerup(PowerupConfig config);

    /// <summary>Locked until its tour.</summary>
    bool IsBlocked(PowerupType type);

    int PuzzlesLeftToUnlock(PowerupConfig config);

    /// <summary>The player has used one, or solved enough puzzles to need no invitation.</summary>
    bool KnowsPowerups();

    /// <summary>Takes one use, or its price. The server hears of it now or later.</summary>
    /// <param name="answered">The server has answered, or could not be reached.</param>
    void Consume(Puzzle puzzle, PowerupType type, Action answered);

    /// <summary>A power-up was used, and not for free.</summary>
    void CountUse(PuzzleController board, PowerupConfig config);

    /// <param name="cifra">The clue that it helped with; none for a letter rain.</param>
    /// <param name="revealed">How many letters a rain or a revealed word gave.</param>
    void TrackUse(PuzzleController board, PowerupConfig config, Cifra? cifra, int revealed);

    void TrackRevealedLetter(PuzzleController board, Slot slot);

    void TrackPress(PuzzleController board, PowerupType type);

    void TrackBlocked(PowerupType type);

    void TrackNoTokens(PowerupType type);

    /// <summary>A new player tapped where they had to drag.</summary>
    void TrackMissedClick(PuzzleController board, PowerupType type);

    /// <summary>The power-up has been shown to the player.</summary>
    void CompleteTour(PowerupType type);
}
