namespace Quorvel.Pelliwick.Controller.CrosswordArchive;

public sealed class CrosswordArchiveSceneData() : GameManager.SceneData("CrosswordArchive")
{
    /// <summary>The month that is open; -1 while there is none. So are the others.</summary>
    public int Year { get; set; } = -1;

    public int Month { get; set; } = -1;

    public int LastPlayedPuzzleDay { get; set; } = -1;

    public int LastPlayedPuzzleFase { get; set; } = -1;
}
