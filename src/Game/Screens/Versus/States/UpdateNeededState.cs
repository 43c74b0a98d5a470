/*
 * Stops the match with a modal when the two games cannot play together. Initialize builds the
 * modal, logs that it was shown and presents it. Its two buttons, its close action and the back
 * request all end in ExitScene, and the accepting button also opens the store page.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.State.Interface;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;
using static Quorvel.Pelliwick.Util.Localizable;

/// <summary>The two games are of different versions.</summary>
public sealed class UpdateNeededState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    AlertModalController? modal;

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        modal = AlertModalManager.Instance.BuildText(
            "Modal update needed",
            GetTranslation("mm_modal_update_needed_title"),
            GetTranslation("mm_modal_update_needed_text"),
            ModalSize.REGULAR,
            ModalBackground.OPAQUE
        );
        modal.AddAction(GetTranslation("modal_push_left_button"), DismissalButton, () =>
        {
            AnalyticsService.ModalMpUpdateNeededDeny();
            ExitScene();
        });
        modal.AddAction(GetTranslation("ok"), DefaultButton, () =>
        {
            AnalyticsService.ModalMpUpdateNeededAccept();
            ExitScene();
            StorePage.Open();
        });
        modal.AddCloseAction(ExitScene);
        AnalyticsService.ModalMpUpdateNeeded();
        AlertModalManager.Instance.Present(modal);
    }

    public override void OnBackRequest()
    {
        // The modal is hidden by hand here, as this way out does not go through one of its
        // buttons.
        modal?.Hide();
        ExitScene();
    }

    /// <summary>
    /// Both are left empty so that the base handling cannot replace the modal before the player has
    /// answered it.
    /// </summary>
    public override void OnReceivedOpponentLeft() { }

    public override void OnReceivedConnectionLost() { }
}
