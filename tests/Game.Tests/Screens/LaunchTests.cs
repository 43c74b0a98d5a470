/*
 * Launches the game against its real server and checks which requests hold up the start and how
 * refusals are shown. Instead decides what a route answers, and Asked records the routes. xUnit
 * makes a new instance for each test, so each begins with a first start of its own.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;

/// <summary>The way from the icon to the first puzzle, with the game's own server.</summary>
public sealed class LaunchTests : IDisposable
{
    readonly LaunchedGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The name on the stack is not enough: the scene must also be ready and the preloader gone
    /// before anything can be tapped.
    /// </summary>
    void Settle(string scene) =>
        game.Player.PlayUntil(() =>
            GameManager.SceneStack.Peek().SceneName == scene
            && SceneController.Current is { Ready: true }
            && !PreloaderController.Instance.IsOpen()
        );

    void Accept()
    {
        Settle("Gdpr");
        game.Player.Play(2);
        game.Player.Tap("Accept");
    }

    string WaitForTrouble()
    {
        game.Player.PlayUntil(AlertModalManager.Instance.HasOpenedModals);
        // Keeps what stands before the first dash, so a code such as 9011-5 gives 9011. It stays
        // text because some codes begin with zeros.
        return AlertModalManager.Instance.LastErrorCode!.Split('-')[0];
    }

    [Fact]
    public void A_later_start_waits_for_no_answer()
    {
        Accept();
        Settle("MotionComics");
        game.Player.Press(Key.Back);
        Settle("Puzzle");

        game.Instead = static _ => LaunchedGame.Refusal;
        // Forgets the routes of the first start, so that only those of the restart are judged.
        game.Asked.Clear();
        GameManager.Instance.Restart();
        Settle("Home");
        // Nobody waits for these.
        Assert.All(game.Asked, static route =>
            Assert.Contains(route, new[] { "Profile/Me", "News/feed", "LocalNotification/list", "mqtt", "Profile/Ping" })
        );
    }

    [Fact]
    public void Whatever_the_server_refuses_shows_its_code_and_can_be_asked_again()
    {
        var refused = new HashSet<string>();
        // Add is true only the first time, so each route is refused once and the next request for
        // it reaches the server. Every tap on the button thus leads on to the next route that has
        // not been refused yet.
        game.Instead = route => refused.Add(route) ? LaunchedGame.Refusal : null;
        Assert.Equal(["009002", "9003", "009005"], Troubles(3));
        Accept();
        Assert.Equal(
            [
                "9007",
                "9015",
                "9016",
                "9001",
                "9025",
                "9023",
                "9004",
                "9019",
                "9006",
                "9009",
                "9010",
                "9011",
                "9028",
                "9031",
                "9032",
                "9033",
            ],
            Troubles(16)
        );
        Settle("MotionComics");

        string[] Troubles(int count) =>
            [
                .. Enumerable
                    .Range(0, count)
                    .Select(_ =>
                    {
                        var code = WaitForTrouble();
                        game.Player.Tap("Button1");
                        return code;
                    }),
            ];
    }

    [Fact]
    public void An_answer_that_does_not_help_is_not_asked_for_without_end()
    {
        Accept();
        game.Instead = static route => route == "product/list" ? LaunchedGame.Nothing : null;
        Assert.Equal("9011", WaitForTrouble());
        // It has to be asked for again at least once, but must give up after a few tries.
        Assert.InRange(game.Asked.Count(static route => route == "product/list"), 2, 5);
        game.Instead = static _ => null;
        game.Player.Tap("Button1");
        Settle("MotionComics");
    }
}
