/*
 * Names "Home" as the scene to load, and carries nothing else.
 */
namespace Quorvel.Pelliwick.Controller.Home;

public sealed class HomeSceneData() : GameManager.SceneData("Home");
