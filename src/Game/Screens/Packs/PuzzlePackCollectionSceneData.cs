/*
 * Names the scene of the collections, which needs no further data.
 */
namespace Quorvel.Pelliwick.Controller.PuzzlePack;

public sealed class PuzzlePackCollectionSceneData() : GameManager.SceneData("PuzzlePackCollection");
