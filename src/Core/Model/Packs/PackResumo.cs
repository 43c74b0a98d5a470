/*
 * Describes a pack by its names, image addresses and number of phases, without the phases
 * themselves. PackCollection builds one from each record under its "Packs" key.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>A pack as its collection shows it.</summary>
public sealed class PackResumo
{
    public PackResumo() { }

    public PackResumo(Dictionary<string, object?> json)
    {
        Id = json["Id"].AsGuid();
        Nome = json["Nome"].AsString();
        NomeCurto = json["NomeCurto"].AsString();
        // Read from the key "Novo", not from the property's own name.
        New = json["Novo"].AsBoolean();
        BadgeUrl = json["BadgeUrl"].AsString();
        IconeUrl = json["IconeUrl"].AsString();
        IconeGrandeUrl = json["IconeGrandeUrl"].AsString();
        // Taken as sent, since no phases are held here to count.
        FasesCount = json["FasesCount"].AsInt();
    }

    public Guid Id { get; set; }
    public string? Nome { get; set; } = "";
    public string? NomeCurto { get; set; } = "";
    public bool New { get; set; }
    public string? BadgeUrl { get; set; } = "";
    public string? IconeUrl { get; set; } = "";
    public string? IconeGrandeUrl { get; set; } = "";
    public int FasesCount { get; set; }
}
