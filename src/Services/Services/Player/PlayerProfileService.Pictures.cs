/*
 * Chooses between a player's avatar and the social network picture, and either loads the image or
 * tells where it can be found. ShowsSocialPicture makes the choice for a given profile, while the
 * current player has a rule of its own. Avatars are loaded through LoadAvatar, pictures from the
 * social network through ProfilePicture. OnlyPicture adapts callers that want no error text.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;

// The pictures of players: an avatar, or the one that the player has in the social network.
public abstract partial class PlayerProfileService
{
    public static string GetAvatarUrl(Guid avatarId) => $"{SERVER}{AVATARCONTROLLER}/Get?id={avatarId}";

    public static string GetBackgroundUrl(int worldNumber) => $"{SERVER}{PROFILECONTROLLER}/Background?mundo={worldNumber}";

    public static void GetAvatarPicture(Guid avatarId, Action<Sprite?> callback)
    {
        if (avatarId == Guid.Empty)
            callback(null);
        else
            LoadAvatar(avatarId, OnlyPicture(callback));
    }

    public static void GetProfileBackgroundImage(int worldNumber, Action<Sprite?> callback)
    {
        // Worlds count from 1; for 0 or less the callback gets null and nothing is loaded. World 3
        // is loaded under the key profile_image_3.
        if (worldNumber < 1)
            callback(null);
        else
            ImageDownloadService.LoadImage($"profile_image_{worldNumber}", GetBackgroundUrl(worldNumber), OnlyPicture(callback));
    }

    public static void GetProfileAvatarImage(PlayerProfile? profile, Action<Sprite?, string?> callback)
    {
        if (profile is null)
            callback(null, "player profile cant be null");
        else if (ShowsSocialPicture(profile))
            ProfilePicture.ImageFor(profile.FacebookId!, callback);
        else
            LoadAvatar(profile.CurrentAvatar != Guid.Empty ? profile.CurrentAvatar : GetAvatarConfig().DefaultAvatarId, callback);
    }

    /// <summary>Tells the key of the picture, its address, and whether it is one of the social network.</summary>
    public static void GetProfileAvatarPictureInformations(PlayerProfile profile, Action<string, string, bool> callback) =>
        TellPicture(profile, ShowsSocialPicture(profile), callback);

    /// <summary>
    /// Here the login and the player's wish to hide the social profile decide, whereas
    /// ShowsSocialPicture asks for a FacebookId and knows neither. Without a local profile a new
    /// one stands in.
    /// </summary>
    public static void GetCurrentPlayerAvatarInformations(Action<string, string, bool> callback)
    {
        var profile = GetMyLocalProfile() ?? new();
        TellPicture(
            profile,
            FacebookService.IsLoggedIn && profile is { UseFacebookAvatar: true, HideFacebookProfile: false },
            callback
        );
    }

    public static void GetFacebookAvatar(Action<Sprite?> callback)
    {
        // Takes the id from the player, not from the profile, so the choice between avatar and
        // social picture plays no part.
        if (PlayerService.GetPlayer()?.FacebookId is { Length: > 0 } facebookId)
            ProfilePicture.ImageFor(facebookId, OnlyPicture(callback));
        else
            callback(null);
    }

    public static void GetLocalPlayerProfileInformations(Action<PlayerProfile?, Sprite?> callback)
    {
        var profile = GetMyLocalProfile();
        // A missing profile needs no check here: GetProfileAvatarImage answers null with an error,
        // and the callback gets null for both.
        GetProfileAvatarImage(profile, (picture, _) => callback(profile, picture));
    }

    /// <summary>An empty profile with the default avatar when the player cannot be found.</summary>
    public static void GetProfileInformations(Guid playerId, Action<PlayerProfile, Sprite?> callback) =>
        GetPublicProfileFromBackend(playerId, null, null, (_, found) =>
        {
            var profile = found ?? new();
            GetProfileAvatarImage(profile, (picture, _) => callback(profile, picture));
        });

    /// <summary>
    /// The length pattern also fails on null, which is why GetProfileAvatarImage may use FacebookId
    /// without a further check.
    /// </summary>
    static bool ShowsSocialPicture(PlayerProfile profile) => profile is { UseFacebookAvatar: true, FacebookId.Length: > 0 };

    static void TellPicture(PlayerProfile profile, bool social, Action<string, string, bool> callback)
    {
        if (social)
            callback(profile.FacebookId ?? "", "", true);
        else
            callback(profile.CurrentAvatar.ToString(), GetAvatarUrl(profile.CurrentAvatar), false);
    }

    /// <summary>
    /// The id serves as the key of the image, the same key that TellPicture hands out for an
    /// avatar.
    /// </summary>
    static void LoadAvatar(Guid id, Action<Sprite?, string?> callback) =>
        ImageDownloadService.LoadImage(id.ToString(), GetAvatarUrl(id), callback);

    /// <summary>
    /// Turns a failure into null: a picture is passed on when the error text is null or empty, and
    /// otherwise dropped.
    /// </summary>
    static Action<Sprite?, string?> OnlyPicture(Action<Sprite?> callback) =>
        (picture, error) => callback(string.IsNullOrEmpty(error) ? picture : null);
}
