/*
 * Runs HTTP exchanges in the background and turns each outcome, failures included, into a
 * WebAnswer. Exchange builds the message, picks a cached HttpClient that fits the request, and
 * reads the body piece by piece under one overall time limit. The client for the game's own server
 * checks the certificate against the known fingerprint; other addresses get the system's check.
 * Server is read anew for each request, so a change applies from the next one.
 */
namespace Quorvel.Pelliwick.Service.Util.Http;

using System.Collections.Concurrent;
using System.Net;

/// <summary>Sends requests. Whatever happens on the way, there is an answer in the end, and no exception.</summary>
public static class Web
{
    /// <summary>
    /// A handler's settings are fixed once it has sent something, so each combination has its own
    /// client, and requests of the same kind share pooled connections. The server is part of the
    /// key because the certificate check is bound to it: a new fingerprint leads to a new client.
    /// </summary>
    static readonly ConcurrentDictionary<(double ConnectTimeout, bool Plain, ServerAddress? Server), HttpClient> Clients = [];
    static readonly Kept<ServerAddress> server = new(static () => new(""));

    /// <summary>The game's own server. Others have to have a certificate that the system trusts.</summary>
    public static ref ServerAddress Server => ref server.Value;

    public static Task<WebAnswer> Send(WebRequest request) => Background.Run(() => Exchange(request));

    public static void Send(WebRequest request, Action<WebAnswer> callback)
    {
        // A fault thrown by the callback ends up in this task, not with the caller of Send.
        Answer().Forget();

        async Task Answer() => callback(await Send(request));
    }

    static async Task<WebAnswer> Exchange(WebRequest request)
    {
        // Tells how far the request came: a malformed address fails while the message is built and
        // is reported as Unknown, a later failure as Error.
        var state = RequestState.Unknown;
        // One clock for connecting, waiting for headers and reading the body.
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(request.Timeout));
        try
        {
            using var message = Message(request);
            state = RequestState.Error;
            // Returning at the headers lets Read enforce the length limit and report progress
            // while the body is still arriving.
            using var answer = await Clients
                .GetOrAdd((request.ConnectTimeout, request.Plain, Known(message.RequestUri!)), Client)
                .SendAsync(message, HttpCompletionOption.ResponseHeadersRead, patience.Token);
            return new()
            {
                Status = (int)answer.StatusCode,
                ContentType = answer.Content.Headers.TryGetValues("Content-Type", out var types)
                    ? string.Join(", ", types)
                    : null,
                Body = await Read(answer.Content, request, patience.Token),
            };
        }
        catch (OperationCanceledException) when (patience.IsCancellationRequested)
        {
            return new()
            {
                State = RequestState.TimedOut,
                Fault = new TimeoutException($"The server did not answer within {request.Timeout} seconds."),
            };
        }
        catch (OperationCanceledException fault)
        {
            // The overall clock has not run out here, so the cancellation comes from the handler's
            // own ConnectTimeout.
            return new() { State = RequestState.ConnectionTimedOut, Fault = fault };
        }
        catch (Exception fault)
        {
            return new() { State = state, Fault = fault };
        }
    }

    static HttpRequestMessage Message(WebRequest request)
    {
        var message = new HttpRequestMessage(
            request.Method == HttpCallerMethod.Post ? HttpMethod.Post : HttpMethod.Get,
            new Uri(request.Url, UriKind.Absolute)
        );
        if (request.Method == HttpCallerMethod.Post)
            message.Content = new ByteArrayContent(request.Body?.Invoke() ?? []);
        // A content type needs a post, since only a post has Content to carry it.
        if (request.ContentType != HttpCallerContentType.None)
            message.Content!.Headers.ContentType = new(
                request.ContentType == HttpCallerContentType.Json ? "application/json" : "application/x-www-form-urlencoded"
            );
        if (request.CacheControl is not null)
            message.Headers.Add("Cache-Control", request.CacheControl);
        message.Headers.ConnectionClose = request.Plain;
        return message;
    }

    static async Task<byte[]> Read(HttpContent content, WebRequest request, CancellationToken patience)
    {
        // Null when the server names no length or when the handler decompresses the body; the
        // comparison with 0 is then false and Progress stays as it is.
        var length = content.Headers.ContentLength;
        using var stream = await content.ReadAsStreamAsync(patience);
        var body = new MemoryStream();
        var piece = new byte[1 << 16];
        while (await stream.ReadAsync(piece, patience) is > 0 and var count)
        {
            body.Write(piece, 0, count);
            // Checked after each piece, so at most 65,536 bytes beyond the limit are held. An
            // answer of exactly the limit passes.
            if (body.Length > request.LongestAnswer)
                throw new IOException($"The answer is longer than {request.LongestAnswer} bytes.");
            // With 262,144 bytes announced, the first 65,536 give 0.25.
            if (length > 0)
                request.Progress = (float)body.Length / length.Value;
        }
        return body.ToArray();
    }

    /// <summary>
    /// Null means that the system judges the certificate. The slash that ends Url matters to the
    /// prefix test: without it, port 80 would also match port 8080.
    /// </summary>
    static ServerAddress? Known(Uri address) =>
        Server.Fingerprint.Length > 0 && address.AbsoluteUri.StartsWith(Server.Url, StringComparison.Ordinal) ? Server : null;

    static HttpClient Client((double ConnectTimeout, bool Plain, ServerAddress? Server) kind) =>
        new(
            new SocketsHttpHandler
            {
                ConnectTimeout = TimeSpan.FromSeconds(kind.ConnectTimeout),
                AutomaticDecompression = kind.Plain ? DecompressionMethods.None : DecompressionMethods.All,
                UseCookies = false,
                Proxy = new DistantProxy(HttpClient.DefaultProxy),
                PooledConnectionLifetime = TimeSpan.FromMinutes(5),
                SslOptions = new()
                {
                    RemoteCertificateValidationCallback = kind.Server is { } server
                        ? (_, certificate, _, errors) => server.Trusts(certificate, errors)
                        : null,
                },
            }
        )
        {
            // HttpClient's default of 100 seconds would cut off requests that are allowed longer;
            // the token in Exchange sets the limit instead.
            Timeout = System.Threading.Timeout.InfiniteTimeSpan,
        };

    /// <summary>The system's proxy; the server inside the game is reached without it.</summary>
    sealed class DistantProxy(IWebProxy proxy) : IWebProxy
    {
        public ICredentials? Credentials
        {
            get => proxy.Credentials;
            set => proxy.Credentials = value;
        }

        public Uri? GetProxy(Uri destination) => proxy.GetProxy(destination);

        /// <summary>
        /// Loopback is tested first, so local addresses go direct whatever the system's proxy rules
        /// say.
        /// </summary>
        public bool IsBypassed(Uri host) => host.IsLoopback || proxy.IsBypassed(host);
    }
}
