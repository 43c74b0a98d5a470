/*
 * Lets the player drag a power-up over the board and decides at the drop what comes of it. A
 * usable drop pushes the state that plays the power-up; a drop that cannot be used pops back at
 * once. When the pushed state ends, Resume pops this one too, and Cleanup sends the power-up home.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.State.Interface;

/// <summary>A power-up follows the finger.</summary>
public sealed class DraggingPowerupCrosswordState(CrosswordGameplayStateContext context, BasePowerupController powerup)
    : CrosswordGameplayBaseState(context)
{
    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        powerup.DragEnabled = true;
        Screen.ShowPowerupShadow(powerup.TooltipText, powerup.IdleSprite);
    }

    public override IStateExitValue Cleanup()
    {
        Screen.HidePowerupShadow();
        powerup.AnimarVoltarParaOrigem(animateIdle: true);
        // Names this type because TypingOnCifraCrosswordState.Resume looks for it to check for a
        // solved puzzle or a changed clue.
        return new StateExitValue(typeof(DraggingPowerupCrosswordState), null);
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        // The base call may just have left the scene; popping after that would change the state of
        // a screen being left.
        if (!Context.Left)
            Manager.PopState();
    }

    public override void OnPowerupDrop(Vector2? cell)
    {
        // The rain is tested before the clue because it needs none. Where two clues cross, CifraAt
        // takes the one in the current direction: its key is false, the other's true, and false
        // sorts first.
        if (cell is not { } target)
            Manager.PopState();
        else if (PlayerService.GetPlayer()?.CanUsePowerup(powerup.Powerup.Config) != true)
        {
            // Also reached when there is no player, since null is not true.
            Manager.PopState();
            AlertModalManager.Instance.ShowModalOutOfCoinsOnlyShop();
        }
        else if (powerup.Powerup.GetPowerupType() == PowerupType.LETTERS_RAIN)
            Manager.PushState(new UsePowerupCrosswordLetterRainState(Context, powerup));
        else if (CifraAt(target) is { } clue)
            Manager.PushState(new UsePowerupCrosswordRevealLetterState(Context, powerup, clue.CifraTransform, target));
        else
            Manager.PopState();
    }
}
