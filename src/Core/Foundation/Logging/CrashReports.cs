namespace Quorvel.Pelliwick.Logging;

/// <summary>The way to the crash reporter, which the program puts in place.</summary>
public static class CrashReports
{
    public static Action<string> BreadcrumbHandler { get; set; } = _ => { };

    /// <summary>Takes the name and the reason of a fault that did not end the game.</summary>
    public static Action<string, string> NonFatalHandler { get; set; } = (_, _) => { };

    /// <summary>Takes the name and the value of a fact that later reports carry.</summary>
    public static Action<string, string> KeyHandler { get; set; } = (_, _) => { };

    public static void Breadcrumb(string text) => BreadcrumbHandler(text);

    public static void NonFatal(string name, string reason) => NonFatalHandler(name, reason);

    public static void SetKey(string name, string value) => KeyHandler(name, value);
}
