namespace Quorvel.Pelliwick.Vfx;

/// <summary>Turns its element for ever.</summary>
public sealed class Rotator : Component
{
    const float Degrees = 45;

    /// <summary>Eighths of a turn a second, counter-clockwise.</summary>
    public float Speed { get; set; } = 5;

    protected override void Update() => Element.Angle += Degrees * Speed * Stage.Time.Delta;
}
