/*
 * Begins the guided tour: selects an unsolved clue and a cell in it, shows the overlay for that
 * cell, and swaps to the turning step when the overlay calls back.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.State.Interface;

/// <summary>A new player learns that a cell chooses its word.</summary>
public sealed class JogadaGuiadaSelectSlotCrosswordState(CrosswordGameplayStateContext context)
    : CrosswordGameplayBaseState(context)
{
    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        Puzzle.SelecionarPrimeiraCifraNaoValidada();
        // The cell sought is not yet valid and lies in more than one clue: this clue counts 1, a
        // crossing one makes it 2. Without such a cell the first unvalidated one serves.
        var clue = Puzzle.CifraSelecionada!;
        // The next step turns from there to the word that crosses.
        clue.SelecionarSlot(
            clue.Slots.FirstOrDefault(slot =>
                !slot.Valid && Puzzle.Cifras.Count(other => other.ContainsSlot(slot.Coordinates)) > 1
            ) ?? clue.PrimeiroSlotNaoValidado()
        );
        Board.SelecionarCifra(clue.CifraTransform);
        Screen.SetupJogadaGuiadaSelectSlot(
            clue.CifraTransform,
            clue.SlotSelecionadoCoordinates!.Value,
            IfStillHere(() => Manager.SwapState(new JogadaGuiadaSelectCifraCrosswordState(Context)))
        );
        AnalyticsService.TcTutorialGameplayStarted();
    }

    public override IStateExitValue Cleanup()
    {
        // The next step selects for itself, so highlight and overlay are both taken away here.
        Board.Normalizar();
        Screen.ClearJogadaGuiadaOverlay();
        return base.Cleanup();
    }
}
