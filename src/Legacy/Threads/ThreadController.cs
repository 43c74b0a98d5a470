/*
 * Carries out work in the background, after a delay or on the main thread. Run wraps an action in
 * a ThreadManagerTask, lists it and starts it, and the task reports its end through FinalizeTask.
 * RunOnMainThread acts at once or queues the action and posts RunMainThreadActions to the stage.
 * The list is touched by several threads and needs tasksLock, while the queue is concurrent by
 * itself. Created has to run first, as it records the main thread and the stage.
 */
namespace Quorvel.Thread;

using System.Collections.Concurrent;
using System.Diagnostics;
using System.Threading;
using Quorvel.Logging;

/// <summary>Does the work of <see cref="ThreadPool"/>. It belongs on an element that outlives the screens.</summary>
public sealed class ThreadController : Component
{
    readonly Lock tasksLock = new();
    Stage stage = null!;

    /// <summary>What waits for the main thread, and who asked for it.</summary>
    public ConcurrentQueue<(Action Action, string Caller)> MainThreadActions { get; } = new();

    /// <summary>Work in the background that has not ended.</summary>
    public List<ThreadManagerTask> ThreadManagerTasks { get; } = [];

    public Thread MainThread { get; private set; } = null!;

    protected override void Created()
    {
        Element.Name = "ThreadManager.ThreadController";
        // Whichever thread creates the component counts as the main one from here on.
        MainThread = Thread.CurrentThread;
        stage = Stage;
    }

    protected override void Destroyed() => DestroyTasks();

    public bool IsMainThread() => Thread.CurrentThread == MainThread;

    public void Run(TimeSpan delay, Action action)
    {
        // Caller is read now, while the one who asks is still on the stack; the task's own thread
        // would not show it.
        var task = new ThreadManagerTask(action, delay, Caller());
        lock (tasksLock)
            ThreadManagerTasks.Add(task);
        // Started only once it is listed, so that a quick task finds itself there to be removed.
        task.Callback(this).Forget();
    }

    public void RunOnMainThread(TimeSpan delay, Action action)
    {
        // The delay passes in the background, and the action then comes back here with none: with
        // 2 seconds, a task waits that long and then queues the action.
        if (delay > TimeSpan.Zero)
            Run(delay, () => RunOnMainThread(TimeSpan.Zero, action));
        else if (IsMainThread())
            action();
        else
        {
            MainThreadActions.Enqueue((action, Caller()));
            // Each action brings a post, but one run empties the whole queue, so later posts may
            // find nothing left.
            stage.Post(RunMainThreadActions);
        }
    }

    public void FinalizeTask(ThreadManagerTask task)
    {
        lock (tasksLock)
            ThreadManagerTasks.Remove(task);
    }

    /// <summary>What has not begun yet never will.</summary>
    public void DestroyTasks()
    {
        lock (tasksLock)
        {
            // An action that is already running goes on to its end and then skips FinalizeTask,
            // because its flag is set.
            foreach (var task in ThreadManagerTasks)
                task.DestroyTask();
            ThreadManagerTasks.Clear();
        }
    }

    void RunMainThreadActions()
    {
        // Checked before each action, so one that destroys the component leaves the rest in the
        // queue.
        while (Exists && MainThreadActions.TryDequeue(out var next))
        {
            // Caught one by one, so that a failing action does not hold up those behind it.
            try
            {
                next.Action();
            }
            catch (Exception fault)
            {
                var method = next.Action.Method;
                this.E(
                    new InvalidOperationException(
                        $"Exceção na MainThread '{fault.GetType().FullName}' disparada pela Action '{method.Name}@"
                            + $"{method.DeclaringType}' com a seguinte stack: {next.Caller}",
                        fault
                    )
                );
            }
        }
    }

    /// <summary>The line of code outside of this namespace that asked.</summary>
    static string Caller()
    {
        // Goes outwards from whoever called this method. If a game class calls ThreadPool.Run, the
        // frames of ThreadController and ThreadPool are passed over and the game class is
        // returned.
        foreach (var frame in new StackTrace(1, true).GetFrames())
            if (frame.GetMethod()?.DeclaringType?.Namespace != typeof(ThreadController).Namespace)
                return frame.ToString().Trim();
        return "";
    }
}
