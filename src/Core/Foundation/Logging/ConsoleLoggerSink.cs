namespace Quorvel.Pelliwick.Logging;

using System.Globalization;
using Quorvel.Logging;

public sealed class ConsoleLoggerSink : ILoggerSink
{
    public void Enable() { }

    public void SetUserId(Guid id) { }

    public void V(string owner, string method, object? log, object? context) =>
        Write(Console.Out, 'V', owner, method, log, context);

    public void I(string owner, string method, object? log, object? context) =>
        Write(Console.Out, 'I', owner, method, log, context);

    public void E(string owner, string method, Exception? exception, object? context) =>
        Write(Console.Error, 'E', owner, method, exception, context);

    static void Write(TextWriter to, char level, string owner, string method, object? log, object? context)
    {
        // Gives for example "14:03:07.250 t:1 - [Shop.Open][I] loaded"; the invariant culture
        // keeps the colons in the time.
        var line = string.Create(
            CultureInfo.InvariantCulture,
            $"{DateTimeProvider.Now:HH:mm:ss.fff} t:{Environment.CurrentManagedThreadId} - [{owner}.{method}][{level}"
                + $"] {log ?? "null"}"
        );
        to.WriteLine(context is null ? line : $"{line} ({context})");
    }
}
