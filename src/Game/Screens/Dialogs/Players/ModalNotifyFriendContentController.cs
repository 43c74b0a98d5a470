/*
 * Offers to send an invitation to a player who is away. Setup wires both buttons, shows the player
 * and records that the dialog was opened. Accepting leads to Notify, which holds an overlay while
 * the request runs, and dismissing calls close directly. Only a successful send closes the dialog,
 * so after a failure the player can press the button again.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using ThumbnailType = Quorvel.Pelliwick.Controller.Modal.ProfileThumbnailTemplate.ThumbnailType;

/// <summary>Calls a friend who is away to a match.</summary>
public sealed class ModalNotifyFriendContentController : Component
{
    const string Owner = "ModalNotifyFriend";

    public required ProfileThumbnailTemplate Thumbnail { get; init; }

    public required Label UserName { get; init; }

    public required DefaultButtonTemplate AcceptButton { get; init; }

    public required DefaultButtonTemplate DismissButton { get; init; }

    public void Setup(PlayerProfile player, Action close)
    {
        AcceptButton.Setup(Preset.MainActionSmall, Localizable.GetTranslation("modal_notify_friend_accept_button"), () =>
            Notify(player.Id, close)
        );
        DismissButton.Setup(Preset.DismissalSmall, Localizable.GetTranslation("modal_notify_friend_dismiss_button"), close);
        UserName.Text = player.CurrentName ?? "";
        Thumbnail.ShowPlayer(player, ThumbnailType.Unselected);
        AnalyticsService.ModalNotifyFriend();
    }

    void Notify(Guid player, Action close)
    {
        OverlayController.Instance.Show(Owner);
        MultiplayerService.NotifyPlayer(player, PushNotificationType.INVITE, sent =>
        {
            OverlayController.Instance.Hide(Owner);
            if (!sent)
            {
                AlertModalManager.Instance.ShowNoInternetModal(static () => { });
                return;
            }
            // The push is counted once it is sent, whether or not the dialog is still there;
            // Exists guards only the closing.
            AnalyticsService.MultiplayerPushSent();
            if (Exists)
                close();
        });
    }
}
