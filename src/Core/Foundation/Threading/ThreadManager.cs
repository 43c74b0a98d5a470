/*
 * Carries actions from any thread to the main one through a concurrent queue. SetMainThread has to
 * come first, on the thread that is to be the main one, since it creates the queue. After that
 * ScheduleTask and RunOnMainThread fill the queue from any thread, and RunTasks empties it in the
 * order of arrival. RunTasks peeks and then dequeues in two steps, so only one thread may call it.
 */
namespace Quorvel.Pelliwick.Controller;

using System.Collections.Concurrent;
using Quorvel.Pelliwick.Logging;

public sealed record ThreadAction(Action Action, string Id);

/// <summary>Brings work from other threads to the main thread, which does it once a frame.</summary>
public static class ThreadManager
{
    static readonly Kept<Thread?> mainThread = new();
    static readonly Kept<ConcurrentQueue<ThreadAction>?> tasks = new();
    static readonly Kept<int> framesStuck = new();
    static readonly Kept<Action?> wake = new();

    public static Thread? MainThread => mainThread.Value;

    /// <summary>Null until <see cref="SetMainThread"/>.</summary>
    public static ConcurrentQueue<ThreadAction>? Tasks => tasks.Value;

    /// <summary>Frames in a row in which the first task could not be read.</summary>
    public static ref int FramesStuck => ref framesStuck.Value;

    /// <summary>Called for each queued task, on its thread, so that a sleeping loop makes its next frame.</summary>
    public static ref Action? Wake => ref wake.Value;

    /// <summary>
    /// Each call makes a new queue, and tasks still waiting in the old one are no longer run.
    /// </summary>
    public static void SetMainThread()
    {
        mainThread.Value = Thread.CurrentThread;
        tasks.Value = new();
    }

    public static bool IsMainThread() => Thread.CurrentThread == MainThread;

    /// <summary>
    /// On the main thread the action runs before this returns, ahead of anything queued. From
    /// another thread it returns at once, with the action still to come.
    /// </summary>
    public static void RunOnMainThread(string id, Action action)
    {
        if (!IsMainThread())
        {
            ScheduleTask(id, action);
            return;
        }
        CrashReports.Breadcrumb($"[ThreadManager] Running task '{id}' immediately on main thread.");
        action();
    }

    public static void ScheduleTask(string id, Action action)
    {
        // The task goes in before the wake-up, so that the woken loop finds it.
        Tasks!.Enqueue(new(action, id));
        Wake?.Invoke();
    }

    /// <summary>Runs what was queued before this call. A task that fails ends it; the others wait for the next frame.</summary>
    public static void RunTasks()
    {
        if (Tasks is not { IsEmpty: false } tasks)
            return;
        // The count is fixed here, so tasks queued by running tasks wait for the next call. With
        // three queued, of which the first adds another, three run and one stays; a task that
        // queues itself again cannot hold the frame.
        var count = tasks.Count;
        CrashReports.Breadcrumb($"[ThreadManager] Will run {count} tasks");
        for (var i = 0; i < count; i++)
        {
            if (!tasks.TryPeek(out var task))
            {
                CrashReports.Breadcrumb($"[ThreadManager] Running task {i} on queue, task.Count {tasks.Count}. Peek failed.");
                CrashReports.NonFatal("threadmanager_peek_false", "peek failed");
                return;
            }
            CrashReports.Breadcrumb($"[ThreadManager] Running task {i} on queue, task.Count {tasks.Count}. Peek was succesful.");
            // A null entry is left at the head, so everything behind it waits while the later
            // frames look at it again.
            if (task is null)
            {
                TellStuck();
                return;
            }
            if (FramesStuck != 0)
            {
                CrashReports.Breadcrumb($"[ThreadManager] Was stuck on task '{task.Id}' for {FramesStuck} frames.");
                CrashReports.NonFatal("threadmanager_null_task_recover", "Task no longer null.");
                FramesStuck = 0;
            }
            // Taken off before it runs, so a task that throws is not run again in the next frame.
            if (!tasks.TryDequeue(out _))
            {
                CrashReports.Breadcrumb($"[ThreadManager] Running task '{task.Id}' on main thread. Dequeue failed.");
                CrashReports.NonFatal("threadmanager_dequeue_false", "dequeue failed");
                return;
            }
            CrashReports.Breadcrumb($"[ThreadManager] Running task '{task.Id}' on main thread. Dequeue succeded.");
            task.Action();
        }
        CrashReports.Breadcrumb($"[ThreadManager] finished running {count} tasks");
    }

    static void TellStuck()
    {
        if (FramesStuck == 0)
        {
            CrashReports.Breadcrumb("[ThreadManager] Task null for the first frame.");
            CrashReports.NonFatal("threadmanager_null_task_first", "Task is null.");
        }
        else
        {
            CrashReports.Breadcrumb($"[ThreadManager] Is still stuck on task for {FramesStuck} frames.");
            CrashReports.NonFatal("threadmanager_null_task_still", "Task is still null.");
        }
        // Raised after the report, so the second frame in a row reports one frame stuck. RunTasks
        // sets it back to 0 once the head can be read.
        FramesStuck++;
    }
}
