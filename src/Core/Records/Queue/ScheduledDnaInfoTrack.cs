namespace Quorvel.Pelliwick.Domain;

/// <summary>The player's habits on a puzzle, not yet told to the server.</summary>
public sealed class ScheduledDnaInfoTrack
{
    public ScheduledDnaInfoTrack() { }

    public ScheduledDnaInfoTrack(DnaInfo info) => Info = info;

    /// <summary>Given by the database when the record is first saved.</summary>
    public Guid Id { get; set; }

    public DnaInfo Info { get; set; } = new();
}
