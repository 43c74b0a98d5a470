/*
 * Asks the running server for crosswords of last December and checks which of them want their
 * clues rated and which dates are refused. InLastDecember builds the request from the server's
 * clock, taking the year before so that the month is over whatever the present date.
 */
namespace Quorvel.Pelliwick.Tests;

using Quorvel.Service.Model;

public sealed class CrosswordTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Fact]
    public async Task Some_crosswords_ask_what_players_think_of_their_clues()
    {
        var asking = 0;
        for (var day = 1; day <= 5; day++)
            foreach (var number in (int[])[0, 1])
            {
                var clues = (await server.Open("Crossword/getPuzzle", InLastDecember(day, number)))["CrosswordPuzzle"]
                    .AsObject()["Cifras"]
                    .AsList()!;
                // Single throws if the clues of one puzzle disagree, so a puzzle asks for ratings
                // on all of its clues or on none.
                asking += clues.Select(static clue => clue.AsObject()["NeedsRating"].AsBoolean()).Distinct().Single() ? 1 : 0;
            }
        // Two of the ten puzzles, five days with two each.
        Assert.Equal(2, asking);
    }

    /// <summary>
    /// The wrong value is added behind the valid one of the same name, so the test relies on the
    /// later one counting.
    /// </summary>
    [Theory]
    [InlineData("year", 1999)]
    [InlineData("year", 2999)]
    [InlineData("day", 32)]
    [InlineData("fase", 2)]
    public async Task There_is_none_outside_the_archive(string field, int value) =>
        Assert.Equal(
            ResponseStatus.InputError,
            (await server.Post("Crossword/getPuzzle", [.. InLastDecember(1, 0), (field, value)])).Status
        );

    (string, object)[] InLastDecember(int day, int number) =>
        [
            ("lang", RunningServer.English),
            ("country", "US"),
            ("year", server.Clock.Now.Year - 1),
            ("month", 12),
            ("day", day),
            ("fase", number),
        ];
}
