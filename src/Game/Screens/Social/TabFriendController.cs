/*
 * Runs the friends' tab. Setup has to come first, since filling the list reads a callback from the
 * scene controller it stores. After that the list can be replaced, or just refreshed when only the
 * friends' status has changed.
 */
namespace Quorvel.Pelliwick.Controller.Social;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;

/// <summary>All friends, and how to find more.</summary>
public sealed class TabFriendController : Component
{
    const double ScrollTime = 0.5;

    SocialSceneController screen = null!;
    Tween? scrolling;

    public required ScrollView Scroll { get; init; }

    public required ProfileListController FriendList { get; init; }

    public required CommunityCards Cards { get; init; }

    public void Setup(SocialSceneController screen, List<PlayerProfile> friends)
    {
        this.screen = screen;
        Cards.Setup(screen);
        UpdateFriendList(friends);
    }

    public void UpdateFriendList(List<PlayerProfile> friends) =>
        FriendList.Setup(
            friends,
            friends.Count,
            ProfileListItemController.FriendList,
            screen.StartMultiplayerMatch,
            Localizable.GetTranslation("social_mini_friends_list_button"),
            null
        );

    public void UpdateFriendStatus() => FriendList.Refresh();

    /// <summary>Brings the friends to the top.</summary>
    public void ScrollToFriendList()
    {
        // The part of the content that does not fit the view. With nothing hidden there is nowhere
        // to scroll, and the division below would have no meaning.
        var hidden = Scroll.Content.Height - Scroll.Element.Height;
        if (hidden <= 0)
            return;
        Scroll.StopMovement();
        VfxUtils.KillTween(scrolling);
        // Distance from the content's top to the list's top edge. With Y -400, pivot 0.5 and
        // height 300 it is 250; if 1000 is hidden, the target is 0.75, where 1 is the top.
        var above = -FriendList.Element.Y - (1 - FriendList.Element.Pivot.Y) * FriendList.Element.Height;
        scrolling = this.Animate(
            () => Scroll.VerticalPosition,
            at => Scroll.VerticalPosition = at,
            System.Math.Clamp(1 - above / hidden, 0, 1),
            ScrollTime
        );
    }

    protected override void Destroyed() => VfxUtils.KillTween(scrolling);
}
