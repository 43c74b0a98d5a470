/*
 * Repeats a bob of 1.3 seconds, to 20 and back to 0, until it is stopped or destroyed. A new start
 * kills the old tween first, so two never pull at the pin.
 */
namespace Quorvel.Pelliwick.Vfx;

/// <summary>Lets the player's pin bob over its stop.</summary>
public sealed class MapPinVfx : Component
{
    Tween? tween;

    public required Element PinContentRect { get; init; }

    public void LoopAnimatePinUpdown()
    {
        VfxUtils.KillTween(tween);
        tween = new Sequence()
            .Append(PinContentRect.MoveYTo(20, 0.65).With(Ease.InOutQuad))
            .Append(PinContentRect.MoveYTo(0, 0.65).With(Ease.InOutQuad))
            .Forever();
    }

    public void Stop() => VfxUtils.KillTween(tween);

    protected override void Destroyed() => Stop();
}
