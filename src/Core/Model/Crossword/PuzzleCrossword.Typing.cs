/*
 * Handles typing, erasing and revealing, with the selected clue as the shared state. Typing writes
 * a letter, judges the crossing clue and then the selected one, moves the selection and lets
 * correct answers propagate. Revealing judges the clues through the cell but neither propagates
 * nor moves the selection itself. Typing and erasing throw when no clue is selected.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using System.Numerics;
using Quorvel.Pelliwick.Domain.Crossword.PuzzleOperationResult;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

public sealed partial class PuzzleCrossword
{
    public IPreenchimentoResult Preencher(string letra)
    {
        var cifra = CifraSelecionada ?? throw NenhumaCifraSelecionada();
        // A solved clue takes no letter: the key press just moves on to the next clue, and the
        // result's Success stays false.
        if (cifra.Valid)
        {
            SelecionarProximaCifra();
            return new PreenchimentoResult(SelecaoAtual());
        }
        // Matches both no selected cell and a locked one; the letter is dropped and the selection
        // moves.
        if (cifra.SlotSelecionado is not { Valid: false } slot)
        {
            SelecionarProximoSlot();
            return new PreenchimentoResult(SelecaoAtual());
        }

        var cruzada = CrossingCifra(cifra, slot.Coordinates);
        cifra.Preencher(letra);
        // The crossing clue is judged first and keeps the new cell. Were the selected clue judged
        // first, a wrong answer could erase the letter before the crossing clue had been judged
        // with it.
        var estadoDaCruzada = cruzada is null ? null : ValidarCifra(cruzada, slot);
        var estado = ValidarCifra(cifra, null);
        // An unfinished answer advances the cell; a wrong one or a typo returns to the first cell
        // still open; a correct one moves nothing here.
        if (estado.EstadoDaResposta == EstadoDaResposta.NaoPreenchida)
            SelecionarProximoSlot();
        else if (estado.EstadoDaResposta != EstadoDaResposta.Correta)
            cifra.SelecionarPrimeiroSlotNaoValidado();
        // Arguments run left to right, so the selection is read after both propagations.
        return new PreenchimentoResult(estado, estadoDaCruzada, Propagar(estado), Propagar(estadoDaCruzada), SelecaoAtual());
    }

    /// <summary>Clears the selected cell or, when that is empty, the open cell before it.</summary>
    public IApagarResult Apagar()
    {
        var cifra = CifraSelecionada ?? throw NenhumaCifraSelecionada();
        var slot = cifra.SlotSelecionado;
        var erased = slot is not null && slot.Apagar();
        // Reached when the selected cell is missing, locked or blank. The selection moves back
        // even if the earlier cell held no letter, in which case the result names no erased cell.
        if (!erased && cifra.SlotAnteriorVazio() is { } anterior)
        {
            slot = cifra.SelecionarSlot(anterior);
            erased = anterior.Apagar();
        }
        return new ApagarResult(SelecaoAtual(), erased ? slot : null);
    }

    public IRevelarSlotResult RevelarSlot(ISlotCrossword slot)
    {
        // Must precede the validations, so that both directions are judged with the revealed
        // letter.
        slot.Revelar();
        return new RevelarSlotResult(slot, Validar(CifraDirection.Across), Validar(CifraDirection.Down));

        // Gives null when no clue runs through the cell in that direction.
        IValidarCifraResult? Validar(CifraDirection direction) =>
            CifraOfSlot(slot.Coordinates, direction) is { } cifra ? ValidarCifra(cifra, null) : null;
    }

    public void RevelarPuzzle()
    {
        foreach (var cifra in Cifras)
        {
            cifra.RevelarResposta();
            cifra.SelecionarSlot(null);
        }
    }

    /// <summary>
    /// Comparing with true turns a missing crossing clue into false; an unknown transform gives
    /// false as well.
    /// </summary>
    public bool CompletaCifraCruzadaCasoPreencherSlot(ICifraCrosswordTransform cifraTransform, Vector2 coordinates) =>
        GetCifraFromTransform(cifraTransform) is { } cifra
        && CrossingCifra(cifra, coordinates)?.AcertaOuErraCasoRevelarSlot(coordinates) == true;

    Selecao SelecaoAtual() => new(CifraSelecionada!, CifraSelecionada!.SlotSelecionado);

    /// <summary>Judges an answer and erases what is wrong in it; a letter typed a moment ago can be kept.</summary>
    static IValidarCifraResult ValidarCifra(ICifraCrossword cifra, ISlotCrossword? slotToKeep)
    {
        // The verdict is taken before erasing, so it describes the answer as the player left it.
        var result = cifra.Validar();
        if (result.EstadoDaResposta == EstadoDaResposta.Incorreta)
            cifra.ApagarPreenchidas(slotToKeep);
        if (result.EstadoDaResposta == EstadoDaResposta.Typo)
            cifra.ApagarSlotsErrados(slotToKeep);
        return result;
    }

    /// <summary>
    /// Gives an empty list, not null, for a missing crossing clue or an answer that is not correct.
    /// </summary>
    List<IPropagacao> Propagar(IValidarCifraResult? result) =>
        result?.EstadoDaResposta == EstadoDaResposta.Correta ? Propagador.Propagar(this, result.CifraValidada) : [];
}
