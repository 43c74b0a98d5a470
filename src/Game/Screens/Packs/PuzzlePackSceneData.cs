namespace Quorvel.Pelliwick.Controller.PuzzlePack;

public sealed class PuzzlePackSceneData(Guid packId) : GameManager.SceneData("PuzzlePack")
{
    public PuzzlePackSceneData()
        : this(Guid.Empty) { }

    public Guid PackId { get; } = packId;

    /// <summary>The puzzle that was opened last from here; -1 while there is none.</summary>
    public int LastPuzzleIndex { get; set; } = -1;
}
