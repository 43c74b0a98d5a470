/*
 * Opens a picker with lists of different length, from one option to two hundred, and tells the
 * choice in a label at the top. All buttons go through the local Open, which makes a new picker,
 * sets it up and reports the result. Only the language field passes a further callback, to keep
 * what was chosen.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>Wheels with few and with many options.</summary>
static class PickerPage
{
    static readonly string[] Languages =
    [
        "Deutsch",
        "English",
        "Español",
        "Français",
        "Italiano",
        "Nederlands",
        "Português",
        "Русский",
        "Türkçe",
        "한국어",
        "日本語",
    ];

    public static Element Build()
    {
        var told = Plain.Text("", place: Place.Top(20, 40));
        var page = new Element("Pickers", Place.Fill);
        var language = Kit.DropDown("Language", Place.Top(80, 72, margin: 60), out var text);
        text.Text = "English";
        // The label's text is the only store of the current language: it is read on each tap as
        // the selected option and written on OK. The list is a copy in the same order, so the
        // chosen index also fits Languages.
        language.OnClickCallback = () => Open("Language", [.. Languages], text.Text, chosen => text.Text = Languages[chosen]);
        page.Add(told);
        page.Add(language);
        page.Add(
            new Element("More", Place.Top(190, 0, margin: 60))
            {
                new ColumnLayout
                {
                    // The element is given a height of 0, so the column has to fit it to its
                    // buttons.
                    Spacing = 16,
                    FitHeight = true,
                    Stretch = true,
                },
                Plain.Button("One option", () => Open("Keyboard", ["QWERTY"], "")),
                Plain.Button("Two options", () => Open("Difficulty", ["Regular", "Hard"], "HARD")),
                Plain.Button("Two hundred options", () =>
                    Open("Country", [.. Enumerable.Range(1, 200).Select(static number => $"Country {number}")], "Country 100")
                ),
                Plain.Button("Long options", () =>
                    Open(
                        "Why do you report this clue?",
                        [
                            "The clue has a mistake in its spelling or grammar",
                            "The answer does not fit",
                            "It is offensive",
                            "It is too hard",
                        ],
                        ""
                    )
                ),
            }
        );
        return page;

        // Works only once the page hangs in the tree with two parents above it, which holds when a
        // button is tapped but not during Build. Selected is passed as text, and may be empty
        // where nothing is chosen yet.
        void Open(string title, List<string> options, string selected, PickerController.DropdownPickerOkDelegate? onOk = null)
        {
            // As wide as the page, and to its upper end.
            var picker = page.Parent!.Parent!.Make(static () => PickerTemplate.Build("OK", "Cancel"));
            // OK hands back an index into options, which is told first and then passed to onOk, if
            // there is one. Cancel only changes the label, so the language stays as it was.
            picker.Setup(
                title,
                options,
                selected,
                chosen =>
                {
                    told.Text = $"{options[chosen]} was chosen";
                    onOk?.Invoke(chosen);
                },
                () => told.Text = "Nothing was chosen"
            );
        }
    }
}
