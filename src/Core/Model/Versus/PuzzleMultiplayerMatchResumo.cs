/*
 * Read-only snapshots of a match and of its players, with no logic of their own. A player's
 * snapshot is what PuzzleMultiplayerMatchPlayer.Refresh takes its score and answers from.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public sealed class PuzzleMultiplayerMatchResumo(
    Guid id,
    List<ICifraMultiplayerResumo> cifras,
    List<IPuzzleMultiplayerMatchPlayerResumo> players,
    List<ISlotReference> propagacoesOcorridas,
    int roundsWithoutAnswers
) : IPuzzleMultiplayerMatchResumo
{
    public PuzzleMultiplayerMatchResumo()
        : this(Guid.Empty, [], [], [], 0) { }

    public Guid Id { get; } = id;
    /// <summary>
    /// The list is kept, not copied: it is read-only through this property, but whoever passed it
    /// in can still change it, and the snapshot changes with it. The same holds for the other lists
    /// here.
    /// </summary>
    public IReadOnlyList<ICifraMultiplayerResumo> Cifras { get; } = cifras;
    public IReadOnlyList<IPuzzleMultiplayerMatchPlayerResumo> Players { get; } = players;
    public IReadOnlyList<ISlotReference> PropagacoesOcorridas { get; } = propagacoesOcorridas;
    public int RoundsWithoutAnswers { get; } = roundsWithoutAnswers;
}

public sealed class PuzzleMultiplayerMatchPlayerResumo(Guid id, int points, List<int> answers)
    : IPuzzleMultiplayerMatchPlayerResumo
{
    public PuzzleMultiplayerMatchPlayerResumo()
        : this(Guid.Empty, 0, []) { }

    public Guid Id { get; } = id;
    public int Score { get; } = points;
    public IReadOnlyList<int> Answers { get; } = answers;
}
