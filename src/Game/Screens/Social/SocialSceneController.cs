/*
 * Runs the social screen: loads friends and their online status, fills both tabs and keeps them
 * current while the scene exists. Init either shows the reduced screen without duels or waits for
 * the service and then calls ShowFriends, which sets live and starts KeepUp. From then on, closed
 * modals, added friends and logins rebuild the lists through UpdateFriendLists, while mere status
 * changes go through UpdateFriendStatus. Both tabs and the search report their clicks back here.
 */
namespace Quorvel.Pelliwick.Controller.Social;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;

/// <summary>The friends, and what one can do with them. Without duels only one list is left, and no tabs.</summary>
public sealed class SocialSceneController : SceneController<SocialSceneData>
{
    const double REFRESH_TIME = 30;
    const string Owner = "Social";

    /// <summary>The lists show friends, and keep up with them.</summary>
    bool live;
    /// <summary>
    /// The number of friends last shown; KeepUp compares it with a fresh count to tell whether the
    /// lists must be rebuilt.
    /// </summary>
    int friendsCount;

    public required MenuBars Bars { get; init; }

    public required SocialSceneVfx SocialSceneVfx { get; init; }

    public required TabSocialController TabSocial { get; init; }

    public required TabFriendController TabFriend { get; init; }

    public required FriendSearchController FriendSearch { get; init; }

    /// <summary>Who is there comes first.</summary>
    static List<PlayerProfile> Friends =>
        [
            .. PlayerProfileService
                .GetFriendProfiles()
                .OrderByDescending(static friend => friend.Online)
                .ThenBy(static friend => friend.CurrentName, PlayerLocale.Order),
        ];

    public override void Init(SocialSceneData data)
    {
        var showMultiplayerFeatures = MultiplayerService.CanSeeMultiplayerFeatures();
        SoundManager.Instance?.SwitchMusic(Musics.MAPS, savePrevious: true);
        Bars.Top.ShowTitle(false, false);
        Bars.Top.ShowBackButton(false, false);
        // Without duels the social tab is forced, whatever the data asks for, as it is the one
        // that remains.
        SocialSceneVfx.Setup(data.SocialTabSelected || !showMultiplayerFeatures);
        (FriendSearch.OnAddFriend, FriendSearch.OnClickGoToMatch) = (UpdateFriendLists, StartMultiplayerMatch);
        if (!showMultiplayerFeatures)
        {
            // live stays false on this path, so UpdateFriendLists returns at once and no periodic
            // refresh starts.
            TabSocial.Setup(this, showMultiplayerFeatures: false, SecretMessageService.CanCreateSecretMessagePuzzle(), []);
            SocialSceneVfx.HideTab();
            SetReady(ShowTitle);
            return;
        }
        // The calls are nested so that the online status is asked for only after the friends have
        // been refreshed.
        PlayerProfileService.RefreshFriends(
            _ =>
                PlayerProfileService.UpdatePlayersOnlineStatus(known =>
                {
                    // The answer can come after the player has left, when there is nothing to fill
                    // or make ready.
                    if (!Exists)
                        return;
                    if (known)
                        ShowFriends();
                    else
                        SocialSceneVfx.ActivateInternetErrorLayout();
                    // The scene becomes ready in both cases, so a missing connection ends in the
                    // offline layout instead of endless loading. The tutorial waits for a known
                    // status.
                    SetReady(() =>
                    {
                        if (known)
                            ExplainOnce();
                        ShowTitle();
                    });
                }),
            forceRefresh: false
        );
    }

    public override void OnBack()
    {
        TellOfBack();
        Bars.Top.ShowTitle(false, true);
        Bars.Top.ShowBackButton(false, true);
        Bars.Navigation.SelectButton(NavigationBarButton.Map);
        // The bars are kept through the transition, so the title, back button and selected tab are
        // set before leaving.
        GameManager.Instance.ExitScene(keepOnTransition: Bars);
    }

    public override void OnAlertModalClosed()
    {
        // A modal may have changed friendships, so the lists are built again. The search is
        // emptied too, which means a found player disappears after any alert modal closes.
        UpdateFriendLists();
        FriendSearch.CleanSearchStatus();
    }

    public override void OnModalMenuClosed()
    {
        OnAlertModalClosed();
        RefreshFacebookLogin();
    }

