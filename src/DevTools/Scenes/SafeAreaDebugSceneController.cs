/*
 * Paints the usable area green and the strips above and below it red. The heights are read once in
 * Init, so later changes are not followed. There are no controls here, hence no Back button
 * either.
 */
namespace Quorvel.Pelliwick.Controller.Test;

public sealed class SafeAreaDebugSceneData() : GameManager.SceneData("SafeAreaDebug");

/// <summary>Shows the strips that notches and system bars take.</summary>
public sealed class SafeAreaDebugSceneController : SceneController<SafeAreaDebugSceneData>
{
    public override void Init(SafeAreaDebugSceneData data)
    {
        var (top, bottom) = (SafeAreaUtility.UnsafeAreaTop(), SafeAreaUtility.UnsafeAreaBottom());
        SceneCanvas.Add(new Box { Fill = "#1fa37a" }.On("SafeArea", Place.Inset(0, top, 0, bottom)));
        SceneCanvas.Add(new Box { Fill = "#c9305c" }.On("UnsafeAreaTop", Place.Top(0, top)));
        SceneCanvas.Add(new Box { Fill = "#c9305c" }.On("UnsafeAreaBottom", Place.Bottom(0, bottom)));
        SetReady();
    }
}
