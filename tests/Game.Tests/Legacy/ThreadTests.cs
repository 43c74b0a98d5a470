/*
 * Checks how ThreadPool moves work between the main thread and workers, using a fresh ThreadStage
 * for each test. The test's own thread acts as the main one: work queued for it runs only while
 * the test steps or plays the player. On runs an action either right here or on a separate thread.
 */
namespace Quorvel.Pelliwick.Tests.Legacy;

using Quorvel.Thread;

public sealed class ThreadTests : IDisposable
{
    readonly ThreadStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The callback runs at once only when the making and calling threads are of the same kind, so
    /// the third value equals (first == second).
    /// </summary>
    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    public void A_callback_comes_on_the_kind_of_thread_that_made_it(bool madeOnMain, bool calledOnMain, bool atOnce)
    {
        bool? ranOnMain = null;
        SafeCallback<int> callback = null!;
        On(madeOnMain, () => callback = ThreadPool.SafeCallback<int>(_ => ranOnMain = ThreadPool.IsMainThread()));
        On(calledOnMain, () =>
        {
            // When made on main and called from a worker, the callback must still be waiting here,
            // because On keeps the main thread blocked.
            callback.Call(1);
            // Another worker may be quicker than this line.
            if (atOnce || madeOnMain)
                Assert.Equal(atOnce, ranOnMain is not null);
        });
        stage.Player.PlayUntil(() => ranOnMain is not null);
        Assert.Equal(madeOnMain, ranOnMain);
    }

    [Fact]
    public void One_that_fails_is_told_of_with_its_caller_and_holds_up_nobody()
    {
        var done = new List<string>();
        ThreadPool.Run(static () => throw new FormatException("behind"));
        On(false, () =>
        {
            ThreadPool.RunOnMainThread(static () => throw new FormatException("in front"));
            ThreadPool.RunOnMainThread(() =>
            {
                done.Add("next");
                // Main waits here for a worker that queues more main work, so queuing must not
                // wait for the callback now running. The single Step must also pick up this late
                // entry.
                On(false, () => ThreadPool.RunOnMainThread(() => done.Add("in the same frame")));
            });
        });
        stage.Player.Step();
        Assert.Equal(["next", "in the same frame"], done);
        // Faults arrive wrapped: the thrown exception is the inner one, and the outer message
        // names the method that queued the work.
        Assert.Equal(["behind", "in front"], stage.Faults.ConvertAll(static fault => fault!.InnerException!.Message));
        Assert.All(stage.Faults, static fault =>
            Assert.Contains(nameof(One_that_fails_is_told_of_with_its_caller_and_holds_up_nobody), fault!.Message)
        );
        Assert.Empty(stage.Controller.ThreadManagerTasks);
    }

    [Fact]
    public void What_waits_when_its_controller_goes_never_runs()
    {
        var ran = new List<string>();
        ThreadPool.Run(TimeSpan.FromSeconds(0.2), () => ran.Add("dropped"));
        var next = new ThreadController();
        stage.Player.Show(new Element("Next") { next });
        ThreadPool.Init(next);
        stage.Player.Step();
        ThreadPool.RunOnMainThread(TimeSpan.FromSeconds(0.2), () => ran.Add($"kept, on main: {ThreadPool.IsMainThread()}"));
        // Real time, longer than both 0.2 second delays, so the dropped action would have had its
        // chance to run.
        Task.Delay(600).Wait();
        stage.Player.Step(3);
        Assert.Equal(["kept, on main: True"], ran);
    }

    [Fact]
    public void Times_and_routines_go_by_the_clock_of_the_game()
    {
        var heard = new List<string>();
        // A zero delay and a null routine both call back before the call returns, with no frame
        // played.
        ThreadPool.RunOnGameTime(TimeSpan.Zero, () => heard.Add("at once"));
        ThreadPool.WaitRoutine(null, () => heard.Add("nothing to wait for"));
        Assert.Equal(["at once", "nothing to wait for"], heard);

        ThreadPool.RunOnGameTime(TimeSpan.FromSeconds(2), () => heard.Add("two seconds"));
        On(false, () =>
            ThreadPool.WaitRoutine(OneSecond(), () => heard.Add($"after the routine, on main: {ThreadPool.IsMainThread()}"))
        );
        // Played time adds up to 0.9, 1.2 and 2.2 seconds, so the checks fall just before the one
        // second routine ends, just after it, and after the two second timer.
        stage.Player.Play(0.9);
        Assert.Equal(2, heard.Count);
        stage.Player.Play(0.3);
        Assert.Equal("after the routine, on main: False", heard[^1]);
        stage.Player.Play(1);
        Assert.Equal("two seconds", heard[^1]);

        static IEnumerator<Wait> OneSecond()
        {
            yield return Wait.Seconds(1);
        }
    }

    static void On(bool main, Action action)
    {
        // The worker's failed assertions come back through Wait. LongRunning asks for a thread of
        // its own instead of occupying a pooled one.
        if (main)
            action();
        else
            Task.Factory.StartNew(action, TaskCreationOptions.LongRunning).Wait();
    }
}
