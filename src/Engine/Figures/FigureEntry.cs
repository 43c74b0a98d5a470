namespace Quorvel.Engine;

/// <summary>One playing or queued animation of a figure.</summary>
public sealed class FigureEntry
{
    internal readonly Motion Motion;
    internal float Time,
        Delay;

    internal FigureEntry(Motion motion, bool loop) => (Motion, Loop) = (motion, loop);

    public string Name => Motion.Name;

    public bool Loop { get; }

    public float Length => Motion.Length;

    /// <summary>Has reached its end at least once.</summary>
    public bool IsComplete { get; internal set; }

    /// <summary>Raised at its end, and at the end of each round of a loop.</summary>
    public event Action? Completed;

    internal void Complete()
    {
        IsComplete = true;
        Completed?.Invoke();
    }
}
