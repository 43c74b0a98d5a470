namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel.DataAnnotations;

/// <summary>The player's habits on one puzzle, told to the server when it is solved.</summary>
public sealed class DnaInfo
{
    public DnaInfo() { }

    public DnaInfo(Guid puzzleId) => PuzzleId = puzzleId;

    public DnaInfo(Guid puzzleId, PuzzleType puzzleType, int numeroDoPuzzle, int saldoDeTokens) =>
        (PuzzleId, PuzzleType, NumeroPuzzle, SaldoDeTokens) = (puzzleId, puzzleType, numeroDoPuzzle, saldoDeTokens);

    [Key]
    public Guid PuzzleId { get; set; } = Guid.NewGuid();

    /// <summary>Answers that seem to have been looked up.</summary>
    public int ZuzozurCount { get; set; }

    public int TokensSpent { get; set; }
    public PuzzleType PuzzleType { get; set; }
    public int NumeroPuzzle { get; set; }
    public int SaldoDeTokens { get; set; }

    public void IncrementZuzozurCount() => ZuzozurCount++;

    public void IncrementTokensSpentCount(int price) => TokensSpent += price;
}
