/*
 * Turns a running match into a puzzle for one player. Initialize marks the context as solo before
 * it unsubscribes the service, wipes the filled letters and starts the transition overlay. The
 * overlay's callback runs GoToMyTurn, which chooses the round, and the callback at the end of the
 * transition swaps to MyTurnState with soloPlay set.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Makes the match a puzzle for one.</summary>
public sealed class PrepareSoloMatchState(GameplayStateContext context, IPlayerStats playerStats)
    : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Context.SetPlayingSolo();
        Context.Service.Unsubscribe();
        Puzzle.ApagarTodasPreenchidas();
        Screen.UpdateUI();
        Overlays.BeginTransitionTurn(isPlayerTurn: true, IfStillHere(GoToMyTurn));
        Screen.ShowFilledTimer();
    }

    public override IStateExitValue Cleanup()
    {
        Overlays.HideNetworkError();
        return base.Cleanup();
    }

    public override void OnBackRequest() => ShowModalLeaveMatch();

    void GoToMyTurn()
    {
        // If the player already has the turn, the round keeps its number and carries two empty
        // lists and false, so nothing is credited again. Otherwise Match.NewRound() makes the next
        // one.
        var round = Match.PlayersTurn() ? new NewRound(Match.RoundNumber, [], [], false) : Match.NewRound();
        Screen.CloseEmojiTray();
        Overlays.EndTransitionTurn(
            isPlayerTurn: true,
            IfStillHere(() =>
            {
                Overlays.FadeOpponent();
                Screen.PlaceCrownOnWinner(playerStats.MatchResult);
                Manager.SwapState(new MyTurnState(Context, round, soloPlay: true));
            })
        );
    }
}
