/*
 * Plays the puzzle board through PlayedBoard, which takes a main word and the answers of the rows,
 * and compares short texts with what is expected. In Seen the rows are parted by spaces; an
 * underscore is an empty cell, a small letter is typed but not confirmed, and a capital is
 * settled. Cursor is row and cell counted from zero, and Told lists the board's reports in order.
 * The seconds given to Play place each check before, during or after an animation, so they belong
 * to what is tested.
 */
namespace Quorvel.Pelliwick.Tests.Puzzle;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Server.Content;

public sealed class BoardTests
{
    static readonly string[] Trees = ["BIRCH", "MAPLE", "CEDAR", "ASPEN"];

    [Fact]
    public void A_letter_and_the_cursor_change_when_the_key_is_let_go()
    {
        using var game = new PlayedBoard("IMDA", Trees);
        var key = game.Key('B').Element.WorldCentre;
        game.Player.Stage.Pointers.Down(0, key);
        Assert.Equal(("_____", "0.0"), (game.Seen[..5], game.Cursor));
        game.Player.Stage.Pointers.Up(0, key);
        Assert.Equal(("b____", "0.1"), (game.Seen[..5], game.Cursor));

        game.Type("X<I");
        Assert.Equal(("bi___", "0.2"), (game.Seen[..5], game.Cursor));
        Assert.Equal("clue to BIRCH", game.Clue);
        game.Player.Tap("ArrowNextCifra");
        Assert.Equal(("1.0", "clue to MAPLE"), (game.Cursor, game.Clue));
    }

    [Fact]
    public void On_a_tablet_a_clue_beside_its_row_is_tapped_to_answer_it()
    {
        Util.Device.Setup(tablet: true, 852, 1136);
        using var player = new Engine.Player(852);
        using var game = new PlayedBoard("IMDA", Trees, player: player);
        var clues = game.Board.CifraControllers.ConvertAll(static row => row.Question!);
        player.Tap(clues[2].Element);
        game.Type("CEDAR");
        player.Play(4);
        Assert.Equal("_____ _____ CEDAR _____", game.Seen);
        // Assert.Single also proves that no second clue is lit.
        Assert.Equal(Controller.UI.Colour.Yellow, Assert.Single(clues, static clue => clue.Light.Alpha > 0).QuestionText.Colour);
        Assert.Equal(("3.0", 1f), (game.Cursor, clues[3].Light.Alpha));
        // Row 2 is solved, so going back from row 3 skips it and lands on row 1.
        player.Tap("ArrowPreviousCifra");
        Assert.Equal((1f, 0f), (clues[1].Light.Alpha, clues[3].Light.Alpha));
        player.Tap(game.Board.MainWordLine.Children[0].Children[0]);
        Assert.Equal("0.1", game.Cursor);
    }

    [Fact]
    public void No_letter_is_lost_while_a_right_answer_shines()
    {
        using var game = new PlayedBoard("IMDA", Trees);
        // All thirteen letters arrive with no time played between them. The first ten fill two
        // rows and CED must go on into the third, and the jump to the next clue that follows an
        // answer may not move the cursor away from 2.3 later.
        game.Type("BIRCHMAPLECED");
        Assert.Equal("BIRCH MAPLE ced__ _____", game.Seen);
        Assert.Equal("2.3", game.Cursor);
        game.Player.Play(4);
        Assert.Equal("2.3", game.Cursor);
        Assert.Equal(["answered", "answered"], game.Told);
    }

    [Fact]
    public void The_next_open_clue_is_selected_when_a_right_answer_has_shone()
    {
        using var game = new PlayedBoard("IMDA", Trees);
        game.Type("BIRCH");
        game.Player.Play(1);
        // After one second the solved clue is still shown; after 3.5 in all the next one has been
        // selected.
        Assert.Equal("clue to BIRCH", game.Clue);
        game.Player.Play(2.5);
        Assert.Equal(("1.0", "clue to MAPLE"), (game.Cursor, game.Clue));

        game.Type("MAPLE");
        // The player picks a cell while MAPLE still shines, and that choice must outlast the
        // automatic jump.
        game.Tap(3, 2);
        game.Player.Play(4);
        Assert.Equal("3.2", game.Cursor);
    }

