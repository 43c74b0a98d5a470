/*
 * Carries only the Id and Versao of a collection, so versions can be compared without reading any
 * packs.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>Tells whether the stored collection is current.</summary>
public sealed class PackCollectionResumo
{
    public PackCollectionResumo() { }

    public PackCollectionResumo(Dictionary<string, object?> json)
    {
        Id = json["Id"].AsGuid();
        Versao = json["Versao"].AsInt();
    }

    public Guid Id { get; set; }
    public int Versao { get; set; }
}
