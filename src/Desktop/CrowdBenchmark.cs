/*
 * Starts a server of its own in a temporary folder and loads it with many concurrent players over
 * HTTP. Run goes through a warm-up, new players, solved puzzles and a rush, in that order, because
 * the solving needs the tokens that the starts collected. Measure lets each player repeat a piece
 * of work until the time is up and sums up the counts, the answer times and the server's processor
 * time. Post sends each request, times it and sorts the answers into good, full and broken, on
 * which the counting rests.
 */
namespace Quorvel.Pelliwick.Desktop;

using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Text;
using System.Text.Json;
using Quorvel.Pelliwick.Service.Util.Api;

/// <summary>Many players at once, who start the game for the first time and then solve puzzles.</summary>
sealed class CrowdBenchmark : IDisposable
{
    /// <summary>
    /// The rush asks for about thirty times as many players at once as the other measurements.
    /// </summary>
    const int Players = 64,
        Rush = 2000;
    const int Seconds = 5,
        WarmUp = 3;

    /// <param name="ASecond">How often the server did it.</param>
    /// <param name="Refused">How often it said that it was full.</param>
    /// <param name="Answer">The milliseconds within which 99 of 100 answers came.</param>
    /// <param name="Work">The milliseconds that it took a processor of the server, however busy the computer is.</param>
    public sealed record Figures(double ASecond, double Refused, double Answer, double Work)
    {
        public override string ToString() =>
            $"{ASecond:0} a second, 99 of 100 answers within {Answer:0} ms, {Work:0.0} ms of a processor each"
            + (Refused > 0 ? $", {Refused:0} a second were told to come later" : "");
    }

    readonly string folder = Directory.CreateTempSubdirectory("pelliwick").FullName;
    readonly HttpClient web = new();
    readonly Process server;
    readonly string address;
    readonly SharedSecret secret;

    CrowdBenchmark()
    {
        // Port 0 lets the system choose a free one, so the real port has to be read from the
        // server's output.
        server = ServerBenchmark.Start(folder, memory: "4000000", "--public", "--port", "0");
        // Waits for the server's first line, whose last word is its address, and keeps only the
        // port of it.
        address = $"http://127.0.0.1:{new Uri(server.StandardOutput.ReadLine()!.Split(' ')[^1]).Port}/";
        // Read from the server's own folder, so that Solve builds its hashes from the same words.
        secret = SharedSecret.Load(new(folder));
    }

    /// <summary>New players, puzzles solved by those, and far more new players than the server can hold.</summary>
    public static (Figures Starts, Figures Puzzles, Figures Rush) Run()
    {
        using var crowd = new CrowdBenchmark();
        var tokens = new ConcurrentBag<string>();
        // These figures are dropped, but the players stay in the bag and solve puzzles later.
        crowd.Measure(Players, Begin, WarmUp);
        var starts = crowd.Measure(Players, Begin);
        // A copy of the tokens gathered so far, each beginning with puzzle 1. Solve takes a player
        // out of the queue while it works, so no two tasks solve for the same one at a time.
        var waiting = new ConcurrentQueue<(string Token, int Puzzle)>(tokens.Select(static token => (token, 1)));
        var puzzles = crowd.Measure(Players, Solve);
        return (starts, puzzles, crowd.Measure(Rush, Begin));

        async Task Begin(List<double> answers) => tokens.Add(await crowd.Begin(answers));

        async Task Solve(List<double> answers)
        {
            waiting.TryDequeue(out var player);
            await crowd.Solve(player.Token, player.Puzzle, answers);
            waiting.Enqueue((player.Token, player.Puzzle + 1));
        }
    }

