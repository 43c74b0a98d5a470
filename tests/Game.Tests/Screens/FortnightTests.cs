namespace Quorvel.Pelliwick.Tests.Screens;

using System.Text;
using Quorvel.Pelliwick.Logging;
using Xunit.Abstractions;

/// <summary>
/// Two weeks with a clock that jumps from one evening to the next. The output is a diary: what each day brought for the first
/// time. To read it, run <c>dotnet test tests/Game.Tests --filter Fortnight --logger "console;verbosity=detailed"</c>.
/// </summary>
public sealed class FortnightTests(ITestOutputHelper output)
{
    const int Days = 14;

    /// <summary>The beginnings of the events that tell of something a player notices.</summary>
    static readonly string[] Noticed =
    [
        "[ALERTMODAL] Build ",
        "avatar_unlocked",
        "collectibles_",
        "cs_modal_",
        "mp_tutorial",
        "received_reward",
        "tc_tutorial",
        "world_complete",
    ];

    /// <param name="every">The player comes each day, or each so many days.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void Each_day_has_a_chest_and_something_that_no_day_before_had(int every)
    {
        using var game = new RunningGame();
        var known = new HashSet<string>();
        var dialogs = new List<string>();
        CrashReports.BreadcrumbHandler = dialogs.Add;
        for (var day = 1; day <= Days; day += every)
        {
            if (day > 1)
            {
                // A little earlier each evening; the window was closed in between.
                game.Clock.Now += TimeSpan.FromDays(every) - TimeSpan.FromMinutes(5);
                GameManager.Instance.Restart();
                game.Arrive("Home");
            }
            game.Open("Map");
            new Newcomer(game).PlayTo(Newcomer.Progress.NumeroDoPuzzle + 10);
            game.Open("Events");
            game.Player.Play(3);

            var met = dialogs
                .Concat(Events(game))
                .Where(static what => Array.Exists(Noticed, beginning => what.StartsWith(beginning, StringComparison.Ordinal)))
                .Where(known.Add)
                .ToList();
            var (player, streak) = (PlayerService.GetPlayer()!, new StreakService().GetLocalDailyStreakInfo().StreakNumber);
            output.WriteLine($"Day {day}: puzzle {Newcomer.Progress.NumeroDoPuzzle}, {player.Coins} coins, {streak} in a row");
            met.ForEach(what => output.WriteLine("    " + what));
            Assert.NotEmpty(met);
            Assert.Equal(every == 1 ? day : 1, streak);
            // The first one comes with the second day.
            if (day > 1)
                Assert.Equal(DateTimeProvider.Today.AddDays(1), player.NextRewardDate.Date);
        }
        Assert.Empty(game.Reports);
    }

    /// <summary>Without their time.</summary>
    static IEnumerable<string> Events(RunningGame game) =>
        Encoding
            .UTF8.GetString(game.Folder.Read(LocalBackend.FileName)!)
            .Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(static line => line[(line.IndexOf(' ') + 1)..]);
}
