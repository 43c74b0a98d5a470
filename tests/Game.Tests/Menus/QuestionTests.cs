/*
 * Covers three questions asked over the map: whether to rate the game, how hard a puzzle was, and
 * how old the player is. Each test taps buttons or goes back, then checks the callback and what
 * was stored, sent or logged.
 */
namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;

/// <summary>What the map asks the player.</summary>
public sealed class QuestionTests : ScreenTests
{
    int ended;

    public QuestionTests()
    {
        Stage<MapSceneData>("Map");
        Open("Map");
    }

    /// <summary>
    /// Each digit names a button, tapped in turn: "13" is Button1, then Button3. Where the taps
    /// have not ended the question, a back press does, so `ended` must be 1 in every case.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("2", false)]
    [InlineData("13", false)]
    [InlineData("12", true)]
    [InlineData("22", true)]
    public void A_player_who_does_not_want_to_rate_the_game_is_left_alone(string taps, bool never)
    {
        RateMyAppController.Start(() => ended++);
        foreach (var tap in taps)
        {
            Player.Play(0.5);
            Player.Tap("Button" + tap);
        }
        if (ended == 0)
            GameManager.Instance.Back();
        // Exactly one of the two flags is set: either the question is dropped for good or it is
        // put off.
        Assert.Equal(
            (1, never, !never),
            (ended, UserDefaultsService.GetRatePromptNeverShow(), UserDefaultsService.GetRatePromptRemindLater())
        );
        Assert.False(AlertModalManager.Instance.HasOpenedModals());

        // Whoever puts it off a second time is not asked again.
        RateMyAppController.Start(static () => { });
        GameManager.Instance.Back();
        Assert.True(UserDefaultsService.GetRatePromptNeverShow());
    }

    [Fact]
    public void An_answer_can_be_sent_once_it_is_chosen()
    {
        FeedbackAnswer? answer = null;
        ModalPuzzleFeedbackController.Show(chosen => answer = chosen);
        Player.Play(0.5);
        // Without a choice neither the send button nor back closes the dialog, which is why the
        // options can still be tapped afterwards.
        Player.Tap("Button1");
        GameManager.Instance.Back();
        Assert.Null(answer);
        // The later choice replaces the earlier one: HARDER is reported and sent as 1.
        Player.Tap("modal_puzzle_feedback_ok");
        Player.Tap("modal_puzzle_feedback_harder");
        Player.Tap("Button1");
        Assert.Equal(FeedbackAnswer.HARDER, answer);
        WaitFor("Player/ResponderModalFeedback");
        Assert.StartsWith("resposta=1", Sent("Player/ResponderModalFeedback"));
    }

    /// <summary>
    /// Declining by button and going back store the same answer, NO_THANKS, with a=1; the logged
    /// event alone tells them apart, as "send" or "closed".
    /// </summary>
    [Theory]
    [InlineData("age_gate_modal_option_45", "Button1", AgeAnswer.BETWEEN_26_45, "modal_idade_send a=4")]
    [InlineData("", "Button2", AgeAnswer.NO_THANKS, "modal_idade_send a=1")]
    [InlineData("", "", AgeAnswer.NO_THANKS, "modal_idade_closed a=1")]
    public void The_question_for_the_age_is_answered_in_any_case(string choice, string button, AgeAnswer answer, string told)
    {
        ModalAgeController.Show(() => ended++);
        Player.Play(0.5);
        if (choice != "")
            Player.Tap(choice);
        if (button != "")
            Player.Tap(button);
        else
            GameManager.Instance.Back();
        Assert.Equal((1, answer), (ended, PlayerMetricsService.GetAge()));
        // The event must be logged exactly once, so closing after an answer may not log a second
        // one.
        Assert.Single(Events, ev => ev == "batches " + told);
    }
}
