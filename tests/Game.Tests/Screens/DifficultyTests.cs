/*
 * Checks that changing the difficulty swaps a puzzle's clues but keeps its main word, and that
 * changing back restores the begun puzzle with its letter and costs no coins. First loads the same
 * place in the first world each time, so its results can be compared.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Domain;

public sealed class DifficultyTests
{
    [Fact]
    public void A_begun_puzzle_and_its_main_word_outlive_a_harder_time()
    {
        using var game = new RunningGame();
        Assert.True(LanguageService.HardModeAvailable());
        var begun = First();
        // One letter is enough to make the puzzle a begun one.
        begun.Cifras[0].Slots[0].LetraPreenchida = "Q";
        PuzzleService.Save(begun);
        var coins = PlayerService.GetPlayer()!.Coins;

        Choose(PuzzleDifficulty.NEW_HARD);
        var harder = First();
        Assert.Equal((begun.Resposta, true), (harder.Resposta, harder.EmBranco()));
        Assert.Empty(begun.Cifras.Select(static clue => clue.Dica).Intersect(harder.Cifras.Select(static clue => clue.Dica)));

        Choose(PuzzleDifficulty.NEW_MEDIUM);
        Assert.Equal(
            (begun.Id, "Q", coins),
            (First().Id, First().Cifras[0].Slots[0].LetraPreenchida, PlayerService.GetPlayer()!.Coins)
        );

        void Choose(PuzzleDifficulty difficulty)
        {
            PlayerService.UpdateDificuldadeDoPuzzle(difficulty);
            // Null means that no answer has come yet, so a refusal ends the wait too and then
            // fails the check.
            bool? changed = null;
            PuzzleService.UserChangedPuzzleDifficulty(ok => changed = ok);
            game.Player.PlayUntil(() => changed is not null);
            Assert.True(changed);
        }
    }

    static Puzzle First() => PuzzleService.GetPuzzle(PuzzleService.GetMundoLocal(1)!.GruposDeFases[0].Fases[0].Puzzle)!;
}
