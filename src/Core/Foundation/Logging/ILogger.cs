namespace Quorvel.Logging;

/// <summary>Hands every line to each registered sink.</summary>
public interface ILogger
{
    void V(string owner, string method, object? log, object? context);
    void I(string owner, string method, object? log, object? context);
    void E(string owner, string method, Exception? exception, object? context);
    void RegisterLogger(ILoggerSink sink);
}
