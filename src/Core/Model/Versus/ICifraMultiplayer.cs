namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public interface ICifraMultiplayer
{
    Guid Id { get; }

    /// <summary>The question.</summary>
    string Dica { get; }

    int Indice { get; }
    IReadOnlyList<ISlotMultiplayer> Slots { get; }

    /// <summary>The cell with the cursor; -1 when there is none. So are the cells that the moves below return.</summary>
    int SlotSelecionado { get; }

    /// <summary>Solved and locked.</summary>
    bool Validado { get; }

    bool Apagar();
    void Apagar(int indexSlot);
    void ApagarPreenchidas();

    /// <summary>Whether a letter given away here would leave the player nothing to type.</summary>
    bool CompletaCasoPreencherSlot(int index);

    void Preencher(string letra);
    void Preencher(int indexSlot, string letra);
    int PrimeiroSlotNaoValidado();
    int ProximoSlotNaoValidado(int slotRefIndex);
    int QuantidadeDeSlotsVazios();
    void Refresh(ICifraMultiplayerResumo cifraResumo);
    void Resetar();
    void RevelarResposta();
    bool RevelarSlot(int indexSlot);
    int SelecionarProximoSlot();
    int SelecionarSlot(int index);
    int SlotAnteriorVazio();
    EstadoDaResposta Validar();
}
