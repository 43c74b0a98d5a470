namespace Quorvel.Pelliwick.Tests.Api;

using System.Collections.Concurrent;
using System.Net.Sockets;
using System.Text;

/// <summary>
/// Leads to a server. While it is bad, every second answer is lost or comes out wrong; while it is closed, nothing gets through.
/// </summary>
sealed class BadRoad(int seed) : IDisposable
{
    readonly TestServer end = new();
    readonly Random luck = new(seed);

    public volatile bool Bad,
        Closed;

    /// <summary>The routes that were asked at the server.</summary>
    public ConcurrentQueue<string> Passed { get; } = [];

    /// <returns>The address of its near end.</returns>
    public string To(string server)
    {
        var address = new Uri(server);
        end.Answer = (request, stream) =>
        {
            if (Closed)
                return;
            switch (Draw())
            {
                case 0:
                    return;
                case 1:
                    TestServer.Send(stream, "<html>Log in to the hotel</html>", type: "text/html");
                    return;
                case 2:
                    TestServer.Send(stream, "oops", status: 500);
                    return;
                case 3:
                    TestServer.Send(stream, """{"Ok":true,"Status":0,"Records":[]}""");
                    return;
                case 4:
                    TestServer.Send(stream, """{"Ok":false,"Status":1,"Records":[{"Id":"x"},null,3]}""");
                    return;
                default:
                    Passed.Enqueue(request.Path.Trim('/'));
                    Pass(address, request, stream);
                    return;
            }
        };
        return end.Url;
    }

    public void Dispose() => end.Dispose();

    int Draw()
    {
        lock (luck)
            return Bad ? luck.Next(10) : int.MaxValue;
    }

    static void Pass(Uri server, TestServer.Request request, Stream near)
    {
        using var connection = new TcpClient(server.Host, server.Port);
        var far = connection.GetStream();
        // The connection to the broker stays open both ways.
        var stays = request.Headers.Contains("Upgrade:", StringComparison.OrdinalIgnoreCase);
        far.Write(
            Encoding.UTF8.GetBytes(
                $"{request.Method} {request.Path} HTTP/1.1\r\n{(stays ? "" : "Connection: close\r\n")}{request.Headers.ReplaceLineEndings("\r\n")}{request.Body}"
            )
        );
        if (stays)
            Task.WhenAny(near.CopyToAsync(far), far.CopyToAsync(near)).Wait();
        else
            far.CopyTo(near);
    }
}
