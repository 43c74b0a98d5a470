/*
 * Starts real servers on a temporary folder and checks who gets an answer and which certificate is
 * shown. One test sends foreign Host and Origin headers over HTTP and WebSocket, the others
 * compare the fingerprint in the public address with the certificate seen by a client. Servers
 * started one after another in a test share the folder, which is how the certificate outlives a
 * restart; each is disposed before the next one starts.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Net;
using System.Net.Security;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Quorvel.Pelliwick.Server;

public sealed class DoorTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance for each test case, so each gets a folder of its
    /// own.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>A page in the player's browser can send requests, and let a name of its own lead to this computer.</summary>
    [Theory]
    [InlineData(null, null, true)]
    [InlineData("localhost:1", null, true)]
    [InlineData("words.example", null, true)]
    [InlineData("evil.example", null, false)]
    [InlineData("127.0.0.1.evil.example", null, false)]
    [InlineData(null, "https://evil.example", false)]
    [InlineData(null, "null", false)]
    public async Task Pages_of_others_get_nothing(string? host, string? origin, bool heard)
    {
        // The server is told its public name, which is why words.example is heard like localhost.
        await using var server = await GameServer.Start(folder, reach: new(Address: new("https://words.example/")));
        using var web = new HttpClient();
        foreach (var method in (HttpMethod[])[HttpMethod.Post, HttpMethod.Get])
        {
            var request = new HttpRequestMessage(method, server.Address + (method == HttpMethod.Post ? "Server/Keys" : "faq"));
            // Null leaves the header to the client, which then takes it from the address.
            request.Headers.Host = host;
            if (origin is not null)
                request.Headers.Add("Origin", origin);
            using var answer = await web.SendAsync(request);
            var text = await answer.Content.ReadAsStringAsync();
            // Success alone is not enough: the body must also hold what was asked for, the keys or
            // the page.
            Assert.Equal(heard, answer.IsSuccessStatusCode && (text.Contains("Secret") || text.Contains("html")));
        }

        using var game = new ClientWebSocket();
        game.Options.AddSubProtocol("mqtt");
        if (origin is not null)
            game.Options.SetRequestHeader("Origin", origin);
        if (host is not null)
            game.Options.SetRequestHeader("Host", host);
        var joining = game.ConnectAsync(new($"ws{server.Address[4..]}mqtt"), default);
        // The continuation turns a refused connection into false instead of an exception.
        Assert.Equal(heard, await joining.ContinueWith(joined => joined.IsCompletedSuccessfully));
    }

    [Fact]
    public async Task Others_join_at_an_address_that_tells_them_the_server_even_after_its_certificate_was_damaged()
    {
        string? first;
        await using (var server = await GameServer.Start(folder, port: 0, reach: new(Everybody: true)))
        {
            // What follows the # is the fingerprint by which a player can tell the server.
            first = server.PublicAddress!;
            Assert.Equal(await FingerprintAt(first), first.Split('#')[1]);
            using var web = new HttpClient();
            var player = await web.PostAsync(
                server.Address + "Player/login",
                new FormUrlEncodedContent([new("deviceId", $"{Guid.NewGuid()}")])
            );
            var id = JsonNode.Parse(await player.Content.ReadAsStringAsync())!["Records"]![0]!["Id"];
            // The same port answers plain HTTP as well, and the invitation page must pass the
            // fingerprint on.
            var page = first.Split('#')[0].Replace("https", "http") + $"Share/FriendAppInvite?playerId={id}";
            Assert.Contains($"#{first.Split('#')[1]}\"", await web.GetStringAsync(page));

            // The network would see what is said in plain words. Where a computer has no network, nobody else can come.
            var keys = new Uri(new(page), "/Server/Keys");
            using var answer = await web.PostAsync(keys, null);
            Assert.Equal(keys.IsLoopback, (await answer.Content.ReadAsStringAsync()).Contains("Secret"));
        }

        // A restart on the same folder keeps the certificate. Only the part after the # is
        // compared, because port 0 may give another port.
        await using (var server = await GameServer.Start(folder, port: 0, reach: new(Everybody: true)))
            Assert.Equal(first.Split('#')[1], server.PublicAddress!.Split('#')[1]);
        // An emptied certificate file must not stop the start: the server has to show a usable
        // certificate again and publish its fingerprint, which need not be the first one.
        File.WriteAllBytes(Path.Combine(folder, "server", "server.pfx"), []);
        await using (var server = await GameServer.Start(folder, port: 0, reach: new(Everybody: true)))
            Assert.Equal(await FingerprintAt(server.PublicAddress!), server.PublicAddress!.Split('#')[1]);
    }

    [Fact]
    public async Task A_server_with_a_name_shows_the_certificate_for_it()
    {
        using var key = RSA.Create(2048);
        using var certificate = new System.Security.Cryptography.X509Certificates.CertificateRequest(
            "CN=words.example",
            key,
            HashAlgorithmName.SHA256,
            RSASignaturePadding.Pkcs1
        ).CreateSelfSigned(DateTimeOffset.UtcNow, DateTimeOffset.UtcNow.AddDays(1));
        var file = Path.Combine(folder, "fullchain.pem");
        File.WriteAllText(file, certificate.ExportCertificatePem());
        var reach = new Reach(true, new("https://words.example/"), file);
        // The key is not there yet, so the start must fail with a message that names the
        // certificate file.
        Assert.Contains(file, (await Assert.ThrowsAsync<IOException>(() => GameServer.Start(folder, 0, reach: reach))).Message);

        // The key is found under this name beside the certificate, though Reach names only the
        // latter.
        File.WriteAllText(Path.Combine(folder, "privkey.pem"), key.ExportPkcs8PrivateKeyPem());
        await using var server = await GameServer.Start(folder, port: 0, reach: reach);
        // With a name and certificate of its own the address carries no fingerprint.
        Assert.Equal("https://words.example/", server.PublicAddress);
        Assert.Equal(Fingerprint(certificate.RawData), await FingerprintAt(server.Address.Replace("http", "https")));
    }

    static async Task<string> FingerprintAt(string address)
    {
        // Filled by the callback during the handshake, so it is set by the time the answer
        // arrives. The callback accepts any certificate, since self-signed ones are to be looked
        // at here, not judged.
        var seen = "";
        using var web = new HttpClient(
            new SocketsHttpHandler
            {
                SslOptions = new SslClientAuthenticationOptions
                {
                    RemoteCertificateValidationCallback = (_, certificate, _, _) =>
                    {
                        seen = Fingerprint(certificate!.GetRawCertData());
                        return true;
                    },
                },
            }
        );
        // The path starts with a slash and so replaces path and fragment of the address.
        using var answer = await web.GetAsync(new Uri(new(address), "/generate_204"));
        Assert.Equal(HttpStatusCode.NoContent, answer.StatusCode);
        return seen;
    }

    /// <summary>
    /// The first 32 hex digits stand for 16 of the 32 bytes of the hash.
    /// </summary>
    static string Fingerprint(byte[] certificate) => Convert.ToHexStringLower(SHA256.HashData(certificate))[..32];
}
