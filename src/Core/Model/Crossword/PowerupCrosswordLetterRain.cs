/*
 * Turns the board and the configured amounts into a LetterRain, which picks the cells, and reveals
 * each picked cell through the puzzle. The three predicates tell it which cells are open, which
 * begin a clue and which would end one.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using System.Numerics;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

/// <summary>Reveals letters all over the board.</summary>
public sealed class PowerupCrosswordLetterRain(IPowerupCrosswordLetterRainConfig config) : IPowerupCrossword
{
    public IPowerupConfig Config => config;

    public PowerupType GetPowerupType() => config.PowerupType;

    public IUsePowerupCrosswordResult Use(IPuzzleCrossword puzzle, ICifraCrosswordTransform cifra, Vector2 slotCoordinates)
    {
        // A complete board gets the result without reveals, the same one as when no cell is
        // picked.
        if (puzzle.IsComplete())
            return new UsePowerupCrosswordLetterRainResult();
        // One entry is drawn at random for this use; an empty list counts as 0.
        var primeirasLetras = config.ArrayRevelacaoPrimeiraLetra;
        var chuva = new LetterRain<ISlotCrossword>(
            slot => !slot.Valid,
            slot => CifrasOf(slot).Any(cifra => cifra.PrimeiroSlot() == slot),
            slot => CifrasOf(slot).Any(cifra => cifra.AcertaOuErraCasoRevelarSlot(slot.Coordinates))
        )
        {
            // The comparison is strict: with a cut of 0.5, a Progress of exactly 0.5 already takes
            // the mid-game amount.
            Letters =
                puzzle.Progress < config.PercentualCorteTabuleiro
                    ? config.QuantidadeLetrasReveladasInicio
                    : config.QuantidadeLetrasReveladasMeioJogo,
            FirstLetters = primeirasLetras.Count == 0 ? 0 : primeirasLetras.RandomElement(),
            LettersToEndAWord = config.QuantidadeMaximaDeLetrasReveladasParaRevelarUmaCifra,
        };
        // Building the list runs the lazy Select once. Counting and passing on the bare query
        // instead would reveal the cells again.
        List<IRevelarSlotResult> revelados = [.. chuva.Fall(puzzle.Slots).Select(puzzle.RevelarSlot)];
        return revelados.Count == 0
            ? new UsePowerupCrosswordLetterRainResult()
            : new UsePowerupCrosswordLetterRainResult(revelados);

        IEnumerable<ICifraCrossword> CifrasOf(ISlotCrossword slot) =>
            puzzle.Cifras.Where(cifra => cifra.ContainsSlot(slot.Coordinates));
    }
}
