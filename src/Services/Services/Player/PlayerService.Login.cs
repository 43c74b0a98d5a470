/*
 * Sends each kind of login through one request and settles what its answer means for the player
 * stored here. If the server finds a different account than the stored one, the caller gets a
 * conflict and nothing is saved; otherwise LoginFlow stores the player, informs the analytics and
 * reports the result. LoginFlow can also be given a different old player, and then clears that
 * player's data through SwitchAccount. The saved-games methods first ask SocialService for a
 * backup and then choose which login to make. A conflict ends in onConflict instead of the result
 * callback, so callers must handle both.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Player = Quorvel.Pelliwick.Domain.Player;

// How the player comes to an account: a new one, the last one of this device, or one that another login knows.
public abstract partial class PlayerService
{
    /// <param name="player">Null when it failed.</param>
    /// <param name="newPlayer">The device had another player before, or none.</param>
    public delegate void OnPlayerLoginResult(Player? player, bool newPlayer, Response? response);

    /// <summary>The login leads to another account than the device's. Nothing has changed yet: the player chooses.</summary>
    public delegate void OnPlayerLoginConflict(PlayerConflict playerLoginConflictResponse);

    /// <summary>With the social network, where the player is logged in there, else without anything.</summary>
    public static void Login(
        string facebookAccessToken,
        string facebookAuthToken,
        OnPlayerLoginResult onResult,
        OnPlayerLoginConflict onConflict
    )
    {
        // The stored token is used only when both arguments are empty. Calling with two empty
        // strings therefore still becomes a FACEBOOK login if a token was kept, and a DEFAULT one
        // if not.
        if (facebookAccessToken == "" && facebookAuthToken == "")
            facebookAccessToken = UserDefaultsService.GetFacebookAt() ?? "";
        var type = facebookAccessToken == "" && facebookAuthToken == "" ? LoginType.DEFAULT : LoginType.FACEBOOK;
        Login(type, onResult, onConflict, facebookAccessToken, facebookAuthToken);
    }

    public static void Login(Guid recoveryToken, OnPlayerLoginResult onResult, OnPlayerLoginConflict onConflict) =>
        Login(LoginType.GOOGLE, onResult, onConflict, recoveryToken: recoveryToken);

    public static void LoginWithAppleSigninId(
        string appleUserToken,
        OnPlayerLoginResult onResult,
        OnPlayerLoginConflict onConflict
    ) => Login(LoginType.APPLE_SIGN_IN, onResult, onConflict, appleUserToken: appleUserToken);

    /// <summary>
    /// The shorter overloads end here, each filling in only the credential of its own type. The
    /// others keep their defaults.
    /// </summary>
    public static void Login(
        LoginType type,
        OnPlayerLoginResult onResult,
        OnPlayerLoginConflict onConflict,
        string facebookAccessToken = "",
        string facebookAuthToken = "",
        Guid recoveryToken = default,
        string appleUserToken = ""
    )
    {
        AnalyticsService.CrashlyticsLog("[LOGIN] Login - Request");
        var device = GetDevice();
        var form = new Util.Http.WebForm();
        form.AddField("fbAccessToken", facebookAccessToken);
        form.AddField("fbAuthToken", facebookAuthToken);
        form.AddField("deviceId", device.Id);
        form.AddField("pushId", device.PushId);
        form.AddField("firebasePushId", device.BackendPushId);
        form.AddField("country", CountryService.GetCountry()?.CountryCode);
        form.AddField("appsflyerId", device.AttributionId);
        form.AddField("deviceModel", DeviceInfo.GetDeviceModel());
        form.AddField("osVersion", DeviceInfo.GetOSVersion());
        form.AddField("recoveryGuid", recoveryToken);
        form.AddClock();
        if (!string.IsNullOrWhiteSpace(appleUserToken))
            form.AddField("appleIdToken", appleUserToken);
        // Read before the request and kept for the answer: the server learns which account and
        // language are in use here, and the handler compares its answer with this same player.
        var oldPlayer = GetPlayer();
        if (oldPlayer is not null)
        {
            form.AddField("tokenAtual", oldPlayer.Token);
            form.AddField("langAtual", LanguageService.GetLanguage()!.Id);
        }

        // Filled by the answer handler and read by the completion handler, which relies on the
        // first having run whenever ok is true.
        Player? player = null;
        PlayerConflict? conflict = null;
        Fetch(
            CONTROLLER + "/login",
            form,
            response =>
            {
                var record = ParseRecord(response, 0)!;
                var found = new Player(record);
                // Only a stored player with a different id makes a conflict. With A stored,
                // finding A again or having nobody stored goes on to LoginFlow, while finding B
                // builds the conflict with both players and the login's type and token.
                if (oldPlayer is not null && oldPlayer.Id != found.Id)
                    conflict = new(
                        oldPlayer,
                        found,
                        new(record["PlayerConflict"].AsObject()),
                        new(record["NewPlayerConflict"].AsObject()),
                        facebookAccessToken,
                        type
                    );
                player = found;
            },
            (ok, response) =>
            {
                AnalyticsService.CrashlyticsLog("[LOGIN] Login - " + (ok ? "SUCCESS" : "FAILURE"));
                if (!ok)
                {
                    onResult(null, false, response);
                }
                else if (conflict is not null)
                {
                    // The overlay goes first, as the player now has a choice to make. onResult is
                    // not called on this path.
                    Root.HideOverlay();
                    onConflict(conflict);
                }
                else
                {
                    LoginFlow(facebookAccessToken, oldPlayer, player!, onResult);
                }
            }
        );
    }

    /// <summary>Lets this player play here. What belonged to another one goes.</summary>
    public static void LoginFlow(string facebookAccessToken, Player? oldPlayer, Player player, OnPlayerLoginResult onResult)
    {
        // Replaces the stored token with the one of this login; the next Login without tokens
        // reads it.
        UserDefaultsService.SetFacebookAt(facebookAccessToken);
        // Also true when there was no old player, since a missing id differs from any real one.
        var newPlayer = oldPlayer?.Id != player.Id;
        // Has to be read before SetLoginOnce below. Read later it would be true even at the very
        // first login, which would then be reported as a recovery.
        var loggedInBefore = UserDefaultsService.DidLoginOnce();
        // Login itself comes here only with the same player or with none before, so this branch
        // serves callers that pass a different old player, such as after a conflict.
        if (oldPlayer is not null && newPlayer)
        {
            SwitchAccount(player);
        }
        else
        {
            // The session is closed before TellRecovery, which may start a request for Facebook
            // data.
            using (var session = new Session())
                session.ReplaceAll([player]);
            // No stored player although someone has logged in here before means that the local
            // data was lost and the server has given the account back.
            if (oldPlayer is null && loggedInBefore)
                TellRecovery(player);
        }

        if (newPlayer)
            ShareService.ClearAppInvite();
        UserDefaultsService.SetLoginOnce();
        AnalyticsService.SetPlayerId(player.Id);
        AnalyticsService.InitAppsFlyer(player.Id);
        AnalyticsService.DeviceAnalytics();
        // Reported for the first login on this installation only, and only while a secret message
        // puzzle is waiting.
        if (oldPlayer is null && !loggedInBefore && SecretMessageService.HasPendingSecretMessagePuzzle())
            AnalyticsService.EncodedMessageLogin();
        AdicionarPlayerIdNoHistorico(player.Id);
        AnalyticsService.CrashlyticsSetKey("FacebookLoggedIn", $"{player.IsFacebookConnected()}");
        AnalyticsService.CrashlyticsSetKey("FBIsLoggedIn", $"{FacebookService.IsLoggedIn}");
        ShareService.CheckAppInvite(consumeIfSuccess: false);
        // Needs the new player in the database, as it builds its request from GetPlayer; any
        // earlier it would send for the old player or not at all.
        SincronizarProgressoJogadaGuiada();
        // Comes last, so the caller finds the player stored and the old data cleared. A success
        // passes no response.
        onResult(player, newPlayer, null);
    }

    /// <summary>The first login of a new installation; the player's account may be among the saved games.</summary>
    /// <param name="callback">Gets success, and whether an account was brought back.</param>
    public static void FixLocalWithFirstLogin(Action<bool, bool, Response?> callback, OnPlayerLoginConflict onConflict) =>
        SocialService.Login(
            (result, backup) =>
            {
                AnalyticsService.CrashlyticsLog($"[PlayerService] SocialService-Login {result}");
                switch (result)
                {
                    case SocialLoginResult.CANCELLED:
                        // Without saved games the player gets an ordinary login, and no backup is
                        // attempted.
                        Login("", "", (player, _, response) => callback(player is not null, false, response), onConflict);
                        break;
                    case SocialLoginResult.NO_PLAYER_TO_SAVE:
                        // There is no backup yet, so the account is settled first and Save then
                        // writes one.
                        Login("", "", Save, onConflict);
                        break;
                    case SocialLoginResult.PLAYER_RETRIEVED:
                        // The backup's token selects the recovery login. The true says that a
                        // backup was found, even if the login with it then fails.
                        Login(backup!.Token, (player, _, response) => callback(player is not null, true, response), onConflict);
                        break;
                    // Any other result ends without a login and is reported as a failure with a
                    // default response.
                    default:
                        callback(false, false, Response.Default());
                        break;
                }

                void Save(Player? player, bool newPlayer, Response? response) =>
                    SocialService.SavePlayerBackup(saved =>
                    {
                        if (saved == SocialPlayerSaveResult.SAVED)
                            TellGamesAccount();
                        AnalyticsService.CrashlyticsLog($"[PlayerService] SocialService-SavePlayerBackup result: {saved}");
                        // Waits for the backup attempt but reports only the login: a backup that
                        // could not be saved does not turn success into failure.
                        callback(player is not null, false, response);
                    });
            },
            firstRun: true
        );

    /// <summary>Saves the account of players who came before there were saved games.</summary>
    public static void GooglePlaySignInParaUsuariosAntigos(Action callback, OnPlayerLoginConflict onConflict) =>
        SocialService.Login(
            (result, backup) =>
            {
                AnalyticsService.CrashlyticsLog($"[PlayerService] SocialService-Login {result}");
                // Only a backup of another account needs a login; one with the current token goes
                // straight to the callback. With no player stored, the tokens differ and the login
                // is made.
                if (result == SocialLoginResult.PLAYER_RETRIEVED && backup!.Token != GetPlayer()?.Token)
                {
                    // The callback learns only that the login has ended, not how. On a conflict it
                    // is not called at all.
                    Login(backup.Token, (_, _, _) => callback(), onConflict);
                    return;
                }
                if (result == SocialLoginResult.PLAYER_SAVED)
                    TellGamesAccount();
                callback();
            },
            firstRun: false
        );

    public static void LogoutLocalFacebook()
    {
        ChangePlayer(static player => player.FacebookLogout());
        DeleteAll<FacebookUser>();
    }

    /// <summary>Deletes the account at the server, then all that is here.</summary>
    public static void ErasePersonalData(Action<bool, Response?> callback)
    {
        // The local deletion hangs on the server's success, so a failed request leaves the data
        // and the player here, and the erasure can be asked for again.
        if (GetPlayer() is { } player)
            Fetch(CONTROLLER + "/ErasePersonalData", FormOf(player), static _ => DeleteThis(false), callback);
        else
            callback(false, null);
    }

    static void TellGamesAccount() =>
        AnalyticsService.ThirdPartySignIn(
            AnalyticsService.ThirdPartyLogin.GooglePlayGames,
            AnalyticsService.ThirdPartyLoginPlacement.Launch
        );

    /// <summary>The player was lost here, which should not happen.</summary>
    static void TellRecovery(Player player)
    {
        AnalyticsService.FirebaseCustomEvent(
            "progress_recover",
            new Dictionary<string, string> { ["fb_login"] = $"{player.IsFacebookConnected()}" }
        );
        AnalyticsService.CrashlyticsLog(
            $"[PlayerService] player id: {player.Id}, first run: {UserDefaultsService.IsFirstRun()}, "
                + $"last played: {UserDefaultsService.GetLastPlayedDate():dd/MM/yyyy}, last opened version: "
                + $"{UserDefaultsService.GetLastVersionOpened()}"
        );
        // Comes after the log lines above, so that they are already written when the report is
        // made.
        AnalyticsService.CrashlyticsCrash("progress_recover", "ProgressRecover", "");
        // The local Facebook user may have been lost together with the player. It is fetched again
        // only for a connected player with no id stored here.
        if (player.IsFacebookConnected() && string.IsNullOrEmpty(FacebookService.GetLocalUser()?.Id))
            FacebookService.GetUserData(null);
    }
}
