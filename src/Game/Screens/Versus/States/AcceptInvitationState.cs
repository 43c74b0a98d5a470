/*
 * Takes the lobby for a friendly match through the acceptance of an invitation: Ask sends it and
 * Cancel withdraws it, while the base state is given the opponent named in the invitation.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.CallbackResponse.Interface;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>Has accepted an invitation.</summary>
public sealed class AcceptInvitationState(GameplayStateContext context, IPlayInvitation playInvitation)
    : FriendlyLobbyState(context, playInvitation.Opponent)
{
    protected override void Ask() =>
        MultiplayerService.AcceptInvitation(
            playInvitation,
            IfStillHere<IMatchFound>(OnMatchFound),
            IfStillHere<ICallbackResponse>(OnError),
            IfStillHere(OnUpdateNeeded)
        );

    protected override void Cancel() => MultiplayerService.CancelAcceptInvitation();
}
