namespace Quorvel.Pelliwick.Vfx;

/// <summary>Stars burst out of a right letter; then it goes.</summary>
public sealed class ParticleLetraCorretaVfx : Component
{
    public required Particles ParticleSystem { get; init; }

    public IEnumerator<Wait> AnimarLetraCorreta()
    {
        Element.ToFront();
        Element.Active = true;
        ParticleSystem.Play();
        yield return Wait.Seconds(ParticleSystem.Duration);
        Destroy();
    }
}
