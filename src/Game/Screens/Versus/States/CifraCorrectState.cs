/*
 * Plays the animation of a right answer and then returns to the state below by popping itself.
 * Announce is the way in for an answer given here: it books the points, spreads the letters and
 * tells the opponent before it makes the state. While the animation runs, a tap or a key can
 * choose another clue and end it early. Cleanup passes on that choice, and whether the time ran
 * out meanwhile, to whoever receives the exit value.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>A right answer shines. The player can go on before it has ended.</summary>
public sealed class CifraCorrectState(
    GameplayStateContext context,
    int cifraIndex,
    int slotIndex,
    IReadOnlyList<IPropagacao> propagacoes,
    IPuzzleMultiplayerMatchPlayer player,
    int points
) : GameplayMultiplayerBaseState(context)
{
    /// <summary>
    /// The end of the time is only noted here and passed on at the exit; it does not cut the
    /// animation short.
    /// </summary>
    bool roundEnded;
    /// <summary>
    /// Stays null unless the player chooses another clue.
    /// </summary>
    CifraCorrectStateResult? result;

    /// <summary>Credits an answer that has just become right here, and tells the opponent.</summary>
    public static CifraCorrectState Announce(GameplayStateContext context, int cifraIndex, int slotIndex)
    {
        var match = context.PuzzleMatch;
        var points = match.PlayerGotAnswer(cifraIndex);
        var propagacoes = match.PropagarCifraCorreta(cifraIndex);
        // Asked after the answer and its spread letters are in the match, so that an answer that
        // completes the puzzle is sent as the end and not as one more answer.
        if (match.Puzzle.IsComplete())
            context.Service.SendPuzzleComplete(match, cifraIndex, slotIndex);
        else
            context.Service.SendCifraCorrect(cifraIndex, slotIndex, propagacoes);
        // The answer belongs to the player whose turn it is, so there must be a current player.
        return new(context, cifraIndex, slotIndex, propagacoes, match.CurrentPlayerTurn!, points);
    }

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Screen.AnimarRespostaDaCifraCorretaEPropagar(
            cifraIndex,
            slotIndex,
            player,
            points,
            propagacoes,
            IfStillHere(Manager.PopState)
        );
    }

    /// <summary>
    /// Without a choice the exit value carries clue -1 and slot 0; with one, it is the result
    /// stored by Choose.
    /// </summary>
    public override IStateExitValue Cleanup() => new StateExitValue(typeof(CifraCorrectState), result ?? new(roundEnded, -1, 0));

    public override void OnClickSlot(int cifraIndex, int slotIndex) => Choose(cifraIndex, slotIndex);

    public override void OnClickCifra(int cifraIndex) => Choose(cifraIndex, 0);

    public override void OnClickNextCifra() => Choose(Puzzle.ProximaCifra(), 0);

    public override void OnClickPreviousCifra() => Choose(Puzzle.CifraAnterior(), 0);

    /// <summary>The next answer can be typed at once.</summary>
    public override void OnKeyboardKeyPressed(string key)
    {
        // Choosing the next clue pops this state, so the key goes to the state that is current
        // afterwards, if that is one for typing. If the next clue is this same one, nothing is
        // popped and the key is dropped.
        OnClickNextCifra();
        if (Manager.CurrentState() is TypingOnCifraState next)
            next.OnKeyboardKeyPressed(key);
    }

    public override void OnRoundTimeEnded() => roundEnded = true;

    public override void OnBackRequest() => ShowModalLeaveMatch();

    void Choose(int clue, int slot)
    {
        // A tap on the clue that is shining leaves its animation running.
        if (clue == cifraIndex)
            return;
        // Letters still on their way to the chosen clue are finished first, before the player gets
        // to work on it.
        Screen.FinishPropagacoesOfCifra(clue);
        // Must be stored before the pop, since Cleanup reads it.
        result = new(roundEnded, clue, slot);
        Manager.PopState();
    }
}
