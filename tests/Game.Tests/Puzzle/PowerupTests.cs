/*
 * Plays the four power-ups of the puzzle board through real taps and drags and checks what they
 * write, what they cost and what the board reports. Most tests fill the purse, bring a power-up to
 * a cell with Use, which also lets its show run, and then compare Seen, Cursor, Coins and Told.
 * Others drive the pointers or the clock themselves, to break in on a drag, a pause or a hidden
 * board. Tests that care about the ending type most of the answers first and clear Told, so that
 * only the last move is on record.
 */
namespace Quorvel.Pelliwick.Tests.Puzzle;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Vfx;

public sealed class PowerupTests : IDisposable
{
    readonly PlayedBoard game = new("IMDA", ["BIRCH", "MAPLE", "CEDAR", "ASPEN"]);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_letter_bug_brings_the_letter_of_a_cell(bool byTap)
    {
        // The amounts are indexed by the number of the enum member.
        game.Purse.Powerups[(int)PowerupType.REVEAL_LETTER] = 2;
        Use(game.Board.DurePowerupController, 1, 3, byTap);
        // Eleven characters cover two rows of five and the space between them. Cell 3 of MAPLE is
        // its L, in capitals because it was given and not typed.
        Assert.Equal("_____ ___L_", game.Seen[..11]);
        Assert.Equal(1, game.Purse.GetPowerupAmount(PowerupType.REVEAL_LETTER));
        Assert.Equal(["REVEAL_LETTER"], game.Told);
        Assert.Equal("1.4", game.Cursor);

        // The cell needs no other one.
        Use(game.Board.DurePowerupController, 1, 3, byTap);
        // The cell already has its letter, so a second use must not cost the power-up that is
        // left.
        Assert.Equal(1, game.Purse.GetPowerupAmount(PowerupType.REVEAL_LETTER));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_caterpillar_writes_a_word(bool byTap)
    {
        game.Purse.Coins = 100;
        Use(game.Board.PowerupAnswerController, 2, 1, byTap);
        Assert.Equal("_____ _____ CEDAR _____", game.Seen);
        Assert.Equal(10, game.Purse.Coins);
        Assert.DoesNotContain(game.PuzzleAssistantHolder.Children, static child => child.Get<PayCoinsAnimation>() is not null);
        // Row 2 is full, so the cursor has gone on to the start of row 3.
        Assert.Equal("3.0", game.Cursor);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_cloud_rains_letters(bool byTap)
    {
        game.Purse.Coins = 60;
        Use(game.Board.PowerupRainController, 0, 0, byTap);
        // Given letters are the capitals in Seen, and the configured rain brings five.
        Assert.Equal(5, game.Seen.Count(char.IsUpper));
        Assert.Equal(0, game.Purse.Coins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_octopus_leaves_only_the_letters_of_a_word(bool byTap)
    {
        game.Purse.Coins = 60;
        Use(game.Board.PowerupAnagramController, 3, 0, byTap);
        Assert.Equal("clue to ASPEN", game.Clue);
        Assert.Equal(
            "AENPS",
            string.Concat(
                game.Board.Keyboard.KeyboardLettersKeysControllers.Where(static key => key.Interectable)
                    .Select(static key => key.Key!.MainKey)
                    .Order()
            )
        );
        // The B is not in ASPEN and its key is off, so the tap on it is lost. Were it taken, the
        // row would read asbpe.
        game.Type("ASBPEN");
        Assert.Equal("ASPEN", game.Seen[^5..]);
    }

    [Fact]
    public void A_victory_counts_from_the_drop_on_whatever_becomes_of_the_show()
    {
        game.Purse.Coins = 100;
        foreach (var word in (string[])["BIRCH", "MAPLE", "CEDAR"])
        {
            game.Type(word);
            game.Player.Play(4);
        }
        // Forgets what the three typed words caused, so that the count at the end covers the drop
        // alone.
        game.Told.Clear();
        game.Player.Drag(game.Board.PowerupAnswerController.Element.WorldCentre, game.Cell(3, 1).Element.WorldCentre);
        // No time is played after the drag, so the victory has to be told with the drop itself and
        // not at the end of the show.
        Assert.Contains("victory", game.Told);
        // The window is hidden at once; the party comes when it is back.
        game.Board.Element.Active = false;
        game.Player.Play(1);
        game.Board.Element.Active = true;
        game.Player.Play(8);
        // Coming back must neither tell the victory a second time nor lose letters.
        Assert.Equal((1, "BIRCH MAPLE CEDAR ASPEN"), (game.Told.Count(static told => told == "victory"), game.Seen));
    }

    [Fact]
    public void A_drag_that_the_system_breaks_off_brings_the_power_up_home()
    {
        game.Purse.Coins = 100;
        var bug = game.Board.DurePowerupController;
        var pointers = game.Player.Stage.Pointers;
        // The pointer is moved by hand because the gesture must end in Cancel, not in a release
        // over the cell.
        pointers.Down(0, bug.Element.WorldCentre);
        pointers.Move(0, game.Cell(1, 1).Element.WorldCentre);
        game.Player.Step();
        pointers.Cancel(0);
        game.Player.Play(2);
        Assert.Equal((true, 100, 0), (bug.AtHome, game.Purse.Coins, game.Seen.Count(char.IsLetter)));
    }

    [Fact]
    public void Without_coins_nothing_happens_and_the_player_hears_why()
    {
        // One coin less than the cheapest power-up costs.
        game.Purse.Coins = 24;
        foreach (var powerup in game.Board.Element.GetBelow<PowerUpController>().ToArray())
            Use(powerup, 1, 1, byTap: false);
        // One message for each of the four power-ups on the board.
        Assert.Equal(Enumerable.Repeat("out of coins", 4), game.Told);
        Assert.Equal((24, 0), (game.Purse.Coins, game.Seen.Count(char.IsLetter)));
        Assert.All(game.Board.Element.GetBelow<PowerUpController>(), static powerup => Assert.True(powerup.AtHome));
    }

    [Fact]
    public void Dropped_beside_the_board_it_flies_home()
    {
        game.Purse.Coins = 100;
        var powerup = game.Board.PowerupRainController;
        // The G key lies outside the cells, so the drop has no target.
        game.Player.Drag(powerup.Element.WorldCentre, game.Key('G').Element.WorldCentre);
        game.Player.Play(2);
        Assert.True(powerup.AtHome);
        Assert.Empty(game.Told);
        // Typing still works afterwards, and the letter is small because it was typed.
        game.Type("B");
        Assert.Equal("b", game.Seen[..1]);
    }

    [Fact]
    public void Whoever_goes_on_typing_did_not_mean_the_power_up_that_was_tapped()
    {
        game.Purse.Coins = 100;
        // A tap picks the power-up, and the next tap on a cell would use it there. The letter
        // typed in between calls that off, so the tap on 1.1 merely moves the cursor and no coins
        // go.
        game.Player.Tap(game.Board.DurePowerupController.Element.WorldCentre);
        game.Player.Play(0.5);
        game.Type("B");
        game.Tap(1, 1);
        game.Player.Play(2);
        Assert.Equal(("b____ _____", "1.1"), (game.Seen[..11], game.Cursor));
        Assert.Equal(100, game.Purse.Coins);
    }

    [Fact]
    public void The_last_letter_may_come_from_a_power_up()
    {
        game.Purse.Coins = 100;
        // Nineteen of the twenty letters, which leaves cell 4 of row 3, the N of ASPEN.
        game.Type("BIRCHMAPLECEDARASPE");
        game.Player.Play(4);
        game.Told.Clear();
        Use(game.Board.DurePowerupController, 3, 4, byTap: false);
        game.Player.PlayUntil(() => game.Told.Contains("complete"), 10);
        // The whole list is compared, so the order counts: the use, the victory, the answer and
        // last the window.
        Assert.Equal(["REVEAL_LETTER", "victory", "answered", "complete"], game.Told);
        Assert.False(game.IsInputBlocked);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_last_word_may_come_from_a_power_up(bool rain)
    {
        game.Purse.Coins = 100;
        game.Type("BIRCHMAPLECEDAR");
        game.Player.Play(4);
        game.Told.Clear();
        // ASPEN has five empty cells and the rain brings five letters, so either power-up finishes
        // the puzzle.
        Use(rain ? game.Board.PowerupRainController : game.Board.PowerupAnswerController, 3, 0, byTap: false);
        game.Player.PlayUntil(() => game.Told.Contains("complete"), 12);
        // More time after the end, to catch anything that is told late or twice.
        game.Player.Play(5);
        Assert.Equal([rain ? "LETTERS_RAIN" : "REVEAL_WORD", "victory", "complete"], game.Told);
        Assert.Equal("ASPEN", game.Seen[^5..]);
        Assert.False(game.IsInputBlocked);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_board_that_is_hidden_while_a_power_up_works_comes_back_with_its_letters(bool rain)
    {
        game.Purse.Coins = 100;
        game.Type("BIRCHMAPLECEDAR");
        game.Player.Play(4);
        game.Told.Clear();
        PowerUpController powerup = rain ? game.Board.PowerupRainController : game.Board.PowerupAnswerController;
        game.Player.DragOnto(powerup.Element, game.Cell(3, 0).Element);
        // Short enough to hide the board while the power-up is still at work.
        game.Player.Play(0.2);
        game.Board.Element.Active = false;
        game.Player.Play(3);
        game.Board.Element.Active = true;
        game.Player.PlayUntil(() => game.Told.Contains("complete"), 12);
        Assert.Equal("ASPEN", game.Seen[^5..]);
        Assert.True(powerup.AtHome);
        Assert.False(game.IsInputBlocked);
    }

    [Fact]
    public void The_letters_of_the_octopus_arrive_though_the_board_was_hidden_meanwhile()
    {
        game.Purse.Coins = 100;
        game.Player.DragOnto(game.Board.PowerupAnagramController.Element, game.Cell(3, 0).Element);
        // Waits for the dome to be seen, so the board is hidden in the middle of the show and not
        // before it.
        game.Player.PlayUntil(() => game.Board.PowerupAnagramController.Dome.Element.Active);
        game.Board.Element.Active = false;
        game.Player.Play(1);
        game.Board.Element.Active = true;
        game.Player.Play(3);
        // ASPEN has five different letters, so five keys stay on.
        Assert.Equal(5, game.Board.Keyboard.KeyboardLettersKeysControllers.Count(static key => key.Interectable));
        Assert.False(game.IsInputBlocked);
    }

    [Fact]
    public void A_pause_brings_home_what_was_held()
    {
        game.Purse.Coins = 100;
        var powerup = game.Board.DurePowerupController;
        var (pointers, cell) = (game.Player.Stage.Pointers, game.Cell(1, 1));
        pointers.Down(0, powerup.Element.WorldCentre);
        pointers.Move(0, cell.Element.WorldCentre);
        // Proves that the drag really hovers over the cell, or the check for the normal sprite
        // after the pause would mean nothing.
        Assert.Equal("puzzle/cell-hover-letter", cell.Image.Sprite!.Name);
        game.Board.OnPause();
        Assert.True(powerup.AtHome);
        Assert.Equal("puzzle/cell-normal", cell.Image.Sprite!.Name);
        // The finger lifts over the cell after the pause, and this must not count as a drop.
        pointers.Up(0, cell.Element.WorldCentre);
        game.Player.Play(2);
        Assert.Equal((100, 0), (game.Purse.Coins, game.Seen.Count(char.IsLetter)));
    }

    [Fact]
    public void A_locked_power_up_tells_when_it_comes_and_works_once_it_is_unlocked()
    {
        // Needs a board of its own, since the locked type is set in the constructor.
        using var locked = new PlayedBoard("IMDA", ["BIRCH", "MAPLE", "CEDAR", "ASPEN"], locked: PowerupType.REVEAL_WORD);
        var powerup = locked.Board.PowerupAnswerController;
        // Exactly the price of a word, so the lock and not the purse stops the first try, and the
        // same coins pay once it is open.
        locked.Purse.Coins = 90;
        locked.Player.DragOnto(powerup.Element, locked.Cell(0, 0).Element);
        locked.Player.Play(1);
        Assert.Contains("7", powerup.BlockedTooltip.BlockedTooltipText.Text);
        Assert.Equal(["blocked"], locked.Told);

        // The place is noted before the unlocking moves and enlarges the power-up, to compare with
        // at the end.
        var (home, rain) = (powerup.Element.WorldCentre, locked.Board.PowerupRainController);
        powerup.AnimateUnlock(locked.PuzzleAssistantHolder.Make(PowerupTemplates.Unlock), static use => use());
        locked.Player.Play(3);
        Assert.True(powerup.Element.WorldScale.X > 1.5f);
        // While the unlocking still runs, another power-up must not leave its place.
        locked.Player.DragOnto(rain.Element, locked.Cell(0, 0).Element);
        Assert.True(rain.AtHome);
        locked.Player.Play(4);
        Assert.Equal((home, 1f), (powerup.Element.WorldCentre, powerup.Element.WorldScale.X));
        locked.Player.DragOnto(powerup.Element, locked.Cell(0, 0).Element);
        locked.Player.Play(4);
        Assert.Equal("BIRCH", locked.Seen[..5]);
    }

    /// <summary>
    /// The purse gets no coins here. The first use passes because of the tour and leaves Told
    /// empty, and the second is refused for want of coins, which shows that the tour covers one
    /// use.
    /// </summary>
    [Theory]
    [InlineData(PowerupType.REVEAL_WORD, "used")]
    [InlineData(PowerupType.ANAGRAM, "used keyboard")]
    public void The_first_use_is_free_while_its_tour_runs(PowerupType type, string told)
    {
        var tour = new Tour();
        game.Board.PowerupTour = tour;
        Use(game.Board.Element.GetBelow<PowerUpController>().First(powerup => powerup.Type == type), 0, 0, byTap: false);
        Assert.Equal(told, string.Join(' ', tour.Told));
        Assert.Empty(game.Told);
        Use(game.Board.Element.GetBelow<PowerUpController>().First(powerup => powerup.Type == type), 1, 0, byTap: false);
        Assert.Equal(["out of coins"], game.Told);
    }

    [Fact]
    public void Who_hesitates_is_told_of_the_letter_bug_twice_at_most()
    {
        var invitation = game.Board.DurePowerupController.PowerUpTooltip.CanvasGroup;
        game.Player.Play(15);
        // Before the first letter no amount of waiting brings the invitation.
        Assert.Equal(0, invitation.Alpha);
        // Each round types a letter and waits. The invitation is seen in rounds 0 and 1 and stays
        // away in round 2.
        for (var time = 0; time < 3; time++)
        {
            game.Type("B");
            game.Player.Play(14);
            Assert.Equal(time < 2 ? 1 : 0, invitation.Alpha);
        }
    }

    sealed class Tour : IPowerupTour
    {
        public List<string> Told { get; } = [];

        public void DidUsePowerup() => Told.Add("used");

        public void DidUseAnagramPowerup() => Told.Add("keyboard");
    }

    /// <summary>
    /// Both places are read before anything moves. A tap needs half a second before the cell is
    /// tapped, and the five seconds at the end let the effect finish, so callers can check at once.
    /// </summary>
    void Use(PowerUpController powerup, int row, int cell, bool byTap)
    {
        var (from, to) = (powerup.Element.WorldCentre, game.Cell(row, cell).Element.WorldCentre);
        if (byTap)
        {
            game.Player.Tap(from);
            game.Player.Play(0.5);
            game.Player.Tap(to);
        }
        else
            game.Player.Drag(from, to);
        game.Player.Play(5);
    }
}
