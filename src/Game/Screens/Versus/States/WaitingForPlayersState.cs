/*
 * Sends the match content and holds the match back until everyone is in. The content is sent again
 * whenever the other side asks for it, and the last player's entry swaps to BeginFirstRoundState.
 * If that takes longer than TIMEOUT_WAIT, the match is cancelled.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Has sent the puzzle and waits until the opponent has opened it.</summary>
public sealed class WaitingForPlayersState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Context.Service.SendMatchContent(Match);
        After(TIMEOUT_WAIT, () =>
            Manager.SwapState(new MatchCanceledState(Context, MatchCanceledReason.TIMEOUT, friendlyMatch: false))
        );
    }

    public override void OnReceivedWaitingForPuzzle() => Context.Service.SendMatchContent(Match);

    public override void OnReceivedPlayerEntry(IPlayerEntry playerEntry)
    {
        // The entry is recorded before the check, so the player who has just come counts.
        Match.PlayerEnter(playerEntry.PlayerId);
        if (Match.AllPLayersEntered())
            Manager.SwapState(new BeginFirstRoundState(Context));
    }
}
