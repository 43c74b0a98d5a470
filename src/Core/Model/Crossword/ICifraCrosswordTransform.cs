namespace Quorvel.Pelliwick.Domain.Interface.Crossword;

/// <summary>Where a clue starts and which way it runs; no two clues of a board are equal in this.</summary>
public interface ICifraCrosswordTransform
{
    int X { get; }
    int Y { get; }
    CifraDirection Direction { get; }
}
