/*
 * Runs several players side by side, each a Life with its own folder, server and lossy road to it.
 * Life.Run keeps the server up while Play starts the game as HastyPlayer, reads its lines and has
 * a second task kill it after a random time. Hear adds up what the game told over all of its lives
 * and compares it with what the game and the server still know. The first contradiction throws and
 * so ends the benchmark.
 */
namespace Quorvel.Pelliwick.Desktop;

using System.Diagnostics;
using System.Globalization;
using System.Threading;

/// <summary>
/// Kills the game and its server at any moment and loses one answer in ten, and finds out whether something was lost, paid or
/// counted twice, or kept by halves.
/// </summary>
static class KillBenchmark
{
    /// <summary>
    /// 200 kills make 40 players; a remainder is dropped, so 203 make 40 as well.
    /// </summary>
    const int KillsPerPlayer = 5;
    /// <summary>
    /// Upper bounds in milliseconds for the random waits.
    /// </summary>
    const int LongestStart = 1500,
        LongestLife = 300;

    /// <exception cref="InvalidOperationException">Tells what went wrong.</exception>
    public static void Run(int kills) =>
        Parallel.ForEach(
            Enumerable.Range(0, kills / KillsPerPlayer),
            new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) },
            static seed =>
            {
                var folder = Directory.CreateTempSubdirectory("pelliwick").FullName;
                // The seed fixes the sequence of random choices, though not the moment at which a
                // kill meets the game.
                using var life = new Life(folder, new(seed));
                life.Run();
                Directory.Delete(folder, recursive: true);
            }
        );

    static Process Start(params string[] arguments)
    {
        var start = OwnProcess.With(arguments);
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        return Process.Start(start)!;
    }

    /// <summary>
    /// Waits for the real end, so that the next process does not meet the old one in the same
    /// folder.
    /// </summary>
    static void Kill(Process process)
    {
        process.Kill();
        process.WaitForExit();
    }

    /// <summary>One player, of whom it is known what must be there.</summary>
    sealed class Life(string folder, Random random) : IDisposable
    {
        /// <summary>
        /// Outlasts the kills. "written" holds the last number told, the others are sums; a new
        /// kind of line needs its key here, or Hear throws.
        /// </summary>
        readonly Dictionary<string, int> told = new()
        {
            ["written"] = 0,
            ["watched"] = 0,
            ["paid"] = 0,
            ["solved"] = 0,
            ["heard"] = 0,
        };
        /// <summary>
        /// The game is given the road's address, which stays the same while the server behind it is
        /// replaced.
        /// </summary>
        readonly LossyRoad road = new();
        /// <summary>
        /// The balance at the first report, from which later payments are counted.
        /// </summary>
        int? firstCoins;

        public void Dispose() => road.Dispose();

        public void Run()
        {
            // Play replaces this variable when it restarts the server, so the finally block kills
            // the current one.
            var server = StartServer();
            try
            {
                for (var kill = 0; kill < KillsPerPlayer; kill++)
                    Play();
            }
            finally
            {
                Kill(server);
            }

            void Play()
            {
                using var game = Start(HastyPlayer.Name, Path.Combine(folder, "game"), road.Address);
                // Set by the first line heard, and again when the output ends, so that the killing
                // task cannot wait forever for a game that ended by itself.
                using var ready = new ManualResetEventSlim();
                // Read alongside the output, as a full error pipe would otherwise halt the game.
                var complaint = game.StandardError.ReadToEndAsync();
                var end = Task.Run(() =>
                {
                    // Some do not even come to the title screen.
                    if (random.Next(4) > 0)
                        ready.Wait();
                    else
                        Thread.Sleep(random.Next(LongestStart));
                    Thread.Sleep(random.Next(LongestLife));
                    // Here the server dies first and the game plays on without it for a while,
                    // before a new one takes over the same data.
                    if (ready.IsSet && random.Next(2) == 0)
                    {
                        Kill(server);
                        Thread.Sleep(random.Next(LongestLife));
                        server = StartServer();
                        Thread.Sleep(random.Next(LongestLife));
                    }
                    Kill(game);
                });
                try
                {
                    // Ends when the game is dead and its output closed.
                    while (game.StandardOutput.ReadLine() is { } line)
                    {
                        Hear(line);
                        ready.Set();
                    }
                }
                finally
                {
                    ready.Set();
                    end.Wait();
                }
                // A killed game writes nothing here, so any text is the game's own complaint.
                if (complaint.Result.Length > 0)
                    throw new InvalidOperationException(complaint.Result);
            }
        }

        void Hear(string line)
        {
            // A line cut off by the kill lacks its full stop and is passed over, so "written 12"
            // is not taken for a cut "written 123 .".
            if (line.Split(' ') is not [var what, var amount, "."])
                return;
            var number = int.Parse(amount, CultureInfo.InvariantCulture);
            switch (what)
            {
                case "written":
                    if (number < told["written"])
                        throw new InvalidOperationException($"{told["written"] - number} writes were lost.");
                    told["written"] = number;
                    break;
                case "coins":
                    // From 100 coins to 115 makes 3 payments of 5, which must lie between "paid"
                    // and "watched".
                    firstCoins ??= number;
                    Check((number - firstCoins.Value) / HastyPlayer.Coins, "paid", "watched");
                    break;
                case "counted":
                    Check(number, "heard", "solved");
                    break;
                default:
                    told[what] += number;
                    break;
            }
        }

        /// <summary>
        /// Both bounds are allowed. With 3 heard and 5 solved, 3 to 5 pass; 2 means a loss and 6
        /// something counted twice.
        /// </summary>
        void Check(int number, string least, string most)
        {
            if (number < told[least] || number > told[most])
                throw new InvalidOperationException(
                    $"Of {told[most]} {most} the game knows that {told[least]} were {least}, but the server has {number}."
                );
        }

        /// <summary>
        /// Waits for the server's first line and points the road at the address in its last word.
        /// </summary>
        Process StartServer()
        {
            var server = Start("--serve", "--data", Path.Combine(folder, "server"));
            road.Server = server.StandardOutput.ReadLine()!.Split(' ')[^1];
            return server;
        }
    }
}
