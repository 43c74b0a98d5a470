/*
 * Offers one button for each direction of the flight between worlds. Both show the shared
 * preloader and hide it again after a delay.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.Controller.Loading;
using static Quorvel.Pelliwick.Controller.Loading.PreloaderController;

public sealed class PreloaderTransitionTestSceneData() : GameManager.SceneData("PreloaderTransitionTest");

/// <summary>The flights from world to world.</summary>
public sealed class PreloaderTransitionTestController : TestController<PreloaderTransitionTestSceneData>
{
    const double Stay = 2;

    protected override (string Title, Action Act)[] List() =>
        [("Next World Transition", () => Fly(LoadMode.NEXT_WORLD)), ("Prev World Transition", () => Fly(LoadMode.PREV_WORLD))];

    /// <summary>
    /// The delay starts in Show's callback, so Stay counts from there and not from the click.
    /// </summary>
    void Fly(LoadMode way) =>
        PreloaderController.Instance.Show(way, () => this.RunDelayed(Stay, static () => PreloaderController.Instance.Hide(null)));
}
