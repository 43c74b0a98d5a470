/*
 * Checks how the letters of a solved clue spread to the others, and which limits hold them back.
 * Most tests build a board with Game, solve its first clue through Solve and count the cells
 * given. Amounts are often set to 9, more than the board can take, so that the limit under test
 * decides the count. Others cover Japanese and Korean boards, unusable amounts, and reading the
 * settings from JSON.
 */
namespace Quorvel.Pelliwick.Tests.Model;

using Quorvel.Qson;

public class PuzzlePropagationTests
{
    /// <summary>Solves the first clue and counts what the others got of it.</summary>
    static int Solve(PlayedPuzzle game)
    {
        // Relies on the cursor standing in an empty first clue, where the constructor of the board
        // puts it.
        game.Type(game.Puzzle.Cifras[0].RespostaNormalizada);
        Assert.Equal(EstadoDaResposta.Correta, game.Clue!.EstadoDaResposta);
        // Given letters arrive locked and never land in the solved clue itself.
        Assert.All(game.Propagated, pair => Assert.True(pair.SlotTarget.Validado && pair.SlotTarget.Cifra.Indice != 0));
        return game.Propagated.Count;
    }

    static PlayedPuzzle Game(TestePropagacao propagation, string main, params string[] answers) =>
        new(PlayedPuzzle.Make(main, answers), propagation);

    /// <summary>
    /// BAAB holds A twice but draws for it once, so amount 1 gives one cell. B occurs in no other
    /// clue.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(9, 4)] // five clues have an A, and one of them nothing else
    public void Each_letter_goes_to_as_many_cells_as_were_drawn(int amount, int given)
    {
        var game = Game(
            new()
            {
                Proporcoes =
                [
                    [amount],
                ],
            },
            "B",
            "BAAB",
            "CAT",
            "A",
            "HAT",
            "OATS",
            "FLAT"
        );
        Assert.Equal(given, Solve(game));
        // The clue A has a single cell, so giving it the letter would solve it; it stays empty at
        // every amount.
        Assert.Equal("_", game.Board.Split(' ')[2]);
    }

    [Fact]
    public void No_clue_is_ever_ended_by_a_given_letter()
    {
        for (var seed = 0; seed < 50; seed++)
        {
            // The cells are drawn at random, so many seeds are tried, and a failing one can be
            // repeated.
            GameRandom.Seed(seed);
            var game = Game(
                new()
                {
                    Proporcoes =
                    [
                        [9],
                    ],
                },
                "N",
                "NOON",
                "ONO",
                "NO",
                "NOO"
            );
            Solve(game);
            // Even with plenty of letters, each of the other clues keeps exactly one empty cell:
            // NO gets one letter, ONO and NOO two.
            Assert.All(game.Board.Split(' ')[1..], clue => Assert.Single(clue, '_'));
        }
    }

    /// <summary>
    /// Each other clue has two cells, so an A would leave just one open. Odds of 0 block all three
    /// and 100 lets all three through.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(99, 3)]
    [InlineData(100, 3)]
    public void The_last_cell_but_one_can_be_left_to_the_player(int odds, int given)
    {
        // At 99 a letter could still be held back by chance; the fixed seed keeps the count at
        // three.
        GameRandom.Seed(1);
        Assert.Equal(
            given,
            Solve(
                Game(
                    new()
                    {
                        Proporcoes =
                        [
                            [9],
                        ],
                        SecondToLastPropagationOdds = odds,
                    },
                    "X",
                    "AXA",
                    "AB",
                    "AC",
                    "AD"
                )
            )
        );
    }

    /// <summary>
    /// After BAB the main answer BAA has two open cells, the A of ACHY and the A of ARMY. A limit
    /// of 2 holds both back, while 0 and 1 let both through.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 2)]
    [InlineData(2, 0)]
    public void The_main_answer_keeps_some_of_its_cells(int kept, int given) =>
        Assert.Equal(
            given,
            Solve(
                Game(
                    new()
                    {
                        Proporcoes =
                        [
                            [9],
                        ],
                        MinimoDeSlotsDisponiveis = kept,
                    },
                    "BAA",
                    "BAB",
                    "ACHY",
                    "ARMY"
                )
            )
        );

