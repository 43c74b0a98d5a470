/*
 * Plays the game at random for a fixed number of steps and fails at the first fault, whatever was
 * pressed. Each step picks a key, a drag, a restart or a visible button, then lets a random
 * stretch of time pass, so that presses also land in the middle of loading and animation. One row
 * does this over a bad connection. At the end the connection is good again and some button must
 * still be within reach.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using System.Numerics;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Tests.Api;

public sealed class RestlessPlayerTests
{
    const int Steps = 200;

    /// <param name="group">How far the player has come in world 2, which opens most of the game.</param>
    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(2, 9, false)]
    [InlineData(3, 4, true)]
    public void Whatever_is_pressed_at_whatever_moment_nothing_fails(int seed, int group, bool badRoad)
    {
        // The same seed drives the choices here and the road, so a failing row can be played
        // again.
        var random = new Random(seed);
        var pressed = new List<string>();
        using var road = new BadRoad(seed);
        using var game = new RunningGame(road: road.To);
        if (group > 0)
            Database.Instance.Save(new Progresso(LanguageService.GetLanguage()!.Id) { Mundo = 2, GrupoDeFases = group });
        game.Open("Map");
        road.Bad = badRoad;
        for (var step = 0; step < Steps; step++)
        {
            pressed.Add(Press());
            // About one pause in four may last up to 3 seconds; the others stay below 0.6.
            game.Player.Play(random.NextDouble() * (random.Next(4) == 0 ? 3 : 0.6));
            if (game.Player.TakeFaults() is [var fault, ..])
                Assert.Fail($"{string.Join('\n', pressed.TakeLast(8))}\n{fault}");
        }
        // With the road good again the game has a minute to offer a button, otherwise it is stuck.
        road.Bad = false;
        game.Player.PlayUntil(() => Buttons().Length > 0, seconds: 60);

        string Press()
        {
            switch (random.Next(20))
            {
                // Restarts are rare, 1/20 times 1/5 or one step in a hundred. When the guard
                // fails, the step goes on to the buttons below.
                case 3 when random.Next(5) == 0:
                    GameManager.Instance.Restart();
                    return "the start";
                case 0:
                    game.Player.Press(Key.Back);
                    return "the back key";
                case 1:
                    game.Player.Type($"{(char)('a' + random.Next(26))}");
                    return "a letter";
                case 2:
                    game.Player.Drag(Anywhere(), Anywhere());
                    return "a drag";
            }
            var buttons = Buttons();
            if (buttons.Length == 0)
                return "nothing";
            var button = buttons[random.Next(buttons.Length)];
            // Read before the tap, which may take the button off the stage.
            var path = button.Path;
            game.Player.Tap(button.WorldCentre);
            if (random.Next(4) > 0)
                return path;
            game.Player.Drag(Anywhere(), Anywhere());
            return path + " and a drag";
        }

        // Counts only buttons whose centre lies inside the canvas and which a pointer reaches
        // there, so a covered button is not tapped.
        Element[] Buttons() =>
            [
                .. game
                    .Player.Stage.Root.GetBelow<IPointerClick>(alsoInactive: false)
                    .Select(static button => ((Component)button).Element)
                    .Where(button => IsSeen(button) && game.Player.Stage.Pointers.Reaches(button)),
            ];

        Vector2 Anywhere() => new(random.Next((int)Stage.CanvasWidth), random.Next((int)Stage.CanvasHeight));

        static bool IsSeen(Element button) =>
            button.WorldCentre is { X: > 0 and < Stage.CanvasWidth, Y: > 0 and < Stage.CanvasHeight };
    }
}
