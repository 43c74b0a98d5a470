/*
 * Sends the invitation when FriendlyLobbyState calls Ask and sorts the outcome into a match, a
 * refusal, an error or a needed update.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.CallbackResponse.Interface;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>Has invited a friend.</summary>
public sealed class InvitePlayerState(GameplayStateContext context, Guid playerToInvite)
    : FriendlyLobbyState(context, playerToInvite)
{
    protected override void Ask() =>
        MultiplayerService.Invite(
            Opponent,
            IfStillHere<IMatchFound>(OnMatchFound),
            IfStillHere(OnDeclined),
            IfStillHere<ICallbackResponse>(OnError),
            IfStillHere(OnUpdateNeeded)
        );

    protected override void Cancel() => MultiplayerService.CancelInvite();

    void OnDeclined()
    {
        EndWaits();
        // Goes along to MatchCanceledState, where an answer that is not null changes the title and
        // takes the place of the standard text.
        var answer = string.Format(PlayerLocale.Culture, Localizable.GetTranslation("mm_friend_declined"), Screen.OpponentName);
        Overlays.SetText(answer);
        GiveUp(answer);
    }
}
