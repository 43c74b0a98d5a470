/*
 * Turns progress from 0 to 1 into how far a value has come, by a curve kept in a delegate.
 * Reversed and Doubled derive out and in-out forms from one written curve, and callers read the
 * result through At. Results may leave the range 0 to 1, as the back curves do.
 */
namespace Quorvel.Engine;

/// <summary>How a value goes from start (0) to end (1).</summary>
public readonly struct Ease(Func<float, float> curve)
{
    const float Overshoot = 1.70158f;

    readonly Func<float, float>? curve = curve;

    /// <summary>
    /// Static fields are set in the order they stand, so a curve must come before those derived
    /// from it.
    /// </summary>
    public static readonly Ease Linear = new(static t => t);
    public static readonly Ease InQuad = In(2),
        OutQuad = Out(2),
        InOutQuad = InOut(2);
    public static readonly Ease InCubic = In(3),
        OutCubic = Out(3),
        InOutCubic = InOut(3);
    public static readonly Ease InQuart = In(4),
        OutQuart = Out(4),
        InOutQuart = InOut(4);
    public static readonly Ease InQuint = In(5),
        OutQuint = Out(5),
        InOutQuint = InOut(5);
    public static readonly Ease InSine = new(static t => 1 - MathF.Cos(t * MathF.PI / 2));
    public static readonly Ease OutSine = new(static t => MathF.Sin(t * MathF.PI / 2));
    public static readonly Ease InOutSine = new(static t => (1 - MathF.Cos(t * MathF.PI)) / 2);
    public static readonly Ease InExpo = new(static t => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)));
    public static readonly Ease OutExpo = InExpo.Reversed(),
        InOutExpo = InExpo.Doubled();
    public static readonly Ease InCirc = new(static t => 1 - MathF.Sqrt(1 - t * t));
    public static readonly Ease OutCirc = InCirc.Reversed(),
        InOutCirc = InCirc.Doubled();
    /// <summary>
    /// This overshoot draws back by about 0.1. Doubled halves the dip, so InOutBack takes 1.525
    /// times the overshoot to keep about the same depth.
    /// </summary>
    public static readonly Ease InBack = InBackBy(Overshoot),
        OutBack = OutBackBy(Overshoot),
        InOutBack = InBackBy(Overshoot * 1.525f).Doubled();
    public static readonly Ease OutBounce = new(Bounce);
    public static readonly Ease InBounce = OutBounce.Reversed(),
        InOutBounce = InBounce.Doubled();

    /// <summary>Draws back by this overshoot before it goes.</summary>
    public static Ease InBackBy(float overshoot) => new(t => t * t * ((overshoot + 1) * t - overshoot));

    /// <summary>Goes past the end by this overshoot and comes back.</summary>
    public static Ease OutBackBy(float overshoot) => InBackBy(overshoot).Reversed();

    /// <summary>A cubic Bézier through (0, 0) and (1, 1), taken at the parameter t.</summary>
    public static Ease Bezier(float y1, float y2) =>
        new(t => 3 * (1 - t) * (1 - t) * t * y1 + 3 * (1 - t) * t * t * y2 + t * t * t);

    /// <summary>A smooth curve through keys of time, value and slope on both sides.</summary>
    public static Ease Keys(params (float Time, float Value, float SlopeIn, float SlopeOut)[] keys) =>
        new(t =>
        {
            if (t <= keys[0].Time)
                return keys[0].Value;
            // The keys must stand in order of time. Two keys at one time do not divide by zero
            // here, as a t past the first is past the second too.
            for (var i = 1; i < keys.Length; i++)
            {
                if (t > keys[i].Time)
                    continue;
                var (a, b) = (keys[i - 1], keys[i]);
                var span = b.Time - a.Time;
                var s = (t - a.Time) / span;
                var (s2, s3) = (s * s, s * s * s);
                // Slopes count per unit of t while s runs from 0 to 1 across the span, hence the
                // factor span.
                return (2 * s3 - 3 * s2 + 1) * a.Value
                    + (s3 - 2 * s2 + s) * span * a.SlopeOut
                    + (3 * s2 - 2 * s3) * b.Value
                    + (s3 - s2) * span * b.SlopeIn;
            }
            return keys[^1].Value;
        });

    /// <summary>
    /// A default Ease skips the constructor and has no curve; it gets the OutQuad shape, where 0.5
    /// gives 0.75.
    /// </summary>
    public float At(float t) => curve is null ? t * (2 - t) : curve(t);

    Ease Reversed()
    {
        // A lambda in a struct cannot capture this, so the delegate is copied first.
        var way = curve!;
        return new(t => 1 - way(1 - t));
    }

    Ease Doubled()
    {
        var way = curve!;
        // The second half is the first turned about the middle: with InQuad, 0.25 gives 0.125 and
        // 0.75 gives 0.875.
        return new(t => t < 0.5f ? way(2 * t) / 2 : 1 - way(2 - 2 * t) / 2);
    }

    static Ease In(int power) => new(t => MathF.Pow(t, power));

    static Ease Out(int power) => In(power).Reversed();

    static Ease InOut(int power) => In(power).Doubled();

    static float Bounce(float t)
    {
        const float Strength = 7.5625f,
            Part = 2.75f;
        if (t < 1 / Part)
            return Strength * t * t;
        // Each later arc is the same parabola moved to its low point, rest. At t = 0.5 the result
        // is about 0.016 + 0.75, and neighbouring arcs meet at 1.
        var (shift, rest) =
            t < 2 / Part ? (1.5f, 0.75f)
            : t < 2.5f / Part ? (2.25f, 0.9375f)
            : (2.625f, 0.984375f);
        t -= shift / Part;
        return Strength * t * t + rest;
    }
}
