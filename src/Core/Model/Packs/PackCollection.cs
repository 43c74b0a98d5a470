/*
 * Holds one collection of packs read from parsed JSON, where each record under "Packs" becomes a
 * PackResumo. The parameterless constructor leaves the defaults instead, among them a fresh random
 * Id and an empty list.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class PackCollection
{
    public PackCollection() { }

    public PackCollection(Dictionary<string, object?> json)
    {
        Id = json["Id"].AsGuid();
        Language = json["Language"].AsGuid();
        Nome = json["Nome"].AsString();
        BadgeUrl = json["BadgeUrl"].AsString();
        Versao = json["Versao"].AsInt();
        PackResumos = json["Packs"].AsRecords(pack => new PackResumo(pack));
    }

    public Guid Id { get; set; } = Guid.NewGuid();
    public Guid Language { get; set; }
    public string? Nome { get; set; } = "";
    public string? BadgeUrl { get; set; } = "";
    public int Versao { get; set; }
    public List<PackResumo> PackResumos { get; set; } = [];
}
