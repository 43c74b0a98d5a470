/*
 * Measures how smoothly the map scrolls, with a server and a game of its own in a temporary
 * folder. Run starts both, waits until the map is ready and the preloader closed, and takes the
 * median over several calls of Drag. Drag moves one pointer through the stage and times each
 * frame; its runs share that stage, one after the other.
 */
namespace Quorvel.Pelliwick.Desktop;

using System.Diagnostics;
using System.Numerics;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.DevTools;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Util;
using SkiaSharp;

/// <summary>Drags the map of the first world from end to end and back, as the whole game shows it.</summary>
static class MapBenchmark
{
    const int Sweeps = 8,
        FramesASweep = 90;
    const float Step = 7;

    /// <summary>What 99 of 100 frames cost at most, in milliseconds: the median of several runs.</summary>
    public static double Run()
    {
        var data = Directory.CreateTempSubdirectory("pelliwick").FullName;
        var server = GameServer.Start(data).Result;
        Device.Setup(tablet: false, Stage.CanvasWidth, Stage.CanvasHeight);
        using var player = new Player((int)Stage.CanvasWidth, (int)Stage.CanvasHeight);
        try
        {
            Shortcut.To("Map");
            player.Show(
                new Element("Game", Place.Fill)
                {
                    new GameManager { Services = new GameServices(new(data), server.Address, "en"), FirstScene = "Launch" },
                }
            );
            player.PlayUntil(static () =>
                SceneController.Current is MapSceneController { Ready: true } && !PreloaderController.Instance.IsOpen()
            );
            player.Play(2);
            return Benchmarks.Median(() => Drag(player.Stage));
        }
        finally
        {
            // The server has to stop before the folder that it works in goes.
            server.DisposeAsync().AsTask().Wait();
            Directory.Delete(data, recursive: true);
        }
    }

    static double Drag(Stage stage)
    {
        var (width, height) = ((int)Stage.CanvasWidth, (int)Stage.CanvasHeight);
        using var screen = new SKBitmap(width, height);
        using var canvas = new SKCanvas(screen);
        var times = new List<double>();
        for (var sweep = 0; sweep < Sweeps; sweep++)
        {
            // Two sweeps go left, then two right: sweeps 0, 1, 4 and 5 move by -7 a frame, the
            // others by 7, which makes 630 over 90 frames.
            var way = sweep % 4 < 2 ? -Step : Step;
            var at = new Vector2(way < 0 ? width - 4 : 4, 420);
            stage.Pointers.Down(0, at);
            for (var frame = 0; frame < FramesASweep; frame++)
            {
                at.X += way;
                stage.Pointers.Move(0, at);
                // The clock starts after the pointer has moved, so only the frame and its drawing
                // count.
                var start = Stopwatch.GetTimestamp();
                stage.Frame(1 / 60.0);
                stage.Draw(canvas, new(0, 0, width, height));
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            stage.Pointers.Up(0, at);
        }
        // Of 8 * 90 = 720 sorted times this is number 712 counted from 0, with 7 after it.
        return times.Order().ElementAt(times.Count * 99 / 100);
    }
}
