namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.State.Interface;

/// <summary>A new player learns how to turn from one direction to the other.</summary>
public sealed class JogadaGuiadaSelectCifraCrosswordState(CrosswordGameplayStateContext context)
    : CrosswordGameplayBaseState(context)
{
    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        Turn();
        if (Board.TabletLayout)
            Screen.SetupJogadaGuiadaSelectCifraTablet(
                IfStillHere(() =>
                {
                    Turn();
                    FinishJogadaGuiada();
                })
            );
        else
            Screen.SetupFirstStepJogadaGuiadaSelectCifraPhone(
                IfStillHere(() =>
                {
                    Turn();
                    Screen.SetupSecondStepJogadaGuiadaSelectCifraPhone(IfStillHere(FinishJogadaGuiada));
                })
            );
    }

    public override IStateExitValue Cleanup()
    {
        Screen.ClearJogadaGuiadaOverlay();
        return base.Cleanup();
    }

    void Turn()
    {
        if (Puzzle.CifraSelecionada?.SlotSelecionadoCoordinates is { } cell)
            Puzzle.SelecionarSlot(cell);
        Board.Normalizar();
        Board.SelecionarCifra(Puzzle.CifraSelecionada?.CifraTransform);
    }

    void FinishJogadaGuiada()
    {
        PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.JOGADA_GUIADA_CROSSWORD);
        AnalyticsService.TcTutorialGameplayEnded();
        // The player begins with the first letter.
        Manager.SwapState(new TypingOnCifraCrosswordState(Context, Puzzle.CifraSelecionada!.CifraTransform));
    }
}
