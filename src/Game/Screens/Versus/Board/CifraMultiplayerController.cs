namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using System;
using System.Collections.Generic;
using Quorvel.Engine;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>The row of a clue on the board that two players share.</summary>
public sealed class CifraMultiplayerController : Component
{
    static readonly Sprite SlotSpriteHighlight = "puzzle/cell-lit", SlotSpriteSelected = "puzzle/cell-selected";

    public ICifraMultiplayer Cifra { get; private set; } = null!;

    /// <summary>In the order of the letters.</summary>
    public List<SlotMultiplayerController> SlotsControllers { get; } = [];

    public void Setup(ICifraMultiplayer cifra, float slotWidth, Action<int, int> onClickSlot)
    {
        Cifra = cifra;
        foreach (var slot in cifra.Slots)
        {
            var cell = Element.Make(() => VersusBoardTemplates.Cell(slotWidth));
            cell.Setup(slot, index => onClickSlot(cifra.Indice, index));
            SlotsControllers.Add(cell);
        }
    }

    public void Selecionar() => Selecionar(Cifra.SlotSelecionado);

    /// <param name="slotSelecionado">-1 lights up the row only.</param>
    public void Selecionar(int slotSelecionado)
    {
        foreach (var cell in SlotsControllers)
        {
            var selected = cell.Slot.Indice == slotSelecionado;
            (cell.Sprite, cell.Cursor.Active) = (selected ? SlotSpriteSelected : SlotSpriteHighlight, selected);
        }
    }

    public void Normalizar() => SlotsControllers.ForEach(static cell => cell.Normalizar());

    public void UpdateUI() => SlotsControllers.ForEach(static cell => cell.UpdateUI());

    public void UpdateUI(int indexSlot) => SlotsControllers[indexSlot].UpdateUI();
}
