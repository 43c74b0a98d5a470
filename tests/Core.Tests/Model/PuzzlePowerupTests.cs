/*
 * Examines the edge cases of revealing a letter and of the letter rain. Boards are small enough to
 * count by hand, and the amounts are set so that one limit at a time decides the outcome. The
 * reveal tests look at what happens when the revealed letter fills the last open cell; the rain
 * tests count which cells are given and how many.
 */
namespace Quorvel.Pelliwick.Tests.Model;

public class PuzzlePowerupTests
{
    [Fact]
    public void A_revealed_letter_stays_when_the_rest_of_its_answer_was_wrong()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("ST", "SNOW", "TREE"));
        game.Type("snx");
        game.Puzzle.UsarPowerupRevealLetter(game.Puzzle.Cifras[0].Slots[3]);
        // The W fills the clue as SNXW, which is wrong, so the typed letters are wiped and only
        // the locked W remains.
        Assert.Equal(EstadoDaResposta.Incorreta, game.Clue!.EstadoDaResposta);
        Assert.Equal("___W ____", game.Board);
    }

    [Fact]
    public void A_revealed_letter_can_end_the_game()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("S", "SNOW"));
        game.Type("sno");
        game.Told();
        game.Puzzle.UsarPowerupRevealLetter(game.Puzzle.Cifras[0].Slots[3]);
        // Two saves follow the win; the filter leaves out redraws and selections.
        Assert.Equal(["victory", "save", "save"], game.Told().Where(told => told is "victory" or "save"));
    }

    /// <summary>
    /// The board has 12 cells. With no first letters allowed, each of the three clues keeps one
    /// cell empty, so 99 letters shrink to 9. With three first letters and a generous limit for
    /// ending words, all 12 are given.
    /// </summary>
    [Theory]
    [InlineData(5, 2, 0, "2 first, 5 in all")]
    [InlineData(5, 0, 0, "0 first, 5 in all")]
    [InlineData(99, 0, 0, "0 first, 9 in all")] // the first cells stay empty, so no clue ends
    [InlineData(99, 3, 99, "3 first, 12 in all")]
    public void Rain_reveals_first_letters_and_ends_words_within_its_limits(
        int letters,
        int first,
        int toEndAWord,
        string expected
    )
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("STL", "SNOW", "TREE", "LAMP"));
        var revealed = game.Puzzle.UsarPowerupLetterRain(
            new()
            {
                QuantidadeLetrasReveladasInicio = letters,
                ArrayRevelacaoPrimeiraLetra = [first],
                QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra = toEndAWord,
            }
        );
        Assert.Equal(expected, $"{revealed.Count(slot => slot.Indice == 0)} first, {revealed.Count} in all");
        // First letters come at the front of the returned list.
        Assert.All(revealed.Take(first), slot => Assert.Equal(0, slot.Indice));
        Assert.All(revealed, slot => Assert.True(slot.Validado));
        Assert.Distinct(revealed);
        // Rain writes one save and no victory, even when it fills the whole board, so the caller
        // has to check for the win.
        Assert.Equal(["save"], game.Told());
    }

    /// <summary>
    /// One locked cell of eight is 0.125, exactly the cut, and that already counts as mid-game: one
    /// letter instead of three.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 1)]
    public void Rain_is_lighter_from_the_middle_of_the_game(int locked, int letters)
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("S", "SNOW", "TREE"));
        foreach (var slot in game.Puzzle.Cifras[0].Slots.Take(locked))
            slot.Revelar(false);
        Assert.Equal(
            letters,
            game.Puzzle.UsarPowerupLetterRain(
                new()
                {
                    PercentualCorteTabuleiro = 0.125f,
                    QuantidadeLetrasReveladasInicio = 3,
                    QuantidadeLestrasReveladasMeioJogo = 1,
                }
            ).Count
        );
    }
}
