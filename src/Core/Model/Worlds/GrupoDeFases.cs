/*
 * An ordered group of a world's places; reading it from JSON builds its Fase objects too, and
 * needs all three keys.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class GrupoDeFases
{
    public GrupoDeFases() { }

    public GrupoDeFases(Dictionary<string, object?> json)
    {
        Numero = json["Numero"].AsInt();
        Indice = json["Indice"].AsInt();
        Fases = json["Fases"].AsRecords(place => new Fase(place));
    }

    public int Numero { get; set; }
    public int Indice { get; set; }
    public List<Fase> Fases { get; set; } = [];
}
