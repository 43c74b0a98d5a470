/*
 * Turns keyboard input into changes of the selected cell. Preencher refuses solved clues and
 * locked cells, reporting a failed fill, and otherwise erases or writes, passes a written letter
 * to ValidarResposta and saves.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed partial class Puzzle
{
    /// <summary>A key of the keyboard: a letter, or a blank that erases.</summary>
    public void Preencher(string? letra, bool selectNextSlot)
    {
        if (CifraSelecionada is not { } cifra)
            return;
        if (cifra.Correto && !RespostaPrincipalSelecionada)
        {
            if (!string.IsNullOrEmpty(letra))
                SelecionarProximaCifra(true);
            PuzzleController.AplicarPreenchimentoFalho();
            return;
        }
        // A locked cell is never changed: a blank steps back from it and a letter steps forward.
        if (cifra.SlotSelecionado is not { Validado: false } slot)
        {
            if (cifra.SlotSelecionado is not null && string.IsNullOrEmpty(letra))
                SelecionarSlotAnterior();
            else
                SelecionarProximoSlot(true);
            PuzzleController.AplicarPreenchimentoFalho();
            return;
        }
        if (string.IsNullOrWhiteSpace(letra))
        {
            if (!cifra.Apagar())
                ApagarSlotAnterior();
            PuzzleController.AplicarPreenchimentoBackspace();
        }
        else
        {
            cifra.Preencher(letra);
            ValidarResposta(slot, selectNextSlot);
        }
        Save();
    }

    /// <summary>
    /// Backspace on an empty cell erases the one before it by calling Preencher again, which ends
    /// once a filled, unlocked cell has been cleared.
    /// </summary>
    void ApagarSlotAnterior()
    {
        SelecionarSlotAnterior();
        if (CifraSelecionada!.SlotSelecionado is { } slot && slot.Preenchido() && (SkipFilledSlots || !slot.Validado))
            Preencher("", true);
    }
}
