/*
 * Runs both sides of the handover between turns; the side is fixed by who had the turn at
 * construction. The device that watched needs both the overlay's entry and the round summary, in
 * either order, before GoToMyTurn creates a round, sends it and swaps to MyTurnState. The device
 * that played answers requests for the summary and swaps to SpectateState when the new round
 * arrives. A late winning letter, a departed opponent or a timeout leads elsewhere.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Between two turns. Whoever watched begins the next round as soon as the summary of the last one is there.</summary>
/// <param name="endRoundReceived">The summary has come during the turn.</param>
public sealed class RoundTransitionState(GameplayStateContext context, bool endRoundReceived)
    : GameplayMultiplayerBaseState(context)
{
    const double TIME_BAD_CONNECTION = 5;

    /// <summary>
    /// Read once at construction, because a new round begun here can change what
    /// Match.PlayersTurn() returns while the callbacks still need the old answer.
    /// </summary>
    readonly bool wasPlayersTurnBeforeTransition = context.PuzzleMatch.PlayersTurn();
    bool waitingForEndRound,
        puzzleCompleted;

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        if (Context.OpponentLeft)
        {
            Manager.SwapState(new OpponentAbandonedState(Context, hideTransitionAnimation: false, opponentLeft: true));
            return;
        }
        Puzzle.ApagarTodasPreenchidas();
        Screen.UpdateUI();
        Overlays.BeginTransitionTurn(!wasPlayersTurnBeforeTransition, IfStillHere(OnOverlayEntered));
        // Two waits run side by side: the shorter one only shows the network error, the other
        // gives the match up. EndWaits is called as soon as an expected message settles the
        // matter.
        After(TIMEOUT_WAIT, OnNoResponse);
        After(TIME_BAD_CONNECTION, Overlays.ShowNetworkError);
    }

    public override IStateExitValue Cleanup()
    {
        Overlays.HideNetworkError();
        return base.Cleanup();
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        // This result comes from the CifraCorrectState pushed in OnReceivedPuzzleComplete, so the
        // board is solved and the whole stack can go.
        if (exitValue.Data is CifraCorrectStateResult)
            Manager.ClearStack(new PuzzleCompleteState(Context));
    }

    public override void OnBackRequest() => ShowModalLeaveMatch();

    public override void OnReceivedEndRound(IPuzzleMultiplayerMatchResumo matchResumo)
    {
        base.OnReceivedEndRound(matchResumo);
        endRoundReceived = true;
        // If the summary comes before the overlay has entered, only the flag is set and
        // OnOverlayEntered picks it up.
        if (waitingForEndRound)
            GoToMyTurn();
    }

    public override void OnReceivedNewRound(INewRound newRound)
    {
        EndWaits();
        Match.BeginNewRound(newRound);
        EndTransition(isPlayerTurn: false, () => new SpectateState(Context, newRound));
    }

    public override void OnReceivedWaitingForRoundEnd()
    {
        // Only the device that played has the summary to give, so a request that reaches the other
        // one is ignored.
        if (wasPlayersTurnBeforeTransition)
            Context.Service.SendEndRound(Match);
    }

    /// <summary>The opponent's last letter came in time, though the clock here was faster.</summary>
    public override void OnReceivedPuzzleComplete(IPuzzleCompleted answer)
    {
        EndWaits();
        // Set before the animation so that an opponent who leaves now does not replace the
        // finished match with the abandoned screen.
        puzzleCompleted = true;
        var (clue, cell) = (answer.CifraIndex, answer.SlotIndex);
        var points = Match.PlayerGotAnswer(clue);
        Puzzle.RevelarPuzzle(clue, cell);
        // Calls the base method and not the override above, which could start a new round with
        // this summary.
        base.OnReceivedEndRound(answer.MatchResumo);
        Overlays.EndTransitionTurn(
            isPlayerTurn: true,
            IfStillHere(() => Manager.PushState(new CifraCorrectState(Context, clue, cell, [], Match.CurrentPlayerTurn!, points)))
        );
    }

    public override void OnReceivedOpponentLeft()
    {
        EndWaits();
        Context.SetOpponentLeft();
        if (!puzzleCompleted)
            Manager.SwapState(new OpponentAbandonedState(Context, hideTransitionAnimation: true, opponentLeft: true));
    }

    void OnOverlayEntered()
    {
        if (wasPlayersTurnBeforeTransition)
            return;
        if (endRoundReceived)
        {
            GoToMyTurn();
            return;
        }
        waitingForEndRound = true;
        // Asks again and again until EndWaits, so one lost message does not stall the handover.
        Every(2, Context.Service.SendWaitingForRoundEnd);
    }

    void GoToMyTurn()
    {
        // Cleared first, so a repeated summary cannot begin a second round.
        waitingForEndRound = false;
        EndWaits();
        var newRound = Match.NewRound();
        Context.Service.SendBeginNewRound(newRound);
        Screen.CloseEmojiTray();
        EndTransition(isPlayerTurn: true, () => new MyTurnState(Context, newRound));
    }

    /// <summary>
    /// Takes a function, not a state, so the next state is built only after the overlay has gone
    /// and only if the opponent is still there.
    /// </summary>
    void EndTransition(bool isPlayerTurn, Func<GameplayMultiplayerBaseState> next) =>
        Overlays.EndTransitionTurn(
            isPlayerTurn,
            IfStillHere(() =>
            {
                if (!Context.OpponentLeft)
                    Manager.SwapState(next());
            })
        );

    void OnNoResponse()
    {
        // The context and the other device are told before the swap, since the next state says
        // opponentLeft: false and the cause is the connection.
        Context.SetConnectionLost();
        Context.Service.SendConnectionLost();
        Manager.SwapState(new OpponentAbandonedState(Context, hideTransitionAnimation: true, opponentLeft: false));
    }
}
