namespace Quorvel.Engine;

/// <summary>What a routine waits for.</summary>
public readonly struct Wait
{
    internal enum Kind
    {
        Frame,
        FrameEnd,
        Seconds,
        RealSeconds,
        Until,
        Routine,
        Task,
    }

    internal readonly Kind Of;
    internal readonly double Amount;
    internal readonly object? Thing;

    Wait(Kind kind, double amount = 0, object? thing = null) => (Of, Amount, Thing) = (kind, amount, thing);

    /// <summary>The next frame.</summary>
    public static readonly Wait Frame = new(Kind.Frame);

    /// <summary>The end of this frame, when the layout is settled.</summary>
    public static readonly Wait FrameEnd = new(Kind.FrameEnd);

    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(double seconds) => new(Kind.Seconds, seconds);

    /// <summary>Seconds of real time, whatever the speed of the game.</summary>
    public static Wait RealSeconds(double seconds) => new(Kind.RealSeconds, seconds);

    /// <summary>Until the condition holds; it is asked once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Until, 0, condition);

    /// <summary>Until the other routine has ended or was stopped.</summary>
    public static Wait For(Routine routine) => new(Kind.Routine, 0, routine);

    /// <summary>Until the task has ended, well or not.</summary>
    public static Wait For(Task task) => new(Kind.Task, 0, task);
}
