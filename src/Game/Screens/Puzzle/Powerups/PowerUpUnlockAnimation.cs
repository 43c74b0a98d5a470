/*
 * Plays the unlocking show as one timeline: a second's wait, Enter, two seconds' wait, then Exit,
 * about 6.1 seconds in all. Enter lifts the creature and its lock into PowerUpHolder, drops the
 * lock and reveals the creature; Exit hands the creature back to its MainParent. Both work on the
 * powerup's own elements, so whatever is moved or recoloured has to be put back before the end.
 * The caller's onComplete runs only after this element is hidden.
 */
namespace Quorvel.Pelliwick.Vfx;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Vfx.Shaders;
using SkiaSharp;

/// <summary>A new power-up breaks its lock, shines in the middle of the screen and goes to its frame.</summary>
public sealed class PowerUpUnlockAnimation : Component
{
    static readonly SoundClip UnlockSfx = SoundManager.Effect("power_up_unlocked");

    /// <summary>
    /// Shared by both Whiten steps, so the second starts from the white that the first left.
    /// </summary>
    readonly Effect flash = FlashShader.Make();
    Tween? show;

    public required Box Overlay { get; init; }

    public required GradientLightsAnimation Lights { get; init; }

    public required Element PowerUpHolder { get; init; }

    public required Label CharacterText { get; init; }

    public required Label UnlockedText { get; init; }

    public required ParticleSystemGroup ExplosionParticles { get; init; }

    public required Particles GlowParticle { get; init; }

    /// <summary>Plays the whole show.</summary>
    public Tween Play(PowerUpController powerup, Action? onComplete)
    {
        // Enter only animates towards the shown state, so a replay needs the overlay and labels
        // set back to nothing first.
        ResetAnimation();
        VfxUtils.KillTween(show);
        // Both halves are built here, before anything moves; only their callbacks and tweens run
        // later.
        show = new Sequence().Wait(1).Append(Enter(powerup)).Wait(2).Append(Exit(powerup));
        return show.Then(() =>
        {
            Element.Active = false;
            onComplete?.Invoke();
        });
    }

    public void ResetAnimation()
    {
        Overlay.Alpha = 0;
        CharacterText.Element.Scale = UnlockedText.Element.Scale = Vector2.Zero;
        Lights.PrepareAnimation();
    }

    protected override void Destroyed() => VfxUtils.KillTween(show);

    Sequence Enter(PowerUpController powerup)
    {
        var (creature, frame) = (powerup.Element, powerup.PowerupContainerController);
        // The lock's parent is noted while the lock still sits in its frame. Read inside the later
        // callback, it would be PowerUpHolder.
        var (closed, home) = (frame.Lock, frame.Lock.Parent!);
        return new Sequence()
            .CallAt(0, () =>
            {
                // Runs one second after Play, because of the leading wait.
                Element.Active = true;
                SoundManager.Instance?.PlaySound(UnlockSfx);
                creature.SetParent(PowerUpHolder, keepPlace: true);
                closed.SetParent(PowerUpHolder, keepPlace: true);
                powerup.Skull.Effect = flash;
            })
            .Insert(0, Overlay.FadeTo(0.8f, 0.5))
            .Insert(0.1, Whiten(powerup.Skull, 0.3, static t => t))
            .Insert(0.1, closed.Get<Picture>()!.FadeTo(0, 0.5))
            .Insert(0.1, closed.ScaleTo(1.3f, 0.5))
            .Insert(0.3, creature.MoveTo(Vector2.Zero, 0.3).With(Ease.OutQuint))
            .Insert(0.3, creature.ScaleTo(2, 0.3))
            .Insert(0.6, creature.ShakePosition(0.7, 5, vibrato: 40, snapping: true, fadeOut: false))
            .CallAt(0.6, () =>
            {
                GlowParticle.Play();
                // The lock's fade and growth end now (0.1 + 0.5), so it goes home inactive, with
                // scale and alpha restored for its next showing.
                closed.SetParent(home, keepPlace: true);
                (closed.Scale, closed.Active, closed.Get<Picture>()!.Alpha) = (Vector2.One, false, 1);
            })
            .CallAt(1.3, () =>
            {
                // The burst falls where the shake ends (0.6 + 0.7), as the whitened shape starts
                // to regain its colours.
                Lights.Show();
                ExplosionParticles.Play();
                powerup.Skull.Play("idle");
                powerup.DragParticles.Play();
            })
            .Insert(1.3, creature.PunchScale(0.3f, 0.5, vibrato: 1))
            .Insert(1.3, Whiten(powerup.Skull, 0.5, static t => 1 - t))
            .Insert(1.6, CharacterText.Element.ScaleTo(1, 0.5).With(Ease.OutBack))
            .Insert(1.8, UnlockedText.Element.ScaleTo(1, 0.5).With(Ease.OutBack));
    }

    Sequence Exit(PowerUpController powerup)
    {
        var creature = powerup.Element;
        // MoveTo(Vector2.Zero) is relative to the parent, so the creature must change parent at
        // 0.5 before that move starts; otherwise it would stay at the holder's origin. MainParent
        // is read at that moment, so a change made during the show is respected.
        return new Sequence()
            .CallAt(0, () =>
            {
                powerup.DragParticles.Stop();
                powerup.Skull.Effect = null;
            })
            .Insert(0, CharacterText.Element.ScaleTo(0, 0.3).With(Ease.InQuad))
            .Insert(0.2, UnlockedText.Element.ScaleTo(0, 0.3).With(Ease.InQuad))
            .CallAt(0.3, Lights.Hide)
            .Insert(0.3, Overlay.FadeTo(0, 0.5))
            .CallAt(0.5, () => creature.SetParent(powerup.MainParent, keepPlace: true))
            .Insert(0.5, creature.MoveTo(Vector2.Zero, 0.3).With(Ease.OutQuint))
            .Insert(0.5, creature.ScaleTo(1, 0.3).With(Ease.InBack));
    }

    /// <summary>Leaves only the shape of the creature, or brings it back.</summary>
    Tween Whiten(Figure creature, double seconds, Func<float, float> part) => this.Progress(seconds, t =>
        {
            // part must stay within 0 to 1 to fit a byte. Halfway, either direction gives 127
            // (127.5 cut short).
            var light = (byte)(255 * part(t));
            flash.SetColour("_Black", new(light, light, light));
            creature.Effect = flash;
        });
}
