/*
 * Names the scene to open and adds no data to it.
 */
namespace Quorvel.Pelliwick.Controller.ClueScanner;

public sealed class ClueScannerSceneData() : GameManager.SceneData("ClueScanner");
