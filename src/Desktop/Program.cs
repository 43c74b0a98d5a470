/*
 * Starts what the command line asks for and turns expected failures into a message and exit code
 * 1. Main tries the content commands, then HastyPlayer, then Options, and leads to the help, the
 * server alone or the game. The first Play settles the window and the player's own server, which
 * starts in the background as a task. The second builds the stage, adds what Game or a gallery
 * page gives, and runs the loop until it closes. Fail keeps its fault until then, and the server
 * is disposed after that.
 */
namespace Quorvel.Pelliwick.Desktop;

using System.Data.Common;
using System.Globalization;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Launch;
using Quorvel.Pelliwick.Controller.Test;
using Quorvel.Pelliwick.DevTools;
using Quorvel.Pelliwick.DevTools.Gallery;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Util;
using Quorvel.Qson;
using Logger = Quorvel.Logging.Logger;

static class Program
{
    /// <summary>
    /// Widths for a height of 1. WideFrom lies just under TabletRatio, so a window left in tablet
    /// shape, 750 by 1000, counts as wide again: 750 is more than 720.
    /// </summary>
    const float PhoneRatio = Stage.CanvasWidth / Stage.CanvasHeight,
        TabletRatio = 3 / 4f,
        WideFrom = 0.72f;
    const int ParentProcess = -1;

    static int Main(string[] arguments)
    {
        // There a program with a window has none of its own.
        if (OperatingSystem.IsWindows())
            AttachConsole(ParentProcess);
        // The player's own culture is kept first, as the next assignment replaces it for this
        // thread and for new ones.
        DeviceInfo.Culture = CultureInfo.CurrentCulture;
        // Files, database and server get the same text whatever the player's system speaks.
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        try
        {
            if (ContentCommands.Run(arguments, Console.Out) is { } done)
                return done;
            if (arguments is [HastyPlayer.Name, var folder, var server])
            {
                HastyPlayer.Play(folder, server);
                return 1;
            }
            var options = Options.Read(arguments);
            if (options.Help)
                Console.Write(Options.Usage + ContentCommands.Usage);
            else if (options.Serve)
                Serve(options).GetAwaiter().GetResult();
            else
                Play(options);
            return 0;
        }
        catch (Exception fault)
            when (fault
                    is FormatException
                        or PlatformNotSupportedException
                        or IOException
                        or UnauthorizedAccessException
                        or KeyNotFoundException
                        or DbException
                        or SocketException
            )
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
    }

    /// <summary>
    /// Runs until SIGINT or SIGTERM. Main waits for it with GetAwaiter().GetResult(), which throws
    /// the fault itself; Wait would wrap it in an AggregateException, which the filter there does
    /// not know.
    /// </summary>
    static async Task Serve(Options options)
    {
        // The handlers come before the server starts, so a signal during the start is remembered
        // and the wait below ends at once.
        var ended = new TaskCompletionSource();
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        Qsonifier.Setup(new Qsonifier(new QsonConverter()));
        await using var server = await StartServer(options);
        Console.WriteLine($"The server listens at {server.PublicAddress ?? server.Address}");
        await ended.Task;

        void End(PosixSignalContext signal)
        {
            // Keeps the signal from ending the process, so that the server is disposed on the way
            // out. A second signal finds the task complete, where SetResult would throw.
            signal.Cancel = true;
            ended.TrySetResult();
        }
    }

    static Task<GameServer> StartServer(Options options) =>
        GameServer.Start(options.Data, options.Port, opponent: new HouseOpponent(), reach: options.Reach);

    static void Play(Options options)
    {
        Log.Written += static (text, fault) => Console.Error.WriteLine(fault is null ? text : $"{text}: {fault}");
        TextFiles.Install();
        if (options.Language is { } language)
            PlayerLocale.Source = () => language;
        PuzzlePage.Source = new ComposedPuzzles();
        GalleryScene.Register();
        TestScene.Register();
        Screens.Register();
        if (options.Bench is { } name)
        {
            Console.WriteLine(Benchmarks.Run(name));
            return;
        }
        // A file that cannot be written is told of before the play, not after it.
        if (options.Shot is { } picture)
            File.Create(picture).Dispose();
        // Has to come before the choice of the server below: IsPlaying may clear options.Server,
        // and then the player's own server starts.
        if (!options.IsPage && !options.Offscreen && IsPlaying(options))
            return;
        var last = options.Offscreen ? null : LastWindow.Read(options.Data);
        // Who leaves the window wide gets the wider layout with larger cells.
        var tablet = options.Tablet ?? last is { } place && (place.Maximised || place.Width > WideFrom * place.Height);
        var ratio = tablet ? TabletRatio : PhoneRatio;
        // It gets ready while the window opens.
        var server = options.IsPage || options.Server is not null ? null : StartServer(options);
        try
        {
            if (options.Offscreen)
            {
                using var loop = new Offscreen();
                Play(options, tablet, server, loop, (int)MathF.Round(Stage.CanvasHeight * ratio), (int)Stage.CanvasHeight);
            }
            else
            {
                using var window = new Window("Pelliwick", ratio, last: last);
                using var speaker = new Speaker();
                Play(options, tablet, server, window, window.ViewSize.Width, window.ViewSize.Height, speaker);
                LastWindow.Write(options.Data, window.Place);
            }
        }
        finally
        {
            // Waits even for a server that is still starting, so that none stays behind. A failed
            // start throws once more here, and goes up to Main.
            server?.GetAwaiter().GetResult().DisposeAsync().AsTask().GetAwaiter().GetResult();
        }
    }

