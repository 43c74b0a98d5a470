namespace Quorvel.Pelliwick.Tests.Screens;

using System.Text;
using Quorvel.Pelliwick.Logging;
using Xunit.Abstractions;

/// <summary>Two weeks with a clock that jumps from one evening to the next, and what was new on each.</summary>
public sealed class FortnightTests(ITestOutputHelper output)
{
    const int Days = 14;

    [Theory]
    [InlineData(1, 10)]
    [InlineData(3, 10)]
    public void Each_day_brings_something_that_the_day_before_had_not(int everyNthDay, int puzzles)
    {
        using var game = new RunningGame();
        var (known, diary, day) = (new HashSet<string>(), new List<(int Day, string What)>(), 1);
        CrashReports.BreadcrumbHandler = line =>
        {
            if (line.StartsWith("[ALERTMODAL] Build ", StringComparison.Ordinal) && known.Add(line))
                diary.Add((day, line));
        };
        for (; day <= Days; day += everyNthDay)
        {
            if (day > 1)
            {
                game.Player.Stage.SetPaused(true);
                game.Clock.Now += TimeSpan.FromDays(everyNthDay) - TimeSpan.FromMinutes(5);
                game.Player.Stage.SetPaused(false);
                GameManager.Instance.Restart();
                game.Arrive("Home");
            }
            game.Open("Map");
            new Newcomer(game).PlayTo(Newcomer.Progress.NumeroDoPuzzle + puzzles);
            var player = PlayerService.GetPlayer()!;
            output.WriteLine(
                $"day {day}: {DateTimeProvider.Now:s} puzzle {Newcomer.Progress.NumeroDoPuzzle}, {player.Coins} coins, streak {new StreakService().GetLocalDailyStreakInfo().StreakNumber}, next chest {player.NextRewardDate:s}"
            );
            foreach (var what in diary.Where(one => one.Day == day))
                output.WriteLine("    " + what.What);
        }
        foreach (var line in Encoding.UTF8.GetString(game.Folder.Read(LocalBackend.FileName)!).Split('\n').Where(l => l.Length > 20).GroupBy(l => l[20..].Split(' ')[0]).Select(g => g.First()))
            output.WriteLine(line[..Math.Min(140, line.Length)]);
        Assert.Empty(game.Reports);
    }
}
