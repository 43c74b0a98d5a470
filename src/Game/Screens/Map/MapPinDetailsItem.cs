/*
 * Shows one person in the bubble over a pin. Init sets name and picture; a tap opens the player's
 * own profile, or a friend's if multiplayer features may be seen.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain;

/// <summary>One of those who stand at a pin.</summary>
public sealed class MapPinDetailsItem : Component
{
    PlayerProfile? profile;
    bool isPlayer;

    public required Button Button { get; init; }

    public required Picture UserImage { get; init; }

    public required Label FriendName { get; init; }

    public void Init(bool isPlayer, PlayerProfile? profile)
    {
        (this.isPlayer, this.profile) = (isPlayer, profile);
        FriendName.Text = isPlayer ? Localizable.GetTranslation("map_friends_bar_you") : profile?.CurrentName ?? "";
        PlayerProfileService.GetProfileAvatarImage(profile, (picture, _) =>
        {
            // The answer may come after the item is gone, or without a picture; then the earlier
            // sprite stays.
            if (Exists && picture is not null)
                UserImage.Sprite = picture;
        });
    }

    /// <summary>
    /// The handler reads the fields when tapped, so it can be attached before Init fills them.
    /// </summary>
    protected override void Created() => Button.OnClickCallback = OnClickFriendItem;

    void OnClickFriendItem()
    {
        if (isPlayer)
        {
            ModalMenuManager.Instance.LoadProfile(null, false);
            AnalyticsService.PlayerProfileOpened("map");
        }
        else if (profile is not null && MultiplayerService.CanSeeMultiplayerFeatures())
            AlertModalManager.Instance.ShowModalOtherPlayerProfile(profile, refreshInfoFromBackend: true);
    }
}
