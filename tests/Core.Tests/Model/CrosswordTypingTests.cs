namespace Quorvel.Pelliwick.Tests.Model;

using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

public class CrosswordTypingTests
{
    const EstadoDaResposta Open = EstadoDaResposta.NaoPreenchida;
    const EstadoDaResposta Wrong = EstadoDaResposta.Incorreta;

    [Theory]
    [InlineData("oral", true, true, EstadoDaResposta.Correta, "ORAL", "<3, 0>")]
    [InlineData("orxx", true, true, EstadoDaResposta.Typo, "OR__", "<2, 0>")]
    [InlineData("orxx", true, false, Wrong, "____", "<0, 0>")]
    [InlineData("oxxx", true, true, Wrong, "____", "<0, 0>")]
    [InlineData("orax", false, true, Open, "orax", "<0, 0>")]
    public void An_answer_is_judged_with_its_last_letter(
        string typed,
        bool erase,
        bool typos,
        EstadoDaResposta verdict,
        string left,
        string cursor
    )
    {
        var game = PlayedCrossword.Make(erase: erase, typos: typos);
        Assert.Equal(Open, game.Type(typed[..3]).ValidarCifraPreenchidaResult!.EstadoDaResposta);
        var result = game.Type(typed[3..]);
        Assert.Equal(
            (verdict, Open),
            (result.ValidarCifraPreenchidaResult!.EstadoDaResposta, result.ValidarCifraCruzadaResult!.EstadoDaResposta)
        );
        Assert.Equal(left + " ____ ____ ____", game.Board);
        Assert.Equal("ORAL " + cursor, game.Cursor);
    }

    [Fact]
    public void A_letter_stays_when_it_ends_a_wrong_answer_across_its_own()
    {
        var game = PlayedCrossword.Make();
        game.Select("OMEN");
        game.Type("xme");
        game.Select("NEAT");
        var result = game.Type("n");
        Assert.Equal(
            (Open, Wrong),
            (result.ValidarCifraPreenchidaResult!.EstadoDaResposta, result.ValidarCifraCruzadaResult!.EstadoDaResposta)
        );
        Assert.Equal("____ ____ ____ n___", game.Board);
        Assert.Equal("NEAT <1, 3>", game.Cursor);
    }

    [Fact]
    public void Solved_answers_and_locked_cells_take_no_letters()
    {
        var game = PlayedCrossword.Make();
        game.Type("oral");
        Assert.False(game.Type("m").Success);
        Assert.Equal("OMEN <0, 1>", game.Cursor);
        game.Select("MARE");
        game.Slot(0, 1).Revelar();
        Assert.False(game.Type("m").Success);
        Assert.Equal(("ORAL M___ ____ ____", "MARE <1, 1>"), (game.Board, game.Cursor));
    }

    [Fact]
    public void The_erase_key_clears_one_letter_at_a_time()
    {
        var game = PlayedCrossword.Make();
        game.Type("or");
        Assert.Equal(("R <1, 0>", "o___"), Erase());
        game.Puzzle.SelecionarProximoSlot();
        Assert.Equal(("nothing", "o___"), Erase());
        Assert.Equal(("O <0, 0>", "____"), Erase());
        Assert.Equal(("nothing", "____"), Erase());
        Assert.Equal("ORAL <0, 0>", game.Cursor);

        (string, string) Erase()
        {
            var erased = game.Puzzle.Apagar().SlotApagado;
            return (erased is null ? "nothing" : $"{erased.LetraCorreta} {erased.Coordinates}", game.Board[..4]);
        }
    }

    [Theory]
    [InlineData(false, "10 10 10", "ORAL <1, 0>; RAVE <1, 0>; ORAL <1, 0>")]
    [InlineData(false, "12 12", "EVEN <1, 2>; RAVE <1, 2>")]
    [InlineData(true, "12 02", "EVEN <0, 2>; OMEN <0, 0>")]
    [InlineData(false, "23 23", "NEAT ; AREA <2, 0>")]
    public void A_touch_selects_a_cell_and_a_second_one_turns(bool first, string touches, string cursors)
    {
        var game = PlayedCrossword.Make(first: first);
        game.Clue("NEAT").RevelarResposta();
        Assert.Equal(
            cursors,
            string.Join(
                "; ",
                touches
                    .Split(' ')
                    .Select(touch =>
                    {
                        game.Puzzle.SelecionarSlot(new Vector2(touch[0] - '0', touch[1] - '0'));
                        return game.Cursor;
                    })
            )
        );
    }

