/*
 * Shows one keyboard with a button for each locale and a label that collects what is typed. Set
 * configures the same keyboard again for each choice, with Writer as the receiver of the keys. The
 * first Set waits for Beginner to start, so it runs after the page has been put together.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Domain;

/// <summary>The keyboard of every language.</summary>
static class KeyboardPage
{
    static readonly string[] Locales = ["en", "pt", "es", "it", "de", "fr", "tr", "nl", "ru", "ko", "ja"];

    sealed class Writer(Label text) : IKeyboardHandler
    {
        /// <summary>
        /// An empty key deletes: "AB" becomes "A". The length check keeps the slice from throwing
        /// when the label is already empty.
        /// </summary>
        public void OnKeyBoardKeyClick(string key) =>
            text.Text =
                key != "" ? text.Text + key
                : text.Text.Length > 0 ? text.Text[..^1]
                : "";
    }

    public static Element Build()
    {
        var text = Plain.Text("", 40, Place.Centre(600, 60, 0, 250));
        var writer = new Writer(text);
        var keyboard = KeyboardTemplates.Keyboard();
        var choices = new Element("Languages", Place.Centre(600, 0))
        {
            new GridLayout
            {
                Cell = new(92, 52),
                Spacing = 8,
                RowSpacing = 8,
                Columns = 6,
                FitHeight = true,
                Align = new(0.5f, 0),
            },
        };
        foreach (var code in Locales)
            choices.Add(Plain.Button(code, () => Set(code, false), 92));
        choices.Add(Plain.Button("blank", () => Set("en", true), 92));
        choices.Add(Plain.Button("anagram", () => keyboard.ShowAnagram("KIWI", animated: true), 92));
        choices.Add(Plain.Button("all", keyboard.ShowAllKeys, 92));
        return new("Keyboards", Place.Fill) { text, choices, keyboard, new Beginner(() => Set("en", false)) };

        // Only "ko" gets the Korean word; every other locale, "en" included, gets the Japanese
        // one. Only the "blank" button passes true for the spacebar.
        void Set(string code, bool spacebar) =>
            keyboard.Setup(
                new Language(Guid.NewGuid(), code, code, false, true),
                writer,
                code == "ko" ? ["해바라기"] : ["サクラ"],
                spacebar
            );
    }

    sealed class Beginner(Action begin) : Component
    {
        protected override void Started() => begin();
    }
}
