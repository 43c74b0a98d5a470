namespace Quorvel.Pelliwick.DevTools.Benchmarks;

using Quorvel.Pelliwick.DevTools.Gallery;
using SkiaSharp;
using Puzzle = Quorvel.Pelliwick.Domain.Puzzle;

/// <summary>Solves one puzzle after the other at ten letters a second.</summary>
public sealed class TypingBenchmark : IDisposable
{
    const int First = 10,
        Last = 100,
        Runs = 5,
        PuzzlesARun = 3,
        FramesALetter = 6,
        Sparse = 30;

    readonly Player player = new();
    readonly SKBitmap bitmap;
    readonly SKCanvas canvas;
    readonly PuzzlePage page;
    int frames;

    TypingBenchmark()
    {
        var (width, height) = ((int)player.Stage.PixelSize.X, (int)player.Stage.PixelSize.Y);
        bitmap = new(width, height);
        canvas = new(bitmap);
        page = player.Show(Templates.Make("Gallery/Puzzle")).GetBelow<PuzzlePage>().First();
    }

    /// <summary>
    /// What 99 of 100 frames cost at most, the median of several runs, in milliseconds; and by how many bytes memory grew from
    /// the tenth puzzle to the hundredth.
    /// </summary>
    public static (double Frame, long Growth) Run()
    {
        using var benchmark = new TypingBenchmark();
        var runs = Enumerable.Range(0, Runs).Select(static _ => new List<double>()).ToArray();
        var early = 0L;
        for (var solved = 0; solved < Last; solved++)
        {
            if (solved == First)
                early = GC.GetTotalMemory(forceFullCollection: true);
            var run = solved / PuzzlesARun;
            benchmark.Solve(run < Runs ? runs[run] : null);
        }
        var growth = GC.GetTotalMemory(forceFullCollection: true) - early;
        return (Measure.Median([.. runs.Select(static run => run.Order().ElementAt(run.Count * 99 / 100))]), growth);
    }

    public void Dispose()
    {
        canvas.Dispose();
        bitmap.Dispose();
        player.Dispose();
    }

    /// <param name="times">Takes what each frame cost; without it few are drawn.</param>
    void Solve(List<double>? times)
    {
        player.PlayUntil(() => page.Board is not null);
        var board = page.Board!;
        while (!board.Puzzle.IsCorrect() || player.Stage.Root.Find("Next") is null)
        {
            if (frames % FramesALetter == 0 && NextLetter(board.Puzzle) is { } letter)
                player.Stage.Type(letter);
            var time = Measure.Time(Frame);
            times?.Add(time);
        }
        player.Play(3);
        player.Tap("Next");
        player.PlayUntil(() => page.Board != board);

        void Frame()
        {
            player.Step();
            if (times is not null || frames % Sparse == 0)
                player.Stage.Draw(canvas, new(0, 0, bitmap.Width, bitmap.Height));
            frames++;
        }
    }

    /// <summary>What a player types next who knows all answers; null when nothing is missing.</summary>
    public static string? NextLetter(Puzzle puzzle)
    {
        var clue = puzzle.CifraSelecionada is { Correto: false } selected
            ? selected
            : puzzle.Cifras.Find(static cifra => !cifra.Correto);
        return clue
            ?.Slots.Find(slot => !slot.Validado && (clue != puzzle.CifraSelecionada || slot == clue.SlotSelecionado))
            ?.LetraCorreta;
    }
}
