/*
 * Handles play on the board: typing, erasing, choosing clues, power-ups and the menus. Each state
 * keeps one clue, and moving to another swaps in a new state, whose constructor sets the puzzle's
 * selection before Initialize highlights it. A filled clue pushes a verdict state, and a power-up
 * pushes a dragging state. When those pop, Resume decides whether to stay, move on or celebrate.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The player types into one clue. Another clue is another state.</summary>
public sealed class TypingOnCifraCrosswordState : CrosswordGameplayBaseState
{
    /// <summary>
    /// Null when the puzzle had no selected clue as the state was made.
    /// </summary>
    readonly ICifraCrosswordTransform? cifra;

    /// <summary>Goes on where the board stands.</summary>
    public TypingOnCifraCrosswordState(CrosswordGameplayStateContext context)
        : base(context) => cifra = Puzzle.CifraSelecionada?.CifraTransform;

    public TypingOnCifraCrosswordState(CrosswordGameplayStateContext context, ICifraCrosswordTransform cifra)
        : base(context)
    {
        // Changes the puzzle already on construction, so a state should be built only to be
        // entered.
        Puzzle.SelecionarCifra(cifra);
        this.cifra = cifra;
    }

    public TypingOnCifraCrosswordState(CrosswordGameplayStateContext context, Vector2 cell)
        : base(context)
    {
        Puzzle.SelecionarSlot(cell);
        // Read back from the puzzle, as a cell can belong to two clues and the puzzle settles
        // which.
        cifra = Puzzle.CifraSelecionada?.CifraTransform;
    }

    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        var complete = Puzzle.IsComplete();
        Board.SetupRestartOptions(complete);
        if (complete)
        {
            Board.UpdateUI();
            Board.SetupRestartButtons(OnClickRestartPuzzle, OnBackRequest);
        }
        Board.SelecionarCifra(cifra);
    }

    public override IStateExitValue Cleanup()
    {
        base.Cleanup();
        Board.Normalizar(cifra);
        return new StateExitValue(typeof(TypingOnCifraCrosswordState), null);
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        // Order matters: a solved puzzle ends play before a next clue is looked for. After a right
        // answer a chosen cell wins over a chosen clue, and with neither the next clue is taken. A
        // drag brings no such data, so the puzzle's selection decides between staying and a new
        // state.
        var source = exitValue.SourceState;
        if (source == typeof(CifraWrongCrosswordState) || source == typeof(CifraTypoCrosswordState))
        {
            // The selection may have moved on with the last letter, so puzzle and board are both
            // set back to this clue.
            Puzzle.SelecionarCifra(cifra!);
            Board.SelecionarCifra(cifra);
        }
        else if (source != typeof(CifraCorrectCrosswordState) && source != typeof(DraggingPowerupCrosswordState))
            return;
        else if (Puzzle.IsComplete())
            Manager.ClearStack(new AnimarPuzzleCompleteCrosswordState(Context));
        else if (exitValue.Data is CifraCorrectCrosswordStateResult choice)
            Manager.SwapState(
                choice.SlotCoordinates is { } cell
                    ? new(Context, cell)
                    : new TypingOnCifraCrosswordState(Context, choice.CifraTransform ?? Puzzle.ProximaCifra())
            );
        else if (Puzzle.CifraSelecionada?.CifraTransform.Equals(cifra) == true)
            Board.SelecionarCifra(cifra);
        else
            Manager.SwapState(new TypingOnCifraCrosswordState(Context));
    }

    public override void OnClickSlot(Vector2 cell) => Manager.SwapState(new TypingOnCifraCrosswordState(Context, cell));

    public override void OnClickCifra(ICifraCrosswordTransform cifra)
    {
        var clue = Puzzle.GetCifraFromTransform(cifra)!;
        // A click leads to the first cell still open, or to the first cell of a solved clue. If
        // this clue is already there, nothing is swapped.
        var target = clue.Valid ? clue.PrimeiroSlot() : clue.PrimeiroSlotNaoValidado();
        if (!cifra.Equals(this.cifra) || target?.Coordinates != clue.SlotSelecionadoCoordinates)
            Manager.SwapState(new TypingOnCifraCrosswordState(Context, cifra));
    }

    public override void OnClickNextCifra() => OnClickOther(Puzzle.ProximaCifra());

    public override void OnClickPreviousCifra() => OnClickOther(Puzzle.CifraAnterior());

    public override void OnKeyboardKeyPressed(string key)
    {
        if (string.IsNullOrEmpty(key))
            Apagar();
        else
            Preencher(key);
    }

    public override void OnPowerupPointerDown(BasePowerupController powerup)
    {
        // A solved puzzle takes no power-ups.
        if (!Puzzle.IsComplete())
            Manager.PushState(new DraggingPowerupCrosswordState(Context, powerup));
    }

    public override void OnClickOpenOptionsMenu() => Screen.OpenOptionsMenu();

    public override void OnClickReportWord()
    {
        PlayerService.CompletarJogadaGuiadaReportWords();
        // Kept because the report is sent later from a callback and should name the puzzle that
        // the picker was opened on.
        var puzzle = Puzzle;
        Screen.ShowReportWordPickerView(puzzle.Cifras, (clue, reason, text) =>
            EmailService.SendWordReportEmailCrossword(
                clue,
                reason,
                text,
                puzzle.Id,
                puzzle.Year,
                puzzle.Month,
                puzzle.Day,
                puzzle.Fase
            )
        );
    }

    public override void OnClickRestartPuzzle() => Manager.PushState(new RestartPuzzleCrosswordState(Context));

    void OnClickOther(ICifraCrosswordTransform other) => Manager.SwapState(new TypingOnCifraCrosswordState(Context, other));

    void Preencher(string letter)
    {
        // Read before the service fills the letter, since that also moves the selection; the
        // drawing and the verdict need the cell typed in.
        var cell = Puzzle.CifraSelecionada?.SlotSelecionadoCoordinates;
        if (cell is { } typed)
            Board.GetCifraController(cifra!).Preencher(typed, letter);
        var result = Service.Preencher(letter);
        if (!result.Success || cell is not { } at)
        {
            // Begins afresh from whatever the puzzle now has selected.
            Manager.SwapState(new TypingOnCifraCrosswordState(Context));
            return;
        }
        if (Judge(cifra!, at, result) is { } verdict)
        {
            // The wrong and typo states play the crossing clue themselves, hence the return before
            // ShowVerdict.
            Manager.PushState(verdict);
            return;
        }
        // Reached while this clue still lacks letters; the crossing animation is not waited for,
        // and typing goes on.
        ShowVerdict(result.ValidarCifraCruzadaResult, at, result.PropagacoesDaCifraCruzada);
        Board.SelecionarCifra(result.NovaSelecao!.CifraCrossword.CifraTransform);
    }

    void Apagar()
    {
        if (Puzzle.CifraSelecionada is null)
            return;
        var result = Service.Apagar();
        // Nothing may have been erased, yet the selection can still have moved, so the highlight
        // below is renewed either way.
        if (result.SlotApagado is { } erased)
            Board.GetCifraController(cifra!).UpdateUI(erased.Coordinates);
        Board.SelecionarCifra(result.NovaSelecao?.CifraCrossword.CifraTransform);
    }
}
