namespace Quorvel.Pelliwick.Desktop;

using System.Diagnostics;

/// <summary>How to start this program once more.</summary>
static class OwnProcess
{
    static readonly string Library = Path.Combine(AppContext.BaseDirectory, "pelliwick.dll");

    // Once published, the library lies within the program.
    public static ProcessStartInfo With(params string[] arguments) =>
        File.Exists(Library) ? new("dotnet", [Library, .. arguments]) : new(Environment.ProcessPath!, arguments);
}
