/*
 * Plays hundreds of random games per language mode and checks after each move that the board is
 * consistent, then that the game was won exactly once. Any_game_can_be_won sets up the board and
 * its options from a seed, and Play draws moves until the puzzle is complete or the move limit is
 * reached. The same Random supplies first the options and then the moves, so a seed always replays
 * the same game, and adding or reordering draws changes every one.
 */
namespace Quorvel.Pelliwick.Tests.Model;

public class PuzzleRandomGameTests
{
    /// <summary>
    /// Low amounts keep one rain from finishing the board, so other moves still get their turn.
    /// </summary>
    static readonly PowerupLetterRainConfig Rain = new()
    {
        PercentualCorteTabuleiro = 0.5f,
        QuantidadeLetrasReveladasInicio = 4,
        QuantidadeLestrasReveladasMeioJogo = 2,
        QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra = 1,
        ArrayRevelacaoPrimeiraLetra = [1, 2],
    };

    /// <summary>Whatever a player does in whatever order: the board stays sound, and the game can be won once.</summary>
    [Theory]
    [InlineData(PuzzleLanguage.DEFAULT)]
    [InlineData(PuzzleLanguage.KOREAN)]
    [InlineData(PuzzleLanguage.JAPANESE)]
    public void Any_game_can_be_won(PuzzleLanguage language)
    {
        for (var seed = 0; seed < 300; seed++)
        {
            // The game draws from its own random source, which has to be seeded apart from the
            // player's.
            GameRandom.Seed(seed);
            var settings = new Random(seed);
            bool Flag() => settings.Next(2) == 0;
            var puzzle =
                language == PuzzleLanguage.KOREAN
                    ? PlayedPuzzle.Read(PlayedPuzzle.Json("가나다라", "가방나무", "나비", "다리미", "라디오가나"), "ko")
                    : PlayedPuzzle.Make("STAR", "SNOW", "TREES", "LAMP", "RIVERS", "NEST");
            var game = new PlayedPuzzle(
                puzzle,
                new() { SecondToLastPropagationOdds = Flag() ? 100 : 50 },
                language,
                Flag(),
                Flag(),
                Flag(),
                Flag(),
                Flag()
            );
            Play(game, settings);

            // Also fails when the move limit runs out first; the seed in the message is enough to
            // replay the game.
            Assert.True(puzzle.IsComplete(), $"seed {seed}: {game.Board}");
            Assert.Equal(1, puzzle.Progress);
            // The log is never emptied during play, so a second win at any point would show here.
            Assert.Single(game.Log, "victory");
        }
    }

    static void Play(PlayedPuzzle game, Random player)
    {
        var puzzle = game.Puzzle;
        for (var move = 0; move < 3000 && !puzzle.IsComplete(); move++)
        {
            var clue = puzzle.Cifras[player.Next(puzzle.Cifras.Count)];
            var cell = clue.Slots[player.Next(clue.Slots.Count)];
            // Draws 18 to 39 type the right letter, so a game moves toward its end in spite of the
            // erasing and wrong letters. When the guard of 9, 10 or 11 fails, the draw falls
            // through to the "< 15" case and erases.
            switch (player.Next(40))
            {
                case < 5:
                    puzzle.SelecionarSlotComODedo(clue.Indice, cell.Indice);
                    break;
                case 5:
                    puzzle.SelecionarProximaCifra(true);
                    break;
                case 6:
                    puzzle.SelecionarCifraAnterior();
                    break;
                case 7:
                    puzzle.SelecionarCifra(clue, true);
                    break;
                case 8:
                    puzzle.UsarPowerupAnagram(clue);
                    break;
                case 9 when puzzle.CanUsePowerupRevealLetter(cell):
                    puzzle.UsarPowerupRevealLetter(cell);
                    break;
                case 10 when player.Next(10) == 0:
                    // Null means the power-up was refused and changed nothing, so there is nowhere
                    // to land.
                    if (puzzle.UsarPowerupRevealWord(clue) is not null)
                        Land(puzzle, clue.Slots[0]);
                    break;
                case 11 when player.Next(10) == 0:
                    // Rain only fills cells; the clues it touched are validated here, and the win
                    // is checked after that.
                    foreach (var slot in puzzle.UsarPowerupLetterRain(Rain))
                        slot.Cifra.Validar();
                    if (puzzle.IsComplete())
                        puzzle.VerificarVitoria();
                    break;
                case < 15:
                    puzzle.Preencher("", true);
                    break;
                case < 18:
                    // X occurs in none of the answers, so this letter is wrong in every cell.
                    puzzle.Preencher("X", true);
                    break;
                default:
                    puzzle.Preencher(puzzle.CifraSelecionada?.SlotSelecionado?.LetraCorreta ?? "X", true);
                    // Typing leaves the cursor in a solved clue, so the player has to be moved on.
                    // After a win no clue is selected and the pattern doesn't match.
                    if (puzzle.CifraSelecionada is { Correto: true, SlotSelecionado: { } solved })
                        puzzle.DecideWhatSelectNext(solved);
                    break;
            }
            var slots = puzzle.Cifras.SelectMany(cifra => cifra.Slots).ToList();
            // A locked cell must hold its right letter, whichever move locked it.
            Assert.All(slots, slot => Assert.True(!slot.Validado || slot.IsCorrect()));
            // A won game has no selection, so the cursor checks below would fail on null.
            if (puzzle.IsComplete())
                continue;
            // SingleOrDefault throws if two slots are selected, so this line also checks that
            // there is at most one cursor.
            var cursor = slots.SingleOrDefault(slot => slot.Selecionado);
            Assert.Same(puzzle.CifraSelecionada!.SlotSelecionado, cursor);
            // Only a solved clue may be selected without a cursor in it.
            Assert.True(cursor is not null || puzzle.CifraSelecionada.Correto);
        }
    }

    static void Land(Puzzle puzzle, Slot slot)
    {
        // The win is checked first, because once the board is complete there is no open clue to
        // move to.
        if (!puzzle.VerificarVitoria())
            puzzle.DecideWhatSelectNext(slot);
    }
}
