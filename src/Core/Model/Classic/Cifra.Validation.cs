/*
 * Judges the letters in the cells and applies the verdict. ChecarEstadoDaResposta only looks,
 * while Validar also locks cells, and a wrong answer that is no typo leaves them untouched.
 * CompletaCasoPreencherSlot lets letters from outside avoid finishing a clue.
 */
namespace Quorvel.Pelliwick.Domain;

using Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;
using Quorvel.Pelliwick.Domain.PuzzleOperationResult;

public sealed partial class Cifra
{
    /// <summary>
    /// A clue without a board behaves as if wrong words are erased.
    /// </summary>
    bool EraseWrongWord => Puzzle?.EraseWrongWord ?? true;

    public IValidarCifraResult ChecarEstadoDaResposta()
    {
        // Has to come first: a typo or a wrong answer is only declared once all cells are filled.
        if (!Slots.TrueForAll(slot => slot.Preenchido()))
            return new ValidarCifraResult(EstadoDaResposta.NaoPreenchida);
        var filled = string.Concat(Slots.Select(slot => slot.LetraPreenchida));
        // Both sides are raised by the same rule, so case cannot make a right answer wrong.
        if (filled.ToUpperCurrentLanguage() == RespostaNormalizada.ToUpperCurrentLanguage())
            return new ValidarCifraResult(EstadoDaResposta.Correta);
        return VerificarTypo(Slots) is { } typo
            ? new ValidarCifraResult(EstadoDaResposta.Typo, typo)
            : new ValidarCifraResult(EstadoDaResposta.Incorreta);
    }

    public ITypoResult? VerificarTypo(List<Slot> slots) => Puzzle is null ? TypoResult.Find(slots) : Puzzle.VerificarTypo(slots);

    /// <summary>Judges the answer and locks what is right in it.</summary>
    public IValidarCifraResult Validar()
    {
        var result = ChecarEstadoDaResposta();
        if (result.EstadoDaResposta == EstadoDaResposta.Typo)
            RevelarRespostaAposTypo();
        if (result.EstadoDaResposta == EstadoDaResposta.Correta)
        {
            RevelarResposta(true);
            RemoverAnagrama();
        }
        return result;
    }

    public void RevelarRespostaAposTypo()
    {
        foreach (var slot in Slots.Where(slot => slot.IsCorrect()))
        {
            slot.Revelar(true);
            slot.Anagramed = false;
        }
    }

    /// <summary>
    /// The counterpart of RevelarRespostaAposTypo: it clears just the cells that method leaves
    /// open.
    /// </summary>
    public void ApagarRespostaAposTypo()
    {
        foreach (var slot in Slots.Where(slot => !slot.IsCorrect()))
            slot.Apagar(false);
    }

    /// <summary>Whether a letter from outside in this cell would end the clue, which is left to the player.</summary>
    public bool CompletaCasoPreencherSlot(int index)
    {
        // With two cells empty, one letter cannot fill the clue.
        if (QuantidadeDeSlotsVazios() >= 2)
            return false;
        // If wrong words are erased, filling the last empty cell ends the clue either way. If they
        // stay, it ends only when all other cells are right. For CASA filled as CXS_, cell 3 gives
        // true in the first case and false in the second.
        return EraseWrongWord
            ? Slots[index].IsEmpty()
            : Slots.TrueForAll(slot => slot.Indice == index || slot.LetraPreenchida == slot.LetraCorreta);
    }
}
