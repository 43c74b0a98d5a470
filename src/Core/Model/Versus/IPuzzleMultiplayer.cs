namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>The board of a match. Both players have one and repeat each other's moves on it.</summary>
public interface IPuzzleMultiplayer
{
    Guid Id { get; }
    Guid Language { get; }
    IReadOnlyList<ICifraMultiplayer> Cifras { get; }
    ICifraMultiplayer? CifraSelecionada { get; set; }

    /// <summary>The key that takes out a letter: this one, or else the one before.</summary>
    void Apagar();

    void Apagar(int indexCifra, int indexSlot);
    void ApagarCifraPreenchida(int cifraIndex);
    void ApagarTodasPreenchidas();
    bool IsComplete();
    void Preencher(string letra);
    void Preencher(int indexCifra, int indexSlot, string letra);

    /// <summary>Gives letters of a solved clue to others.</summary>
    List<IPropagacao> Propagar(int indexCifra);

    int ProximaCifra();
    int CifraAnterior();
    void Refresh(IReadOnlyList<ICifraMultiplayerResumo> cifras);
    void RevelarCifra(int indexCifra, int indexSlot);
    void RevelarPropagacao(IEnumerable<IPropagacao> propagacoes);
    void RevelarPuzzle(int indexCifra, int indexSlot);
    bool RevelarSlot(int indexCifra, int indexSlot);
    void SelecionarProximaCifra();
    int SelecionarProximoSlot();
    int SelecionarSlot(int cifraIndex, int slotIndex);
    int SelecionarCifra(int cifraIndex);
    EstadoDaResposta ValidarRespostaDaCifra();
    EstadoDaResposta ValidarRespostaDaCifra(int indexCifra, int indexSlot);
    void SelecionarPrimeiraCifraNaoValidada();
}
