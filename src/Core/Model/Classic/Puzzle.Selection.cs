/*
 * Moves the cursor over a puzzle, either inside one clue or along the main answer. Its position is
 * shared state: CifraSelecionada holds the clue, that clue's own SlotSelecionado holds the cell,
 * and RespostaPrincipalSelecionada tells which of the two modes is on. Steps within a clue and
 * changes of clue go through SelecionarSlot, touches through SelecionarSlotComODedo and
 * FazerSelecao, and both paths lead to Cifra.Selecionar or SelecionarRespostaPrincipal. The old
 * highlight is taken off before a new cell is selected, so the order of those calls matters.
 */
namespace Quorvel.Pelliwick.Domain;

using System.Text.Json.Serialization;

public sealed partial class Puzzle
{
    [JsonIgnore]
    public Cifra? CifraSelecionada { get; private set; }

    /// <summary>The cursor runs along the main answer instead of a clue.</summary>
    [JsonIgnore]
    public bool RespostaPrincipalSelecionada { get; private set; }

    /// <summary>
    /// Written together with UltimaCifraComDedo on a touch; -1 after Init, until the first touch.
    /// </summary>
    [JsonIgnore]
    public int UltimoSlotComDedo { get; private set; }

    [JsonIgnore]
    public int UltimaCifraComDedo { get; private set; }

    IEnumerable<Cifra> OutrasCifras => Cifras.RoundFrom(CifraSelecionada);

    IEnumerable<Slot> OutrosSlotsDaRespostaPrincipal => SlotsDaRespostaPrincipal.RoundFrom(CifraSelecionada?.SlotSelecionado);

    /// <summary>
    /// Selection changes go through here so that the controller hears of them; the cell within the
    /// clue is chosen separately, by the clue itself.
    /// </summary>
    public void SetCifraSelecionada(Cifra? cifra)
    {
        CifraSelecionada = cifra;
        PuzzleController.CifraSelecionadaWasUpdated();
    }

    public void RemoverSelecao()
    {
        // The clue must be normalized while it is still referenced, since the next line drops it.
        CifraSelecionada?.Normalizar(true);
        SetCifraSelecionada(null);
    }

    public void RemoverDestaqueDaRespostaPrincipal(bool update)
    {
        foreach (var slot in SlotsDaRespostaPrincipal)
            slot.Normalizar(update);
    }

    /// <summary>
    /// Gives a position in SlotsDaRespostaPrincipal, not in a clue, or -1 when all are locked. A
    /// cell with an unconfirmed letter still counts as open.
    /// </summary>
    public int PrimeiroSlotVazioDaRespostaPrincipal() => SlotsDaRespostaPrincipal.FindIndex(slot => !slot.Validado);

    /// <summary>A locked cell hands the cursor on to the next open one of its clue, when the player wants that.</summary>
    public void SelecionarSlot(int indiceDaCifra, int indiceDoSlot, bool forceRespostaPrincipal, bool update)
    {
        // Searches that find nothing hand over -1, which leaves the cursor where it is.
        if (indiceDaCifra < 0 || indiceDoSlot < 0)
            return;
        var cifra = Cifras[indiceDaCifra];
        // If the clue has no further open cell, the index stays on the locked one.
        if (SkipFilledSlots && cifra.Slots[indiceDoSlot].Validado && cifra.ProximoSlotVazio(indiceDoSlot) is >= 0 and var open)
            indiceDoSlot = open;
        CifraSelecionada?.Normalizar(update);
        // Main answer mode survives only when the target cell belongs to the main answer;
        // otherwise it is left below before the clue is selected.
        if ((RespostaPrincipalSelecionada || forceRespostaPrincipal) && cifra.Slots[indiceDoSlot].RespostaPrincipal)
        {
            SelecionarRespostaPrincipal(indiceDaCifra, indiceDoSlot, update);
            return;
        }
        if (RespostaPrincipalSelecionada)
            SairDaRespostaPrincipal(update);
        SetCifraSelecionada(cifra);
        cifra.Selecionar(indiceDoSlot, update);
    }

