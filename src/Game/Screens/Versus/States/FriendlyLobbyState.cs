/*
 * Common course of waiting for a particular friend: show the waiting text, start the timeout, then
 * let the derived class send its request in Ask. A find goes on through OnMatchFound, a timeout
 * through Cancel and GiveUp.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Waits for a player who is known.</summary>
public abstract class FriendlyLobbyState(GameplayStateContext context, Guid opponent) : LobbyState(context)
{
    protected Guid Opponent => opponent;

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Screen.CancelFindMatchBtn.Element.Active = false;
        Overlays.PlayIntroAnimation(knownOpponent: true, isFriendlyMatch: true);
        Overlays.SetText(Localizable.GetTranslation("mm_waiting_for_friend"));
        // Started before Ask, so that an answer arriving during that call finds the timer there to
        // be stopped.
        After(TIMEOUT_WAIT, () =>
        {
            Cancel();
            GiveUp();
        });
        Ask();
    }

    protected abstract void Ask();

    protected abstract void Cancel();

    /// <param name="answer">What the friend has answered, if anything.</param>
    protected void GiveUp(string? answer = null) =>
        Manager.SwapState(new MatchCanceledState(Context, MatchCanceledReason.MATCH_NOT_FOUND, friendlyMatch: true, answer));

    protected void OnMatchFound(IMatchFound matchFound)
    {
        // Otherwise the timeout could still withdraw a request that has already led to a match.
        EndWaits();
        Overlays.FoundMatch(null);
        PlayerProfileService.EnqueueRecentMatch(Opponent);
        EnterMatch(matchFound);
    }
}
