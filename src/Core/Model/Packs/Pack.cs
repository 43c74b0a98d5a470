/*
 * Holds a pack with its list of phases, read from parsed JSON, and remembers when it was last
 * played. GeneratePackResumo gives a lighter copy for uses that need no phases.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>Puzzles on one theme, beside the adventure.</summary>
public sealed class Pack
{
    public Pack() { }

    /// <summary>
    /// The keys must all be there, since the indexer throws on a missing one. New comes from the
    /// key Novo, and LastInteractionTime is not read, so it starts at 0.
    /// </summary>
    public Pack(Dictionary<string, object?> json)
    {
        Id = json["Id"].AsGuid();
        Nome = json["Nome"].AsString();
        NomeCurto = json["NomeCurto"].AsString();
        New = json["Novo"].AsBoolean();
        BadgeUrl = json["BadgeUrl"].AsString();
        IconeUrl = json["IconeUrl"].AsString();
        IconeGrandeUrl = json["IconeGrandeUrl"].AsString();
        Fases = json["Fases"].AsRecords(place => new PackFase(place));
    }

    public Guid Id { get; set; }
    public string? Nome { get; set; } = "";
    public string? NomeCurto { get; set; } = "";
    public bool New { get; set; }
    public string? BadgeUrl { get; set; } = "";
    public string? IconeUrl { get; set; } = "";
    public string? IconeGrandeUrl { get; set; } = "";
    public List<PackFase> Fases { get; set; } = [];

    /// <summary>
    /// When the player last opened a puzzle of this pack, by <see cref="TimeUtil"/>; 0 while it is not being played.
    /// </summary>
    public int LastInteractionTime { get; set; }

    public void UpdateLastInteractionTime() => LastInteractionTime = TimeUtil.GetTimeSinceEpoch();

    /// <summary>
    /// Returns the pack to the state of not being played.
    /// </summary>
    public void ResetLastInteractionTime() => LastInteractionTime = 0;

    /// <summary>
    /// Carries the number of phases at this moment instead of the list, so phases added later do
    /// not change it. The last interaction time is left out.
    /// </summary>
    public PackResumo GeneratePackResumo() =>
        new()
        {
            Id = Id,
            Nome = Nome,
            NomeCurto = NomeCurto,
            New = New,
            BadgeUrl = BadgeUrl,
            IconeUrl = IconeUrl,
            IconeGrandeUrl = IconeGrandeUrl,
            FasesCount = Fases.Count,
        };
}
