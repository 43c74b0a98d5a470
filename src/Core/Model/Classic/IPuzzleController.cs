namespace Quorvel.Pelliwick.Domain.Interface;

using Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;

/// <summary>What a board tells its screen.</summary>
public interface IPuzzleController
{
    /// <summary>
    /// A typed letter was judged. The first three tell where it went, the selected ones where the cursor is now; -1 is nowhere.
    /// </summary>
    void AplicarPreenchimentoPosValidacao(
        Guid idCifra,
        int indiceCifra,
        int indiceSlot,
        IValidarCifraResult estadoDaRepostaDaCifra,
        IValidarCifraResult estadoDaRepostaPrincipal,
        List<SlotParaPropagar> slotsParaPropagar,
        bool vitoria,
        int indiceCifraSelecionada,
        int indiceSlotSelecionado,
        bool cifraAnagramada
    );

    /// <summary>A key changed no letter.</summary>
    void AplicarPreenchimentoFalho();

    void AplicarPreenchimentoBackspace();

    /// <summary>Every answer is right. Comes before the report on the letter that did it.</summary>
    void Vitoria();

    void Save();

    void CifraSelecionadaWasUpdated();
}

public interface ICifraController
{
    void UpdateUI();
}

public interface ISlotController
{
    void UpdateUI();
}
