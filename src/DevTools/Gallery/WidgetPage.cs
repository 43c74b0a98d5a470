/*
 * Builds a page with the developers' widgets: a log, a column of buttons, a choice, a spinning
 * star and the version text. The buttons and the choice are set up when the page starts, and they
 * write to the log.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller;
using Quorvel.UI.Debug;

/// <summary>What developers' screens are made of.</summary>
static class WidgetPage
{
    public static Element Build()
    {
        var log = WidgetTemplates.Log(Place.Bottom(50, 340, 24));
        var buttons = WidgetTemplates.Buttons("Buttons", Place.At(24, 10, 286, 0));
        var choice = WidgetTemplates.Choice(Place.At(330, 10, 286, 0));
        // The entries are evaluated from top to bottom, so the version label must be created by
        // its controller's entry before the next one adds it.
        return new("Widgets", Plain.Page)
        {
            log,
            buttons,
            new Picture { Sprite = "icons/star" }
                .On("Spinning", Place.At(433, 330, 80, 80))
                .Do(static star => star.Element.Add(new SpinUIController())),
            choice,
            new VersionTextController { VersionText = Plain.Text("", 20, Place.Bottom(10, 30)).As(out var version) },
            version,
            new AtStart(() =>
            {
                var number = 0;
                buttons.CreateButton("Log a line", () => log.Log($"Line {++number}"));
                buttons.CreateButton("Log 60 lines", () =>
                {
                    for (var i = 0; i < 60; i++)
                        log.Log($"Line {++number}");
                });
                buttons.CreateButton("Clear", log.Clear);
                // The choice counts from 0, the log from 1.
                choice.Setup("World", 5, world => log.Log($"World {world + 1}"));
            }),
        };
    }
}
