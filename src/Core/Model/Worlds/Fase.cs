/*
 * Ties a position to a puzzle by the puzzle's Guid alone.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>The place of one puzzle.</summary>
public sealed class Fase
{
    public Fase() { }

    public Fase(Dictionary<string, object?> json)
    {
        // The indexer throws KeyNotFoundException when a key is absent, so both keys are required.
        Puzzle = json["Puzzle"].AsGuid();
        Indice = json["Indice"].AsInt();
    }

    public Guid Puzzle { get; set; }
    public int Indice { get; set; } = -1;

    public void AlterarPuzzle(Puzzle puzzle) => Puzzle = puzzle.Id;
}
