/*
 * Checks the daily streak from a solved puzzle to the result shown to the player. Solve runs the
 * flow: StreakService asks Streak/Get for the status, and when the streak can go on or start anew
 * it reports to Streak/PuzzleComplete. Tests choose the outcome through Answers, through a
 * DailyStreakStatus saved beforehand and by moving the game's clock. SwitchOn has to come first,
 * because without the live-ops setting the flow ends before a request is sent.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using System.Globalization;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.DailyStreak;
using Quorvel.Pelliwick.Domain.LiveOps;
using State = Quorvel.Pelliwick.Domain.Interface.DailyStreak.StreakPuzzleCompleteFlowState;

public sealed class StreakTests : ServiceTests
{
    readonly StreakService streak = new();

    /// <summary>
    /// The two spans decide the state of the streak. Both positive, as by default, means alive; a
    /// negative first one means expired but recoverable; both negative means lost.
    /// </summary>
    static string Status(int number, string untilExpiration = "20:00:00", string untilUnrecoverable = "1.20:00:00") =>
        $$"""{"StreakNumber":{{number}},"LastRegisteredDate":"2020-01-01T00:00:00","TimeUntilExpiration":"{{untilExpiration}}","TimeUntilUnrecoverable":"{{untilUnrecoverable}}","RecoveryPrice":30}""";

    /// <summary>
    /// The flow is started before its results are asked for, and the game is played on until the
    /// callback has come, since an answer may need several steps.
    /// </summary>
    IStreakPuzzleCompleteFlowContents Solve()
    {
        IStreakPuzzleCompleteFlowContents? result = null;
        streak.StartPuzzleCompleteFlow();
        streak.GetPuzzleCompleteFlowResults(contents => result = contents);
        Game.Player.PlayUntil(() => result is not null);
        return result!;
    }

    static void SwitchOn() => LiveOpsService.UpdateConfig(new() { DailyStreak = new(enabled: true) });

    [Fact]
    public void Without_streaks_or_twice_a_day_nothing_is_asked()
    {
        // Three reasons to do nothing, one after the other: no setting yet, a config without
        // streaks, and a streak already registered today.
        Assert.Equal(State.NOT_NEEDED, Solve().State);
        LiveOpsService.UpdateConfig(new());
        Assert.Equal(State.NOT_NEEDED, Solve().State);
        SwitchOn();
        Save(new DailyStreakStatus(3, DateTimeProvider.Today, default, default, 0));
        Assert.Equal(State.NOT_NEEDED, Solve().State);
        Assert.Empty(Game.Server.Requests);
    }

    /// <summary>
    /// With -1 hour and 23 hours left the player must first decide about recovery, so no completion
    /// is sent. With both spans negative there is nothing to recover, and the completion carries
    /// recoveryOption=1 to begin again.
    /// </summary>
    [Theory]
    [InlineData("20:00:00", "1.20:00:00", State.STREAK_ADVANCED, "")]
    [InlineData("-01:00:00", "23:00:00", State.RECOVERY_NEEDED, null)]
    [InlineData("-2.00:00:00", "-1.00:00:00", State.STREAK_ADVANCED, "&recoveryOption=1")]
    public void A_puzzle_goes_on_with_a_streak_or_begins_another_one(
        string untilExpiration,
        string untilUnrecoverable,
        State state,
        string? sent
    )
    {
        SwitchOn();
        // Streak/Get says 6 and the completion says 7, so the 7 checked below proves that the
        // later status is the one shown.
        Answers["Streak/Get"] = $"[{Status(6, untilExpiration, untilUnrecoverable)}]";
        Answers["Streak/PuzzleComplete"] =
            $$"""[{"DailyStreakStatus":{{Status(7)}},"RewardChest":{"ChestContents":[{"Item":1,"Count":20}],"PlayerRefresh":{{Wallet}},"ChestValue":20} }]""";
        var result = Solve();
        Assert.Equal(state, result.State);
        if (sent is null)
        {
            Assert.DoesNotContain(Game.Server.Requests, static request => request.Path == "/Streak/PuzzleComplete");
            // The status from Streak/Get is kept locally even though the flow stopped before the
            // completion.
            Assert.True(streak.GetLocalDailyStreakInfo().NeedsToBeRecovered());
            return;
        }
        Assert.Equal(sent, Sent("Streak/PuzzleComplete")[^sent.Length..]);
        Assert.Equal(
            (7, 20, 40),
            (result.Streak!.StreakNumber, result.Rewards!.Single().Count, PlayerService.GetPlayer()!.Coins)
        );
        Assert.Contains("batches received_reward number_coins=20 reward_type=streak", Events);
        // Only the streak that could no longer be recovered is reported as lost, which is the row
        // with a recovery option.
        Assert.Equal(sent != "", Events.Contains("batches daily_streak_lost intentional=False"));
    }

    [Fact]
    public void A_silent_server_gives_a_code_and_another_try()
    {
        SwitchOn();
        // No answers are set, so the first request already fails with 7047. Once Streak/Get
        // answers and the completion brings an empty list, the code is 7048; the change shows that
        // the retry got one request further.
        var failed = Solve();
        Assert.Equal((State.NO_RESPONSE, "7047"), (failed.State, failed.ErrorMessage.Split('-')[0]));

        Answers["Streak/Get"] = $"[{Status(1)}]";
        Answers["Streak/PuzzleComplete"] = "[]";
        IStreakPuzzleCompleteFlowContents? again = null;
        failed.RetryAction!(result => again = result);
        Game.Player.PlayUntil(() => again is not null);
        Assert.Equal((State.NO_RESPONSE, "7048"), (again!.State, again.ErrorMessage.Split('-')[0]));
    }

    [Fact]
    public void Days_without_the_server_are_counted_here_and_told_as_soon_as_it_answers()
    {
        SwitchOn();
        // Registered yesterday and expiring tomorrow, so the first day of the loop continues this
        // streak and makes 3 into 4.
        Save(new DailyStreakStatus(3, DateTimeProvider.Today.AddDays(-1), DateTimeProvider.Today.AddDays(1), default, 0));
        for (var day = 4; day <= 5; day++)
        {
            Assert.Equal(State.NO_RESPONSE, Solve().State);
            // A second puzzle on the same day asks the server again, as the day is still untold,
            // but must not raise the number twice.
            Assert.Equal(State.NO_RESPONSE, Solve().State);
            Assert.Equal(day, streak.GetLocalDailyStreakInfo().StreakNumber);
            Game.Clock.Now += TimeSpan.FromDays(1);
        }

        Answers["Streak/Get"] = $"[{Status(5)}]";
        Answers["Streak/PuzzleComplete"] = $$"""[{"DailyStreakStatus":{{Status(6)}}}]""";
        Assert.Equal(State.STREAK_ADVANCED, Solve().State);
        // Both days of the loop go along with the first request that is answered; the completion
        // after it must not repeat them.
        Assert.EndsWith("&days[0]=2026-12-22&days[1]=2026-12-23", Sent("Streak/Get"));
        Assert.DoesNotContain("days", Sent("Streak/PuzzleComplete"));
    }

    /// <summary>
    /// The number is the distance from today to the recorded day. A record one day ahead still
    /// counts as lived, whereas one 31 days ahead is not believed, or the player would wait a month
    /// for a new day.
    /// </summary>
    [Theory]
    [InlineData(-1, true)]
    [InlineData(0, false)]
    // Flown west, over the date line.
    [InlineData(1, false)]
    // The clock was a month ahead.
    [InlineData(31, true)]
    public void A_day_is_new_unless_it_has_been_lived_already(int days, bool isNew) =>
        Assert.Equal(isNew, DateTimeProvider.IsNewDaySince(DateTimeProvider.Today.AddDays(days)));

    [Fact]
    public void The_nag_comes_the_day_after_the_first_puzzle_and_stays()
    {
        Assert.False(streak.ShouldSeeDailyStreakNag());
        var metrics = PlayerMetricsService.GetPlayerMetrics()!;
        metrics.SetFirstPuzzleCompletedDate(DateTimeProvider.Now);
        PlayerMetricsService.Save(metrics);
        Assert.False(streak.ShouldSeeDailyStreakNag());
        Game.Clock.Now += TimeSpan.FromDays(1);
        Assert.True(streak.ShouldSeeDailyStreakNag());
        // Back on the day that gave false before, the answer is now true, so having once been due
        // is remembered and not worked out again from the clock.
        Game.Clock.Now -= TimeSpan.FromDays(1);
        Assert.True(streak.ShouldSeeDailyStreakNag());
    }
}
