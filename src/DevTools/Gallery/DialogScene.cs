/*
 * Builds a scene with a scrolling grid of debug buttons over the sky background.
 * BtnDebugContainerController gets the list to fill and the template to fill it with, and
 * AlertModalTemplateTestController gets that object and the canvas. Which buttons appear is
 * decided by these controllers, not here.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.UI.Debug;

/// <summary>
/// The name passed on is the same as that of the root element which Build returns; keep the two
/// alike.
/// </summary>
public sealed class AlertModalTemplateTestSceneData() : GameManager.SceneData("AlertModalTemplate");

/// <summary>A button for each dialog of the game. It is a screen of the whole game, because dialogs need its services.</summary>
static class DialogScene
{
    public static Element Build()
    {
        var list = new Element("Buttons", Place.Top(0, 0, margin: 24))
        {
            new GridLayout
            {
                Cell = new(286, 60),
                Spacing = 20,
                RowSpacing = 14,
                Columns = 2,
                Align = new(0.5f, 0),
                FitHeight = true,
                Padding = new(0, 24, 0, 24),
            },
        };
        // It sits in the same list that it is given as its container, so its buttons fall under
        // the grid set up above and scroll with it.
        var buttons = new BtnDebugContainerController { ButtonTemplate = WidgetTemplates.Button, Container = list };
        list.Add(buttons);
        var canvas = new Element("DialogsCanvas", Place.Fill)
        {
            LoadingTemplates.Sky(),
            new Element("View", Place.Fill)
            {
                new Clip(),
                new ScrollView { Content = list },
                list,
            },
        };
        return new("AlertModalTemplate", Place.Fill)
        {
            canvas,
            new AlertModalTemplateTestController { SceneCanvas = canvas, Buttons = buttons },
        };
    }
}
