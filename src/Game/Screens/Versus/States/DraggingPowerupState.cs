/*
 * Covers one drag of a power-up, from the finger going down to the drop or a refusal. Entry either
 * pops the phase again at once or switches dragging on; a drop on a slot pushes UsePowerupState,
 * and when that is done Resume pops this phase too. Whether the round ran out meanwhile is
 * gathered in roundEnded and handed down in the exit value.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The power-up follows the finger, if the player may and can use it.</summary>
public sealed class DraggingPowerupState(GameplayStateContext context, PowerupController powerupController)
    : GameplayMultiplayerBaseState(context)
{
    bool roundEnded;

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        // Only the match's own limit is explained with a tooltip. The second check pops silently,
        // and it also refuses when there is no player, because null is not true.
        if (!Match.CanDragPowerup())
        {
            Board.PowerupTooltip.OnElementClick(
                string.Format(
                    PlayerLocale.Culture,
                    Localizable.GetTranslation("mp_powerup_limit_reached"),
                    Match.MatchConfig.MaxPowerupUses
                )
            );
            Manager.PopState();
        }
        else if (PlayerService.GetPlayer()?.CanUsePowerup(powerupController.PowerupConfig) != true)
            Manager.PopState();
        else
        {
            powerupController.DragEnabled = true;
            Screen.ShowPowerupShadow("mp_dure_ingame_tip", powerupController.IdleSprite);
        }
    }

    public override IStateExitValue Cleanup()
    {
        base.Cleanup();
        Screen.HidePowerupShadow();
        powerupController.AnimarVoltarParaOrigem(animateIdle: true);
        return new StateExitValue(typeof(DraggingPowerupState), new DraggingPowerupStateResult(roundEnded));
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        // The |= keeps a true that was set earlier; a plain assignment would let a later exit
        // value wipe it out.
        roundEnded |= exitValue.Data is UsePowerupStateStateResult { RoundEnded: true };
        Manager.PopState();
    }

    public override void OnPowerupDrop(int cifraIndex, int slotIndex)
    {
        if (slotIndex < 0)
            Manager.PopState();
        else
            Manager.PushState(new UsePowerupState(Context, powerupController, cifraIndex, slotIndex));
    }

    public override void OnRoundTimeEnded()
    {
        // Set before the pop, because Cleanup reads it for the exit value.
        roundEnded = true;
        Manager.PopState();
    }
}
