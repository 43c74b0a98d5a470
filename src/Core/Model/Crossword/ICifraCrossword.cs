namespace Quorvel.Pelliwick.Domain.Interface.Crossword;

using System.Numerics;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

/// <summary>A clue on the grid.</summary>
public interface ICifraCrossword : ICifra
{
    ICifraCrosswordTransform CifraTransform { get; }

    /// <summary>The cells along the answer, shared with the clues that cross it.</summary>
    IReadOnlyList<ISlotCrossword> Slots { get; }

    /// <summary>Solved.</summary>
    bool Valid { get; }

    Vector2? SlotSelecionadoCoordinates { get; }
    bool NeedsRating { get; }
    ISlotCrossword? SlotSelecionado { get; }

    /// <summary>Finds the clue's cells among those of the grid.</summary>
    void RefreshSlots(IReadOnlyList<ISlotCrossword> slots);

    ISlotCrossword? PrimeiroSlotNaoValidado();

    /// <summary>A solved clue has no selected cell.</summary>
    ISlotCrossword? SelecionarSlot(ISlotCrossword? slot);

    bool ContainsSlot(Vector2 coordinates);
    ISlotCrossword? SelecionarProximoSlot();
    bool Apagar(Vector2 coordinates);
    void ApagarPreenchidas(ISlotCrossword? slotToKeep);

    /// <summary>Whether the letter of this cell is all that the answer lacks.</summary>
    bool AcertaOuErraCasoRevelarSlot(Vector2 coordinates);

    /// <summary>The open cell before the selected one; the search ends at the first cell.</summary>
    ISlotCrossword? SlotAnteriorVazio();

    /// <summary>Judges the answer and locks what is right in it.</summary>
    IValidarCifraResult Validar();

    void RevelarResposta();
    void RefreshPlayerPuzzleConfig(IPlayerPuzzleConfig playerPuzzleConfig);
    int SlotIndex(Vector2 coordinates);
    int QuantidadeDeSlotsVazios();
    ISlotCrossword? PrimeiroSlot();
    Vector2 FirstSlotCoordinates();
    void Preencher(string letra);
    ISlotCrossword? SelecionarPrimeiroSlotNaoValidado();
    ISlotCrossword? SlotOnPosition(Vector2 coordinates);
    void ApagarSlotsErrados(ISlotCrossword? slotToKeep);
}
