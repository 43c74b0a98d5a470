/*
 * Passes lines to the current Logger under the runtime type's name, so code in a base class logs
 * as the derived class. Leave method out to have the caller's name filled in.
 */
namespace Quorvel.Logging;

using System.Runtime.CompilerServices;

/// <summary>Logs in the name of the object that speaks: <c>this.I("loaded")</c>.</summary>
public static class LogExtension
{
    /// <summary>
    /// Hands the object on unconverted, leaving its formatting to the sink; a null log becomes an
    /// empty text.
    /// </summary>
    public static void V(this object owner, object? log, object? context = null, [CallerMemberName] string method = "") =>
        Logger.Instance?.V(owner.GetType().Name, method, log ?? "", context);

    public static void I(this object owner, object? log, object? context = null, [CallerMemberName] string method = "") =>
        Logger.Instance?.I(owner.GetType().Name, method, log ?? "", context);

    public static void E(
        this object owner,
        Exception? exception,
        object? context = null,
        [CallerMemberName] string method = ""
    ) => Logger.Instance?.E(owner.GetType().Name, method, exception, context);
}
