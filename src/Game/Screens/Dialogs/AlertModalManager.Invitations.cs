/*
 * Offers the Facebook login and the invitation of friends. Both dialogs are built, wired and then
 * presented, but they report their end differently: the login dialog through its dismiss action,
 * the invitation through onClose, which its close action and its content each run.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Modal.Content;
using static AlertModalController;

// Friends bring coins: those of the social network, and those who come.
public sealed partial class AlertModalManager
{
    /// <param name="numeroMundo">The world on whose map it is shown.</param>
    public void ShowFacebookLoginSpecials(int numeroMundo, Action? onDismiss)
    {
        var modal = BuildContent(
            "Facebook Login Specials",
            Localizable.GetTranslation("modal_facebook_connect_title"),
            DialogContents.FacebookLoginSpecials,
            ModalSize.REGULAR,
            ModalBackground.OPAQUE
        );
        modal.AddAction(
            Localizable.GetTranslation("modal_facebook_connect_right_button"),
            FacebookButton,
            () =>
            {
                AnalyticsService.MapFacebookLogin(numeroMundo);
                // The click itself leaves the dialog open. SocialLogin gets modal.Hide twice, the
                // second time for a conflict, and closes it from there.
                SocialLogin.Start(
                    AnalyticsService.ThirdPartyLoginPlacement.ModalFbSpecials,
                    modal.Hide,
                    onConflict: modal.Hide,
                    errorCode: ErrorCode.FACEBOOKSPECIAL_LOGIN
                );
            },
            closeAfterClick: false
        );
        // FacebookButton already leads, so AddAction gives this button the dismissal preset.
        modal.AddAction(Localizable.GetTranslation("modal_facebook_connect_left_button"), DefaultButton, null);
        // Hide runs it whichever way the dialog closes.
        modal.AddDismissedAction(onDismiss);
        Present(modal);
    }

    public void ShowInviteFriends(Action? onClose = null)
    {
        var modal = BuildContent(
            "Invite Friends",
            Localizable.GetTranslation("modal_facebook_invite_title"),
            ModalInviteFriendsContentController.Build,
            ModalSize.REGULAR,
            ModalBackground.OPAQUE
        );
        modal.AddCloseAction(() =>
        {
            AnalyticsService.ModalInviteFriendsLater();
            onClose?.Invoke();
        });
        modal
            .Content!.Get<ModalInviteFriendsContentController>()!
            .Setup(() =>
            {
                // modal.Hide skips the close action, so onClose has to be run here, and runs just
                // once.
                onClose?.Invoke();
                modal.Hide();
            });
        Present(modal);
    }
}
