namespace Quorvel.Engine;

/// <summary>Work on other threads whose end the game waits for.</summary>
public static class Background
{
    public static Task<T> Run<T>(Func<T> work) => Run(() => Task.FromResult(work()));

    public static Task<T> Run<T>(Func<Task<T>> work)
    {
        // A test runner has put its own context in place, and waits for ever for what is awaited there when its test has ended.
        var stage = Stage.Current;
        stage?.KeepThread();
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
        if (stage is not null)
            lock (stage.Work)
            {
                stage.Work.RemoveAll(static task => task.IsCompleted);
                stage.Work.Add(running);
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

    /// <summary>Ends with the last piece of work that is under way now for this stage.</summary>
    public static Task WhenDone(Stage stage)
    {
        lock (stage.Work)
            return Task.WhenAll(stage.Work);
    }
}
