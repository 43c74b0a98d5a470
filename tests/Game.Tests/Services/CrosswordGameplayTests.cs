/*
 * Plays a one-word crossword from stored data alone, with no answers set for the server. Calendar
 * stores the month with its single puzzle, Content stores the grid, and Open asks the gameplay
 * service to load them; the shared id ties the two records together. The version numbers given to
 * Calendar and Content decide whether saved letters still count. Letters turns the grid into text
 * for comparison.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;
using Quorvel.Pelliwick.Domain.LiveOps;
using Quorvel.Pelliwick.Domain.TodaysCrossword;

/// <summary>Crosswords without a connection.</summary>
public sealed class CrosswordGameplayTests : ServiceTests
{
    const int Year = 2026,
        Month = 11,
        Day = 7;

    readonly Guid id = Guid.NewGuid();

    /// <summary>
    /// Runs before each test, as xUnit makes a new instance for every one, so both start with the
    /// same live settings and group.
    /// </summary>
    public CrosswordGameplayTests()
    {
        var config = new LiveOpsConfig
        {
            EventsTab = new(true, 0),
            DailyStreak = new() { Enabled = true },
            TodayCrossword = new() { Enabled = true },
        };
        config.TodayCrossword.PropagacaoConfigs[1] = new PropagadorPorNumeroDeTilesResolvidos();
        Save(config);
        Save(new PlayerGrupoAB());
    }

    [Fact]
    public void Letters_stay_until_there_is_a_newer_version()
    {
        Calendar(version: 1);
        Content(version: 1);
        // Nothing is saved explicitly here; the next Open must find the letter that was typed.
        Open()!.Preencher("T");
        Assert.Equal("T__", Letters(Open()!));

        Calendar(version: 2);
        // The month now asks for version 2 while version 1 is stored, and the newer grid cannot be
        // fetched. Opening fails rather than showing the old one.
        Assert.Null(Open());
        Content(version: 2);
        // The letter belonged to version 1, so the new grid starts empty.
        Assert.Equal("___", Letters(Open()!));
    }

    [Fact]
    public void A_solved_crossword_is_shown_again_with_its_answers_and_counts_once()
    {
        Calendar(version: 1);
        Content(version: 1);
        var game = Open()!;
        foreach (var letter in "TEA")
            game.Preencher(letter.ToString());
        Assert.True(game.Puzzle!.IsComplete());
        // The game in progress is removed on completion; from then on the status in the month
        // marks the puzzle as solved.
        Assert.Empty(Stored<PuzzleCrossword>());
        Assert.Equal(CrosswordStatus.Completo, Stored<TodaysCrosswordYearMonth>().Single().Fases[0].Status);

        game = Open()!;
        // No saved game is left, so the letters come from the answers in the content.
        Assert.Equal((true, "TEA"), (game.Puzzle!.OpenedAsReplay, Letters(game)));
        game.ResetCrossword();
        foreach (var letter in "TEA")
            game.Preencher(letter.ToString());
        // Solving it again after a reset reports the puzzle a second time. The month, complete
        // with its one puzzle, is reported just the first time.
        Assert.Equal(2, Events.Count(static told => told.StartsWith("batches puzzle_complete", StringComparison.Ordinal)));
        Assert.Single(Events, static told => told.StartsWith("batches tc_month_archive_complete", StringComparison.Ordinal));
    }

    static string Letters(CrosswordGameplayService game) =>
        string.Concat(game.Puzzle!.Slots.Select(static slot => slot.Empty() ? "_" : slot.LetraPreenchida));

    /// <summary>
    /// Older months are deleted first, so that a single record is left and carries the requested
    /// version.
    /// </summary>
    void Calendar(int version)
    {
        foreach (var old in Stored<TodaysCrosswordYearMonth>())
            DataMapper.Database.Instance.Delete<TodaysCrosswordYearMonth>(old.Id);
        Save(
            new TodaysCrosswordYearMonth(
                Language,
                Year,
                Month,
                [new TodaysCrosswordFase(id, Day, 0, CrosswordTamanho.Small, CrosswordStatus.Comprado, version)]
            )
        );
    }

    /// <summary>
    /// The answer TEA gives three slots, which is why an untouched grid reads "___".
    /// </summary>
    void Content(int version) =>
        Save(
            new PuzzleCrosswordContent(
                id,
                Year,
                Month,
                Day,
                0,
                3,
                1,
                CrosswordTamanho.Small,
                [new CifraCrosswordContent(Guid.NewGuid(), "A hot drink", "TEA", "TEA", new CifraCrosswordTransform(), false)],
                Language,
                version,
                ""
            )
        );

    /// <returns>Null when it cannot be had.</returns>
    CrosswordGameplayService? Open()
    {
        var game = new CrosswordGameplayService();
        // Null means no answer yet; the wait ends on failure as well as on success.
        bool? opened = null;
        game.UpdateCrosswordPuzzle(Day, Month, Year, 0, (ok, _) => opened = ok);
        Game.Player.PlayUntil(() => opened is not null);
        return opened == true ? game : null;
    }
}
