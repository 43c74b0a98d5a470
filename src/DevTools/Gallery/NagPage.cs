/*
 * Shows three invitations at the sides of the screen and lets each answer a tap. A plain bubble
 * hides and comes back; the two lively ones first play their action. The templates hand out the
 * buttons, Build ties them to the bubbles, and the start action places, prepares and shows them
 * all. The buttons at the bottom show or hide the three together.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;
using Quorvel.Pelliwick.View;

/// <summary>Invitations at both sides of the screen; a tap lets them answer.</summary>
static class NagPage
{
    public static Element Build()
    {
        var message = NagTemplates.Bubble(
            "Message",
            Place.Corner(1, 1, 0, 0, 0, -30),
            isLeft: false,
            "map/secret-message",
            "Secret!",
            out var messageButton
        );
        var chest = NagTemplates.LivelyBubble(
            "Chest",
            Place.Corner(0, 1, 0, 0, 0, -30),
            isLeft: true,
            ChestFigure.Data,
            ChestFigure.Floats,
            ChestFigure.Leaps,
            "07:42:18",
            out var chestButton
        );
        var zubo = NagTemplates.LivelyBubble(
            "Zubo",
            Place.Corner(1, 1, 0, 0, 0, -200),
            isLeft: false,
            ZuboFigure.Data,
            "loop_respirar",
            "01_holograma_uou",
            "Versus",
            out var zuboButton
        );
        // The common base type lets the buttons and the start action treat the plain and the
        // lively bubbles alike.
        BaseNagVfx[] nags = [message, chest, zubo];
        // Has Zubo as its Rect, with a pair of anchors for each kind of device: height 1 on a
        // phone and 0.7 on a tablet. Setup is told which kind it is.
        var view = new NagView
        {
            Rect = zubo,
            MobileAnchors = new(new(1, 1), new(1, 1)),
            TabletAnchors = new(new(1, 0.7f), new(1, 0.7f)),
        };
        messageButton.OnClickCallback = () => message.Hide(() => message.Show());
        // Each step is handed to the one before as its callback: action, then hide, then show.
        // Called one after the other instead, they would not wait for each other.
        chestButton.OnClickCallback = () => chest.Action(() => chest.Hide(() => chest.Show()));
        zuboButton.OnClickCallback = () => zubo.Action(() => zubo.Hide(() => zubo.Show()));
        return new("Nags", Place.Fill)
        {
            message,
            chest,
            zubo,
            view,
            new Element("Acts", Place.Bottom(40, 60, 24))
            {
                new GridLayout
                {
                    Cell = new(184, 60),
                    Spacing = 20,
                    Columns = 3,
                    Align = new(0.5f, 0),
                },
                Plain.Button(
                    "Show",
                    () =>
                    {
                        // Only shows, and so counts on the Prepare that the start action has made.
                        foreach (var nag in nags)
                            nag.Show();
                    },
                    184
                ),
                Plain.Button(
                    "Hide",
                    () =>
                    {
                        foreach (var nag in nags)
                            nag.Hide();
                    },
                    184
                ),
            },
            new AtStart(() =>
            {
                // Comes before the loop, so the view is set up for the device before Zubo is first
                // shown. In the loop each bubble is prepared just before its Show.
                view.Setup(Device.IsTablet);
                foreach (var nag in nags)
                {
                    nag.Prepare();
                    nag.Show();
                }
            }),
        };
    }
}
