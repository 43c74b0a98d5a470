/*
 * Waits for the match content, sending a repeated request meanwhile, and leaves in one of two
 * ways: to EnterMatchState when content arrives, or to MatchCanceledState once TIMEOUT_WAIT has
 * passed.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Asks the opponent for the puzzle until it comes.</summary>
public sealed class WaitingForPuzzleState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Every(2, Context.Service.SendWaitingForPuzzle);
        After(TIMEOUT_WAIT, () =>
            Manager.SwapState(new MatchCanceledState(Context, MatchCanceledReason.TIMEOUT, friendlyMatch: false))
        );
    }

    public override void OnReceivedMatchContent(IPuzzleMultiplayerMatch puzzleMatch)
    {
        // The board is built before the swap, so EnterMatchState begins with it in place.
        Screen.BuildMatch(puzzleMatch);
        Manager.SwapState(new EnterMatchState(Context.Renew(Context.Service, puzzleMatch)));
    }
}
