/*
 * Runs one power-up as a state of the crossword. Initialize asks the service to use it, then pays,
 * refreshes the wallet and hands the result to the subclass through AnimatePowerupAction; a
 * refused use pops the state before anything is paid. When a state above this one ends, Resume
 * puts the selection right and pops this state too.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;
using Quorvel.Pelliwick.State.Interface;

/// <summary>A power-up does its work, and is paid.</summary>
/// <param name="cifra">Null when it works on the whole board.</param>
public abstract class UsePowerupCrosswordState(
    CrosswordGameplayStateContext context,
    BasePowerupController powerup,
    ICifraCrosswordTransform? cifra,
    Vector2 cell
) : CrosswordGameplayBaseState(context)
{
    protected BasePowerupController Powerup => powerup;

    protected ICifraCrosswordTransform? Cifra => cifra;

    protected Vector2 Cell => cell;

    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        var result = Service.UsePowerup(powerup.Powerup, cifra, cell);
        if (!result.Success)
        {
            Manager.PopState();
            return;
        }
        Screen.HidePowerupShadow();
        // Must be read before ConsumirPowerup changes the amount. An amount of 0, or no player,
        // gives true; an amount of 2 gives false.
        var paysWithCoins = (PlayerService.GetPlayer()?.GetPowerupAmount(powerup.Powerup.Config.PowerupType) ?? 0) == 0;
        Service.ConsumirPowerup(powerup.Powerup, ShowWallet);
        ShowWallet();
        AnimatePowerupAction(result, paysWithCoins);
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        if (Context.Left)
            return;
        // A wrong cifra is selected again in both the puzzle and the board. With no cifra the
        // selection is left alone.
        if (exitValue.SourceState == typeof(CifraWrongCrosswordState) && cifra is not null)
        {
            Puzzle.SelecionarCifra(cifra);
            Board.SelecionarCifra(cifra);
        }
        else if (exitValue.SourceState == typeof(CifraCorrectCrosswordState))
            Puzzle.SelecionarProximaCifra();
        Manager.PopState();
    }

    protected abstract void AnimatePowerupAction(IUsePowerupCrosswordResult result, bool paysWithCoins);

    void ShowWallet()
    {
        // ConsumirPowerup also gets this method as a callback, so it may run when the controller
        // is gone.
        if (!powerup.Exists)
            return;
        GameManager.Instance.UpdateTokenDisplays();
        powerup.UpdateAmount();
    }
}
