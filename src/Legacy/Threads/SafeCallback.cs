/*
 * Pairs a callback with the kind of thread it belongs to and takes it there when called. The
 * generic forms wrap their arguments in a closure and leave the choice of thread to the static
 * Call, so that the rule stands in one place. ThreadPool's SafeCallback methods make them and set
 * the flag from the current thread.
 */
namespace Quorvel.Thread;

/// <summary>A callback that comes on the kind of thread on which it was made: the main thread, or another one.</summary>
public sealed class SafeCallback(Action? callback, bool mainThread)
{
    public SafeCallback()
        : this(null, false) { }

    public Action? Callback { get; } = callback;

    /// <summary>
    /// False means any thread but the main one: a callback made on one background thread may run on
    /// another.
    /// </summary>
    public bool MainThread { get; } = mainThread;

    public void Call()
    {
        if (Callback is not null)
            Call(Callback, MainThread);
    }

    /// <summary>
    /// On the right kind of thread the callback has run before this returns, and its exceptions
    /// reach the caller; otherwise it is handed to ThreadPool.
    /// </summary>
    internal static void Call(Action callback, bool mainThread)
    {
        if (ThreadPool.IsMainThread() == mainThread)
            callback();
        else if (mainThread)
            ThreadPool.RunOnMainThread(callback);
        else
            ThreadPool.Run(callback);
    }
}

/// <summary>
/// The callback is required here; only the plain form accepts null and then does nothing.
/// </summary>
public sealed class SafeCallback<T>(Action<T> callback, bool mainThread)
{
    public Action<T> Callback { get; } = callback;
    public bool MainThread { get; } = mainThread;

    public void Call(T value) => SafeCallback.Call(() => Callback(value), MainThread);
}

public sealed class SafeCallback<T1, T2>(Action<T1, T2> callback, bool mainThread)
{
    public Action<T1, T2> Callback { get; } = callback;
    public bool MainThread { get; } = mainThread;

    public void Call(T1 first, T2 second) => SafeCallback.Call(() => Callback(first, second), MainThread);
}

public sealed class SafeCallback<T1, T2, T3>(Action<T1, T2, T3> callback, bool mainThread)
{
    public Action<T1, T2, T3> Callback { get; } = callback;
    public bool MainThread { get; } = mainThread;

    public void Call(T1 first, T2 second, T3 third) => SafeCallback.Call(() => Callback(first, second, third), MainThread);
}

public sealed class SafeCallback<T1, T2, T3, T4>(Action<T1, T2, T3, T4> callback, bool mainThread)
{
    public Action<T1, T2, T3, T4> Callback { get; } = callback;
    public bool MainThread { get; } = mainThread;

    public void Call(T1 first, T2 second, T3 third, T4 fourth) =>
        SafeCallback.Call(() => Callback(first, second, third, fourth), MainThread);
}
