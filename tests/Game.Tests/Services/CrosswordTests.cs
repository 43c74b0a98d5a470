/*
 * Covers the crossword service's fetching, its upload of solved puzzles and its archive. The first
 * two tests use canned answers, and leave them out to stand for a lost connection; the third
 * starts a real game server and points the services at it. Solved puzzles are written both as
 * progress and as scheduled uploads, and the tests watch how the server's answer clears the second
 * and updates the first. Today and Month turn the callbacks into plain return values.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;
using Quorvel.Pelliwick.Domain.TodaysCrossword;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Service.Interface;

public sealed class CrosswordTests : ServiceTests
{
    const string Upload = "Crossword/CompletarCrosswordFase";

    readonly PuzzleCrosswordService crosswords = new();

    [Fact]
    public void Todays_crosswords_are_fetched_once_a_day_and_again_when_they_are_over()
    {
        Answers["Crossword/TodaysCrossword"] =
            """[{"Year":2026,"Month":12,"TodaysPuzzles":[{"PuzzleId":"1aca585a-8e15-3029-89a0-54aa078acec2","Year":2026,"Month":12,"Day":24,"Fase":0,"Tamanho":1,"Status":2,"Versao":1}],"CrosswordProgressos":[],"TimeUntilExpiration":"05:07:09"}]""";
        Assert.Equal(24, Today()!.Fases[0].Day);
        Answers.Clear();
        // The answers are gone, so this result has to come from what was stored.
        Assert.NotNull(Today());
        // Six hours exceed the 05:07:09 until expiration. The stored puzzles no longer count, even
        // when the new request fails.
        Game.Clock.Now += TimeSpan.FromHours(6);
        Assert.Null(Today());
        Assert.Null(crosswords.GetLocalTodaysPuzzles());
    }

    [Fact]
    public void What_was_solved_without_a_connection_waits_until_it_is_told()
    {
        Solve(3);
        WaitFor(Upload);
        // The upload got no answer, so the solved puzzle stays scheduled.
        Assert.Single(Stored<ScheduledTodaysCrosswordYearMonthProgress>());

        Answers[Upload] = """[{"Year":2026,"Month":12,"CrosswordProgressos":[{"Day":3,"Fase":0},{"Day":1,"Fase":1}]}]""";
        crosswords.TrackearFasesCrosswordAgendadas();
        // Solved while the other answer is on its way, and its own never comes.
        Save(
            new ScheduledTodaysCrosswordYearMonthProgress(
                Language,
                2026,
                12,
                [new TodaysCrosswordFaseProgresso(3, 0), new TodaysCrosswordFaseProgresso(4, 1)]
            )
        );
        // Removes the record with one puzzle that was being sent, leaving the one with days 3 and
        // 4. When the answer arrives it must be matched by puzzle, not by record: day 3 is
        // confirmed and goes, day 4 waits on.
        Database.Instance.Delete<ScheduledTodaysCrosswordYearMonthProgress>(
            Stored<ScheduledTodaysCrosswordYearMonthProgress>().First(static one => one.Fases.Count == 1).Id
        );
        WaitFor(Upload, 2);
        Assert.Equal(4, Assert.Single(Assert.Single(Stored<ScheduledTodaysCrosswordYearMonthProgress>()).Fases).Day);
        // Day 1 was never solved here; it comes from the server's answer.
        Assert.Equal(
            [3, 1],
            Assert.Single(Stored<TodaysCrosswordYearMonthProgresso>()).Fases.Select(static solved => solved.Day)
        );
    }

    [Fact]
    public void A_crossword_is_opened_solved_and_found_in_the_archive()
    {
        using var server = new Running(GameServer.Start(Game.Folder.Path, clock: Game.Clock).Result);
        // Replaces the connection made by the base class. It needs the address, so the server must
        // be running first.
        BaseService.Start(Game, server.Address, Game.Folder);
        var today = Today()!;
        Assert.Equal([1, 2], today.Fases.Select(static fase => (int)fase.Tamanho));
        // Read once, so that year, month and day belong to the same moment.
        var now = DateTimeProvider.Now;
        var (year, month, day) = (now.Year, now.Month, now.Day);

        Assert.True(
            Ask(callback =>
                crosswords.BuyArchivePuzzle(year, month, day, 1, TodayCrosswordBuyOption.NotNeeded, ok => callback(ok, null))
            )
        );
        // Buying also stores the grid, under the same id as the second puzzle in today's list.
        var content = Assert.Single(Stored<PuzzleCrosswordContent>());
        Assert.Equal((today.Fases[1].PuzzleId, 9, 1), (content.Id, content.Width, content.Fase));

        var progress = new TodaysCrosswordYearMonthProgresso(Language, year, month, [new TodaysCrosswordFaseProgresso(day, 1)]);
        Save(progress);
        crosswords.CompletarPuzzleCrossword(year, month, day, 1, Language);
        // An empty schedule means that the server has confirmed the puzzle. Asking for the archive
        // earlier could miss it.
        Game.Player.PlayUntil(static () => Stored<ScheduledTodaysCrosswordYearMonthProgress>().Count == 0);

        (int Months, int Solved)? archive = null;
        crosswords.UpdateArchiveResumo((months, solved) => archive = (months!.Count, solved!.Sum(static one => one.Fases.Count)));
        Game.Player.PlayUntil(() => archive is not null);
        Assert.Equal((12, 1), archive);
        // The day has two puzzles, so the index is needed along with the day to find the solved
        // one.
        Assert.Equal(
            CrosswordStatus.Completo,
            Month(year, month)!.Fases.Single(fase => (fase.Day, fase.IndiceDaFase) == (day, 1)).Status
        );
    }

    ITodaysCrosswordDailyPuzzles? Today()
    {
        (ITodaysCrosswordDailyPuzzles? Found, bool Came) today = default;
        // The flag tells an answer of null from no answer yet.
        crosswords.GetTodaysPuzzles(found => today = (found, true));
        Game.Player.PlayUntil(() => today.Came);
        return today.Found;
    }

    ITodaysCrosswordYearMonth? Month(int year, int month)
    {
        (ITodaysCrosswordYearMonth? Found, bool Came) answer = default;
        crosswords.GetYearMonth(year, month, (found, _) => answer = (found, true));
        Game.Player.PlayUntil(() => answer.Came);
        return answer.Found;
    }

    void Solve(int day)
    {
        // Progress is saved before completion is announced, the same order as in the archive test.
        Save(new TodaysCrosswordYearMonthProgresso(Language, 2026, 12, [new TodaysCrosswordFaseProgresso(day, 0)]));
        crosswords.CompletarPuzzleCrossword(2026, 12, day, 0, Language);
    }

    /// <summary>
    /// Lets a using declaration stop the server in a test that is not async; Dispose blocks until
    /// it has stopped.
    /// </summary>
    sealed class Running(GameServer server) : IDisposable
    {
        public string Address => server.Address;

        public void Dispose() => server.DisposeAsync().AsTask().Wait();
    }
}
