/*
 * Runs a real loop without a window against the wall clock, to check when it sleeps, wakes and
 * ends. Tests leave Run through Close, called before it or from work inside it, and then judge by
 * the stopwatch, which starts when the test instance is built. The bounds are wide because real
 * timers are late on a busy machine.
 */
namespace Quorvel.Engine.Tests;

using System.Diagnostics;

public sealed class LoopTests : IDisposable
{
    readonly Offscreen loop = new();
    readonly Stage stage = new(64, 114);
    readonly Stopwatch watch = Stopwatch.StartNew();

    public void Dispose() => loop.Dispose();

    sealed class Sleeper(Func<Component, IEnumerator<Wait>> steps) : Component
    {
        protected override void Started() => Run(steps(this));
    }

    [Fact]
    public void It_sleeps_while_nothing_happens_and_wakes_on_time_or_when_called()
    {
        var woken = 0.0;
        stage.Root.Add(new Sleeper(Steps));
        // Posts from another thread while the loop sleeps. An upper bound of 0.95 shows that the
        // post itself woke it, not the routine that is due after 1 second.
        Task.Delay(200).ContinueWith(_ => stage.Post(() => woken = watch.Elapsed.TotalSeconds));
        loop.Run(stage);
        Assert.InRange(woken, 0.19, 0.95);
        Assert.InRange(watch.Elapsed.TotalSeconds, 0.99, 5);
        // A loop that drew without pause would count far more than 10 frames in a second.
        Assert.InRange(stage.FrameNumber, 3, 10);

        IEnumerator<Wait> Steps(Component on)
        {
            yield return Wait.Seconds(1);
            loop.Close();
        }
    }

    [Fact]
    public void The_end_waits_for_last_work_but_not_for_ever()
    {
        var sent = false;
        // The listener added after this one must still be called.
        stage.Quitting += static () => throw new InvalidOperationException("an earlier listener fails");
        stage.Quitting += () => stage.FinishBeforeEnd(Send());
        loop.Close();
        loop.Run(stage);
        Assert.True(sent);

        watch.Restart();
        // This task has no end, so Run can only return by giving up; the lower bound shows that it
        // did wait first.
        stage.FinishBeforeEnd(new TaskCompletionSource().Task);
        loop.Close();
        loop.Run(stage);
        Assert.InRange(watch.Elapsed.TotalSeconds, 1.9, 10);

        async Task Send()
        {
            await Task.Delay(100);
            sent = true;
        }
    }

    [Fact]
    public void A_minimised_game_ends_its_last_work_as_fast_as_any_other()
    {
        var steps = 0;
        stage.Quitting += () => stage.FinishBeforeEnd(Work());
        stage.Post(() =>
        {
            stage.SetPaused(true);
            loop.Close();
        });
        loop.Run(stage);
        Assert.Equal(10, steps);

        async Task Work()
        {
            // Work needs ten separate turns, so it would be cut off if a paused loop took them
            // slowly.
            for (; steps < 10; steps++)
                await Task.Yield();
        }
    }

    [Fact]
    public void It_can_be_closed_in_the_middle_of_a_load()
    {
        stage.Post(async () =>
        {
            loop.Close();
            await new TaskCompletionSource().Task;
        });
        loop.Run(stage);
        // The bound lies below the shortest wait for last work in the test above, so the load that
        // hangs was not waited for.
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 1.9);
    }
}
