/*
 * Runs the board of a match: the selected clue, typing and erasing, checking answers and revealing
 * letters. Typing, erasing and checking without indexes work on CifraSelecionada and throw when
 * there is none; with indexes they act on the clue named and leave the selection alone. Propagar
 * lets the IPropagador give letters here, and the other player's board repeats them through
 * RevelarPropagacao. Clue indexes are positions in the list, and the search for a neighbour takes
 * a clue's Indice for its position, so the two must agree.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public sealed class PuzzleMultiplayer : IPuzzleMultiplayer
{
    readonly List<ICifraMultiplayer> cifras = [];

    public PuzzleMultiplayer() { }

    public PuzzleMultiplayer(
        Guid id,
        Guid language,
        int versao,
        string track,
        List<ICifraMultiplayer> cifras,
        IPropagador propagador,
        IPlayerPuzzleConfig puzzleConfig
    )
    {
        this.cifras = cifras ?? throw new ArgumentNullException(nameof(cifras));
        Propagador = propagador ?? throw new ArgumentNullException(nameof(propagador));
        PuzzleConfig = puzzleConfig ?? throw new ArgumentNullException(nameof(puzzleConfig));
        (Id, Language, Versao, Track) = (id, language, versao, track);
    }

    public Guid Id { get; }
    public Guid Language { get; }
    public int Versao { get; }
    public string Track { get; } = "";
    public IReadOnlyList<ICifraMultiplayer> Cifras => cifras;
    public ICifraMultiplayer? CifraSelecionada { get; set; }

    IPropagador Propagador { get; } = new PropagadorPorNumeroDeTilesResolvidos();
    IPlayerPuzzleConfig PuzzleConfig { get; } = new PlayerPuzzleConfig();
    ICifraMultiplayer Selecionada => CifraSelecionada ?? throw NothingSelected();

    /// <summary>
    /// With SelectFirstSlot set, the slot asked for gives way to the clue's first unlocked one.
    /// </summary>
    public int SelecionarSlot(int cifraIndex, int slotIndex) =>
        Selecionar(cifraIndex, PuzzleConfig.SelectFirstSlot ? cifras[cifraIndex].PrimeiroSlotNaoValidado() : slotIndex);

    public int SelecionarCifra(int cifraIndex) => Selecionar(cifraIndex, cifras[cifraIndex].PrimeiroSlotNaoValidado());

    public void SelecionarPrimeiraCifraNaoValidada()
    {
        // FindIndex gives -1 when all clues are solved; the selection then stays as it is.
        if (PrimeiraCifraVazia() is >= 0 and var first)
            SelecionarCifra(first);
    }

    public void SelecionarProximaCifra()
    {
        if (CifraSelecionada is null)
            SelecionarPrimeiraCifraNaoValidada();
        else
            SelecionarCifra(ProximaCifra());
    }

    public int SelecionarProximoSlot() => Selecionada.SelecionarProximoSlot();

    public void SelecionarSlotAnterior()
    {
        if (CifraSelecionada?.SlotAnteriorVazio() is >= 0 and var previous)
            CifraSelecionada.SelecionarSlot(previous);
    }

    public int ProximaCifra() => VizinhaNaoValidada(1);

    /// <summary>
    /// Count - 1 steps forward, modulo Count, are one step back: from clue 0 of 5, (0 + 4) % 5 is
    /// 4.
    /// </summary>
    public int CifraAnterior() => VizinhaNaoValidada(cifras.Count - 1);

    public int PrimeiraCifraVazia() => cifras.FindIndex(static cifra => !cifra.Validado);

    public void Preencher(string letra) => Selecionada.Preencher(letra);

    public void Preencher(int indexCifra, int indexSlot, string letra) => cifras[indexCifra].Preencher(indexSlot, letra);

    public void Apagar()
    {
        var cifra = Selecionada;
        var selected = cifra.SlotSelecionado;
        if (cifra.Apagar())
            return;
        SelecionarSlotAnterior();
        // The selection moves only if SlotAnteriorVazio found a cell; if it stayed, there is no
        // earlier letter to take out.
        if (cifra.SlotSelecionado != selected)
            cifra.Apagar();
    }

    public void Apagar(int indexCifra, int indexSlot) => cifras[indexCifra].Apagar(indexSlot);

    public void ApagarCifraPreenchida(int cifraIndex) => cifras[cifraIndex].ApagarPreenchidas();

    public void ApagarTodasPreenchidas()
    {
        foreach (var cifra in cifras.Where(static cifra => !cifra.Validado))
            cifra.ApagarPreenchidas();
    }

    public EstadoDaResposta ValidarRespostaDaCifra() => Selecionada.Validar();

    public EstadoDaResposta ValidarRespostaDaCifra(int indexCifra, int indexSlot) => cifras[indexCifra].Validar();

    /// <summary>
    /// A solved clue gives false before anything is revealed, and UsePowerup then records no use.
    /// </summary>
    public bool RevelarSlot(int indexCifra, int indexSlot) =>
        !cifras[indexCifra].Validado && cifras[indexCifra].RevelarSlot(indexSlot);

    public void RevelarCifra(int indexCifra, int indexSlot) => cifras[indexCifra].RevelarResposta();

    public void RevelarPuzzle(int indexCifra, int indexSlot) => RevelarCifra(indexCifra, indexSlot);

    public bool IsComplete() => cifras.TrueForAll(static cifra => cifra.Validado);

    public List<IPropagacao> Propagar(int indexCifra) => Propagador.Propagar(cifras, cifras[indexCifra]);

    /// <summary>
    /// Only the destination is read, so an origin of -1 does no harm. The board that gave the
    /// letters had them revealed by LetterGift already.
    /// </summary>
    public void RevelarPropagacao(IEnumerable<IPropagacao> propagacoes)
    {
        foreach (var propagacao in propagacoes)
            cifras[propagacao.CifraDestino].Slots[propagacao.SlotDestino].Revelar();
    }

    public void Refresh(IReadOnlyList<ICifraMultiplayerResumo> cifras)
    {
        // The parameter hides the field, hence "this". A clue without a summary keeps its state,
        // since ExportMatchResumo leaves out clues that have no locked cell.
        foreach (var cifra in this.cifras)
        {
            if (cifras.FirstOrDefault(resumo => resumo.Indice == cifra.Indice) is { } resumo)
                cifra.Refresh(resumo);
        }
    }

    internal static InvalidOperationException NothingSelected() => new("nenhuma cifra selecionada");

    int Selecionar(int cifraIndex, int slotIndex)
    {
        CifraSelecionada = cifras[cifraIndex];
        return CifraSelecionada.SelecionarSlot(slotIndex);
    }

    /// <summary>
    /// Walks round the list to the next unsolved clue. If there is no other, it comes back to the
    /// selected one, solved or not. With nothing selected it returns the first unsolved clue, or
    /// -1.
    /// </summary>
    int VizinhaNaoValidada(int step)
    {
        if (CifraSelecionada is not { Indice: var selected })
            return PrimeiraCifraVazia();
        var index = selected;
        // The step comes before the test; otherwise the walk would end at once on the selected
        // clue.
        do index = (index + step) % cifras.Count;
        while (index != selected && cifras[index].Validado);
        return index;
    }
}
