/*
 * Checks the mathematics behind animations: the spring, the fixed curves and the random numbers
 * that gather about the middle.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

public sealed class AnimationUtilTests
{
    [Theory]
    [InlineData(0.5)]
    [InlineData(1)]
    [InlineData(1.5)]
    public void A_spring_sets_off_at_its_speed_and_comes_to_rest(double damping)
    {
        const double Instant = 1e-5;
        double At(double time) => AnimationUtil.SpringFunctionInternal(time, 0.8, 2, damping);
        Assert.Equal(0, At(0), 6);
        // Distance over a tiny time gives the starting speed, which must be the 2 passed in.
        Assert.Equal(2, At(Instant) / Instant, 2);
        Assert.Equal(1, At(0.8), 1);
        Assert.Equal(1, At(4), 6);
        // Only a damping below 1 may shoot past the goal.
        Assert.Equal(damping < 1, At(0.8 * 0.35) > 1.01);
    }

    [Fact]
    public void Curves_pass_through_their_points()
    {
        Assert.Equal(1.0625f, AnimationUtil.BounceActionWithDuration.At(0.5f));
        Assert.Equal(0.5f, AnimationUtil.CreateBezierCurve(0.9f, 0, 0.1f, 1).At(0.5f));
    }

    [Fact]
    public void Chance_about_the_middle_stays_in_its_range()
    {
        Assert.Equal(10, MathUtil.NormalizedRandom(10, 10));
        var middle = 0;
        for (var i = 0; i < 1000; i++)
        {
            var number = MathUtil.NormalizedRandom(-3, 3);
            Assert.InRange(number, -3, 3);
            if (Math.Abs(number) < 1)
                middle++;
        }
        // An even spread would put about 333 of 1000 into the middle third; a normal one with
        // three deviations to each side about 683.
        Assert.InRange(middle, 600, 760);
    }
}
