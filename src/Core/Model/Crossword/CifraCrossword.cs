/*
 * Models one clue in play: its text, its place, its cells and the cursor within them. The cell
 * list is empty until RefreshSlots picks the clue's cells from the grid with Covers, so that call
 * must come before any selection or check. Selection then runs through SlotSelecionado, which the
 * filling and stepping methods read. The order of the cell list decides which cell is first, next
 * or previous, and how the letters join into an answer.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using System.Globalization;
using System.Numerics;
using System.Text.Json.Serialization;
using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

public sealed partial class CifraCrossword : ICifraCrossword, IAggregate
{
    List<ISlotCrossword> slots = [];

    public CifraCrossword() { }

    public CifraCrossword(
        Guid id,
        string dica,
        string resposta,
        string respostaNormalizada,
        ICifraCrosswordTransform cifraTransform,
        CultureInfo culture,
        bool needsRating
    )
    {
        (Id, Dica, Resposta, NeedsRating) = (id, dica, resposta, needsRating);
        (CifraTransform, Culture) = (cifraTransform, culture);
        RespostaNormalizada = respostaNormalizada.ToUpper(culture);
    }

    public Guid Id { get; private set; }
    public string Dica { get; private set; } = "";
    public string Resposta { get; private set; } = "";
    public string RespostaNormalizada { get; private set; } = "";
    public ICifraCrosswordTransform CifraTransform { get; private set; } = new CifraCrosswordTransform();
    /// <summary>
    /// RevelarResposta sets this; locking the cells one by one does not.
    /// </summary>
    public bool Valid { get; private set; }
    public CultureInfo Culture { get; private set; } = CultureInfo.InvariantCulture;
    public bool NeedsRating { get; private set; }
    public IReadOnlyList<ISlotCrossword> Slots => slots;

    [JsonIgnore]
    public ISlotCrossword? SlotSelecionado { get; private set; }
    public Vector2? SlotSelecionadoCoordinates => SlotSelecionado?.Coordinates;

    [JsonIgnore]
    public IPlayerPuzzleConfig PlayerPuzzleConfig { get; private set; } = new PlayerPuzzleConfig();

    public void RefreshSlots(IReadOnlyList<ISlotCrossword> slots)
    {
        // The cells keep the order in which they are passed and are not sorted here, so they must
        // come in reading order along the clue.
        this.slots = [.. slots.Where(Covers)];
        // The old selection may be a cell object that is no longer in the list.
        SlotSelecionado = null;
    }

    public void RefreshPlayerPuzzleConfig(IPlayerPuzzleConfig playerPuzzleConfig) => PlayerPuzzleConfig = playerPuzzleConfig;

    public bool ContainsSlot(Vector2 coordinates) => SlotOnPosition(coordinates) is not null;

    public ISlotCrossword? SlotOnPosition(Vector2 coordinates) => slots.Find(slot => slot.Coordinates == coordinates);

    public int SlotIndex(Vector2 coordinates) => slots.FindIndex(slot => slot.Coordinates == coordinates);

    public ISlotCrossword? PrimeiroSlot() => slots.FirstOrDefault();

    /// <summary>
    /// Throws when the clue has no cells, where PrimeiroSlot returns null.
    /// </summary>
    public Vector2 FirstSlotCoordinates() => slots[0].Coordinates;

    public ISlotCrossword? PrimeiroSlotNaoValidado() => slots.Find(slot => !slot.Valid);

    public int QuantidadeDeSlotsVazios() => slots.Count(slot => slot.Empty());

    /// <summary>
    /// Looks the cell up by coordinates, so the selection is this clue's own cell object, or null
    /// for a cell outside the clue.
    /// </summary>
    public ISlotCrossword? SelecionarSlot(ISlotCrossword? slot) =>
        SlotSelecionado = slot is null || Valid ? null : SlotOnPosition(slot.Coordinates);

    public ISlotCrossword? SelecionarPrimeiroSlotNaoValidado() => SlotSelecionado = PrimeiroSlotNaoValidado();

    /// <summary>
    /// When no next cell is found, this returns null and leaves the selection as it was.
    /// </summary>
    public ISlotCrossword? SelecionarProximoSlot() => ProximoSlot() is { } slot ? SelecionarSlot(slot) : null;

    /// <summary>
    /// Tests for locked cells, not empty ones, so the result may hold a letter. With the fourth
    /// cell selected and the third locked, it gives the second if that is open.
    /// </summary>
    public ISlotCrossword? SlotAnteriorVazio() =>
        SlotSelecionado is null ? null : slots.TakeWhile(slot => slot != SlotSelecionado).LastOrDefault(slot => !slot.Valid);

    ISlotCrossword? ProximoSlot()
    {
        if (SlotSelecionado is null)
            return PrimeiroSlotNaoValidado();
        // The selected cell comes last, so it is chosen again when it is the only open one.
        var round = slots.RoundFrom(SlotSelecionado).Append(SlotSelecionado);
        // SkipFilledSlots passes over locked cells only; a cell with an unconfirmed letter is
        // still a stop.
        return round.FirstOrDefault(slot => !slot.Valid || !PlayerPuzzleConfig.SkipFilledSlots);
    }

    bool Covers(ISlotCrossword slot)
    {
        int along = slot.X - CifraTransform.X,
            across = slot.Y - CifraTransform.Y;
        // The swap lets one test serve both directions. For a Down clue at (2, 1) with three
        // letters, cell (2, 3) gives along 0 and across 2, swapped to 2 and 0, which is covered;
        // (2, 4) gives along 3, which is past the end.
        if (CifraTransform.Direction == CifraDirection.Down)
            (along, across) = (across, along);
        return across == 0 && along >= 0 && along < RespostaNormalizada.Length;
    }
}
