/*
 * Frames the player's turn: Begin lets the screen enter it, starts the timer and pushes
 * TypingOnCifraState, and the end of the round leads to RoundTransitionState.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The player types until the time is up.</summary>
/// <param name="soloPlay">Alone there is no hurry.</param>
public sealed class MyTurnState(GameplayStateContext context, INewRound newRound, bool soloPlay = false)
    : RoundState(context, newRound)
{
    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        // The typing phase lies on top when time runs out, so the news comes by its exit value. A
        // completed puzzle is not ended as a round here.
        if (exitValue.Data is TypingOnCifraStateResult { RoundEnded: true } && !Puzzle.IsComplete())
            OnRoundTimeEnded();
    }

    public override void OnRoundTimeEnded()
    {
        Screen.ExitPlayersTurn();
        Context.Service.SendEndRound(Match);
        Manager.SwapState(new RoundTransitionState(Context, endRoundReceived: false));
    }

    protected override void Begin() =>
        Screen.EnterPlayersTurn(
            IfStillHere(() =>
            {
                // Started inside the callback, so what the screen does before it takes nothing
                // from the round.
                if (!soloPlay)
                    Screen.StartTimer(Match.CurrentRoundDuration(), shouldShowTimeAlertAnimation: true);
                Manager.PushState(new TypingOnCifraState(Context));
            })
        );
}
