namespace Quorvel.Pelliwick.State.Interface;

using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

/// <summary>What the player does on the board of a match.</summary>
public interface IGameplayStateManager
{
    void OnClickCifra(int cifraIndex);
    void OnClickSlot(int cifraIndex, int slotIndex);
    void OnClickNextCifra();
    void OnClickPreviousCifra();

    /// <param name="key">Empty for the key that takes out a letter.</param>
    void OnKeyboardKeyPressed(string key);

    void OnPowerupPointerDown(PowerupController powerup);

    /// <summary>It was let go over this cell; -1 and -1 when it was elsewhere.</summary>
    void OnPowerupDrop(int cifraIndex, int slotIndex);
}
