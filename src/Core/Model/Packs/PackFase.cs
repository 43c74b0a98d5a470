/*
 * Ties one puzzle, by its id, to a place in a pack and to the flags that open it singly.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class PackFase
{
    public PackFase() { }

    public PackFase(Dictionary<string, object?> json)
    {
        Puzzle = json["Puzzle"].AsGuid();
        Indice = json["Indice"].AsInt();
        Free = json["Free"].AsBoolean();
        // The JSON key here is "Comprada", while PackProgresso reads "Comprado".
        Comprado = json["Comprada"].AsBoolean();
    }

    public Guid Puzzle { get; set; }
    public int Indice { get; set; } = -1;

    /// <summary>Can be played before the pack is unlocked.</summary>
    public bool Free { get; set; }

    /// <summary>Bought by itself.</summary>
    public bool Comprado { get; set; }

    public void AlterarPuzzle(Puzzle puzzle) => Puzzle = puzzle.Id;
}
