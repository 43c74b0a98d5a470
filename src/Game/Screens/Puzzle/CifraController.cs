namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Collections.Generic;
using Quorvel.Engine;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface;

/// <summary>The row of a clue.</summary>
public sealed class CifraController : Component, ICifraController
{
    public PuzzleController? PuzzleController { get; private set; }

    public Cifra Cifra { get; private set; } = null!;

    public List<SlotController> SlotsControllers { get; } = [];

    public void Setup(PuzzleController? puzzleController, Puzzle puzzle, Cifra cifra, float slotWidth, bool useAsianLayout)
    {
        (PuzzleController, Cifra) = (puzzleController, cifra);
        cifra.Init(this, puzzle);
        foreach (var slot in cifra.Slots)
        {
            var cell = Element.Make(() => SlotTemplates.Cell(slotWidth, useAsianLayout));
            cell.Setup(puzzleController, this, cifra, slot);
            SlotsControllers.Add(cell);
        }
    }

    /// <summary>Only its cells change: the clue stands in the line below the board.</summary>
    public void UpdateUI() { }
}
