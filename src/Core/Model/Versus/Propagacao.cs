namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>A letter given to a cell; -1 as its origin says that it came from nowhere.</summary>
public sealed record Propagacao(int CifraOrigem, int SlotOrigem, int CifraDestino, int SlotDestino, string Letra) : IPropagacao
{
    public Propagacao()
        : this(-1, -1, -1, -1, "") { }
}
