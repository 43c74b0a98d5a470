/*
 * Prepares the process for the tests. Register runs by itself when the assembly is loaded, before
 * its other code, and makes the screens and scenes known; Furnish sets up texts, JSON and the
 * device.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Runtime.CompilerServices;
using Quorvel.Pelliwick.Controller.Test;
using Quorvel.Pelliwick.DevTools.Gallery;
using Quorvel.Pelliwick.Logging;
using Quorvel.Qson;

public sealed partial class AtHome
{
    /// <summary>Every test plays with the real texts, and fails where one is missing.</summary>
    static partial void Furnish()
    {
        TextFiles.Install();
        Qsonifier.Setup(new Qsonifier(new QsonConverter()));
        CrashReports.NonFatalHandler = static (name, _) =>
        {
            // Thrown from inside the lookup that reports the missing text, so the test stops
            // there; other reports are ignored.
            if (name.StartsWith("Localizable", StringComparison.Ordinal))
                throw new KeyNotFoundException(name);
        };
        Device.Setup(tablet: false, Stage.CanvasWidth, Stage.CanvasHeight);
    }

    [ModuleInitializer]
    internal static void Register()
    {
        Controller.Screens.Register();
        TestScene.Register();
        GalleryScene.Register();
    }
}
