/*
 * Reports each step of the clue review, from the welcome and the disclaimer to the verdict on
 * single clues. The methods pass a short name to OfScanner, which adds the "cs_" prefix and the
 * backend, and then hand the event to TrackEvent. Steps that concern one clue also pass its id. A
 * reason for disapproval is counted from 1 in the event, so reasonIdx 0 ends in "_1". Two rating
 * methods near the end bypass OfScanner and send their names without the prefix.
 */
namespace Quorvel.Pelliwick.Service;

// The review of clues.
public sealed partial class AnalyticsService
{
    public static void CsModalWelcomeAppeared() => TrackEvent(OfScanner("modal_welcome_appeared"));

    public static void CsModalWelcomeClick() => TrackEvent(OfScanner("modal_welcome_click"));

    public static void CsModalDisclaimerAppeared() => TrackEvent(OfScanner("modal_disclaimer_appeared"));

    public static void CsModalDisclaimerBack() => TrackEvent(OfScanner("modal_disclaimer_back"));

    public static void CsModalDisclaimerAgree() => TrackEvent(OfScanner("modal_disclaimer_agree"));

    public static void CsModalCongratsAppeared() => TrackEvent(OfScanner("modal_congrats_appeared"));

    public static void CsModalCongratsClick() => TrackEvent(OfScanner("modal_congrats_click"));

    public static void CsModalInviteAppeared() => TrackEvent(OfScanner("modal_invite_appeared"));

    public static void CsModalInviteNotNow() => TrackEvent(OfScanner("modal_invite_not_now"));

    public static void CsModalInviteClose() => TrackEvent(OfScanner("modal_invite_close"));

    public static void CsModalInviteLetsGo() => TrackEvent(OfScanner("modal_invite_lets_go"));

    public static void CsRevealWordClick(Guid cifraId) => TrackEvent(OfScanner("reveal_word_click", cifraId));

    public static void CsGameplayQuestionCorrect(Guid cifraId) => TrackEvent(OfScanner("gameplay_question_correct", cifraId));

    public static void CsGameplayQuestionWrong(Guid cifraId) => TrackEvent(OfScanner("gameplay_question_wrong", cifraId));

    /// <summary>
    /// No clue id is sent with the question itself; it comes with the answer or the skip.
    /// </summary>
    public static void CsRateQuestionAppeared() => TrackEvent(OfScanner("rate_question_appeared"));

    /// <summary>
    /// The verdict is part of the name: true sends "cs_rate_question_fun", false
    /// "cs_rate_question_boring".
    /// </summary>
    public static void CsRateQuestion(bool fun, Guid cifraId) =>
        TrackEvent(OfScanner(fun ? "rate_question_fun" : "rate_question_boring", cifraId));

    public static void CsRateQuestionSkip(Guid cifraId) => TrackEvent(OfScanner("rate_question_skip", cifraId));

    /// <summary>
    /// Unlike the skip, a cancel is not tied to a clue.
    /// </summary>
    public static void CsRateQuestionCancel() => TrackEvent(OfScanner("rate_question_cancel"));

    /// <param name="reasonIdx">The place in the list of reasons, from 0.</param>
    public static void CsRateQuestionDontApprove(int reasonIdx, Guid cifraId) =>
        TrackEvent(
            OfScanner("rate_question_dont_approve", cifraId).With("option_text", $"cs_rate_question_dont_approve_{reasonIdx + 1}")
        );

    public static void CsAppearedMap() => TrackEvent(OfScanner("appeared_map"));

    public static void CsClickMap() => TrackEvent(OfScanner("click_map"));

    public static void CsAppearedDidNotEngage() => TrackEvent(OfScanner("appeared_did_not_engage"));

    public static void CsAppearedRetry() => TrackEvent(OfScanner("appeared_retry"));

    public static void CsAppearedRetryClick() => TrackEvent(OfScanner("appeared_retry_click"));

    public static void CsAppearedRetryFailed() => TrackEvent(OfScanner("appeared_retry_failed"));

    /// <summary>
    /// Built without OfScanner, so that "rate_question_appeared" stays a separate event from
    /// "cs_rate_question_appeared".
    /// </summary>
    public static void RateQuestionAppeared() => TrackEvent(new AnalyticsEvent("rate_question_appeared").ToBackend());

    /// <summary>
    /// The verdict again chooses the name, but neither the prefix nor a clue id is added.
    /// </summary>
    public static void RateQuestion(bool fun) =>
        TrackEvent(new AnalyticsEvent(fun ? "rate_question_fun" : "rate_question_boring").ToBackend());

    /// <summary>
    /// Pass the name without its prefix: "click_map" becomes "cs_click_map", and a name that
    /// already had it would get it twice.
    /// </summary>
    static AnalyticsEvent OfScanner(string name) => new AnalyticsEvent("cs_" + name).ToBackend();

    /// <summary>
    /// Goes through the overload above, so prefix and backend are set in one place; the clue's id
    /// is added under "cifra_id".
    /// </summary>
    static AnalyticsEvent OfScanner(string name, Guid clue) => OfScanner(name).With("cifra_id", clue);
}
