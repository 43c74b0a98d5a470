namespace Quorvel.Pelliwick.Domain.Crossword;

using System.Numerics;
using Quorvel.Pelliwick.Domain.Crossword.PuzzleOperationResult;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

/// <summary>Types the right letter into the cell that it is dropped on, and locks it.</summary>
public sealed class PowerupCrosswordRevealLetter(IPowerupCrosswordRevealLetterConfig config) : IPowerupCrossword
{
    public IPowerupConfig Config => config;

    public PowerupType GetPowerupType() => config.PowerupType;

    public IUsePowerupCrosswordResult Use(IPuzzleCrossword puzzle, ICifraCrosswordTransform cifra, Vector2 slotCoordinates)
    {
        if (
            puzzle.IsComplete()
            || puzzle.GetCifraFromTransform(cifra) is not { Valid: false } target
            || target.SlotOnPosition(slotCoordinates) is not { Valid: false } slot
        )
            return new UsePowerupCrosswordRevealLetterResult();

        var cifraAnterior = puzzle.CifraSelecionada!;
        // A touch of the selected cell would turn to the crossing clue.
        if (cifraAnterior.SlotSelecionado != slot)
            puzzle.SelecionarSlot(slotCoordinates);
        // A touch may select the first open cell of the clue instead.
        puzzle.CifraSelecionada!.SelecionarSlot(slot);
        var preenchimento = puzzle.Preencher(slot.LetraCorreta);
        slot.Revelar();
        return new UsePowerupCrosswordRevealLetterResult(cifraAnterior, preenchimento);
    }
}
