/*
 * Feeds a horizontal strip of friend cards to a ListView as its adapter. Setup replaces the data
 * and either refreshes or rebinds the list; Bind hands each card a callback that notes whose
 * profile was opened, and the next Setup scrolls back to that friend.
 */
namespace Quorvel.Pelliwick.Controller.Social;

using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>The friends on cards side by side, and the way to the list of them all.</summary>
public sealed class SocialMiniFriendsListController : Component, IListAdapter
{
    List<PlayerProfile> friends = [];
    Action<Guid>? onClickGoToMatch;

    /// <summary>Whose profile was opened last: the list comes back to that card.</summary>
    Guid viewed;

    public required ListView MiniFriendsList { get; init; }

    public required DefaultButtonTemplate MoreFriendsButton { get; init; }

    int IListAdapter.Count => friends.Count;

    /// <summary>Without friends the list disappears.</summary>
    public void Setup(List<PlayerProfile> friends, Action onClickMoreFriends, Action<Guid> onClickGoToMatch)
    {
        // Compared before the field is overwritten. Order counts too: A, B followed by B, A is a
        // different list, so the adapter is set again instead of only refreshing.
        var same = friends.Select(static friend => friend.Id).SequenceEqual(this.friends.Select(static friend => friend.Id));
        (this.friends, this.onClickGoToMatch) = (friends, onClickGoToMatch);
        Element.Active = friends.Count > 0;
        MoreFriendsButton.Setup(
            Preset.DismissalSmall,
            Localizable.GetTranslation("social_mini_friends_list_button"),
            onClickMoreFriends
        );
        if (same)
            MiniFriendsList.Refresh();
        else
            MiniFriendsList.Adapter = this;
        // A friend who has left the list gives index -1, which becomes 0, the first card.
        if (viewed != Guid.Empty)
            MiniFriendsList.ScrollTo(Math.Max(0, friends.FindIndex(friend => friend.Id == viewed)));
        // Cleared so that later updates don't scroll the list again.
        viewed = Guid.Empty;
    }

    public void Refresh() => MiniFriendsList.Refresh();

    Element IListAdapter.Create() => SocialTemplates.FriendCard();

    void IListAdapter.Bind(Element row, int index) =>
        row.Get<FriendCardController>()!.Init(friends[index], id => viewed = id, onClickGoToMatch);

    void IListAdapter.Refresh(Element row, int index) => row.Get<FriendCardController>()!.Refresh();
}
