namespace Quorvel.Pelliwick.Desktop;

using System.Diagnostics;
using System.Globalization;
using System.Threading;

/// <summary>
/// Kills the game and its server at any moment, and finds out whether something was lost, paid twice or kept by halves.
/// </summary>
static class KillBenchmark
{
    const int KillsPerPlayer = 5;
    const int LongestStart = 1500,
        LongestLife = 300;

    static readonly string Program = Path.Combine(AppContext.BaseDirectory, "pelliwick.dll");

    /// <exception cref="InvalidOperationException">Tells what went wrong.</exception>
    public static void Run(int kills) =>
        Parallel.ForEach(
            Enumerable.Range(0, kills / KillsPerPlayer),
            new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) },
            static seed =>
            {
                var folder = Directory.CreateTempSubdirectory("pelliwick").FullName;
                new Life(folder, new(seed)).Run();
                Directory.Delete(folder, recursive: true);
            }
        );

    static Process Start(params string[] arguments) =>
        Process.Start(
            new ProcessStartInfo("dotnet", [Program, .. arguments])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            }
        )!;

    static void Kill(Process process)
    {
        process.Kill();
        process.WaitForExit();
    }

    /// <summary>One player, of whom it is known what must be there.</summary>
    sealed class Life(string folder, Random random)
    {
        readonly Dictionary<string, int> told = new()
        {
            ["written"] = 0,
            ["watched"] = 0,
            ["paid"] = 0,
        };
        int? firstCoins;

        public void Run()
        {
            var (server, address) = StartServer();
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
                using var game = Start(HastyPlayer.Name, Path.Combine(folder, "game"), address);
                using var ready = new ManualResetEventSlim();
                var complaint = game.StandardError.ReadToEndAsync();
                var end = Task.Run(() =>
                {
                    // Some do not even come to the title screen.
                    if (random.Next(4) > 0)
                        ready.Wait();
                    else
                        Thread.Sleep(random.Next(LongestStart));
                    Thread.Sleep(random.Next(LongestLife));
                    if (ready.IsSet && random.Next(2) == 0)
                    {
                        Kill(server);
                        Thread.Sleep(random.Next(LongestLife));
                        (server, _) = StartServer();
                        Thread.Sleep(random.Next(LongestLife));
                    }
                    Kill(game);
                });
                try
                {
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
                if (complaint.Result.Length > 0)
                    throw new InvalidOperationException(complaint.Result);
            }
        }

        void Hear(string line)
        {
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
                    firstCoins ??= number;
                    var won = (number - firstCoins.Value) / HastyPlayer.Coins;
                    if (won < told["paid"] || won > told["watched"])
                        throw new InvalidOperationException(
                            $"{told["watched"]} videos were watched and {told["paid"]} paid, but the wallet has the "
                                + $"coins of {won}."
                        );
                    break;
                default:
                    told[what] += number;
                    break;
            }
        }

        (Process, string Address) StartServer()
        {
            var server = Start("--serve", "--data", Path.Combine(folder, "server"));
            return (server, server.StandardOutput.ReadLine()!.Split(' ')[^1]);
        }
    }
}
