/*
 * Holds a world in one language: its number, version, share texts and the tree of groups and
 * places. Puzzles appear in that tree only as the Guids in Fase, so their contents have to be
 * looked up separately.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>A world of the adventure: groups of places, each with a puzzle.</summary>
public sealed class Mundo : IMundo
{
    public Mundo() { }

    public Mundo(Dictionary<string, object?> json)
    {
        Id = json["Id"].AsGuid();
        Language = json["Language"].AsGuid();
        Numero = json["Numero"].AsInt();
        Nome = json["Nome"].AsString();
        Versao = json["Versao"].AsInt();
        ShareUrl = json["ShareUrl"].AsString();
        ShareThumbUrl = json["ShareThumbUrl"].AsString();
        ShareMessage = json["ShareMessage"].AsString();
        // Each record builds its group, which builds its places in turn, so a key missing at any
        // depth makes the whole world fail to load.
        GruposDeFases = json["GruposDeFases"].AsRecords(group => new GrupoDeFases(group));
    }

    public Guid Id { get; set; }
    public Guid Language { get; set; }
    public int Numero { get; set; }
    public string? Nome { get; set; } = "";
    public int Versao { get; set; }
    public string? ShareUrl { get; set; } = "";
    public string? ShareThumbUrl { get; set; } = "";
    public string? ShareMessage { get; set; } = "";
    public List<GrupoDeFases> GruposDeFases { get; set; } = [];
}
