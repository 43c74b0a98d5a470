namespace Quorvel.Pelliwick.Tests;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DevTools;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Server.Versus;

/// <summary>
/// The whole game with all its services and a server of its own, as <c>./play --scene NAME</c> starts it: a new player has logged
/// in, and the screen is open. Time stands still while the game waits for an answer.
/// </summary>
sealed class RunningGame : IDisposable
{
    readonly bool isGuest;

    /// <param name="scene">The screen to begin with; "Gdpr" is where a player arrives who has agreed to nothing yet.</param>
    /// <param name="opponent">Plays for the house when nobody else is there.</param>
    /// <param name="road">Gives the address at which the game finds the server that has this one.</param>
    /// <param name="disk">Where its folder is made, if not among the temporary ones.</param>
    /// <param name="publicAddress">Where friends find the server, or null when they cannot.</param>
    /// <param name="host">Has the server on which this player plays too, from another home.</param>
    public RunningGame(
        string scene = "Home",
        string language = "en",
        IHouseOpponent? opponent = null,
        Func<string, string>? road = null,
        string? disk = null,
        string? publicAddress = "https://words.example/",
        RunningGame? host = null
    )
    {
        Folder = new(Path.Combine(disk ?? Path.GetTempPath(), Path.GetRandomFileName()));
        CrashReports.NonFatalHandler = (name, reason) => Reports.Add($"{name}: {reason}");
        Clock = new(() => Player.Stage.Time.Real);
        DateTimeProvider.UtcNowHandler = () => Clock.Now;
        isGuest = host is not null;
        if (host is not null)
            Folder.Write("shared-secret", host.Folder.Read("shared-secret"));
        Server = host?.Server ?? GameServer.Start(Folder.Path, opponent: opponent, clock: Clock).Result;
        Database.Instance.Store = new(Path.Combine(Folder.Path, "pelliwick.db"));
        if (scene != "Gdpr")
            Shortcut.To(scene);
        Player.Show(
            new Element("Game", Place.Fill)
            {
                new GameManager
                {
                    Services = Services =
                        new(Folder, road?.Invoke(Server.Address) ?? Server.Address, language, publicAddress: publicAddress),
                    FirstScene = "Launch",
                },
            }
        );
        Arrive(scene);
    }

    public UserFolder Folder { get; }

    public GameServer Server { get; }

    public GameServices Services { get; }

    public Player Player { get; } = new(Device.IsTablet ? 852 : 640);

    /// <summary>The day on which the game and its server live.</summary>
    public TestClock Clock { get; }

    /// <summary>The reports of faults that did not end the game.</summary>
    public List<string> Reports { get; } = [];

    /// <summary>The screens on the stack, the open one first.</summary>
    public static string Stack => string.Join(' ', GameManager.SceneStack.Select(static data => data.SceneName));

    /// <summary>Opens another screen, as <c>./play --scene NAME</c> does.</summary>
    public void Open(string scene)
    {
        Shortcut.Open(scene);
        Arrive(scene);
    }

    /// <summary>Plays until this screen can be seen.</summary>
    public void Arrive(string scene) =>
        Player.PlayUntil(() =>
            GameManager.SceneStack.TryPeek(out var top)
            && top.SceneName == scene
            && SceneController.Current is { Ready: true }
            && !GameManager.Instance.SceneLoading
            && !PreloaderController.Instance.IsOpen()
        );

    public void Dispose()
    {
        try
        {
            Player.Dispose();
        }
        finally
        {
            IotService.Restart();
            if (!isGuest)
                Server.DisposeAsync().AsTask().Wait();
            Database.Instance.Store.Dispose();
            Directory.Delete(Folder.Path, true);
            // The test may go on with another game.
            AtHome.Begin();
        }
    }
}
