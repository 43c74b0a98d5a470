/*
 * Listens on a local port and speaks just enough HTTP for the tests. Listen accepts connections
 * and gives each its own thread, where Serve reads one request, records it and lets Answer write
 * the reply. Leaving Serve closes the connection, so a client that got no reply sees it break off.
 * Disposing the listener ends the loop.
 */
namespace Quorvel.Pelliwick.Tests.Api;

using System.Collections.Concurrent;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading;

/// <summary>Answers each request with the bytes that a test wants, however wrong they are.</summary>
sealed class TestServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one, so servers can run side by side; Url reads the
    /// chosen port after Start.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public TestServer()
    {
        listener.Start();
        Task.Run(Listen);
    }

    public sealed record Request(string Method, string Path, string Headers, string Body);

    /// <summary>Writes the answer; when it returns, the connection is closed.</summary>
    public Action<Request, Stream> Answer { get; set; } = static (_, stream) => Send(stream, "{}");

    /// <summary>
    /// Filled by the connection threads while the test reads it, hence a concurrent queue.
    /// </summary>
    public ConcurrentQueue<Request> Requests { get; } = [];

    public string Url => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";

    public static void Send(Stream stream, string body, int status = 200, string type = "application/json") =>
        Send(stream, Encoding.UTF8.GetBytes(body), status, type);

    /// <summary>
    /// The length is counted in bytes, so text must be encoded before it comes here.
    /// </summary>
    public static void Send(Stream stream, byte[] body, int status = 200, string type = "application/json")
    {
        stream.Write(
            Encoding.ASCII.GetBytes(
                $"HTTP/1.1 {status} -\r\nConnection: close\r\nContent-Type: {type}\r\nContent-Length: {body.Length}\r\n\r\n"
            )
        );
        stream.Write(body);
    }

    public void Dispose() => listener.Dispose();

    async Task Listen()
    {
        try
        {
            while (true)
                new Thread(Serve) { IsBackground = true }.Start(await listener.AcceptTcpClientAsync());
        }
        catch (Exception fault) when (fault is ObjectDisposedException or SocketException) { }
    }

    void Serve(object? client)
    {
        using var connection = (TcpClient)client!;
        try
        {
            var stream = connection.GetStream();
            var request = Read(stream);
            // Recorded before it is answered: whoever has the answer also finds the request in the
            // queue.
            Requests.Enqueue(request);
            Answer(request, stream);
        }
        catch (Exception fault) when (fault is IOException or SocketException) { }
    }

    static Request Read(Stream stream)
    {
        // Read byte by byte up to the blank line, so that nothing of the body is swallowed with
        // the head.
        var head = new StringBuilder();
        while (!head.ToString().EndsWith("\r\n\r\n", StringComparison.Ordinal))
            head.Append((char)stream.ReadByte());
        var lines = head.ToString().Split("\r\n");
        var length = lines
            .FirstOrDefault(static line => line.StartsWith("Content-Length:", StringComparison.OrdinalIgnoreCase))
            ?.Split(':')[1]
            ?? "0";
        var body = new byte[int.Parse(length, CultureInfo.InvariantCulture)];
        stream.ReadExactly(body);
        // "POST /faq HTTP/1.1" gives the method "POST" and the path "/faq", with its leading
        // slash.
        var start = lines[0].Split(' ');
        return new(start[0], start[1], string.Join('\n', lines.Skip(1)), Encoding.UTF8.GetString(body));
    }
}
