namespace Quorvel.Pelliwick.Domain.PuzzleOperationResult;

using System.Collections.Generic;
using Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;

public sealed class TypoResult(List<Slot> slotsToBeValidated, List<Slot> slotsIncorrect) : ITypoResult
{
    const int ShortestAnswer = 4;
    const int MostWrongLetters = 2;

    public TypoResult() : this([], []) { }

    public List<Slot> SlotsToBeValidated { get; } = slotsToBeValidated;
    public List<Slot> SlotsIncorrect { get; } = slotsIncorrect;

    /// <summary>Sorts the open cells of a wrong answer; null when it is too short or too wrong to be a slip.</summary>
    internal static TypoResult? Find(List<Slot> slots)
    {
        if (slots.Count < ShortestAnswer) return null;
        var result = new TypoResult();
        foreach (var slot in slots)
            if (!slot.Validado) (slot.IsCorrect() ? result.SlotsToBeValidated : result.SlotsIncorrect).Add(slot);
        return result is { SlotsIncorrect.Count: <= MostWrongLetters, SlotsToBeValidated.Count: > 0 } ? result : null;
    }
}
