/*
 * Lays out samples of the shared controls in one scrolling column, in normal, pressed, selected
 * and faulty states. Build puts the sections in order and leaves their content to small helpers:
 * Push, Held and Round make buttons, while Grid, Line and Sheet arrange them. Sections are made to
 * the common Width. Their heights mostly start at 0 and come from layouts that fit their content,
 * and GridWidth works out the cell widths of each grid once its size is known.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using SkiaSharp;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using RoundPreset = Quorvel.Pelliwick.Controller.UI.RoundButtonTemplate.Preset;

/// <summary>Every control as the screens use it.</summary>
static class KitPage
{
    /// <summary>
    /// The room left in a page 640 wide after the column's padding of 32 on both sides. Tabs relies
    /// on the same sum.
    /// </summary>
    const float Width = 576;

    /// <summary>
    /// The order and the count matter: Build cuts this list into the first three and the rest, to
    /// fill rows of three small buttons.
    /// </summary>
    static readonly (Preset Medium, Preset Small, string Text)[] Colours =
    [
        (Preset.MainActionMedium, Preset.MainActionSmall, "Play"),
        (Preset.CancelMedium, Preset.CancelSmall, "Delete"),
        (Preset.FacebookOnlyMedium, Preset.FacebookOnlySmall, "Connect"),
        (Preset.DismissalMedium, Preset.DismissalSmall, "Not now"),
        (Preset.SecondaryActionMedium, Preset.SecondaryActionSmall, "Invite"),
        (Preset.SpecialActionMedium, Preset.SpecialActionSmall, "Collect"),
    ];

    /// <summary>
    /// The arrangement of the buttons follows from the column counts. With two columns, each colour
    /// gives a normal and a pressed button, so a row shows one colour. With three columns, three
    /// normal buttons come first and the same three pressed land right below them. The round
    /// presets are split after the fifth, so the enum needs at least five values or the range
    /// throws. Five buttons of 76 with gaps of 49 fill the line exactly: 5 * 76 + 4 * 49 = 576.
    /// </summary>
    public static Element Build()
    {
        var list = new Element("Kit", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                // Tabs undoes the 32 at the left and right with negative insets, so both must
                // change together.
                FitHeight = true,
                Stretch = true,
                Padding = new(32, 10, 32, 0),
                Spacing = 22,
            },
            Heading("Medium buttons", "normal, pressed"),
            Grid(
                2,
                96,
                24,
                20,
                [.. Colours.SelectMany(static one => new[] { Push(one.Medium, one.Text), Held(one.Medium, one.Text) })]
            ),
            Heading("With icons", "icon 44, 12 before the label"),
            Grid(
                2,
                96,
                24,
                20,
                Push(Preset.CoinMedium, "250"),
                Push(Preset.AcceptDoubleReward, "Double it"),
                Push(Preset.PlayServicesDisconnect, "Sign out"),
                Push(Preset.FacebookConnect, "Sign in")
            ),
            Sheet(
                "Small buttons",
                "on paper",
                Grid(
                    3,
                    72,
                    24,
                    20,
                    [
                        .. Colours[..3].Select(static one => Push(one.Small, one.Text)),
                        .. Colours[..3].Select(static one => Held(one.Small, one.Text)),
                        .. Colours[3..].Select(static one => Push(one.Small, one.Text)),
                        .. Colours[3..].Select(static one => Held(one.Small, one.Text)),
                        Push(Preset.CoinSmall, "80"),
                        Push(Preset.SkipSmallPink, "Skip"),
                        Push(Preset.RewardedVideoSmallYellow, ""),
                    ]
                ),
                Heading("Tiny buttons", "", Colour.Ink),
                Grid(
                    4,
                    54,
                    20,
                    18,
                    Push(Preset.MainActionTiny, "Play"),
                    Push(Preset.RewardedVideoTinyGreen, ""),
                    Push(Preset.RevuTiny, "30"),
                    Held(Preset.MainActionTiny, "Play")
                )
            ),
            Heading("Round buttons", "76 and 52 wide"),
            Line(49, [.. Enum.GetValues<RoundPreset>()[..5].Select(Round)]),
            Line(
                49,
                [
                    .. Enum.GetValues<RoundPreset>()[5..].Select(Round),
                    Held(),
                    Kit.RoundButton("Small", Place.Default, small: true),
                ]
            ),
            Choices(),
            Heading("Numbers and news", ""),
            Line(
                46,
                Tokens(1250),
                Kit.Badge("One", Place.Default),
                Kit.Badge("Twelve", Place.Default, "12"),
                Kit.Tag("New", Place.Default, "NEW"),
                new Picture { Sprite = "spinner" }.On("Spinner", Place.Centre(84, 84))
            ),
            Bars(),
            Heading("Player pictures", ""),
            Line(42, Avatar("fox"), Avatar("panda"), Avatar("frog", selected: true), Avatar("tiger")),
            Heading("Card and list", ""),
            Line(24, Card(), List()),
            Heading("Tab bar", "100 high"),
            new Element("Gap", Place.Centre(0, 10)),
            new Element("Bar", Place.Centre(Width, 100)) { Tabs() },
        };
        return new("View", Place.Fill)
        {
            new Clip(),
            new ScrollView { Content = list },
            list,
        };
    }

    /// <summary>
    /// The text is both the element's name and its label, so a button with an empty label has an
    /// empty name as well.
    /// </summary>
    static DefaultButtonTemplate Push(Preset preset, string text) => Kit.PushButton(text, Place.Centre(100, 0), preset, text);

    /// <summary>
    /// Sends a pointer down with no pointer up after it, which leaves the button in its pressed
    /// look without anyone touching it.
    /// </summary>
    static DefaultButtonTemplate Held(Preset preset, string text) =>
        Push(preset, text).Do(static button => button.Button.PointerDown(new()));

    static RoundButtonTemplate Round(RoundPreset preset) => Kit.RoundButton($"{preset}", Place.Default, preset);

    /// <summary>
    /// The pressed sample among the round buttons, made in the same way as the one above but fixed
    /// to the Close preset.
    /// </summary>
    static RoundButtonTemplate Held() => Round(RoundPreset.Close).Do(static button => button.Button.PointerDown(new()));

    /// <summary>
    /// The fields are caught in variables while the sheet is built, because their texts and the
    /// error rule can only be set once they exist.
    /// </summary>
    static Element Choices()
    {
        var sheet = Sheet(
            "Choices",
            "",
            Setting("Sound", "sound", ButtonPaint.Sky, on: true),
            Setting("Music", "music", ButtonPaint.Pink, on: false),
            Kit.Text("Language", 24, Colour.Ink).On("Title", Place.Centre(100, 36)),
            Kit.DropDown("Language", Place.Centre(100, 72), out var language),
            new Element("Gap", Place.Centre(0, 4)),
            Kit.TextField("Name", Place.Centre(100, 72), "Your name").As(out var name),
            new Element("Gap"),
            Kit.TextField("Wrong name", Place.Centre(100, 72)).As(out var wrong),
            new Element("Gap", Place.Centre(0, 16))
        );
        language.Text = "English";
        name.Text = "Zubo fan 2000";
        wrong.Text = "Zu";
        // Judges the text anew after each change: "Zu" has two letters and shows the error, "Zub"
        // has three and clears it.
        wrong.Changed += text => wrong.Get<FieldFrame>()!.Error = text.Length < 3 ? "Three letters at least, please" : null;
        // Set by hand because the text "Zu" was assigned before the handler was attached, so the
        // handler has not run for it.
        wrong.Get<FieldFrame>()!.Error = "Three letters at least, please";
        return sheet;
    }

    /// <summary>
    /// The text keeps clear of its neighbours: 70 on the left holds the chip of 52 and a gap of 18,
    /// and 110 on the right holds the switch of 104 and a gap of 6.
    /// </summary>
    static Element Setting(string text, string icon, ButtonPaint paint, bool on) =>
        new(text, Place.Centre(Width, 62))
        {
            Kit.Chip("Chip", Place.Corner(0, 0.5f, 52, 52), icon, paint),
            Kit.Text(text, 26, Colour.Ink, align: 0).On("Text", Place.Inset(70, 0, 110, 0)),
            Kit.Switch("Switch", Place.Corner(1, 0.5f, 104, 56), on),
        };

    static TokenTrayController Tokens(int amount) =>
        Kit.TokenTray("Tokens", Place.Centre(160, 44)).Do(tray => tray.UpdateDisplay(amount));

    /// <summary>
    /// The two bars lie below each other within the height of 130, at 10 to 42 and at 80 to 112.
    /// </summary>
    static Element Bars()
    {
        var bars = new Element("Bars", Place.Centre(Width, 130))
        {
            Kit.Bar("Bar", Place.Top(10, 32)).As(out var bar),
            Kit.LevelBar("Level", Place.Top(80, 32), out var progress, out var level),
        };
        bar.Value = 0.62f;
        // Must be kept in step with the label by hand, as neither is worked out from the other: 90
        // / 200 = 0.45.
        progress.Value = 0.45f;
        (level.Text, progress.Text.Text) = ("7", "90 / 200");
        return bars;
    }

    /// <summary>
    /// Shows one extra per picture, and the first match wins. A selected picture gets the tick
    /// whatever the animal, the tiger gets an edit mark and a badge, and the others get an online
    /// dot that is on only for the fox. With the calls in Build, the panda therefore shows the dot
    /// switched off.
    /// </summary>
    static Element Avatar(string animal, bool selected = false)
    {
        var avatar = Kit.Avatar(animal, Place.Default, "avatars/" + animal, selected: selected);
        if (selected)
            avatar.Add(Kit.Mark("Mark", Place.Corner(1, 0, 44, 44, 8, -8), "tick", ButtonPaint.Green));
        else if (animal == "tiger")
            avatar.Add([
                Kit.Mark("Mark", Place.Corner(1, 0, 44, 44, 8, -8), "edit", ButtonPaint.Pink),
                Kit.Badge("News", Place.Corner(1, 1, 38, 38, 8, 8)),
            ]);
        else
            avatar.Add(Kit.OnlineDot(animal == "fox").On("Dot", Place.Corner(1, 0, 22, 22, -3, 3)));
        return avatar;
    }

    /// <summary>
    /// The parts are stacked by fixed offsets: the scene ends at 164, the name runs from 178 to
    /// 208, the size from 210 to 237 and the button from 252 to 324, which leaves 20 below it. A
    /// change to one height means moving everything under it.
    /// </summary>
    static Element Card() =>
        new("Card", Place.Centre(276, 344))
        {
            Kit.Card(),
            new Element("Scene", Place.Top(14, 150, 14))
            {
                new Box { Fill = Fill.Down("#8a5cf6", "#4a1cc0"), Radius = 20 },
                new Picture { Sprite = "chest-closed", KeepAspect = true }.On("Chest", Place.Centre(128, 128)),
            },
            Kit.Text("Treasure pack", 26, Colour.Ink, heavy: true).On("Name", Place.Top(178, 30)),
            Kit.Text("10 puzzles", 20, Colour.InkSoft).On("Size", Place.Top(210, 27)),
            Kit.PushButton("Buy", Place.Top(252, 72, 14), Preset.CoinSmall, "120"),
        };

    static Element List()
    {
        var list = new Element("List", Place.Centre(276, 352))
        {
            Kit.Card(),
            new Clip { Radius = 28 },
            new ColumnLayout { Stretch = true },
        };
        // The child count is read before the row is added, so it gives each row a number one
        // higher than the row before.
        foreach (
            var (icon, text) in (ReadOnlySpan<(string, string)>)
                [("help", "Help"), ("mail", "Write to us"), ("share", "Share"), ("heart", "Thanks")]
        )
            list.Add(
                Kit.Row(
                    text,
                    list.Children.Count,
                    Kit.Icon(icon, Colour.Night400).On("Icon", Place.Corner(0, 0.5f, 36, 36, 22)),
                    Kit.Text(text, 24, Colour.Ink, align: 0).On("Text", Place.Inset(72, 0, 10, 0))
                )
            );
        return list;
    }

    static Element Tabs()
    {
        // The negative insets cancel the column's padding, which makes the bar 576 + 64 = 640
        // wide. That is exactly Home with 192 and four tabs of 112.
        var tabs = new Element("Tabs", Place.Inset(-32, 0, -32, 0))
        {
            Kit.TabBar(),
            new Element("Home", Place.At(0, 0, 192, 100))
            {
                Kit.TabLight().On("Light", Place.Inset(8, -22, 8, 10)),
                new Picture { Sprite = "map/tab-home", KeepAspect = true }.On("Icon", Place.At(62, -18, 68, 68)),
                Kit.Text("Home", 24, Colour.Night600, heavy: true).On("Text", Place.Top(46, 30)),
            },
        };
        // Each pass adds one child, so the count moves the next tab 112 further on. The 26 centres
        // a picture of 60 in its slot: (112 - 60) / 2.
        foreach (var tab in (ReadOnlySpan<string>)["events", "social", "library", "shop"])
            tabs.Add(
                new Picture { Sprite = "map/tab-" + tab, KeepAspect = true }.On(
                    tab,
                    Place.At(192 + 112 * (tabs.Children.Count - 1) + 26, 20, 60, 60)
                )
            );
        // Placed by fixed numbers, so it does not follow when the tabs above are moved or
        // reordered.
        tabs.Add(Kit.Badge("News", Place.At(272, 10, 38, 38), "2"));
        return tabs;
    }

    /// <summary>
    /// Without a colour the heading is meant for the dark page. Passing one, as Sheet does, also
    /// switches the smaller text to the softer ink, so the colour given should suit paper. Both
    /// texts share the same strip and stay apart only by being aligned to opposite ends.
    /// </summary>
    static Element Heading(string text, string more, SKColor? colour = null) =>
        new(text, Place.Centre(Width, 50))
        {
            Kit.Text(text, 28, colour ?? Colour.Paper0, heavy: true, align: 0),
            Kit.Text(more, 18, colour is null ? Colour.NightSoft : Colour.InkSoft, align: 1),
        };

    /// <summary>
    /// The height of 0 is only a start, as the column layout fits it to the content. The parts
    /// follow the heading in the order given.
    /// </summary>
    static Element Sheet(string title, string more, params ReadOnlySpan<Element> parts)
    {
        var sheet = new Element(title, Place.Centre(Width, 0))
        {
            Kit.Panel(),
            new ColumnLayout
            {
                FitHeight = true,
                Stretch = true,
                Padding = new(28, 20, 28, 34),
                Spacing = 10,
            },
            Heading(title, more, Colour.Ink),
        };
        foreach (var part in parts)
            sheet.Add(part);
        return sheet;
    }

    /// <summary>
    /// Centres its parts in a row as wide as the page's column. The spacing is fixed and not shared
    /// out, so the caller has to pick one with which the parts fit into Width.
    /// </summary>
    static Element Line(float spacing, params ReadOnlySpan<Element> parts)
    {
        var line = new Element("Line", Place.Centre(Width, 0))
        {
            new RowLayout
            {
                Spacing = spacing,
                Align = new(0.5f),
                FitHeight = true,
            },
        };
        foreach (var part in parts)
            line.Add(part);
        return line;
    }

    /// <summary>
    /// The cell width of 100 is provisional: GridWidth replaces it when the grid is resized.
    /// Callers therefore choose only the height and the number of columns.
    /// </summary>
    static Element Grid(int columns, float height, float spacing, float rowSpacing, params Component[] cells)
    {
        var grid = new Element("Grid", Place.Centre(Width, 0))
        {
            new GridLayout
            {
                Cell = new(100, height),
                Columns = columns,
                Spacing = spacing,
                RowSpacing = rowSpacing,
                FitHeight = true,
            },
            new GridWidth(),
        };
        foreach (var cell in cells)
            grid.Add(cell);
        return grid;
    }

    /// <summary>Shares the width of a grid among its columns.</summary>
    sealed class GridWidth : Component
    {
        /// <summary>
        /// Needs a GridLayout on the same element, or the null result throws.
        /// </summary>
        protected override void Resized()
        {
            var grid = Get<GridLayout>()!;
            // There is one gap fewer than there are columns, and the cell height is kept. At a
            // width of 576, two columns with a gap of 24 give (576 - 24) / 2 = 276, three give
            // 176, and four with a gap of 20 give 129.
            grid.Cell = grid.Cell with { X = (Element.Width - grid.Spacing * (grid.Columns - 1)) / grid.Columns };
        }
    }
}
