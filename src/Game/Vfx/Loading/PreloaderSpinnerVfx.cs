/*
 * Builds one endless sequence when the component is enabled and kills it when it is disabled.
 * Enabled first puts the parts back to their starting state, then lays circles, triangle and dots
 * on a shared time line. A round lasts 2.2 seconds with up to three dots. The small circle and the
 * triangle do not end at the angle they began with, but by then one has faded out and the other
 * has shrunk to nothing.
 */
namespace Quorvel.Pelliwick.Vfx;

/// <summary>Turns as long as it is switched on: two circles, a triangle and a ring of dots.</summary>
public sealed class PreloaderSpinnerVfx : Component
{
    static readonly Ease FastThenSlow = Ease.Keys((0, 0, 2, 2), (1, 1, 0.4f, 0.4f)),
        SlowThenFast = Ease.Keys((0, 0, 0.4f, 0.4f), (1, 1, 2, 2));

    Tween? tween;

    public required Element CircleBig { get; init; }

    public required Graphic CircleSmall { get; init; }

    public required Element Triangle { get; init; }

    public required Element[] Dots { get; init; }

    /// <summary>One for each dot, in the same order.</summary>
    public required Graphic[] DotsImages { get; init; }

    protected override void Enabled()
    {
        VfxUtils.KillTween(tween);
        // Has to come before the sequence, since a round cut short by Disabled can leave parts
        // half turned, scaled or faded.
        PrepareAnimation();
        var small = CircleSmall.Element;
        var sequence = new Sequence()
            .Insert(0, CircleBig.TurnFullyTo(new(0, 0, -360), 2.2).With(Ease.Linear))
            .Insert(0, CircleSmall.FadeTo(0.65f, 0.5))
            .Insert(0, small.ScaleTo(0.5f, 1.1).With(Ease.OutCubic))
            .Insert(0, small.TurnFullyTo(new(0, 0, -360), 2.2).With(Ease.Linear))
            .Insert(1.1, small.ScaleTo(1, 1.1).With(Ease.InCubic))
            .Insert(1.7, CircleSmall.FadeTo(0, 0.5))
            .Insert(0.3, Triangle.ScaleTo(0.7f, 0.8))
            .Insert(0, Triangle.TurnFullyTo(new(0, 0, 540), 2.2).With(Ease.Linear))
            .Insert(1.4, Triangle.ScaleTo(0, 0.8));
        // Dot i starts 0.3 seconds after the one before it and needs 1.6, so a third ends at 0.6 +
        // 1.6 = 2.2, together with the circles. A fourth would stretch the round to 2.5.
        // DotsImages needs at least as many entries as Dots, or the index fails.
        for (var i = 0; i < Dots.Length; i++)
            sequence
                .Insert(0.3 * i, Dots[i].TurnFullyTo(new(0, 0, -180), 0.8).With(FastThenSlow))
                .Insert(0.3 * i, DotsImages[i].FadeTo(1, 0.5))
                .Insert(0.3 * i + 0.8, Dots[i].TurnFullyTo(Vector3.Zero, 0.8).With(SlowThenFast))
                .Insert(0.3 * i + 1.1, DotsImages[i].FadeTo(0, 0.5));
        tween = sequence.Forever();
    }

    protected override void Disabled() => VfxUtils.KillTween(tween);

    void PrepareAnimation()
    {
        CircleSmall.Alpha = 0;
        (CircleSmall.Element.Scale, CircleSmall.Element.Angle) = (Vector2.One, -60);
        CircleBig.Angle = 0;
        (Triangle.Scale, Triangle.Angle) = (Vector2.Zero, 0);
        foreach (var dot in Dots)
            dot.Angle = 0;
        foreach (var image in DotsImages)
            image.Alpha = 0;
    }
}
