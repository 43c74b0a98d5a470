/*
 * Fills, erases and judges the answer of one clue. Letters go into SlotSelecionado, which must
 * have been set by a selection first. Validar takes its verdict from ChecarEstadoDaResposta and
 * then locks the cells that the verdict shows to be right. Crossing clues share these cells, so a
 * change here shows there too.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using System.Numerics;
using Quorvel.Pelliwick.Domain.Crossword.PuzzleOperationResult;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

public sealed partial class CifraCrossword
{
    public void Preencher(string letra) =>
        (SlotSelecionado ?? throw new InvalidOperationException("nenhum slot selecionado")).Preencher(letra);

    public bool Apagar(Vector2 coordinates) => SlotOnPosition(coordinates)?.Apagar() ?? false;

    public void ApagarPreenchidas(ISlotCrossword? slotToKeep)
    {
        foreach (var slot in slots)
            if (slot != slotToKeep)
                slot.Apagar();
    }

    public void ApagarSlotsErrados(ISlotCrossword? slotToKeep)
    {
        foreach (var slot in slots)
            if (slot != slotToKeep && !slot.Correto())
                slot.Apagar();
    }

    public IValidarCifraResult Validar()
    {
        var result = ChecarEstadoDaResposta();
        if (result.EstadoDaResposta == EstadoDaResposta.Correta)
            RevelarResposta();
        // Only a Typo verdict carries a TypoResult: some cells are locked, but the clue itself
        // stays open.
        result.TypoResult?.SlotsToBeValidated.ForEach(slot => slot.Revelar());
        return result;
    }

    public void RevelarResposta()
    {
        Valid = true;
        foreach (var slot in slots)
            slot.Revelar();
    }

    /// <summary>
    /// With EraseWrongWord the other cells need only be filled, since a wrong full word is judged
    /// as well; without it they must be right. For CAT filled as C, X and a gap, asking about the
    /// gap gives true with EraseWrongWord and false without.
    /// </summary>
    public bool AcertaOuErraCasoRevelarSlot(Vector2 coordinates)
    {
        var others = slots.Where(slot => slot.Coordinates != coordinates);
        return PlayerPuzzleConfig.EraseWrongWord
            ? !others.Any(slot => slot.Empty())
            : others.All(slot => slot.LetraPreenchida == slot.LetraCorreta);
    }

    ValidarCifraResult ChecarEstadoDaResposta()
    {
        if (slots.Exists(slot => slot.Empty()))
            return new(this, EstadoDaResposta.NaoPreenchida, null);
        var filled = string.Concat(slots.Select(slot => slot.LetraPreenchida));
        if (filled.ToUpper(Culture) == RespostaNormalizada.ToUpper(Culture))
            return new(this, EstadoDaResposta.Correta, null);
        // Without EraseWrongWord a full but wrong answer counts as unfinished, so Typo and
        // Incorreta cannot result.
        if (!PlayerPuzzleConfig.EraseWrongWord)
            return new(this, EstadoDaResposta.NaoPreenchida, null);
        return VerificarTypo() is { } typo ? new(this, EstadoDaResposta.Typo, typo) : new(this, EstadoDaResposta.Incorreta, null);
    }

    TypoResult? VerificarTypo() =>
        PlayerPuzzleConfig.ValidateTypos && TypoRule.Find(slots, slot => slot.Valid, slot => slot.Correto()) is { } typo
            ? new(typo.Right, typo.Wrong)
            : null;
}
