/*
 * Runs the loop with an event to sleep on in place of a window's queue, and draws into a bitmap in
 * memory. Show returns 0, so the loop times the frames itself.
 */
namespace Quorvel.Engine;

/// <summary>Plays a stage in real time without a window.</summary>
public sealed class Offscreen : Loop, IDisposable
{
    readonly AutoResetEvent wake = new(false);
    SKSurface? surface;

    public void Dispose()
    {
        surface?.Dispose();
        wake.Dispose();
    }

    protected override void Sleep(double seconds) => wake.WaitOne(TimeSpan.FromSeconds(seconds));

    /// <summary>
    /// Stays set until a Sleep consumes it, so a call that comes just before the wait is not lost.
    /// </summary>
    protected override void WakeUp() => wake.Set();

    protected override void TakeEvents(Stage stage) { }

    protected override double Show(Stage stage)
    {
        surface ??= SKSurface.Create(new SKImageInfo((int)stage.PixelSize.X, (int)stage.PixelSize.Y));
        stage.Draw(surface.Canvas, surface.Canvas.DeviceClipBounds);
        return 0;
    }

    protected override void Hide() { }
}
