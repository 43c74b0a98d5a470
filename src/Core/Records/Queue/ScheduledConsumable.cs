namespace Quorvel.Pelliwick.Domain;

/// <summary>A power-up that was used, not yet told to the server.</summary>
public sealed class ScheduledConsumable
{
    public ScheduledConsumable() { }

    public ScheduledConsumable(Guid puzzleId, PowerupType powerupType, Guid language) =>
        (Puzzle, PowerupType, Language) = (puzzleId, powerupType, language);

    /// <summary>Given by the database when the record is first saved.</summary>
    public Guid Id { get; set; }

    public Guid Puzzle { get; set; }
    public PowerupType PowerupType { get; set; }
    public Guid Language { get; set; }
}
