namespace Quorvel.Pelliwick.Desktop;

using System.Diagnostics;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.DevTools;
using Quorvel.Pelliwick.DevTools.Benchmarks;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Util;
using SkiaSharp;

/// <summary>Plays one puzzle after the other, and stops the time from the last letter of one to the first of the next.</summary>
sealed class RoundBenchmark : IDisposable
{
    /// <summary>By then a newcomer knows what is explained first, and is asked nothing yet.</summary>
    const int First = 3,
        Rounds = 3;

    const double FrameTime = 1 / 60.0,
        MovePause = 0.3,
        PressPause = 0.1,
        Patience = 60;

    readonly string data = Directory.CreateTempSubdirectory("pelliwick").FullName;
    readonly GameServer server;
    readonly Player player = new((int)Stage.CanvasWidth, (int)Stage.CanvasHeight);
    readonly SKBitmap bitmap = new((int)Stage.CanvasWidth, (int)Stage.CanvasHeight);
    readonly SKCanvas canvas;

    /// <summary>A frame that takes longer than it may counts in full.</summary>
    double clock;

    /// <summary>While the game only gets ready for the measurement, nobody looks.</summary>
    bool watched;

    RoundBenchmark()
    {
        canvas = new(bitmap);
        server = GameServer.Start(data).Result;
        Device.Setup(tablet: false, Stage.CanvasWidth, Stage.CanvasHeight);
        Shortcut.To("Map");
        player.Show(
            new Element("Game", Place.Fill)
            {
                new GameManager { Services = new GameServices(new(data), server.Address, "en"), FirstScene = "Launch" },
            }
        );
        for (var solved = 0; solved < First; solved++)
            SolvePuzzle();
    }

    /// <summary>
    /// Seconds until the player can go on, and until the next board stands ready: the median of several puzzles, first for one
    /// who presses a key right after the last letter, then for one who watches.
    /// </summary>
    public static ((double GoOn, double NextBoard) Hasty, (double GoOn, double NextBoard) Watcher) Run()
    {
        using var benchmark = new RoundBenchmark();
        var rounds = Enumerable.Range(0, 2 * Rounds).ToLookup(static i => i % 2 == 0, i => benchmark.Round(hasty: i % 2 == 0));
        return (Median(rounds[true]), Median(rounds[false]));

        static (double, double) Median(IEnumerable<(double GoOn, double NextBoard)> rounds) =>
            (
                Benchmarks.Median([.. rounds.Select(static round => round.GoOn)]),
                Benchmarks.Median([.. rounds.Select(static round => round.NextBoard)])
            );
    }

    public void Dispose()
    {
        canvas.Dispose();
        bitmap.Dispose();
        player.Dispose();
        server.DisposeAsync().AsTask().Wait();
        Directory.Delete(data, recursive: true);
    }

    (double GoOn, double NextBoard) Round(bool hasty)
    {
        SolvePuzzle();
        watched = true;
        var start = clock;
        if (hasty)
            player.Stage.Press(Key.Enter);
        PlayUntil(() =>
            player.Stage.Root.Find("PuzzleComplete/Buttons/Continue") is { } button && player.Stage.Pointers.Reaches(button)
        );
        var goOn = clock - start;
        GoToBoard();
        watched = false;
        return (goOn, clock - start);
    }

    void SolvePuzzle()
    {
        var board = GoToBoard();
        while (!board.Puzzle.IsCorrect())
        {
            if (TypingBenchmark.NextLetter(board.Puzzle) is { } letter)
                player.Stage.Type(letter);
            Play(MovePause);
            // Explanations want to be read.
            if (!board.Puzzle.IsCorrect())
                player.Stage.Press(Key.Enter);
        }
    }

    /// <summary>Presses Enter wherever it leads on.</summary>
    PuzzleController GoToBoard()
    {
        PuzzleController? board = null;
        var nextPress = clock;
        PlayUntil(() =>
        {
            board =
                SceneController.Current is PuzzleSceneController { Ready: true, PuzzleController: var found }
                && !PreloaderController.Instance.IsOpen()
                && !found.Puzzle.IsCorrect()
                    ? found
                    : null;
            if (board is null && clock >= nextPress)
            {
                // What the game invites to lies aside of the road.
                var onRoad = SceneController.Current is MapSceneController or PuzzleSceneController or null;
                player.Stage.Press(onRoad ? Key.Enter : Key.Back);
                nextPress = clock + PressPause;
            }
            return board is not null;
        });
        return board!;
    }

    void PlayUntil(Func<bool> condition)
    {
        for (var end = clock + Patience; !condition(); Frame())
            if (clock > end)
                throw new TimeoutException("The game does not go on.");
    }

    void Play(double seconds)
    {
        for (var end = clock + seconds; clock < end; )
            Frame();
    }

    void Frame()
    {
        var start = Stopwatch.GetTimestamp();
        player.Step();
        if (watched)
            player.Stage.Draw(canvas, new(0, 0, bitmap.Width, bitmap.Height));
        clock += Math.Max(FrameTime, Stopwatch.GetElapsedTime(start).TotalSeconds);
    }
}
