/*
 * Takes the player through a login to the social network under one overlay. Start calls the login,
 * which answers with a result or with an account conflict. On success, Sync brings the profile up
 * to date, hides the overlay and reports to the caller, while the other outcomes hide the overlay
 * at once.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Launch;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal.Collect;

/// <summary>Connects the player with the social network, brings the coins for it, and finds the friends who are there.</summary>
static class SocialLogin
{
    const string Owner = "facebook_login";

    /// <param name="onConflict">The account belongs to another player, and a screen comes that asks which of them to be.</param>
    public static void Start(
        AnalyticsService.ThirdPartyLoginPlacement placement,
        Action onConnected,
        Action? onFailed = null,
        Action? onConflict = null,
        string errorCode = ErrorCode.SERVICE_FACEBOOK_LOGIN
    )
    {
        OverlayController.Instance.Show(Owner);
        FacebookService.Login(
            (success, cancelled, _) =>
            {
                if (success)
                {
                    AnalyticsService.ThirdPartySignIn(AnalyticsService.ThirdPartyLogin.Facebook, placement);
                    // From the home screen the sync starts directly. From other placements the
                    // claim for the login comes first, and the sync waits until its callback.
                    if (placement == AnalyticsService.ThirdPartyLoginPlacement.Home)
                    {
                        Sync();
                        return;
                    }
                    SceneController.Current?.OnReturningUserLogin(true);
                    CollectModalManager.Instance.ClaimAndShow(ClaimType.FACEBOOK_LOGIN, (_, _) => Sync());
                    return;
                }
                OverlayController.Instance.Hide(Owner);
                // Runs for a cancelled login too. Only the alert is left out then, since the
                // player chose to stop.
                onFailed?.Invoke();
                if (!cancelled)
                    AlertModalManager.Instance.ShowNoInternetModal(static () => { }, errorCode: errorCode);
            },
            conflict =>
            {
                OverlayController.Instance.Hide(Owner);
                onConflict?.Invoke();
                GameManager.Instance.LoadScene(new AccountConflictSceneData(conflict));
            }
        );

        void Sync() =>
            PlayerProfileService.SyncProfileAfterFacebookStatusChange(() =>
            {
                // The overlay stays until the sync is done, and onConnected comes last, so the
                // caller meets an updated profile and a free screen.
                GameManager.Instance.UpdateMenuTopProfileAvatar();
                OverlayController.Instance.Hide(Owner);
                onConnected();
            });
    }
}
