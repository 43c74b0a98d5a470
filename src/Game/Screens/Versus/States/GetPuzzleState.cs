/*
 * Runs on the side whose service is the master: fetches the puzzle, builds the board and goes on
 * to wait for the players. If no puzzle comes, the match is cancelled as timed out.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Fetches the puzzle for both.</summary>
public sealed class GetPuzzleState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Context.Service.GetPuzzle(IfStillHere<IPuzzleMultiplayerMatch?>(OnPuzzle));
    }

    void OnPuzzle(IPuzzleMultiplayerMatch? match)
    {
        if (match is null)
        {
            Manager.SwapState(new MatchCanceledState(Context, MatchCanceledReason.TIMEOUT, friendlyMatch: false));
            return;
        }
        Screen.BuildMatch(match);
        // The match in a context cannot be set later, so a new context is made, and the service
        // must be passed along or it would be null there.
        Manager.SwapState(new WaitingForPlayersState(Context.Renew(Context.Service, match)));
    }
}