    [Fact]
    public void Steps_pass_over_solved_clues_until_all_are_solved()
    {
        var game = PlayedCrossword.Make();
        var order = game.Puzzle.Cifras.Select(PlayedCrossword.Name).ToList();
        game.Clue(order[1]).RevelarResposta();
        Assert.Same(game.Clue(order[2]).CifraTransform, game.Puzzle.ProximaCifra());
        Assert.Same(game.Clue(order[^1]).CifraTransform, game.Puzzle.SelecionarCifraAnterior());
        Assert.Same(game.Clue(order[0]).CifraTransform, game.Puzzle.SelecionarProximaCifra());
        game.Puzzle.RevelarPuzzle();
        Assert.True(game.Puzzle.IsComplete());
        Assert.Same(game.Clue(order[1]).CifraTransform, game.Puzzle.SelecionarProximaCifra());
        Assert.Null(game.Puzzle.CifraSelecionada!.SlotSelecionado);
    }

    [Fact]
    public void Answers_that_do_not_cross_make_no_board()
    {
        ICifraCrossword Clue(string answer, int x, int y, CifraDirection direction) =>
            new CifraCrossword(
                Guid.NewGuid(),
                "",
                answer,
                answer,
                new CifraCrosswordTransform(x, y, direction),
                CultureInfo.InvariantCulture,
                false
            );

        PuzzleCrossword Make(CrosswordTamanho size, params ICifraCrossword[] clues) =>
            new(
                Guid.NewGuid(),
                [.. clues],
                2026,
                1,
                1,
                0,
                2,
                1,
                size,
                Guid.NewGuid(),
                CultureInfo.InvariantCulture,
                new PropagadorPorNumeroDeTilesResolvidos(),
                new PlayerPuzzleConfig(),
                1,
                "",
                false
            );

        ICifraCrossword at = Clue("AT", 0, 0, CifraDirection.Across),
            a = Clue("A", 0, 0, CifraDirection.Down),
            t = Clue("T", 1, 0, CifraDirection.Down);
        Assert.Equal(2, Make(CrosswordTamanho.Small, at, a, t).Slots.Count);
        Assert.Throws<ArgumentException>(() => Make(CrosswordTamanho.Unknown, at, a, t));
        Assert.Throws<ArgumentException>(() => Make(CrosswordTamanho.Small, at, a, Clue("O", 1, 0, CifraDirection.Down)));
        Assert.Throws<ArgumentException>(() => Make(CrosswordTamanho.Small, at, a, Clue("TO", 1, 0, CifraDirection.Down)));
        Assert.Throws<ArgumentNullException>(() => Make(CrosswordTamanho.Small, Clue("A ", 0, 0, CifraDirection.Across), a));
    }

    [Fact]
    public void A_letter_can_belong_to_one_word_alone()
    {
        ICifraCrossword[] clues =
        [
            .. new[]
            {
                ("TEA", 0, 0, CifraDirection.Across),
                ("NAP", 0, 2, CifraDirection.Across),
                ("TEN", 0, 0, CifraDirection.Down),
            }.Select(static clue => new CifraCrossword(
                Guid.NewGuid(),
                "",
                clue.Item1,
                clue.Item1,
                new CifraCrosswordTransform(clue.Item2, clue.Item3, clue.Item4),
                CultureInfo.InvariantCulture,
                false
            )),
        ];
        var puzzle = new PuzzleCrossword(
            Guid.NewGuid(),
            [.. clues],
            2026,
            1,
            1,
            0,
            3,
            3,
            CrosswordTamanho.Small,
            Guid.NewGuid(),
            CultureInfo.InvariantCulture,
            new PropagadorPorNumeroDeTilesResolvidos(),
            new PlayerPuzzleConfig(),
            1,
            "",
            false
        );
        var game = new PlayedCrossword(puzzle);
        Assert.Equal("___ _ ___", game.Board);

        // A tap there finds the word, and a second one has nowhere to turn.
        Vector2 alone = new(0, 1);
        Assert.Equal(alone, puzzle.SelecionarSlot(alone));
        Assert.Equal(alone, puzzle.SelecionarSlot(alone));
        Assert.Equal("TEN <0, 1>", game.Cursor);
        Assert.Null(puzzle.GetCurrentCrossingCifra());
        Assert.Null(puzzle.Preencher("E").ValidarCifraCruzadaResult);
        Assert.Null(puzzle.RevelarSlot(game.Slot(0, 1)).ValidarCifraAcrossResult);
        game.Select("TEN");
        Assert.Equal(EstadoDaResposta.Correta, game.Type("TN").ValidarCifraPreenchidaResult!.EstadoDaResposta);
        Assert.Equal("T__ E N__", game.Board);
    }

    [Fact]
    public void A_key_press_takes_less_than_a_millisecond()
    {
        var game = PlayedCrossword.Make(3, 3, propagador: new PropagadorPorNumeroDeTilesResolvidos([3], []));
        List<double> times = [];
        while (!game.Puzzle.IsComplete())
        {
            if (game.Puzzle.CifraSelecionada!.Valid)
                game.Puzzle.SelecionarProximaCifra();
            var letter = game.Puzzle.CifraSelecionada.SlotSelecionado!.LetraCorreta;
            var start = Stopwatch.GetTimestamp();
            game.Puzzle.Preencher(letter);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Assert.InRange(times.Order().ElementAt(times.Count / 2), 0, 1);
    }
}
