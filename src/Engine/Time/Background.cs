namespace Quorvel.Engine;

/// <summary>Work on other threads whose end the game waits for.</summary>
public static class Background
{
    static readonly List<Task> Open = [];

    public static Task<T> Run<T>(Func<T> work) => Run(() => Task.FromResult(work()));

    public static Task<T> Run<T>(Func<Task<T>> work)
    {
        // A test runner has put its own context in place, and waits for ever for what is awaited there when its test has ended.
        Stage.Current?.KeepThread();
        // Who awaits the result is told of it before the work counts as ended.
        var result = new TaskCompletionSource<T>();
        var running = Task.Run(async () =>
        {
            try
            {
                result.SetResult(await work());
            }
            catch (Exception fault)
            {
                result.SetException(fault);
            }
        });
        lock (Open)
        {
            Open.RemoveAll(static task => task.IsCompleted);
            Open.Add(running);
        }
        return result.Task;
    }

    /// <summary>
    /// Lets work go on that nobody awaits; when it fails the log tells of it. To be used where <c>async void</c> would be.
    /// </summary>
    public static void Forget(this Task work) =>
        work.ContinueWith(
            static failed => Log.Fault("work in the background", failed.Exception!.InnerException!),
            TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously
        );

    /// <summary>Ends with the last piece of work that is under way now.</summary>
    public static Task WhenDone()
    {
        lock (Open)
            return Task.WhenAll(Open);
    }

    /// <summary>Lets all of it end, so that the clock of a test does not run ahead.</summary>
    internal static void Finish() => WhenDone().Wait();
}
