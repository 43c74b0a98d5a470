/*
 * Chains an optional delay, an optional routine and an optional callback, in that order, as a
 * routine of the ThreadController. ThreadPool makes the waiters and starts them on the main
 * thread.
 */
namespace Quorvel.Thread;

/// <summary>Calls back when a time or a routine is over.</summary>
public sealed class RoutineWaiter(IEnumerator<Wait>? routine, ThreadController threadController, SafeCallback? callback = null)
{
    public RoutineWaiter(ThreadController threadController, SafeCallback callback)
        : this(null, threadController, callback) { }

    public ThreadController ThreadController { get; } = threadController;

    public IEnumerator<Wait>? Routine { get; } = routine;

    public SafeCallback? Callback { get; } = callback;

    public IEnumerator<Wait> Run(TimeSpan delay)
    {
        if (delay > TimeSpan.Zero)
            yield return Wait.Seconds(delay.TotalSeconds);
        // The rest runs as a routine of its own, and this one lasts until it ends.
        yield return Wait.For(ThreadController.Run(Run()));
    }

    public IEnumerator<Wait> Run()
    {
        if (Routine is not null)
            yield return Wait.For(ThreadController.Run(Routine));
        Callback?.Call();
    }
}
