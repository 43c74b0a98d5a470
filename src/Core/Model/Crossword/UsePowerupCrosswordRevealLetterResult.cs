/*
 * Reports a single-letter reveal, pairing the typing result with the clue named as the earlier
 * one. The parameterless constructor stands for failure and leaves both null.
 */
namespace Quorvel.Pelliwick.Domain.Crossword.PuzzleOperationResult;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

public sealed class UsePowerupCrosswordRevealLetterResult : IUsePowerupCrosswordRevealLetterResult
{
    public UsePowerupCrosswordRevealLetterResult() { }

    public UsePowerupCrosswordRevealLetterResult(ICifraCrossword cifraAnterior, IPreenchimentoResult preenchimentoResult)
    {
        CifraAnterior = cifraAnterior ?? throw new ArgumentNullException(nameof(cifraAnterior));
        PreenchimentoResult = preenchimentoResult ?? throw new ArgumentNullException(nameof(preenchimentoResult));
        // Says that both parts were supplied; it does not copy the Success of the typing result.
        Success = true;
    }

    public bool Success { get; }
    public IPreenchimentoResult? PreenchimentoResult { get; }
    public ICifraCrossword? CifraAnterior { get; }

    public int QuantidadeDeTilesRevelados() => Success ? 1 : 0;
}
