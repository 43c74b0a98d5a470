/*
 * Loads, stores and edits the player's own profile, and looks up those of other players. Reads
 * come from the local database, while RefreshMyProfile and EditMyProfile send a form and let
 * TakeMine store the profile that comes back. Profiles of others are saved as they are fetched,
 * and GetPlayerProfile and GetProfilesFromIds find them there later. Requests need a current
 * player; without one the callback, if given, reports failure at once.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;

/// <summary>How players show themselves to each other.</summary>
public abstract partial class PlayerProfileService : BaseService
{
    const string PROFILECONTROLLER = "Profile";
    const string ACTION_MYPROFILE = PROFILECONTROLLER + "/Me";
    const string ACTION_GET = PROFILECONTROLLER + "/Get";
    const string ACTION_UPDATE_PROFILE = PROFILECONTROLLER + "/Edit";

    public static bool CheckMyLocalProfile() => GetMyLocalProfile() is not null;

    public static MyProfile? GetMyLocalProfile()
    {
        using var session = new Session();
        return new MyProfileRepository(session).GetPrivateProfile();
    }

    /// <summary>
    /// Passing null leaves the login state out of the request, so the server is told neither yes
    /// nor no.
    /// </summary>
    public static void CreateMyProfile(Action<bool, Response?>? callback) => RefreshMyProfile(null, false, callback);

    public static void RefreshMyProfile(bool? isLoggedInFacebook, bool sendAccessToken, Action<bool, Response?>? callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        // Three cases: null sends nothing, true sends "True" and false sends "False".
        if (isLoggedInFacebook is { } loggedIn)
            form.AddField("isLoggedInFacebook", loggedIn.ToString());
        // The token goes along when the caller asks for it, the login state is true and a token is
        // stored. If one of these fails, the request is still sent, without the token.
        if (isLoggedInFacebook == true && sendAccessToken && UserDefaultsService.GetFacebookAt() is { Length: > 0 } accessToken)
            form.AddField("fbAccessToken", accessToken);
        Fetch(ACTION_MYPROFILE, form, TakeMine, callback);
    }

    public static void RefreshPlayerWinStreaks(IPlayerStats stats)
    {
        if (GetMyLocalProfile() is not { } profile)
            return;
        // Saved locally without a request here, and skipped when there is no local profile yet.
        profile.UpdateWinStreaks(stats);
        Database.Instance.Save(profile);
    }

    /// <summary>
    /// Changes what is given, and leaves the rest. An avatar takes the place of the picture from the social network.
    /// </summary>
    public static void EditMyProfile(
        string? username,
        Guid avatarId,
        bool? useFacebookAvatar,
        bool? hideFacebookInfo,
        bool? showOnlineStatus,
        Action<bool>? callback
    )
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false);
            return;
        }
        var form = PlayerService.FormOf(player);
        if (!string.IsNullOrEmpty(username))
            form.AddField("Username", username);
        if (useFacebookAvatar is { } social)
            form.AddField("UseFacebookAvatar", social.ToString());
        // Guid.Empty means that the avatar is not to be changed. A real id also switches the
        // social picture off, or it would go on covering the new avatar.
        if (avatarId != Guid.Empty)
        {
            form.AddField("avatar", avatarId);
            form.AddField("UseFacebookAvatar", "false");
        }
        if (hideFacebookInfo is { } hide)
            form.AddField("Anonymous", hide.ToString());
        if (showOnlineStatus is { } show)
            form.AddField("ShowOnlineStatus", show.ToString());
        // The answer is taken over as the whole own profile, so the local copy changes after the
        // server has replied and not when the form is sent.
        Fetch(ACTION_UPDATE_PROFILE, form, TakeMine, (ok, _) => callback?.Invoke(ok));
    }

    public static PlayerProfileConfig GetPlayerProfileConfig()
    {
        using var session = new Session();
        // Gives a fresh config while none is stored, so the result is never null.
        return new PlayerProfileConfigRepository(session).GetPlayerProfileConfig() ?? new();
    }

    /// <summary>The profile of a player whom this one has met.</summary>
    public static PlayerProfile? GetPlayerProfile(Guid playerId)
    {
        using var session = new Session();
        return new PlayerProfileRepository(session).GetPlayerProfile(playerId);
    }

    /// <summary>
    /// Looks the ids up one by one and keeps their order, which the list of recent opponents relies
    /// on. Ids without a stored profile are left out: for A, X and B with X unknown, the result is
    /// A and B.
    /// </summary>
    public static List<PlayerProfile> GetProfilesFromIds(List<Guid> ids) =>
        [.. ids.Select(GetPlayerProfile).OfType<PlayerProfile>()];

    /// <summary>Finds a player by one of the three.</summary>
    public static void GetPublicProfileFromBackend(
        Guid playerId,
        string? facebookId,
        string? code,
        Action<bool, PlayerProfile?>? callback
    )
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        // Identifiers that are empty are left out, so the server sees those that the caller really
        // gave.
        if (playerId != Guid.Empty)
            form.AddField("playerId", playerId);
        if (!string.IsNullOrEmpty(facebookId))
            form.AddField("facebookId", facebookId);
        if (!string.IsNullOrEmpty(code))
            form.AddField("code", code);
        PlayerProfile? found = null;
        Fetch(
            ACTION_GET,
            form,
            response =>
            {
                var profile = new PlayerProfile(ParseRecord(response, 0)!);
                Database.Instance.Save(profile);
                // Set after the save, so a profile handed to the caller can also be found by
                // GetPlayerProfile.
                found = profile;
            },
            (ok, _) => callback?.Invoke(ok, found)
        );
    }

    static void TakeMine(Response response)
    {
        var profile = new MyProfile(ParseRecord(response, 0)!);
        // The stored profile must be read before ReplaceAll puts the new one in its place, since
        // UpdateLocalInfo gets what is known locally from it.
        profile.UpdateLocalInfo(GetMyLocalProfile());
        using var session = new Session();
        session.ReplaceAll([profile]);
    }
}
