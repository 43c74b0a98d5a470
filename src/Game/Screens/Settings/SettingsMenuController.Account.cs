/*
 * Fills the account section of the settings menu: picture and name, the Facebook and Google Play
 * buttons, and two switches for what others may see. AddAccount makes the rows and wires the
 * buttons, then SetupAccountArea writes the present state of the services into them. It runs again
 * after a Facebook login and after a saved profile edit, and needs both switch rows to exist. Slow
 * requests run behind an overlay, and their callbacks check Exists before they touch the menu,
 * which may have been closed by then.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Launch;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using static Quorvel.Pelliwick.Service.AnalyticsService;

// The player's picture and name, accounts elsewhere, and what others may see.
public sealed partial class SettingsMenuController
{
    /// <summary>
    /// The difficulty and locale settings show and hide their overlays under this key too, so a
    /// change here reaches them as well.
    /// </summary>
    const string Owner = "Settings";

    /// <summary>
    /// Null until AddAccount has run; SetupAccountArea and the change handlers use them without a
    /// check.
    /// </summary>
    SettingsMenuItemToggleController? showOnlineStatus,
        hideFacebookInfo;

    public required AccountView Account { get; init; }

    void AddAccount()
    {
        AccountControls.Add(Account);
        Account.Connect.Setup(
            SignInButton.Type.Facebook,
            Localizable.GetTranslation("facebook_connect_button"),
            OnClickFacebookLogin
        );
        Account.Disconnect.Setup(Preset.FacebookOnlyMedium, Localizable.GetTranslation("facebook_logoff"), OnClickFacebookLogout);
        // Without a local profile both switches start off, because null == true is false.
        var profile = PlayerProfileService.GetMyLocalProfile();
        showOnlineStatus = Add(
            AccountControls,
            "settings_show_online_status",
            "eye",
            ButtonPaint.Green,
            profile?.ShowOnlineStatus == true,
            OnShowOnlineStatusChanged
        );
        hideFacebookInfo = Add(
            AccountControls,
            "settings_hide_facebook",
            "social",
            ButtonPaint.Purple,
            profile?.HideFacebookProfile == true,
            OnHideFacebookProfileChanged
        );
        UpdateThirdPartyConnectButton();
        SetupAccountArea();
    }

    /// <summary>Shows what the services know by now.</summary>
    void SetupAccountArea()
    {
        var (versus, connected) = (LanguageService.CanSeeMultiplayerFeatures(), FacebookService.IsLoggedIn);
        PlayerProfileService.GetCurrentPlayerAvatarInformations(
            (key, url, social) =>
                Account.Picture.Prepare(
                    key,
                    url,
                    null,
                    null,
                    doAnimate: true,
                    enableImageOnLoad: true,
                    disableImageOnFail: false,
                    social
                )
        );
        Account.PlayerName.Text = PlayerProfileService.GetMyLocalProfile()?.CurrentName ?? "";
        Account.OnlineDot.Element.Active = showOnlineStatus!.Element.Active = versus;
        // The colour follows the switch and not the stored profile, so it must be read after the
        // switch has its value. An edit that was saved leaves the switch at the new position, and
        // the dot takes it over from there.
        Account.OnlineDot.Fill = showOnlineStatus.ToggleComponent.On ? Colour.Online : Colour.Offline;
        // Needs both conditions: a player connected to Facebook but without multiplayer features
        // does not get this row.
        hideFacebookInfo!.Element.Active = versus && connected;
        (Account.Connect.Template.Element.Active, Account.Disconnect.Element.Active, Account.SignInText.Element.Active) = (
            !connected,
            connected,
            !connected
        );
    }

    /// <summary>
    /// Runs again after a sign-in or a sign-out through the button, as look and text depend on the
    /// state at the time of the call. The click handler is the same for both looks and asks
    /// IsLoggedIn itself.
    /// </summary>
    void UpdateThirdPartyConnectButton()
    {
        var (preset, text) = SocialService.IsLoggedIn
            ? (Preset.PlayServicesDisconnect, "account_signout_button")
            : (Preset.PlayServicesConnect, "account_google_play");
        Account.ThirdParty.Setup(preset, Localizable.GetTranslation(text), OnClickGooglePlayServices);
    }

    void OnClickFacebookLogin()
    {
        SettingsFacebookLogin();
        SocialLogin.Start(ThirdPartyLoginPlacement.Settings, () =>
        {
            // The menu may have been closed while the login was open, and then there is nothing
            // left to refresh.
            if (Exists)
                SetupAccountArea();
        });
    }

    static void OnClickFacebookLogout()
    {
        SettingsFacebookLogout();
        // Unlike the login, this refreshes nothing in the menu; it asks Logout for a restart
        // instead.
        FacebookService.Logout(null, restart: true);
    }

    void OnClickGooglePlayServices()
    {
        // Stands before both directions, so signing out needs a connection as well.
        if (!InternetService.Instance.HasInternet())
        {
            AlertModalManager.Instance.ShowNoInternetModal(static () => { }, errorCode: ErrorCode.SERVICE_SOCIAL_LOGIN);
            return;
        }
        if (SocialService.IsLoggedIn)
        {
            SocialService.Logout();
            UpdateThirdPartyConnectButton();
            return;
        }
        OverlayController.Instance.Show(Owner);
        SocialService.Login(
            (result, backup) =>
            {
                CrashlyticsLog($"[Settings] SocialService-Login {result}");
                var known = PlayerService.GetPlayer()?.Token;
                // A retrieved backup whose token differs from the current player's belongs to
                // another account, which has to be logged in first; the overlay then stays up
                // beyond this callback. With the same token, or a player just saved, there is
                // nothing to load and SignedIn finishes at once. With no current player, known is
                // null and a backup token counts as different.
                if (result == SocialLoginResult.PLAYER_RETRIEVED && backup!.Token != known)
                    PlayerService.Login(backup.Token, Returned, LoginConflicted);
                else if (result is SocialLoginResult.PLAYER_SAVED or SocialLoginResult.PLAYER_RETRIEVED)
                    SignedIn();
                else
                {
                    OverlayController.Instance.Hide(Owner);
                    // Cancelling is the player's own choice, so only the overlay goes; other
                    // failures show the alert.
                    if (result != SocialLoginResult.CANCELLED)
                        AlertModalManager.Instance.ShowNoInternetModal(
                            static () => { },
                            errorCode: ErrorCode.SERVICE_SOCIAL_LOGIN
                        );
                }
            },
            firstRun: false
        );

        void Returned(Domain.Player? player, bool newPlayer, Service.Model.Response? response)
        {
            if (player is null)
            {
                // The social sign-in has already succeeded here, but the player behind it could
                // not be loaded. Signing out again keeps IsLoggedIn from claiming an account the
                // game is not using, and the button still shows the right look.
                SocialService.Logout();
                OverlayController.Instance.Hide(Owner);
                AlertModalManager.Instance.ShowNoInternetModal(static () => { }, errorCode: ErrorCode.SERVICE_SOCIAL_LOGIN);
            }
            else if (newPlayer)
                GameManager.Instance.Restart();
            else
                SignedIn();
        }

        // Reached from the social login directly or by way of Returned. The event and the scene's
        // notice go out even if the menu was closed meanwhile; only the button depends on Exists.
        void SignedIn()
        {
            OverlayController.Instance.Hide(Owner);
            ThirdPartySignIn(ThirdPartyLogin.GooglePlayGames, ThirdPartyLoginPlacement.Settings);
            if (Exists)
                UpdateThirdPartyConnectButton();
            SceneController.Current?.OnReturningUserLogin(false);
        }
    }

    /// <summary>
    /// Settles nothing itself: it hands the conflict to a scene of its own, which replaces the
    /// menu. The overlay put up before the social login has to come down first.
    /// </summary>
    static void LoginConflicted(PlayerConflict playerConflict)
    {
        OverlayController.Instance.Hide(Owner);
        GameManager.Instance.LoadScene(new AccountConflictSceneData(playerConflict));
    }

    void OnShowOnlineStatusChanged(bool show) =>
        EditProfile(
            showOnlineStatus!,
            ErrorCode.SETTINGS_SHOWONLINESTATUS_NOINTERNET,
            SettingsShowOnlineStatusSwitch,
            hide: null,
            show
        );

    void OnHideFacebookProfileChanged(bool hide) =>
        EditProfile(
            hideFacebookInfo!,
            ErrorCode.SETTINGS_HIDEFACEBOOKPROFILE_NOINTERNET,
            SettingsHideFacebookSwitch,
            hide,
            show: null
        );

    /// <summary>
    /// The two callers each fill one of hide and show and pass null for the other; that is how one
    /// method serves both switches.
    /// </summary>
    void EditProfile(SettingsMenuItemToggleController row, string errorCode, Action<SwitchState> track, bool? hide, bool? show)
    {
        Sounds?.PlayToggleSound();
        OverlayController.Instance.Show(Owner);
        // Negating a null gives null. Hiding sends false and true, showing sends true and false,
        // and an online status edit sends null for both, so it carries no value for the Facebook
        // setting.
        PlayerProfileService.EditMyProfile(null, Guid.Empty, !hide, hide, show, ok =>
        {
            OverlayController.Instance.Hide(Owner);
            if (!ok)
            {
                AlertModalManager.Instance.ShowNoInternetModal(static () => { }, errorCode: errorCode);
                // The switch had already moved when the request was sent, so a failure flips it
                // back. Doing so silently keeps the change handler from sending another request.
                if (row.Exists)
                    row.ToggleComponent.SetSilently(!row.ToggleComponent.On);
                return;
            }
            // Takes whichever value was given: hide null and show true are tracked as ON.
            track(State(hide ?? show ?? false));
            GameManager.Instance.UpdateMenuTopProfileAvatar();
            if (Exists)
                SetupAccountArea();
        });
    }
}