    /// <summary>
    /// XYLUM has no letter in the same place as BIRCH, so with erasing on nothing of it remains.
    /// Input is blocked while the mistake is marked, and the B typed meanwhile is dropped. With
    /// erasing off the word stays, input is never blocked here, and the cursor goes back to the
    /// first cell.
    /// </summary>
    [Theory]
    [InlineData(true, "_____", "0.0")]
    [InlineData(false, "xylum", "0.0")]
    public void A_wrong_answer_is_marked_and_taken_back_unless_the_player_keeps_it(bool erase, string seen, string cursor)
    {
        using var game = new PlayedBoard("IMDA", Trees, settings: new() { EraseWrongWord = erase });
        game.Type("XYLUM");
        Assert.Equal(erase, game.IsInputBlocked);
        Assert.Equal(erase, game.Cell(0, 4).AnimandoIncorreto);
        if (erase)
            game.Type("B");
        game.Player.PlayUntil(() => !game.IsInputBlocked, 1);
        Assert.Equal((seen, cursor), (game.Seen[..5], game.Cursor));
    }

    [Fact]
    public void A_slip_costs_only_its_own_letter()
    {
        using var game = new PlayedBoard("IMDA", Trees);
        game.Type("BIRKH");
        game.Player.Play(1.5);
        // Only K in cell 3 is wrong. The four right letters are confirmed as capitals, and the
        // cursor returns to the gap, so a single C completes the word.
        Assert.Equal(("BIR_H", "0.3"), (game.Seen[..5], game.Cursor));
        game.Type("C");
        Assert.Equal("BIRCH", game.Seen[..5]);
    }

    [Fact]
    public void Given_letters_show_when_they_land_or_when_their_clue_is_selected()
    {
        using var game = new PlayedBoard("IMDA", ["BIRCH", "MAPLE", "CHAIR", "CABIN"], propagated: 9);
        game.Type("BIRCH");
        // A copy, because the board's own list shrinks as letters land and the checks below need
        // the full set.
        var given = game.Board.PendingPropagacoes.ToArray();
        Assert.NotEmpty(given);
        game.Player.Play(1);
        Assert.Equal("BIRCH _____ _____ _____", game.Seen);

        var clue = given[0].Cifra.Indice;
        // Selecting a clue shows the letters meant for it at once, while those for another clue
        // are still on their way.
        game.Tap(clue, 0);
        Assert.All(given.Where(slot => slot.Cifra.Indice == clue), slot =>
            Assert.Equal(slot.LetraCorreta, game.Cell(clue, slot.Indice).Letter.Text)
        );
        Assert.NotEmpty(game.Board.PendingPropagacoes);

        game.Player.Play(4);
        Assert.Empty(game.Board.PendingPropagacoes);
        Assert.All(given, slot => Assert.Equal(slot.LetraCorreta, game.Cell(slot.Cifra.Indice, slot.Indice).Letter.Text));
        Assert.Empty(game.Board.SlotPropagacaoContainer.Children);
        Assert.Empty(game.Board.SlotAnimationContainer.Children);
    }

    /// <summary>
    /// Hides the board while a right answer shines, or just after a wrong one is marked. Hiding
    /// must finish what was running: input is free at once, and when the board returns no letter is
    /// pending and no cell is marked. After BIRCH the next clue is selected, after XYLUM the same
    /// one again.
    /// </summary>
    [Theory]
    [InlineData("BIRCH", 1.4, "clue to MAPLE")]
    [InlineData("XYLUM", 0.1, "clue to BIRCH")]
    public void A_board_that_is_hidden_in_the_middle_of_it_comes_back_ready_to_play(string typed, double seconds, string clue)
    {
        using var game = new PlayedBoard("IMDA", ["BIRCH", "MAPLE", "CHAIR", "CABIN"], propagated: 9);
        game.Type(typed);
        game.Player.Play(seconds);
        game.Board.Element.Active = false;
        Assert.False(game.IsInputBlocked);
        game.Player.Play(3);
        game.Board.Element.Active = true;
        game.Player.Play(1);
        Assert.Equal(clue, game.Clue);
        Assert.Empty(game.Board.PendingPropagacoes);
        Assert.Empty(game.Board.SlotPropagacaoContainer.Children);
        Assert.DoesNotContain(game.Board.CifraControllers[0].SlotsControllers, static cell => cell.AnimandoIncorreto);
    }

