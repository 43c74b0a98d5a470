/*
 * Asks about resetting progress, erasing data, a lost streak and a locked puzzle. The two
 * destructive steps share AddHold, which ties a button that must be held to
 * ModalResetProgressContentController and lets that content close the dialog. Erasing takes two
 * dialogs: ShowModalEraseData leads to ShowModalConfirmErase and passes onCancel along. The other
 * two dialogs get no buttons here and leave the decision to their content.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.CrosswordArchive;
using Quorvel.Pelliwick.Controller.Modal.Content;
using Quorvel.Pelliwick.Controller.PuzzleStreak;
using Quorvel.Pelliwick.Domain.Interface.DailyStreak;
using static AlertModalController;

// What the settings and the events ask.
public sealed partial class AlertModalManager
{
    public void ShowResetProgressModal()
    {
        var modal = BuildContent(
            "Reset Progress",
            Localizable.GetTranslation("modal_reset_progress_title"),
            ModalResetProgressContentController.Build,
            ModalSize.REGULAR,
            ModalBackground.OPAQUE
        );
        // AddActionWithHold turns DefaultButton into CancelButton. The flag given to the close
        // callback is ignored, as the dialog only hides either way.
        AddHold(
            modal,
            "modal_reset_progress_right_button",
            DefaultButton,
            ModalResetProgressContentController.ResetType.PROGRESS,
            _ => modal.Hide(),
            AnalyticsService.SettingsResetProgressModalYes
        );
        // The hold button counts as leading, so this one gets the dismissal preset although it
        // asks for DefaultButton.
        modal.AddAction(
            Localizable.GetTranslation("modal_reset_progress_left_button"),
            DefaultButton,
            AnalyticsService.SettingsResetProgressModalCancel
        );
        Present(modal);
    }

    /// <param name="onCancel">The player has changed their mind, or it did not work.</param>
    public void ShowModalEraseData(Action onCancel)
    {
        var modal = BuildText(
            "Erase data",
            Localizable.GetTranslation("settings_erase_personal_data").ToUpperCurrentLanguage(),
            Localizable.GetTranslation("erase_data_text"),
            ModalSize.REGULAR,
            ModalBackground.OPAQUE
        );
        modal.AddAction(Localizable.GetTranslation("erase"), CancelButton, () =>
        {
            AnalyticsService.ModalEraseDataConfirmedAppeared();
            // The second dialog is presented first; Act then hides this one. onCancel does not run
            // on this path, since Hide does not call the close action.
            ShowModalConfirmErase(onCancel);
        });
        AddCancel(modal, onCancel);
        Present(modal);
    }

    /// <inheritdoc cref="ShowModalEraseData"/>
    public void ShowModalConfirmErase(Action onCancel)
    {
        var modal = BuildContent(
            "Confirm erase",
            Localizable.GetTranslation("settings_erase_personal_data").ToUpperCurrentLanguage(),
            ModalResetProgressContentController.Build,
            ModalSize.REGULAR,
            ModalBackground.OPAQUE
        );
        AddHold(
            modal,
            "erase",
            CancelButton,
            ModalResetProgressContentController.ResetType.DATA,
            cancelled =>
            {
                // Hides first, so onCancel runs with the dialog already gone. When the flag is
                // false, nothing more happens here.
                modal.Hide();
                if (cancelled)
                    onCancel();
            },
            null
        );
        AddCancel(modal, onCancel);
        Present(modal);
    }

    /// <summary>Cannot be closed without a decision.</summary>
    public void ShowModalRecoverStreak(Action<IDailyStreakStatus?, List<IConsumableReward>> continueCallback)
    {
        var modal = BuildContent(
            "Modal Recover Streak",
            Localizable.GetTranslation("modal_recover_streak_title"),
            ModalPuzzleStreakLostController.Build,
            ModalSize.TALLEST,
            ModalBackground.TRANSLUCENT
        );
        // No button is added either, so the callback given to Init is the only way out here and
        // must hide the dialog.
        modal.BlockCloseActions();
        modal
            .Content!.Get<ModalPuzzleStreakLostController>()!
            .Init(
                (status, rewards) =>
                {
                    // The caller continues before the dialog is hidden.
                    continueCallback(status, rewards);
                    modal.Hide();
                }
            );
        Present(modal);
    }

    public void ShowModalCrosswordPuzzleLocked(
        int year,
        int month,
        int day,
        int fase,
        Action goToShop,
        Action<int, int>? goToPuzzleCallback
    )
    {
        var modal = BuildContent(
            "Modal Crossword Puzzle Locked",
            Localizable.GetTranslation("crossword_modal_puzzle_locked_title"),
            ModalCrosswordPuzzleLockedController.Build,
            ModalSize.TALL,
            ModalBackground.TRANSLUCENT
        );
        // The content receives modal.Hide, so it can close the dialog from its own controls. The
        // close button and the back key keep the plain hide from Build.
        modal
            .Content!.Get<ModalCrosswordPuzzleLockedController>()!
            .Init(year, month, day, fase, goToShop, modal.Hide, goToPuzzleCallback);
        Present(modal);
        AnalyticsService.ModalTcUnlockShow();
    }

    /// <summary>
    /// The button, the close button and the back key all run onCancel, and each of them only once.
    /// Call it after the leading button is added, so that cancel gets the dismissal preset and
    /// stands to the right.
    /// </summary>
    static void AddCancel(AlertModalController modal, Action onCancel)
    {
        modal.AddAction(Localizable.GetTranslation("cancel"), DefaultButton, onCancel);
        modal.AddCloseAction(onCancel);
    }

    /// <summary>
    /// The dialog must have been built with ModalResetProgressContentController.Build, or the
    /// lookup of its controller finds none.
    /// </summary>
    static void AddHold(
        AlertModalController modal,
        string text,
        ModalButtonStyle style,
        ModalResetProgressContentController.ResetType type,
        Action<bool> close,
        Action? onPress
    )
    {
        var content = modal.Content!.Get<ModalResetProgressContentController>()!;
        modal.AddActionWithHold(Localizable.GetTranslation(text), style, pressed =>
        {
            // onPress runs at the start of each press, even one that is let go early. The content
            // hears of both press and release.
            if (pressed)
                onPress?.Invoke();
            content.UpdateButtonPressStatus(pressed);
        });
        // The content gets the means to finish: the button group, the close callback and
        // BlockCloseActions, with which it can take away the other ways out. This is set before
        // the callers present the dialog, so no press can come earlier.
        content.Setup(modal.ButtonsContainer.Get<Group>()!, close, type, modal.BlockCloseActions);
    }
}
