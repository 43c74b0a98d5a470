/*
 * Tests the daily streak and its coins over HTTP, against a server whose clock stands still at
 * noon on the 22nd. Each test logs in a player of its own; the first two plant a streak of six
 * through Change, then solve a puzzle and compare the days and coins in the answer. Requests are
 * repeated on purpose, because a day, a payment or a gift must count only once.
 */
namespace Quorvel.Pelliwick.Tests;

public sealed class StreakTests(RunningServer server) : IClassFixture<RunningServer>
{
    /// <summary>
    /// The player's own time as sent with each request; the clock is in UTC, so the text ends in Z.
    /// </summary>
    readonly string now = server.Clock.Now.ToString("o");

    /// <summary>
    /// How long ago the last day of a streak of six is, what the player does, and how many days there are then.
    /// </summary>
    [Theory]
    [InlineData(0, null, 6, 0)]
    [InlineData(1, null, 7, 70)]
    [InlineData(2, 1, 1, 0)]
    [InlineData(2, 3, 7, 70 - 25)]
    [InlineData(3, 3, 1, 0)]
    public async Task A_day_counts_once_and_a_streak_can_be_mended_for_one_day(int daysAgo, int? recovery, int days, int coins)
    {
        var token = await server.LogIn();
        // With the last day two days back, option 3 mends the gap: six days become 7, and 100
        // coins become 100 + 70 - 25 = 145. A day further back the same option no longer helps,
        // and the streak starts again at 1 with the coins untouched.
        server.Change(token, player =>
            (player.Days, player.LastDay, player.Coins) = (6, server.Clock.Now.AddDays(-daysAgo), 100)
        );
        var status = await server.Ask("Streak/Get", ("token", token), ("dtu", now));
        // A streak expires once its last day is two days back and is beyond mending at three.
        Assert.Equal(
            (daysAgo > 1, daysAgo > 2),
            (Passed(status, "TimeUntilExpiration"), Passed(status, "TimeUntilUnrecoverable"))
        );

        (string, object)[] solved = recovery is { } option
            ? [("token", token), ("dtu", now), ("recoveryOption", option)]
            : [("token", token), ("dtu", now)];
        // The second round sends the same request, and the expected numbers stay the same, so
        // neither the day nor the coins may be booked again.
        for (var time = 0; time < 2; time++)
        {
            var answer = await server.Ask("Streak/PuzzleComplete", solved);
            Assert.Equal(days, answer["DailyStreakStatus"].AsObject()["StreakNumber"].AsInt());
            Assert.Equal(100 + coins, new PlayerRefresh(answer["RewardChest"].AsObject()["PlayerRefresh"].AsObject()).Coins);
        }

        // The server sends the time left, which is negative once the moment is over.
        static bool Passed(Dictionary<string, object?> status, string time) =>
            TimeSpan.Parse(status[time].AsString()!) < TimeSpan.Zero;
    }

    /// <summary>
    /// The planted streak ends on the 18th. The 19th, 20th and 21st sent late, and today's puzzle,
    /// make 6 + 3 + 1 = 10. Without the 19th the chain breaks, and only the 20th, 21st and today
    /// count, which gives 3; with no late days only today is left.
    /// </summary>
    [Theory]
    [InlineData(10, "2026-12-19 2026-12-20 2026-12-21", 10, 70)]
    [InlineData(10, "2026-12-18 2026-12-20 2026-12-21", 3, 0)]
    [InlineData(0, "", 1, 0)]
    public async Task Days_without_a_server_are_counted_later_and_their_treasure_comes_with_the_next_puzzle(
        int coins,
        string late,
        int days,
        int treasure
    )
    {
        var token = await server.LogIn();
        server.Change(token, player =>
            (player.Days, player.LastDay, player.Coins) = (6, new(2026, 12, 18, 20, 0, 0, default), coins)
        );
        (string, object)[] fields =
        [
            ("token", token),
            ("dtu", now),
            .. late.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select((day, i) => ($"days[{i}]", (object)day)),
        ];
        // The late days go out twice here and a third time with the puzzle, yet must be added
        // once. The 70 coins are looked for only in the puzzle's answer.
        for (var time = 0; time < 2; time++)
            await server.Ask("Streak/Get", fields);
        var answer = await server.Ask("Streak/PuzzleComplete", fields);
        Assert.Equal(days, answer["DailyStreakStatus"].AsObject()["StreakNumber"].AsInt());
        Assert.Equal(coins + treasure, new PlayerRefresh(answer["RewardChest"].AsObject()["PlayerRefresh"].AsObject()).Coins);
    }

    [Fact]
    public async Task A_clock_that_is_wrong_by_years_neither_stops_a_streak_nor_brings_a_gift_twice()
    {
        var token = await server.LogIn();
        // The same player sends both clocks, one far behind the server's and one far ahead. After
        // the second the streak must still be 1 and the Revu still 100, so the leap between them
        // brings neither a further day nor another gift.
        foreach (var clock in (string[])["2001-01-01T12:00:00+02:00", "2040-01-01T12:00:00+02:00"])
        {
            var solved = await server.Ask("Streak/PuzzleComplete", ("token", token), ("dtu", clock));
            Assert.Equal(1, solved["DailyStreakStatus"].AsObject()["StreakNumber"].AsInt());
            var library = await server.Ask("Library/GetFreeRevu", ("token", token), ("dtu", clock));
            Assert.Equal(100, library["PlayerBookLibrary"].AsObject()["Revu"].AsInt());
        }
    }
}
