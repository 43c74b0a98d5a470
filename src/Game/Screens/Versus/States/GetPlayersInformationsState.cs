/*
 * Loads the local profile, then that of the opponent if one is named, and chooses the lobby phase:
 * search, invite or accept. The requests run one after the other, and the lobby starts with a
 * renewed context, without service, match or flags from before.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Fetches names and pictures, as far as it is known who plays.</summary>
public sealed class GetPlayersInformationsState(
    GameplayStateContext context,
    Action onComplete,
    IPlayInvitation? playInvitation = null,
    Guid playerToInvite = default
) : GameplayMultiplayerBaseState(context)
{
    /// <summary>
    /// An invitation goes before playerToInvite. With neither, this is Guid.Empty, which leads to
    /// the search for a random opponent.
    /// </summary>
    Guid Opponent => playInvitation?.Opponent ?? playerToInvite;

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        new MultiplayerService().PlayedMultiplayerMatch();
        // The guard is built and called inside the callback, as IfStillHere has no form for two
        // arguments.
        PlayerProfileService.GetLocalPlayerProfileInformations(
            (profile, image) => IfStillHere(() => OnLocalPlayer(profile, image))()
        );
    }

    public override void OnReceivedOpponentLeft() { }

    public override void OnReceivedConnectionLost() { }

    void OnLocalPlayer(PlayerProfile? profile, Sprite? image)
    {
        Screen.SetupLocalPlayerInformations(image, profile);
        if (Opponent == Guid.Empty)
            GoOn(new FindingMatchState(Context.Renew()));
        else
            PlayerProfileService.GetProfileInformations(Opponent, (opponent, picture) => IfStillHere(() =>
                {
                    Screen.SetupOpponentInformations(picture, opponent);
                    GoOn(
                        playInvitation is null
                            ? new InvitePlayerState(Context.Renew(), Opponent)
                            : new AcceptInvitationState(Context.Renew(), playInvitation)
                    );
                })());
    }

    void GoOn(GameplayMultiplayerBaseState state)
    {
        // Swapped first, so that onComplete finds the lobby phase already in place.
        Manager.SwapState(state);
        onComplete();
    }
}
