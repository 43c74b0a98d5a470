namespace Quorvel.Pelliwick.Domain;

/// <summary>How often each power-up was used on one puzzle.</summary>
public sealed class PowerupUsadoPorPuzzle
{
    public PowerupUsadoPorPuzzle() { }

    public PowerupUsadoPorPuzzle(Guid puzzleId) => Id = puzzleId;

    /// <summary>The puzzle's.</summary>
    public Guid Id { get; set; }

    /// <summary>By the number of the <see cref="PowerupType"/>.</summary>
    public Dictionary<int, int> PowerupsUsados { get; set; } = [];

    public void UsePowerup(PowerupType type) => PowerupsUsados[(int)type] = PowerupsUsados.GetValueOrDefault((int)type) + 1;

    public void Resetar() => PowerupsUsados = [];
}
