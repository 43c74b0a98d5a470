/*
 * Runs the part of the guided tour in which one cell is turned between its two clues. Initialize
 * turns once on entry and once more when the first overlay calls back. On a tablet that ends the
 * tour, while a phone shows a second step first. FinishJogadaGuiada records the tour as done and
 * swaps to typing.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.State.Interface;

/// <summary>A new player learns how to turn from one direction to the other.</summary>
public sealed class JogadaGuiadaSelectCifraCrosswordState(CrosswordGameplayStateContext context)
    : CrosswordGameplayBaseState(context)
{
    /// <summary>
    /// Set only on the phone, during its second step; on a tablet it stays false and keys are
    /// ignored throughout.
    /// </summary>
    bool explained;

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
                    explained = true;
                    Screen.SetupSecondStepJogadaGuiadaSelectCifraPhone(IfStillHere(FinishJogadaGuiada));
                })
            );
    }

    public override IStateExitValue Cleanup()
    {
        Screen.ClearJogadaGuiadaOverlay();
        return base.Cleanup();
    }

    /// <summary>Who types has understood, and means the word that the tour has led to.</summary>
    public override void OnKeyboardKeyPressed(string key)
    {
        if (!explained)
            return;
        FinishJogadaGuiada();
        // Goes to the typing state that has just been swapped in, so the key that ended the tour
        // also counts as the first letter.
        Manager.CurrentState()!.OnKeyboardKeyPressed(key);
    }

    void Turn()
    {
        // Selecting the cell that is already selected is what asks the puzzle to turn; with no
        // selection only the highlight is redrawn.
        if (Puzzle.CifraSelecionada?.SlotSelecionadoCoordinates is { } cell)
            Puzzle.SelecionarSlot(cell);
        Board.Normalizar();
        Board.SelecionarCifra(Puzzle.CifraSelecionada?.CifraTransform);
    }

    void FinishJogadaGuiada()
    {
        // GetPuzzleCrosswordState reads this mark and then goes straight to typing.
        PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.JOGADA_GUIADA_CROSSWORD);
        AnalyticsService.TcTutorialGameplayEnded();
        // The player begins with the first letter.
        Manager.SwapState(new TypingOnCifraCrosswordState(Context, Puzzle.CifraSelecionada!.CifraTransform));
    }
}
