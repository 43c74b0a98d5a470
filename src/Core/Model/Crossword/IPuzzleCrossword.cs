namespace Quorvel.Pelliwick.Domain.Interface.Crossword;

using System.Numerics;
using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

/// <summary>A crossword in play. It calls nobody back: what a move did is in its result.</summary>
public interface IPuzzleCrossword : IIdentity
{
    IReadOnlyList<ICifraCrossword> Cifras { get; }
    int Width { get; }
    int Height { get; }
    CrosswordTamanho Tamanho { get; }
    int Year { get; }
    int Month { get; }
    int Day { get; }

    /// <summary>Its place among the crosswords of its day.</summary>
    int Fase { get; }

    ICifraCrossword? CifraSelecionada { get; }
    Guid Language { get; }

    /// <summary>The share of locked cells.</summary>
    float Progress { get; }

    IEnumerable<ICifraCrossword> CifrasAcross { get; }
    IEnumerable<ICifraCrossword> CifrasDown { get; }
    CifraDirection CurrentDirection { get; }

    /// <summary>Every cell of the grid once.</summary>
    IReadOnlyList<ISlotCrossword> Slots { get; }

    int Versao { get; }
    int CoinsSpent { get; }
    string Track { get; }
    DateTime SessionStartTime { get; }

    /// <summary>Without the session that is open.</summary>
    TimeSpan TimeSpentOnPuzzle { get; }

    /// <summary>The player had solved it before.</summary>
    bool OpenedAsReplay { get; }

    /// <summary>Ends the making of a board, also of one that was stored.</summary>
    void Init(IPlayerPuzzleConfig playerPuzzleConfig);

    ICifraCrosswordTransform SelecionarProximaCifra();

    /// <summary>A touch. The selected cell, touched again, turns to the clue that crosses it.</summary>
    Vector2? SelecionarSlot(Vector2 coordinates);

    Vector2? SelecionarSlot(ICifraCrosswordTransform cifraTransform, Vector2 coordinates);
    Vector2? SelecionarCifra(ICifraCrosswordTransform cifraTransform);
    void RevelarPuzzle();
    bool IsComplete();
    IApagarResult Apagar();
    IPreenchimentoResult Preencher(string letra);
    ICifraCrosswordTransform SelecionarPrimeiraCifraNaoValidada();
    void RefreshPlayerPuzzleConfig(IPlayerPuzzleConfig playerPuzzleConfig);
    Vector2? SelecionarProximoSlot();
    ICifraCrosswordTransform? GetCurrentCrossingCifra();
    ICifraCrosswordTransform ProximaCifra();
    ICifraCrosswordTransform CifraAnterior();
    Vector2? SelecionarProximoSlot(ICifraCrosswordTransform cifraTransform);
    bool CompletaCifraCruzadaCasoPreencherSlot(ICifraCrosswordTransform cifraTransform, Vector2 coordinates);
    ICifraCrossword? GetCifraFromTransform(ICifraCrosswordTransform cifraTransform);
    IRevelarSlotResult RevelarSlot(ISlotCrossword slot);
    ICifraCrosswordTransform SelecionarCifraAnterior();
    void SpendCoins(int value);
    void SessionStart();
    void SessionStop();
}
