/*
 * Puts a navigation bar on the canvas, sets it up with null for both arguments and selects Shop,
 * before the base Init runs.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.Controller.NavigationBar;

public sealed class NavigationBarTestSceneData() : GameManager.SceneData("NavigationBarTest");

public sealed class NavigationBarTestSceneController : TestController<NavigationBarTestSceneData>
{
    public override void Init(NavigationBarTestSceneData data)
    {
        var bar = SceneCanvas.Make(static () => NavigationBarTemplates.Bar());
        bar.Setup(null, null);
        bar.SelectButton(NavigationBarController.NavigationBarButton.Shop);
        base.Init(data);
    }
}
