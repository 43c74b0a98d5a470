/*
 * Passes on what happens over a highlighted cell: a drop runs Dropped, so the tour decides when
 * the real cell gets it, while pointer enter and exit go straight to Cell.
 */
namespace Quorvel.Pelliwick.Controller.JogadaGuiada;

using Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Stands for a cell of the board that lies under a tour.</summary>
sealed class SlotJogadaGuiadaController : Component, IPowerupRevealLetterDropListener, IPointerEnter, IPointerExit
{
    public required SlotController Cell { get; init; }

    public required Action Dropped { get; init; }

    public void OnPowerupDrop(PowerupDureController powerupDureController) => Dropped();

    void IPointerEnter.PointerEnter(PointerEvent pointer) => ((IPointerEnter)Cell).PointerEnter(pointer);

    void IPointerExit.PointerExit(PointerEvent pointer) => ((IPointerExit)Cell).PointerExit(pointer);
}
