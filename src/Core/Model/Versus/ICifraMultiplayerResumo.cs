namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>What is locked in a clue.</summary>
public interface ICifraMultiplayerResumo
{
    int Indice { get; }

    /// <summary>The locked cells while the clue is not solved.</summary>
    IReadOnlyList<int> SlotsValidados { get; }

    bool Validado { get; }
}
