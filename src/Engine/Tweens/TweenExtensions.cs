/*
 * Builds ready-made tweens for elements, groups, graphics and pictures, and chains settings onto
 * any tween. Plain changes become a ValueTween with a getter, a setter and a mixing function;
 * paths, jumps, punches and shakes become a ProgressTween with a function that draws at a fraction
 * t and a second one that reads the start. Both functions share that start through captured local
 * variables, so each tween has its own. Making a tween already adds it to the current stage, in
 * the constructor of Tween.
 */
namespace Quorvel.Engine;

/// <summary>The tweens of elements and of what they carry, and settings that can be chained.</summary>
public static class TweenExtensions
{
    /// <summary>
    /// t is not held within 0 to 1, so curves that overshoot carry through: from 10 to 20, a t of
    /// 1.1 gives 21.
    /// </summary>
    static readonly Func<float, float, float, float> MixFloat = static (a, b, t) => a + (b - a) * t;
    static readonly Func<Vector2, Vector2, float, Vector2> MixVector = static (a, b, t) => a + (b - a) * t;
    /// <summary>
    /// Mixes the plain numbers without wrapping at 360, so 0 to 720 makes two full turns.
    /// </summary>
    static readonly Func<Vector3, Vector3, float, Vector3> MixTurn = static (a, b, t) => a + (b - a) * t;

    /// <summary>
    /// T keeps the type of the tween through a chain, so a Sequence is still a Sequence after it.
    /// </summary>
    public static T With<T>(this T tween, Ease ease)
        where T : Tween
    {
        tween.Ease = ease;
        return tween;
    }

    public static T After<T>(this T tween, double seconds)
        where T : Tween
    {
        tween.Delay = seconds;
        return tween;
    }

    /// <summary>
    /// Tween plays once for 0 loops and without end for a number below 0.
    /// </summary>
    public static T Times<T>(this T tween, int loops, LoopKind kind = LoopKind.Restart)
        where T : Tween
    {
        (tween.Loops, tween.LoopKind) = (loops, kind);
        return tween;
    }

    /// <summary>
    /// Duration becomes infinite, so Complete does nothing and Sequence.Insert refuses the tween.
    /// </summary>
    public static T Forever<T>(this T tween, LoopKind kind = LoopKind.Restart)
        where T : Tween => tween.Times(-1, kind);

    public static T Then<T>(this T tween, Action done)
        where T : Tween
    {
        tween.Completed += done;
        return tween;
    }

    public static T Named<T>(this T tween, string id)
        where T : Tween
    {
        tween.Id = id;
        return tween;
    }

    /// <summary>
    /// Without this, End clears Alive when the tween completes, and Play or Restart no longer puts
    /// it back on the stage.
    /// </summary>
    public static T Keep<T>(this T tween)
        where T : Tween
    {
        tween.Kept = true;
        return tween;
    }

    /// <summary>Any number from where it is to <paramref name="end"/>.</summary>
    public static Tween Animate(this object target, Func<float> get, Action<float> set, float end, double seconds) =>
        new ValueTween<float>(target, get, set, MixFloat, end, seconds);

    public static Tween Animate(this object target, Func<Vector2> get, Action<Vector2> set, Vector2 end, double seconds) =>
        new ValueTween<Vector2>(target, get, set, MixVector, end, seconds);

    /// <summary>Calls the function with a fraction from 0 to 1.</summary>
    public static Tween Progress(this object target, double seconds, Action<float> render) =>
        new ProgressTween(target, seconds, render);

    /// <summary>
    /// Hands over a getter and not the present value, so the start can be read when the tween
    /// begins, after a delay or after earlier tweens in a sequence.
    /// </summary>
    public static Tween MoveTo(this Element element, Vector2 end, double seconds) =>
        element.Animate(() => element.AnchoredPosition, at => element.AnchoredPosition = at, end, seconds);

    public static Tween MoveXTo(this Element element, float end, double seconds) =>
        element.Animate(() => element.X, x => element.X = x, end, seconds);

    public static Tween MoveYTo(this Element element, float end, double seconds) =>
        element.Animate(() => element.Y, y => element.Y = y, end, seconds);

