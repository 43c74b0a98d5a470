namespace Quorvel.Pelliwick.Desktop;

using System.Diagnostics;

/// <summary>How to start this program once more.</summary>
static class OwnProcess
{
    static readonly string Program = Environment.ProcessPath!;

    // While it is worked on, the runtime is the program, and the game its library.
    public static ProcessStartInfo With(params string[] arguments) =>
        Path.GetFileNameWithoutExtension(Program) == "dotnet"
            ? new(Program, [Path.Combine(AppContext.BaseDirectory, "pelliwick.dll"), .. arguments])
            : new(Program, arguments);
}
