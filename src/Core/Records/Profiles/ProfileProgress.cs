/*
 * Tells how far a player has come as world, group and places done, starting at world 1, group 0.
 * In JSON the group is called "GrupoDeFases", not "Grupo".
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class ProfileProgress : IProfileProgress
{
    public ProfileProgress() { }

    public ProfileProgress(int mundo, int grupo, int fases) => (Mundo, Grupo, Fases) = (mundo, grupo, fases);

    public ProfileProgress(Dictionary<string, object?> json)
    {
        Mundo = json["Mundo"].AsInt();
        Grupo = json["GrupoDeFases"].AsInt();
        Fases = json["Fases"].AsInt();
    }

    public int Mundo { get; set; } = 1;
    public int Grupo { get; set; }

    /// <summary>How many places of the group are done.</summary>
    public int Fases { get; set; }
}