    public void Dispose()
    {
        // The server must have ended before its folder is deleted, as it keeps its data there.
        server.Kill();
        server.WaitForExit();
        server.Dispose();
        web.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Work that has begun before the time is up is still finished, which is why the rates divide
    /// by the time really elapsed and not by the seconds asked for.
    /// </summary>
    Figures Measure(int players, Func<List<double>, Task> work, double seconds = Seconds)
    {
        // Shared by all the Play tasks, hence the Interlocked increments.
        var (done, refused) = (0, 0);
        var before = server.TotalProcessorTime;
        var watch = Stopwatch.StartNew();
        var answers = Task.WhenAll(Enumerable.Range(0, players).Select(_ => Play()))
            .GetAwaiter()
            .GetResult()
            .SelectMany(static times => times)
            .Order()
            .ToArray();
        server.Refresh();
        // Done counts whole pieces of work, while answers holds single requests. Of 200 sorted
        // answers the index is 198, the second slowest; 6000 ms of processor time for 3000 pieces
        // give 2.0 ms each.
        return new(
            done / watch.Elapsed.TotalSeconds,
            refused / watch.Elapsed.TotalSeconds,
            answers[answers.Length * 99 / 100],
            (server.TotalProcessorTime - before).TotalMilliseconds / done
        );

        async Task<List<double>> Play()
        {
            var times = new List<double>();
            while (watch.Elapsed.TotalSeconds < seconds)
            {
                try
                {
                    await work(times);
                    Interlocked.Increment(ref done);
                }
                catch (FullException)
                {
                    // A refusal is a figure and not a failure; the player waits a second and tries
                    // again while there is time.
                    Interlocked.Increment(ref refused);
                    await Task.Delay(1000);
                }
            }
            return times;
        }
    }

    /// <summary>What a new player's game asks at its start.</summary>
    async Task<string> Begin(List<double> answers)
    {
        // A fresh device id each time makes the server see a new player.
        using var player = JsonDocument.Parse(await Post("Player/login", $"deviceId={Guid.NewGuid()}", answers));
        var token = player.RootElement.GetProperty("Records")[0].GetProperty("Token").GetString()!;
        foreach (var route in ServerBenchmark.Launch)
            await Post(route, $"token={token}&lang={ServerBenchmark.English}&mundo=1", answers);
        return token;
    }

    /// <summary>What it tells after each puzzle.</summary>
    async Task Solve(string token, int puzzle, List<double> answers)
    {
        // Puzzle 7 becomes group 1, place 2. After a hundred puzzles the places repeat: 101
        // becomes group 0, place 1.
        var (group, place) = (puzzle / 5 % 20, puzzle % 5);
        // The hash repeats values of the form in a fixed order, so a value changed in one must be
        // changed in the other.
        await Post(
            "Player/SalvarProgresso",
            $"token={token}&lang={ServerBenchmark.English}&mundo=1&grupo={group}&fases[0]={place}&versao=0&ts=1&hsh="
                + Hash(
                    $"{secret.Word("progress.1", 1)}{token}{ServerBenchmark.English}{secret.Word("progress.2", 5)}1"
                        + $"{secret.Word("progress.3", 6)};{place};1{group}"
                ),
            answers
        );
        await Post("Achievement/Track", $"token={token}&identificadores[0]=achievement.puzzle&claim={Guid.NewGuid()}", answers);
        await Post(
            "Library/ResgatarRevu",
            $"token={token}&qtdeRevu=0&puzzlesJogadosTotal={puzzle}&appVersion=1&hsh="
                + Hash(
                    $"{secret.Word("revu.1", 4)}1{secret.Word("revu.2", 8)}{token}{secret.Word("revu.3", 10)}0"
                        + puzzle.ToString(CultureInfo.InvariantCulture)
                ),
            answers
        );
        await Post("Streak/PuzzleComplete", $"token={token}&dtu={DateTime.UtcNow:o}&claim={Guid.NewGuid()}", answers);
    }

    static string Hash(string text) =>
        Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// The time runs until the whole body is read and is noted before the answer is judged, so
    /// refusals count among the answer times too.
    /// </summary>
    async Task<byte[]> Post(string route, string form, List<double> answers)
    {
        var start = Stopwatch.GetTimestamp();
        using var answer = await web.PostAsync(
            address + route,
            new StringContent(form, Encoding.ASCII, "application/x-www-form-urlencoded")
        );
        var body = await answer.Content.ReadAsByteArrayAsync();
        answers.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        // Compares the first bytes instead of parsing, which costs the busy computer little but
        // depends on the order and spacing of the fields. Any other answer ends the measurement
        // with the route and the text.
        return body.AsSpan().StartsWith("{\"Ok\":true"u8) ? body
            : body.AsSpan().StartsWith("{\"Ok\":false,\"Status\":3"u8) ? throw new FullException()
            : throw new InvalidOperationException($"{route}: {Encoding.UTF8.GetString(body)}");
    }

    /// <summary>
    /// Sets a full server apart from a failure, so that Play catches only this.
    /// </summary>
    sealed class FullException : Exception;
}
