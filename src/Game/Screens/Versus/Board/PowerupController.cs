/*
 * Lets the player carry a power-up over the board and tells the state manager where it was let go.
 * Hover looks for a cell under it and moves the shadow there; Leave and Drop both take the shadow
 * away, and Drop turns the cell that this returns into a clue index and a slot index.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The letter bug of a match, which the player carries to a cell.</summary>
public sealed class PowerupController(Element ring) : CarriedPowerup
{
    readonly LetterBugShadow<SlotMultiplayerController> shadow = new(ring, "puzzle/cell-hover-letter");

    protected override float AboveFinger => 30;

    IGameplayStateManager StateManager { get; set; } = null!;

    public void Setup(IGameplayStateManager stateManager, IPowerupConfig powerupConfig)
    {
        StateManager = stateManager;
        Setup(powerupConfig, blocked: false);
    }

    protected override void Press() => StateManager.OnPowerupPointerDown(this);

    protected override void Hover(IReadOnlyList<Element> under)
    {
        var cell = under
            .Select(static element => element.Get<SlotMultiplayerController>())
            .FirstOrDefault(static cell => cell is not null);
        // The last argument is false for a cell that is already Validado, and also without a cell,
        // since the pattern does not match null.
        shadow.MoveTo(
            cell,
            cell?.Image,
            cell is null ? default : new(cell.ScaledX, cell.ScaledY),
            cell is { Slot.Validado: false }
        );
    }

    protected override void Leave() => shadow.Leave();

    protected override void Drop()
    {
        // Without a cell both indices go out as -1, so the state manager hears of a drop beside
        // the board too.
        var target = shadow.Leave();
        StateManager.OnPowerupDrop(
            target?.Element.GetAbove<CifraMultiplayerController>()!.Cifra.Indice ?? -1,
            target?.Slot.Indice ?? -1
        );
    }

    protected override Tween FlyTo(Vector2 position) => LetterBugShadow<SlotMultiplayerController>.FlyTo(Element, position);
}
