/*
 * Opens the gallery's screens one after another in a running game and clicks their buttons,
 * drawing a picture after each click. Nothing is checked about single dialogs; the test passes
 * when no click throws and the game has collected no reports by the end.
 */
namespace Quorvel.Pelliwick.Tests.DevTools;

using Quorvel.Pelliwick.Controller.Test;
using Quorvel.Pelliwick.DevTools.Gallery;

public sealed class DialogGalleryTests
{
    [Fact]
    public void Every_dialog_menu_and_effect_can_be_tried()
    {
        using var game = new RunningGame("AlertModalTemplate");
        var layers = GameManager.Instance.Layers;
        PressAll();
        foreach (
            var screen in (string[])
                [
                    "ModalTest",
                    "RateMyAppTest",
                    "AchievementTest",
                    "GraphicTest",
                    "ImageCacheTest",
                    "PreloaderTransitionTest",
                    "AdsRewardedTest",
                    "PackInternoModalTest",
                    "DeviceInfoTest",
                ]
        )
        {
            game.Open(screen);
            PressAll();
        }
        Assert.Empty(game.Reports);

        void PressAll()
        {
            // The buttons are copied to an array first, because clicking and clearing change the
            // tree that is being searched.
            foreach (
                var button in game
                    .Player.Find("Buttons")
                    .GetBelow<Clickable>()
                    .Where(static button => button.Element.Name != "Back")
                    .ToArray()
            )
            {
                button.Click();
                game.Player.Play(0.3);
                game.Player.Picture().Dispose();
                // Whatever the click opened is removed, and one step played, so that the next
                // button starts with empty layers.
                foreach (var layer in (Element[])[layers.Alerts, layers.Collect, layers.Menus])
                    layer.DestroyChildren();
                game.Player.Step();
            }
        }
    }
}
