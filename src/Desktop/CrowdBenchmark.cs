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
    const int Players = 64;
    const int Seconds = 5,
        WarmUp = 3;

    /// <param name="ASecond">How often the server can do it.</param>
    /// <param name="Answer">The milliseconds within which 99 of 100 answers come.</param>
    /// <param name="Work">The milliseconds that it takes a processor of the server, however busy the computer is.</param>
    public sealed record Figures(double ASecond, double Answer, double Work)
    {
        public override string ToString() =>
            $"{ASecond:0} a second, 99 of 100 answers within {Answer:0} ms, {Work:0.0} ms of a processor each";
    }

    readonly string folder = Directory.CreateTempSubdirectory("pelliwick").FullName;
    readonly HttpClient web = new();
    readonly Process server;
    readonly string address;
    readonly SharedSecret secret;

    CrowdBenchmark()
    {
        server = ServerBenchmark.Start(folder);
        address = server.StandardOutput.ReadLine()!.Split(' ')[^1];
        secret = SharedSecret.Load(new(folder));
    }

    public static (Figures Starts, Figures Puzzles) Run()
    {
        using var crowd = new CrowdBenchmark();
        var tokens = new ConcurrentBag<string>();
        crowd.Measure(async answers => tokens.Add(await crowd.Begin(answers)), WarmUp);
        var starts = crowd.Measure(async answers => tokens.Add(await crowd.Begin(answers)));
        var waiting = new ConcurrentQueue<(string Token, int Puzzle)>(tokens.Select(static token => (token, 1)));
        var puzzles = crowd.Measure(async answers =>
        {
            waiting.TryDequeue(out var player);
            await crowd.Solve(player.Token, player.Puzzle, answers);
            waiting.Enqueue((player.Token, player.Puzzle + 1));
        });
        return (starts, puzzles);
    }

    public void Dispose()
    {
        server.Kill();
        server.WaitForExit();
        server.Dispose();
        web.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    Figures Measure(Func<List<double>, Task> work, double seconds = Seconds)
    {
        var before = server.TotalProcessorTime;
        var watch = Stopwatch.StartNew();
        var all = Task.WhenAll(Enumerable.Range(0, Players).Select(_ => Work())).GetAwaiter().GetResult();
        var answers = all.SelectMany(static one => one.times).Order().ToArray();
        var count = all.Sum(static one => one.done);
        server.Refresh();
        return new(
            count / watch.Elapsed.TotalSeconds,
            answers[answers.Length * 99 / 100],
            (server.TotalProcessorTime - before).TotalMilliseconds / count
        );

        async Task<(List<double> times, int done)> Work()
        {
            var (times, done) = (new List<double>(), 0);
            for (; watch.Elapsed.TotalSeconds < seconds; done++)
                await work(times);
            return (times, done);
        }
    }

    /// <summary>What a new player's game asks at its start.</summary>
    async Task<string> Begin(List<double> answers)
    {
        using var player = JsonDocument.Parse(await Post("Player/login", $"deviceId={Guid.NewGuid()}", answers));
        var token = player.RootElement.GetProperty("Records")[0].GetProperty("Token").GetString()!;
        foreach (var route in ServerBenchmark.Launch)
            await Post(route, $"token={token}&lang={ServerBenchmark.English}&mundo=1", answers);
        return token;
    }

    /// <summary>What it tells after each puzzle.</summary>
    async Task Solve(string token, int puzzle, List<double> answers)
    {
        var (group, place) = (puzzle / 5 % 20, puzzle % 5);
        await Post(
            "Player/SalvarProgresso",
            $"token={token}&lang={ServerBenchmark.English}&mundo=1&grupo={group}&fases[0]={place}&versao=0&ts=1&hsh="
                + Hash(
                    $"{secret.Word("progress.1", 1)}{token}{ServerBenchmark.English}{secret.Word("progress.2", 5)}1"
                        + $"{secret.Word("progress.3", 6)};{place};1{group}"
                ),
            answers
        );
        await Post("Achievement/Track", $"token={token}&identificadores[0]=achievement.puzzle", answers);
        await Post(
            "Library/ResgatarRevu",
            $"token={token}&qtdeRevu=0&puzzlesJogadosTotal={puzzle}&appVersion=1&hsh="
                + Hash(
                    $"{secret.Word("revu.1", 4)}1{secret.Word("revu.2", 8)}{token}{secret.Word("revu.3", 10)}0"
                        + puzzle.ToString(CultureInfo.InvariantCulture)
                ),
            answers
        );
        await Post("Streak/PuzzleComplete", $"token={token}&dtu={DateTime.UtcNow:o}", answers);
    }

    static string Hash(string text) =>
        Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(Encoding.UTF8.GetBytes(text)));

    async Task<byte[]> Post(string route, string form, List<double> answers)
    {
        var start = Stopwatch.GetTimestamp();
        using var answer = await web.PostAsync(
            address + route,
            new StringContent(form, Encoding.ASCII, "application/x-www-form-urlencoded")
        );
        var body = await answer.Content.ReadAsByteArrayAsync();
        answers.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        return body.AsSpan().StartsWith("{\"Ok\":true"u8)
            ? body
            : throw new InvalidOperationException($"{route}: {Encoding.UTF8.GetString(body)}");
    }
}
