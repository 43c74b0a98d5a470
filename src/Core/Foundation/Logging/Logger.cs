/*
 * Keeps the current logger and passes each line to its sinks in the order of their registration.
 * Call Init first, then RegisterLogger on what it returns.
 */
namespace Quorvel.Logging;

public sealed class Logger : ILogger
{
    static readonly Kept<ILogger?> instance = new();

    /// <summary>Null until <see cref="Init"/>; what is logged before then is lost.</summary>
    public static ILogger? Instance => instance.Value;

    public List<ILoggerSink> Loggers { get; } = [];

    /// <summary>
    /// Null makes a new Logger with an empty sink list, so after a reset the sinks have to be
    /// registered again.
    /// </summary>
    public static ILogger Init(ILogger? logger)
    {
        if (Instance is not null)
            Console.WriteLine("[Logger.Init] resetting Logger");
        return instance.Value = logger ?? new Logger();
    }

    public void RegisterLogger(ILoggerSink sink) => Loggers.Add(sink);

    public void V(string owner, string method, object? log, object? context)
    {
        // Runs on the caller's thread; an exception from one sink reaches the caller and keeps the
        // line from the sinks after it.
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