    public void SelecionarRespostaPrincipal(int indiceDaCifra, int indiceDoSlot, bool update)
    {
        RespostaPrincipalSelecionada = true;
        CifraSelecionada?.Normalizar(update);
        // All clues are visited because the ones without the cursor must show their main answer
        // cell highlighted too.
        foreach (var cifra in Cifras)
        {
            if (cifra.Indice == indiceDaCifra)
            {
                SetCifraSelecionada(cifra);
                cifra.SelecionarRespostaPrincipal(indiceDoSlot, update);
            }
            else
                cifra.DestacarRespostaPrincipal(update);
        }
    }

    public void SelecionarRespostaPrincipal()
    {
        RespostaPrincipalSelecionada = true;
        SelecionarPrimeiraCifraVazia(true);
    }

    /// <summary>
    /// Does nothing outside main answer mode or when its cells are all locked, so the cursor then
    /// keeps its place.
    /// </summary>
    public void SelecionarPrimeiroSlotDaPalavraPrincipal(bool update)
    {
        if (RespostaPrincipalSelecionada && SlotsDaRespostaPrincipal.Find(slot => !slot.Validado) is { } slot)
            SelecionarNaRespostaPrincipal(slot, update);
    }

    /// <summary>Puts the cursor where a touch wants it: in the clue, or in the main answer when that is selected.</summary>
    public void FazerSelecao(int indiceDaCifra, int indiceDoSlot, bool update)
    {
        if (indiceDaCifra < 0)
            return;
        CifraSelecionada?.Normalizar(update);
        // The main answer's highlight spans many clues, so normalizing the selected clue alone
        // would leave the rest lit after a switch of mode.
        RemoverDestaqueDaRespostaPrincipal(update);
        var cifra = Cifras[indiceDaCifra];
        if (RespostaPrincipalSelecionada)
        {
            // In main answer mode the touched cell index is not used: the cursor goes to the first
            // open cell of the main answer, or to the touched clue's own cell in it.
            if (SelectFirstSlot && !RespostaPrincipalValidada)
                SelecionarPrimeiroSlotDaPalavraPrincipal(true);
            else
                SelecionarRespostaPrincipal(indiceDaCifra, cifra.IndiceDaRespostaPrincipal, update);
            return;
        }
        SetCifraSelecionada(cifra);
        cifra.Selecionar(SelectFirstSlot ? cifra.PrimeiroSlotVazio() : indiceDoSlot, update);
    }

    /// <summary>A touch. The cursor's own cell, touched again, switches between its clue and the main answer.</summary>
    public void SelecionarSlotComODedo(int indiceDaCifra, int indiceDoSlot)
    {
        if (indiceDaCifra < 0 || indiceDoSlot < 0)
            return;
        // The touch is compared with the cursor before anything moves it. With the cursor on clue
        // 2, cell 3, a main answer cell, touching (2, 3) flips the mode, and touching it again can
        // flip it back if the cursor is still there.
        var toggles = TrocaDeResposta(indiceDaCifra, indiceDoSlot);
        (UltimaCifraComDedo, UltimoSlotComDedo) = (indiceDaCifra, indiceDoSlot);
        var cifra = Cifras[indiceDaCifra];
        var slot = cifra.Slots[indiceDoSlot];
        if (toggles)
            RespostaPrincipalSelecionada = !RespostaPrincipalSelecionada;
        else if (RespostaPrincipalSelecionada && slot.RespostaPrincipal)
        {
            // A locked cell of the main answer takes no letter, so the cursor looks for the first
            // open one instead.
            if (slot.Validado)
            {
                SelecionarPrimeiroSlotDaPalavraPrincipal(true);
                return;
            }
        }
        else
        {
            // Clearing the flag is enough here, because FazerSelecao removes the highlight.
            RespostaPrincipalSelecionada = false;
            if (slot.Validado)
                indiceDoSlot = cifra.PrimeiroSlotVazio();
        }
        FazerSelecao(indiceDaCifra, indiceDoSlot, true);
    }

    public void SelecionarCifra(Cifra? cifra, bool update)
    {
        if (cifra is not null)
            SelecionarSlot(cifra.Indice, cifra.PrimeiroSlotVazio(), false, update);
    }

