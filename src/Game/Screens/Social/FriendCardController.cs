/*
 * Binds a friend's profile to a card on which a tap anywhere opens the profile, while the button
 * offers a match or a notice.
 */
namespace Quorvel.Pelliwick.Controller.Social;

using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>A friend on a card, beside other friends.</summary>
public sealed class FriendCardController : PlayerView
{
    public required Button WholeAreaButton { get; init; }

    public void Init(PlayerProfile profile, Action<Guid> onViewProfile, Action<Guid>? onClickGoToMatch)
    {
        (Origin, OnClickGoToMatch, Element.Scale) = ("mini_friend_list", onClickGoToMatch, Vector2.One);
        Show(profile, onClick: null);
        WholeAreaButton.OnClickCallback = () =>
        {
            // The list hears the id before the profile opens, so it knows which card to return to.
            onViewProfile(profile.Id);
            OpenProfile();
        };
    }

    protected override void ShowPlayer(PlayerProfile player)
    {
        base.ShowPlayer(player);
        OfferMatch(Preset.DismissalSmall);
    }
}
