namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>Gives away letters. Chance decides, so one player does it and the other repeats the result.</summary>
public interface IPropagador
{
    /// <param name="cifraParaPropagar">The clue just answered, where it matters.</param>
    List<IPropagacao> Propagar(IReadOnlyList<ICifraMultiplayer> cifras, ICifraMultiplayer? cifraParaPropagar);
}

public interface IPropagacao
{
    int CifraOrigem { get; }
    int SlotOrigem { get; }
    int CifraDestino { get; }
    int SlotDestino { get; }
    string Letra { get; }
}
