/*
 * Builds the element tree of the collect dialog in code and hands its parts to a new
 * CollectModalController, which it returns. CollectModalManager has Build run for each dialog it
 * opens. The parts are made before the tree, because the controller, the chest and the tree need
 * the same objects.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Collect;

using Quorvel.Pelliwick.Controller.Chest;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx;

static class CollectModalTemplate
{
    public static CollectModalController Build()
    {
        var group = new Group();
        var light = new LightBeams(
            12,
            15,
            Array.ConvertAll(["#fff0a0e6", "#ffce3a66", "#ff9a2e00"], Colours.Parse),
            [0, 0.45f, 1]
        ).On("SpinnerBackground", Place.Centre(740, 740, 0, -28));
        var spinner = new Group();
        // Lies beside the beams, so it fades with them, but it does not turn: the controller turns
        // only the beams.
        var glow = new Box
        {
            Fill = Fill.Round("#ffe680bf", "#ffb81c00"),
            Radius = 230,
            Touchable = false,
        }.On("Glow", Place.Centre(460, 460, 0, -28));
        // Rich is needed for the size and colour tags in the titles of the daily chests.
        var text = new Label
        {
            Size = 56,
            Heavy = true,
            Rich = true,
            AutoSize = true,
            Balanced = true,
            Shade = (Colour.Night900, 0, 4),
        }.On("Text", Place.Top(112, 172, 30));
        var rewards = new Element("Rewards", Place.Centre(640, 560, 0, -20));
        var content = new Element("ContentArea", Place.Fill) { text, rewards };
        var tray = MenuTopTemplates.CollectTray();
        var button = Kit.PushButton("Collect", Place.Corner(0.5f, 0, 320, 96, 0, 56));
        var holder = new Element("Chest", Place.Fill);
        // The chest is furnished with the same tray that the controller gets, so both work with
        // one tray.
        var chest = new CollectModalChestController { Parts = ChestTemplates.Furnish(holder, tray) };
        holder.Add(chest);
        var busy = LoadingTemplates.Spinner(Place.Corner(0.5f, 0, 120, 120, 0, 44));
        busy.Active = false;
        var canvas = new Element("Canvas", Place.Fill)
        {
            LoadingTemplates.Sky(),
            new Box { Fill = Colour.Dim }.On("Dim", Place.Fill),
            new Element("Spinner", Place.Fill) { spinner, light, glow },
            new Element("SafeArea", Place.Fill) { new SafeAreaComponent(), content, holder, busy, button },
            tray,
        };
        var modal = new CollectModalController
        {
            CanvasGroup = group,
            CollectModalCanvas = canvas,
            ContentText = text,
            ContentArea = content,
            Spinner = spinner,
            SpinnerBackground = light,
            RewardsContainer = rewards,
            RewardTemplate = ChestTemplates.Prize,
            CollectTray = tray,
            BtnCollect = button,
            LoadingSpinner = busy,
            Chest = chest,
        };
        // The group and the controller lie outside the canvas, so hiding the canvas under an error
        // dialog leaves the controller in place to retry or to close.
        _ = new Element("CollectModal", Place.Fill) { group, new TouchArea(), canvas, modal };
        return modal;
    }
}
