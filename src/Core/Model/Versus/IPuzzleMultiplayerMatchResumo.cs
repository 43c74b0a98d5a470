namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>How a match stands; brings the other player's copy in line.</summary>
public interface IPuzzleMultiplayerMatchResumo
{
    Guid Id { get; }
    IReadOnlyList<ICifraMultiplayerResumo> Cifras { get; }
    IReadOnlyList<IPuzzleMultiplayerMatchPlayerResumo> Players { get; }

    /// <summary>The cells that were given a letter, once for each time.</summary>
    IReadOnlyList<ISlotReference> PropagacoesOcorridas { get; }

    int RoundsWithoutAnswers { get; }
}

public interface IPuzzleMultiplayerMatchPlayerResumo
{
    Guid Id { get; }
    int Score { get; }
    IReadOnlyList<int> Answers { get; }
}
