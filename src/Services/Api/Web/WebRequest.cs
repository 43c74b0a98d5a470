namespace Quorvel.Pelliwick.Service.Util.Http;

/// <summary>A request, and how long its answer may take and be.</summary>
public sealed class WebRequest(string url)
{
    public const int ConnectSeconds = 16;
    public const int Seconds = 60;

    public string Url { get; } = url;
    public HttpCallerMethod Method { get; init; } = HttpCallerMethod.Get;
    public HttpCallerContentType ContentType { get; init; }
    public string? CacheControl { get; init; }

    /// <summary>Writes the body; called on another thread.</summary>
    public Func<byte[]?>? Body { get; init; }

    public double ConnectTimeout { get; init; } = ConnectSeconds;
    public double Timeout { get; init; } = Seconds;
    public long LongestAnswer { get; init; } = 64 << 20;

    /// <summary>
    /// Goes without anything that an old server or a proxy on the way might stumble over: a new connection, no compression.
    /// </summary>
    public bool Plain { get; init; }

    /// <summary>How much of the answer has come, from 0 to 1; 0 while its length is not known.</summary>
    public float Progress { get; internal set; }
}

public enum HttpCallerMethod
{
    Post,
    Get,
}

public enum HttpCallerContentType
{
    None,
    Json,
    Form,
}

/// <summary>How far a request came.</summary>
public enum RequestState
{
    Initial,
    Queued,
    Processing,
    Finished,
    Error,
    Aborted,
    ConnectionTimedOut,
    TimedOut,
    Unknown = 99,
}
