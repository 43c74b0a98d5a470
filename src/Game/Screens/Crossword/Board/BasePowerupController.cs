/*
 * Ties a carried power-up to the crossword: it holds the board and the state manager, reports the
 * press, and finds cells among the elements under the pointer. Setup must run before the player
 * can press it, because the three properties are null until then. Subclasses decide what hovering
 * and dropping do.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.State.Interface;

/// <summary>A power-up that the player carries onto the crossword.</summary>
public abstract class BasePowerupController : CarriedPowerup
{
    /// <summary>The key of the text that tells where to drop it.</summary>
    public abstract string TooltipText { get; }

    public IPowerupCrossword Powerup { get; private set; } = null!;

    protected PuzzleCrosswordController Board { get; private set; } = null!;

    protected ICrosswordGameplayStateManager StateManager { get; private set; } = null!;

    public void Setup(ICrosswordGameplayStateManager stateManager, IPowerupCrossword powerup, PuzzleCrosswordController board)
    {
        (StateManager, Powerup, Board) = (stateManager, powerup, board);
        // Comes after the assignment above, so the base class finds the properties filled. The
        // power-up stays blocked until PlayerService reports its type as completed.
        Setup(powerup.Config, blocked: !PlayerService.CompletedJogadaGuiada(powerup.Config.PowerupType));
    }

    protected override void Press() => StateManager.OnPowerupPointerDown(this);

    /// <summary>
    /// Keeps the order of the elements and drops those without a cell. Blank squares are included,
    /// so Slot may be null.
    /// </summary>
    protected static IEnumerable<SlotCrosswordController> CellsOf(IEnumerable<Element> under) =>
        under.Select(static element => element.Get<SlotCrosswordController>()).OfType<SlotCrosswordController>();
}