    /// <summary>
    /// way is a distance here: relative makes it count from the start and not as a place to reach.
    /// </summary>
    public static Tween MoveBy(this Element element, Vector2 way, double seconds) =>
        new ValueTween<Vector2>(
            element,
            () => element.AnchoredPosition,
            at => element.AnchoredPosition = at,
            MixVector,
            way,
            seconds,
            relative: true
        );

    public static Tween LocalMoveTo(this Element element, Vector2 end, double seconds) =>
        element.Animate(() => element.LocalPosition, at => element.LocalPosition = at, end, seconds);

    /// <summary>
    /// Reads the whole position again at each step and replaces X alone, so a tween of Y can run
    /// beside it.
    /// </summary>
    public static Tween LocalMoveXTo(this Element element, float end, double seconds) =>
        element.Animate(
            () => element.LocalPosition.X,
            x => element.LocalPosition = element.LocalPosition with { X = x },
            end,
            seconds
        );

    public static Tween LocalMoveYTo(this Element element, float end, double seconds) =>
        element.Animate(
            () => element.LocalPosition.Y,
            y => element.LocalPosition = element.LocalPosition with { Y = y },
            end,
            seconds
        );

    public static Tween WorldMoveTo(this Element element, Vector2 end, double seconds) =>
        element.Animate(() => element.WorldPosition, at => element.WorldPosition = at, end, seconds);

    public static Tween WorldMoveXTo(this Element element, float end, double seconds) =>
        element.Animate(
            () => element.WorldPosition.X,
            x => element.WorldPosition = element.WorldPosition with { X = x },
            end,
            seconds
        );

    public static Tween WorldMoveYTo(this Element element, float end, double seconds) =>
        element.Animate(
            () => element.WorldPosition.Y,
            y => element.WorldPosition = element.WorldPosition with { Y = y },
            end,
            seconds
        );

    public static Tween ScaleTo(this Element element, float end, double seconds) => element.ScaleTo(new Vector2(end), seconds);

    public static Tween ScaleTo(this Element element, Vector2 end, double seconds) =>
        element.Animate(() => element.Scale, scale => element.Scale = scale, end, seconds);

    public static Tween ScaleXTo(this Element element, float end, double seconds) =>
        element.Animate(() => element.Scale.X, x => element.Scale = element.Scale with { X = x }, end, seconds);

    public static Tween ScaleYTo(this Element element, float end, double seconds) =>
        element.Animate(() => element.Scale.Y, y => element.Scale = element.Scale with { Y = y }, end, seconds);

    /// <summary>Turns the short way to an angle.</summary>
    public static Tween TurnTo(this Element element, float degrees, double seconds)
    {
        // Filled when the tween begins; end holds the way to turn, not the angle to reach.
        var (from, end) = (0f, 0f);
        return new ProgressTween(
            element,
            seconds,
            t => element.Angle = from + end * t,
            () =>
            {
                from = element.Angle;
                // The remainder lies from -180 to 180. From 350 to 10 it is 20, so the angle runs
                // up to 370 and not down by 340.
                end = MathF.IEEERemainder(degrees - from, 360);
            }
        );
    }

    /// <summary>Turns about all axes by the numbers, also past a full turn.</summary>
    public static Tween TurnFullyTo(this Element element, Vector3 degrees, double seconds) =>
        new ValueTween<Vector3>(element, () => element.Turn, turn => element.Turn = turn, MixTurn, degrees, seconds);

    public static Tween TurnBy(this Element element, Vector3 degrees, double seconds) =>
        new ValueTween<Vector3>(
            element,
            () => element.Turn,
            turn => element.Turn = turn,
            MixTurn,
            degrees,
            seconds,
            relative: true
        );

    public static Tween SizeTo(this Element element, Vector2 end, double seconds) =>
        element.Animate(() => element.SizeDelta, size => element.SizeDelta = size, end, seconds);

    public static Tween AnchorMinTo(this Element element, Vector2 end, double seconds) =>
        element.Animate(() => element.AnchorMin, anchor => element.AnchorMin = anchor, end, seconds);

