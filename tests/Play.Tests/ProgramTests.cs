/*
 * Runs the program as a process of its own and judges it from outside, by its exit code, its
 * output, the files it leaves and the pixels it draws. Tests with a real window start it through
 * VirtualScreen.Play, others through Start and StartIn, and one publishes a copy and runs that.
 * The last test instead calls OtherServer.Join in this process, against a small web server of its
 * own. Tests bound to Linux return at once elsewhere and so count as passed.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Diagnostics;
using System.Net;
using System.Runtime.CompilerServices;
using System.Threading;
using Microsoft.AspNetCore.Builder;
using Quorvel.Pelliwick.Desktop;
using SkiaSharp;

public sealed class ProgramTests
{
    [Fact]
    public void A_real_click_in_the_real_window_opens_a_dialog()
    {
        if (!OperatingSystem.IsLinux())
            return;
        using var screen = new VirtualScreen();
        using var game = screen.Play("--scene", "Gallery/Share");
        var window = screen.Do("search", "--sync", "--name", "Pelliwick");
        // WaitForColour counts from the corner of the screen, xdotool from that of the window, so
        // only the first needs Left and Top: the click at 320, 613 lands on 640, 745 of the
        // screen.
        const int Left = 320,
            Top = 132;
        // The click has to wait until the game has drawn what it is to hit.
        screen.WaitForColour(Left + 220, Top + 613, 0x5a2bd0);
        screen.Do("mousemove", "--window", window, "320", "613", "click", "1");
        screen.WaitForColour(Left + 320, Top + 400, 0xffffff);
        // A plain kill sends SIGTERM, which lets the game end by itself with 0. Process.Kill would
        // send SIGKILL and leave it no chance to.
        Process.Start("sh", ["-c", $"kill {game.Id}"]).WaitForExit();
        Assert.True(game.WaitForExit(10000));
        Assert.Equal(0, game.ExitCode);
        Assert.DoesNotContain("Exception", game.StandardError.ReadToEnd());
    }

    [Fact]
    public void A_window_in_which_no_game_can_begin_says_why()
    {
        if (!OperatingSystem.IsLinux())
            return;
        var folder = Directory.CreateTempSubdirectory("pelliwick");
        // A folder takes the name of the database file, so that no file can be opened there. The
        // error has to name it.
        folder.CreateSubdirectory("pelliwick.db");
        using var screen = new VirtualScreen();
        using var game = screen.Play("--data", folder.FullName);
        var window = screen.Do("search", "--sync", "--name", "Pelliwick");
        const int Left = 320,
            Top = 132;
        screen.WaitForColour(Left + 320, Top + 730, 0xffffff);
        Thread.Sleep(500);
        screen.Do("mousemove", "--window", window, "320", "825", "click", "1");
        Assert.True(game.WaitForExit(10000));
        Assert.Equal(1, game.ExitCode);
        Assert.Contains("pelliwick.db", game.StandardError.ReadToEnd());
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_second_start_hands_its_link_to_the_game_that_runs_and_ends()
    {
        if (!OperatingSystem.IsLinux())
            return;
        const string Link = "http://127.0.0.1/Share/FriendAppInvite?playerId=7";
        var folder = Directory.CreateTempSubdirectory("pelliwick");
        using var screen = new VirtualScreen();
        using var game = screen.Play("--data", folder.FullName);
        const int Left = 320,
            Top = 132;
        // The first game must be up before the second starts, since the second has to find it
        // running.
        screen.WaitForColour(Left + 320, Top + 380, 0xffffff);
        // The same data folder is what the two starts have in common.
        using var second = screen.Play("--data", folder.FullName, "--open", Link);
        Assert.True(second.WaitForExit(10000));
        Assert.Equal(0, second.ExitCode);
        Assert.False(game.HasExited);
        // The game takes what it was handed in its next frame.
        Assert.True(
            SpinWait.SpinUntil(
                () => File.ReadAllText(Path.Combine(folder.FullName, "preferences.json")).Contains("playerId=7"),
                TimeSpan.FromSeconds(10)
            )
        );
        Process.Start("sh", ["-c", $"kill {game.Id}"]).WaitForExit();
        Assert.True(game.WaitForExit(10000));
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_new_player_is_asked_for_consent_whatever_the_system_speaks()
    {
        var folder = Directory.CreateTempSubdirectory("pelliwick").FullName;
        // They have a minus sign, a calendar and a direction of their own.
        string[] systems = ["de_DE", "sv_SE", "ar_SA", "he_IL"];
        // The games run side by side, each with its own data and picture, and the loop below
        // collects them in turn.
        var games = Array.ConvertAll(systems, system =>
            StartIn(system, "--data", Path.Combine(folder, system), "--offscreen", "--shot", Picture(system), "--at", "12")
        );
        foreach (var (system, game) in systems.Zip(games))
        {
            // Reads until the game closes its error stream, so this also waits for the end before
            // the picture is opened.
            Assert.Equal("", game.StandardError.ReadToEnd());
            game.WaitForExit();
            using var screen = SKBitmap.Decode(Picture(system));
            // The picture has the measures of the window: this is the point that the test of the
            // second start awaits at Left + 320, Top + 380.
            Assert.Equal(SKColors.White, screen.GetPixel(320, 380));
            game.Dispose();
        }
        Directory.Delete(folder, recursive: true);

        string Picture(string system) => Path.Combine(folder, system + ".png");
    }

    [Fact]
    public void The_server_runs_alone_until_it_is_asked_to_end()
    {
        if (!OperatingSystem.IsLinux())
            return;
        var folder = Directory.CreateTempSubdirectory("pelliwick");
        using var server = Start("--serve", "--data", folder.FullName);
        using var web = new HttpClient();
        using var answer = web.Send(new(HttpMethod.Get, server.StandardOutput.ReadLine()!.Split(' ')[^1] + "generate_204"));
        Assert.Equal(HttpStatusCode.NoContent, answer.StatusCode);
        Process.Start("sh", ["-c", $"kill {server.Id}"]).WaitForExit();
        Assert.True(server.WaitForExit(10000));
        Assert.Equal(0, server.ExitCode);
        folder.Delete(true);
    }

    [Fact]
    public void A_published_copy_plays_in_another_folder_without_the_runtime_of_the_system()
    {
        var folder = Directory.CreateTempSubdirectory("pelliwick").FullName;
        var game = Path.Combine(folder, "game");
        // Goes from the source of this test, in tests/Play.Tests, two folders up and into
        // src/Desktop, wherever the tests were built to.
        var project = Path.GetFullPath("../../src/Desktop", Path.GetDirectoryName(ThisFile())!);
        // What makes it start fast takes long to build, and it works without that.
        string[] publish = ["publish", project, "-o", game, "-p:PublishReadyToRun=false", "-v", "quiet", "-nologo"];
        using (var build = Process.Start("dotnet", publish))
        {
            build.WaitForExit();
            Assert.Equal(0, build.ExitCode);
        }
        var picture = Path.Combine(folder, "first.png");
        string[] options = ["--data", Path.Combine(folder, "data"), "--offscreen", "--shot", picture, "--at", "12"];
        // DOTNET_ROOT points to a folder that holds no runtime, so a copy that looked there for
        // one would not start.
        using var copy = Process.Start(
            new ProcessStartInfo(Path.Combine(game, "pelliwick"), options)
            {
                RedirectStandardError = true,
                WorkingDirectory = folder,
                Environment = { ["DOTNET_ROOT"] = folder },
            }
        )!;
        Assert.Equal("", copy.StandardError.ReadToEnd());
        using var screen = SKBitmap.Decode(picture);
        Assert.Equal(SKColors.White, screen.GetPixel(320, 380));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// NaN is a text that double.Parse accepts, so it needs a refusal of its own. An empty value
    /// counts as none, and Linux fails each write to /dev/full as if the disk were full.
    /// </summary>
    [Theory]
    [InlineData("--at takes SECONDS, not \"NaN\".", "--at", "NaN")]
    [InlineData("--data needs a value: FOLDER.", "--data", "")]
    [InlineData("No space left on device : '/dev/full'", "--scene", "Gallery", "--offscreen", "--shot", "/dev/full", "--at", "0")]
    public void What_it_cannot_do_it_says_in_one_line(string complaint, params string[] options)
    {
        if (!OperatingSystem.IsLinux())
            return;
        using var game = Start(options);
        // The whole error text is compared, so a stack trace or a second line would fail the test.
        Assert.Equal(complaint + "\n", game.StandardError.ReadToEnd());
        game.WaitForExit();
        Assert.Equal(1, game.ExitCode);
    }

    /// <summary>
    /// The answers are an object without records, an empty list, a record whose secret is null, and
    /// a text that is no JSON. Each must end in the same kind of exception, an IOException.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"Records":[]}""")]
    [InlineData("""{"Records":[{"Secret":null}]}""")]
    [InlineData("<html>")]
    public async Task What_answers_like_no_game_server_is_none(string answer)
    {
        await using var web = WebApplication.CreateSlimBuilder().Build();
        // Port 0 lets the system choose a free one. Urls shows the chosen port only after
        // StartAsync.
        web.Urls.Add("http://127.0.0.1:0");
        web.MapPost("Server/Keys", () => answer);
        await web.StartAsync();
        var folder = Directory.CreateTempSubdirectory("pelliwick");
        Assert.Throws<IOException>(() => OtherServer.Join(new(web.Urls.First() + "/"), folder.FullName));
        folder.Delete(true);
    }

    /// <summary>
    /// The compiler puts in the path of the source file that calls this, as the argument is left
    /// out.
    /// </summary>
    static string ThisFile([CallerFilePath] string file = "") => file;

    static Process Start(params string[] options) => StartIn("en_US", options);

    /// <summary>
    /// LC_ALL outranks the other settings of language and region, so the outcome does not hang on
    /// the machine. Both streams are redirected for the tests to read.
    /// </summary>
    static Process StartIn(string system, params string[] options) =>
        Process.Start(
            new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "pelliwick.dll"), .. options])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                Environment = { ["LC_ALL"] = system },
            }
        )!;
}
