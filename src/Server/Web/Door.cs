namespace Quorvel.Pelliwick.Server.Web;

using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Quorvel.Pelliwick.Server.Secrets;

/// <summary>
/// The one port of the server. Who comes from another computer and wants more than to look at a page has to speak TLS.
/// </summary>
sealed class Door
{
    readonly Reach reach;
    readonly X509Certificate2Collection certificates = [];

    /// <param name="folder">Where the server's own certificate lies.</param>
    public Door(Reach reach, string folder)
    {
        this.reach = reach;
        // Who plays alone has nobody to make room for.
        Limits = new(canBeFull: AddressFor(0) is not null);
        if (!reach.Everybody)
            return;

        if (reach.Certificate is not null)
        {
            certificates = Read(reach.Certificate);
        }
        else
        {
            certificates.Add(OwnCertificate.Load(folder));
            Fingerprint = "#" + OwnCertificate.Fingerprint(certificates[0]);
        }
    }

    /// <summary>The end of each link that a game follows, where nothing else tells it that it has found this server.</summary>
    public string Fingerprint { get; } = "";

    public Limits Limits { get; }

    /// <summary>The address for players on other computers, or null where they are not let in.</summary>
    public string? AddressFor(int port) =>
        reach switch
        {
            { Address: { } told } => told + Fingerprint,
            { Everybody: true } => $"https://{OwnAddress()}:{port}/{Fingerprint}",
            _ => null,
        };

    public void Open(KestrelServerOptions kestrel, int port)
    {
        if (reach.Everybody)
            kestrel.ListenAnyIP(port, Encrypt);
        else
            kestrel.Listen(IPAddress.Loopback, port);
    }

    /// <summary>The address at which who asks sees the server.</summary>
    public string AddressFor(HttpRequest request) =>
        reach is { Everybody: false, Address: { } told } ? $"{told}" : $"{request.Scheme}://{request.Host}/";

    /// <summary>Why a request that no game would send is turned away, or null.</summary>
    public string? Objection(HttpRequest request)
    {
        if (request.Headers.Origin.Count > 0)
            return "The server answers games, and no pages of others.";

        // Anybody can let a name lead here, so that a browser takes the server for part of their page.
        var host = request.Host.Host;
        if (!IPAddress.TryParse(host, out _) && host != "localhost" && host != reach.Address?.Host)
            return $"The server does not go by the name \"{host}\".";

        var onlyLooks = HttpMethods.IsGet(request.Method) && !request.HttpContext.WebSockets.IsWebSocketRequest;
        return onlyLooks || request.IsHttps || IPAddress.IsLoopback(request.HttpContext.Connection.RemoteIpAddress!)
            ? null
            : "The server is joined at an address that begins with https.";
    }

    // Browsers do not trust the server's own certificate. So who opens a link there is answered in plain words, at the same port.
    void Encrypt(ListenOptions socket)
    {
        ConnectionDelegate? plain = null;
        socket.Use(encrypted =>
            async connection =>
            {
                using var place = Limits.Connect(((IPEndPoint)connection.RemoteEndPoint!).Address);
                if (place is not null)
                    await (await BeginsWithTls(connection) ? encrypted : plain!)(connection);
            }
        );
        socket.UseHttps(tls => (tls.ServerCertificate, tls.ServerCertificateChain) = (certificates[0], certificates));
        socket.Use(next => plain = next);
    }

    static async Task<bool> BeginsWithTls(ConnectionContext connection)
    {
        const byte Handshake = 22;
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(10));
        var input = connection.Transport.Input;
        var start = (await input.ReadAsync(patience.Token)).Buffer;
        var encrypted = start.FirstSpan is [Handshake, ..];
        input.AdvanceTo(start.Start);
        return encrypted;
    }

    static X509Certificate2Collection Read(string file)
    {
        try
        {
            // The key lies in the same file, or where the usual programs put it.
            var key = Path.Combine(Path.GetDirectoryName(file)!, "privkey.pem");
            using var certificate = X509Certificate2.CreateFromPemFile(file, File.Exists(key) ? key : null);
            var all = new X509Certificate2Collection();
            all.ImportFromPemFile(file);
            // Windows wants the key in a form that it can keep.
            all[0] = X509CertificateLoader.LoadPkcs12(certificate.Export(X509ContentType.Pkcs12), null);
            return all;
        }
        catch (CryptographicException fault)
        {
            throw new IOException($"There is no certificate with its key in {file}: {fault.Message}", fault);
        }
    }

    /// <summary>The one by which this computer reaches others, if it has several.</summary>
    static IPAddress OwnAddress() =>
        NetworkInterface
            .GetAllNetworkInterfaces()
            .Where(net =>
                net is { OperationalStatus: OperationalStatus.Up, NetworkInterfaceType: not NetworkInterfaceType.Loopback }
            )
            .Select(net => net.GetIPProperties())
            .OrderByDescending(net => net.GatewayAddresses.Count > 0)
            .SelectMany(net => net.UnicastAddresses)
            .Select(one => one.Address)
            .FirstOrDefault(address => address.AddressFamily == AddressFamily.InterNetwork)
        ?? IPAddress.Loopback;
}
