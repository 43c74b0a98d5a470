/*
 * Drives a stage by hand through 22 rounds of two alternating scenes and times the update and the
 * drawing of each frame. A round lasts until the current scene is ready and the preloader has
 * closed, so it covers the whole change. The 60 slowest frames go to the console, and the summary
 * is returned.
 */
namespace Quorvel.Pelliwick.DevTools.Benchmarks;

using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.DevTools.Gallery;
using SkiaSharp;

/// <summary>Travels between two screens and measures every frame.</summary>
public static class SceneBenchmark
{
    const double FrameTime = 1 / 60.0;

    public static string Run()
    {
        var (width, height) = ((int)Stage.CanvasWidth, (int)Stage.CanvasHeight);
        var stage = new Stage(width, height);
        using var surface = new SKBitmap(width, height);
        using var canvas = new SKCanvas(surface);
        stage.Root.Add(TrialScenes.Start());
        var times = new List<(double, string)>();
        for (var change = 0; change < 22; change++)
        {
            // Rounds 0 and 1, the start and the first change, only warm up; the 20 rounds after
            // them count.
            if (change == 2) times.Clear();
            if (change > 0) GameManager.Instance.LoadScene(change % 2 == 0 ? new TrialScenes.MeadowData() : new TrialScenes.SeaData());
            var frame = 0;
            do
            {
                var t1 = Measure.Time(() => stage.Frame(FrameTime));
                var t2 = Measure.Time(() => stage.Draw(canvas, new(0, 0, width, height)));
                var time = t1 + t2;
                times.Add((time, $"{change} {frame} frame {t1:0.0} draw {t2:0.0}"));
                frame++;
                // Sleeps for what is left of 16.7 ms, or not at all after a slower frame.
                Thread.Sleep(Math.Max(0, (int)(FrameTime * 1000 - time)));
            }
            while (SceneController.Current is not { Ready: true } || Quorvel.Pelliwick.Controller.Loading.PreloaderController.Instance.IsOpen());
        }
        foreach (var (time, what) in times.OrderByDescending(t => t.Item1).Take(60)) Console.WriteLine($"{time:0.0} {what}");
        // Gives the count, the 99th percentile and the median: of 1000 sorted frames, those at
        // index 990 and 500. Each round draws at least one frame, so the list is never empty.
        return $"{times.Count} {times.Select(t=>t.Item1).Order().ElementAt(times.Count * 99 / 100):0.0} ms, median {times.Select(t=>t.Item1).Order().ElementAt(times.Count / 2):0.0}";
    }
}
