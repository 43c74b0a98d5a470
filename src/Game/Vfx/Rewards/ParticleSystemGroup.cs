namespace Quorvel.Pelliwick.Vfx;

/// <summary>Several kinds of particles that make one explosion.</summary>
public sealed class ParticleSystemGroup : Component
{
    public required Particles[] Particles { get; init; }

    public void Play()
    {
        foreach (var particles in Particles)
            particles.Play();
    }

    public void Stop()
    {
        foreach (var particles in Particles)
            particles.Stop();
    }
}
