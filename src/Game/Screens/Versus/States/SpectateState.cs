/*
 * Mirrors the opponent's turn on the local board. Each message about letters goes through Write,
 * which changes the puzzle and then redraws the cell, while correct answers also go through Credit
 * for the score. The player's own clicks only move the highlight by LookAt. The state ends when
 * the time runs out, with a swap to RoundTransitionState, or when the puzzle is solved, with a
 * swap to PuzzleCompleteState. RoundState first plays what the round brought and then calls Begin.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The opponent types, and the board here does the same. The player may read any clue.</summary>
public sealed class SpectateState(GameplayStateContext context, INewRound newRound) : RoundState(context, newRound)
{
    /// <summary>
    /// The clue highlighted here, or -1 before the first LookAt, when LookAway has no row to reset.
    /// </summary>
    int cifraSelecionada = -1;
    bool endRoundReceived;

    public override IStateExitValue Cleanup()
    {
        LookAway();
        return base.Cleanup();
    }

    public override void OnClickCifra(int cifraIndex) => LookAt(cifraIndex);

    public override void OnClickSlot(int cifraIndex, int slotIndex) => LookAt(cifraIndex);

    public override void OnClickNextCifra() => LookAt(Puzzle.ProximaCifra());

    public override void OnClickPreviousCifra() => LookAt(Puzzle.CifraAnterior());

    /// <summary>
    /// Passes on whether the summary is already here, so that the transition need not ask for it.
    /// </summary>
    public override void OnRoundTimeEnded() => Manager.SwapState(new RoundTransitionState(Context, endRoundReceived));

    public override void OnReceivedSlotFilled(ISlotFilled slotFilled) =>
        Write(slotFilled.CifraIndex, slotFilled.SlotIndex, slotFilled.Letter, slotFilled.FilledLetters);

    public override void OnReceivedSlotErased(ISlotErased slotErased) => Write(slotErased.CifraIndex, slotErased.SlotIndex, null);

    public override void OnReceivedCifraWrong(ICifraWrong cifraWrong)
    {
        // The wrong letters are written first so that the player sees them. Then the clue is
        // cleared in the puzzle, and the board plays its animation for the wrong answer.
        Write(cifraWrong.CifraIndex, cifraWrong.SlotIndex, cifraWrong.Letter, cifraWrong.FilledLetters);
        Puzzle.ApagarCifraPreenchida(cifraWrong.CifraIndex);
        Board.AnimarRespostaDaCifraErrada(cifraWrong.CifraIndex, cifraWrong.SlotIndex, static () => { });
    }

    public override void OnReceivedCifraCorrect(ICifraCorrect cifraCorrect)
    {
        // Credit comes first: it fills in the clue and yields the points that the animation shows.
        var points = Credit(cifraCorrect.CifraIndex);
        Puzzle.RevelarCifra(cifraCorrect.CifraIndex, cifraCorrect.SlotIndex);
        Match.RevelarPropagacoes(cifraCorrect.Propagacoes);
        Screen.AnimarRespostaDaCifraCorretaEPropagar(
            cifraCorrect.CifraIndex,
            cifraCorrect.SlotIndex,
            Match.CurrentPlayerTurn!,
            points,
            cifraCorrect.Propagacoes,
            static () => { }
        );
    }

    /// <summary>What was missed on the way comes with the summary.</summary>
    public override void OnReceivedPuzzleComplete(IPuzzleCompleted puzzleCompleted)
    {
        var points = Credit(puzzleCompleted.CifraIndex);
        Puzzle.RevelarPuzzle(puzzleCompleted.CifraIndex, puzzleCompleted.SlotIndex);
        // The base method takes in the summary without setting endRoundReceived, which only
        // matters for a transition that will not follow.
        base.OnReceivedEndRound(puzzleCompleted.MatchResumo);
        // The turn is decided, so the clock must not run out during the animation and lead to a
        // transition.
        Screen.Timer.StopTimer();
        Screen.AnimarRespostaDaCifraCorretaEPropagar(
            puzzleCompleted.CifraIndex,
            puzzleCompleted.SlotIndex,
            Match.CurrentPlayerTurn!,
            points,
            [],
            IfStillHere(() => Manager.SwapState(new PuzzleCompleteState(Context)))
        );
    }

    public override void OnReceivedEndRound(IPuzzleMultiplayerMatchResumo matchResumo)
    {
        base.OnReceivedEndRound(matchResumo);
        endRoundReceived = true;
    }

    protected override void Begin()
    {
        Screen.ExitPlayersTurn();
        Screen.StartTimer(Match.CurrentRoundDuration(), shouldShowTimeAlertAnimation: false);
        // LookAt needs a clue, so the first one not validated is selected if the puzzle has none.
        if (Puzzle.CifraSelecionada is null)
            Puzzle.SelecionarPrimeiraCifraNaoValidada();
        LookAt(Puzzle.CifraSelecionada!.Indice);
    }

    void LookAt(int clue)
    {
        // The old row must be reset before cifraSelecionada changes, or its index is lost and it
        // stays highlighted.
        LookAway();
        cifraSelecionada = clue;
        Puzzle.SelecionarCifra(clue);
        Screen.SelecionarCifraSpectate(clue);
    }

    void LookAway()
    {
        if (cifraSelecionada >= 0)
            Board.CifrasControllers[cifraSelecionada].Normalizar();
    }

    /// <summary>
    /// Fills the clue from its correct letters instead of from the message, so letters missed on
    /// the way appear too, and then returns the points for it.
    /// </summary>
    int Credit(int clue)
    {
        foreach (var slot in Puzzle.Cifras[clue].Slots)
            Write(clue, slot.Indice, slot.LetraCorreta);
        return Match.PlayerGotAnswer(clue);
    }

    /// <summary>
    /// With a list, the cell is ignored and the whole clue is rewritten: "A", null, "B" fills cell
    /// 0, erases cell 1 and fills cell 2. Without one, only the given cell changes.
    /// </summary>
    void Write(int clue, int cell, string? letter, IReadOnlyList<string?>? letters)
    {
        if (letters is null)
            Write(clue, cell, letter);
        else
            for (var i = 0; i < letters.Count; i++)
                Write(clue, i, letters[i]);
    }

    void Write(int clue, int cell, string? letter)
    {
        // Null and empty both mean an erased cell; OnReceivedSlotErased relies on this by passing
        // null.
        if (string.IsNullOrEmpty(letter))
            Puzzle.Apagar(clue, cell);
        else
            Puzzle.Preencher(clue, cell, letter);
        Board.CifrasControllers[clue].UpdateUI(cell);
    }
}
