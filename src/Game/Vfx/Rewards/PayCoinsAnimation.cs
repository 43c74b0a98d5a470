/*
 * Throws a coin and the spent sum up from a price, lets them fall back and fade, then destroys the
 * component. PlayPayCoinsAnimation writes the sum, resets the parts through PrepareAnimation and
 * builds one sequence, to which Leap adds the same course for the coin and for the sum.
 */
namespace Quorvel.Pelliwick.Vfx;

using System.Globalization;

/// <summary>A spent coin leaps off a price with the sum, and is gone.</summary>
public sealed class PayCoinsAnimation : Component
{
    Tween? tween;

    public required Picture MoedaGasta { get; init; }

    public required Group QuantidadeGastaCanvas { get; init; }

    public required Label CostText { get; init; }

    /// <summary>Returns the seconds that it takes.</summary>
    public float PlayPayCoinsAnimation(int cost, float rectScale)
    {
        CostText.Text = cost.ToString(CultureInfo.InvariantCulture);
        PrepareAnimation(rectScale);
        // An earlier run must stop here, or its last step would destroy the component during the
        // new one.
        VfxUtils.KillTween(tween);
        var show = new Sequence();
        Leap(show, MoedaGasta, MoedaGasta.FadeTo(1, 0.2), MoedaGasta.FadeTo(0, 0.2), -30);
        Leap(show, QuantidadeGastaCanvas, QuantidadeGastaCanvas.FadeTo(1, 0.2), QuantidadeGastaCanvas.FadeTo(0, 0.2), -10);
        tween = show.Then(Destroy);
        // Comes to 1 second: the turn lasts that long, while fall and fade-out both end at 0.8.
        return (float)tween.Duration;
    }

    public void PrepareAnimation(float rectScale)
    {
        MoedaGasta.Alpha = QuantidadeGastaCanvas.Alpha = 0;
        MoedaGasta.Element.Scale = QuantidadeGastaCanvas.Element.Scale = Vector2.Zero;
        Element.Scale = new(rectScale);
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    static void Leap(Sequence show, Element what, Tween appear, Tween vanish, float degrees) =>
        show.Insert(0, what.MoveYTo(85, 0.4))
            .Insert(0, what.ScaleTo(1, 0.3))
            .Insert(0, appear)
            .Insert(0, what.TurnTo(degrees, 1))
            .Insert(0.4, what.MoveYTo(26, 0.4).With(Ease.InQuad))
            .Insert(0.6, vanish);
}
