/*
 * Starts at the consent screen and gets on with nothing but Enter and letters until more than six
 * puzzles are solved. Letters are typed only while a puzzle is on the board.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Whoever leaves the mouse alone gets on.</summary>
public sealed class KeyboardAloneTests
{
    [Fact]
    public void From_the_first_screen_on_Enter_and_letters_are_enough()
    {
        const int Patience = 700;
        using var game = new RunningGame("Gdpr");
        var newcomer = new Newcomer(game);
        for (var moves = 0; !HasSolved(6); moves++)
        {
            // Ends a run that is stuck, after 700 moves, and names the scene it is stuck at.
            Assert.True(moves < Patience, $"the player does not get on at {SceneController.Current}");
            game.Player.Press(Key.Enter);
            if (SceneController.Current is PuzzleSceneController { PuzzleController: { Puzzle: not null } board })
                newcomer.Type(board);
            game.Player.Play(0.3);
        }

        // The first screens have neither player nor language, so both are checked before the
        // progress is read.
        static bool HasSolved(int puzzles) =>
            PlayerService.GetPlayer() is not null
            && LanguageService.GetLanguage() is not null
            && Newcomer.Progress.NumeroDoPuzzle > puzzles;
    }
}
