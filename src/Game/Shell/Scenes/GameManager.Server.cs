/*
 * Answers calls from the services by turning them into windows, pings and crash reports. The
 * members are implemented explicitly, so those calls come through the two interfaces; Tell and
 * OnceSeen are public and open to other code. What must not appear over a loading cover goes
 * through OnceSeen, which holds it back until a screen is ready, while the other windows are asked
 * for at once.
 */
namespace Quorvel.Pelliwick.Controller;

using Quorvel.Pelliwick.Controller.Achievement;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Util.Interface.Api;

// What the services ask of the game, and tell it.
public sealed partial class GameManager : IApplicationRoot, IApiResponseStatusListener
{
    bool IApplicationRoot.ShouldUseLowQualityMaps => Device.ShouldUseLowQualityMaps();

    void IApplicationRoot.SignOut() => Services.SignOut();

    void IApplicationRoot.ForgetConsent() => Services.ForgetConsent();

    Component IApplicationRoot.Host => this;

    void IApplicationRoot.ShowAchievement(Domain.Achievement achievement)
    {
        // With no screen open the achievement is dropped here, not kept for later.
        if (SceneController.Current is not null)
            AchievementNotificationListController.Instance.ShowAchievement(achievement);
    }

    void IApplicationRoot.ShowNoInternet(string errorCode) =>
        AlertModalManager.Instance.ShowNoInternetModal(static () => { }, errorCode: errorCode);

    /// <summary>
    /// The key names three things: for "gift" the title is looked up as "gift_title" and the text
    /// as "gift_text", where the name replaces {0}. A null name leaves that place empty. The lookup
    /// happens when the window opens, not when this is called.
    /// </summary>
    public void Tell(string what, string? name = null) =>
        OnceSeen(() =>
            AlertModalManager.Instance.ShowText(
                what,
                Localizable.GetTranslation(what + "_title"),
                string.Format(PlayerLocale.Culture, Localizable.GetTranslation(what + "_text"), name),
                btn1Callback: static () => { },
                btn1Text: Localizable.GetTranslation("pickerview_ok_button")
            )
        );

    /// <summary>Waits until there is a screen to show something on.</summary>
    public void OnceSeen(Action show)
    {
        Run(Waiting());

        IEnumerator<Wait> Waiting()
        {
            // Both conditions are needed: SetReady sets Ready before it asks the cover to hide, so
            // a ready screen can still be covered.
            yield return Wait.Until(static () =>
                SceneController.Current is { Ready: true } && !PreloaderController.Instance.IsOpen()
            );
            show();
        }
    }

    void IApplicationRoot.ShowInvitationReward() => CollectModalManager.Instance.ClaimAndShow(ClaimType.APP_INVITE_JOINED);

    void IApplicationRoot.Show(ShareWindow window)
    {
        Layers.Alerts.Add(window.Element);
        // The key sits inside the window's own element, so that it belongs to that element's tree.
        var back = new BackKey(window);
        window.Element.Add(back);
        back.Show();
    }

    void IApplicationRoot.HideOverlay()
    {
        if (SceneController.Current is not null)
            OverlayController.Instance.Hide();
    }

    void IApiResponseStatusListener.OnAuthenticationError()
    {
        // Only players ask on this road; the one who asked may have left since.
        if (PlayerService.CheckLocal())
            BaseService.DeleteThis(true);
    }

    /// <summary>
    /// One failed request is enough to begin the checks for a connection.
    /// </summary>
    void IApiResponseStatusListener.OnRequestFailedBeacauseNoInternet() => InternetService.Instance.StartCheckInternetRoutine();

    void IApiResponseStatusListener.OnBadRequest()
    {
        CrashReports.Breadcrumb("[ApiCaller] bad request error.");
        // The same text serves as title and message, and the player is shown nothing.
        CrashReports.NonFatal(BaseService.BadRequest, BaseService.BadRequest);
        CrashReports.Breadcrumb("back from crash " + BaseService.BadRequest);
    }

    void IApiResponseStatusListener.OnMaintenance() { }

    void IApiResponseStatusListener.OnMustUpdate() { }

    /// <summary>
    /// A caller must not send messages here, since each one ends in an exception.
    /// </summary>
    void IApiResponseStatusListener.OnMessageReceived(string msg) => throw new NotSupportedException();

    /// <summary>
    /// Lets the back key close the share window, with the priority of a modal and not that of a
    /// screen.
    /// </summary>
    sealed class BackKey(ShareWindow window) : BackableBehaviour
    {
        public override ContextPriority Priority => ContextPriority.MODAL;

        public override void OnBack() => window.Close();
    }
}
