/*
 * Marks a wrong answer on the board and pops itself when that animation has ended. It takes no
 * choice of clue meanwhile, and its exit value names the clue and tells whether the time ran out.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.State.Interface;

/// <summary>A wrong answer is marked.</summary>
public sealed class CifraWrongState(GameplayStateContext context, int cifraIndex, int slotIndex)
    : GameplayMultiplayerBaseState(context)
{
    bool roundEnded;

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Board.AnimarRespostaDaCifraErrada(cifraIndex, slotIndex, IfStillHere(Manager.PopState));
    }

    public override IStateExitValue Cleanup() =>
        new StateExitValue(typeof(CifraWrongState), new CifraWrongStateResult(cifraIndex, roundEnded));

    /// <summary>
    /// Noted for the exit value, so the mark is shown to its end.
    /// </summary>
    public override void OnRoundTimeEnded() => roundEnded = true;

    public override void OnBackRequest() => ShowModalLeaveMatch();
}
