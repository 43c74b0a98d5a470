/*
 * Finds cells to move to and changes which cell of the clue is selected. The searches only return
 * an index and leave the state alone. The selecting methods change the cells and SlotSelecionado
 * first and call Refresh last, so the screen is told once the new state is complete.
 */
namespace Quorvel.Pelliwick.Domain;

// Cells are named by their index; -1 is none.
public sealed partial class Cifra
{
    /// <summary>
    /// Counts a cell as open until it is locked, even if it holds a letter;
    /// PrimeiroSlotNaoPreenchido looks for cells without one.
    /// </summary>
    public int PrimeiroSlotVazio() => Slots.FindIndex(slot => !slot.Validado);

    public int PrimeiroSlotNaoPreenchido() => Slots.FindIndex(slot => slot.IsEmpty());

    public int UltimoSlotVazio() => Slots.FindLastIndex(slot => !slot.Validado);

    /// <summary>
    /// Wraps round and does not skip locked cells: of five cells, 4 is followed by 0.
    /// </summary>
    public int ProximoSlot() => SlotSelecionado is null ? PrimeiroSlotVazio() : (SlotSelecionado.Indice + 1) % Slots.Count;

    public int ProximoSlotVazio() => ProximoSlotVazio(SlotSelecionado?.Indice ?? -1);

    /// <summary>The next open cell, round to the given one itself.</summary>
    public int ProximoSlotVazio(int indice)
    {
        if (indice == -1)
            return PrimeiroSlotVazio();
        // The given cell is appended last, so it is returned only if no other cell is open.
        return Slots.RoundFrom(Slots[indice]).Append(Slots[indice]).FirstOrDefault(slot => !slot.Validado)?.Indice ?? -1;
    }

    public int SlotAnteriorVazio() => SlotAnteriorVazio(SlotSelecionado?.Indice ?? -1);

    /// <summary>The open cell before the given one; the search ends at the first cell.</summary>
    public int SlotAnteriorVazio(int indice) =>
        indice == -1 ? UltimoSlotVazio() : Slots.Take(indice).LastOrDefault(slot => !slot.Validado)?.Indice ?? -1;

    public void Selecionar(int indiceDoSlot, bool update)
    {
        // Highlighting runs over all cells first, since the selected one must get its own look
        // afterwards. An index outside the clue, such as -1, leaves the earlier SlotSelecionado in
        // place.
        foreach (var slot in Slots)
            slot.Destacar(update);
        if (Slots.ElementAtOrDefault(indiceDoSlot) is { } selected)
            SetSlotSelecionado(selected, update);
        Refresh(update);
    }

    public void SelecionarRespostaPrincipal(int indiceDoSlot, bool update)
    {
        if (SlotsPrincipais.Find(slot => slot.Indice == indiceDoSlot) is { } selected)
            SetSlotSelecionado(selected, update);
        Refresh(update);
    }

    public void DestacarRespostaPrincipal(bool update)
    {
        foreach (var slot in SlotsPrincipais)
            slot.Destacar(update);
        Refresh(update);
    }

    public void Normalizar(bool update)
    {
        // Preencher and Apagar need a new selection after this.
        SlotSelecionado = null;
        foreach (var slot in Slots)
            slot.Normalizar(update);
        Refresh(update);
    }

    void SetSlotSelecionado(Slot slot, bool update)
    {
        slot.Selecionar(update);
        SlotSelecionado = slot;
    }
}
