/*
 * Shows the dialogs about other players: profile, choice of game mode, notification, blocking and
 * reporting. All but the blocking card have a content controller that is given modal.Hide, so it
 * can close the dialog itself without running the close action. The profile is presented by a
 * callback from its content; the others are presented directly.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Modal.Content;
using Quorvel.Pelliwick.Controller.Modal.Content.Multiplayer;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain;
using static AlertModalController;

// Other players, and what one can do with them.
public sealed partial class AlertModalManager
{
    /// <summary>The dialog appears once all about the player is known.</summary>
    /// <param name="onClose">The player has closed it, and not left it for a match.</param>
    public ModalFriendsProfileContentController ShowModalOtherPlayerProfile(
        PlayerProfile playerProfile,
        bool refreshInfoFromBackend = false,
        Action? onClose = null
    )
    {
        AnalyticsService.UserProfileClicked();
        var modal = BuildContent(
            "Modal friends profile",
            Localizable.GetTranslation("modal_other_player_profile_title"),
            PlayerDialogTemplates.Profile,
            ModalSize.TALLEST,
            ModalBackground.TRANSLUCENT
        );
        // The close button and the back key run this. The modal.Hide given to Setup below does
        // not, which is how leaving for a match stays apart from closing.
        modal.AddCloseAction(onClose);
        var content = modal.Content!.Get<ModalFriendsProfileContentController>()!;
        // Present is handed over and not called here, so the content may be returned before the
        // dialog is on screen. The close action has to be in place by then.
        content.Setup(playerProfile, modal.Hide, refreshInfoFromBackend, () => Present(modal));
        return content;
    }

    /// <summary>Asks whether to play against anybody or a friend.</summary>
    public void ShowModalMultiplayer(Action? onClosePressed = null)
    {
        var modal = BuildContent(
            "Modal Multiplayer Game Mode",
            Localizable.GetTranslation("modal_multiplayer_pick_game_mode_title"),
            DuelTemplates.GameMode,
            ModalSize.TALL,
            ModalBackground.TRANSLUCENT
        );
        modal.AddCloseAction(onClosePressed);
        Present(modal);
        // Init comes after Present here, whereas the notify and report dialogs set up their
        // content first. It takes the dialog itself as well as the way to hide it.
        modal.Content!.Get<ModalMultiplayerGameModeContentController>()!.Init(modal, modal.Hide);
        AnalyticsService.ModalMpQuickPlay();
    }

    public void ShowModalNotifyOtherPlayer(PlayerProfile playerProfile)
    {
        var modal = BuildContent(
            "Modal notify other player",
            Localizable.GetTranslation("modal_notify_player_title"),
            PlayerDialogTemplates.Notify,
            ModalSize.TALL,
            ModalBackground.TRANSLUCENT
        );
        modal.Content!.Get<ModalNotifyFriendContentController>()!.Setup(playerProfile, modal.Hide);
        Present(modal);
    }

    public void ShowModalBlockUser(Action blockedCallback)
    {
        var modal = BuildSimpleCard(
            "Modal Block User",
            Localizable.GetTranslation("multiplayer_block_player_title"),
            Localizable.GetTranslation("multiplayer_report_player_block")
        );
        // Added first so that it leads. Act runs blockedCallback and then hides the dialog.
        modal.AddAction(Localizable.GetTranslation("multiplayer_report_player_block_confirm"), DefaultButton, blockedCallback);
        // With no action the button only closes, and blockedCallback does not run.
        modal.AddAction(Localizable.GetTranslation("multiplayer_report_player_not_now"), DismissalButton, null);
        Present(modal);
    }

    /// <param name="reportCallback">The report has arrived.</param>
    public void ShowModalReportPlayer(PlayerProfile playerProfile, Action? reportCallback = null)
    {
        var modal = BuildContent(
            "Modal Report Player",
            Localizable.GetTranslation("multiplayer_report_player_title"),
            PlayerDialogTemplates.Report,
            ModalSize.TALL,
            ModalBackground.TRANSLUCENT
        );
        var content = modal.Content!.Get<ModalReportPlayer>()!;
        content.Setup(modal.Hide);
        // The content is given the very button that sends the report. A click leaves the dialog
        // open, so the content can still use it while reporting and close it through the
        // modal.Hide from Setup.
        content.Init(
            playerProfile,
            modal.AddAction(
                Localizable.GetTranslation("multiplayer_report_player_report_confirm"),
                DefaultButton,
                () => content.OnClickReport(reportCallback),
                closeAfterClick: false
            )
        );
        // Added after the report button, so it stands to its right. It closes without running
        // reportCallback.
        modal.AddAction(Localizable.GetTranslation("multiplayer_report_player_not_now"), DismissalButton, null);
        Present(modal);
    }
}