    /// <summary>
    /// "Vazia" here means not yet correct, so a fully typed but wrong clue qualifies. When all are
    /// correct, Find gives null and nothing moves.
    /// </summary>
    public void SelecionarPrimeiraCifraVazia(bool update) => SelecionarCifra(Cifras.Find(cifra => !cifra.Correto), update);

    public void SelecionarProximaCifra(bool update) => SelecionarNaoCorreta(OutrasCifras, update);

    public void SelecionarCifraAnterior() => SelecionarNaoCorreta(OutrasCifras.Reverse(), true);

    public void SelecionarProximoSlot(bool update)
    {
        if (CifraSelecionada is not { } cifra)
            return;
        if (RespostaPrincipalSelecionada)
        {
            // A finished main answer has nothing left to type, so the cursor returns to the first
            // unsolved clue.
            if (RespostaPrincipalValidada)
                SelecionarPrimeiraCifraVazia(true);
            else
                SelecionarPrimeiroDaRespostaPrincipal(OutrosSlotsDaRespostaPrincipal, update);
            return;
        }
        // A negative result means the clue has no further cell. The cursor then goes to the next
        // unsolved clue if wrong words are erased, or else wraps to cell 0, so that the player can
        // correct letters that stayed.
        var proximo = SkipFilledSlots ? cifra.ProximoSlotVazio() : cifra.ProximoSlot();
        if (proximo >= 0)
            SelecionarSlot(cifra.Indice, proximo, false, update);
        else if (EraseWrongWord)
            SelecionarProximaCifra(update);
        else
            SelecionarSlot(cifra.Indice, 0, false, true);
    }

    public void SelecionarSlotAnterior()
    {
        if (CifraSelecionada is not { } cifra)
            return;
        if (RespostaPrincipalSelecionada)
            SelecionarPrimeiroDaRespostaPrincipal(OutrosSlotsDaRespostaPrincipal.Reverse(), true);
        else
            SelecionarSlot(cifra.Indice, cifra.SlotAnteriorVazio(), false, true);
    }

    void SairDaRespostaPrincipal(bool update)
    {
        RespostaPrincipalSelecionada = false;
        RemoverDestaqueDaRespostaPrincipal(update);
    }

    void SelecionarNaRespostaPrincipal(Slot slot, bool update) =>
        SelecionarRespostaPrincipal(slot.Cifra.Indice, slot.Indice, update);

    /// <summary>
    /// When no other clue is unsolved, the search falls back to the selected clue and puts the
    /// cursor on its first open cell.
    /// </summary>
    void SelecionarNaoCorreta(IEnumerable<Cifra> cifras, bool update)
    {
        if (CifraSelecionada is null)
            SelecionarPrimeiraCifraVazia(update);
        else
            SelecionarCifra(cifras.FirstOrDefault(cifra => !cifra.Correto) ?? CifraSelecionada, update);
    }

    /// <summary>
    /// With SkipFilledSlots off the first cell of the sequence is taken even if locked; with it on,
    /// locked cells are passed over, and if none is open the cursor stays.
    /// </summary>
    void SelecionarPrimeiroDaRespostaPrincipal(IEnumerable<Slot> slots, bool update)
    {
        if (slots.FirstOrDefault(slot => !SkipFilledSlots || !slot.Validado) is { } slot)
            SelecionarNaRespostaPrincipal(slot, update);
    }

    /// <summary>
    /// Korean and Japanese puzzles never switch by a repeated touch. Elsewhere the cursor's cell
    /// must belong to the main answer and be the touched one.
    /// </summary>
    bool TrocaDeResposta(int indiceDaCifra, int indiceDoSlot)
    {
        if (PuzzleLanguage is PuzzleLanguage.KOREAN or PuzzleLanguage.JAPANESE)
            return false;
        return CifraSelecionada is { SlotSelecionado: { RespostaPrincipal: true } cursor }
            && (CifraSelecionada.Indice, cursor.Indice) == (indiceDaCifra, indiceDoSlot);
    }
}
