/*
 * Maps names to measurements and turns the figures of each into a short text. A caller asks Has
 * whether a name exists and then calls Run, which looks the method up in All, executes it and puts
 * the name in front. Start and Still measure with a process or a window of their own, while the
 * others word the figures of separate benchmark classes. Median is the shared way to calm figures
 * that differ from run to run.
 */
namespace Quorvel.Pelliwick.Desktop;

using System.Diagnostics;
using System.Threading;
using Quorvel.Pelliwick.DevTools.Benchmarks;

/// <summary>Measures what the game promises; each figure is the median of several runs.</summary>
static class Benchmarks
{
    /// <summary>
    /// Odd, so that the median is a figure in the very middle: index 5 / 2 = 2 of the sorted five.
    /// </summary>
    const int Runs = 5;

    /// <summary>
    /// Holds the methods and not their results, so nothing is measured until Run calls one.
    /// </summary>
    static readonly Dictionary<string, Func<string>> All = new()
    {
        ["start"] = Start,
        ["still"] = Still,
        ["board"] = DrawingBenchmark.Board,
        ["storm"] = DrawingBenchmark.Storm,
        ["scenes"] = SceneBenchmark.Run,
        ["typing"] = Typing,
        ["map"] = Map,
        ["round"] = Round,
        ["storage"] = Storage,
        ["reading"] = Reading,
        ["server"] = Server,
        ["crowd"] = Crowd,
        ["kills"] = Kills,
    };

    public static string Names => string.Join('|', All.Keys);

    public static bool Has(string name) => All.ContainsKey(name);

    /// <summary>
    /// An unknown name throws here, so ask Has first.
    /// </summary>
    public static string Run(string name) => $"{name}: {All[name]()}";

    /// <summary>From the call of ./play to the first picture, and on to the end of the program.</summary>
    static string Start()
    {
        // Climbs from the folder of the program until one holds the play script; above the root
        // GetDirectoryName gives null, which ends the search with the exception.
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "play")))
            folder = Path.GetDirectoryName(folder)
                ?? throw new FileNotFoundException("This is measured in the source tree, where ./play lies.");
        // The runs share this folder, so only the first finds it empty.
        var data = Directory.CreateTempSubdirectory("pelliwick").FullName;
        var picture = Path.Combine(data, "first.png");
        var seconds = Median(() =>
        {
            var watch = Stopwatch.StartNew();
            using var game = Process.Start(Path.Combine(folder, "play"), ["--data", data, "--shot", picture, "--at", "0"]);
            game.WaitForExit();
            if (game.ExitCode != 0)
                throw new IOException("The game did not start.");
            return watch.Elapsed.TotalSeconds;
        });
        Directory.Delete(data, recursive: true);
        return $"first picture within {seconds:0.00} s";
    }

    /// <summary>A full screen on which nothing moves.</summary>
    static string Still()
    {
        using var window = new Window("Pelliwick", Stage.CanvasWidth / Stage.CanvasHeight);
        using var speaker = new Speaker();
        var stage = new Stage(window.ViewSize.Width, window.ViewSize.Height);
        stage.Sound.Speaker = speaker;
        stage.Root.Add(DrawingBenchmark.BoardScreen(moves: false));
        var result = "";
        // Measures on another thread, because window.Run holds this one until Close is called. The
        // result is set before Close, so it is there when Run returns.
        Task.Run(() =>
        {
            Thread.Sleep(2000);
            // Taken once, before the median, so the frames reported are those of all the runs
            // together.
            var drawn = stage.DrawingNumber;
            using var self = Process.GetCurrentProcess();
            var load = Median(() =>
            {
                const int Milliseconds = 2000;
                // Refresh drops what the Process object remembers, so that both readings are
                // current.
                self.Refresh();
                var before = self.TotalProcessorTime;
                Thread.Sleep(Milliseconds);
                self.Refresh();
                // 100 ms of work within 2000 ms give 0.05, shown as 5.0 %; several busy threads
                // can bring it above 100 %.
                return (self.TotalProcessorTime - before).TotalMilliseconds / Milliseconds;
            });
            result = $"{stage.DrawingNumber - drawn} frames drawn, {load:0.0 %} of a processor";
            window.Close();
        });
        window.Run(stage);
        return result;
    }

    static string Storage()
    {
        var (database, bare) = StorageBenchmark.Run();
        return $"5,000 writes take {database:0} ms, {database / bare:0.0} times the bare store";
    }

    static string Reading()
    {
        var (boards, bare) = ReadingBenchmark.Run();
        return $"the 100 puzzles of a world take {boards:0.0} ms, {boards / bare:0.0} times the bare parsing";
    }

    static string Typing()
    {
        var (frame, growth) = TypingBenchmark.Run();
        return $"99 of 100 frames take at most {frame:0.0} ms; memory grows by {growth / 1024.0:0} KB from the tenth "
            + $"puzzle to the hundredth";
    }

    static string Map() => $"99 of 100 frames take at most {MapBenchmark.Run():0.0} ms while the map is dragged";

    static string Round()
    {
        var (hasty, watcher) = RoundBenchmark.Run();
        return $"from the last letter on, who presses a key {Tell(hasty)}; who watches {Tell(watcher)}";

        static string Tell((double GoOn, double NextBoard) times) =>
            $"can go on within {times.GoOn:0.0} s and has the next board within {times.NextBoard:0.0} s";
    }

    static string Server()
    {
        // Each run yields both figures, and each figure gets its own median, so the two may stem
        // from different runs.
        var runs = Enumerable.Range(0, Runs).Select(static _ => ServerBenchmark.Run()).ToArray();
        return $"first answer within {Median([.. runs.Select(static run => run.FirstAnswer)]):0} ms, the start of a new "
            + $"player's game takes {Median([.. runs.Select(static run => run.Launch)]):0} ms";
    }

    static string Crowd()
    {
        var (starts, puzzles, rush) = CrowdBenchmark.Run();
        return $"new players: {starts}\nsolved puzzles: {puzzles}\nfar too many new players at once: {rush}";
    }

    static string Kills()
    {
        const int Number = 200;
        // Throws as soon as a check fails, so the sentence below is reached only when all of them
        // held.
        KillBenchmark.Run(Number);
        return $"after each of {Number} kills the game started again with all that was done";
    }

    /// <summary>Measures several times.</summary>
    public static double Median(Func<double> measure) => Median([.. Enumerable.Range(0, Runs).Select(_ => measure())]);

    /// <summary>
    /// With an even count this takes the upper of the two middle figures: of four, index 2. An
    /// empty collection throws.
    /// </summary>
    public static double Median(IReadOnlyCollection<double> figures) => figures.Order().ElementAt(figures.Count / 2);
}
