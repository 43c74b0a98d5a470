/*
 * Shows explanations as a carousel with a single button whose text and action change with the
 * page. ShowModalTutorialWithCarousel builds the dialog through BuildContent, ties the button to
 * the carousel and hands the whole to Present. The other methods supply pages and titles, and two
 * of them also record that the player has seen the explanation.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Carousel;
using Quorvel.Pelliwick.Controller.Modal.Content;
using Quorvel.Pelliwick.Controller.SecretMessage;
using static AlertModalController;

// What is told in pages. The button turns them, and accepts on the last one.
public sealed partial class AlertModalManager
{
    /// <param name="onClose">Runs whenever the dialog goes, before <paramref name="onOkPressed"/>.</param>
    public void ShowModalTutorialWithCarousel(
        string modalIdentifier,
        string modalTitle,
        CarouselContent carouselItems,
        Action? onOkPressed = null,
        Action? onClose = null
    )
    {
        // The index of the last page: three items give 2, so pages 0 and 1 turn onwards and page 2
        // accepts. No items give -1, and the method returns without a dialog and without running
        // either callback.
        var last = carouselItems.Items.Count - 1;
        if (last < 0)
            return;
        var modal = BuildContent(
            modalIdentifier,
            modalTitle,
            ModalCarouselTemplateContentController.Build,
            ModalSize.TALL,
            ModalBackground.TRANSLUCENT
        );
        modal.AddDismissedAction(onClose);
        var content = modal.Content!.Get<ModalCarouselTemplateContentController>()!;
        // It must not close on a click, since most clicks may only turn a page; Accept hides the
        // dialog itself. Text and action stay empty until OnItemChange fills them.
        var button = modal.AddAction("", DefaultButton, null, closeAfterClick: false);
        content.Setup(OnItemChange, carouselItems);
        // Called by hand for the first page, so that the button is furnished before the dialog is
        // presented.
        OnItemChange(0);
        Present(modal);

        void OnItemChange(int page)
        {
            if (page < last)
                button.Setup(
                    DefaultButton.Preset,
                    Localizable.GetTranslation("modal_carousel_next_item_text"),
                    content.SelectNextItem
                );
            else
                button.Setup(DefaultButton.Preset, Localizable.GetTranslation("secret_message_tutorial_accept_btn"), Accept);
        }

        void Accept()
        {
            modal.Hide();
            onOkPressed?.Invoke();
        }
    }

    public void ShowModalStreakExplanation(Action? onOkPressed = null, Action? onClose = null) =>
        ShowModalTutorialWithCarousel(
            "Streak explanation",
            Localizable.GetTranslation("modal_daily_streak_explanation_title"),
            TutorialPages.Streak,
            onOkPressed,
            onClose
        );

    /// <summary>
    /// The mark is stored when the dialog is dismissed, even if the player leaves before the last
    /// page, and before the caller's onClose runs.
    /// </summary>
    public void ShowModalTodaysCrosswordExplanation(Action? onOkPressed = null, Action? onClose = null) =>
        ShowModalTutorialWithCarousel(
            "Today's Crossword explanation",
            Localizable.GetTranslation("modal_todays_crossword_explanation_title"),
            TutorialPages.TodaysCrossword,
            onOkPressed,
            () =>
            {
                new PuzzleCrosswordService().SeenTodaysCrosswordExplanation();
                onClose?.Invoke();
            }
        );

    /// <param name="origin">Who shows it, for the statistics.</param>
    public void ShowModalSecretMessageTutorial(string origin, Action? onOkPressed = null, Action? onClosePressed = null)
    {
        // Unlike the crossword explanation, this one counts as seen before it is shown.
        SecretMessageService.SetPlayerHasSeenSecretMessageOnboardingModal(true);
        ShowModalTutorialWithCarousel(
            "Secret message tutorial",
            Localizable.GetTranslation("secret_message_modal_title"),
            TutorialPages.SecretMessage,
            () =>
            {
                // Runs only on acceptance; a caller's onOkPressed comes after the scene has been
                // asked for.
                GameManager.Instance.LoadScene(new SecretMessageSceneData());
                AnalyticsService.EncodedMessageClicked(origin);
                onOkPressed?.Invoke();
            },
            onClosePressed
        );
    }
}
