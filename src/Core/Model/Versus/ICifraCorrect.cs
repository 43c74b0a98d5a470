namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>A clue answered right, and the letters that it gave away.</summary>
public interface ICifraCorrect
{
    int CifraIndex { get; }

    /// <summary>The cell in which the last letter was typed.</summary>
    int SlotIndex { get; }

    IReadOnlyList<IPropagacao> Propagacoes { get; }
}
