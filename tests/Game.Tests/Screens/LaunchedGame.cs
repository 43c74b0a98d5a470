/*
 * Runs the game from its launch scene with a real server behind a relay. The game talks to the
 * test server of TestGame, whose requests go to Relay, and that either answers with what Instead
 * gives or passes the request on. The class is also the game's IGameServices, so the game manager
 * calls it back to bind services and start sound and advertisements.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using System.Collections.Concurrent;
using System.Text;
using Quorvel.Pelliwick.Controller.Launch;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.Injection;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Tests.Api;
using Quorvel.Pelliwick.Tests.Menus;
using Quorvel.Pelliwick.Util.Ad;

/// <summary>The game from its first screen on. Whatever it asks of its server can be refused on the way.</summary>
sealed class LaunchedGame : IGameServices, IDisposable
{
    /// <summary>
    /// The two differ in Ok: the first is a failure, the second a success that brings no records.
    /// </summary>
    public const string Refusal = """{"Ok":false,"Status":1,"Message":null,"Msg":null,"Records":[]}""",
        Nothing = """{"Ok":true,"Status":0,"Message":null,"Msg":null,"Records":[]}""";

    static readonly HttpClient Road = new();

    readonly TestGame game = new();
    readonly GameServer server;

    public LaunchedGame()
    {
        ScreenTests.Stage<MapSceneData>("Map");
        ScreenTests.Stage<PuzzleSceneData>("Puzzle");
        // Uses the folder and the clock of the game, so both sides agree on the time.
        server = GameServer.Start(game.Folder.Path, clock: game.Clock).Result;
        // Has to be in place before the game is shown, since its first requests come with the
        // launch.
        game.Server.Answer = Relay;
        UserDefaultsService.SetFirstRun();
        Player.Show(
            new Element("Game", Place.Fill)
            {
                new GameManager { Services = this, FirstScene = "Launch" },
            }
        );
        Player.Step(2);
    }

    public Player Player => game.Player;

    public ConcurrentQueue<string> Asked { get; } = [];

    /// <summary>What is answered at a route in place of the server; null leaves it to that.</summary>
    public Func<string, string?> Instead { get; set; } = static _ => null;

    public void Dispose()
    {
        // The server goes first, as it works in the folder that belongs to the game.
        server.DisposeAsync().AsTask().Wait();
        game.Dispose();
    }

    void IGameServices.Install(InstancesContainer container)
    {
        container.Bind(game.GetService<ISessionFactory>());
        container.Bind(game.GetService<ILanguageService>());
        container.Bind(game.GetService<ICountryService>());
        container.Bind(game.GetService<ILibraryService>());
        container.Bind(game.GetService<INotificationService>());
    }

    void IGameServices.Start()
    {
        SoundManager.Instance!.Init(sounds: true, music: true);
        var advertisements = new HouseAds();
        GameManager.Instance.Element.Add(advertisements);
        AdService.Setup(advertisements);
    }

    GameManager.SceneData IGameServices.Relaunch() => new LaunchSceneData(isRestart: true);

    void IGameServices.SignOut() { }

    void IGameServices.ForgetConsent() => GdprService.ForgetAcceptedLocally();

    void Relay(TestServer.Request request, Stream stream)
    {
        // Without its slashes, so /product/list becomes product/list, the form that tests compare
        // with.
        var route = request.Path.Trim('/');
        // Noted before the answer is chosen, so refused requests count as well.
        Asked.Enqueue(route);
        if (Instead(route) is { } other)
        {
            TestServer.Send(stream, other);
            return;
        }
        // Only the route and the body are passed on, and the body always as a form. Waiting for
        // the result here keeps the stream in use until the answer is written.
        using var answer = Road.PostAsync(
            server.Address + route,
            new StringContent(request.Body, Encoding.UTF8, "application/x-www-form-urlencoded")
        ).Result;
        TestServer.Send(stream, answer.Content.ReadAsByteArrayAsync().Result);
    }
}
