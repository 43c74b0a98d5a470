namespace Quorvel.Pelliwick.Tests;

public sealed class CalendarTests(RunningServer server) : IClassFixture<RunningServer>
{
    /// <summary>When the player was there, what the player's clock shows later, and whether it is a new day by then.</summary>
    [Theory]
    [InlineData("2026-12-22T19:04:00+01:00", "2026-12-23T19:00:00+01:00", true)]
    [InlineData("2026-12-22T23:50:00+01:00", "2026-12-23T00:01:00+01:00", true)]
    [InlineData("2026-12-22T00:01:00+09:00", "2026-12-22T23:59:00+09:00", false)]
    // From Tokyo to Los Angeles the day comes twice, the other way one is hardly there.
    [InlineData("2026-12-23T10:00:00+09:00", "2026-12-22T20:00:00-08:00", false)]
    [InlineData("2026-12-23T10:00:00+09:00", "2026-12-23T18:00:00-08:00", true)]
    [InlineData("2026-12-22T22:00:00-08:00", "2026-12-24T08:00:00+09:00", true)]
    // The nights in which the clocks change.
    [InlineData("2027-03-27T22:00:00+01:00", "2027-03-28T00:10:00+01:00", true)]
    [InlineData("2027-10-31T00:10:00+02:00", "2027-10-31T23:50:00+01:00", false)]
    // A clock that was a month ahead, and one that was a month behind.
    [InlineData("2027-01-22T19:00:00+01:00", "2026-12-22T19:00:00+01:00", true)]
    [InlineData("2026-11-22T19:00:00+01:00", "2026-12-22T19:00:00+01:00", true)]
    public async Task All_that_is_daily_comes_anew_at_the_players_midnight(string before, string after, bool isNewDay)
    {
        var token = await server.LogIn();
        Assert.Equal((true, 1, true), await Visit(before));
        Assert.Equal((false, 1, false), await Visit(before));
        var (chest, streak, revu) = await Visit(after);
        Assert.Equal((isNewDay, isNewDay), (chest, revu));
        if (!isNewDay)
            Assert.Equal(1, streak);

        async Task<(bool Chest, int Streak, bool Revu)> Visit(string time)
        {
            server.Clock.Now = DateTimeOffset.Parse(time).UtcDateTime;
            (string, object)[] fields = [("token", token), ("dtu", time)];
            var wallet = await server.Ask("Player/AppAberto", fields);
            var chest = await server.Claim("Claim/Daily", token);
            Assert.Equal(chest.Ok, wallet["NextReward"].AsInt() == 0);
            var streak = await server.Ask("Streak/PuzzleComplete", fields);
            var money = await Revu("GetPlayerBookLibrary");
            var crosswords = await server.Ask("Crossword/TodaysCrossword", [.. fields, ("lang", RunningServer.English)]);
            Assert.Equal(
                DateTimeOffset.Parse(time).Day,
                crosswords["TodaysPuzzles"].AsRecords(static puzzle => puzzle["Day"].AsInt())[0]
            );
            return (chest.Ok, streak["DailyStreakStatus"].AsObject()["StreakNumber"].AsInt(), await Revu("GetFreeRevu") > money);

            async Task<int> Revu(string route) =>
                (await server.Ask("Library/" + route, fields))["PlayerBookLibrary"].AsObject()["Revu"].AsInt();
        }
    }
}
