namespace Quorvel.Pelliwick.Domain.Interface.Crossword;

using System.Numerics;

/// <summary>Gives letters of a solved answer to other clues.</summary>
public interface IPropagador
{
    /// <summary>The letters given, in the order in which they were revealed.</summary>
    List<IPropagacao> Propagar(IPuzzleCrossword puzzleCrossword, ICifraCrossword cifraParaPropagar);
}

public interface IPropagacao
{
    Vector2? SlotOrigem { get; }
    Vector2 SlotDestino { get; }
    string Letra { get; }
}
