namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Domain;

public sealed class MotionComicsSceneData(Mundo mundo) : GameManager.SceneData("MotionComics")
{
    /// <summary>World 1, whose first puzzle follows the film.</summary>
    public Mundo Mundo { get; } = mundo;
}
