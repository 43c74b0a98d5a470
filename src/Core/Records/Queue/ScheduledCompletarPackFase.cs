namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel.DataAnnotations;

/// <summary>Solved puzzles of a pack, not yet told to the server.</summary>
public sealed class ScheduledCompletarPackFase
{
    public ScheduledCompletarPackFase() { }

    public ScheduledCompletarPackFase(Guid pack, List<int> fases) => (Pack, Fases) = (pack, fases);

    [Key]
    public Guid Pack { get; set; }

    public List<int> Fases { get; set; } = [];

    public void AdicionarFases(List<int> fases) => Fases = [.. Fases.Union(fases)];
}
