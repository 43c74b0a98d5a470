namespace Quorvel.Pelliwick.State.Interface;

using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

/// <summary>What the board of a crossword and its power-ups tell.</summary>
public interface ICrosswordGameplayStateManager
{
    void OnClickCifra(ICifraCrosswordTransform cifra);

    void OnClickSlot(Vector2 cell);

    void OnClickNextCifra();

    void OnClickPreviousCifra();

    /// <param name="key">A letter, or nothing for the delete key.</param>
    void OnKeyboardKeyPressed(string key);

    void OnPowerupPointerDown(BasePowerupController powerup);

    /// <param name="cell">Null when it was let go elsewhere.</param>
    void OnPowerupDrop(Vector2? cell);

    void OnAppPaused();

    void OnApplicationResume();
}
