/*
 * Fills the social tab from what the scene controller passes in. Setup stores that controller
 * before anything else, because the buttons and both lists take their callbacks from it, then
 * switches the optional cards on or off and fills the lists. Later changes come through
 * UpdateFriendList for new data or UpdateFriendStatus for a mere refresh.
 */
namespace Quorvel.Pelliwick.Controller.Social;

using Quorvel.Pelliwick.Controller.Multiplayer;
using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>Everything that is more fun with others.</summary>
public sealed class TabSocialController : Component
{
    const int MostRecentMatches = 5;

    SocialSceneController screen = null!;

    public required MultiplayerModeCardController MultiplayerModeCard { get; init; }

    public required SocialMiniFriendsListController FriendList { get; init; }

    public required ProfileListController RecentMatches { get; init; }

    public required Element SecretMessageCard { get; init; }

    public required DefaultButtonTemplate SecretMessageButton { get; init; }

    public required CommunityCards Cards { get; init; }

    public void Setup(
        SocialSceneController screen,
        bool showMultiplayerFeatures,
        bool secretMessageActive,
        List<PlayerProfile> friends
    )
    {
        this.screen = screen;
        Cards.Setup(screen);
        SecretMessageCard.Active = secretMessageActive;
        SecretMessageButton.Setup(
            Preset.MainActionSmall,
            Localizable.GetTranslation("secret_message_puzzle_create_message_btn"),
            screen.OnClickCreateSecretMessage
        );
        MultiplayerModeCard.Element.Active = showMultiplayerFeatures;
        // The lambda captures nothing; the way it receives is appended to "tab_social" to tell the
        // starting points apart in the analytics.
        MultiplayerModeCard.Init(null, static way =>
            AnalyticsService.MultiplayerStartMatchmaking("random", "tab_social" + way, "versus")
        );
        // With multiplayer hidden, the recent matches are not even fetched and the list gets an
        // empty one.
        UpdateFriendList(friends, showMultiplayerFeatures ? PlayerProfileService.GetRecentMatchesProfiles() : []);
    }

    public void UpdateFriendList(List<PlayerProfile> friends, List<PlayerProfile> recentMatches)
    {
        FriendList.Setup(friends, screen.OnClickMoreFriends, screen.StartMultiplayerMatch);
        // The friends' tab passes its full count as the second argument, while this list passes
        // five. It also hands over a callback that updates the friend lists, where that tab passes
        // null.
        RecentMatches.Setup(
            recentMatches,
            MostRecentMatches,
            ProfileListItemController.RecentMatches,
            screen.StartMultiplayerMatch,
            Localizable.GetTranslation("social_item_divider_recent_matches"),
            screen.UpdateFriendLists
        );
    }

    public void UpdateFriendStatus()
    {
        RecentMatches.Refresh();
        FriendList.Refresh();
    }
}
