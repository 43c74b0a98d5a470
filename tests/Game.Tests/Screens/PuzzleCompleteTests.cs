/*
 * Plays a puzzle to its last letter and checks what follows: one test answers a question about a
 * clue, the other goes on by keyboard alone. Both open the board through PuzzleTourTests.Open and
 * let a Newcomer type until IsCorrect holds, with a little game time between rounds. After that
 * they poll with PlayUntil, because explanations can open in front of what they wait for.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Puzzle;

public sealed class PuzzleCompleteTests
{
    [Fact]
    public void After_some_puzzles_the_player_is_asked_about_a_clue()
    {
        using var game = new RunningGame();
        foreach (var power in (PowerupType[])[PowerupType.LETTERS_RAIN, PowerupType.ANAGRAM, PowerupType.REVEAL_WORD])
            PlayerService.SetCompletedJogadaGuiada(power);
        // Open counts five puzzles to a group, so 34 solved ones lead to group 34 / 5 = 6 and
        // place 34 % 5 = 4.
        var puzzle = PuzzleTourTests.Open(game, 34).Puzzle;
        Assert.Contains(
            $" qtdCifras={puzzle.Cifras.Count} qtdSlotsPorCifra={puzzle.Cifras[0].Slots.Count} ",
            File.ReadAllText(Path.Combine(game.Folder.Path, "events.txt")),
            StringComparison.Ordinal
        );
        while (!puzzle.IsCorrect())
        {
            new Newcomer(game).Type(((PuzzleSceneController)SceneController.Current!).PuzzleController);
            game.Player.Play(0.2);
        }
        game.Player.PlayUntil(() => game.Player.Stage.Root.GetBelow<RateCifraController>().Any());
        var question = game.Player.Stage.Root.GetBelow<RateCifraController>().Single();
        game.Player.Play(0.5);
        game.Player.Tap(question.NayBtn.Element.WorldCentre); // Still out of sight, it has nothing to ask.
        game.Player.PlayUntil(() =>
        {
            // The days in a row are explained before it.
            if (AlertModalManager.Instance.HasOpenedModals())
                game.Player.Press(Key.Back);
            // The label holds the text of a clue only once the question has been filled in, and
            // any clue of this puzzle will do.
            return puzzle.Cifras.Exists(clue => question.CifraDica.Text.Contains(clue.Dica, StringComparison.Ordinal));
        });
        game.Player.Play(3);
        game.Player.Tap(question.YeaBtn);
        game.Player.PlayUntil(() => game.Player.Stage.Root.Find("View") is { ActiveInTree: true, Scale.X: 1 });
        Assert.True(PlayerMetricsService.GetPlayerMetrics() is { CifraRatingFunVotes: 1, CifraRatingBoringVotes: 0 });
    }

    [Fact]
    public void A_key_after_the_last_letter_is_enough_to_go_on()
    {
        using var game = new RunningGame();
        var board = PuzzleTourTests.Open(game, 3);
        while (!board.Puzzle.IsCorrect())
        {
            new Newcomer(game).Type(board);
            game.Player.Play(0.2);
        }
        game.Player.Press(Key.Enter);
        // The limit is 1.5 seconds of play, explanation included, and a scale above 0.9 counts as
        // a button that has nearly finished growing.
        game.Player.PlayUntil(
            () =>
            {
                // The first day in a row is explained.
                if (AlertModalManager.Instance.HasOpenedModals())
                    game.Player.Press(Key.Enter);
                return game.Player.Stage.Root.Find("PuzzleComplete/Buttons/Continue") is { Scale.X: > 0.9f };
            },
            1.5
        );
        game.Player.Press(Key.Enter);
        game.Arrive("Home");
        Assert.Empty(game.Reports);
    }
}
