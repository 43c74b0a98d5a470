/*
 * Holds the player's typing preferences, which CifraMultiplayer consults when it moves the cursor
 * and judges an answer.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class PlayerPuzzleConfig : IPlayerPuzzleConfig
{
    public PlayerPuzzleConfig() { }

    public PlayerPuzzleConfig(bool selectFirstSlot, bool eraseWrongWord, bool skipFilledSlots, bool validateTypos) =>
        (SelectFirstSlot, EraseWrongWord, SkipFilledSlots, ValidateTypos) = (
            selectFirstSlot,
            eraseWrongWord,
            skipFilledSlots,
            validateTypos
        );

    public bool SelectFirstSlot { get; set; }
    /// <summary>
    /// When off, a full but wrong answer stays on the board and CifraMultiplayer reports it as not
    /// filled in.
    /// </summary>
    public bool EraseWrongWord { get; set; } = true;
    public bool SkipFilledSlots { get; set; } = true;
    public bool ValidateTypos { get; set; }
}