    /// <summary>Calls a game to the front that plays with these data already, and hands it the link.</summary>
    static bool IsPlaying(Options options)
    {
        // The address may name the player's own server, known by its fingerprint. Then a game at
        // the main folder takes the link. If none does and the server does not answer, Server
        // becomes null and this game starts its own; if it answers, this game joins it like any
        // other.
        if (options.Server is { Fingerprint.Length: > 0 } server && server.Fingerprint == GameServer.FingerprintIn(options.Data))
        {
            if (Doorbell.Ring(options.Data, options.Link))
                return true;
            // It is the player's own, which begins with the game unless it runs without one.
            if (!OtherServer.IsThere(server))
                options.Server = null;
        }
        return Doorbell.Ring(FolderOf(options), options.Link);
    }

    /// <summary>
    /// IsPlaying rings at this folder and Play puts its doorbell there, so both have to get the
    /// same answer for a second start to find the first.
    /// </summary>
    static string FolderOf(Options options) =>
        options.Server is null ? options.Data : OtherServer.Find(options.Server, options.Data).Folder;

    static void Play(
        Options options,
        bool tablet,
        Task<GameServer>? server,
        Loop loop,
        int width,
        int height,
        Speaker? speaker = null
    )
    {
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        Device.Setup(tablet, width, height);
        var stage = new Stage(width, height);
        stage.Sound.Speaker = speaker;
        if (options.Seed is { } seed)
        {
            stage.Random = new(seed);
            GameRandom.Seed(seed);
        }
        Exception? failure = null;
        try
        {
            stage.Root.Add(options.IsPage ? Templates.Make(options.Scene) : Game(options, server, Fail));
        }
        // Who names a server sits at a terminal.
        catch (Exception fault) when (Window.Current is not null && options.Server is null)
        {
            Fail(fault);
        }
        Window.Current?.ShowIcon("pictures/app-icon-round.png");
        var camera = options.Shot is { } file ? stage.Root.With(new Camera(file, options.At, loop)) : null;
        // A gallery page, a run without a window and a failed start answer no ring. The callback
        // posts to the stage instead of touching the game itself.
        using var doorbell =
            options.IsPage || Window.Current is null || failure is not null
                ? null
                : new Doorbell(FolderOf(options), link => stage.Post(() => Follow(link)));
        loop.Run(stage);
        // The wrapping turns a fault of whatever type into one that Main catches; a failed start
        // goes before a failed picture.
        if ((failure ?? camera?.Fault) is { } reason)
            throw new IOException(reason.Message, reason);

        void Follow(Uri? link)
        {
            Window.Current?.ComeToFront();
            // The start can still fail after the doorbell is in place, and then the link is
            // dropped.
            if (link is not null && failure is null)
                GameManager.Instance.Services.Open(link);
        }

        // Who started the game from an icon sees no terminal.
        void Fail(Exception fault)
        {
            failure = fault;
            CrashReports.NonFatal("The game has not started.", $"{fault}");
            // Without a window the loop closes and Play throws the fault; with one it goes on and
            // shows the reason until it is closed.
            if (Window.Current is null)
                loop.Close();
            else
                stage.Post(() =>
                {
                    stage.Root.DestroyChildren();
                    stage.Root.Add(StartFailure.Build(fault, Path.GetFullPath(options.Data), options.Language, loop.Close));
                });
        }

        // Closing the loop lets Play return in the usual way, so that the clean-up around it still
        // runs and the server is disposed.
        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            loop.Close();
        }
    }

    /// <param name="ownServer">The server inside the program, unless the player plays on another one.</param>
    static Element Game(Options options, Task<GameServer>? ownServer, Action<Exception> startFailed)
    {
        // Only a gallery page can have neither server, and it does not come here, so
        // options.Server is set wherever ownServer is null.
        var (folder, other) = ownServer is null
            ? OtherServer.Join(options.Server!, options.Data)
            : (new UserFolder(options.Data), null);
        new CrashReporter(folder).Install();
        // Waits for the start that began before the window opened; its fault leaves through here
        // to the caller in Play.
        var own = ownServer?.GetAwaiter().GetResult();
        if (own?.PublicAddress is { } address)
            Console.WriteLine($"Others can play with you: ./play --server {address}");
        Logger.Init(new Logger()).RegisterLogger(new ConsoleLoggerSink());
        if (options.Scene != Options.FirstScene)
            Shortcut.To(options.Scene);
        return new("Game", Place.Fill)
        {
            new GameManager
            {
                Services = new GameServices(
                    folder,
                    own?.Address ?? $"{other}",
                    options.Language,
                    options.Link,
                    own?.PublicAddress
                ),
                FirstScene = Options.FirstScene,
                StartFailed = startFailed,
            },
        };
    }

    /// <summary>Lets the program write to the terminal from which it was started.</summary>
    [DllImport("kernel32")]
    static extern bool AttachConsole(int process);
}
