namespace Quorvel.Pelliwick.Server;

using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Messages;
using Quorvel.Pelliwick.Server.Players;
using Quorvel.Pelliwick.Server.Scenery;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Versus;
using Quorvel.Pelliwick.Server.Web;

/// <summary>The game's server. The game's main thread may wait for its start and its end.</summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>Many times what any game has to tell.</summary>
    const int LargestRequest = 1 << 20;

    readonly WebApplication web;
    readonly PlayerStore players;

    GameServer(WebApplication web, Door door, Broker broker, PlayerStore players)
    {
        (this.web, Broker, this.players) = (web, broker, players);
        var port = new Uri(web.Urls.First()).Port;
        (Address, PublicAddress) = ($"http://127.0.0.1:{port}/", door.AddressFor(port));
    }

    /// <summary>Where games on this computer find it, with a slash at the end.</summary>
    public string Address { get; }

    /// <summary>Where those on other computers do, or null where they are not let in.</summary>
    public string? PublicAddress { get; }

    internal Broker Broker { get; }

    internal PlayerStore Players => players;

    /// <param name="dataFolder">Where its records lie; a game on the same computer shares the folder.</param>
    /// <param name="port">Without one it is a free one, if possible the same each time: games remember addresses.</param>
    /// <param name="log">Takes what went wrong.</param>
    /// <param name="opponent">Plays with those who find nobody else.</param>
    /// <param name="clock">Tells which day it is.</param>
    /// <param name="reach">Without it, only this computer is heard.</param>
    public static Task<GameServer> Start(
        string dataFolder,
        int? port = null,
        Action<string>? log = null,
        IHouseOpponent? opponent = null,
        TimeProvider? clock = null,
        Reach? reach = null
    ) =>
        Task.Run(() =>
            Begin(dataFolder, port, log ?? Console.Error.WriteLine, opponent, clock ?? TimeProvider.System, reach ?? new())
        );

    /// <summary>The end of the address of the server that has its records there, or null where it has not let anybody in yet.</summary>
    public static string? FingerprintIn(string dataFolder) => OwnCertificate.FingerprintIn(Path.Combine(dataFolder, "server"));

    public ValueTask DisposeAsync() => new(Task.Run(End));

    static async Task<GameServer> Begin(
        string dataFolder,
        int? port,
        Action<string> log,
        IHouseOpponent? opponent,
        TimeProvider clock,
        Reach reach
    )
    {
        dataFolder = Path.GetFullPath(dataFolder);
        var folder = MakeFolder(Path.Combine(dataFolder, "server"));
        var door = new Door(reach, folder);
        var players = new PlayerStore(Path.Combine(folder, "players.db"), clock);
        // The web server and the broker take as long to start as all that they will serve: what is asked meanwhile waits.
        var routes = new Routes(players, door, log);
        var ready = new TaskCompletionSource<Broker>();
        var listening = Task.Run(() => Listen(door, routes, ready.Task, port, dataFolder));
        var brokering = Task.Run(() => Broker.Start(players));
        try
        {
            var secret = SharedSecret.Load(dataFolder);
            await AddAll(routes, players, secret, folder, brokering, opponent, clock, log);
            // What a game has to know that does not share the data folder.
            routes.Post("Server/Keys", _ => new JsonObject { ["Secret"] = $"{secret}" });
            var broker = await brokering;
            ready.SetResult(broker);
            return new(await listening, door, broker, players);
        }
        catch
        {
            ready.TrySetCanceled();
            if (await Task.WhenAny(listening) is { IsCompletedSuccessfully: true })
                await listening.Result.DisposeAsync();
            if (await Task.WhenAny(brokering) is { IsCompletedSuccessfully: true })
                await brokering.Result.DisposeAsync();
            players.Dispose();
            throw;
        }
    }

    async Task End()
    {
        // The web server waits for the broker's connections.
        await Broker.DisposeAsync();
        await web.StopAsync();
        await web.DisposeAsync();
        players.Dispose();
    }

    static async Task AddAll(
        Routes routes,
        PlayerStore players,
        SharedSecret secret,
        string folder,
        Task<Broker> brokering,
        IHouseOpponent? opponent,
        TimeProvider clock,
        Action<string> log
    )
    {
        var answers = new FixedAnswers();
        var texts = new Texts();
        var house = Task.Run(() => new House(players, secret, opponent, log));
        var adventure = new Adventure();
        adventure.Prepare(ContentLanguage.For(CultureInfo.CurrentUICulture.TwoLetterISOLanguageName));

        answers.AddTo(routes);
        texts.AddTo(routes);
        Places.AddTo(routes);
        new Pages(texts, players).AddTo(routes);
        new WorldBundles(MakeFolder(Path.Combine(folder, "worlds"))).AddTo(routes);
        var cipher = new Cipher(secret);
        new WorldRoutes(adventure, cipher).AddTo(routes);
        new Accounts(players, answers).AddTo(routes);
        var library = new Library(answers, secret);
        library.AddTo(routes);
        new Travels(secret, library).AddTo(routes);
        new Wallet(answers).AddTo(routes);
        new Crosswords(adventure, answers, cipher, secret).AddTo(routes);
        new Rewards(answers, secret, library).AddTo(routes);
        var profiles = new Profiles(texts, answers, library);
        profiles.AddTo(routes);
        var events = new Events(Path.Combine(folder, "events.log"), clock);
        events.AddTo(routes);
        new Invitations(players, answers, secret).AddTo(routes);
        new ClueReviews(adventure, cipher, events).AddTo(routes);
        new Packs(players, adventure, cipher, secret).AddTo(routes);
        new SecretMessages(players, adventure, cipher).AddTo(routes);
        new News(texts).AddTo(routes);
        new Reminders(texts).AddTo(routes);
        new Letters(texts, answers, Path.Combine(folder, "letters.txt"), clock).AddTo(routes);
        DailyStreak.AddTo(routes);
        new Achievements(texts, adventure).AddTo(routes);

        var broker = await brokering;
        new Friends(players, profiles, events, broker).AddTo(routes);
        new Matches(players, broker, await house, new MatchPuzzles(adventure), cipher, secret).AddTo(routes);
    }

    static async Task<WebApplication> Listen(Door door, Routes routes, Task<Broker> ready, int? port, string dataFolder)
    {
        try
        {
            return await Listen(door, routes, ready, port ?? UsualPort(dataFolder));
        }
        catch (IOException) when (port is null && door.AddressFor(0) is null)
        {
            return await Listen(door, routes, ready, 0);
        }
    }

    static async Task<WebApplication> Listen(Door door, Routes routes, Task<Broker> ready, int port)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder
            .WebHost.UseKestrelCore()
            .UseKestrelHttpsConfiguration()
            .ConfigureKestrel(kestrel =>
            {
                door.Open(kestrel, port);
                kestrel.Limits.MaxRequestBodySize = LargestRequest;
            });
        builder.Services.AddSingleton<IHostLifetime, Guest>();
        var web = builder.Build();
        web.UseWebSockets();
        web.Run(async request =>
        {
            var broker = await ready;
            if (IsForBroker(request) && door.Objection(request.Request) is null)
                await broker.Serve(await request.WebSockets.AcceptWebSocketAsync("mqtt"));
            else
                await routes.Answer(request);
        });
        try
        {
            await web.StartAsync();
            return web;
        }
        catch
        {
            await web.DisposeAsync();
            throw;
        }
    }

    static bool IsForBroker(HttpContext request) => request.WebSockets.IsWebSocketRequest && request.Request.Path == "/mqtt";

    // Below the ports that systems hand out to programs that name none.
    static int UsualPort(string dataFolder) =>
        20_000 + (BitConverter.ToUInt16(SHA256.HashData(Encoding.UTF8.GetBytes(dataFolder))) % 12_000);

    static string MakeFolder(string path)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        return path;
    }

    /// <summary>Ends when its program says so, not at a signal: until then a game may still have something to tell.</summary>
    sealed class Guest : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