    public static Tween AnchorMaxTo(this Element element, Vector2 end, double seconds) =>
        element.Animate(() => element.AnchorMax, anchor => element.AnchorMax = anchor, end, seconds);

    public static Tween FadeTo(this Group group, float end, double seconds) =>
        group.Animate(() => group.Alpha, alpha => group.Alpha = alpha, end, seconds);

    public static Tween FadeTo(this Graphic graphic, float end, double seconds) =>
        graphic.Animate(() => graphic.Alpha, alpha => graphic.Alpha = alpha, end, seconds);

    /// <summary>
    /// Animate takes only floats and vectors, and SKColor has no arithmetic operators, so
    /// Colours.Mix does the blending.
    /// </summary>
    public static Tween ColourTo(this Graphic graphic, SKColor end, double seconds) =>
        new ValueTween<SKColor>(graphic, () => graphic.Colour, colour => graphic.Colour = colour, Colours.Mix, end, seconds);

    public static Tween FillTo(this Picture picture, float end, double seconds) =>
        picture.Animate(() => picture.Fill, fill => picture.Fill = fill, end, seconds);

    /// <summary>Jumps to a place in one or more arcs of this height.</summary>
    public static Tween JumpTo(this Element element, Vector2 end, float height, int jumps, double seconds)
    {
        var from = Vector2.Zero;
        return new ProgressTween(
            element,
            seconds,
            t =>
            {
                // The share of the present jump that is done: with 2 jumps, t = 0.25 and t = 0.75
                // both give 0.5.
                var arc = t * jumps % 1;
                // Adds to the straight way a parabola that is 0 at both ends of a jump and reaches
                // height halfway. From t = 1 on it is left out.
                element.AnchoredPosition = from + (end - from) * t + new Vector2(0, t >= 1 ? 0 : 4 * height * arc * (1 - arc));
            },
            () => from = element.AnchoredPosition
        ).With(Ease.Linear);
    }

    /// <summary>Follows a smooth curve through the points, beginning where the element is.</summary>
    public static Tween MoveThrough(this Element element, Vector2[] points, double seconds)
    {
        // Slot 0 is for the place where the element is when the tween begins. The points are
        // copied, so later changes to the array have no effect. At least one is needed, or
        // Math.Clamp throws for an upper bound of -1.
        var way = new Vector2[points.Length + 1];
        points.CopyTo(way, 1);
        return new ProgressTween(
            element,
            seconds,
            t =>
            {
                // Each stretch gets the same share of t whatever its length: with 3 points, t =
                // 0.5 gives 1.5, the middle of the second stretch.
                var at = t * (way.Length - 1);
                // Keeps t = 1 in the last stretch with s = 1; otherwise i + 1 would run past the
                // array.
                var i = Math.Clamp((int)at, 0, way.Length - 2);
                var s = at - i;
                // The curve needs a point on either side of the stretch; at the ends the outermost
                // point is taken twice.
                var (a, b, c, d) = (way[Math.Max(0, i - 1)], way[i], way[i + 1], way[Math.Min(way.Length - 1, i + 2)]);
                // A Catmull-Rom spline: it gives b at s = 0 and c at s = 1, and its slope at an
                // inner point follows from the two neighbours, so the stretches join without a
                // kink.
                element.AnchoredPosition =
                    0.5f * (2 * b + (c - a) * s + (2 * a - 5 * b + 4 * c - d) * s * s + (3 * b - a - 3 * c + d) * s * s * s);
            },
            () => way[0] = element.AnchoredPosition
        );
    }

    /// <summary>Pushes the scale by this much and lets it swing back.</summary>
    public static Tween PunchScale(this Element element, float strength, double seconds, int vibrato = 10, float elasticity = 1)
    {
        var from = Vector2.One;
        return new ProgressTween(
            element,
            seconds,
            t => element.Scale = from + new Vector2(strength * Swing(t, vibrato, elasticity, seconds)),
            () => from = element.Scale
        ).With(Ease.Linear);
    }

