namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Sparkles around a letter that was given to the player.</summary>
public sealed class SlotParticlePropagadoController : Component
{
    Routine? ending;

    public required Particles Particles { get; init; }

    /// <param name="destroyAfter">Leaves for good when the last spark has gone.</param>
    public void PlayParticles(bool destroyAfter)
    {
        ending?.Stop();
        Particles.Play();
        ending = Run(End());

        IEnumerator<Wait> End()
        {
            yield return Wait.Seconds(Particles.Duration + Particles.Lifetime.Max);
            if (destroyAfter)
                Destroy();
            else
                Element.Active = false;
        }
    }

    /// <summary>The living sparks finish.</summary>
    public void StopParticles() => Particles.Stop();
}
