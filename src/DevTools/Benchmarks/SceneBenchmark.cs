/*
 * Sends the stage back and forth between two trial scenes and times each frame until the new scene
 * has settled. After each engine frame BareScreen draws three still pictures, which shows how much
 * the machine itself wavers. Every run of changes yields its 99th percentile, and the median run
 * is reported. A census and the memory in use, taken early and again at the end, show whether
 * changing scenes leaves anything behind.
 */
namespace Quorvel.Pelliwick.DevTools.Benchmarks;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.DevTools.Gallery;
using SkiaSharp;

/// <summary>
/// Travels between two screens and measures every frame on the way, in turns with a loop that only draws pictures.
/// </summary>
public static class SceneBenchmark
{
    const int Runs = 5,
        Changes = 20,
        SettledAfter = 10;

    public static string Run()
    {
        var (width, height) = ((int)Stage.CanvasWidth, (int)Stage.CanvasHeight);
        var view = new SKRectI(0, 0, width, height);
        var stage = new Stage(width, height);
        using var engineScreen = new SKBitmap(width, height);
        using var bareScreen = new SKBitmap(width, height);
        using var engineCanvas = new SKCanvas(engineScreen);
        using var bareCanvas = new SKCanvas(bareScreen);
        using var bare = new BareScreen([
            new("night-sky", new(0, 0, width, height)),
            new("home/7-meadow", new(0, 426, width, height)),
            new("zubo", new(170, 200, 470, 570)),
        ]);
        stage.Root.Add(TrialScenes.Start());
        var (engineTimes, bareTimes) = (new List<double>(), new List<double>());
        // Waits for the start scene; these frames go into the first run.
        Travel(null);

        var worst = new List<(double Engine, double Bare)>();
        var (settled, memory) = (default(Census), 0L);
        for (var change = 1; change <= Runs * Changes; change++)
        {
            // Even changes lead to the meadow. Changes 10 and 100 are both even, so the two
            // censuses see the same scene and can be compared.
            Travel(change % 2 == 0 ? new TrialScenes.MeadowData() : new TrialScenes.SeaData());
            if (change == SettledAfter)
                (settled, memory) = (stage.TakeCensus(), GC.GetTotalMemory(true));
            if (change % Changes > 0)
                continue;
            worst.Add((WorstOfHundred(engineTimes), WorstOfHundred(bareTimes)));
            engineTimes.Clear();
            bareTimes.Clear();
        }
        // The bare time comes from the same run as the engine's median.
        var (engine, alone) = worst.OrderBy(static run => run.Engine).ElementAt(Runs / 2);
        var (left, grown) = (stage.TakeCensus(), (GC.GetTotalMemory(true) - memory) / 1048576.0);
        return $"99 of 100 frames take under {engine:0.0} ms ({alone:0.0} ms in a bare loop); from the {SettledAfter}"
            + $"th to the {Runs * Changes}th change memory grew by {grown:0.0} MB, "
            + (left == settled ? "and nothing was left behind" : $"and {settled} became {left}");

        void Travel(GameManager.SceneData? to)
        {
            if (to is not null)
                GameManager.Instance.LoadScene(to);
            // Runs at least one frame before asking, then goes on until the scene is ready and the
            // preloader has closed.
            do
            {
                engineTimes.Add(
                    Measure.Time(() =>
                    {
                        stage.Frame(1 / 60.0);
                        stage.Draw(engineCanvas, view);
                    })
                );
                bareTimes.Add(Measure.Time(() => bare.Draw(bareCanvas, 0)));
            } while (SceneController.Current is not { Ready: true } || PreloaderController.Instance.IsOpen());
        }
    }

    /// <summary>
    /// Of 200 times this takes index 198, the second longest.
    /// </summary>
    static double WorstOfHundred(List<double> times) => times.Order().ElementAt(times.Count * 99 / 100);
}