    [Fact]
    public void Letters_rain_from_the_sky_and_a_word_reveals_itself()
    {
        using var game = new PlayedBoard("IMDA", Trees);
        var puzzle = game.Board.Puzzle;
        var rain = new[] { puzzle.Cifras[0].Slots[1], puzzle.Cifras[2].Slots[4] }.ToList();
        foreach (var slot in rain)
            slot.Revelar(false);
        game.Board.AnimaRainPropagacao(rain, new(320, 900), static cell => cell.UpdateUI(), () => game.Told.Add("rained"));
        game.Player.Play(1);
        Assert.Equal("_I___ _____ ____R _____", game.Seen);
        Assert.Equal(["rained"], game.Told);

        game.Board.AnimarRevealWordEPropagar(
            game.Board.CifraControllers[3],
            puzzle.UsarPowerupRevealWord(puzzle.Cifras[3])!,
            () => game.Told.Add("revealed")
        );
        game.Player.Play(2.3);
        Assert.Equal("ASPEN", game.Seen[^5..]);
        // The word can be read in full before its callback runs, which happens in the next 0.3
        // seconds.
        Assert.Equal(["rained"], game.Told);
        game.Player.Play(0.3);
        Assert.Equal(["rained", "revealed"], game.Told);
    }

    [Fact]
    public void The_last_letter_is_celebrated_once()
    {
        using var game = new PlayedBoard("IMDA", Trees);
        // Nineteen of the twenty letters, so only the last cell is open. Told is cleared
        // afterwards because the first three answers have already been reported.
        game.Type("BIRCHMAPLECEDARASPE");
        game.Player.Play(4);
        game.Told.Clear();
        game.Type("N");
        Assert.Equal(["victory", "answered"], game.Told);
        game.Player.Play(1);
        // Hiding and showing the board during the celebration must neither cut it short nor start
        // it again: input stays blocked, and six more seconds add no second "complete".
        game.Board.Element.Active = false;
        game.Board.Element.Active = true;
        Assert.True(game.IsInputBlocked);
        game.Player.PlayUntil(() => game.Told.Contains("complete"), 10);
        game.Player.Play(6);
        Assert.Equal(["victory", "answered", "complete"], game.Told);
        Assert.False(game.IsInputBlocked);
    }

    /// <summary>
    /// The first tap moves the cursor to the cell where the main answer crosses BIRCH, and the
    /// second turns the writing direction. The crossing lies in cell 1 of four rows and in cell 4
    /// of the last, so after IAES the cursor jumps to 4.4. When the answer is complete, the clue of
    /// the first row comes back.
    /// </summary>
    [Fact]
    public void The_main_answer_can_be_typed_down_the_board()
    {
        // Another column begins another word.
        using var game = new PlayedBoard("IAESR", [.. Trees, "CEDAR"]);
        game.Tap(0, 1);
        game.Tap(0, 1);
        Assert.Equal("_ _ _ _   _ ", game.Clue);
        game.Type("IAES");
        Assert.Equal("4.4", game.Cursor);
        game.Type("R");
        game.Player.Play(3);
        Assert.Equal("_I___ _A___ _E___ _S___ ____R", game.Seen);
        Assert.Equal("clue to BIRCH", game.Clue);
    }

    [Fact]
    public void A_solved_board_opens_revealed_and_can_be_played_again()
    {
        // A solved board opens without a clue or keys; restarting empties it and makes typing
        // possible again.
        using var game = new PlayedBoard("IMDA", Trees, replay: true, solved: true);
        Assert.Equal(("BIRCH MAPLE CEDAR ASPEN", ""), (game.Seen, game.Clue));
        Assert.False(game.Board.Keyboard.KeysContainer.ActiveInTree);
        game.Player.Tap("ContinueButton");
        Assert.Equal(["continue"], game.Told);
        game.Player.Tap("RestartButton");
        game.Type("B");
        Assert.Equal("b____ _____ _____ _____", game.Seen);
    }

