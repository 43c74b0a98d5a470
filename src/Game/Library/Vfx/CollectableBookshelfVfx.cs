/*
 * Bounces a book on each accepted call of AnimateBook, with particles if Setup marked it as
 * unlocked.
 */
namespace Quorvel.Pelliwick.Vfx.BookLibrary;

/// <summary>Lets a book bounce when it is tapped; one that the player has sparkles.</summary>
public sealed class CollectableBookshelfVfx : Component
{
    Tween? tween;
    bool unlocked;

    public required Element AnimationTarget { get; init; }

    public required Particles Particle { get; init; }

    public void Setup(bool unlocked) => this.unlocked = unlocked;

    public void AnimateBook()
    {
        // A tap during a running animation is dropped. The added wait makes an unlocked book deaf
        // for 0.5 + 1.5 = 2 seconds, which keeps the bursts apart.
        if (VfxUtils.TweenIsActive(tween))
            return;
        var sequence = new Sequence { Target = this }.Append(AnimationTarget.PunchScale(0.05f, 0.5, vibrato: 5));
        if (unlocked)
            sequence.CallAt(0.2, Particle.Play).Wait(1.5);
        tween = sequence;
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}
