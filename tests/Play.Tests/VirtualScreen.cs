namespace Quorvel.Pelliwick.Tests;

using System.Buffers.Binary;
using System.Diagnostics;
using System.Threading;

/// <summary>A screen of our own with a real pointer, on which programs open real windows.</summary>
sealed class VirtualScreen : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("screen").FullName;
    readonly Process server;

    public VirtualScreen()
    {
        server = Process.Start(
            new ProcessStartInfo(
                "Xvfb",
                ["-displayfd", "1", "-screen", "0", "1280x1400x24", "-nolisten", "tcp", "-fbdir", folder]
            )
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            }
        )!;
        Display = ":" + server.StandardOutput.ReadLine();
    }

    /// <summary>Its name, as programs take it from their surroundings.</summary>
    public string Display { get; }

    public void Dispose()
    {
        server.Kill();
        server.WaitForExit();
        Directory.Delete(folder, true);
    }

    /// <summary>Starts the game with these options on this screen.</summary>
    public Process Play(params string[] options)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "pelliwick.dll"), .. options])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        start.Environment["DISPLAY"] = Display;
        start.Environment.Remove("WAYLAND_DISPLAY");
        return Process.Start(start)!;
    }

    /// <summary>Moves the pointer, clicks or types, in the words of xdotool.</summary>
    public string Do(params string[] words)
    {
        var start = new ProcessStartInfo("xdotool", words) { RedirectStandardOutput = true };
        start.Environment["DISPLAY"] = Display;
        using var tool = Process.Start(start)!;
        var answer = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        return answer.Trim();
    }

    /// <summary>Waits until a point of the screen has this colour.</summary>
    public void WaitForColour(int x, int y, int colour)
    {
        var patience = Stopwatch.StartNew();
        while (ColourAt(x, y) is var found && found != colour)
        {
            if (patience.Elapsed.TotalSeconds > 30)
                throw new TimeoutException($"({x}, {y}) is #{found:x6}, not #{colour:x6}");
            Thread.Sleep(20);
        }
    }

    // The server keeps its screen in a file of the format XWD: numbers of the header, colours of the palette, pixels.
    int ColourAt(int x, int y)
    {
        using var file = new FileStream(
            Path.Combine(folder, "Xvfb_screen0"),
            FileMode.Open,
            FileAccess.Read,
            FileShare.ReadWrite
        );
        var header = new byte[100];
        file.ReadExactly(header);
        file.Position = Number(0) + Number(19) * 12 + y * Number(12) + x * 4;
        var pixel = new byte[4];
        file.ReadExactly(pixel);
        return BinaryPrimitives.ReadInt32LittleEndian(pixel) & 0xffffff;

        int Number(int index) => BinaryPrimitives.ReadInt32BigEndian(header.AsSpan(index * 4));
    }
}
