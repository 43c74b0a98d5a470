/*
 * Records one given letter with its target cell and, where known, its source.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using System.Numerics;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

public sealed record Propagacao(Vector2? SlotOrigem, Vector2 SlotDestino, string Letra) : IPropagacao
{
    public Propagacao()
        : this(null, Vector2.Zero, "") { }
}
