/*
 * Names the scene to load and carries no further values.
 */
namespace Quorvel.Pelliwick.Controller.SecretMessage;

public sealed class SecretMessageSceneData() : GameManager.SceneData("SecretMessage");
