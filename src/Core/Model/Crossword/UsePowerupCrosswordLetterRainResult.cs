/*
 * Reports the cells uncovered by one use of the letter rain, with one reveal result per cell;
 * success and the tile count both follow from that list.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

public sealed class UsePowerupCrosswordLetterRainResult : IUsePowerupCrosswordLetterRainResult
{
    public UsePowerupCrosswordLetterRainResult() { }

    /// <summary>
    /// An empty list is refused, so that a result built here starts out successful.
    /// </summary>
    public UsePowerupCrosswordLetterRainResult(List<IRevelarSlotResult> slotsReveladosResults)
    {
        ArgumentNullException.ThrowIfNull(slotsReveladosResults);
        if (slotsReveladosResults.Count == 0)
            throw new ArgumentException("Value cannot be an empty collection.", nameof(slotsReveladosResults));
        SlotsReveladosResults = slotsReveladosResults;
    }

    /// <summary>
    /// False after the parameterless constructor, whose list is empty.
    /// </summary>
    public bool Success => SlotsReveladosResults.Count > 0;
    public List<IRevelarSlotResult> SlotsReveladosResults { get; } = [];

    public int QuantidadeDeTilesRevelados() => SlotsReveladosResults.Count;
}
