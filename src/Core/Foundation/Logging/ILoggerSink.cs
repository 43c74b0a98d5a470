namespace Quorvel.Logging;

public interface ILoggerSink
{
    void Enable();
    void SetUserId(Guid id);
    void V(string owner, string method, object? log, object? context);
    void I(string owner, string method, object? log, object? context);
    void E(string owner, string method, Exception? exception, object? context);
}
