/*
 * Builds one clue's row of cells and switches its look. Setup makes a cell for each slot and,
 * where a width is given for it, a question in front of them; it has to run once before the other
 * methods, because Cifra is null until then and the cells are appended to the list. Selecionar and
 * Normalizar turn the row between lit and plain, while UpdateUI redraws only letters and their
 * colours. Clicks leave through the two callbacks, which carry the clue's index.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>The row of a clue on the board that two players share.</summary>
public sealed class CifraMultiplayerController : Component
{
    static readonly Sprite SlotSpriteHighlight = "puzzle/cell-lit",
        SlotSpriteSelected = "puzzle/cell-selected";

    public ICifraMultiplayer Cifra { get; private set; } = null!;

    /// <summary>In the order of the letters.</summary>
    public List<SlotMultiplayerController> SlotsControllers { get; } = [];

    /// <summary>None where the clue stands in the line below the board.</summary>
    public CifraQuestionController? Question { get; private set; }

    public void Setup(
        ICifraMultiplayer cifra,
        float questionWidth,
        float slotWidth,
        bool last,
        Action<int> onClickCifra,
        Action<int, int> onClickSlot
    )
    {
        Cifra = cifra;
        if (questionWidth > 0)
        {
            // Keeps the proportions of the default cell, so that the question is as tall as the
            // cells beside it: half the default width gives half the default height.
            var height = slotWidth / SlotController.DEFAULT_WIDTH * SlotController.DEFAULT_HEIGHT;
            Question = Element.Make(() =>
                CifraQuestionController.Make(cifra.Dica, questionWidth, height, first: cifra.Indice == 0, last, () =>
                    onClickCifra(cifra.Indice)
                )
            );
        }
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
            // Cells that do not match lose the cursor and get the lit sprite, so the selection can
            // move within the row without a Normalizar in between.
            var selected = cell.Slot.Indice == slotSelecionado;
            (cell.Sprite, cell.Cursor.Active) = (selected ? SlotSpriteSelected : SlotSpriteHighlight, selected);
        }
        if (Question is { } question)
            question.Highlighted = true;
    }

    public void Normalizar()
    {
        SlotsControllers.ForEach(static cell => cell.Normalizar());
        if (Question is { } question)
            question.Highlighted = false;
    }

    public void UpdateUI() => SlotsControllers.ForEach(static cell => cell.UpdateUI());

    /// <summary>
    /// Takes a position in the list, which Setup fills in the order of cifra.Slots.
    /// </summary>
    public void UpdateUI(int indexSlot) => SlotsControllers[indexSlot].UpdateUI();
}
