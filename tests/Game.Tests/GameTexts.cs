namespace Quorvel.Pelliwick.Tests;

using System.Runtime.CompilerServices;
using Quorvel.Pelliwick.Logging;

static class GameTexts
{
    /// <summary>Every test plays with the real texts, and fails where one is missing.</summary>
    [ModuleInitializer]
    internal static void Install()
    {
        TextFiles.Install();
        CrashReports.NonFatalHandler = static (name, _) =>
        {
            if (name.StartsWith("Localizable", StringComparison.Ordinal))
                throw new KeyNotFoundException(name);
        };
    }
}
