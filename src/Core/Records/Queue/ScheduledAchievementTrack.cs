namespace Quorvel.Pelliwick.Domain;

/// <summary>Achievements that came a step nearer, not yet told to the server.</summary>
public sealed class ScheduledAchievementTrack
{
    public ScheduledAchievementTrack() { }

    public ScheduledAchievementTrack(List<string> raizesDosIdentificadores) =>
        this.raizesDosIdentificadores = raizesDosIdentificadores;

    /// <summary>Given by the database when the record is first saved.</summary>
    public Guid Id { get; set; }

    public List<string> raizesDosIdentificadores { get; set; } = [];
}
