/*
 * Builds the look of the settings menu and its rows. Build makes five empty sections, hands them
 * to a new controller and puts both into one column; the controller fills the sections later with
 * rows from Toggle and Dropdown. SetAlternatingColours has to run after that, when it is known
 * which sections remain, because a Section starts with unpainted paper. The row methods add the
 * row component to its own element and return the component, through which callers reach the
 * element.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

static class SettingsMenuTemplates
{
    /// <summary>
    /// Radius of the sheet's four outer corners; where sections meet, the corners stay square.
    /// </summary>
    const float Corner = 36;

    static readonly Fill Light = Colour.Paper0,
        Dark = "#ebe6ff";

    public static Element Build()
    {
        // Made up front because each section is needed twice: as a property of the controller and
        // as a child of the column.
        var (sound, difficulty, puzzle, locale, account) = (
            Section("Sound"),
            Section("Difficulty"),
            Section("Puzzle"),
            Section("Locale"),
            Section("Account")
        );
        var menu = new SettingsMenuController
        {
            SoundControls = sound,
            DifficultyControls = difficulty,
            PuzzleControls = puzzle,
            LocaleControls = locale,
            AccountControls = account,
            Account = AccountView.Build(),
            FaqButton = Kit.PushButton("Help", Place.Centre(0, 0)),
            ResetProgressButton = Kit.PushButton("Reset", Place.Centre(0, 0)),
            ManageDataButton = Kit.PushButton("ManageData", Place.Centre(0, 0)),
            PrivacyPolicy = Link("privacy_policy"),
            TermsOfService = Link("terms_of_service"),
        };
        var margin = Device.IsTablet ? 50 : 20;
        return new("SettingsMenu", Place.Centre(0, 0))
        {
            new ColumnLayout
            {
                // The bottom padding is at least 25 and grows with the unsafe area: 34 there gives
                // 34, 0 gives 25.
                Stretch = true,
                FitHeight = true,
                Padding = new(margin, 0, margin, MathF.Max(25, SafeAreaUtility.UnsafeAreaBottom())),
            },
            sound,
            difficulty,
            puzzle,
            locale,
            account,
            new Element("Buttons", Place.Centre(0, 0))
            {
                new ColumnLayout
                {
                    Stretch = true,
                    FitHeight = true,
                    Spacing = 22,
                    Padding = new(12, 42, 12, 0),
                },
                menu.FaqButton,
                menu.ResetProgressButton,
                menu.ManageDataButton,
            },
            new Element("Links", Place.Centre(0, 60))
            {
                new RowLayout { Align = new(0.5f), Spacing = 34 },
                menu.PrivacyPolicy,
                menu.TermsOfService,
            },
            menu,
        };
    }

    /// <summary>Paints the sections that are there as one sheet, every second one darker.</summary>
    public static void SetAlternatingColours(ReadOnlySpan<Element> sections)
    {
        for (var i = 0; i < sections.Length; i++)
        {
            // With five sections, the first gets round corners at the top, the fifth at the
            // bottom, and those between none. A single section would get both. The shadow hangs on
            // the last value too, so it lies under the bottom section alone and the sheet casts it
            // as one.
            var (first, last) = (i == 0 ? Corner : 0, i == sections.Length - 1 ? Corner : 0);
            // Relies on a Paper in each element passed in, which Section provides.
            var paper = sections[i].Get<Paper>()!;
            (paper.Fill, paper.Corners, paper.Shadows) = (
                i % 2 == 0 ? Light : Dark,
                new(first, first, last, last),
                last > 0 ? [new(0, 10, 0, 0, Colour.LipPaper)] : []
            );
        }
    }

    public static SettingsMenuItemToggleController Toggle(string name, string icon, ButtonPaint paint)
    {
        // The insets leave 70 at the left for the chip and 122 at the right for the switch. As the
        // row keeps its height of 76, the text adapts its size to long translations. It stays
        // empty until Setup.
        var text = Kit.Text("", 26, Colour.Ink, align: 0).On("Text", Place.Inset(70, 0, 122, 0));
        text.AutoSize = true;
        var row = new SettingsMenuItemToggleController
        {
            LabelText = text,
            ToggleComponent = Kit.Switch("Switch", Place.Corner(1, 0.5f, 0, 0)),
        };
        _ = new Element(name, Place.Centre(0, 76))
        {
            Kit.Chip("Chip", Place.Corner(0, 0.5f, 0, 0), icon, paint),
            text,
            row.ToggleComponent,
            row,
        };
        return row;
    }

    public static SettingsMenuItemDropdownController Dropdown(string name)
    {
        const float LabelPart = 3 / 8f,
            Gap = 12;
        // A tablet puts label and button side by side, split at 3/8 of the width, in a row 100
        // high. A phone stacks them: the label takes 4 to 54, the button 54 to 126, and a height
        // of 138 leaves 12 below.
        var tablet = Device.IsTablet;
        var label = Kit.Text("", 25, Colour.Ink, align: tablet ? 1 : 0.5f)
            .On("Label", tablet ? Place.Inset(0, 0, Gap, 0) with { AnchorMax = new(LabelPart, 1) } : Place.Top(4, 50));
        // The label inside the button comes back as choice; the row needs it to show the selection
        // and to pass it to the click handler.
        var button = Kit.DropDown(
            "Dropdown",
            tablet ? Place.Across(72, Gap / 2) with { AnchorMin = new(LabelPart, 0.5f) } : Place.Top(54, 72),
            out var choice
        );
        var row = new SettingsMenuItemDropdownController
        {
            DropdownDescriptionText = label,
            DropdownSelectionText = choice,
            Dropdown = button,
        };
        _ = new Element(name, Place.Centre(0, tablet ? 100 : 138)) { label, button, row };
        return row;
    }

    /// <summary>
    /// The height follows the content through FitHeight, so rows can be added later without setting
    /// a size here.
    /// </summary>
    static Element Section(string name) =>
        new(name, Place.Centre(0, 0))
        {
            new Paper(),
            new ColumnLayout
            {
                Stretch = true,
                FitHeight = true,
                Padding = new(24, 14, 24, 14),
            },
        };

    /// <summary>
    /// The key serves as translation key and as element name. The button gets its action later,
    /// when the controller is created.
    /// </summary>
    static Button Link(string key)
    {
        var text = new Label
        {
            Text = Localizable.GetTranslation(key),
            Size = 22,
            Colour = Colour.NightSoft,
            Wrap = false,
        };
        var button = new Button();
        // Text that does not wrap sets the width, and the minimum height of 60 leaves room for a
        // finger. The line under the text is not touchable, so it does not take taps meant for the
        // button.
        _ = new Element(key, Place.Centre(0, 60))
        {
            text,
            new FitContent { Min = new(0, 60) },
            new Box { Fill = Colour.NightSoft, Touchable = false }.On("Line", Place.Bottom(14, 2)),
            button,
        };
        return button;
    }
}
