/*
 * Models one clue as a row of slots, one per character of the normalized answer, with an optional
 * selected slot as the cursor. Preencher puts a letter in the selected slot or a given one, and
 * SelecionarProximoSlot moves the cursor. Validar then judges the row, and either erases it or
 * reveals it and marks the clue solved. Refresh applies the locks of a summary, and Resetar clears
 * the solved state. The settings object is kept by reference and read at each call, so changes to
 * it take effect at once.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using System.Globalization;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>A clue of the board that two players share.</summary>
public sealed class CifraMultiplayer : ICifraMultiplayer
{
    readonly List<ISlotMultiplayer> slots = [];
    ISlotMultiplayer? slotSelecionado;

    public CifraMultiplayer() { }

    public CifraMultiplayer(
        Guid id,
        string dica,
        string resposta,
        string respostaNormalizada,
        int indice,
        CultureInfo culture,
        IPlayerPuzzleConfig puzzleConfig
    )
    {
        Id = id;
        Dica = Required(dica, nameof(dica));
        Resposta = Required(resposta, nameof(resposta));
        RespostaNormalizada = Required(respostaNormalizada, nameof(respostaNormalizada)).ToUpper(culture);
        PuzzleConfig = puzzleConfig ?? throw new ArgumentNullException(nameof(puzzleConfig));
        Indice = indice;
        Culture = culture;
        slots.AddRange(RespostaNormalizada.Select((letra, i) => new SlotMultiplayer(i, letra.ToString(), culture)));
    }

    public Guid Id { get; }
    public string Dica { get; } = "";
    public string Resposta { get; } = "";
    public string RespostaNormalizada { get; } = "";
    public int Indice { get; }
    public bool Validado { get; private set; }
    public IReadOnlyList<ISlotMultiplayer> Slots => slots;
    public int SlotSelecionado => slotSelecionado?.Indice ?? -1;

    CultureInfo Culture { get; } = CultureInfo.InvariantCulture;
    IPlayerPuzzleConfig PuzzleConfig { get; } = new PlayerPuzzleConfig();

    /// <summary>
    /// A negative index clears the cursor, as does an index past the end or a solved clue. A locked
    /// slot sends the cursor to the first open one, or nowhere if none is left.
    /// </summary>
    public int SelecionarSlot(int index)
    {
        if (Validado || index >= slots.Count)
            index = -1;
        if (index >= 0 && slots[index].Validado)
            index = PrimeiroSlotNaoValidado();
        slotSelecionado = index < 0 ? null : slots[index];
        return SlotSelecionado;
    }

    public int SelecionarProximoSlot()
    {
        var next = ProximoSlot();
        slotSelecionado = next < 0 ? null : slots[next];
        return next;
    }

    public int PrimeiroSlotNaoValidado() => slots.FindIndex(static slot => !slot.Validado);

    /// <summary>
    /// Searches forward, wraps round and leaves out the reference slot itself: with 5 slots and
    /// reference 3 it tries 4, 0, 1, 2. A reference of -1 starts at slot 0 and tries them all.
    /// </summary>
    public int ProximoSlotNaoValidado(int slotRefIndex)
    {
        for (var step = 1; step <= slots.Count; step++)
        {
            var index = (slotRefIndex + step) % slots.Count;
            if (index == slotRefIndex)
                break;
            if (!slots[index].Validado)
                return index;
        }
        return -1;
    }

    public int SlotAnteriorVazio() => SlotAnteriorVazio(SlotSelecionado);

    /// <summary>
    /// "Vazio" here means not locked, so a slot with a typed letter still counts. Reference 3 tries
    /// 2, 1, 0; -1 starts from the end, and 0 has nothing before it.
    /// </summary>
    public int SlotAnteriorVazio(int indiceSlotRef) =>
        indiceSlotRef switch
        {
            -1 => UltimoSlotVazio(),
            0 => -1,
            _ => slots.FindLastIndex(indiceSlotRef - 1, static slot => !slot.Validado),
        };

    public int UltimoSlotVazio() => slots.FindLastIndex(static slot => !slot.Validado);

    public void Preencher(string letra) => (slotSelecionado ?? throw PuzzleMultiplayer.NothingSelected()).Preencher(letra);

    public void Preencher(int indexSlot, string letra) => slots[indexSlot].Preencher(letra);

    public bool Apagar() => slotSelecionado?.Apagar() ?? false;

    public void Apagar(int indexSlot) => slots[indexSlot].Apagar();

    public void ApagarPreenchidas()
    {
        foreach (var slot in slots)
            slot.Apagar();
    }

    /// <summary>
    /// With EraseWrongWord on, true only if this is the sole empty slot. With it off, wrong letters
    /// may remain on the board, so each other slot must already hold its right letter, while this
    /// one may be empty or wrong.
    /// </summary>
    public bool CompletaCasoPreencherSlot(int index)
    {
        var open = PuzzleConfig.EraseWrongWord
            ? !slots[index].Empty()
            : slots.Exists(slot => slot.Indice != index && slot.LetraPreenchida != slot.LetraCorreta);
        return !open && QuantidadeDeSlotsVazios() < 2;
    }

    public int QuantidadeDeSlotsVazios() => slots.Count(static slot => slot.Empty());

    public EstadoDaResposta Validar()
    {
        var estado = ChecarEstadoDaResposta();
        if (estado == EstadoDaResposta.Incorreta)
            ApagarPreenchidas();
        if (estado == EstadoDaResposta.Correta)
            RevelarResposta();
        return estado;
    }

    public EstadoDaResposta ChecarEstadoDaResposta()
    {
        if (slots.Exists(static slot => slot.Empty()))
            return EstadoDaResposta.NaoPreenchida;
        if (
            string.Concat(slots.Select(static slot => slot.LetraPreenchida)).ToUpper(Culture)
            == RespostaNormalizada.ToUpper(Culture)
        )
            return EstadoDaResposta.Correta;
        // Reporting a wrong answer as not filled in keeps Validar from erasing it.
        return PuzzleConfig.EraseWrongWord ? EstadoDaResposta.Incorreta : EstadoDaResposta.NaoPreenchida;
    }

    public bool RevelarSlot(int indexSlot)
    {
        if (slots[indexSlot].Validado)
            return false;
        slots[indexSlot].Revelar();
        return true;
    }

    public void RevelarResposta()
    {
        Validado = true;
        foreach (var slot in slots)
            slot.Revelar();
    }

    /// <summary>
    /// Only adds locks: a slot missing from the summary keeps its state.
    /// </summary>
    public void Refresh(ICifraMultiplayerResumo cifraResumo)
    {
        if (cifraResumo.Validado)
            RevelarResposta();
        else
            foreach (var slot in slots.Where(slot => cifraResumo.SlotsValidados.Contains(slot.Indice)))
                slot.Revelar();
    }

    public void Resetar()
    {
        Validado = false;
        foreach (var slot in slots)
            slot.Resetar();
    }

    /// <summary>
    /// Without SkipFilledSlots the cursor just steps on and wraps, even onto a locked slot. With
    /// it, locked slots are passed over, and the cursor stays put when its own slot is the only
    /// open one.
    /// </summary>
    int ProximoSlot()
    {
        if (slotSelecionado is not { Indice: var selected })
            return PrimeiroSlotNaoValidado();
        if (!PuzzleConfig.SkipFilledSlots)
            return (selected + 1) % slots.Count;
        var next = ProximoSlotNaoValidado(selected);
        return next >= 0 || slotSelecionado.Validado ? next : selected;
    }

    static string Required(string text, string name) =>
        string.IsNullOrWhiteSpace(text) ? throw new ArgumentNullException(name) : text;
}
