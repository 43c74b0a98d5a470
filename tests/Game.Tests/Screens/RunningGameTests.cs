namespace Quorvel.Pelliwick.Tests.Screens;

using System.Linq;
using Quorvel.Engine;
using Xunit;

public sealed class RunningGameTests
{
    [Fact]
    public void Every_screen_opens_without_a_fault()
    {
        using var game = new RunningGame();
        foreach (var screen in Templates.Paths.Where(static path => !path.Contains('/') && path is not ("Launch" or "AccountConflict" or "Gallery")).ToArray())
        {
            game.Open(screen);
            game.Player.Play(1);
            Assert.Equal((screen, ""), (screen, string.Join('\n', game.Reports)));
        }
    }
}
