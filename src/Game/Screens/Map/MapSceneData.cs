namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;

public sealed class MapSceneData(int mapToOpen) : GameManager.SceneData("Map")
{
    public MapSceneData()
        : this(-1) { }

    public MapSceneData(IProgresso progresso)
        : this() => LastProgress = (Progresso)progresso;

    public override bool ShowsToday => true;

    /// <summary>The world to open; below 1 it is the one that the player has reached.</summary>
    public int MapToOpen { get; } = mapToOpen;

    /// <summary>Where the player stood when the map was last left: what is new since then is shown as an animation.</summary>
    public Progresso? LastProgress { get; set; }

    /// <summary>A puzzle that the map has not celebrated yet: a dialog may lead the player away before.</summary>
    public PuzzleSceneData? SolvedPuzzle { get; set; }

    /// <summary>For the next visit, which takes over what the last one has not celebrated.</summary>
    public static MapSceneData Next() =>
        GameManager.SceneStack.OfType<MapSceneData>().FirstOrDefault() is { SolvedPuzzle: not null } last
            ? new() { LastProgress = last.LastProgress, SolvedPuzzle = last.SolvedPuzzle }
            : new();
}
