/*
 * Plays two particle bursts and a ring that widens as it fades, then destroys itself.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Bursts once and goes.</summary>
public sealed class SlotExplosionController : Component
{
    public required Particles StarBurstEmitter { get; init; }

    public required Particles WhiteSparksEmitter { get; init; }

    public required Picture Ring { get; init; }

    public void PlayAnimationAndDie()
    {
        StarBurstEmitter.Play();
        WhiteSparksEmitter.Play();
        Ring.Element.Scale = new(0.3f);
        Ring.Element.ScaleTo(1.9f, 0.45).With(Ease.OutQuart);
        Ring.FadeTo(0, 0.45);
        Run(Die());

        IEnumerator<Wait> Die()
        {
            // The last star may appear at the end of the burst and live longest: 0.1 + 1.1 = 1.2
            // seconds with SlotTemplates.Explosion.
            yield return Wait.Seconds(StarBurstEmitter.Duration + StarBurstEmitter.Lifetime.Max);
            Destroy();
        }
    }
}
