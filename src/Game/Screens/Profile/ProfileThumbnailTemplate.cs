/*
 * Shows a player's picture with its frame, corner sign, tag, badge and online dot, built elsewhere
 * and passed in through the required properties. Setup stores whether the avatar is new, sets the
 * sprite, applies the type and wires the click. SetType derives the signs, frame colours and scale
 * from the type alone, apart from the new tag, which also needs the stored flag. The picture
 * itself can come later through the lazy image, and the badge and the online dot are switched
 * apart from the type.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Util.UI;
using SkiaSharp;

/// <summary>A player's picture, as every screen shows it.</summary>
public sealed class ProfileThumbnailTemplate : Component
{
    /// <summary>
    /// The scale of tiles that are unselected, locked or lead to the social network, so a usual one
    /// of 112 appears about 108.6 wide and the chosen one stands out.
    /// </summary>
    const float Smaller = 0.97f;

    public enum ThumbnailType
    {
        Default,

        /// <summary>The player's own one, which leads to others.</summary>
        Edit,
        Selected,
        Unselected,

        /// <summary>Earned on the way.</summary>
        Locked,

        /// <summary>Paid with coins.</summary>
        LockedCoin,

        /// <summary>Leads to the social network.</summary>
        Facebook,
    }

    public enum StatusType
    {
        None,
        Online,
        Offline,
    }

    public required Group CanvasGroup { get; init; }

    public required Button ButtonComponent { get; init; }

    public required Picture UserImage { get; init; }

    public required LazyCacheImage LazyImage { get; init; }

    /// <summary>The frame of the picture, this wide.</summary>
    public required Box Ring { get; init; }

    /// <summary>
    /// Gives both the spread of the frame and the drop of its lip, so a wider ring also gets a
    /// deeper lip.
    /// </summary>
    public required float RingWidth { get; init; }

    public required Element CheckIcon { get; init; }

    public required Element EditIcon { get; init; }

    public required Element LockIcon { get; init; }

    public required Element CoinIcon { get; init; }

    public required Element NewTag { get; init; }

    public required Element FacebookTag { get; init; }

    public required Element Notification { get; init; }

    public required Box OnlineStatus { get; init; }

    /// <summary>
    /// Changes through SetType, so that it stays in step with the signs and the frame.
    /// </summary>
    public ThumbnailType Type { get; private set; }

    /// <summary>The avatar in it has not been seen yet.</summary>
    public bool NewAvatar { get; private set; }

    /// <param name="userImage">Null leaves what is shown.</param>
    /// <param name="onClick">Null lets touches through.</param>
    public void Setup(ThumbnailType type, Sprite? userImage, Action? onClick, bool newAvatar)
    {
        // Must be stored before SetType, which reads it for the new tag. It is kept after that, so
        // a new tile that is selected and then left shows its tag again.
        NewAvatar = newAvatar;
        // Comes before SetType, so that the social icon of a Facebook tile wins over a sprite
        // passed in.
        UpdateUserImage(userImage);
        SetType(type);
        CanvasGroup.CatchesTouches = onClick is not null;
        ButtonComponent.OnClickCallback = onClick;
    }

    /// <summary>Shows a player, whose picture may come later.</summary>
    public void ShowPlayer(PlayerProfile player, ThumbnailType type, Action? onClick = null)
    {
        // Type and click are in place before the picture is asked for, so the thumbnail can be
        // used while the picture is still on its way.
        Setup(type, null, onClick, newAvatar: false);
        ShowPicture(player);
    }

    /// <summary>One that is there already stays.</summary>
    public void ShowPicture(PlayerProfile player) =>
        PlayerProfileService.GetProfileAvatarPictureInformations(player, (key, url, social) =>
            LazyLoadUserImage(key, url, social)
        );

    public void UpdateUserImage(Sprite? sprite)
    {
        if (sprite is not null)
            UserImage.Sprite = sprite;
    }

    public void SetType(ThumbnailType type)
    {
        Type = type;
        CheckIcon.Active = type == ThumbnailType.Selected;
        EditIcon.Active = type == ThumbnailType.Edit;
        LockIcon.Active = type == ThumbnailType.Locked;
        CoinIcon.Active = type == ThumbnailType.LockedCoin;
        // Needs both conditions: a new avatar that is locked shows its lock and no tag.
        NewTag.Active = type == ThumbnailType.Unselected && NewAvatar;
        FacebookTag.Active = type == ThumbnailType.Facebook;
        // Nothing here takes the icon away again. If such a tile gets another type later, its
        // caller has to set a picture too.
        if (type == ThumbnailType.Facebook)
            UserImage.Sprite = "icons/social";
        // The last case covers unselected, both locked types and Facebook, and a type added to the
        // enum would land there too.
        var (frame, lip) = type switch
        {
            ThumbnailType.Selected => (Colour.Yellow, Colour.LipYellow),
            ThumbnailType.Default or ThumbnailType.Edit => (Colour.Paper0, Colour.LipPaper),
            _ => (Colour.Lavender200, Colour.Lavender500),
        };
        Ring.Shadows = Frame(frame, lip);
        Element.Scale = new(type is ThumbnailType.Default or ThumbnailType.Edit or ThumbnailType.Selected ? 1 : Smaller);
    }

    /// <param name="imageKey">Of an avatar, or the player's id in the social network.</param>
    public void LazyLoadUserImage(
        string imageKey,
        string imageUrl,
        bool facebookAvatar,
        bool animated = true,
        Action<string>? errorCallback = null
    ) =>
        LazyImage.Prepare(
            imageKey,
            imageUrl,
            errorCallback,
            null,
            animated,
            enableImageOnLoad: true,
            disableImageOnFail: false,
            facebookAvatar
        );

    public void ToggleNotificationStatus(bool visible) => Notification.Active = visible;

    public void SetOnlineStatus(StatusType status)
    {
        // With None the dot is hidden, so the offline colour that the next line then gives it
        // isn't seen.
        OnlineStatus.Element.Active = status != StatusType.None;
        OnlineStatus.Fill = status == StatusType.Online ? Colour.Online : Colour.Offline;
    }

    /// <summary>
    /// The first shadow spreads evenly around the picture, and the second has the same spread but
    /// is moved down by the ring's width. With a width of 6, the lip shows 6 below the frame.
    /// </summary>
    Shadow[] Frame(SKColor colour, SKColor lip) => [new(0, 0, 0, RingWidth, colour), new(0, RingWidth, 0, RingWidth, lip)];
}
