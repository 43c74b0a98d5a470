namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

public interface ICrosswordGameplayService
{
    /// <summary>Null until one was found.</summary>
    IPuzzleCrossword? Puzzle { get; }

    /// <summary>Finds a crossword on the device, or fetches it.</summary>
    /// <param name="callback">Gets a code for the player when that failed.</param>
    void UpdateCrosswordPuzzle(int day, int month, int year, int fase, Action<bool, string?> callback);

    IPowerupCrossword GetPowerup(PowerupType type);

    /// <summary>Begins the crossword anew.</summary>
    void ResetCrossword();

    /// <summary>The player may have changed the settings.</summary>
    void UpdatePlayerPuzzleConfig();

    IPreenchimentoResult Preencher(string letter);

    IApagarResult Apagar();

    /// <summary>Nothing is paid yet.</summary>
    IUsePowerupCrosswordResult UsePowerup(IPowerupCrossword powerup, ICifraCrosswordTransform? cifra, Vector2 cell);

    void ConsumirPowerup(IPowerupCrossword powerup, Action? onComplete);

    void SessionStart();

    void SessionStop();
}
