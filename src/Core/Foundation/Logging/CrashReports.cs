namespace Quorvel.Pelliwick.Logging;

/// <summary>The way to the crash reporter, which the program puts in place.</summary>
public static class CrashReports
{
    static readonly Kept<Action<string>> breadcrumbHandler = new(static () => _ => { });
    static readonly Kept<Action<string, string>> nonFatalHandler = new(static () => (_, _) => { });
    static readonly Kept<Action<string, string>> keyHandler = new(static () => (_, _) => { });

    public static ref Action<string> BreadcrumbHandler => ref breadcrumbHandler.Value;

    /// <summary>Takes the name and the reason of a fault that did not end the game.</summary>
    public static ref Action<string, string> NonFatalHandler => ref nonFatalHandler.Value;

    /// <summary>Takes the name and the value of a fact that later reports carry.</summary>
    public static ref Action<string, string> KeyHandler => ref keyHandler.Value;

    public static void Breadcrumb(string text) => BreadcrumbHandler(text);

    public static void NonFatal(string name, string reason) => NonFatalHandler(name, reason);

    public static void SetKey(string name, string value) => KeyHandler(name, value);
}
