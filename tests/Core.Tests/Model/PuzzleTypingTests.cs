/*
 * Plays small puzzles key by key and checks the verdict on an answer, the letters left on the
 * board and the place of the cursor. PlayedPuzzle.Make takes the main answer first and then the
 * clue answers, and each letter of the main answer lies in the clue of the same index. Board shows
 * locked letters as capitals, typed ones as small letters and empty cells as underscores. Cursor
 * reads as clue.cell, both counted from 0. Touches, steps and reveals go straight to the puzzle,
 * while Type stands for the keyboard.
 */
namespace Quorvel.Pelliwick.Tests.Model;

using System.Diagnostics;

public class PuzzleTypingTests
{
    const EstadoDaResposta Wrong = EstadoDaResposta.Incorreta;
    const EstadoDaResposta Typo = EstadoDaResposta.Typo;

    /// <summary>Letters in capitals were locked before the answer was typed.</summary>
    [Theory]
    [InlineData("SUN", "sux", true, true, Wrong, "___", "1.0")]
    [InlineData("RIVER", "rivxx", true, true, Typo, "RIV__", "1.3")]
    [InlineData("RIVER", "rixxx", true, true, Wrong, "_____", "1.0")]
    [InlineData("RIVER", "rivxx", true, false, Wrong, "_____", "1.0")]
    [InlineData("RIVER", "rivxx", false, true, Wrong, "rivxx", "1.0")]
    [InlineData("RIVER", "RIVxx", true, true, Wrong, "RIV__", "1.3")]
    [InlineData("RIVER", "RIvxx", true, true, Typo, "RIV__", "1.3")]
    [InlineData("RIVER", "river", true, true, EstadoDaResposta.Correta, "RIVER", "1.4")]
    public void A_wrong_answer_goes_and_a_slip_leaves_its_right_letters(
        string answer,
        string typed,
        bool erase,
        bool typos,
        EstadoDaResposta verdict,
        string left,
        string cursor
    )
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("E", "EAST", answer), erase: erase, typos: typos);
        var clue = game.Puzzle.Cifras[1];
        // The typed text needs a letter for each cell of the answer, because its capitals are
        // looked up by cell index.
        foreach (var slot in clue.Slots.Where(slot => char.IsUpper(typed[slot.Indice])))
            slot.Revelar(false);
        // Selecting comes after the locking so that the cursor starts on an open cell. For RIvxx
        // only vxx is typed, beginning at cell 2. That v is a new right letter and makes the
        // answer a slip, whereas RIVxx adds no right letter and is plainly wrong, though both
        // leave RIV__.
        game.Puzzle.SelecionarCifra(clue, true);

        game.Type(string.Concat(typed.Where(char.IsLower)));

        Assert.Equal(verdict, game.Clue!.EstadoDaResposta);
        Assert.Equal("____ " + left, game.Board);
        Assert.Equal(cursor, game.Cursor);
    }

    [Fact]
    public void A_slip_names_its_right_and_wrong_cells()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("RE", "RIVER", "EAST"), typos: true);
        game.Type("rxvex");
        // Against RIVER, rxvex is right in cells 0, 2 and 3 and wrong in 1 and 4.
        Assert.Equal([0, 2, 3], game.Clue!.TypoResult!.SlotsToBeValidated.ConvertAll(slot => slot.Indice));
        Assert.Equal([1, 4], game.Clue.TypoResult.SlotsIncorrect.ConvertAll(slot => slot.Indice));
    }

    [Theory]
    [InlineData(PuzzleLanguage.DEFAULT, "____ ____ ____")]
    [InlineData(PuzzleLanguage.JAPANESE, "x___ x___ x___")]
    public void A_wrong_main_answer_goes_where_an_alphabet_is_used(PuzzleLanguage language, string left)
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("SUN", "SNOW", "UNDO", "NEST"), language: language);
        // With the main answer selected, the three letters go to cell 0 of each clue instead of
        // along SNOW. The clues stay unfilled, so only the main answer is judged.
        game.Puzzle.SelecionarSlot(0, 0, true, true);
        game.Type("xxx");
        Assert.Equal((EstadoDaResposta.NaoPreenchida, Wrong), (game.Clue!.EstadoDaResposta, game.Main!.EstadoDaResposta));
        Assert.Equal(left, game.Board);
        Assert.Equal("0.0", game.Cursor);
    }

    [Fact]
    public void A_letter_that_spoils_the_main_answer_stays_until_its_clue_is_full()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("SUN", "SNOW", "UNDO", "NEST"));
        // With S and U known, the b typed at 2.0 fills the main answer wrongly. It stays while
        // NEST has an open cell, and the t that fills the clue makes all four letters go.
        foreach (var solved in new[] { 0, 1 })
            game.Puzzle.Cifras[solved].RevelarResposta(true);
        game.Puzzle.SelecionarCifra(game.Puzzle.Cifras[2], true);
        game.Type("bes");
        Assert.Equal(("SNOW UNDO bes_", "2.3"), (game.Board, game.Cursor));
        game.Type("t");
        Assert.Equal(("SNOW UNDO ____", "2.0"), (game.Board, game.Cursor));
    }

    [Fact]
    public void The_main_answer_can_be_typed_along_the_clues()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("SUN", "SNOW", "UNDO", "NEST"));
        // The cursor already stands on 0.0, a cell of the main answer, so each touch there
        // switches between the clue and the main answer. Three touches leave the main answer
        // selected.
        game.Puzzle.SelecionarSlotComODedo(0, 0);
        Assert.True(game.Puzzle.RespostaPrincipalSelecionada);
        Assert.All(game.Puzzle.SlotsDaRespostaPrincipal, slot => Assert.True(slot.Destacado));
        game.Puzzle.SelecionarSlotComODedo(0, 0);
        Assert.False(game.Puzzle.RespostaPrincipalSelecionada);
        game.Puzzle.SelecionarSlotComODedo(0, 0);

        game.Type("su");
        Assert.Equal("2.0", game.Cursor);
        game.Type("n");
        Assert.Equal(EstadoDaResposta.Correta, game.Main!.EstadoDaResposta);
        Assert.Equal("S___ U___ N___", game.Board);
        // Once the main answer is right its letters are locked and the selection returns to the
        // clues, at the first open cell of SNOW.
        Assert.Equal((false, "0.1"), (game.Puzzle.RespostaPrincipalSelecionada, game.Cursor));
    }

    [Fact]
    public void A_touch_goes_back_to_a_letter_also_when_the_cursor_has_come_to_the_main_answer()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("VE", "RIVER", "EAGLE"));
        game.Puzzle.SelecionarSlotComODedo(0, 0);
        // The V of RIVER belongs to the main answer, so after two letters the cursor is on such a
        // cell, 0.2. The touch must still lead back to 0.0, where r replaces l.
        game.Type("li");
        game.Puzzle.SelecionarSlotComODedo(0, 0);
        game.Type("r");
        Assert.Equal("ri___", game.Board[..5]);
    }

    [Fact]
    public void A_touch_of_a_known_letter_of_the_main_answer_leads_to_its_first_unknown_one()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("SUN", "SNOW", "UNDO", "NEST"));
        // The first touch brings the cursor to 2.0, and the second, on the same cell, selects the
        // main answer.
        for (var touch = 0; touch < 2; touch++)
            game.Puzzle.SelecionarSlotComODedo(2, 0);
        game.Puzzle.Cifras[0].Slots[0].Revelar(false);
        game.Puzzle.SelecionarSlotComODedo(0, 0);
        Assert.Equal((true, "1.0"), (game.Puzzle.RespostaPrincipalSelecionada, game.Cursor));
        // With no unknown letter left there is nowhere to lead to, and the cursor stays at 1.0.
        foreach (var slot in game.Puzzle.SlotsDaRespostaPrincipal)
            slot.Revelar(false);
        game.Puzzle.SelecionarSlotComODedo(2, 0);
        Assert.Equal("1.0", game.Cursor);
    }

    /// <summary>Who keeps wrong words goes through a full clue again.</summary>
    [Theory]
    [InlineData(true, "1.0")]
    [InlineData(false, "0.0")]
    public void Beyond_a_clue_without_open_cells_comes_the_next_one(bool erase, string to)
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("ST", "SNOW", "TREE"), erase: erase);
        game.Puzzle.SelecionarSlotComODedo(0, 2);
        // The reveal locks all of SNOW while the cursor is still on 0.2, so the next step finds no
        // open cell in this clue.
        game.Puzzle.Cifras[0].RevelarResposta(true);
        game.Puzzle.SelecionarProximoSlot(true);
        Assert.Equal(to, game.Cursor);
    }

    [Fact]
    public void The_erase_key_steps_back_over_empty_cells()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("ST", "SNOW", "TREE"));
        game.Type("sn");
        // Told hands over the messages gathered since its last call, so calling it here drops
        // those of the typing.
        game.Told();
        // The cursor is on the empty cell 0.2, so one key press erases there, steps back and
        // erases the n at 0.1. That is why the messages come twice.
        game.Type("<");
        Assert.Equal(("s___ ____", "0.1"), (game.Board, game.Cursor));
        Assert.Equal(["erased", "save", "erased", "save"], game.Told().Where(told => told is "erased" or "save"));
        game.Type("<<<");
        Assert.Equal(("____ ____", "0.0"), (game.Board, game.Cursor));
        game.Type("snow");
        game.Told();
        game.Puzzle.Preencher("", true);
        Assert.Equal(["nothing typed"], game.Told());
        // SNOW is solved but still selected, so the t is written nowhere and the key only moves
        // the cursor on to TREE.
        game.Type("t");
        Assert.Equal(("SNOW ____", "1.0", "nothing typed"), (game.Board, game.Cursor, game.Told()[^1]));
    }

    [Theory]
    [InlineData(true, true, 3, "0.1")]
    [InlineData(false, true, 3, "0.0")]
    [InlineData(true, true, 1, "0.3")]
    public void The_cursor_goes_round_its_clue(bool skip, bool erase, int from, string to)
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("ST", "SNOW", "TREE"), skip: skip, erase: erase);
        // Cells 0 and 2 are locked. From 3 the step wraps round and passes 0 to reach 1, or stops
        // on 0 when filled cells aren't skipped; from 1 it passes 2 to reach 3.
        foreach (var locked in new[] { 0, 2 })
            game.Puzzle.Cifras[0].Slots[locked].Revelar(false);
        game.Puzzle.SelecionarSlotComODedo(0, from);
        game.Puzzle.SelecionarProximoSlot(true);
        Assert.Equal(to, game.Cursor);
    }

    [Fact]
    public void Steps_pass_over_solved_clues_in_both_directions()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("STAR", "SNOW", "TREE", "LAMP", "RIVER"), first: true);
        var puzzle = game.Puzzle;
        puzzle.Cifras[1].RevelarResposta(true);
        puzzle.SelecionarProximaCifra(true);
        Assert.Equal("2.0", game.Cursor);
        puzzle.SelecionarCifraAnterior();
        Assert.Equal("0.0", game.Cursor);
        puzzle.SelecionarCifraAnterior();
        Assert.Equal("3.0", game.Cursor);
        // With first set, a touch on another clue goes to its first cell, so cell 3 of LAMP leads
        // to 2.0.
        puzzle.SelecionarSlotComODedo(2, 3);
        Assert.Equal("2.0", game.Cursor);
        foreach (var solved in new[] { 0, 3 })
            puzzle.Cifras[solved].RevelarResposta(true);
        // Clue 2 is the only one still open, so the search for the next clue comes round to it
        // again.
        puzzle.SelecionarProximaCifra(true);
        Assert.Equal("2.0", game.Cursor);
    }

    /// <summary>A cell touched twice, with a shorter clue selected in between.</summary>
    [Fact]
    public void A_touch_beyond_the_end_of_the_selected_clue_is_safe()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("SU", "SNOWFLAKE", "BUS"));
        // Cell 8 is the last of SNOWFLAKE, while BUS ends at 2. The second touch must therefore
        // not look up its index in the selected clue.
        game.Puzzle.SelecionarSlotComODedo(0, 8);
        game.Puzzle.SelecionarProximaCifra(true);
        game.Puzzle.SelecionarSlotComODedo(0, 8);
        Assert.Equal("0.8", game.Cursor);
    }

    [Fact]
    public void A_key_press_takes_less_than_a_millisecond()
    {
        string[] answers = [.. Enumerable.Repeat("ABCDEFGHIJ", 15)];
        var game = new PlayedPuzzle(
            PlayedPuzzle.Make(new string('A', 15), answers),
            new TestePropagacao
            {
                Proporcoes =
                [
                    [3],
                ],
            }
        );
        var times = new List<double>();
        while (!game.Puzzle.IsComplete())
        {
            // A solved clue stays selected, so the loop has to move on by itself before it asks
            // for the next letter.
            if (game.Puzzle.CifraSelecionada!.Correto)
                game.Puzzle.SelecionarProximaCifra(true);
            var letter = game.Puzzle.CifraSelecionada.SlotSelecionado!.LetraCorreta;
            // Only the key press is timed, not the choice of clue or letter.
            var start = Stopwatch.GetTimestamp();
            game.Puzzle.Preencher(letter, true);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        // The median is judged, so that a slow first call or a pause of the runtime doesn't fail
        // the test.
        Assert.InRange(times.Order().ElementAt(times.Count / 2), 0, 1);
    }
}
