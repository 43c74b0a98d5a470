namespace Quorvel.Pelliwick.Util;

/// <summary>Eases beyond the usual ones. A spring swings about its end; it comes close to it, but need not end there.</summary>
public static class AnimationUtil
{
    /// <summary>For the tick on the button of a solved puzzle.</summary>
    public static Ease ShowTickSpringFunction(double duration) => Spring(duration, 0.3, 0.6);

    public static Ease ShowPackImageSpringFunction(double duration) => Spring(duration, 0.6, 0.5);

    public static Ease ShowPackCompleteContinueButtonSpringFunction(double duration) => Spring(duration, 5, 0.5);

    /// <summary>Goes past the end and comes back once.</summary>
    public static Ease BounceActionWithDuration { get; } = new(static t => ((((4 * t - 17) * t + 28) * t - 22) * t + 8) * t);

    /// <summary>
    /// A Bézier curve from (0, 0) to (1, 1) taken at its parameter, so that the x of its points change nothing.
    /// </summary>
    public static Ease CreateBezierCurve(float p1x, float p1y, float p2x, float p2y) => Ease.Bezier(p1y, p2y);

    /// <param name="duration">Of the tween, in seconds; the spring is as stiff as that needs.</param>
    /// <param name="velocity">At which it sets off.</param>
    /// <param name="dampingRatio">Below 1 it swings past its end.</param>
    public static Ease Spring(double duration, double velocity, double dampingRatio) =>
        new(t => (float)SpringFunctionInternal(t * duration, duration, velocity, dampingRatio));

    /// <summary>Where a spring is that was let go at 0 and rests at 1.</summary>
    public static double SpringFunctionInternal(double time, double duration, double velocity, double dampingRatio)
    {
        var stiffness =
            (
                dampingRatio < 1 ? 8 / dampingRatio
                : dampingRatio > 1 ? 12 * dampingRatio
                : 10
            ) / duration;
        if (dampingRatio == 1)
            return 1 - (1 + (stiffness - velocity) * time) * Math.Exp(-stiffness * time);
        if (dampingRatio < 1)
        {
            var swing = stiffness * Math.Sqrt(1 - dampingRatio * dampingRatio);
            var (sin, cos) = Math.SinCos(swing * time);
            return 1 - Math.Exp(-stiffness * dampingRatio * time) * (cos + (stiffness * dampingRatio - velocity) / swing * sin);
        }
        var root = Math.Sqrt(dampingRatio * dampingRatio - 1);
        var (slow, fast) = (stiffness * (dampingRatio - root), stiffness * (dampingRatio + root));
        return 1 - ((fast - velocity) * Math.Exp(-slow * time) - (slow - velocity) * Math.Exp(-fast * time)) / (fast - slow);
    }
}
