namespace Quorvel.Pelliwick.Tests.Model;

using System.Numerics;
using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

public class CrosswordHelpTests
{
    /// <summary>Rows of the board are solved from below; the solved answer then gives letters by how much is solved.</summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 3)] // a quarter is solved, which is not more than a quarter
    [InlineData(2, 2)]
    [InlineData(3, 1)]
    public void A_solved_answer_gives_fewer_letters_as_the_board_fills(int solved, int quota)
    {
        var propagador = new PropagadorPorNumeroDeTilesResolvidos([3, 2, 1], [0.25f, 0.5f, 0.7f, 0.9f]);
        for (var seed = 0; seed < 20; seed++)
        {
            GameRandom.Seed(seed);
            var game = PlayedCrossword.Make(4, 4);
            foreach (var cifra in game.Puzzle.CifrasAcross.Where(cifra => cifra.CifraTransform.Y >= 16 - 4 * solved))
                cifra.RevelarResposta();
            var origin = game.Puzzle.Cifras[0];
            var given = propagador.Propagar(game.Puzzle, origin);

            Assert.Equal(quota, given.Count);
            Assert.All(given, letter =>
            {
                Assert.Equal(letter.Letra, origin.SlotOnPosition(letter.SlotOrigem!.Value)!.LetraCorreta);
                var slot = game.Puzzle.Slots.Single(slot => slot.Coordinates == letter.SlotDestino);
                Assert.True(
                    slot.Valid && slot.LetraCorreta == letter.Letra && !game.Puzzle.CifraSelecionada!.Slots.Contains(slot)
                );
            });
        }
    }

    [Fact]
    public void A_letter_that_would_end_an_answer_is_not_given()
    {
        var game = PlayedCrossword.Make();
        foreach (var slot in game.Puzzle.Slots.Where(slot => slot.Y > 0 && slot.X + slot.Y != 4))
            slot.Revelar();
        Assert.Empty(new PropagadorPorNumeroDeTilesResolvidos([9], []).Propagar(game.Puzzle, game.Clue("NEAT")));
        Assert.Equal("____ MAR_ EV_N N_AT", game.Board);
    }

    [Fact]
    public void Without_amounts_the_game_goes_on()
    {
        var game = PlayedCrossword.Make(propagador: new PropagadorPorNumeroDeTilesResolvidos([], [0.1f]));
        Assert.Equal(EstadoDaResposta.Correta, game.Type("oral").ValidarCifraPreenchidaResult!.EstadoDaResposta);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_revealed_letter_goes_where_it_was_dropped(bool selectFirstSlot)
    {
        var game = PlayedCrossword.Make(first: selectFirstSlot);
        game.Select("MARE");
        game.Type("ma");
        game.Select("RAVE");
        game.Type("rav");
        game.Select("ORAL");

        var result = Reveal(game, "NEAT", 1, 3);

        Assert.True(result.Success);
        Assert.Equal("ORAL", PlayedCrossword.Name(result.CifraAnterior!));
        Assert.Equal(EstadoDaResposta.Correta, result.PreenchimentoResult!.ValidarCifraCruzadaResult!.EstadoDaResposta);
        Assert.Equal("_R__ mA__ _V__ _E__", game.Board);
        Assert.True(game.Clue("RAVE").Valid);
        Assert.Equal("NEAT", PlayedCrossword.Name(game.Puzzle.CifraSelecionada!));

        Assert.False(Reveal(game, "NEAT", 1, 3).Success);
        Assert.False(Reveal(game, "RAVE", 1, 3).Success);
        Assert.False(Reveal(game, "NEAT", 0, 0).Success);
    }

    static IUsePowerupCrosswordRevealLetterResult Reveal(PlayedCrossword game, string clue, int x, int y) =>
        (IUsePowerupCrosswordRevealLetterResult)
            new PowerupCrosswordRevealLetter(new PowerupCrosswordRevealLetterConfig(2)).Use(
                game.Puzzle,
                game.Clue(clue).CifraTransform,
                new Vector2(x, y)
            );

    [Theory]
    [InlineData(0, 3)]
    [InlineData(4, 2)]
    public void Rain_is_lighter_from_the_middle_of_the_game(int locked, int letters)
    {
        var game = PlayedCrossword.Make();
        foreach (var slot in game.Puzzle.Slots.Skip(4).Take(locked))
            slot.Revelar();
        Assert.Equal(letters, Rain(game, new(4, 0.25f, 3, 2, 0, [])).SlotsReveladosResults.Count);
    }

    [Fact]
    public void Rain_never_pays_for_a_cell_that_is_locked()
    {
        for (var seed = 0; seed < 50; seed++)
        {
            GameRandom.Seed(seed);
            var game = PlayedCrossword.Make();
            game.Select("ORAL");
            game.Puzzle.SelecionarProximoSlot();
            game.Puzzle.SelecionarProximoSlot();
            game.Type("al");

            var revealed = Rain(game, new(4, 1, 6, 0, 0, [6])).SlotsReveladosResults.ConvertAll(result => result.SlotRevelado);

            Assert.Equal(6, revealed.Distinct().Count());
            // The last of these two ends the row, and locks the rest of it.
            int first = revealed.IndexOf(game.Slot(0, 0)),
                second = revealed.IndexOf(game.Slot(1, 0));
            if (first >= 0 && second >= 0)
                Assert.DoesNotContain(revealed.Skip(int.Max(first, second) + 1), slot => slot.Y == 0);
        }
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(9, 4)]
    public void Rain_ends_no_more_answers_than_it_may(int most, int letters)
    {
        var game = PlayedCrossword.Make();
        foreach (var slot in game.Puzzle.Slots.Where(slot => slot.X != slot.Y))
            slot.Revelar();
        var result = Rain(game, new(4, 1, 9, 9, most, []));
        Assert.Equal((letters > 0, letters), (result.Success, result.QuantidadeDeTilesRevelados()));
        Assert.Equal(letters == 4, game.Puzzle.IsComplete());
    }

    static IUsePowerupCrosswordLetterRainResult Rain(PlayedCrossword game, PowerupCrosswordLetterRainConfig config) =>
        (IUsePowerupCrosswordLetterRainResult)
            new PowerupCrosswordLetterRain(config).Use(game.Puzzle, game.Puzzle.Cifras[0].CifraTransform, default);
}
