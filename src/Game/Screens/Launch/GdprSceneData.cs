/*
 * Names the "Gdpr" scene; its controller needs no further data.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

public sealed class GdprSceneData() : GameManager.SceneData("Gdpr");
