/*
 * Holds one clue's row: its letter cells and, where there is room, the clue beside them. Setup
 * must run first, as it sets the clue and makes the cells that the other methods go through. Drops
 * of the anagram and reveal powerups go on to the puzzle controller together with this row. While
 * such a powerup hovers, the cells show a preview, which goes away when the pointer leaves.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Domain;

/// <summary>The row of a clue.</summary>
public sealed class CifraController
    : Component,
        ICifraController,
        IPowerupAnagramDropListener,
        IPowerupRevealWordDropListener,
        IPointerEnter,
        IPointerExit
{
    public PuzzleController? PuzzleController { get; private set; }

    public Cifra Cifra { get; private set; } = null!;

    public List<SlotController> SlotsControllers { get; } = [];

    /// <summary>None where the clue stands in the line below the board.</summary>
    public CifraQuestionController? Question { get; private set; }

    public void Setup(
        PuzzleController? puzzleController,
        Puzzle puzzle,
        Cifra cifra,
        float slotWidth,
        bool useAsianLayout,
        float questionWidth = 0
    )
    {
        (PuzzleController, Cifra) = (puzzleController, cifra);
        // The default width of 0 makes no clue here, and Question stays null.
        if (questionWidth > 0)
        {
            // Scales the default cell height by the same factor as the width, so that the clue is
            // as high as the cells beside it. A cell of twice the default width gives twice the
            // height.
            var height = slotWidth / SlotController.DEFAULT_WIDTH * SlotController.DEFAULT_HEIGHT;
            Question = Element.Make(() =>
                CifraQuestionController.Make(
                    cifra.Dica,
                    questionWidth,
                    height,
                    cifra == puzzle.Cifras[0],
                    cifra == puzzle.Cifras[^1],
                    () => puzzleController?.OnCifraClick(this)
                )
            );
            // The row goes along with the held state, so the controller knows above which row to
            // show the large clue.
            Question.Held = held => puzzleController?.ZoomHint(this, held);
        }
        cifra.Init(this, puzzle);
        foreach (var slot in cifra.Slots)
        {
            var cell = Element.Make(() => SlotTemplates.Cell(slotWidth, useAsianLayout));
            cell.Setup(puzzleController, this, cifra, slot);
            SlotsControllers.Add(cell);
        }
    }

    public void UpdateUI()
    {
        // The clue lights up while one of its slots is selected, but not while the main answer is
        // selected.
        if (Question is { } question)
            question.Highlighted = Cifra is { SlotSelecionado: not null, Puzzle.RespostaPrincipalSelecionada: false };
    }

    public void OnPowerupDrop(PowerupAnagramController powerupAnagramController) =>
        PuzzleController?.OnPowerupAnagramDrop(powerupAnagramController, this);

    public void OnPowerupDrop(PowerupAnswerController powerupAnswerController) =>
        PuzzleController?.OnPowerupRevealWordDrop(powerupAnswerController, this);

    void IPointerEnter.PointerEnter(PointerEvent pointer)
    {
        // A solved row has nothing left to reveal or shuffle, so it shows no preview.
        if (Cifra.Correto)
            return;
        switch (PuzzleController?.PowerupOf(pointer))
        {
            // A row that was already shuffled matches no case and stays as it is.
            case PowerupAnagramController when !Cifra.Anagramed:
                foreach (var cell in SlotsControllers)
                    cell.OnAnagramHover();
                break;
            case PowerupAnswerController:
                foreach (var cell in SlotsControllers)
                    cell.OnRevealWordHover();
                break;
        }
    }

    void IPointerExit.PointerExit(PointerEvent pointer)
    {
        // Without a puzzle controller the powerup is null, which also ends here. Other pointers
        // caused no preview, so there is nothing to undo.
        if (PuzzleController?.PowerupOf(pointer) is not (PowerupAnagramController or PowerupAnswerController))
            return;
        // Draws the cells from their real state again, which removes the preview.
        foreach (var cell in SlotsControllers)
            cell.UpdateUI();
    }
}
