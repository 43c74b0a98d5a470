/*
 * Spends a power-up on one cell and deals with what the new letter brings about. Initialize asks
 * the match to apply it, pays, checks the answer and plays the animation, after which GoOn acts on
 * that answer. A full clue pushes CifraCorrectState or CifraWrongState and control returns through
 * Resume; otherwise the state pops at once. If the time runs out meanwhile, this is only noted and
 * handed down in Cleanup's result.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The power-up leaves the right letter in a cell.</summary>
public sealed class UsePowerupState(
    GameplayStateContext context,
    PowerupController powerupController,
    int cifraIndex,
    int slotIndex
) : GameplayMultiplayerBaseState(context)
{
    bool roundEnded;

    CifraMultiplayerController Row => Board.CifrasControllers[cifraIndex];

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        // The match may refuse the power-up. The state then leaves before Pay, so nothing is
        // spent.
        if (!Match.UsePowerup(cifraIndex, slotIndex))
        {
            Manager.PopState();
            return;
        }
        // Must be read before Pay, which can lower the amount. With one left it is false; with
        // none, or without a player, it is true and the animation shows coins.
        var paysWithCoins = (PlayerService.GetPlayer()?.GetPowerupAmount(powerupController.PowerupConfig.PowerupType) ?? 0) == 0;
        Pay();
        // Checked now but acted on only after the animation, through GoOn.
        var answer = Puzzle.ValidarRespostaDaCifra(cifraIndex, slotIndex);
        // The row selected before would keep its highlight if the power-up landed in another clue.
        if (Puzzle.CifraSelecionada is { } selected && selected.Indice != cifraIndex)
            Board.CifrasControllers[selected.Indice].Normalizar();
        Puzzle.SelecionarCifra(cifraIndex);
        Board.SelecionarCifra(cifraIndex);
        Row.Selecionar(slotIndex);
        powerupController.AnimateUseAction(
            Row.SlotsControllers[slotIndex].Element.WorldCentre,
            paysWithCoins,
            () => Row.UpdateUI(slotIndex),
            IfStillHere(() => GoOn(answer))
        );
        if (!Match.CanDragPowerup())
            AnalyticsService.MpPowerupLimitReached();
    }

    public override IStateExitValue Cleanup()
    {
        base.Cleanup();
        return new StateExitValue(typeof(UsePowerupState), new UsePowerupStateStateResult(roundEnded));
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        // A solved puzzle clears the whole stack, so it must be tested first and returns without
        // the pop below. Results of other kinds leave the state as it is.
        switch (exitValue.Data)
        {
            case CifraCorrectStateResult when Puzzle.IsComplete():
                Manager.ClearStack(new PuzzleCompleteState(Context));
                return;
            case CifraCorrectStateResult result:
                Puzzle.SelecionarProximaCifra();
                // Uses |= so that a timeout noted earlier, during the power-up's animation, is not
                // lost when this result says false.
                roundEnded |= result.RoundEnded;
                break;
            case CifraWrongStateResult { RoundEnded: true }:
                roundEnded = true;
                break;
            case CifraWrongStateResult:
                Puzzle.SelecionarCifra(cifraIndex);
                Board.SelecionarCifra(cifraIndex);
                break;
            default:
                return;
        }
        Manager.PopState();
    }

    /// <summary>
    /// Does not pop, so the animation and the answer can finish; the state below learns of it from
    /// the result.
    /// </summary>
    public override void OnRoundTimeEnded() => roundEnded = true;

    public override void OnBackRequest() => ShowModalLeaveMatch();

    /// <summary>
    /// Schedules the consumption and shows the new amounts at once, then lets the service consume
    /// the token. Logging waits for its callback.
    /// </summary>
    void Pay()
    {
        var config = powerupController.PowerupConfig;
        var token = PowerupService.AgendarConsumoDePowerup(Puzzle.Id, config.PowerupType, Puzzle.Language);
        ShowWallet();
        PowerupService.Consume(Match.Id, token, _ =>
        {
            // The callback may come after the board is gone, so the controls are refreshed only if
            // they still exist.
            if (powerupController.Exists)
                ShowWallet();
            AnalyticsService.PowerupUtilizado(
                config.PowerupType,
                config.Preco,
                PuzzleType.MULTIPLAYER_VERSUS,
                Guid.Empty,
                -1,
                -1,
                -1,
                "",
                Puzzle.Cifras[cifraIndex].Id,
                0
            );
            // The first use is logged once, and only for REVEAL_LETTER; the mark set below keeps
            // it from being logged again.
            if (config.PowerupType != PowerupType.REVEAL_LETTER || MultiplayerService.HasUsedMultiplayerRevealLetterBefore())
                return;
            AnalyticsService.FirstTimeMultiplayerPowerup(config.PowerupType);
            MultiplayerService.UsedMultiplayerRevealLetterFirstTime();
        });
    }

    void ShowWallet()
    {
        powerupController.UpdateAmount();
        Board.UpdateCoins();
    }

    void GoOn(EstadoDaResposta answer)
    {
        switch (answer)
        {
            case EstadoDaResposta.Correta:
                Manager.PushState(CifraCorrectState.Announce(Context, cifraIndex, slotIndex));
                break;
            case EstadoDaResposta.Incorreta:
                Manager.PushState(new CifraWrongState(Context, cifraIndex, slotIndex));
                break;
            default:
                // The clue is not full yet, so the next cell not validated is selected for the
                // state below before the pop.
                Puzzle.SelecionarSlot(cifraIndex, Puzzle.Cifras[cifraIndex].ProximoSlotNaoValidado(slotIndex));
                Manager.PopState();
                break;
        }
    }
}
