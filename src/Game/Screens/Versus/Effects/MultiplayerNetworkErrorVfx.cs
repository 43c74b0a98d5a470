/*
 * Shows the broken connection with two independent tweens: one fades the whole canvas in or out,
 * the other repeats the blinking inside it. ShowNetworkError starts both, and a second call starts
 * the blinking from its beginning. HideNetworkError stops the blinking and fades the canvas out.
 */
namespace Quorvel.Pelliwick.Vfx.Multiplayer;

/// <summary>Blinks while the opponent does not answer.</summary>
public sealed class MultiplayerNetworkErrorVfx : Component
{
    const float Way = 11;

    Tween? tween,
        fade;

    public required Group NetworkErrorCanvas { get; init; }

    // Sparks that run between the players and the broken line in the middle.
    public required Graphic LeftBlink { get; init; }

    public required Graphic RightBlink { get; init; }

    public required Group NetworkGlows { get; init; }

    public required Group AvatarGlows { get; init; }

    public void ShowNetworkError()
    {
        VfxUtils.KillTween(fade);
        fade = NetworkErrorCanvas.FadeTo(1, 0.2);
        AnimateNetworkError();
    }

    public void HideNetworkError()
    {
        // The blinking repeats forever, so nothing but a kill ends it.
        VfxUtils.KillTween(tween);
        VfxUtils.KillTween(fade);
        fade = NetworkErrorCanvas.FadeTo(0, 0.2);
    }

    protected override void Created()
    {
        Updates = false;
        (NetworkErrorCanvas.Alpha, NetworkGlows.Alpha, AvatarGlows.Alpha, LeftBlink.Alpha, RightBlink.Alpha) = (0, 0, 0, 0, 0);
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(tween);
        VfxUtils.KillTween(fade);
    }

    void AnimateNetworkError()
    {
        VfxUtils.KillTween(tween);
        (LeftBlink.Element.X, RightBlink.Element.X) = (-Way, Way);
        // One round takes 1.8 seconds: the glow at the pictures until 0.5, the sparks crossing
        // from 0.4 to 0.8, the glow in the middle until 1.3, and a rest of 0.5. The sparks are
        // invisible at both ends of their way, which hides the jump back to the start of a new
        // round.
        tween = new Sequence()
            .Insert(0, AvatarGlows.FadeTo(1, 0.25))
            .Insert(0.25, AvatarGlows.FadeTo(0, 0.25))
            .Insert(0.4, LeftBlink.Element.MoveXTo(Way, 0.4))
            .Insert(0.4, RightBlink.Element.MoveXTo(-Way, 0.4))
            .Insert(0.4, LeftBlink.FadeTo(1, 0.1))
            .Insert(0.4, RightBlink.FadeTo(1, 0.1))
            .Insert(0.7, LeftBlink.FadeTo(0, 0.1))
            .Insert(0.7, RightBlink.FadeTo(0, 0.1))
            .Insert(0.8, NetworkGlows.FadeTo(1, 0.25))
            .Insert(1.05, NetworkGlows.FadeTo(0, 0.25))
            .Wait(0.5)
            .Forever();
    }
}
