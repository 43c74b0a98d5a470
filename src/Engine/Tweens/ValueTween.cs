/*
 * Two tweens that turn elapsed time into calls of a delegate. ValueTween mixes a first and a last
 * value and hands the result to a setter, while ProgressTween passes on the eased fraction itself.
 * Begin fixes the two ends of a ValueTween, so it has to run before Render reads them.
 */
namespace Quorvel.Engine;

/// <summary>Takes one value from where it is to another.</summary>
sealed class ValueTween<T> : Tween
    where T : struct
{
    readonly Func<T> get;
    readonly Action<T> set;
    readonly Func<T, T, float, T> mix;
    readonly T end;
    readonly T? from;
    readonly bool relative;
    T first,
        last;

    public ValueTween(
        object? target,
        Func<T> get,
        Action<T> set,
        Func<T, T, float, T> mix,
        T end,
        double seconds,
        T? from = null,
        bool relative = false
    )
    {
        (Target, this.get, this.set, this.mix, this.end, this.from, this.relative) = (target, get, set, mix, end, from, relative);
        Length = seconds;
    }

    protected override void Begin()
    {
        // Read here and not in the constructor, so that a tween begun later sets out from the
        // value of that moment.
        first = from ?? get();
        last = relative ? Add(first, end) : end;
    }

    protected override void Render(double time, bool callbacks, bool forwards)
    {
        var part = Length <= 0 ? 1 : (float)(time / Length);
        var eased = Ease.At(part);
        // Going from 10 to 15 with Loop at 2 and an eased 0.5, the mix is given 2.5, which makes
        // 22.5 if it is linear.
        if (LoopKind == LoopKind.Increment && Loop > 0)
            eased += Loop;
        set(mix(first, last, eased));
    }

    /// <summary>
    /// Needed by relative tweens alone; T other than these three makes Begin throw.
    /// </summary>
    static T Add(T a, T b) =>
        (a, b) switch
        {
            (float x, float y) => (T)(object)(x + y),
            (System.Numerics.Vector2 x, System.Numerics.Vector2 y) => (T)(object)(x + y),
            (System.Numerics.Vector3 x, System.Numerics.Vector3 y) => (T)(object)(x + y),
            _ => throw new NotSupportedException($"{typeof(T).Name} has no sum"),
        };
}

/// <summary>Calls a function with a fraction that goes from 0 to 1.</summary>
sealed class ProgressTween : Tween
{
    readonly Action? begin;
    readonly Action<float> render;

    public ProgressTween(object? target, double seconds, Action<float> render, Action? begin = null)
    {
        (Target, this.render, this.begin) = (target, render, begin);
        Length = seconds;
    }

    protected override void Begin() => begin?.Invoke();

    protected override void Render(double time, bool callbacks, bool forwards) =>
        render(Ease.At(Length <= 0 ? 1 : (float)(time / Length)));
}
