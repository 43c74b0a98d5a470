namespace Quorvel.Pelliwick.Tests.Model;

using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

public class CrosswordRandomGameTests
{
    /// <summary>Whatever a player does in whatever order: the board stays sound, and it can be solved.</summary>
    [Fact]
    public void Any_crossword_can_be_solved()
    {
        for (var seed = 0; seed < 300; seed++)
        {
            GameRandom.Seed(seed);
            var player = new Random(seed);
            bool Flag() => player.Next(2) == 0;
            var game = PlayedCrossword.Make(
                2,
                1,
                Flag(),
                Flag(),
                Flag(),
                Flag(),
                new PropagadorPorNumeroDeTilesResolvidos([3, 1], [0.5f])
            );
            for (var move = 0; move < 5000 && !game.Puzzle.IsComplete(); move++)
            {
                Move(game.Puzzle, player);
                CheckBoard(game, $"seed {seed}, move {move}: {game.Board} {game.Cursor}");
            }
            Assert.True(game.Puzzle.IsComplete(), $"seed {seed}: {game.Board} {game.Cursor}");
            Assert.Equal(1, game.Puzzle.Progress);
        }
    }

    static void CheckBoard(PlayedCrossword game, string story)
    {
        Assert.All(game.Puzzle.Slots, slot => Assert.True(!slot.Valid || slot.Correto(), story));
        Assert.All(game.Puzzle.Cifras, cifra =>
            Assert.True(cifra.Valid == cifra.Slots.All(slot => slot.Valid), PlayedCrossword.Name(cifra) + story)
        );
        Assert.True(game.Puzzle.CifraSelecionada is { Valid: true } or { SlotSelecionado: not null }, story);
    }

    static void Move(PuzzleCrossword puzzle, Random player)
    {
        var clue = puzzle.Cifras[player.Next(puzzle.Cifras.Count)];
        var cell = clue.Slots[player.Next(clue.Slots.Count)];
        switch (player.Next(60))
        {
            case < 10:
                puzzle.SelecionarSlot(cell.Coordinates);
                break;
            case < 14:
                puzzle.SelecionarCifra(clue.CifraTransform);
                break;
            case 14:
                puzzle.SelecionarProximaCifra();
                break;
            case 15:
                puzzle.SelecionarCifraAnterior();
                break;
            case < 20:
                puzzle.Apagar();
                break;
            case < 24:
                puzzle.Preencher("X");
                break;
            case 24:
                Use(new PowerupCrosswordRevealLetter(new PowerupCrosswordRevealLetterConfig()));
                break;
            case 25 when player.Next(5) == 0:
                Use(new PowerupCrosswordLetterRain(new PowerupCrosswordLetterRainConfig(4, 0.5f, 3, 2, 1, [1, 2])));
                break;
            default:
                puzzle.Preencher(puzzle.CifraSelecionada!.SlotSelecionado?.LetraCorreta ?? "X");
                break;
        }

        void Use(IPowerupCrossword powerup)
        {
            var locked = puzzle.Slots.Count(slot => slot.Valid);
            var result = powerup.Use(puzzle, clue.CifraTransform, cell.Coordinates);
            Assert.True(puzzle.Slots.Count(slot => slot.Valid) >= locked + result.QuantidadeDeTilesRevelados());
            Assert.Equal(result.Success, result.QuantidadeDeTilesRevelados() > 0);
        }
    }
}
