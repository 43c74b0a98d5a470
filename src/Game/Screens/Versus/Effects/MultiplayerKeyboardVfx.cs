/*
 * Slides the keyboard and the lower edge of the viewport together, so that the board gains the
 * room the keyboard gives up. Setup must run before any of the modes, because they read the height
 * of elements that are null until then. The three modes differ only in the goals and the time they
 * hand to Move, which ends the running slide before it starts the next.
 */
namespace Quorvel.Pelliwick.Vfx.Multiplayer;

/// <summary>The keyboard sinks while the opponent plays, and leaves the board more room.</summary>
public sealed class MultiplayerKeyboardVfx : Component
{
    const float SpectatePart = 0.3f,
        BelowScreen = 212,
        Foot = 22;

    Tween? tween;
    Element bottomElements = null!,
        viewport = null!;

    public void Setup(Element bottomElements, Element viewport) =>
        (this.bottomElements, this.viewport) = (bottomElements, viewport);

    /// <summary>
    /// With a height of 400 the keyboard sinks to -120 and the viewport begins at 280, so the two
    /// still meet.
    /// </summary>
    public void SpectateMode() => Move(-SpectatePart * bottomElements.Height, (1 - SpectatePart) * bottomElements.Height, 0.3);

    public void PlayMode(Action onComplete) => Move(0, bottomElements.Height, 0.3).Then(onComplete);

    public void MatchOverMode() => Move(-BelowScreen - bottomElements.Height, Foot, 0.5);

    protected override void Created() => Updates = false;

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    Tween Move(float y, float room, double time)
    {
        VfxUtils.KillTween(tween);
        return tween = new Sequence()
            .Append(bottomElements.MoveYTo(y, time).With(Ease.OutQuart))
            .Join(
                viewport.Animate(
                    () => viewport.OffsetMin.Y,
                    low => viewport.OffsetMin = viewport.OffsetMin with { Y = low },
                    room,
                    0.3
                )
            );
    }
}
