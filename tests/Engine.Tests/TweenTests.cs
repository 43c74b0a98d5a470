/*
 * Checks how tweens, sequences and an animator change an element as time goes by. Time moves when
 * a test calls player.Play with a number of seconds, so a value can be read in the middle of a
 * move. A tween or sequence starts by being made, with no call to start it, unless it is handed to
 * a sequence or an animator. xUnit makes a new instance for each test, so player and thing begin
 * afresh.
 */
namespace Quorvel.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    readonly Player player = new();
    readonly Element thing;

    public TweenTests() => thing = player.Show(new Element("thing", Place.Centre(10, 10)));

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_sequence_runs_steps_at_their_times_and_calls_in_order()
    {
        var told = new List<string>();
        var sequence = new Sequence()
            .Append(thing.MoveXTo(100, 1).With(Ease.Linear).Then(() => told.Add("moved")))
            .Join(thing.ScaleTo(2, 0.5))
            .Call(() => told.Add("call"))
            .Wait(0.5)
            .Append(thing.MoveXTo(0, 1).With(Ease.Linear))
            .CallAt(0.25, () => told.Add("early"))
            .Then(() => told.Add("end"));
        // The move takes 1 s, the joined scaling runs beside it, the wait adds 0.5 s and the
        // second move 1 s. Call and CallAt add nothing.
        Assert.Equal(2.5, sequence.Duration);

        player.Play(0.5);
        Assert.InRange(thing.X, 49, 51);
        Assert.Equal(new Vector2(2), thing.Scale);
        player.Play(0.75);
        // 1.25 s have gone by, which lies in the wait between 1 and 1.5 s, so X rests at the first
        // target.
        Assert.Equal(100, thing.X);
        player.Play(2);
        Assert.Equal((0, false), (thing.X, sequence.Alive));
        // "early" was added near the end but is told first, because CallAt goes by time. "moved"
        // and "call" both fall at 1 s and keep the order they were added in.
        Assert.Equal(["early", "moved", "call", "end"], told);
    }

    [Fact]
    public void Killing_leaves_things_where_they_stand_and_completing_brings_them_to_the_end()
    {
        var told = new List<string>();
        // The target is worked out when Make is called, so X has to be put back to 0 before each
        // later use for it to end at 100.
        Sequence Make() =>
            new Sequence()
                .Append(thing.MoveXTo(thing.X + 100, 1).With(Ease.Linear))
                .CallAt(0.8, () => told.Add("inner"))
                .Then(() => told.Add("end"));

        var killed = Make();
        player.Play(0.5);
        killed.Kill();
        player.Play(1);
        Assert.InRange(thing.X, 49, 51);
        Assert.Empty(told);

        thing.X = 0;
        Make();
        player.Stage.Tweens.CompleteAll();
        Assert.Equal(100, thing.X);
        // CompleteAll runs the closing callback but passes over the call at 0.8 s. Complete with
        // callbacks: true, below, runs both.
        Assert.Equal(["end"], told);

        thing.X = 0;
        Make().Complete(callbacks: true);
        Assert.Equal(["end", "inner", "end"], told);
    }

    /// <summary>
    /// One round takes 1 s. After 1.5 s Restart is half way again at 50 and Increment has gone on
    /// to 100 + 50 = 150, while BackAndForth after 1.25 s is a quarter of the way back, at 75.
    /// </summary>
    [Theory]
    [InlineData(LoopKind.Restart, 0.5, 1.5, 50, 50)]
    [InlineData(LoopKind.BackAndForth, 0.75, 1.25, 75, 75)]
    [InlineData(LoopKind.Increment, 0.5, 1.5, 50, 150)]
    public void Loops_restart_turn_round_or_go_on(LoopKind kind, double first, double second, float atFirst, float atSecond)
    {
        thing.MoveXTo(100, 1).With(Ease.Linear).Forever(kind);
        player.Play(first);
        Assert.InRange(thing.X, atFirst - 2, atFirst + 2);
        player.Play(second - first);
        Assert.InRange(thing.X, atSecond - 2, atSecond + 2);
    }

    [Fact]
    public void A_sequence_restarts_from_the_values_it_began_with()
    {
        var calls = 0;
        new Sequence()
            .Append(thing.MoveXTo(100, 0.5).With(Ease.Linear))
            .Append(thing.MoveYTo(50, 0.5).With(Ease.Linear))
            .CallAt(0.1, () => calls++)
            .Times(3);
        player.Play(1.25);
        // A round takes 1 s, so this is 0.25 s into the second: X is half way again, and Y is back
        // at 0 although the first round took it to 50.
        Assert.InRange(thing.X, 47, 53);
        Assert.Equal(0, thing.Y);
        player.Play(2);
        Assert.Equal((100, 50, 3), (thing.X, thing.Y, calls));
    }

    [Fact]
    public void The_later_made_tween_of_one_value_wins_and_a_step_of_a_gone_element_is_skipped()
    {
        thing.MoveXTo(100, 1);
        thing.MoveXTo(-100, 1);
        var gone = player.Show(new Element("gone"));
        var after = false;
        new Sequence().Append(gone.MoveXTo(5, 0.5)).Append(thing.MoveYTo(7, 0.2)).Then(() => after = true);
        gone.Destroy();
        // Long enough for the 1 s move and for the sequence's 0.7 s, whether or not the skipped
        // step still takes up its time.
        player.Play(1.1);
        Assert.Equal((-100, 7, true), (thing.X, thing.Y, after));
    }

    [Fact]
    public void A_kept_tween_plays_back_from_where_it_is()
    {
        var tween = thing.MoveXTo(100, 1).With(Ease.Linear).Keep();
        player.Play(0.5);
        tween.PlayBackwards();
        player.Play(0.25);
        Assert.InRange(thing.X, 20, 30);
        player.Play(1);
        // X has run back from 25 to 0 and the tween is still alive there thanks to Keep, so it can
        // be played forwards again.
        Assert.Equal((0, true), (thing.X, tween.Alive));
        tween.Play();
        player.Play(1.1);
        Assert.Equal(100, thing.X);
    }

    [Fact]
    public void An_animator_plays_one_clip_at_a_time_from_where_things_stand_and_tells_which_it_left()
    {
        var left = new List<string>();
        var animator = new Animator(
            new Sequence().Append(thing.MoveXTo(100, 1).With(Ease.Linear)).Call(() => left.Add("landed")).Named("jump"),
            thing.MoveXTo(0, 0.5).With(Ease.Linear).Named("vanish")
        );
        animator.Left += left.Add;
        thing.Add(animator);
        player.Play(1);
        // Nothing moves until a clip is asked for by name.
        Assert.Equal((0, 0.5), (thing.X, animator.Clips[1].Duration));

        animator.Play("jump");
        player.Play(0.5);
        animator.Play("vanish");
        player.Play(0.25);
        Assert.InRange(thing.X, 23, 27);
        animator.Play("jump");
        player.Play(0.5);
        // The clip starts from where the last one left X, at about 25, and still takes its full
        // second: 25 + 75 / 2 = 62.5.
        Assert.InRange(thing.X, 60, 65);
        player.Play(1);
        // The interrupted jump never reached its "landed" call. The one played to its end makes
        // that call before Left is raised.
        Assert.Equal(["jump", "vanish", "landed", "jump"], left);
        Assert.Null(animator.Now);
        player.Picture().Dispose();
        Assert.Equal(double.PositiveInfinity, player.Stage.SecondsToSleep());
    }

    [Fact]
    public void Eases_begin_at_0_and_end_at_1()
    {
        // Goes through the public fields by reflection, so a new ease is checked without a change
        // here. Such a field must be static and hold an Ease, or the loop throws.
        foreach (var field in typeof(Ease).GetFields())
        {
            var ease = (Ease)field.GetValue(null)!;
            Assert.True(Math.Abs(ease.At(0)) < 0.001 && Math.Abs(ease.At(1) - 1) < 0.001, field.Name);
        }
        Assert.True(Ease.OutBack.At(0.7f) > 1);
        // An Ease that was never set still bends the way: 1 - 0.5 * 0.5 = 0.75 at half time, where
        // a linear one would give 0.5.
        Assert.Equal(0.75f, default(Ease).At(0.5f));
    }
}
