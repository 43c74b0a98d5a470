/*
 * Lists the push buttons, round buttons, headings and sheets of the kit in one long scrolling
 * column. Build puts the page together from small helpers: Push and Held make a button at rest and
 * one pressed, Grid and Line arrange them, and Sheet sets a group on paper. Heights grow with the
 * content, and GridWidth works out the column widths whenever a grid is resized.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using System;
using System.Linq;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.UI;
using SkiaSharp;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using RoundPreset = Quorvel.Pelliwick.Controller.UI.RoundButtonTemplate.Preset;

/// <summary>Every control as the screens use it.</summary>
static class KitPage
{
    const float Width = 576;

    /// <summary>
    /// The order counts. The medium grid puts each button beside its pressed twin, while the small
    /// grid cuts the table after three, so that each row of three has its pressed row right below.
    /// </summary>
    static readonly (Preset Medium, Preset Small, string Text)[] Colours =
    [
        (Preset.MainActionMedium, Preset.MainActionSmall, "Play"), (Preset.CancelMedium, Preset.CancelSmall, "Delete"), (Preset.FacebookOnlyMedium, Preset.FacebookOnlySmall, "Connect"),
        (Preset.DismissalMedium, Preset.DismissalSmall, "Not now"), (Preset.SecondaryActionMedium, Preset.SecondaryActionSmall, "Invite"), (Preset.SpecialActionMedium, Preset.SpecialActionSmall, "Collect"),
    ];

    public static Element Build()
    {
        // The round presets are read from the enum, five in the first line and the rest in the
        // second, so a new preset appears without a change here. With fewer than five, the slice
        // would throw.
        var list = new Element("Kit", Place.Top(0, 0))
        {
            new ColumnLayout { FitHeight = true, Stretch = true, Padding = new(32, 10, 32, 48), Spacing = 22 },
            Heading("Medium buttons", "normal, pressed"),
            Grid(2, 96, 24, 20, [.. Colours.SelectMany(static one => new[] { Push(one.Medium, one.Text), Held(one.Medium, one.Text) })]),
            Heading("With icons", "icon 44, 12 before the label"),
            Grid(2, 96, 24, 20, Push(Preset.CoinMedium, "250"), Push(Preset.AcceptDoubleReward, "Double it"), Push(Preset.PlayServicesDisconnect, "Sign out"), Push(Preset.FacebookConnect, "Sign in")),
            Sheet("Small buttons", "on paper",
                Grid(3, 72, 24, 20,
                [
                    .. Colours[..3].Select(static one => Push(one.Small, one.Text)), .. Colours[..3].Select(static one => Held(one.Small, one.Text)),
                    .. Colours[3..].Select(static one => Push(one.Small, one.Text)), .. Colours[3..].Select(static one => Held(one.Small, one.Text)),
                    Push(Preset.CoinSmall, "80"), Push(Preset.SkipSmallPink, "Skip"), Push(Preset.RewardedVideoSmallYellow, ""),
                ]),
                Heading("Tiny buttons", "", Colour.Ink),
                Grid(4, 54, 20, 18, Push(Preset.MainActionTiny, "Play"), Push(Preset.RewardedVideoTinyGreen, ""), Push(Preset.RevuTiny, "30"), Held(Preset.MainActionTiny, "Play"))),
            Heading("Round buttons", "76 and 52 wide"),
            Line(40, [.. Enum.GetValues<RoundPreset>()[..5].Select(static preset => Kit.RoundButton($"{preset}", Place.Default, preset))]),
            Line(40,
            [
                .. Enum.GetValues<RoundPreset>()[5..].Select(static preset => Kit.RoundButton($"{preset}", Place.Default, preset)),
                Kit.RoundButton("Held", Place.Default).Do(static button => button.Button.PointerDown(new())), Kit.RoundButton("Small", Place.Default, small: true),
            ]),
        };
        // The list is both the content of the scroll view and a child of the same element, and the
        // clip cuts off what reaches beyond the view.
        return new("View", Place.Fill) { new Clip(), new ScrollView { Content = list }, list };
    }

    static DefaultButtonTemplate Push(Preset preset, string text) => Kit.PushButton(text, Place.Centre(100, 0), preset, text);

    /// <summary>
    /// Sends a press that no release follows, so the button stays in its pressed look.
    /// </summary>
    static DefaultButtonTemplate Held(Preset preset, string text) => Push(preset, text).Do(static button => button.Button.PointerDown(new()));

    /// <summary>
    /// Without a colour the heading is meant for the dark page. Any given colour means paper, and
    /// the second text then turns to the soft ink, whichever colour was passed. The two texts share
    /// the line, one aligned to each end.
    /// </summary>
    static Element Heading(string text, string more, SKColor? colour = null) => new(text, Place.Centre(Width, 50))
    {
        Kit.Text(text, 28, colour ?? Colour.Paper0, heavy: true, align: 0),
        Kit.Text(more, 18, colour is null ? Colour.NightSoft : Colour.InkSoft, align: 1),
    };

    /// <summary>
    /// The panel and heading are added before the parts, so the column begins with the heading. The
    /// padding of 28 on both sides leaves 576 - 56 = 520 for each part.
    /// </summary>
    static Element Sheet(string title, string more, params Element[] parts)
    {
        var sheet = new Element(title, Place.Centre(Width, 0))
        {
            Kit.Panel(), new ColumnLayout { FitHeight = true, Stretch = true, Padding = new(28, 20, 28, 34), Spacing = 10 },
            Heading(title, more, Colour.Ink),
        };
        sheet.Add(parts);
        return sheet;
    }

    static Element Grid(int columns, float height, float spacing, float rowSpacing, params Component[] cells)
    {
        // The cell width of 100 is only a start, which GridWidth replaces; the height stays as
        // given.
        var grid = new Element("Grid", Place.Centre(Width, 0)) { new GridLayout { Cell = new(100, height), Columns = columns, Spacing = spacing, RowSpacing = rowSpacing, FitHeight = true } };
        // Has to sit on the same element as the grid layout, which it looks up without a check for
        // null.
        grid.Add(new GridWidth());
        foreach (var cell in cells) grid.Add(cell);
        return grid;
    }

    static Element Line(float spacing, params Component[] parts)
    {
        var line = new Element("Line", Place.Centre(Width, 0)) { new RowLayout { Spacing = spacing, Align = new(0.5f), FitHeight = true } };
        foreach (var part in parts) line.Add(part);
        return line;
    }

    /// <summary>Shares the width of a grid among its columns.</summary>
    sealed class GridWidth : Component
    {
        protected override void Resized()
        {
            var grid = Get<GridLayout>()!;
            // Takes the gaps off the width and divides the rest: 2 columns with a spacing of 24 in
            // 576 get (576 - 24) / 2 = 276 each, and 3 columns in the 520 of a sheet get (520 -
            // 48) / 3, about 157.
            grid.Cell = grid.Cell with { X = (Element.Width - grid.Spacing * (grid.Columns - 1)) / grid.Columns };
        }
    }
}
