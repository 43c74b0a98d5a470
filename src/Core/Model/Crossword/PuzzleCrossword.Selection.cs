/*
 * Moves the cursor of the board, which has two levels: CifraSelecionada is the clue, and that
 * clue's SlotSelecionado is the cell. Changes of clue here go through Selecionar, which sets both.
 * Touches find their clue in cifrasBySlot by coordinates and direction, while stepping walks a
 * round of Cifras and lets Proxima choose. ProximaCifra and CifraAnterior only look ahead or back;
 * their Selecionar counterparts also move the cursor.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using System.Numerics;
using System.Text.Json.Serialization;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

public sealed partial class PuzzleCrossword
{
    /// <summary>
    /// JsonIgnore keeps the selection out of stored boards, so it has to be made again after
    /// loading.
    /// </summary>
    [JsonIgnore]
    public ICifraCrossword? CifraSelecionada { get; private set; }

    public CifraDirection CurrentDirection => CifraSelecionada?.CifraTransform.Direction ?? CifraDirection.Across;

    public Vector2? SelecionarCifra(ICifraCrosswordTransform cifraTransform) =>
        GetCifraFromTransform(cifraTransform) is { } cifra ? Selecionar(cifra, cifra.PrimeiroSlotNaoValidado()) : null;

    public Vector2? SelecionarSlot(Vector2 coordinates) =>
        CifraOfSlot(coordinates) is { } cifra ? SelecionarSlot(cifra.CifraTransform, coordinates) : null;

    /// <summary>
    /// An unknown clue, or a cell outside it, returns null and leaves the cursor alone.
    /// </summary>
    public Vector2? SelecionarSlot(ICifraCrosswordTransform cifraTransform, Vector2 coordinates)
    {
        if (GetCifraFromTransform(cifraTransform) is not { } cifra || cifra.SlotOnPosition(coordinates) is not { } slot)
            return null;
        // The clue is compared first because a clue keeps its SlotSelecionado after the cursor
        // leaves it; without that test an old selection would count as a second touch. A solved
        // clue or a locked cell offers nothing to type, so a single touch turns there.
        var turns = cifra == CifraSelecionada && (cifra.Valid || slot.Valid || cifra.SlotSelecionado == slot);
        // Where no clue crosses, the cursor stays in the same one.
        if (turns)
            cifra = CrossingCifra(cifra, coordinates) ?? cifra;
        // A locked cell cannot be typed in, so the first open cell of the clue takes its place.
        return Selecionar(cifra, playerPuzzleConfig.SelectFirstSlot || slot.Valid ? cifra.PrimeiroSlotNaoValidado() : slot);
    }

    public Vector2? SelecionarProximoSlot() =>
        (CifraSelecionada ?? throw NenhumaCifraSelecionada()).SelecionarProximoSlot()?.Coordinates;

    /// <summary>
    /// Moves the cell cursor inside the given clue without making that clue the selected one.
    /// </summary>
    public Vector2? SelecionarProximoSlot(ICifraCrosswordTransform cifraTransform) =>
        GetCifraFromTransform(cifraTransform ?? throw NenhumaCifraSelecionada())?.SelecionarProximoSlot()?.Coordinates;

    public ICifraCrosswordTransform SelecionarProximaCifra() => Selecionar(Proxima(Cifras.RoundFrom(CifraSelecionada)));

    public ICifraCrosswordTransform SelecionarCifraAnterior() =>
        Selecionar(Proxima(Cifras.RoundFrom(CifraSelecionada).Reverse()));

    public ICifraCrosswordTransform SelecionarPrimeiraCifraNaoValidada() => Selecionar(PrimeiraCifraAberta());

    public ICifraCrosswordTransform ProximaCifra() => Proxima(Cifras.RoundFrom(CifraSelecionada)).CifraTransform;

    public ICifraCrosswordTransform CifraAnterior() => Proxima(Cifras.RoundFrom(CifraSelecionada).Reverse()).CifraTransform;

    public ICifraCrosswordTransform? PrimeiraCifraNaoValidada() => Cifras.FirstOrDefault(cifra => !cifra.Valid)?.CifraTransform;

    /// <summary>
    /// Null when no clue or no cell is selected, as well as where nothing crosses.
    /// </summary>
    public ICifraCrosswordTransform? GetCurrentCrossingCifra() =>
        CifraSelecionada?.SlotSelecionado is { } slot ? CrossingCifra(CifraSelecionada, slot.Coordinates)?.CifraTransform : null;

    /// <summary>
    /// Null can also mean that the clue was selected but has no cell to select, as when it is
    /// solved.
    /// </summary>
    Vector2? Selecionar(ICifraCrossword cifra, ISlotCrossword? slot)
    {
        CifraSelecionada = cifra;
        return cifra.SelecionarSlot(slot)?.Coordinates;
    }

    ICifraCrosswordTransform Selecionar(ICifraCrossword cifra)
    {
        Selecionar(cifra, cifra.PrimeiroSlotNaoValidado());
        return cifra.CifraTransform;
    }

    /// <summary>On a solved board every clue can be the next one.</summary>
    ICifraCrossword Proxima(IEnumerable<ICifraCrossword> outras)
    {
        // Without a selection, next and previous both lead to the first open clue.
        if (CifraSelecionada is null)
            return PrimeiraCifraAberta();
        var complete = IsComplete();
        // If no other clue is open, the selected one is returned and the cursor stays in it.
        return outras.FirstOrDefault(cifra => complete || !cifra.Valid) ?? CifraSelecionada;
    }

    /// <summary>
    /// Falls back to the first clue on a solved board, where PrimeiraCifraNaoValidada returns null;
    /// a board without clues throws.
    /// </summary>
    ICifraCrossword PrimeiraCifraAberta() => Cifras.FirstOrDefault(cifra => !cifra.Valid) ?? Cifras[0];

    ICifraCrossword? CifraOfSlot(Vector2 coordinates, CifraDirection direction) =>
        cifrasBySlot.GetValueOrDefault((coordinates, direction));

    /// <summary>The one of the current direction comes first.</summary>
    ICifraCrossword? CifraOfSlot(Vector2 coordinates) =>
        CifraOfSlot(coordinates, CurrentDirection) ?? CifraOfSlot(coordinates, Other(CurrentDirection));

    /// <summary>Null where the cell belongs to one word alone.</summary>
    ICifraCrossword? CrossingCifra(ICifraCrossword cifra, Vector2 coordinates) =>
        CifraOfSlot(coordinates, Other(cifra.CifraTransform.Direction));

    static CifraDirection Other(CifraDirection direction) =>
        direction == CifraDirection.Down ? CifraDirection.Across : CifraDirection.Down;

    static InvalidOperationException NenhumaCifraSelecionada() => new("nenhuma cifra selecionada");
}
