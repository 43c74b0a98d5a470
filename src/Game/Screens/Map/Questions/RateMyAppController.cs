/*
 * Leads the player through two linked dialogs. A yes to the first question goes on to the rating
 * question, a no goes on to the feedback question, and the second answer ends the chain. The same
 * onModalDismiss is handed along and runs after that last answer, or when a dialog is closed
 * early. "Later" and "never" are kept in UserDefaultsService.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Modal;

/// <summary>
/// Asks whether the player likes the game, and then for stars or for advice. Who says "later" twice is not asked again.
/// </summary>
public static class RateMyAppController
{
    /// <param name="onModalDismiss">Runs once, after the last question.</param>
    public static void Start(Action onModalDismiss) => AskIfEnjoying(onModalDismiss);

    public static void AskIfEnjoying(Action onModalDismiss) =>
        Ask(
            "Rate - Ask if Enjoying",
            "rate_pop_question_1",
            onModalDismiss,
            InTurn(AnalyticsService.RatePopupEnjoyingYes, () => AskIfWouldLikeToRate(onModalDismiss)),
            InTurn(AnalyticsService.RatePopupEnjoyingNo, () => AskForFeedBack(onModalDismiss))
        );

    public static void AskIfWouldLikeToRate(Action onModalDismiss) =>
        Ask(
            "Rate - Ask if wants to Rate",
            "rate_pop_question_2",
            onModalDismiss,
            InTurn(AnalyticsService.RatePopupRateYes, StorePage.Open, onModalDismiss),
            InTurn(AnalyticsService.RatePopupRateNo, UserDefaultsService.SetRatePromptToNeverShow, onModalDismiss),
            InTurn(AnalyticsService.RatePopupRateLater, RemindMeLater, onModalDismiss)
        );

    public static void AskForFeedBack(Action onModalDismiss) =>
        Ask(
            "Rate - Ask for Feedback",
            "rate_pop_question_3",
            onModalDismiss,
            InTurn(AnalyticsService.RatePopupFeedbackYes, EmailService.SendContactEmail, onModalDismiss),
            InTurn(AnalyticsService.RatePopupFeedbackNo, UserDefaultsService.SetRatePromptToNeverShow, onModalDismiss)
        );

    public static void RemindMeLater()
    {
        if (UserDefaultsService.GetRatePromptRemindLater())
            UserDefaultsService.SetRatePromptToNeverShow();
        else
            UserDefaultsService.SetRatePromptRemindLater();
    }

    /// <summary>
    /// Label keys are made from the question key and the position: the second answer of
    /// rate_pop_question_2 reads rate_pop_question_2_op_2. The order of the answers must therefore
    /// match the translations.
    /// </summary>
    static void Ask(string identifier, string question, Action onModalDismiss, params Action[] answers)
    {
        var modal = AlertModalManager.Instance.BuildText(
            identifier,
            "",
            Localizable.GetTranslation(question),
            AlertModalController.ModalSize.REGULAR,
            AlertModalController.ModalBackground.OPAQUE
        );
        for (var i = 0; i < answers.Length; i++)
            modal.AddAction(Localizable.GetTranslation($"{question}_op_{i + 1}"), AlertModalController.DefaultButton, answers[i]);
        // Closing a question counts as "later", so a second close also stops the prompt for good.
        modal.AddCloseAction(InTurn(RemindMeLater, onModalDismiss));
        AlertModalManager.Instance.Present(modal);
    }

    /// <summary>
    /// Delegate.Combine runs the actions in the order given and skips null ones. If one throws,
    /// those after it do not run, so onModalDismiss comes last.
    /// </summary>
    static Action InTurn(params Action[] actions) => (Action)Delegate.Combine(actions)!;
}
