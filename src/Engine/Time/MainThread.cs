/*
 * Queues callbacks from any thread until Run executes them, which belongs on the thread that
 * constructed the object, since IsHere compares with that one. Post only enqueues and invokes
 * Wake. Send calls straight through on that thread and elsewhere blocks until a Run has reached
 * its callback.
 */
namespace Quorvel.Engine;

using System.Collections.Concurrent;

/// <summary>Brings work from other threads and the rest of async methods to the main thread, once a frame.</summary>
sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Task, object? State)> queue = new();
    readonly int thread = Environment.CurrentManagedThreadId;

    public Action? Wake { get; set; }

    public bool HasWork => !queue.IsEmpty;

    public bool IsHere => Environment.CurrentManagedThreadId == thread;

    public override void Post(SendOrPostCallback task, object? state)
    {
        queue.Enqueue((task, state));
        Wake?.Invoke();
    }

    public override void Send(SendOrPostCallback task, object? state)
    {
        if (IsHere)
        {
            task(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Post(
            _ =>
            {
                // The event is set even when the task throws, or the sender would wait for ever.
                // The exception goes on to Run, which logs it.
                try
                {
                    task(state);
                }
                finally
                {
                    done.Set();
                }
            },
            null
        );
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs what was queued before this call.</summary>
    public void Run()
    {
        // The count is read once, so what a callback posts meanwhile stays for the next call.
        for (var left = queue.Count; left > 0 && queue.TryDequeue(out var next); left--)
        {
            try
            {
                next.Task(next.State);
            }
            catch (Exception fault)
            {
                Log.Fault("a posted task", fault);
            }
        }
    }
}
