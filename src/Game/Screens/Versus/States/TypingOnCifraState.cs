/*
 * Handles the player's typing in one clue; moving to another clue swaps in a new instance. Each
 * key goes to Erase or Fill, which change the puzzle, tell the opponent and redraw the row. A full
 * answer pushes CifraWrongState or CifraCorrectState on top, and a power-up pushes
 * DraggingPowerupState. Resume reads what they return and decides whether to stay, move on or end
 * the turn. When the time is up, roundEnded travels to the state below through Cleanup's result.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Types into one clue. The opponent sees every letter.</summary>
public sealed class TypingOnCifraState : GameplayMultiplayerBaseState
{
    readonly int cifraIndex;
    int slotIndex;
    bool roundEnded;

    /// <summary>Goes on where the board stands.</summary>
    public TypingOnCifraState(GameplayStateContext context)
        : base(context)
    {
        // Without a selection the first open clue is taken, and a clue already validated is passed
        // over for the next. The slot stays 0 here until Initialize calls Select.
        if (Puzzle.CifraSelecionada is null)
            Puzzle.SelecionarPrimeiraCifraNaoValidada();
        else if (Puzzle.CifraSelecionada.Validado)
            Puzzle.SelecionarProximaCifra();
        cifraIndex = Puzzle.CifraSelecionada!.Indice;
    }

    /// <summary>
    /// SelecionarCifra both selects the clue and returns the slot to start in. The puzzle is
    /// reached through the context because instance members cannot be used before the base
    /// constructor runs.
    /// </summary>
    public TypingOnCifraState(GameplayStateContext context, int cifraIndex)
        : this(context, cifraIndex, context.PuzzleMatch.Puzzle.SelecionarCifra(cifraIndex)) { }

    public TypingOnCifraState(GameplayStateContext context, int cifraIndex, int slotIndex)
        : base(context) => (this.cifraIndex, this.slotIndex) = (cifraIndex, slotIndex);

    CifraMultiplayerController Row => Board.CifrasControllers[cifraIndex];

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Select(slotIndex);
    }

    public override IStateExitValue Cleanup()
    {
        base.Cleanup();
        Row.Normalizar();
        // Replaces the base result, since the state below needs to know whether the time ran out.
        return new StateExitValue(typeof(TypingOnCifraState), new TypingOnCifraStateResult(roundEnded));
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        // The order of the cases matters. A solved puzzle wins even if the time ran out during the
        // animation, and an ended round is caught before the cases that would go on typing.
        switch (exitValue.Data)
        {
            case CifraCorrectStateResult when Puzzle.IsComplete():
                Manager.ClearStack(new PuzzleCompleteState(Context));
                break;
            case CifraWrongStateResult { RoundEnded: true }
            or CifraCorrectStateResult { RoundEnded: true }
            or DraggingPowerupStateResult { RoundEnded: true }:
                OnRoundTimeEnded();
                break;
            case CifraWrongStateResult:
                // The slot is read again because the wrong answer may have changed which cell is
                // selected.
                slotIndex = Puzzle.SelecionarCifra(cifraIndex);
                Board.SelecionarCifra(cifraIndex);
                break;
            // A result of -1 means no clue was chosen during the animation, so the next one opens.
            // A result of 4 falls to the case below and opens clue 4 at the chosen slot.
            case CifraCorrectStateResult { CifraIndex: < 0 }:
                OnClickNextCifra();
                break;
            case CifraCorrectStateResult chosen:
                Manager.SwapState(new TypingOnCifraState(Context, chosen.CifraIndex, chosen.SlotIndex));
                break;
            case DraggingPowerupStateResult when Puzzle.CifraSelecionada is { } selected:
                // The dragging may have left another clue selected. A different one needs a new
                // state, because cifraIndex is fixed for this one.
                if (selected.Indice != cifraIndex)
                    Manager.SwapState(new TypingOnCifraState(Context, selected.Indice, selected.SlotSelecionado));
                else
                {
                    slotIndex = selected.SlotSelecionado;
                    Board.SelecionarCifra(cifraIndex);
                }
                break;
        }
    }

    public override void OnKeyboardKeyPressed(string key)
    {
        // A validated clue can still be selected, but its letters are final.
        if (Puzzle.Cifras[cifraIndex].Validado)
            return;
        if (string.IsNullOrEmpty(key))
            Erase();
        else
            Fill(key);
    }

    public override void OnClickSlot(int cifraIndex, int slotIndex)
    {
        if (cifraIndex == this.cifraIndex)
            Select(slotIndex);
        else
            Manager.SwapState(new TypingOnCifraState(Context, cifraIndex, slotIndex));
    }

    public override void OnClickCifra(int cifraIndex)
    {
        if (cifraIndex != this.cifraIndex)
            Manager.SwapState(new TypingOnCifraState(Context, cifraIndex));
    }

    public override void OnClickNextCifra() => Manager.SwapState(new TypingOnCifraState(Context, Puzzle.ProximaCifra()));

    public override void OnClickPreviousCifra() => Manager.SwapState(new TypingOnCifraState(Context, Puzzle.CifraAnterior()));

    public override void OnPowerupPointerDown(PowerupController powerup) =>
        Manager.PushState(new DraggingPowerupState(Context, powerup));

    public override void OnRoundTimeEnded()
    {
        // Must be set before the pop, so that the result built in Cleanup carries it.
        roundEnded = true;
        Manager.PopState();
    }

    public override void OnBackRequest() => ShowModalLeaveMatch();

    void Select(int slot)
    {
        // The puzzle's answer is kept, not the argument, as it decides which slot is really
        // selected.
        slotIndex = Puzzle.SelecionarSlot(cifraIndex, slot);
        Board.SelecionarCifra(cifraIndex);
    }

    void Erase()
    {
        Puzzle.Apagar();
        // Taken after the erase, so that the message and the redraw name the slot the puzzle has
        // selected by then.
        slotIndex = Puzzle.CifraSelecionada!.SlotSelecionado;
        Context.Service.SendApagar(cifraIndex, slotIndex);
        Row.UpdateUI(slotIndex);
        Board.SelecionarCifra(cifraIndex);
    }

    void Fill(string letter)
    {
        Puzzle.Preencher(letter);
        Row.UpdateUI(slotIndex);
        // Collected before the answer is checked, so the opponent gets the letters as typed.
        // Validated cells go as null: a validated first cell and an "A" typed in the second give
        // null, "A".
        List<string?> letters =
        [
            .. Puzzle.CifraSelecionada!.Slots.Select(static slot => slot.Validado ? null : slot.LetraPreenchida),
        ];
        switch (Puzzle.ValidarRespostaDaCifra())
        {
            case EstadoDaResposta.Incorreta:
                Context.Service.SendCifraWrong(cifraIndex, slotIndex, letter, letters);
                Manager.PushState(new CifraWrongState(Context, cifraIndex, slotIndex));
                break;
            case EstadoDaResposta.Correta:
                // Nothing is sent from this branch, unlike the other two; the next state comes
                // from Announce.
                Manager.PushState(CifraCorrectState.Announce(Context, cifraIndex, slotIndex));
                break;
            default:
                // Sent before slotIndex moves on, so the message names the cell that was just
                // filled.
                Context.Service.SendPreencher(cifraIndex, slotIndex, letter, letters);
                slotIndex = Puzzle.SelecionarProximoSlot();
                Board.SelecionarCifra(cifraIndex);
                break;
        }
    }
}
