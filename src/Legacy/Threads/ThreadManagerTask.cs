namespace Quorvel.Thread;

using Quorvel.Logging;

/// <summary>An action on its way to another thread.</summary>
public sealed class ThreadManagerTask(Action action, TimeSpan delay, string stackTraceEntry)
{
    volatile bool destroyed;

    public Action Action { get; } = action;

    public TimeSpan Delay { get; } = delay;

    /// <summary>Where in the code it was asked for.</summary>
    public string StackTraceEntry { get; } = stackTraceEntry;

    public bool Destroyed => destroyed;

    public void DestroyTask() => destroyed = true;

    public async Task Callback(ThreadController controller)
    {
        // Not in the background work: its end is awaited before the clock of a test goes on.
        if (Delay > TimeSpan.Zero)
            await Task.Delay(Delay).ConfigureAwait(false);
        if (Destroyed)
            return;
        await Background
            .Run(() =>
            {
                Perform();
                if (!Destroyed)
                    controller.FinalizeTask(this);
                return true;
            })
            .ConfigureAwait(false);
    }

    void Perform()
    {
        try
        {
            Action();
        }
        catch (Exception fault)
        {
            this.E(
                new InvalidOperationException(
                    $"Exceção '{fault.GetType().FullName}' disparada pela seguinte stack:\n{StackTraceEntry}",
                    fault
                )
            );
        }
    }
}
