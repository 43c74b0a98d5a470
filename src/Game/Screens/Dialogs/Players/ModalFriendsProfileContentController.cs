/*
 * Fills the dialog about another player and runs its buttons. Setup either shows the given profile
 * at once or first fetches a newer one, and both ways end in Show, which stores the profile in
 * Profile and redraws the dialog from it. The button callbacks read Profile when they run, so they
 * act on whatever was shown or refreshed last. Answers from the backend arrive later, when the
 * dialog may be gone: the callbacks take down their overlay first and touch the elements only
 * while Exists holds.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.View;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using ThumbnailType = Quorvel.Pelliwick.Controller.Modal.ProfileThumbnailTemplate.ThumbnailType;

/// <summary>Another player: what they have achieved, and what one can do together.</summary>
public sealed class ModalFriendsProfileContentController : Component
{
    /// <summary>
    /// Each name goes to both Show and Hide of the overlay, so a pair of calls must keep using the
    /// same one.
    /// </summary>
    const string Loading = "ModalFriendsProfileContentController",
        Adding = "FriendProfileModalAdd",
        Removing = "FriendProfileModalRemove";

    /// <summary>
    /// Set by Setup and needed by Play and RemoveFriend, which must not run before it.
    /// </summary>
    Action hideModal = null!;

    public required ProfileThumbnailTemplate ProfileThumbnail { get; init; }

    /// <summary>The world that the player has reached.</summary>
    public required Picture ProfileBackground { get; init; }

    public required Label UserNameText { get; init; }

    public required Label OnlineIndicatorText { get; init; }

    public required Box OnlineIndicatorImage { get; init; }

    public required ProfilePlayerStatsController ProfilePlayerStatsController { get; init; }

    public required Element FriendAreaContainer { get; init; }

    public required DefaultButtonTemplate FriendButton { get; init; }

    public required DefaultButtonTemplate PlayButton { get; init; }

    /// <summary>Tells that the social network made them friends; only there can that be undone.</summary>
    public required Element FacebookFriendTextContainer { get; init; }

    /// <summary>Blocks the player, or forgives.</summary>
    public required Button SecondaryAction { get; init; }

    public required Label SecondaryActionText { get; init; }

    public required ModalFriendsProfileContentView ModalView { get; init; }

    /// <summary>
    /// An empty profile until Show has run.
    /// </summary>
    public PlayerProfile Profile { get; private set; } = new();

    /// <summary>
    /// Comes from the block list of the local player, not from Profile; ShowBlocked keeps it in
    /// step with the link's text and action.
    /// </summary>
    public bool Blocked { get; private set; }

    /// <param name="onReady">All is there to be seen.</param>
    public void Setup(PlayerProfile profile, Action hideModal, bool refreshInfoFromBackend, Action? onReady)
    {
        this.hideModal = hideModal;
        if (!refreshInfoFromBackend)
        {
            Show(profile);
            onReady?.Invoke();
            return;
        }
        OverlayController.Instance.Show(Loading);
        // The second call passes false, so it shows the profile and ends there instead of asking
        // again. If nothing was found, the profile passed in is shown. If the dialog has gone
        // meanwhile, onReady is not called.
        PlayerProfileService.GetPublicProfileFromBackend(profile.Id, null, null, (_, found) =>
        {
            OverlayController.Instance.Hide(Loading);
            if (Exists)
                Setup(found ?? profile, hideModal, refreshInfoFromBackend: false, onReady);
        });
    }

    /// <summary>Shows whether the player is there by now.</summary>
    public void RefreshOnlineStatus()
    {
        // If the service knows no profile for this id, the old one and its buttons stay as they
        // are.
        if (!Exists || PlayerProfileService.GetPlayerProfile(Profile.Id) is not { } profile)
            return;
        // The whole profile is replaced, but only the online part is redrawn; name and statistics
        // keep their old values until the next Show.
        Profile = profile;
        ShowOnlineStatus();
    }

    void Show(PlayerProfile profile)
    {
        // Must come first, since the methods called below for status, friendship and blocking read
        // Profile and take no profile of their own.
        Profile = profile;
        ProfileThumbnail.ShowPlayer(profile, ThumbnailType.Default);
        PlayerProfileService.GetProfileBackgroundImage(profile.CurrentProgress.Mundo, world =>
            ProfileModalController.Show(ProfileBackground, world)
        );
        UserNameText.Text = profile.CurrentName ?? "";
        ShowOnlineStatus();
        var showAll = GameManager.Instance.GetService<ILibraryService>().ShouldShowLibraryFeatures();
        ModalView.Setup(showAll);
        ProfilePlayerStatsController.Setup(showAll, profile, profile.LibraryLevel);
        ShowFriendship();
        // Without a local profile the list is empty, and the player counts as not blocked.
        ShowBlocked(PlayerProfileService.GetMyLocalProfile()?.BlockList ?? []);
    }

    void ShowOnlineStatus()
    {
        OnlineIndicatorImage.Fill = Profile.Online ? Colour.Online : Colour.Offline;
        OnlineIndicatorText.Text = Localizable.GetTranslation(Profile.Online ? "friend_status_online" : "friend_status_offline");
        // One button does two jobs: it starts a match with somebody online and offers a
        // notification to somebody offline. Look, text and action are set together, so a change of
        // status leaves nothing of the other job behind.
        if (Profile.Online)
            PlayButton.Setup(Preset.MainActionSmall, Localizable.GetTranslation("modal_friends_profile_play_btn"), () =>
                VersusTutorial.Before(Play)
            );
        else
            PlayButton.Setup(Preset.FacebookOnlySmall, Localizable.GetTranslation("friend_notify"), () =>
                AlertModalManager.Instance.ShowModalNotifyOtherPlayer(Profile)
            );
    }

    void ShowFriendship()
    {
        var fromNetwork = PlayerProfileService.IsPlayerFacebookFriend(Profile.Id);
        FacebookFriendTextContainer.Active = fromNetwork;
        FriendButton.Element.Active = !fromNetwork;
        // The cast gives the pair a type to which RemoveFriend converts as well. The button is set
        // up even while it is hidden for a friend from the network.
        var (text, act) = PlayerProfileService.IsPlayerFriend(Profile.Id)
            ? ("modal_friends_profile_remove_friend_btn", RemoveFriend)
            : ("modal_friends_profile_add_friend_btn", (Action)AddFriend);
        FriendButton.Setup(Preset.SecondaryActionSmall, Localizable.GetTranslation(text), act);
    }

    void ShowBlocked(List<Guid> blocked)
    {
        Blocked = blocked.Contains(Profile.Id);
        SecondaryActionText.Text = Localizable.GetTranslation(
            Blocked ? "modal_friends_profile_unblock_user" : "modal_friends_profile_block_user"
        );
        // Unblocking starts at once, while blocking only hands Block to a dialog.
        SecondaryAction.OnClickCallback = Blocked ? Unblock : () => AlertModalManager.Instance.ShowModalBlockUser(Block);
        FriendAreaContainer.Active = ProfilePlayerStatsController.Element.Active = !Blocked;
    }

    void AddFriend()
    {
        OverlayController.Instance.Show(Adding);
        PlayerProfileService.AddFriend(Profile.Id, mutual: false, (added, friend) =>
        {
            OverlayController.Instance.Hide(Adding);
            if (added)
                AnalyticsService.AddFriend("player_profile");
            else
                Complain(ErrorCode.PROFILE_ADD_FRIEND);
            // Show asks the service about the friendship again, so the old profile is enough to
            // turn the button when none came back.
            if (added && Exists)
                Show(friend ?? Profile);
        });
    }

    void RemoveFriend()
    {
        OverlayController.Instance.Show(Removing);
        // A profile in the answer is shown directly. If there is none, Setup fetches it, starting
        // from the old one.
        PlayerProfileService.RemoveFriend(Profile.Id, (removed, player) =>
        {
            OverlayController.Instance.Hide(Removing);
            if (!removed)
                Complain(ErrorCode.PROFILE_REMOVE_FRIEND);
            else if (Exists)
                Setup(player ?? Profile, hideModal, refreshInfoFromBackend: player is null, null);
        });
    }

    void Block() => PlayerProfileService.BlockUser(Profile.Id, (done, blocked) =>
        {
            if (!done)
            {
                Complain();
                return;
            }
            // The block is counted even if the dialog has been closed; the redraw and the offer to
            // report need it to exist.
            AnalyticsService.BlockUser();
            if (!Exists)
                return;
            ShowBlocked(blocked!);
            AlertModalManager.Instance.ShowModalReportPlayer(Profile);
        });

    void Unblock() => PlayerProfileService.UnblockUser(Profile.Id, (done, blocked) =>
        {
            if (!done)
                Complain();
            else if (Exists)
                ShowBlocked(blocked!);
        });

    void Play()
    {
        // Closing comes before the scene is loaded; Profile belongs to this object, so the
        // opponent's id can still be read afterwards.
        hideModal();
        AnalyticsService.MultiplayerStartMatchmaking("invite", "user_profile", "versus");
        GameManager.Instance.LoadScene(new PuzzleMultiplayerSceneData(Profile.Id));
    }

    /// <summary>
    /// Blocking and unblocking leave the code empty; the friend actions pass one that tells which
    /// of them failed.
    /// </summary>
    static void Complain(string errorCode = "") =>
        AlertModalManager.Instance.ShowNoInternetModal(static () => { }, errorCode: errorCode);
}
