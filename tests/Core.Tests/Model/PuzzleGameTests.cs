/*
 * Plays one four-clue puzzle from the first letter to the win, using each power-up on the way. The
 * steps build on each other: every clue is solved by a different means, and the state left by one
 * step is what the next expects. Told is called between steps to drop events that are not under
 * test, so each expected list holds only the latest action.
 */
namespace Quorvel.Pelliwick.Tests.Model;

public class PuzzleGameTests
{
    [Fact]
    public void A_puzzle_is_played_to_the_win_with_every_power_up()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("STAR", "SNOW", "TREE", "LAMP", "RIVER"));
        var puzzle = game.Puzzle;

        game.Type("sn");
        // Each letter is saved after its report, and the report already gives the cursor's new
        // place.
        Assert.Equal(
            [
                "redraw",
                "clue selected",
                "redraw",
                "letter at 0.0: NaoPreenchida, NaoPreenchida; cursor at 0.1",
                "save",
                "redraw",
                "clue selected",
                "redraw",
                "letter at 0.1: NaoPreenchida, NaoPreenchida; cursor at 0.2",
                "save",
            ],
            game.Told()
        );

        puzzle.UsarPowerupRevealLetter(puzzle.Cifras[0].Slots[3]);
        // The revealed W is locked and shows as a capital, while the typed letters stay open until
        // the clue is right.
        Assert.Equal("sn_W ____ ____ _____", game.Board);
        game.Told();
        puzzle.SelecionarSlotComODedo(0, 2);
        game.Type("o");
        Assert.Equal("SNOW ____ ____ _____", game.Board);
        // The cursor stays on the solved clue; moving on takes a separate call to
        // DecideWhatSelectNext.
        Assert.Equal(
            ["redraw", "clue selected", "redraw", "letter at 0.2: Correta, NaoPreenchida; cursor at 0.2", "save"],
            game.Told()
        );

        Assert.Empty(puzzle.UsarPowerupRevealWord(puzzle.Cifras[1])!);
        Assert.False(puzzle.VerificarVitoria());
        // Null means refused because the clue is already solved, unlike the empty list of the
        // first use. The refusal writes no save, so one is expected.
        Assert.Null(puzzle.UsarPowerupRevealWord(puzzle.Cifras[1]));
        Assert.Equal(["save"], game.Told());

        Assert.True(puzzle.UsarPowerupAnagram(puzzle.Cifras[2]));
        Assert.False(puzzle.UsarPowerupAnagram(puzzle.Cifras[2]));
        puzzle.DecideWhatSelectNext(puzzle.Cifras[0].Slots[2]);
        // Clue 1 is already solved, so the cursor passes from clue 0 to clue 2.
        Assert.Equal("2.0", game.Cursor);
        game.Told();
        game.Type("lamp");
        // The report of the solving letter still mentions the anagram, though the clue's flag is
        // off afterwards.
        Assert.Equal(["redraw", "letter at 2.3: Correta, NaoPreenchida, anagram; cursor at 2.3", "save"], game.Told()[^3..]);
        Assert.False(puzzle.Cifras[2].Anagramed);

        var rain = new PowerupLetterRainConfig { QuantidadeLetrasReveladasInicio = 1, ArrayRevelacaoPrimeiraLetra = [1] };
        Assert.Equal([puzzle.Cifras[3].Slots[0]], puzzle.UsarPowerupLetterRain(rain));
        Assert.Equal(["save"], game.Told());

        puzzle.SelecionarProximaCifra(true);
        // The locked R is skipped, so typing starts at the second cell.
        game.Type("ive");
        Assert.Equal("SNOW TREE LAMP Rive_", game.Board);
        game.Told();
        game.Type("r");
        // The win is announced before the letter's own report, and by then nothing is selected,
        // hence -1.-1.
        Assert.Equal(
            [
                "redraw",
                "victory",
                "redraw",
                "clue selected",
                "letter at 3.4: Correta, NaoPreenchida, won; cursor at -1.-1",
                "save",
            ],
            game.Told()
        );
        Assert.Equal("none", game.Cursor);
    }
}
