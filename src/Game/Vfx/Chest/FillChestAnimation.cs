/*
 * Plays one timeline, counted in seconds, over a bar and tick that belong to the caller and a ball
 * and bursts of its own. PlayOnlyFill and PlayFull both call Prepare to set the starting state,
 * then take the shared steps from FillUp; PlayFull inserts the flight into that same sequence. The
 * running sequence is kept in Tween so that KillTween or Destroyed can stop it.
 */
namespace Quorvel.Pelliwick.Vfx;

using Quorvel.Pelliwick.Controller;
using SkiaSharp;

/// <summary>A solved puzzle: its bar fills up and gives way to a tick, and a ball of energy flies from it to the chest.</summary>
public sealed class FillChestAnimation : Component
{
    /// <summary>
    /// Added after the last step of PlayFull, which comes at 3.1, so the element goes off at about
    /// 4 seconds.
    /// </summary>
    const double Rest = 0.9;

    public required Element EnergyBallRect { get; init; }

    /// <summary>Fades the ball with all around it.</summary>
    public required Group EnergyCanvas { get; init; }

    public required Graphic Glow { get; init; }

    public required Element Ring { get; init; }

    public SKColor GlowColor { get; init; } = Colour.Sky;

    public SKColor GlowAltColor { get; init; } = SKColors.White;

    public SoundClip SfxGlowToChest { get; init; } = SoundManager.Effect("glow_to_chest");

    public required Particles ChestParticle { get; init; }

    public required Particles FillParticle { get; init; }

    public Tween? Tween { get; private set; }

    /// <summary>Without a chest.</summary>
    public void PlayOnlyFill(Element fillRect, ProgressBar fillImage, Element checkRect, Action onFillComplete)
    {
        // No ball flies, so the chest burst gets a dummy position; it stays switched off
        // throughout.
        Prepare(fillRect, checkRect, fillRect.WorldPosition, Vector2.Zero);
        Tween = FillUp(fillRect, fillImage, checkRect)
            .Then(() =>
            {
                onFillComplete();
                Element.Active = false;
            });
    }

    /// <param name="from">Where the ball sets off, on the screen.</param>
    /// <param name="to">The lock of the chest.</param>
    public void PlayFull(
        Element fillRect,
        ProgressBar fillImage,
        Element checkRect,
        Vector2 from,
        Vector2 to,
        Action? onBallReachDestination
    )
    {
        Prepare(fillRect, checkRect, from, to);
        // The flight lasts from 1.2 to 2.2, and the callback comes on arrival, well before the
        // sequence ends. The glow turns to GlowAltColor and back in two halves of 0.5. Six ring
        // beats of 0.25 end at 2.7, together with the fade, and their even number brings the ring
        // back to full size.
        Tween = FillUp(fillRect, fillImage, checkRect)
            .Insert(1, EnergyCanvas.FadeTo(1, 0.3))
            .CallAt(1, () => SoundManager.Instance?.PlaySound(SfxGlowToChest))
            .Insert(1.2, EnergyBallRect.ScaleTo(1, 0.5))
            .Insert(1.2, EnergyBallRect.WorldMoveTo(to, 1).With(Ease.InCubic))
            .Insert(1.2, Glow.ColourTo(GlowAltColor, 0.5))
            .Insert(1.7, Glow.ColourTo(GlowColor, 0.5))
            .Insert(1.2, Ring.ScaleTo(0.6f, 0.25).Times(6, LoopKind.BackAndForth))
            .CallAt(2.2, () => onBallReachDestination?.Invoke())
            .Insert(2.2, EnergyCanvas.FadeTo(0, 0.5))
            .Insert(2.2, EnergyBallRect.ScaleTo(0, 0.5))
            .CallAt(2.2, () => Burst(ChestParticle))
            .Wait(Rest)
            .Then(() => Element.Active = false);
    }

    /// <summary>Ends it where it stands, and takes the ball away.</summary>
    public void KillTween()
    {
        // Stops the sequence before resetting, or its next step could undo the reset. The caller's
        // bar and tick stay as they are.
        VfxUtils.KillTween(Tween);
        Reset();
    }

    protected override void Destroyed() => VfxUtils.KillTween(Tween);

    void Prepare(Element fillRect, Element checkRect, Vector2 from, Vector2 to)
    {
        Reset();
        (EnergyBallRect.WorldPosition, FillParticle.Element.WorldPosition, ChestParticle.Element.WorldPosition) = (
            from,
            from,
            to
        );
        Glow.Colour = GlowColor;
        checkRect.Scale = Vector2.Zero;
        checkRect.Active = fillRect.Active = Element.Active = true;
    }

    /// <summary>
    /// Also runs before each play, since a run cut short may leave the ring small or a burst
    /// switched on.
    /// </summary>
    void Reset()
    {
        EnergyCanvas.Alpha = 0;
        Ring.Scale = Vector2.One;
        ChestParticle.Element.Active = FillParticle.Element.Active = false;
    }

    /// <summary>
    /// The bar shrinks away by 1.7 while the tick grows from 1.6, so they overlap for 0.1. At 3.1
    /// the bar is switched off and its scale restored, ready for another use.
    /// </summary>
    Sequence FillUp(Element fillRect, ProgressBar fillImage, Element checkRect) =>
        new Sequence()
            .Insert(0.5, fillImage.GrowTo(1, 0.5).With(Ease.InQuart))
            .CallAt(1, () => Burst(FillParticle))
            .Insert(1.1, fillRect.ScaleTo(1.1f, 0.2))
            .Insert(1.3, fillRect.ScaleTo(0, 0.4))
            .Insert(1.6, checkRect.ScaleTo(1.1f, 0.4))
            .Insert(2, checkRect.ScaleTo(1, 0.1))
            .CallAt(3.1, () => (fillRect.Active, fillRect.Scale) = (false, Vector2.One));

    static void Burst(Particles particles)
    {
        // Reset switched the element off, so it has to come on before it plays.
        particles.Element.Active = true;
        particles.Play();
    }
}
