/*
 * Runs the screen where the player edits name and avatar. Created reads the local profile, fills
 * the name field and builds one tile for each avatar, plus one for the social network where it
 * applies. Clicks on tiles only move SelectedAvatarGuid and the marks, or open the unlocking of a
 * blocked avatar. OnConfirmClick checks the name, works out what differs from the profile and
 * sends it, with an overlay up until the answer. Success leads back to the profile, while failure
 * leaves the screen as it is.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using ThumbnailType = Quorvel.Pelliwick.Controller.Modal.ProfileThumbnailTemplate.ThumbnailType;

/// <summary>Lets the player choose a name and a picture. Nothing counts before it is saved.</summary>
public sealed class ProfileUpdateModalController : ModalMenuContentController
{
    /// <summary>
    /// Names the overlay, so that Hide takes away the same one that Show put up.
    /// </summary>
    const string Owner = "EditProfile";

    /// <summary>Stands for the picture in the social network.</summary>
    static readonly Guid SocialPicture = Guid.NewGuid();

    /// <summary>
    /// Keyed by avatar id, with the social picture under SocialPicture. The login tile isn't in
    /// here, as it can't be selected.
    /// </summary>
    readonly Dictionary<Guid, ProfileThumbnailTemplate> tiles = [];
    /// <summary>
    /// Without a local profile an empty one takes its place, so the code below needs no null checks
    /// on it.
    /// </summary>
    readonly MyProfile profile = PlayerProfileService.GetMyLocalProfile() ?? new();

    public required GridLayout AvatarList { get; init; }

    public required DefaultButtonTemplate ConfirmButton { get; init; }

    public required Element UpdateUserNameArea { get; init; }

    public required Field UserNameInputField { get; init; }

    public Guid SelectedAvatarGuid { get; private set; }

    public override void OnBackFromTemplate(Action<bool> callback)
    {
        ShowProfile();
        callback(false);
    }

    protected override void Created()
    {
        var connected = FacebookService.IsLoggedIn;
        // A hidden social profile gets no tile of its own, so the selection then falls back to the
        // current avatar even if the social picture is in use.
        SelectedAvatarGuid = profile is { UseFacebookAvatar: true, HideFacebookProfile: false }
            ? SocialPicture
            : profile.CurrentAvatar;
        // A name in the social network takes the place of the one in the game.
        UpdateUserNameArea.Active = !connected || profile.HideFacebookProfile || string.IsNullOrEmpty(profile.FacebookName);
        UserNameInputField.Text = profile.Username ?? "";
        // What nobody sees makes no name.
        UserNameInputField.Allows = static sign =>
            char.GetUnicodeCategory(sign)
                is not (UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);
        // A blank name is put back to the saved one when the player leaves the field.
        UserNameInputField.Deselected += () =>
        {
            if (string.IsNullOrWhiteSpace(UserNameInputField.Text))
                UserNameInputField.Text = profile.Username ?? "";
        };
        // There are three cases: not connected shows the login tile, connected shows the social
        // picture, and connected but hidden shows neither. This runs before the avatars, so that
        // the tile comes first in the list.
        if (!connected)
            AddTile(ThumbnailType.Facebook, OnClickFacebookLogin, false);
        else if (!profile.HideFacebookProfile)
            AddSocialPicture();
        var avatars = PlayerProfileService.GetLocalAvatars(true);
        foreach (
            var avatar in avatars
                .OrderBy(static avatar => avatar.UnlockMethod)
                .ThenBy(static avatar => avatar.ProgressUnlockWorldNumber)
                .ThenBy(static avatar => avatar.ProgressUnlockGroupIndex)
        )
            AddAvatar(avatar);
        // Has to come after the tiles are made, since AddAvatar reads the flag that this clears.
        // Done earlier, no tile would get its new tag.
        ForgetNews(avatars);
        ConfirmButton.Setup(
            Preset.MainActionSmall,
            Localizable.GetTranslation("modal_profile_update_confirm_button"),
            OnConfirmClick
        );
        AnalyticsService.PlayerProfileEdit();
    }

    void AddSocialPicture()
    {
        var tile = AddTile(
            SelectedAvatarGuid == SocialPicture ? ThumbnailType.Selected : ThumbnailType.Unselected,
            () => Select(SocialPicture),
            false
        );
        // The player's id in the social network is the key, and no address is given.
        tile.LazyLoadUserImage(profile.FacebookId ?? "", "", facebookAvatar: true);
        tiles.Add(SocialPicture, tile);
    }

    void AddAvatar(Avatar avatar)
    {
        // The order of the tests matters. The selected avatar shows as selected before anything
        // asks whether it is blocked, and how it is unlocked counts only for blocked ones.
        var type =
            avatar.Id == SelectedAvatarGuid ? ThumbnailType.Selected
            : !PlayerProfileService.IsAvatarBlocked(avatar) ? ThumbnailType.Unselected
            : avatar.UnlockMethodEnum == AvatarUnlockMethod.TOKENS ? ThumbnailType.LockedCoin
            : ThumbnailType.Locked;
        var tile = AddTile(type, () => OnAvatarClick(avatar), avatar.New);
        tile.LazyLoadUserImage($"{avatar.Id}", PlayerProfileService.GetAvatarUrl(avatar.Id), facebookAvatar: false);
        tiles.Add(avatar.Id, tile);
    }

    ProfileThumbnailTemplate AddTile(ThumbnailType type, Action onClick, bool news)
    {
        var tile = AvatarList.Element.Make(static () => ProfileTemplates.Thumbnail("Avatar", Place.Default));
        // The sprite is null because the picture is loaded into the tile afterwards by the caller.
        tile.Setup(type, null, onClick, news);
        return tile;
    }

    /// <summary>The player sees what is new this once.</summary>
    static void ForgetNews(List<Avatar> avatars)
    {
        // Only avatars that were new are written to the database. The tiles hold their own copy of
        // the flag, so the tags stay until the screen is built again.
        foreach (var avatar in avatars.Where(static avatar => avatar.New))
        {
            avatar.New = false;
            Database.Instance.Save(avatar);
        }
    }

    void OnAvatarClick(Avatar avatar)
    {
        if (avatar.Id == SelectedAvatarGuid)
            return;
        // A blocked avatar isn't selected here. Select goes along as a callback to the screen that
        // unlocks it.
        if (PlayerProfileService.IsAvatarBlocked(avatar))
            ModalUnlockPlayerAvatarContentController.Open(avatar, () => Select(avatar.Id), GoToShop);
        else
            Select(avatar.Id);
    }

    void Select(Guid avatar)
    {
        // The selected avatar may have no tile, for example when it isn't among the local avatars,
        // so this lookup must not throw. Unmarking comes before marking, so a second click on the
        // social picture ends with it still selected.
        if (tiles.TryGetValue(SelectedAvatarGuid, out var before))
            before.SetType(ThumbnailType.Unselected);
        SelectedAvatarGuid = avatar;
        // Throws if the avatar has no tile, so Select may be called only with an id that is in
        // tiles.
        tiles[avatar].SetType(ThumbnailType.Selected);
    }

    void GoToShop()
    {
        // The menu closes before the shop opens. A way to the shop given from outside goes before
        // the general one.
        ModalMenu?.Hide();
        if (OnClickShop is not null)
            OnClickShop();
        else
            ModalMenuManager.Instance.LoadShop();
    }

    void OnConfirmClick()
    {
        var (typed, rules, frame) = (
            UserNameInputField.Text,
            PlayerProfileService.GetPlayerProfileConfig(),
            UserNameInputField.Element.Get<FieldFrame>()!
        );
        // A blank name passes, as it means that the name stays. With limits of 3 and 12, for
        // example, 2 or 13 characters stop here with the error in the field, and nothing is sent.
        if (!string.IsNullOrWhiteSpace(typed) && (typed.Length < rules.MinUsernameChars || typed.Length > rules.MaxUsernameChars))
        {
            frame.Error = string.Format(
                CultureInfo.InvariantCulture,
                Localizable.GetTranslation("modal_profile_update_username_min_chars"),
                rules.MinUsernameChars,
                rules.MaxUsernameChars
            );
            return;
        }
        frame.Error = null;
        // An empty string stands for no change of name, both in the call and in the check after
        // saving.
        var name = string.IsNullOrWhiteSpace(typed) || typed == profile.Username ? "" : typed;
        var social = SelectedAvatarGuid == SocialPicture;
        // If the social picture is involved before or after, switching to or from it is the
        // change, and keeping it is none. Otherwise the two avatar ids decide. It is worked out
        // before the call, so the callback compares with the profile as it was before saving.
        var changed =
            social || profile.UseFacebookAvatar
                ? social != profile.UseFacebookAvatar
                : SelectedAvatarGuid != profile.CurrentAvatar;
        OverlayController.Instance.Show(Owner);
        // SocialPicture is made anew on each run and means nothing outside this class, so an empty
        // id goes out with the social flag instead.
        PlayerProfileService.EditMyProfile(name, social ? Guid.Empty : SelectedAvatarGuid, social, null, null, saved =>
        {
            // Comes before the check, so that the overlay goes away on failure too.
            OverlayController.Instance.Hide(Owner);
            if (!saved)
            {
                // The screen stays open with the typed name and the selection, so the player can
                // confirm again.
                AlertModalManager.Instance.ShowNoInternetModal(static () => { }, errorCode: ErrorCode.PROFILE_UPDATE_MODAL);
                return;
            }
            if (changed)
                AnalyticsService.AvatarChanged("update_profile", social);
            if (name != "")
                AnalyticsService.PlayerProfileEditUsername();
            GameManager.Instance.UpdateMenuTopProfileAvatar();
            ShowProfile();
        });
    }

    /// <summary>
    /// Loads this screen again after the login, so that the tiles and the name area are built for a
    /// connected player.
    /// </summary>
    void OnClickFacebookLogin() =>
        SocialLogin.Start(AnalyticsService.ThirdPartyLoginPlacement.ProfileUpdate, () =>
            ModalMenuManager.Instance.LoadProfileUpdate(OnClickShop)
        );

    void ShowProfile() => ModalMenuManager.Instance.LoadProfile(OnClickShop, onlyUpdateModalContent: true);
}
