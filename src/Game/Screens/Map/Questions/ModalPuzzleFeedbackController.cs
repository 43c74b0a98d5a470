/*
 * Asks one question with three answers, sends the chosen one to PlayerService at once, and gives
 * it to the callback when the dialog is dismissed. Both lambdas in Show share the local answer.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Modal;

/// <summary>Asks how hard the puzzles should be. It wants an answer.</summary>
public static class ModalPuzzleFeedbackController
{
    /// <summary>
    /// Keeps the order of the three labels in Show, because the chosen index picks from here: 0 is
    /// EASIER.
    /// </summary>
    static readonly FeedbackAnswer[] Answers = [FeedbackAnswer.EASIER, FeedbackAnswer.OK, FeedbackAnswer.HARDER];

    public static void Show(Action<FeedbackAnswer>? callback)
    {
        var answer = FeedbackAnswer.UNKNOWN;
        var modal = ChoiceDialog.Build(
            "Puzzle feedback",
            "modal_puzzle_feedback_title",
            ["modal_puzzle_feedback_easier", "modal_puzzle_feedback_ok", "modal_puzzle_feedback_harder"],
            chosen => PlayerService.ResponderModalFeedback(answer = Answers[chosen])
        );
        modal.BlockCloseActions();
        modal.AddDismissedAction(() => callback?.Invoke(answer));
        AlertModalManager.Instance.Present(modal);
        AnalyticsService.ModalFeedbackAppeared(PlayerService.GetDevice().PuzzleDifficulty);
    }
}
