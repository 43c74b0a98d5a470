/*
 * Shows a player as a row whose button depends on the origin: a search result who isn't a friend
 * yet can be added, anyone else can be played with or notified. Setup stores the origin and
 * callbacks, then ShowPlayer picks the button, and runs again on each refresh and after a friend
 * is added.
 */
namespace Quorvel.Pelliwick.Controller.Social;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>A player in a list: a friend to play with, or somebody who could become one.</summary>
public sealed class ProfileListItemController : PlayerView
{
    public const string RecentMatches = "recent_matches",
        FriendList = "friend_list",
        FriendSearch = "friend_search";

    const string Owner = "ProfileListItem";

    Action? onAddFriend;
    bool mutualAddFriend;

    public required Box Background { get; init; }

    /// <param name="mutualAddFriend">The player who is added gets a friend too.</param>
    public void Setup(
        PlayerProfile player,
        string origin,
        Action<Guid>? onClickGoToMatch,
        Action? onAddFriend,
        bool mutualAddFriend
    )
    {
        (Origin, OnClickGoToMatch, this.onAddFriend, this.mutualAddFriend) = (
            origin,
            onClickGoToMatch,
            onAddFriend,
            mutualAddFriend
        );
        // Origin must be set by now, because IsMyself compares it. The player's own row gets no
        // tap on the picture.
        Show(player, IsMyself(player) ? null : OpenProfile);
    }

    protected override void ShowPlayer(PlayerProfile player)
    {
        base.ShowPlayer(player);
        DefaultButton.Element.Active = !IsMyself(player);
        // Friendship is asked for on each showing, so a search result changes from adding to
        // playing once the service counts the player as a friend.
        if (Origin != FriendSearch || PlayerProfileService.IsPlayerFriend(player.Id))
            OfferMatch(Preset.FacebookOnlySmall);
        else
            DefaultButton.Setup(Preset.MainActionSmall, Localizable.GetTranslation("friend_add"), AddFriend);
    }

    /// <summary>Only the search finds the player himself.</summary>
    bool IsMyself(PlayerProfile player) => Origin == FriendSearch && PlayerProfileService.GetMyLocalProfile()?.Id == player.Id;

    void AddFriend()
    {
        OverlayController.Instance.Show(Owner);
        PlayerProfileService.AddFriend(Player.Id, mutualAddFriend, (added, friend) =>
        {
            OverlayController.Instance.Hide(Owner);
            if (!added)
            {
                AlertModalManager.Instance.ShowNoInternetModal(static () => { }, null, ErrorCode.PROFILE_ADD_FRIEND);
                return;
            }
            // The callback and the event come before the Exists check: the friend was added even
            // if this row is gone by now, and the lists still need to know.
            onAddFriend?.Invoke();
            AnalyticsService.AddFriend(Origin);
            if (Exists)
                ShowPlayer(friend!);
        });
    }
}