    [Fact]
    public void A_restart_in_the_middle_of_it_leaves_nothing_behind()
    {
        using var game = new PlayedBoard("IMDA", ["BIRCH", "MAPLE", "CHAIR", "CABIN"], propagated: 9);
        game.Type("BIRCH");
        // At this moment letters of BIRCH are still being handed to other rows. None of them may
        // land after the reset, and no particles may go on playing.
        game.Player.Play(1.5);
        game.Board.ResetarPuzzle();
        game.Player.Play(4);
        Assert.Equal(("_____ _____ _____ _____", "0.0"), (game.Seen, game.Cursor));
        Assert.DoesNotContain(game.Board.CifraControllers.SelectMany(static row => row.SlotsControllers), static cell =>
            cell.ParticlePropagado.Particles.IsPlaying && cell.ParticlePropagado.ActiveInTree
        );
    }

    /// <summary>
    /// Four rows fit and twelve do not. A vertical position of 1 is the top and 0 the bottom. Six
    /// steps forward reach row 6, which must then lie within 40 units of the middle of the view.
    /// </summary>
    [Fact]
    public void Only_a_board_that_is_too_long_scrolls_and_it_follows_the_cursor()
    {
        using (var game = new PlayedBoard("IMDA", Trees))
        {
            Assert.False(game.Board.ScrollIsNeeded);
            Assert.False(game.Board.BtnScrollDown.ActiveInTree);
        }
        using var longer = new PlayedBoard("IMDAIMDAIMDA", [.. Trees, .. Trees, .. Trees]);
        Assert.True(longer.Board.ScrollIsNeeded);
        longer.Player.Play(0.5);
        Assert.Equal(1, longer.Board.ScrollView.VerticalPosition);
        for (var i = 0; i < 6; i++)
            longer.Player.Tap("ArrowNextCifra");
        longer.Player.Play(0.5);
        var middle = longer.Board.ScrollView.Element.WorldCentre.Y;
        Assert.Equal(middle, longer.Cell(6, 0).Element.WorldCentre.Y, 40f);

        longer.Player.Tap("BtnScrollDown");
        longer.Player.Play(1);
        Assert.Equal(0, longer.Board.ScrollView.VerticalPosition, 0.01);
        longer.Tap(11, 0);
        Assert.Equal("11.0", longer.Cursor);
        longer.Player.Tap("BtnScrollUp");
        longer.Player.Play(1);
        Assert.Equal(1, longer.Board.ScrollView.VerticalPosition, 0.01);
    }

    [Fact]
    public void A_tap_is_told_of_when_it_leads_to_another_clue()
    {
        using var game = new PlayedBoard("IMDA", Trees);
        // This tap stays in the row already selected and is not reported. The reports of the other
        // two moves name the clue that is left, not the one that is reached.
        game.Tap(0, 3);
        game.Tap(2, 1);
        game.Player.Tap("ArrowPreviousCifra");
        Assert.Equal(["Select from BIRCH", "Prev from CEDAR"], game.Told);
    }

    [Fact]
    public void The_real_keyboard_types_what_the_keys_on_the_screen_would()
    {
        using var game = new PlayedBoard("IMDA", Trees);
        // The accent is dropped, so ï counts as I, and Backspace then takes away the r.
        game.Player.Type("bïr");
        game.Player.Press(Key.Backspace);
        Assert.Equal(("bi___", "0.2"), (game.Seen[..5], game.Cursor));
        game.Player.Press(Key.Down);
        game.Player.Type("xylum");
        // XYLUM is being marked as wrong, so this m is lost although MAPLE begins with it;
        // otherwise it would stand in the empty row.
        game.Player.Type("m");
        game.Player.Play(1);
        Assert.Equal("bi___ _____", game.Seen[..11]);
    }

