namespace Quorvel.Logging;

public sealed class Logger : ILogger
{
    /// <summary>Null until <see cref="Init"/>; what is logged before then is lost.</summary>
    public static ILogger? Instance { get; private set; }

    public List<ILoggerSink> Loggers { get; } = [];

    public static ILogger Init(ILogger? logger)
    {
        if (Instance is not null)
            Console.WriteLine("[Logger.Init] resetting Logger");
        return Instance = logger ?? new Logger();
    }

    public void RegisterLogger(ILoggerSink sink) => Loggers.Add(sink);

    public void V(string owner, string method, object? log, object? context)
    {
        foreach (var sink in Loggers)
            sink.V(owner, method, log, context);
    }

    public void I(string owner, string method, object? log, object? context)
    {
        foreach (var sink in Loggers)
            sink.I(owner, method, log, context);
    }

    public void E(string owner, string method, Exception? exception, object? context)
    {
        foreach (var sink in Loggers)
            sink.E(owner, method, exception, context);
    }
}
