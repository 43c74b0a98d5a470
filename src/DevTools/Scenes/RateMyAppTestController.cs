/*
 * Offers one button, "show", that starts RateMyAppController with a callback that does nothing, so
 * nothing follows here.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.Controller.Map;

public sealed class RateMyAppTestSceneData() : GameManager.SceneData("RateMyAppTest");

public sealed class RateMyAppTestController : TestController<RateMyAppTestSceneData>
{
    protected override (string Title, Action Act)[] List() =>
        [("show", static () => RateMyAppController.Start(static () => { }))];
}