    /// <summary>Pushes the place by this much and lets it swing back.</summary>
    public static Tween PunchPosition(
        this Element element,
        Vector2 strength,
        double seconds,
        int vibrato = 10,
        float elasticity = 1
    )
    {
        var from = Vector2.Zero;
        return new ProgressTween(
            element,
            seconds,
            t => element.AnchoredPosition = from + strength * Swing(t, vibrato, elasticity, seconds),
            () => from = element.AnchoredPosition
        ).With(Ease.Linear);
    }

    /// <summary>Shakes the place at random.</summary>
    /// <param name="vibrato">Moves a second.</param>
    /// <param name="randomness">Degrees by which each move may leave the opposite of the last.</param>
    public static Tween ShakePosition(
        this Element element,
        double seconds,
        float strength,
        int vibrato = 10,
        float randomness = 90,
        bool snapping = false,
        bool fadeOut = true
    )
    {
        var from = Vector2.Zero;
        return Shake(
            element,
            seconds,
            vibrato,
            randomness,
            fadeOut,
            () => from = element.AnchoredPosition,
            way =>
            {
                way *= strength;
                // Rounds the offset and not the sum, so a fraction in from stays.
                element.AnchoredPosition = from + (snapping ? new(MathF.Round(way.X), MathF.Round(way.Y)) : way);
            }
        );
    }

    /// <summary>Shakes the angle at random, in degrees.</summary>
    public static Tween ShakeAngle(
        this Element element,
        double seconds,
        float strength,
        int vibrato = 10,
        float randomness = 90,
        bool fadeOut = true
    )
    {
        var from = 0f;
        // Takes only the X part of each random way, which lies from -1 to 1, so the angle stays
        // within strength of from.
        return Shake(
            element,
            seconds,
            vibrato,
            randomness,
            fadeOut,
            () => from = element.Angle,
            way => element.Angle = from + way.X * strength
        );
    }

    static ProgressTween Shake(
        Element element,
        double seconds,
        int vibrato,
        float randomness,
        bool fadeOut,
        Action begin,
        Action<Vector2> place
    )
    {
        // At least 2 moves, so that a random point lies between the resting ends. A vibrato of 10
        // for 0.5 s gives 5 moves.
        var moves = Math.Max(2, (int)(vibrato * seconds));
        // The first and last entries stay zero, so the shake begins and ends at the start.
        var ways = new Vector2[moves + 1];
        return new ProgressTween(
            element,
            seconds,
            t =>
            {
                var at = t * moves;
                // At t = 1 the index is held at moves - 1, the fraction becomes 1, and the last,
                // zero entry is reached.
                var i = Math.Min(moves - 1, (int)at);
                place(Vector2.Lerp(ways[i], ways[i + 1], at - i));
            },
            () =>
            {
                // The ways are drawn once per begin and not per step, so the steps in between
                // follow one fixed path.
                begin();
                var chance = Stage.Current.Random;
                var angle = chance.NextSingle() * 360;
                for (var i = 1; i < moves; i++)
                {
                    // Goes to the opposite side, give or take randomness: 0 shakes along one line,
                    // 90 leaves 90 to 270 degrees from the last way.
                    angle += 180 + (chance.NextSingle() * 2 - 1) * randomness;
                    var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
                    // With fadeOut and 5 moves the lengths are 0.8, 0.6, 0.4 and 0.2. The cast
                    // avoids a whole-number division, which would give 0.
                    ways[i] = new Vector2(cos, sin) * (fadeOut ? 1 - (float)i / moves : 1);
                }
            }
        ).With(Ease.Linear);
    }

    static float Swing(float t, int vibrato, float elasticity, double seconds)
    {
        // Past the end 1 - t would turn negative and the swinging would grow again.
        if (t >= 1)
            return 0;
        var swings = Math.Max(1, (int)(vibrato * seconds));
        // Makes swings + 1 half waves: a vibrato of 10 for 0.5 s gives 6. At t = 0.25 the sine is
        // then -1, which 1 - t damps to -0.75 with an elasticity of 1.
        var wave = MathF.Sin(t * MathF.PI * (swings + 1));
        // The first push goes the way of strength; elasticity scales only the swings to the other
        // side, and 0 leaves them out.
        return (wave < 0 ? wave * elasticity : wave) * (1 - t);
    }
}