    public override void ShowFriendIsOnline(IFriendIsOnline notice)
    {
        // A friend already known to be online needs no notice; one who is offline or has no known
        // profile does. The check comes before the status update below, which could change the
        // answer.
        if (PlayerProfileService.GetPlayerProfile(notice.Player) is not { Online: true })
            base.ShowFriendIsOnline(notice);
        if (live)
            PlayerProfileService.UpdatePlayersOnlineStatus(UpdateFriendStatus);
    }

    public void UpdateFriendLists()
    {
        if (!live)
            return;
        // Friends fetches and sorts on each read, so one copy serves the count and both tabs.
        var friends = Friends;
        friendsCount = friends.Count;
        TabSocial.UpdateFriendList(friends, PlayerProfileService.GetRecentMatchesProfiles());
        TabFriend.UpdateFriendList(friends);
    }

    public void StartMultiplayerMatch(Guid playerId) =>
        VersusTutorial.Before(() =>
        {
            // A waiting invitation from this player is accepted first; only without one does a new
            // match load.
            if (!NagMultiplayerInvite.AcceptInvitationIfExists(playerId))
                GameManager.Instance.LoadScene(new PuzzleMultiplayerSceneData(playerId));
        });

    public void OnClickInvite()
    {
        OverlayController.Instance.Show(Owner);
        AnalyticsService.SocialTabInviteFriends();
        ShareService.AppInvite(static shared =>
        {
            // This callback is static and touches nothing of the scene, so it needs no Exists
            // check, and the overlay is hidden on success and failure alike.
            OverlayController.Instance.Hide(Owner);
            if (!shared)
                AlertModalManager.Instance.ShowNoInternetModal(static () => { }, errorCode: ErrorCode.SERVICE_SHARE_APPINVITE);
        });
    }

    public void OnClickFacebookLogin()
    {
        AnalyticsService.BmFacebookLoginConnectBt();
        SocialLogin.Start(AnalyticsService.ThirdPartyLoginPlacement.Social, () =>
        {
            // Logging in can outlast the scene, and its cards may be touched only while it exists.
            if (!Exists)
                return;
            UpdateFriendLists();
            RefreshFacebookLogin();
        });
    }

    public void OnClickMoreFriends()
    {
        // The list is scrolled into place before the animation to the friends tab begins.
        TabFriend.ScrollToFriendList();
        SocialSceneVfx.ChangeTabAnimation(false);
    }

    public void OnClickCreateSecretMessage() => AlertModalManager.Instance.ShowModalSecretMessageTutorial("social_tab");

    static void ExplainOnce()
    {
        // Completion is stored on closing, not on showing, so a tutorial cut short by quitting the
        // game appears again next time.
        if (InternetService.Instance.HasInternet() && !PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_SOCIAL_AREA))
            AlertModalManager.Instance.ShowModalTutorialWithCarousel(
                "Modal tutorial social scene",
                Localizable.GetTranslation("social_modal_tutorial_title"),
                TutorialPages.Social,
                onClose: static () => PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_SOCIAL_AREA)
            );
    }

    void ShowFriends()
    {
        // From here on, list updates and online notices reach the tabs.
        live = true;
        var friends = Friends;
        friendsCount = friends.Count;
        TabSocial.Setup(this, showMultiplayerFeatures: true, SecretMessageService.CanCreateSecretMessagePuzzle(), friends);
        TabFriend.Setup(this, friends);
        Run(KeepUp());
    }

    IEnumerator<Wait> KeepUp()
    {
        while (true)
        {
            // The wait comes first, since Init has only just loaded the same data.
            yield return Wait.Seconds(REFRESH_TIME);
            PlayerProfileService.RefreshFriends(
                friends =>
                {
                    if (!Exists)
                        return;
                    // A changed count rebuilds the lists: 12 shown and 13 received means new rows.
                    // With 12 and 12 only the online status is updated, which is lighter and
                    // leaves the rows in place.
                    if (friends.Count != friendsCount)
                        UpdateFriendLists();
                    else
                        PlayerProfileService.UpdatePlayersOnlineStatus(UpdateFriendStatus);
                },
                forceRefresh: false
            );
        }
    }

    void UpdateFriendStatus(bool known)
    {
        // When the status can't be had, the tabs keep showing what was last known.
        if (!known || !Exists)
            return;
        TabSocial.UpdateFriendStatus();
        TabFriend.UpdateFriendStatus();
        FriendSearch.Refresh();
    }

    void RefreshFacebookLogin()
    {
        TabSocial.Cards.RefreshFacebookLogin();
        TabFriend.Cards.RefreshFacebookLogin();
    }

    void ShowTitle() => Bars.Top.ShowTitle(true, true);
}
