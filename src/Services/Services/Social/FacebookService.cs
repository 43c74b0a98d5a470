namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Player = Quorvel.Pelliwick.Domain.Player;

/// <summary>The player in the social network.</summary>
public abstract partial class FacebookService : BaseService
{
    const string AskForMe = "/me?fields=id,first_name,last_name,picture.width(200).height(200)";
    const string AskForFriends = "me/friends?fields=name,installed,picture&limit=500";

    static readonly string[] Permissions = ["public_profile", "user_friends"];

    static readonly Kept<ISocialNetwork> network = new();
    static readonly Kept<bool> appHiddenByFacebook = new();

    public delegate void FacebookLoginDelegate(bool success, bool cancelled, string? errorMessage);

    public delegate void FacebookUserDelegate(bool success, FacebookUser? user);

    public delegate void FacebookPictureDelegate(bool success, Uri? pictureUri);

    public delegate void FacebookFriendsDelegate(List<object?>? friends, string? error);

    public static ref ISocialNetwork Network => ref network.Value;

    /// <summary>A window of the social network lies over the game.</summary>
    public static bool AppHiddenByFacebook => appHiddenByFacebook.Value;

    public static bool IsInitialized => Network.IsInitialized;

    public static bool IsLoggedIn => Network.IsLoggedIn;

    public static void Initialize(Action? onInitComplete = null) =>
        Network.Initialize(() =>
        {
            if (IsInitialized)
                Network.ActivateApp();
            if (PlayerService.GetPlayer() is not null)
                onInitComplete?.Invoke();
        });

    /// <summary>
    /// Logs in there and then here. When that brings another account, the game restarts with it or the player is asked.
    /// </summary>
    public static void Login(FacebookLoginDelegate? onLogin, PlayerService.OnPlayerLoginConflict onPlayerLoginConflictCallback)
    {
        appHiddenByFacebook.Value = true;
        Network.LogIn(Permissions, login =>
        {
            appHiddenByFacebook.Value = false;
            if (login is { AccessToken: null, AuthToken: null })
            {
                Fail(login.Error);
                return;
            }
            GetUserData(
                (success, _) =>
                {
                    AnalyticsService.CrashlyticsLog(
                        "[FacebookService] Login " + (success ? "Success" : "Fail. Error: " + login.Error)
                    );
                    if (success)
                        PlayerService.Login(
                            login.AccessToken ?? "",
                            login.AuthToken ?? "",
                            LoggedIn,
                            onPlayerLoginConflictCallback
                        );
                    else
                        Fail(login.Error);
                }
            );

            void LoggedIn(Player? player, bool newPlayer, Response? response)
            {
                if (player is null)
                {
                    Fail(response?.Message);
                    return;
                }
                if (newPlayer)
                {
                    AnalyticsService.AvatarChanged("automatic", true);
                    Root.Restart();
                }
                else
                {
                    onLogin?.Invoke(true, false, login.Error);
                }
            }

            void Fail(string? error) => onLogin?.Invoke(false, login.Cancelled, error);
        });
    }

    public static void Logout(Action<bool>? callback, bool restart)
    {
        AnalyticsService.CrashlyticsLog("[FACEBOOK] Logout");
        Network.LogOut();
        PlayerService.LogoutLocalFacebook();
        callback?.Invoke(true);
        if (restart)
            Root.Restart();
    }

    public static FacebookUser? GetLocalUser()
    {
        using var session = new Session();
        return new FacebookUserRepository(session).Get();
    }

    /// <summary>Asks who the player is there, and remembers it.</summary>
    public static void GetUserData(FacebookUserDelegate? onUserDataRetrieved)
    {
        if (!IsLoggedIn)
        {
            onUserDataRetrieved?.Invoke(false, null);
            return;
        }
        Network.Ask(AskForMe, result =>
        {
            if (result.Error?.StartsWith("Could not resolve host", StringComparison.Ordinal) == true)
                Root.ShowNoInternet(ErrorCode.SERVICE_FACEBOOK_GETUSERDATA_RESOLVEHOST);
            var user = Read(result, static records => new FacebookUser
            {
                Id = records["id"].AsText(),
                FirstName = records["first_name"].AsText(),
                LastName = records["last_name"].AsText(),
                ProfilePictureUrl = UrlIn(records["picture"].AsObject()),
            });
            if (user is not null)
                Database.Instance.Save(user);
            onUserDataRetrieved?.Invoke(user is not null, user);
        });
    }

    public static void GetUserPicture(string facebookId, FacebookPictureDelegate? onPictureRetrieved, int width, int height) =>
        Network.Ask(
            string.Create(CultureInfo.InvariantCulture, $"/{facebookId}/picture?width={width}&height={height}&redirect=false"),
            result =>
            {
                var address = Read(result, static records => new Uri(UrlIn(records)));
                onPictureRetrieved?.Invoke(address is not null, address);
            }
        );

    /// <summary>Tells of those friends alone who play too.</summary>
    public static void GetUserFriends(FacebookFriendsDelegate? onFriendsRetrieved) => Network.Ask(AskForFriends, result =>
        {
            if (result.Error is { } error)
                onFriendsRetrieved?.Invoke(null, error);
            else
                onFriendsRetrieved?.Invoke(result.Records?.GetValueOrDefault("data") as List<object?>, null);
        });

    public static void ShowLinkShare(
        Uri contentUrl,
        string contentTitle,
        string contentDescription,
        Uri? photoUrl,
        Action<bool>? callback
    )
    {
        appHiddenByFacebook.Value = true;
        Network.ShareLink(contentUrl, contentTitle, contentDescription, photoUrl, shared =>
        {
            appHiddenByFacebook.Value = false;
            callback?.Invoke(shared);
        });
    }

    static string UrlIn(Dictionary<string, object?> picture) => picture["data"].AsObject()["url"].AsText();

    /// <summary>Null for any answer that says no, or something else than was asked.</summary>
    static T? Read<T>(GraphResult result, Func<Dictionary<string, object?>, T> read)
        where T : class
    {
        if (
            result is { Cancelled: false, Records: { } records }
            && string.IsNullOrEmpty(result.Error)
            && !records.ContainsKey("error")
        )
        {
            T? answer = null;
            ServiceResponseHelper.TryTake(nameof(FacebookService), () => answer = read(records));
            return answer;
        }
        AnalyticsService.CrashlyticsLog("[FacebookService] no answer, error: " + result.Error);
        return null;
    }
}
