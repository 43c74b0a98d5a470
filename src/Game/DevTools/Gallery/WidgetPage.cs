/*
 * Lays out the debug widgets on one page: a log, a list of buttons, a dropdown, a spinning
 * picture, the version text and the advertisement rule viewer. The helpers below Build each
 * assemble one widget from engine elements and return its controller, through which the rest is
 * reached. Build places them all first, and an AtStart component then fills in the buttons and the
 * choices. The buttons write to the log or change the metrics that the viewer reads.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Engine;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Domain;
using Quorvel.UI.Debug;

/// <summary>What developers' screens are made of.</summary>
static class WidgetPage
{
    public static Element Build()
    {
        // Shared by the viewer and the "Play a puzzle" button, so a press shows at the viewer's
        // next reading, within about a second. At first the viewer tells of 3 puzzles and a value
        // of (1 + 0 + 2) * 100 / 10 = 30, against a limit of 40.
        var metrics = new PlayerMetrics { GoingToPuzzlePlcmtRuleControlQueue = [1, 0, 2] };
        var log = Log();
        var buttons = Buttons("Buttons", Place.At(24, 10, 286, 0));
        var choice = Choice(Place.At(330, 10, 286, 110));
        var rule = new Label { Size = 20, Align = new(0, 0) }.On("Rule", Place.At(330, 420, 286, 160));
        return new("Widgets", Plain.Page)
        {
            log, buttons, rule,
            new Picture { Sprite = "icons/star" }.On("Spinning", Place.At(433, 330, 80, 80)).Do(static star => star.Element.Add(new SpinUIController())),
            choice,
            new VersionTextController { VersionText = Plain.Text("", 20, Place.Bottom(10, 30)).As(out var version) }, version,
            new GoingToPuzzlePlcmtListViewerController
            {
                Text = rule, Config = new() { PuzzlesConsiderados = 10, LimiteSeInferiorDeveMostrar = 40 }, CanSee = static () => true, Metrics = () => metrics,
            },
            new AtStart(() =>
            {
                // Both logging buttons count on from this one number, and Clear does not reset it:
                // after "Log 60 lines" on a fresh page the next line is 61.
                var number = 0;
                buttons.CreateButton("Log a line", () => log.Log($"Line {++number}"));
                buttons.CreateButton("Log 60 lines", () => { for (var i = 0; i < 60; i++) log.Log($"Line {++number}"); });
                buttons.CreateButton("Clear", log.Clear);
                buttons.CreateButton("Play a puzzle", metrics.IncrementCurrentValueInGoingToPuzzlePlcmtQueue);
                // The choice arrives counted from zero, so the first world is logged as 1.
                choice.Setup("World", 5, world => log.Log($"World {world + 1}"));
            }),
        };
    }

    /// <summary>
    /// Also passed as the template that makes the buttons of a list, so each call has to build a
    /// new one.
    /// </summary>
    static BtnDebugController Button()
    {
        var button = Plain.Button("", static () => { }, 286);
        // Relies on Plain.Button having a child named "Label" that holds a Label; otherwise
        // building the page fails here.
        var widget = new BtnDebugController { BtnDebug = button, Label = button.Element.Find("Label")!.Get<Label>()! };
        button.Element.Add(widget);
        return widget;
    }

    static BtnDebugContainerController Buttons(string name, Place place)
    {
        // The height of the place may be 0, as FitHeight takes it from the buttons added later.
        var list = new Element(name, place.About(0.5f, 1)) { new ColumnLayout { Spacing = 8, FitHeight = true } };
        return list.With(new BtnDebugContainerController { ButtonTemplate = Button, Container = list });
    }

    static DropdownDebugController Choice(Place place)
    {
        // The chosen button is made like those in the options, then anchored and renamed on its
        // own, since it stands outside their column.
        var (label, chosen) = (Plain.Text("", 22, Place.Top(0, 40)), Button());
        (chosen.Element.AnchorMin, chosen.Element.AnchorMax, chosen.Element.AnchoredPosition, chosen.Element.Name) = (new(0.5f, 1), new(0.5f, 1), new(0, -75), "Chosen");
        var options = Buttons("Options", Place.At(0, 115, 286, 0));
        var choice = new DropdownDebugController { Label = label, Chosen = chosen, Options = options };
        // The new element is not kept in a variable: building it attaches the parts, and callers
        // reach it through the controller's Element.
        _ = new Element("Choice", place) { label, chosen, options, choice };
        return choice;
    }

    static LogDebugController Log()
    {
        var text = new Label { Size = 20, Align = new(0, 0), Margin = 12 }.On("Text", Place.Top(0, 0));
        // Only the height follows the text. The width stays that of the place, so long lines wrap
        // and the scroll view gets something to scroll.
        text.Element.Add(new FitContent { FitWidth = false });
        var view = new ScrollView { Content = text };
        var log = new LogDebugController { Text = text, ScrollView = view };
        _ = new Element("Log", Place.Bottom(50, 340, 24)) { new Box { Fill = "#14003f", Radius = 16 }, new Clip { Radius = 16 }, view, text, log };
        return log;
    }
}
