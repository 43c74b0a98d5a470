/*
 * Passes lines from code without an instance to the current Logger, with the owner given as a
 * string. The compiler fills in the calling member's name when method is left out.
 */
namespace Quorvel.Logging;

using System.Runtime.CompilerServices;

/// <summary>Logs for static code, which names itself.</summary>
public static class Log
{
    /// <summary>
    /// The log is turned into text only if a logger is set, since ?. skips the arguments otherwise.
    /// </summary>
    public static void V(string owner, object log, object? context = null, [CallerMemberName] string method = "") =>
        Logger.Instance?.V(owner, method, log.ToString(), context);

    public static void I(string owner, object log, object? context = null, [CallerMemberName] string method = "") =>
        Logger.Instance?.I(owner, method, log.ToString(), context);

    public static void E(string owner, Exception? exception, object? context = null, [CallerMemberName] string method = "") =>
        Logger.Instance?.E(owner, method, exception, context);
}
