/*
 * Checks the worlds of puzzles that the server hands out and the progress it keeps for each player
 * and language. Worlds and puzzles arrive enciphered, and server.Decipher opens them before the
 * models read them. Progress goes out as fields made by server.Progress, and the answer tells the
 * number of the puzzle the player has reached. All tests share one server but use new tokens.
 */
namespace Quorvel.Pelliwick.Tests;

using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Service.Model;

public sealed class AdventureTests(RunningServer server) : IClassFixture<RunningServer>
{
    const string Korean = "027372f3-738d-4f47-99c2-309617e8f9c0";

    [Theory]
    [InlineData(RunningServer.English, "en", 1)]
    [InlineData(RunningServer.English, "en", 55)]
    [InlineData(Korean, "ko", 16)]
    public async Task A_world_comes_with_all_its_puzzles(string language, string locale, int number)
    {
        var records = (
            await server.Post("Puzzle/GetMundo", ("token", Guid.NewGuid()), ("lang", language), ("mundo", number))
        ).Records!;
        // The first record is the world, the second the list of its puzzles.
        var world = new Mundo(server.Decipher(records[0]).AsObject());
        var puzzles = server
            .Decipher(records[1])
            .AsRecords(puzzle => new Puzzle(puzzle, locale))
            .ToDictionary(puzzle => puzzle.Id);
        Assert.Equal((number, Guid.Parse(language)), (world.Numero, world.Language));
        // Twenty groups of five places make 100 puzzles in a world.
        Assert.Equal([.. Enumerable.Repeat(5, 20)], world.GruposDeFases.Select(group => group.Fases.Count));
        Assert.All(world.GruposDeFases.SelectMany(group => group.Fases), place => Assert.Contains(place.Puzzle, puzzles));
        // The solution is made of one letter from each clue's answer, in the order of the clues:
        // "CAT" and "DOG", both with index 1, would give "AO".
        Assert.All(puzzles.Values, puzzle =>
            Assert.Equal(
                puzzle.RespostaNormalizada,
                string.Concat(puzzle.Cifras.Select(clue => clue.RespostaNormalizada[clue.IndiceDaRespostaPrincipal]))
            )
        );

        // Both numbers count from 0, so this is the last place of the world. Asked for alone, it
        // must hold the same puzzle as in the whole world.
        var place = (Group: 19, Place: 4);
        var single = await server.Post(
            "Puzzle/Get",
            ("token", Guid.NewGuid()),
            ("lang", language),
            ("mundo", number),
            ("grupo", place.Group),
            ("fase", place.Place)
        );
        Assert.Equal(
            world.GruposDeFases[place.Group].Fases[place.Place].Puzzle,
            new Puzzle(server.Decipher(single.Records!.Single()).AsObject(), locale).Id
        );
    }

    [Fact]
    public async Task Whoever_wants_it_harder_gets_other_puzzles_and_fewer_letters()
    {
        var token = await server.LogIn();
        var first = new List<Guid>();
        var letters = new List<int>();
        foreach (var difficulty in new[] { PuzzleDifficulty.NEW_EASY, PuzzleDifficulty.NEW_MEDIUM, PuzzleDifficulty.NEW_HARD })
        {
            (string, object)[] wish =
            [
                ("token", token),
                ("lang", RunningServer.English),
                ("mundo", 1),
                ("grupo", 2),
                ("fase", 0),
                ("dificuldadeDoPuzzle", (int)difficulty),
            ];
            // The same fields go to all three routes, so world, single puzzle and letters belong
            // to one difficulty and one place.
            var world = new Mundo(server.Decipher((await server.Post("Puzzle/GetMundo", wish)).Records![0]).AsObject());
            first.Add(new Puzzle(server.Decipher((await server.Post("Puzzle/Get", wish)).Records!.Single()).AsObject(), "en").Id);
            Assert.Equal(world.GruposDeFases[2].Fases[0].Puzzle, first[^1]);
            letters.Add(
                new TestePropagacao((await server.Ask("Player/GetAlgoritmoDePropagacao", wish))["Propagacao"].AsObject())
                    .ValoresDePropagacao()
                    .Sum()
            );
        }
        Assert.Equal(3, first.Distinct().Count());
        // The order alone would allow equal sums. With three distinct ones, as the next check
        // asks, they must fall strictly from easy to hard.
        Assert.Equal(letters.OrderDescending(), letters);
        Assert.Equal(3, letters.Distinct().Count());
    }

    [Fact]
    public async Task Of_two_devices_the_further_one_leads_and_their_places_are_joined()
    {
        var token = await server.LogIn();
        // 100 puzzles of world 1 and one place done in world 2 make the next puzzle number 102.
        Assert.Equal(102, (await Save(token, 2, 0, 3)).NumeroDoPuzzle);
        // Three places in the last group of world 1 reach only 95 + 3 + 1 = 99, so the earlier 102
        // stands.
        Assert.Equal(102, (await Save(token, 1, 19, 0, 1, 2)).NumeroDoPuzzle);
        // Place 3 was saved before and is not doubled. Place 1 is new and comes behind it.
        Assert.Equal([3, 1], (await Save(token, 2, 0, 1, 3)).Fases);
        // The other language has its own progress and is still at the first puzzle.
        Assert.Equal(1, new Progresso(await server.Ask("Player/Progresso", ("token", token), ("lang", Korean))).NumeroDoPuzzle);

        var reset = new Progresso(await server.Ask("Player/ResetarProgresso", ("token", token), ("lang", RunningServer.English)));
        Assert.Equal((1, 1), (reset.NumeroDoPuzzle, reset.Versao));

        // The other device has not heard of it yet.
        Assert.Equal(1, (await Save(token, 2, 0, 4)).NumeroDoPuzzle);
    }

    [Fact]
    public async Task Damaged_or_impossible_progress_is_refused()
    {
        var token = await server.LogIn();
        // The loop appends one changed field to these good ones. World 2, group 1 and place 3 are
        // possible in themselves, so the server has to notice that they no longer fit the rest.
        // Place 5 lies outside 0 to 4.
        var good = server.Progress(token, 1, 0, 2);
        foreach (
            var (name, value) in new (string, object)[]
            {
                ("mundo", 2),
                ("grupo", 1),
                ("fases[0]", 3),
                ("fases[0]", 5),
                ("ts", "1"),
                ("hsh", ""),
                ("lang", Guid.NewGuid()),
                ("mundo", "x"),
            }
        )
            Assert.Equal(
                ResponseStatus.InputError,
                (await server.Post("Player/SalvarProgresso", [.. good, (name, value)])).Status
            );
        // Here each set of fields is made as a whole and fits together, so the numbers themselves
        // must be refused: worlds 57 and 0, and group 20 where 19 is the last.
        foreach (
            var impossible in new[] { server.Progress(token, 57, 0), server.Progress(token, 1, 20), server.Progress(token, 0, 0) }
        )
            Assert.Equal(ResponseStatus.InputError, (await server.Post("Player/SalvarProgresso", impossible)).Status);
        // None of the refused requests has left a trace.
        Assert.Equal(
            1,
            new Progresso(await server.Ask("Player/Progresso", ("token", token), ("lang", RunningServer.English))).NumeroDoPuzzle
        );
    }

    async Task<Progresso> Save(Guid token, int world, int group, params int[] places) =>
        new(await server.Ask("Player/SalvarProgresso", server.Progress(token, world, group, places)));
}
