namespace Quorvel.Pelliwick.Desktop;

using System.Diagnostics;
using System.Text.Json;

/// <summary>A server that has just been started, and the first player who comes to it.</summary>
static class ServerBenchmark
{
    public const string English = "1aca585a-8e15-3029-89a0-54aa078acec2";

    /// <summary>What a game asks once it has logged in.</summary>
    public static readonly string[] Launch =
    [
        "Gdpr/Accept",
        "GrupoAB/Get",
        "Config",
        "Player/GetAlgoritmoDePropagacao",
        "Powerup/Config",
        "Puzzle/MundoResumo",
        "Player/GetPuzzleSettings",
        "Puzzle/GetMundo",
        "Pack/CollectionResumo",
        "Dna/Get",
        "Achievement/List",
        "product/list",
        "MapChest/Update",
        "Avatar/Config",
        "Profile/Me",
        "Library/GetPlayerBookLibrary",
        "Player/AppAberto",
        "Player/SincronizarJogadaGuiada",
    ];

    /// <summary>A server of its own, which tells its address.</summary>
    /// <param name="memory">What it may fill before it tidies up, as <c>./play --serve</c> sets it.</param>
    public static Process Start(string folder, string? memory = null, params string[] options)
    {
        var start = OwnProcess.With(["--serve", "--data", folder, .. options]);
        start.RedirectStandardOutput = true;
        start.Environment["DOTNET_GCgen0size"] = memory;
        return Process.Start(start)!;
    }

    /// <summary>
    /// Milliseconds from the start of the program to its first answer, and those that the answers at the game's start take
    /// together.
    /// </summary>
    public static (double FirstAnswer, double Launch) Run()
    {
        var folder = Directory.CreateTempSubdirectory("pelliwick").FullName;
        using var game = new HttpClient();
        var watch = Stopwatch.StartNew();
        using var server = Start(folder);
        try
        {
            var address = server.StandardOutput.ReadLine()!.Split(' ')[^1];
            Post("language/list");
            var firstAnswer = watch.Elapsed.TotalMilliseconds;

            watch.Restart();
            Post("Texto/List");
            Post("country/list");
            using var player = JsonDocument.Parse(Post("Player/login"));
            var token = player.RootElement.GetProperty("Records")[0].GetProperty("Token").GetString()!;
            foreach (var route in Launch)
                Post(
                    route,
                    new()
                    {
                        ["token"] = token,
                        ["lang"] = English,
                        ["mundo"] = "1",
                    }
                );
            return (firstAnswer, watch.Elapsed.TotalMilliseconds);

            string Post(string route, Dictionary<string, string>? fields = null)
            {
                using var answer = game.Send(
                    new(HttpMethod.Post, address + route) { Content = new FormUrlEncodedContent(fields ?? []) }
                );
                using var reader = new StreamReader(answer.Content.ReadAsStream());
                return reader.ReadToEnd();
            }
        }
        finally
        {
            server.Kill();
            server.WaitForExit();
            Directory.Delete(folder, true);
        }
    }
}