    /// <summary>
    /// The digits in given are cells revealed beforehand. A typed letter may repeat a given one or
    /// skip it: with O given in cell 1 of FOOD, both "food" and "fod" complete the word. With O and
    /// U given in FOUR, "fo" adds only the f, as the o agrees with the given one. An x at the end
    /// lies beyond the answer and must open the second row, which is made of X as long as the
    /// first.
    /// </summary>
    [Theory]
    [InlineData("FOOD", "1", "food", "FOOD")]
    [InlineData("FOOD", "1", "fod", "FOOD")]
    [InlineData("FOUR", "03", "four", "FOUR")]
    [InlineData("FOUR", "03", "ou", "FOUR")]
    [InlineData("FOUR", "12", "fo", "fOU_")]
    [InlineData("BANANA", "135", "banana", "BANANA")]
    [InlineData("BANANA", "0123", "bananax", "BANANA")]
    [InlineData("BANANA", "0123", "nax", "BANANA")]
    public void Whole_words_can_be_written_over_given_letters(string answer, string given, string typed, string seen)
    {
        using var game = new PlayedBoard("X", [answer, "XXXXXX"[..answer.Length]]);
        foreach (var cell in given)
            game.Board.Puzzle.Cifras[0].Slots[cell - '0'].Revelar(true);
        // The letters were revealed after the board was built, so the first open clue is selected
        // again before typing.
        game.Board.Puzzle.SelecionarPrimeiraCifraVazia(true);
        game.Player.Type(typed);
        Assert.Equal(seen, game.Seen[..answer.Length]);
        // Skips the first row and the space behind it, to read the first cell of the second row.
        Assert.Equal(typed.EndsWith('x') ? "x" : "_", game.Seen[(answer.Length + 1)..][..1]);
    }

    [Fact]
    public void The_next_word_can_be_written_at_once_though_it_was_given_letters()
    {
        using var game = new PlayedBoard("IMDA", Trees);
        // The given letters are the H of BIRCH, the M and A of MAPLE and the A of CEDAR. "birc"
        // already completes the first row, so the h that follows has to be swallowed instead of
        // landing in MAPLE.
        foreach (var (clue, cell) in new[] { (0, 4), (1, 0), (1, 1), (2, 3) })
            game.Board.Puzzle.Cifras[clue].Slots[cell].Revelar(true);
        game.Player.Type("birchmaplecedar");
        Assert.Equal("BIRCH MAPLE CEDAR _____", game.Seen);
    }

    [Theory]
    [InlineData("de")]
    [InlineData("en")]
    public void No_letter_is_lost_whoever_writes_whole_words_or_only_what_is_missing(string locale)
    {
        var puzzles = new Composer(LanguageContent.Read(ContentLanguage.Of(locale))).World(1);
        // The seed chooses the way of playing: multiples of three type only what is missing and
        // others the whole word, while even seeds pause up to 0.3 seconds after a letter and odd
        // ones up to 0.05. Seed 30 thus types missing letters slowly, and seed 31 whole words
        // fast.
        for (var seed = 30; seed < 60; seed++)
        {
            var random = new Random(seed);
            var puzzle = puzzles[seed % puzzles.Count];
            using var game = new PlayedBoard(
                puzzle.MainWord,
                [.. puzzle.Rows.Select(static row => row.Answer)],
                propagated: 1 + seed % 3,
                locale: locale
            );
            while (!game.Board.Puzzle.IsCorrect())
            {
                var clues = game.Board.Puzzle.Cifras;
                var selected = game.Board.Puzzle.CifraSelecionada!.Indice;
                // Looks for an unsolved clue from the selected one onwards, then begins again at
                // the top.
                var clue = clues.Skip(selected).Concat(clues).First(static clue => !clue.Correto);
                var before = game.Seen;
                // ToArray fixes the letters to type before the first key; without it the filter
                // would run during typing and leave out slots that are validated meanwhile.
                foreach (var slot in clue.Slots.Where(slot => seed % 3 > 0 || !slot.Validado).ToArray())
                {
                    game.Player.Type(slot.LetraCorreta.ToLowerInvariant());
                    game.Player.Play(random.NextDouble() * (seed % 2 == 0 ? 0.3 : 0.05));
                }
                Assert.True(clue.Correto, $"{clue.RespostaNormalizada}: {before} became {game.Seen} (seed {seed})");
                game.Player.Play(random.NextDouble() * 3);
            }
        }
    }

    /// <summary>
    /// With G and E given, "au" completes AUGE. The next g equals the given G but has to begin
    /// GAUL, whereas a repeated last letter such as the h of "birch" is swallowed.
    /// </summary>
    [Fact]
    public void The_next_word_may_begin_like_the_given_end_of_the_last_one()
    {
        using var game = new PlayedBoard("ELF", ["AUGE", "GAUL", "TOPF"]);
        foreach (var cell in new[] { 2, 3 })
            game.Board.Puzzle.Cifras[0].Slots[cell].Revelar(true);
        game.Player.Type("augaul");
        Assert.Equal("AUGE GAUL ____", game.Seen);
    }

