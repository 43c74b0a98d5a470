/*
 * Lets a day pass while the events scene is open and checks that puzzle and streak change without
 * the player doing anything. The game's own clock is moved, so the test needs no real waiting.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.Events;
using Quorvel.Pelliwick.Controller.PuzzleStreak;

public sealed class NewDayTests
{
    /// <param name="minimised">The window was, over night.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_window_that_stays_open_over_night_shows_the_new_day(bool minimised)
    {
        using var game = new RunningGame("Map");
        new Newcomer(game).PlayTo(11);
        game.Open("Events");
        Assert.Equal((22, StreakState.COMPLETED_TODAY), Shown());

        game.Player.Stage.SetPaused(minimised);
        // Twenty hours carry the clock past midnight, from day 22 to day 23.
        game.Clock.Now += TimeSpan.FromHours(20);
        game.Player.Stage.SetPaused(false);
        game.Player.PlayUntil(static () => Shown() == (23, StreakState.NOT_COMPLETED_TODAY));
        Assert.Equal("Events Map Home", RunningGame.Stack);
        Assert.Empty(game.Reports);

        // Until the scene is ready this gives day 0, which matches neither expectation, so polling
        // it early does no harm.
        static (int, StreakState) Shown() =>
            SceneController.Current is EventsSceneController { Ready: true } events
                ? (new PuzzleCrosswordService().GetLocalTodaysPuzzles()?.Fases[0].Day ?? 0, events.PuzzleStreak.State)
                : default;
    }
}
