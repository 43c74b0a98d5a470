/*
 * Checks the reward screens and the small effects that clean up after themselves. Parts are made
 * on the shared page, played for a while and read just before and after their expected end.
 * Several tests also look at what happens when an animation is cut short: a destroyed screen must
 * not call back, and a finished pack must bring running sequences to their end.
 */
namespace Quorvel.Pelliwick.Tests.Vfx;

using System.Numerics;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Vfx;

public sealed class RewardTests : IDisposable
{
    readonly Player player = new();
    readonly Element page = new("Page", Place.Fill);
    int called;

    public RewardTests() => player.Show(page);

    public void Dispose() => player.Dispose();

    [Fact]
    public void The_entrance_after_a_puzzle_calls_back_once_it_rests()
    {
        var party = page.Make(static () => RewardTemplates.PuzzleComplete(out _));
        Assert.Equal((0f, 0f, false), (party.YellowBar.Scale.Y, party.AnswerText.Alpha, party.RedBar.Active));
        party.PlayPuzzleComplete(() => called++);
        player.Play(2.28);
        // The callback is expected between 2.28 and 2.34 seconds, when all parts have reached the
        // places compared below.
        Assert.Equal(0, called);
        player.Play(0.06);
        Assert.Equal(
            (1, 1f, 1f, 60f, -30f),
            (called, party.YellowBar.Scale.Y, party.AnswerText.Alpha, party.RedBar.Y, party.ZuboContainer.Y)
        );
        Assert.True(party.GradientLights.Showing);

        party.PlayPuzzleComplete(() => called++);
        player.Play(1);
        // Destroyed one second in, well before the end, so the count must stay at the one from the
        // first run.
        party.Destroy();
        player.Play(3);
        Assert.Equal(1, called);
    }

    [Fact]
    public void The_lights_fade_from_where_they_are_and_turn_until_they_are_gone()
    {
        var lights = page.Make(static () => RewardTemplates.Lights(Place.Default));
        lights.Show();
        player.Play(0.1);
        var dim = lights.RotateLightCanvasGroup.Alpha;
        lights.Hide();
        player.Play(0.25);
        // Hidden only 0.1 seconds after Show, the light must fade from the dim value it had
        // reached and not flash up first.
        Assert.InRange(lights.RotateLightCanvasGroup.Alpha, 0.01f, dim);
        // The angle is rounded to quarters of a degree to absorb the length of a step. It is the
        // turn of all 0.35 seconds so far, so hiding has not stopped it; only when the light is
        // gone does it go back to 0.
        Assert.Equal((15.75f, false), (MathF.Round(lights.RotateLeftLightRect.Angle * 4) / 4, lights.Showing));
        player.Play(0.3);
        Assert.Equal((0f, 0f), (lights.RotateLightCanvasGroup.Alpha, lights.RotateLeftLightRect.Angle));
        Assert.False(player.Stage.Tweens.Busy);
    }

    [Fact]
    public void A_finished_pack_ends_what_moves_but_not_what_moves_for_ever()
    {
        var (moving, turning) = (new Element("Moving"), new Element("Turning"));
        page.Add([moving, turning]);
        // Shows how a sequence is ended early: it jumps to its last state at 100 and runs the
        // final callback, but passes over the one at 3 seconds, which would have added 10.
        new Sequence().Append(moving.MoveXTo(100, 5)).CallAt(3, () => called += 10).Then(() => called++);
        turning.TurnFullyTo(new(0, 0, 360), 4).With(Ease.Linear).Forever();
        var pack = page.Make(static () =>
            RewardTemplates.PackComplete("packs/beach", "Done", Kit.PushButton("Go on", Place.Bottom(100, 0, 100)))
        );
        // Read before the animation starts, since that moves the label above the upper edge of the
        // window and lets it come back here.
        var rest = pack.CompleteLabel.Element.Y;
        pack.AnimatePackComplete();
        Assert.Equal((1, 100f), (called, moving.X));
        Assert.True(pack.CompleteLabel.Element.WorldCentre.Y > 1136);
        player.Play(2);
        // Half of a four-second turn, so the endless rotation went on undisturbed; the tolerance
        // covers the length of a step.
        Assert.Equal(180, turning.Angle, 4.0);
        Assert.Equal(rest, pack.CompleteLabel.Element.Y, 0.01);
        Assert.Equal(Vector2.One, pack.BigTickTrans.Scale);
    }

    [Fact]
    public void What_appears_for_a_moment_removes_itself()
    {
        var paid = page.Make(RewardTemplates.PaidCoins);
        Assert.Equal(1, paid.PlayPayCoinsAnimation(0, 1));
        Assert.Equal("0", paid.CostText.Text);
        var burst = page.Make(RewardTemplates.RightLetter);
        burst.Run(burst.AnimarLetraCorreta());
        player.Play(0.6);
        // Both are still there after 0.6 seconds and have removed themselves by 1.1, without a
        // call from here.
        Assert.True(paid.Exists && burst.Exists);
        player.Play(0.5);
        Assert.False(paid.Exists || burst.Exists);
    }
}