    [Fact]
    public void Japanese_clues_have_keys_of_their_own_and_one_power_up()
    {
        using var game = new PlayedBoard("ネコ", ["ネズミ", "ココア"], locale: "ja");
        // The keys follow the selected clue, so those for ココア are looked for only after ネズミ is
        // solved and the selection has moved on.
        Assert.All("ネズミ", letter => Assert.NotNull(game.Key(letter)));
        game.Type("ネズミ");
        game.Player.Play(4);
        Assert.All("ココア", letter => Assert.NotNull(game.Key(letter)));
        Assert.Single(game.Board.Element.GetBelow<PowerUpController>(), static powerup => powerup.ActiveInTree);
    }

    /// <summary>
    /// Cells reached in the same step are written together, and steps are parted by a space. From
    /// cell 1 of four the wave takes 1, then 2 and 0 at once, then 3, which gives "1 20 3"; from an
    /// end it has only one way to go.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "0")]
    [InlineData(0, 4, "0 1 2 3")]
    [InlineData(3, 4, "3 2 1 0")]
    [InlineData(1, 4, "1 20 3")]
    public void A_wave_spreads_to_both_ends(int start, int cells, string expected)
    {
        var steps = new System.Text.StringBuilder();
        foreach (var _ in Wave.From(start, cells, 0.02, cell => steps.Append(cell)))
            steps.Append(' ');
        Assert.Equal(expected, steps.ToString().Trim());
    }

    /// <summary>
    /// Ĳ fills a single cell. It may come as i and j, as j alone or as one joined character.
    /// </summary>
    [Theory]
    [InlineData("dijk")]
    [InlineData("djk")]
    [InlineData("dĳk")]
    public void Dutch_answers_take_two_keys_for_their_one_letter(string typed)
    {
        using var game = new PlayedBoard("DI", ["DĲK", "RIJ"], locale: "nl");
        // Each character is typed in a call of its own, so i and j must be brought together across
        // two key presses.
        foreach (var letter in typed)
            game.Player.Type($"{letter}");
        Assert.Equal("DĲK", game.Seen[..3]);
    }

    /// <summary>Ten letters a second, while the letters of earlier answers are still in the air.</summary>
    [Fact]
    public void Whoever_types_fast_is_never_disturbed_by_letters_that_hop_in()
    {
        // The seed fixes the words, the random choices of the game and the pace, so a failing
        // round can be repeated from the seed in its message. Up to three letters are handed on,
        // and the pause after each key runs from 0.02 to 0.14 seconds.
        for (var seed = 0; seed < 300; seed++)
        {
            var luck = new Random(seed);
            GameRandom.Seed(seed);
            string[] words = ["STONE", "TREES", "NOTES", "SNORE", "TONES", "ROSES", "STORE", "SENSE"];
            luck.Shuffle(words);
            // The main word is made of the second letter of each of the five words, so it fits
            // whatever order the shuffle gives.
            using var game = new PlayedBoard(
                string.Concat(words[..5].Select(static word => word[1])),
                words[..5],
                propagated: seed % 4
            );
            var way = new List<string>();
            // Five turns for five words: each answer has to succeed the first time it is typed, as
            // no turn is left to repeat one.
            for (var turn = 0; turn < 5 && !game.Board.Puzzle.IsComplete(); turn++)
            {
                // The player reads the clue that is shown, and knows the answer.
                var clue = game.Board.Puzzle.CifraSelecionada is { Correto: false } selected
                    ? selected
                    : game.Board.Puzzle.Cifras.SkipWhile(clue => clue != game.Board.Puzzle.CifraSelecionada)
                        .FirstOrDefault(static clue => !clue.Correto)
                        ?? game.Board.Puzzle.Cifras.First(static clue => !clue.Correto);
                // Remembers the order in which the answers were typed, for the message of a failed
                // round.
                way.Add(clue.Resposta);
                foreach (var letter in clue.Resposta)
                {
                    game.Player.Type($"{letter}");
                    game.Player.Play(0.02 + 0.03 * (seed % 5));
                }
            }
            Assert.True(game.Board.Puzzle.IsComplete(), $"seed {seed}: {string.Join(' ', way)} became {game.Seen}");
        }
    }
}
