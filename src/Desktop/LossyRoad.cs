/*
 * Passes TCP connections from a loopback port on to the server and breaks some answers off after
 * one byte. Listen accepts until Dispose closes the listener, and hands each connection to a Carry
 * of its own. There two copies run at once and share loses: Ask sets it as a request passes,
 * Answer acts on it.
 */
namespace Quorvel.Pelliwick.Desktop;

using System.Net;
using System.Net.Sockets;

/// <summary>Leads to a server that hears everything, but one in ten of its answers breaks off.</summary>
sealed class LossyRoad : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one, which Address reads after Start.
    /// </summary>
    readonly TcpListener end = new(IPAddress.Loopback, 0);

    public LossyRoad()
    {
        end.Start();
        _ = Listen();
    }

    /// <summary>That of the server, which may change.</summary>
    public string Server { get; set; } = "";

    public string Address => $"http://{end.LocalEndpoint}/";

    public void Dispose() => end.Dispose();

    async Task Listen()
    {
        try
        {
            while (true)
                _ = Carry(await end.AcceptTcpClientAsync());
        }
        catch (Exception closed) when (closed is SocketException or ObjectDisposedException) { }
    }

    async Task Carry(TcpClient game)
    {
        using var near = game;
        using var far = new TcpClient();
        try
        {
            var server = new Uri(Server);
            await far.ConnectAsync(server.Host, server.Port);
            var (asking, answering) = (near.GetStream(), far.GetStream());
            var loses = false;
            // The inner await gives the copy that ended first, the outer one lets its exception
            // reach the catch; leaving then closes both connections.
            await await Task.WhenAny(Copy(asking, answering, Ask), Copy(answering, asking, Answer));

            ReadOnlyMemory<byte> Ask(ReadOnlyMemory<byte> piece)
            {
                // Only a piece that begins like a request draws again, so the rest of a long body
                // leaves the choice alone.
                if (piece.Span.StartsWith("POST "u8) || piece.Span.StartsWith("GET "u8))
                    loses = Random.Shared.Next(10) == 0;
                return piece;
            }

            // Of an answer that never begins, the game would think that it has to ask again.
            ReadOnlyMemory<byte> Answer(ReadOnlyMemory<byte> piece) => loses ? piece[..1] : piece;

            async Task Copy(NetworkStream from, NetworkStream to, Func<ReadOnlyMemory<byte>, ReadOnlyMemory<byte>> change)
            {
                var buffer = new byte[1 << 16];
                while (await from.ReadAsync(buffer) is > 0 and var count)
                {
                    var piece = change(buffer.AsMemory(0, count));
                    await to.WriteAsync(piece);
                    if (piece.Length < count)
                        return;
                }
            }
        }
        catch (Exception broken) when (broken is IOException or SocketException) { }
    }
}
