namespace Quorvel.Pelliwick.Util.Scroll;

/// <summary>Lets the scroll view of its element run on for a while, and then stops it soon.</summary>
public sealed class SmoothScrollHelper : Component
{
    const float LastBrake = 100;

    Routine? cutoff,
        stop;
    float originalDecelerationRate;

    /// <summary>Seconds until it brakes.</summary>
    public float CutoffDelay { get; init; } = 1.7f;

    /// <summary>Seconds from then until it nearly stands.</summary>
    public float StopDelay { get; init; } = 0.6f;

    public float CutoffDecelerationRate { get; init; } = 0.2f;

    protected override void Started()
    {
        var scroll = Get<ScrollView>()!;
        originalDecelerationRate = scroll.DecelerationRate;
        scroll.DragBegan += () =>
        {
            scroll.DecelerationRate = originalDecelerationRate;
            cutoff?.Stop();
            stop?.Stop();
        };
        scroll.DragEnded += () =>
        {
            cutoff = this.RunDelayed(CutoffDelay, () => scroll.DecelerationRate = CutoffDecelerationRate);
            stop = this.RunDelayed(CutoffDelay + StopDelay, () => scroll.DecelerationRate /= LastBrake);
        };
    }
}
