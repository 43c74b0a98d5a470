namespace Quorvel.Pelliwick.Server;

using System;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.Hosting;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Players;
using Quorvel.Pelliwick.Server.Scenery;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>The game's server. It listens to this computer alone.</summary>
public sealed class GameServer : IAsyncDisposable
{
    readonly WebApplication web;
    readonly PlayerStore players;

    GameServer(WebApplication web, PlayerStore players) => (this.web, this.players) = (web, players);

    /// <summary>Where games find it, with a slash at the end.</summary>
    public string Address => web.Urls.First() + "/";

    /// <summary>Is cancelled when the server begins to end, by Ctrl+C for example.</summary>
    public CancellationToken Ending => web.Lifetime.ApplicationStopping;

    /// <param name="dataFolder">Where its records lie; a game on the same computer shares the folder.</param>
    /// <param name="port">Without one it is a free one, if possible the same each time: games remember addresses.</param>
    /// <param name="log">Takes what went wrong.</param>
    public static async Task<GameServer> Start(string dataFolder, int? port = null, Action<string>? log = null)
    {
        dataFolder = Path.GetFullPath(dataFolder);
        var folder = MakeFolder(Path.Combine(dataFolder, "server"));
        var players = new PlayerStore(Path.Combine(folder, "players.db"));
        try
        {
            var routes = new Routes(players, log ?? Console.Error.WriteLine);
            AddAll(routes, players, dataFolder, folder);
            return new(await Listen(routes, port, dataFolder), players);
        }
        catch
        {
            players.Dispose();
            throw;
        }
    }

    public Task WaitForEnd() => ((IHost)web).WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await web.StopAsync();
        await web.DisposeAsync();
        players.Dispose();
    }

    static void AddAll(Routes routes, PlayerStore players, string dataFolder, string folder)
    {
        var secret = SharedSecret.Load(dataFolder);
        var answers = new FixedAnswers();
        var texts = new Texts();
        var adventure = new Adventure();
        adventure.Prepare(ContentLanguage.For(CultureInfo.CurrentUICulture.TwoLetterISOLanguageName));

        answers.AddTo(routes);
        texts.AddTo(routes);
        Places.AddTo(routes);
        Pages.AddTo(routes);
        new WorldBundles(MakeFolder(Path.Combine(folder, "worlds"))).AddTo(routes);
        new WorldRoutes(adventure, new Cipher(secret)).AddTo(routes);
        new Accounts(players, answers).AddTo(routes);
        new Travels(secret).AddTo(routes);
        new Wallet(answers).AddTo(routes);
        new Profiles(texts, answers).AddTo(routes);
        new Achievements(texts, adventure).AddTo(routes);
    }

    static async Task<WebApplication> Listen(Routes routes, int? port, string dataFolder)
    {
        try
        {
            return await Listen(routes, port ?? UsualPort(dataFolder));
        }
        catch (IOException) when (port is null)
        {
            return await Listen(routes, 0);
        }
    }

    static async Task<WebApplication> Listen(Routes routes, int port)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, port));
        var web = builder.Build();
        web.Run(routes.Answer);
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

    // Below the ports that systems hand out to programs that name none.
    static int UsualPort(string dataFolder) => 20_000 + (BitConverter.ToUInt16(SHA256.HashData(Encoding.UTF8.GetBytes(dataFolder))) % 12_000);

    static string MakeFolder(string path)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        return path;
    }
}
