/*
 * Runs a real server on a temporary data folder and speaks to it over HTTP with the forms, hashes
 * and cipher that a game uses. xUnit awaits InitializeAsync before the tests that share the
 * fixture and DisposeAsync after them. Ask and Open go through Post, which turns the JSON body
 * into a Response, and then insist on a yes with exactly one record. Progress, Claim and Decipher
 * take their words from the shared secret in the same folder. Change and Restart go round HTTP and
 * alter players in the store itself.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Security.Cryptography;
using System.Text;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Server.Messages;
using Quorvel.Pelliwick.Server.Players;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Qson;

/// <summary>A server with a data folder of its own, and a game's way of speaking to it.</summary>
public sealed class RunningServer : IAsyncLifetime
{
    public const string English = "1aca585a-8e15-3029-89a0-54aa078acec2";

    readonly HttpClient web = new();
    /// <summary>
    /// Null until InitializeAsync has run, and another object after Restart, so Address and Broker
    /// ask it afresh each time.
    /// </summary>
    GameServer server = null!;

    /// <summary>
    /// The converter is set for the whole process; a static constructor has it in place before the
    /// first instance exists.
    /// </summary>
    static RunningServer() => Qsonifier.Setup(new Qsonifier(new QsonConverter()));

    public string Folder { get; } = Directory.CreateTempSubdirectory("server").FullName;

    public string Address => server.Address;

    internal Broker Broker => server.Broker;

    internal SharedSecret Secret => SharedSecret.Load(Folder);

    public TestClock Clock { get; } = new();

    /// <summary>What the server complained of.</summary>
    public List<string> Log { get; } = [];

    public async Task InitializeAsync() => server = await GameServer.Start(Folder, log: Log.Add, clock: Clock);

    public async Task DisposeAsync()
    {
        // The server goes first, since it keeps its data in the folder that is deleted last.
        await server.DisposeAsync();
        web.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    /// <param name="change">What happens to the players meanwhile.</param>
    internal async Task Restart(Action<PlayerStore>? change = null)
    {
        // The store is opened only after the server has stopped and is closed again before the
        // next start, so the two never hold the players' file together. Folder, clock and log
        // carry over.
        await server.DisposeAsync();
        if (change is not null)
        {
            using var players = new PlayerStore(Path.Combine(Folder, "server", "players.db"));
            change(players);
        }
        await InitializeAsync();
    }

    public Task<HttpResponseMessage> Get(string path) => web.GetAsync(Address + path);

    /// <summary>The answer as the game reads it.</summary>
    public Task<Response> Post(string path, params (string Name, object Value)[] fields) =>
        Post(path, new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value.ToString()))));

    public async Task<Response> Post(string path, HttpContent content)
    {
        // No status counts as a failure here: it goes into the Response beside the body, so that
        // tests can look at refusals too.
        using var answer = await web.PostAsync(Address + path, content);
        return new(
            (Dictionary<string, object?>)JsonText.Read(await answer.Content.ReadAsStringAsync())!,
            3,
            (int)answer.StatusCode
        );
    }

    /// <summary>The only record of an answer that has to be a yes.</summary>
    public async Task<Dictionary<string, object?>> Ask(string path, params (string Name, object Value)[] fields)
    {
        var answer = await Post(path, fields);
        Assert.True(answer.Ok, $"{path}: {answer.Message}");
        // Also fails when a yes brings no record or more than one.
        return Assert.Single(answer.Records!).AsObject(path);
    }

    /// <summary>The same for a record that comes enciphered.</summary>
    public async Task<Dictionary<string, object?>> Open(string path, params (string Name, object Value)[] fields)
    {
        var answer = await Post(path, fields);
        Assert.True(answer.Ok, $"{path}: {answer.Message}");
        return Decipher(Assert.Single(answer.Records!)).AsObject(path);
    }

    public object? Decipher(object? record)
    {
        using var aes = Aes.Create();
        // Twelve and eight characters make the first 20 bytes; each SHA-1 digest then feeds the
        // next, 4096 times, and 16 of the last 20 bytes become an AES-128 key. Words, lengths and
        // rounds must agree with the server's cipher, or nothing can be read.
        var key = Encoding.ASCII.GetBytes(Secret.Word("cipher.key", 12) + Secret.Word("cipher.salt", 8));
        for (var i = 0; i < 4096; i++)
            key = SHA1.HashData(key);
        aes.Key = key[..16];
        return JsonText.Read(
            Encoding.UTF8.GetString(
                aes.DecryptCbc(
                    Convert.FromBase64String((string)record!),
                    Encoding.ASCII.GetBytes(Secret.Word("cipher.start", 16))
                )
            )
        );
    }

    /// <summary>Lets something have happened to a player.</summary>
    internal void Change(Guid token, Action<Server.Players.Player> change) => server.Players.Serve(token, player =>
        {
            // Runs inside the store of the live server, so no restart is needed.
            change(player);
            return true;
        });

    /// <summary>How a game tells where its player is in the English adventure.</summary>
    public (string, object)[] Progress(Guid token, int world, int group, params int[] places)
    {
        const string Seconds = "12,25";
        // Signs the same values that are sent below, in a fixed order. Group 3 with places 4 and 5
        // ends the text in ";4;5;12,253": the group follows the seconds with nothing between.
        var hash = MD5Helper.CalculateMD5Hash(
            $"{Secret.Word("progress.1", 1)}{token}{English}{Secret.Word("progress.2", 5)}{world}{Secret.Word("progress.3", 6)};{string.Join(';', places)};{Seconds}{group}"
        );
        return
        [
            ("token", token),
            ("lang", English),
            ("mundo", world),
            ("grupo", group),
            .. places.Select((place, i) => ($"fases[{i}]", (object)place)),
            ("versao", 0),
            ("ts", Seconds),
            ("hsh", hash),
        ];
    }

    /// <summary>A new player's token.</summary>
    /// <summary>Asks for a reward, as the game signs that.</summary>
    public Task<Response> Claim(string route, Guid token, params (string, object)[] fields)
    {
        // Without a field called coins this is null, which adds nothing to the signed text.
        var coins = fields.FirstOrDefault(static field => field.Item1 == "coins").Item2;
        var hash = MD5Helper.CalculateMD5Hash($"{Secret.Word("reward.1", 9)}{coins}{token}{Secret.Word("reward.2", 14)}");
        return Post("Reward/" + route, [("token", token), ("hsh", hash), ("lang", English), ("country", "GB"), .. fields]);
    }

    /// <summary>
    /// The device id is new at each call, so tests that share a server do not share a player.
    /// </summary>
    public async Task<Guid> LogIn() => (await Ask("Player/login", ("deviceId", Guid.NewGuid())))["Token"].AsGuid();
}
