/*
 * Asks for leave to send reminders, with texts that depend on the occasion. Both public methods
 * end in Ask, which builds the modal, gives it two buttons and presents it. The right button
 * registers for notifications and then tells the caller. The left one tells him only after
 * AskIfReenableNotification, which passes the same callback for both buttons.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Service.Interface;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;

/// <summary>Asks whether the game may remind the player of something.</summary>
public static class ModalNotificationController
{
    public enum RegularModalType
    {
        UNDEFINED,
        DAILY,
        NEW_CONTENT,
    }

    /// <param name="onAnswer">The player wants to be reminded.</param>
    public static void AskIfWantNotify(RegularModalType type, Action? onAnswer = null)
    {
        // UNDEFINED matches neither case: no question appears and the callback does not run.
        if (type == RegularModalType.DAILY)
            Ask("Notification - Notify", "modal_push", "modal_push", onAnswer, null);
        else if (type == RegularModalType.NEW_CONTENT)
            Ask("Notification - Notify", "modal_push_notify_me", "modal_push", onAnswer, null);
    }

    /// <summary>The player has switched the reminders off.</summary>
    public static void AskIfReenableNotification(Action? onAnswer = null) =>
        Ask("Notification - GoToSettings", "modal_push_settings", "modal_push_settings", onAnswer, onAnswer);

    /// <summary>
    /// Text and buttons are beginnings of translation keys, kept apart so that questions can share
    /// buttons: NEW_CONTENT takes its title from "modal_push_notify_me_title" but its button from
    /// "modal_push_right_button".
    /// </summary>
    static void Ask(string identifier, string text, string buttons, Action? onYes, Action? onNo)
    {
        var modal = AlertModalManager.Instance.BuildText(
            identifier,
            Localizable.GetTranslation(text + "_title"),
            Localizable.GetTranslation(text + "_text"),
            ModalSize.REGULAR,
            ModalBackground.TRANSLUCENT
        );
        modal.AddAction(Localizable.GetTranslation(buttons + "_right_button"), DefaultButton, () =>
        {
            // Comes before the callback, so whatever the caller does next finds the registration
            // already asked for.
            GameManager.Instance.GetService<INotificationService>().Register();
            onYes?.Invoke();
        });
        modal.AddAction(Localizable.GetTranslation(buttons + "_left_button"), DefaultButton, onNo);
        AlertModalManager.Instance.Present(modal);
    }
}
