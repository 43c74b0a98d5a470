/*
 * Shows a button for each value of the Preset enum in a scrolling grid, with four buttons above it
 * that act on the whole set. Make wires a button so that its callbacks write into one shared
 * label. Build keeps the buttons in an array, and its local function Each walks that array for the
 * actions that animate, relabel or switch them.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>All presets, with what a button can do.</summary>
static class ButtonPage
{
    static readonly string[] Texts = ["Play", "Connect your account", "Jetzt mit dem Konto verbinden und weiterspielen"];

    public static Element Build()
    {
        var told = Plain.Text("Tap one, hold one");
        // ToArray makes the buttons once. Left as a lazy query, a second walk would run Make again
        // and yield buttons that are not on the page.
        var buttons = Enum.GetValues<Preset>().Select(preset => Make(preset, told)).ToArray();
        var text = 0;
        var list = new Element("Presets", Place.Top(0, 0, margin: 24))
        {
            new GridLayout
            {
                Cell = new(286, 128),
                Spacing = 20,
                Columns = 2,
                FitHeight = true,
            },
        };
        // The name takes the top 20 of the cell, and Make puts the button at 24, just below it.
        foreach (var button in buttons)
            list.Add(
                new Element($"{button.ButtonPreset}", Place.Default)
                {
                    Plain.Text($"{button.ButtonPreset}", 16, Place.Top(0, 20)),
                    button,
                }
            );
        return new("Buttons", Plain.Page)
        {
            new Element("Told", Place.Top(0, 40)) { told },
            new Element("Acts", Place.Top(50, 60, margin: 24))
            {
                new GridLayout
                {
                    Cell = new(136, 60),
                    Spacing = 16,
                    Columns = 4,
                },
                Plain.Button("In", () => Each(
                        static (button, i) =>
                        {
                            // The preparation comes right before the start of the same button. The
                            // start is staggered by index: button 0 gets 0, button 9 gets 0.45.
                            button.PrepareAnimateIn();
                            button.AnimateIn(i * 0.05f);
                        }
                    )),
                Plain.Button("Out", () => Each(static (button, i) => button.AnimateOut(i * 0.05f))),
                Plain.Button("Longer", () =>
                {
                    // Wraps round the three texts: 0, 1, 2, 0. Make has already set text 0, so the
                    // first tap shows text 1.
                    text = (text + 1) % Texts.Length;
                    Each((button, _) => button.SetText(Texts[text]));
                }),
                Plain.Button("On, off", () => Each(static (button, _) => button.Interactable = !button.Interactable)),
            },
            new Element("View", Place.Inset(0, 124, 0, 0))
            {
                new Clip(),
                new ScrollView { Content = list },
                list,
            },
        };

        void Each(Action<DefaultButtonTemplate, int> act)
        {
            for (var i = 0; i < buttons.Length; i++)
                act(buttons[i], i);
        }
    }

    /// <summary>The first ones of each colour tell of press and release, the others of clicks.</summary>
    static DefaultButtonTemplate Make(Preset preset, Label told)
    {
        var button = Kit.PushButton("Button", Place.Top(24, 0), preset);
        // CancelMedium and CancelSmall take the callback with a flag, which reports both press and
        // release; the remaining presets take the plain click.
        if (preset is Preset.CancelMedium or Preset.CancelSmall)
            button.Setup(preset, "Hold", held => told.Text = $"{preset}: {(held ? "held" : "let go")}");
        else
            button.Setup(preset, Texts[0], () => told.Text = $"{preset} was clicked");
        return button;
    }
}
