namespace Quorvel.Pelliwick.Tests.DevTools;

using Quorvel.Pelliwick.Controller.Test;
using Quorvel.Pelliwick.DevTools.Gallery;

public sealed class DialogGalleryTests : IDisposable
{
    readonly List<string> faults = [];

    public DialogGalleryTests()
    {
        Log.Written += Note;
    }

    public void Dispose() => Log.Written -= Note;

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
        Assert.Empty(faults);
        Assert.Empty(game.Reports);

        void PressAll()
        {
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
                foreach (var layer in (Element[])[layers.Alerts, layers.Collect, layers.Menus])
                    layer.DestroyChildren();
                game.Player.Step();
            }
        }
    }

    void Note(string text, Exception? fault)
    {
        if (fault is not null)
            faults.Add($"{text}: {fault}");
    }
}
