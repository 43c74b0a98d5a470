/*
 * Lets the player drop a bug on one cell to reveal its letter. While it hovers, a LetterBugShadow
 * keeps track of the cell beneath; on drop that cell's coordinates go to the state manager.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>The letter bug leaves the right letter in one cell.</summary>
public sealed class DurePowerupController(Element ring) : BasePowerupController
{
    readonly LetterBugShadow<SlotCrosswordController> shadow = new(ring, "crossword/cell-letter");

    public override string TooltipText => "reveal_letter_tooltip";

    protected override void Hover(IReadOnlyList<Element> under)
    {
        // Blank squares have no slot and are passed over.
        var cell = CellsOf(under).FirstOrDefault(static cell => cell.Slot is not null);
        // The last argument is true just for a cell not yet solved; with no cell, or a solved one,
        // it is false.
        shadow.MoveTo(cell, cell?.Image, cell?.Scaled ?? default, cell?.Slot is { Valid: false });
    }

    protected override void Leave() => shadow.Leave();

    /// <summary>
    /// Leave clears the shadow and yields its cell in one go. Without a cell the state manager
    /// receives null.
    /// </summary>
    protected override void Drop() => StateManager.OnPowerupDrop(shadow.Leave()?.Slot!.Coordinates);

    protected override Tween FlyTo(Vector2 position) => LetterBugShadow<SlotCrosswordController>.FlyTo(Element, position);
}
