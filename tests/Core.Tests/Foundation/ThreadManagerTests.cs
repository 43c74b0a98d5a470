/*
 * Checks the queue that brings work to the main thread. ScheduleTask adds a task, RunTasks plays
 * one frame by running what is queued, and RunOnMainThread runs at once if it is already on the
 * main thread. The tests call RunTasks themselves, and the constructor gathers breadcrumbs and
 * reports in two lists for them to look at.
 */
namespace Quorvel.Pelliwick.Tests.Foundation;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Logging;

public sealed class ThreadManagerTests
{
    readonly List<string> said = [];
    readonly List<string> reports = [];

    public ThreadManagerTests()
    {
        // Makes the test's own thread the main one, so that RunOnMainThread has something to
        // compare with.
        ThreadManager.SetMainThread();
        CrashReports.BreadcrumbHandler = said.Add;
        CrashReports.NonFatalHandler = (name, _) => reports.Add(name);
    }

    [Fact]
    public void A_frame_runs_what_was_queued_before_it()
    {
        ThreadManager.RunTasks();
        Assert.Empty(said);

        var ran = new List<int>();
        for (var i = 0; i < 5; i++)
        {
            // A loop variable is shared by all closures; without this copy each task would add 5.
            var number = i;
            ThreadManager.ScheduleTask("test", () =>
            {
                // Task 2 queues another while the frame runs. That one waits for the next frame,
                // so work that queues more work cannot keep a frame from ending.
                ran.Add(number);
                if (number == 2)
                    ThreadManager.ScheduleTask("later", () => ran.Add(9));
            });
        }
        Assert.Empty(ran);
        ThreadManager.RunTasks();
        Assert.Equal([0, 1, 2, 3, 4], ran);
        ThreadManager.RunTasks();
        Assert.Equal([0, 1, 2, 3, 4, 9], ran);
    }

    [Fact]
    public void Only_another_thread_has_to_wait_for_the_next_frame()
    {
        var ran = 0;
        ThreadManager.RunOnMainThread("test", () => ran++);
        Assert.Equal(1, ran);

        var other = new Thread(() => ThreadManager.RunOnMainThread("test", () => ran++));
        other.Start();
        // Once the thread has ended, an unchanged count proves that the action was queued and not
        // run there.
        other.Join();
        Assert.Equal(1, ran);
        ThreadManager.RunTasks();
        Assert.Equal(2, ran);
    }

    [Fact]
    public void A_failed_task_is_not_tried_again_and_the_next_runs_a_frame_later()
    {
        var ran = 0;
        ThreadManager.ScheduleTask("bad", () => throw new InvalidOperationException());
        ThreadManager.ScheduleTask("good", () => ran++);
        // The exception leaves RunTasks and ends the frame. The bad task is already off the queue,
        // the good one still on it.
        Assert.Throws<InvalidOperationException>(ThreadManager.RunTasks);
        Assert.Equal(0, ran);
        ThreadManager.RunTasks();
        Assert.Equal(1, ran);
    }

    [Fact]
    public void An_unreadable_task_holds_the_queue_until_it_can_be_read()
    {
        var tasks = ThreadManager.Tasks!;
        // A null entry is neither run nor removed, and each frame that meets it adds one to
        // FramesStuck.
        tasks.Enqueue(null!);
        for (var frame = 0; frame < 3; frame++)
            ThreadManager.RunTasks();
        Assert.Equal(3, ThreadManager.FramesStuck);

        // Taking the null out by hand is not enough: the count goes back to 0 only when a frame
        // has read a real task.
        tasks.TryDequeue(out _);
        ThreadManager.ScheduleTask("test", () => { });
        ThreadManager.RunTasks();
        Assert.Equal(0, ThreadManager.FramesStuck);
        // Three stuck frames give one "first" and two "still"; the recovery is reported once.
        Assert.Equal(
            [
                "threadmanager_null_task_first",
                "threadmanager_null_task_still",
                "threadmanager_null_task_still",
                "threadmanager_null_task_recover",
            ],
            reports
        );
        // The task named here is the one that ended the wait, not the unreadable one, which has no
        // name.
        Assert.Contains("[ThreadManager] Was stuck on task 'test' for 3 frames.", said);
    }
}
