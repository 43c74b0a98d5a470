/*
 * Builds the elements of each control in code and returns the component that drives them. The
 * larger controls are made of the smaller ones: a choice consists of a label, a button and a
 * button container. Callers place the returned component and then call its Setup or Log.
 */
namespace Quorvel.UI.Debug;

using Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>Makes the controls of developers' screens.</summary>
static class WidgetTemplates
{
    const float Width = 286;

    public static BtnDebugController Button()
    {
        // The click does nothing yet; BtnDebugController.Setup adds the real action. The label is
        // found by its name, so Plain.Button must go on calling it "Label".
        var button = Plain.Button("", static () => { }, Width);
        var widget = new BtnDebugController { BtnDebug = button, Label = button.Element.Find("Label")!.Get<Label>()! };
        button.Element.Add(widget);
        return widget;
    }

    public static BtnDebugContainerController Buttons(string name, Place place, int columns = 1)
    {
        // The pivot is at the middle of the top edge, so the list grows downwards as rows come in.
        // Two columns need 2 * 286 + 20 = 592 units, the width that TestController gives.
        var list = new Element(name, place.About(0.5f, 1))
        {
            new GridLayout
            {
                Cell = new(Width, 60),
                Spacing = 20,
                RowSpacing = 8,
                Columns = columns,
                Align = new(0.5f, 0),
                FitHeight = true,
            },
        };
        // Button is passed as a function, so each CreateButton call makes a new one.
        return list.With(new BtnDebugContainerController { ButtonTemplate = Button, Container = list });
    }

    /// <summary>Grows downwards while it is unfolded.</summary>
    public static DropdownDebugController Choice(Place place)
    {
        // The options start empty, which is how the dropdown knows that it is folded.
        var (label, chosen, options) = (
            Plain.Text("", 22, Place.Centre(Width, 40)),
            Button(),
            Buttons("Options", Place.Centre(Width, 0))
        );
        chosen.Element.Name = "Chosen";
        var choice = new DropdownDebugController
        {
            Label = label,
            Chosen = chosen,
            Options = options,
        };
        // The element needs no variable: it takes in its parts here, and callers reach it through
        // the returned component.
        _ = new Element("Choice", place.About(0.5f, 1))
        {
            new ColumnLayout { Spacing = 8, FitHeight = true },
            label,
            chosen,
            options,
            choice,
        };
        return choice;
    }

    public static LogDebugController Log(Place place)
    {
        var text = new Label
        {
            Size = 20,
            Align = new(0, 0),
            Margin = 12,
        }.On("Text", Place.Top(0, 0));
        // The width stays that of the place while the height follows the text, so long lines wrap
        // and the content grows for scrolling.
        text.Element.Add(new FitContent { FitWidth = false });
        var view = new ScrollView { Content = text };
        var log = new LogDebugController { Text = text, ScrollView = view };
        _ = new Element("Log", place)
        {
            new Box { Fill = "#14003f", Radius = 16 },
            new Clip { Radius = 16 },
            view,
            text,
            log,
        };
        return log;
    }
}
