/*
 * Opens a turn by replaying the answers the new round brought, then hands over to the subclass
 * through Begin. Initialize scores and animates each correct clue, and GiveLetters runs once the
 * last animation is done. It either ends the match, animates the round's own propagations before
 * Begin, or calls Begin at once.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>A turn, whoever has it. It begins with what the new round brought.</summary>
public abstract class RoundState(GameplayStateContext context, INewRound newRound) : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        var shining = newRound.CifrasCorretas.Count;
        // With no clues no animation callback would ever come, so the turn must go on from here.
        if (shining == 0)
            GiveLetters();
        foreach (var clue in newRound.CifrasCorretas)
        {
            var points = Match.PlayerGotAnswer(clue.CifraIndex);
            Screen.AnimarRespostaDaCifraCorretaEPropagar(
                clue.CifraIndex,
                clue.SlotIndex,
                Match.CurrentPlayerTurn!,
                points,
                clue.Propagacoes,
                () =>
                {
                    // The callbacks share one counter: with two clues it goes 2, 1, 0, and only
                    // the second callback goes on.
                    if (--shining == 0)
                        IfStillHere(GiveLetters)();
                }
            );
        }
    }

    public override void OnBackRequest() => ShowModalLeaveMatch();

    protected abstract void Begin();

    void GiveLetters()
    {
        if (newRound.PuzzleComplete)
            Manager.ClearStack(new PuzzleCompleteState(Context));
        else if (newRound.Propagacoes.Count == 0)
            Begin();
        else
            Screen.AnimarPropagacaoPorInatividade(newRound.Propagacoes, IfStillHere((Action)Begin));
    }
}
