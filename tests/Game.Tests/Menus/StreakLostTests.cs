/*
 * Lets a streak of five days lapse and follows the modal that offers to recover it. Lose sets up
 * the status and opens the modal, whose callback fills days; the tests then tap a choice and look
 * at the request and the result.
 */
namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain;

public sealed class StreakLostTests : ScreenTests
{
    const string Solved = "Streak/PuzzleComplete";

    /// <summary>
    /// Stays null until the callback has run; a callback without a status gives 0, so the two cases
    /// can be told apart.
    /// </summary>
    int? days;

    void Lose(int price)
    {
        var now = DateTimeProvider.Now;
        // The streak ran out an hour ago and can be recovered for 23 more hours.
        Save(new DailyStreakStatus(5, now.AddDays(-2), now.AddHours(-1), now.AddHours(23), price));
        Open("Home");
        AlertModalManager.Instance.ShowModalRecoverStreak((status, _) => days = status?.StreakNumber ?? 0);
        Player.Play(0.5);
    }

    [Theory]
    [InlineData("PayTokens/Pay", "recoveryOption=3")]
    [InlineData("GiveUp", "recoveryOption=1")]
    public void The_player_pays_or_starts_again(string choice, string sent)
    {
        Lose(price: 20);
        // Back must not close the modal, or the choice could not be tapped next.
        Player.Press(Key.Back);
        Player.Tap(choice);
        Player.PlayUntil(() => Player.Stage.Root.Find("NoInternet") is not null);
        Assert.Null(days);

        // The answer is set only after the first try has ended in NoInternet, so Button1 repeats
        // the request with success.
        Answers[Solved] =
            """[{"DailyStreakStatus":{"StreakNumber":6,"LastRegisteredDate":"2020-01-01T00:00:00","TimeUntilExpiration":"20:00:00","TimeUntilUnrecoverable":"1.20:00:00","RecoveryPrice":30},"RewardChest":null}]""";
        Player.Play(0.5);
        Player.Tap("Button1");
        Player.PlayUntil(() => days is not null);
        Assert.EndsWith(sent, Sent(Solved));
        Assert.Equal((6, false), (days, AlertModalManager.Instance.HasOpenedModals()));
    }

    [Fact]
    public void Who_has_too_few_coins_is_not_asked_for_them()
    {
        Lose(price: 21);
        Assert.False(Player.Stage.Root.Find("PayTokens")!.Active);
    }
}
