/*
 * Builds the age question from a table, presents it and hands the result to analytics and to
 * PlayerService. A chosen answer and the cancel button both go through Send; the close action
 * records NO_THANKS by itself.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Modal;

/// <summary>Asks how old the player is.</summary>
public static class ModalAgeController
{
    /// <summary>
    /// The order is both that of the toggles and the key to the answer: index 1 reports Age26To45
    /// and sends BETWEEN_26_45. Keeping the three in one row lets them be reordered together.
    /// </summary>
    static readonly (string Text, AgeAnswer Answer, Action Tell)[] Answers =
    [
        ("age_gate_modal_option_25", AgeAnswer.BELOW_AND_25, AnalyticsService.Age25OrLess),
        ("age_gate_modal_option_45", AgeAnswer.BETWEEN_26_45, AnalyticsService.Age26To45),
        ("age_gate_modal_option_59", AgeAnswer.BETWEEN_46_59, AnalyticsService.Age46to59),
        ("age_gate_modal_option_60", AgeAnswer.OVER_AND_60, AnalyticsService.Age60OrMore),
    ];

    public static void Show(Action? onClose)
    {
        var modal = ChoiceDialog.Build(
            "Age",
            "age_gate_modal_title",
            [.. Answers.Select(static answer => answer.Text)],
            static chosen =>
            {
                Answers[chosen].Tell();
                Send(Answers[chosen].Answer);
            }
        );
        modal.AddAction(Localizable.GetTranslation("age_gate_modal_cancel"), AlertModalController.DismissalButton, static () =>
            Send(AgeAnswer.NO_THANKS)
        );
        // Stores the same answer as the cancel button, but is reported as closed instead of sent.
        modal.AddCloseAction(static () =>
        {
            AnalyticsService.ModalIdadeClosed(AgeAnswer.NO_THANKS);
            PlayerService.ResponderModalIdade(AgeAnswer.NO_THANKS);
        });
        // Tied to the dismissal of the modal, so none of the answer handlers has to call it.
        modal.AddDismissedAction(onClose);
        AlertModalManager.Instance.Present(modal);
        AnalyticsService.ModalIdadeAppeared();
    }

    static void Send(AgeAnswer answer)
    {
        AnalyticsService.ModalIdadeSend(answer);
        PlayerService.ResponderModalIdade(answer);
    }
}
