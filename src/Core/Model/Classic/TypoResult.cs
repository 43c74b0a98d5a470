/*
 * Carries the outcome of a typo check as two lists, the cells to lock and the wrong ones.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleOperationResult;

using Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;

public sealed class TypoResult(List<Slot> slotsToBeValidated, List<Slot> slotsIncorrect) : ITypoResult
{
    public TypoResult()
        : this([], []) { }

    public List<Slot> SlotsToBeValidated { get; } = slotsToBeValidated;
    public List<Slot> SlotsIncorrect { get; } = slotsIncorrect;

    /// <summary>
    /// TypoRule decides, given each cell's lock and correctness; null means no typo.
    /// </summary>
    internal static TypoResult? Find(List<Slot> slots) =>
        TypoRule.Find(slots, slot => slot.Validado, slot => slot.IsCorrect()) is { } typo ? new(typo.Right, typo.Wrong) : null;
}
