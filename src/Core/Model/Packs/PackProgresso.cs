/*
 * Records the player's progress in one pack, keyed by the pack's id, and merges it with the copy
 * from the server.
 */
namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel.DataAnnotations;

public sealed class PackProgresso
{
    public PackProgresso() { }

    public PackProgresso(Dictionary<string, object?> json)
    {
        Pack = json["Pack"].AsGuid();
        Comprado = json["Comprado"].AsBoolean();
        Completo = json["Completo"].AsBoolean();
        Fases = json["Fases"].AsInts();
    }

    [Key]
    public Guid Pack { get; set; } = Guid.NewGuid();

    public bool Comprado { get; set; }
    public bool Completo { get; set; }

    /// <summary>The places that are done.</summary>
    public List<int> Fases { get; set; } = [];

    public void AdicionarFase(int fase)
    {
        if (!Fases.Contains(fase))
            Fases.Add(fase);
    }

    public void Completar() => Completo = true;

    /// <summary>
    /// Completo counts for every phase, even one missing from Fases.
    /// </summary>
    public bool CompletouFase(int fase) => Completo || Fases.Contains(fase);

    /// <summary>
    /// The server's purchase flag replaces the local one, even true by false, but completion is
    /// never taken back. Phases are united: [1, 2] with [2, 3] gives [1, 2, 3].
    /// </summary>
    public void SincronizarComBackend(PackProgresso progressoDoBackend)
    {
        Comprado = progressoDoBackend.Comprado;
        Completo |= progressoDoBackend.Completo;
        Fases = [.. Fases.Union(progressoDoBackend.Fases)];
    }
}
