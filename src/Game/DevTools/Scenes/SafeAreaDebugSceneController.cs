/*
 * Paints the parts of the screen that system bars and notches take in red and the rest in green,
 * with the device's measures as text. Everything is read once in Init, so a later change of the
 * screen does not show.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Engine;
using Quorvel.Pelliwick.DevTools.Gallery;
using Quorvel.Pelliwick.Util;

public sealed class SafeAreaDebugSceneData() : GameManager.SceneData("SafeAreaDebug");

/// <summary>Shows the strips that notches and system bars take, and the measures of the screen.</summary>
public sealed class SafeAreaDebugSceneController : SceneController<SafeAreaDebugSceneData>
{
    public override void Init(SafeAreaDebugSceneData data)
    {
        var (top, bottom) = (SafeAreaUtility.UnsafeAreaTop(), SafeAreaUtility.UnsafeAreaBottom());
        var (width, height) = (Stage.PixelSize.X, Stage.PixelSize.Y);
        // Inset by the same two heights that the strips below take, so the three colours meet
        // without overlapping.
        SceneCanvas.Add(new Box { Fill = "#1fa37a" }.On("SafeArea", Place.Inset(0, top, 0, bottom)));
        SceneCanvas.Add(new Box { Fill = "#c9305c" }.On("UnsafeAreaTop", Place.Top(0, top)));
        SceneCanvas.Add(new Box { Fill = "#c9305c" }.On("UnsafeAreaBottom", Place.Bottom(0, bottom)));
        // The shorter side is told as the width, however the screen is turned: 1920 by 1080 gives
        // width 1080 and height 1920.
        SceneCanvas.Add(Plain.Text($"smallestWidth: {Device.Width} resolutionWidth: {System.Math.Min(width, height)} resolutionHeight: {System.Math.Max(width, height)}  aspectRatio: {Device.AspectRatio}", 18));
        SetReady();
    }
}
