/*
 * Tells GameManager which scene to open, with no further data.
 */
namespace Quorvel.Pelliwick.Controller.Shop;

public sealed class ShopSceneData() : GameManager.SceneData("Shop");