    /// <summary>A Japanese answer helps anywhere, and less and less as the board fills.</summary>
    [Theory]
    [InlineData(2, 0, 2)]
    [InlineData(2, 2, 1)]
    [InlineData(1, 3, 0)]
    public void Japanese_amounts_shrink_with_the_board(int amount, int locked, int given)
    {
        // The answers share hardly any characters, so the letters given can't come from matching
        // ones.
        string[] answers = ["サクラ", "ヤマガワ", "ユキダルマ"];
        var puzzle = PlayedPuzzle.Read(PlayedPuzzle.Json("", answers), "ja");
        // Built for its setup, which initialises the puzzle; the test then works on the puzzle
        // directly.
        var game = new PlayedPuzzle(
            puzzle,
            new()
            {
                Proporcoes =
                [
                    [amount],
                ],
            },
            PuzzleLanguage.JAPANESE
        );
        // All 3 + 4 + 5 cells lie under a single key, which is what lets a Japanese letter help in
        // any cell.
        Assert.Equal(12, Assert.Single(puzzle.SlotsPorLetra).Value.Count);
        foreach (var slot in puzzle.Cifras[2].Slots.Take(locked))
            slot.Revelar(false);
        foreach (var slot in puzzle.Cifras[0].Slots)
            slot.Revelar(false);
        // With the first clue's three cells, 3, 5 or 6 of 12 are locked. At 3 the amount of 2 is
        // kept, at 5 it falls to 1, and at 6 an amount of 1 falls to 0.
        Assert.Equal(given, puzzle.CarregarPropagacoes(puzzle.Cifras[0].Slots[0]).Count);
    }

    [Theory]
    [InlineData(true, "ㄱ")]
    [InlineData(false, "기")]
    public void Korean_answers_give_syllables_or_their_consonants(bool consonants, string given)
    {
        var puzzle = PlayedPuzzle.Read(PlayedPuzzle.Json("", "가방", "기차길"), "ko");
        var game = new PlayedPuzzle(
            puzzle,
            new()
            {
                Proporcoes =
                [
                    [1],
                ],
            },
            PuzzleLanguage.KOREAN,
            consonants
        );
        // 길 begins with ㄱ just as 기 does. Locking it leaves 기 as the one cell that 가 can help.
        puzzle.Cifras[1].Slots[2].Preencher("길", false);
        puzzle.Cifras[1].Slots[2].Validado = true;
        game.Type("가방");

        var slot = Assert.Single(game.Propagated).SlotTarget;
        // A full syllable is the target's own right one and arrives locked. A lone consonant is
        // only a hint: the cell still counts as unfilled.
        Assert.Equal((given, !consonants), (slot.LetraPreenchida, slot.Validado));
        Assert.Equal(!consonants, slot.Preenchido());
        slot.Preencher("고", false);
        // Over a hint the player's 고 can be typed and erased, which brings the ㄱ back. A locked
        // syllable takes neither, so 기 stays.
        Assert.Equal(consonants, slot.Apagar(false));
        Assert.Equal(given, slot.LetraPreenchida);
    }

    /// <summary>
    /// No rows at all, an index past the last row, and a negative index.
    /// </summary>
    public static TheoryData<int, List<List<int>>> Damaged =>
        new()
        {
            { 0, [] },
            {
                2,
                [
                    [1],
                    [],
                ]
            },
            {
                -1,
                [
                    [1],
                ]
            },
        };

    [Theory]
    [MemberData(nameof(Damaged))]
    public void Without_amounts_the_game_goes_on(int index, List<List<int>> amounts)
    {
        var game = Game(new() { Indice = index, Proporcoes = amounts }, "A", "ABBA");
        game.Type("abba");
        // Earlier letters save too, so only the last two entries are compared.
        Assert.Equal(["victory", "save"], game.Told().Where(told => told is "victory" or "save").TakeLast(2));
    }

    [Fact]
    public void The_answer_of_the_server_sets_the_amounts()
    {
        const string Answer = """
            {"IndiceAlgoritmoDePropagacao":7,"AlgoritmosPropagacao":[[0,1],[2,3]],"MinimoSubtraidoDaPropagacao":null,
             "MaximoSubtraidoDaPropagacao":5,"SecondToLastPropagationOdds":null}
            """;
        var propagation = new TestePropagacao(JsonText.Read(Answer).AsObject());
        // Index 7 is beyond the two rows, yet the second row is used instead of an error.
        Assert.Equal([2, 3], propagation.ValoresDePropagacao());
        // A null lower bound reads as 0 and null odds as 100, so missing odds hold nothing back.
        Assert.Equal(
            (0, 5, 100),
            (
                propagation.JapaneseLowerLerpCoeficient,
                propagation.JapaneseUpperLerpCoeficient,
                propagation.SecondToLastPropagationOdds
            )
        );

        // The JSON is parsed again for each key so that damage doesn't add up. Keys that may be
        // null must still be present.
        foreach (var key in JsonText.Read(Answer).AsObject().Keys)
        {
            var json = JsonText.Read(Answer).AsObject();
            json[key] = "many";
            Assert.Contains(key, Assert.ThrowsAny<Exception>(() => new TestePropagacao(json)).Message);
            json.Remove(key);
            Assert.Throws<KeyNotFoundException>(() => new TestePropagacao(json));
        }
    }
}
