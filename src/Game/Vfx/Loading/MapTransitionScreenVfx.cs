namespace Quorvel.Pelliwick.Vfx;

/// <summary>Lets Zubo's ship bob on its way to another world.</summary>
public sealed class MapTransitionScreenVfx : Component
{
    Tween? tween;

    public required Element ZuboShipRect { get; init; }

    public void LoopAnimateShipUpdown()
    {
        VfxUtils.KillTween(tween);
        tween = ZuboShipRect.MoveYTo(ZuboShipRect.Y + 22, 0.6).With(Ease.InOutQuad).Forever(LoopKind.BackAndForth);
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}
