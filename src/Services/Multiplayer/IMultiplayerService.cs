/*
 * Starts the three ways into a match, each with its own method to cancel it, and answers through
 * callbacks instead of return values. The remaining methods deal with hints and tutorials.
 */
namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.CallbackResponse.Interface;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>Brings two players together. Of the callbacks exactly one is called, or none after a cancellation.</summary>
public interface IMultiplayerService
{
    void AcceptInvitation(
        IPlayInvitation invitation,
        Action<IMatchFound> onMatchFound,
        Action<ICallbackResponse> onError,
        Action onUpdateNeeded
    );
    void CancelFindNewMatch();
    /// <summary>
    /// Alone among the three has onTimedOut, as Invite alone has onDeclined; AcceptInvitation can
    /// end only in a match, an error or a needed update.
    /// </summary>
    void FindNewMatch(
        Action<IMatchFound> onMatchFound,
        Action onTimedOut,
        Action<ICallbackResponse> onError,
        Action onUpdateNeeded
    );
    void Invite(
        Guid opponent,
        Action<IMatchFound> onMatchFound,
        Action onDeclined,
        Action<ICallbackResponse> onError,
        Action onUpdateNeeded
    );
    void PlayedMultiplayerMatch();
    bool ShouldShowProfileOpenTutorial();
    bool ShouldShowMultiplayerNag();
    bool ShouldShowTutorialMultiplayerNag();
    void CancelInvite();
    void CancelAcceptInvitation();
    bool ShouldShowTutorialAddFriend();
    void IgnoredEndMatchAddFriend();
    void EndMatchFriendAddedTutorialSeen();
}
