/*
 * Builds the wide tablet layout of the crossword, with both clue lists beside the grid and the
 * keyboard below them. TabletBoard makes the lists, the hint, the arrows and the play area, then
 * gives them to Assemble, which adds the grid, the menu and the controller. Tab builds one list
 * with its scroll bar and outline, and TabItem one line for such a list. The play area reaches
 * Assemble inside the tabs controller, which later moves the border between lists and grid.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;
using Quorvel.Pelliwick.View.Crossword;

// A tablet has room for all clues beside the grid.
static partial class CrosswordTemplates
{
    /// <summary>
    /// Desk is what lists and grid leave free at the bottom. The power-ups end at 250 + 12 + 92 =
    /// 354 and the arrows at 250 + 10 + 96 = 356, so both fit below 360. A new KeysHeight needs a
    /// new Desk.
    /// </summary>
    const float KeysHeight = 250,
        Desk = 360,
        TabletMenu = 92;

    public static PuzzleCrosswordController TabletBoard()
    {
        var keyboard = KeyboardTemplates.Keyboard();
        // Must be set before Assemble, which copies this height to the menu that takes the place
        // of the keys.
        keyboard.Element.Height = KeysHeight;
        var hint = PuzzleTemplates.ClueText("CifraHint");
        var (previous, next) = (Arrow("PreviousCifra", "back", -62), Arrow("NextCifra", "next", 62));
        // The upper list takes the height from 0.48 to 1 and the lower one the rest; each is 14
        // shorter than its share, which leaves the gap between them.
        var (across, down) = (
            Tab("Across", new(new(0, 0.48f), new(1, 1), new(0.5f, 0.5f), default, new(0, -14))),
            Tab("Down", new(new(0, 0), new(1, 0.48f), new(0.5f, 0.5f), default, new(0, -14)))
        );
        var zubo = FigureTemplates.Zubo("Zubo", Place.Corner(0, 1, 140, 172, 0, -10));
        // The hint is 176 narrower than this area and moved right by 62, so it starts at 88 + 62 =
        // 150, clear of the figure that is 140 wide, and ends 26 before the right edge.
        var play = new Element("PlayArea", Place.Inset(0, TabletMenu, 0, 0))
        {
            zubo,
            new Element("CifraHintContainer", new(new(0, 1), new(1, 1), new(0.5f, 1), new(62, -30), new(-176, 120)))
            {
                new Clip { Radius = 24 },
                HintBox(),
                hint,
            },
        };
        var powerups = new Element("PowerupContainer", Place.Bottom(KeysHeight + 12, 92));
        var tabs = new TabletCifraTabCrosswordController
        {
            AcrossTabView = across,
            DownTabView = down,
            PlayArea = play,
        };
        // The controller has to be a child here, because Divide moves the right edge of the
        // element it sits on.
        _ = new Element("TabArea", Place.Inset(0, TabletMenu, 0, 0))
        {
            new Element("Tabs", Place.Inset(16, 4, 10, Desk)) { across, down },
            new Element("Arrows", Place.Bottom(KeysHeight + 10, 96)) { previous, next },
            tabs,
        };
        // The tabs go in twice: once as the element to lay beside the board, once as the
        // controller that brings the play area. The new Clickable is put on no element here or in
        // Assemble, unlike the one that covers the hint on the phone.
        return Assemble(
            Place.Inset(10, 182, 16, Desk),
            powerups,
            keyboard,
            Place.Bottom(0, KeysHeight),
            hint,
            new Clickable(),
            previous,
            next,
            tabs,
            tabs
        );
    }

    public static CrosswordTabItemView TabItem()
    {
        var (face, button) = (
            new Box
            {
                Fill = Colour.Blue,
                Radius = 14,
                Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff2e")],
            },
            new Clickable()
        );
        var text = new Label
        {
            Size = 20,
            Heavy = true,
            Align = new(0, 0.5f),
            Margin = new(12, 8, 12, 8),
            Touchable = false,
        };
        var item = new CrosswordTabItemView
        {
            Background = face,
            Text = text,
            Button = button,
        };
        // Only the height follows the text, so a long clue wraps; the width comes from the column
        // of the list, which stretches its lines.
        _ = new Element("Clue", Place.Centre(0, 0))
        {
            face,
            text,
            button,
            item,
            new FitContent { FitWidth = false },
        };
        return item;
    }

    static Button Arrow(string name, string icon, float x)
    {
        var arrow = Kit.Knob(name, Place.Centre(0, 0, x), icon);
        arrow.Element.Scale = new(1.45f);
        return arrow;
    }

    static CrosswordTabView Tab(string name, Place place)
    {
        // Starts with no height and grows with its lines through FitHeight; the viewport cuts off
        // what does not fit.
        var list = new Element("List", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                FitHeight = true,
                Stretch = true,
                Spacing = 4,
                Padding = new(10, 0, 20, 10),
            },
        };
        var view = new ScrollView { Content = list };
        var bar = new Box
        {
            Fill = "#b9aef080",
            Radius = 4,
            Touchable = false,
        }.On("ScrollBar", Place.Right(7, 7));
        var room = new Element("Viewport", Place.Inset(0, 54, 0, 0))
        {
            new Clip { Radius = 28 },
            view,
            list,
            bar,
        };
        // The bar is always 0.3 of the height and travels over the other 0.7, however many clues
        // there are. At a position of 0.5 it reaches from 0.35 to 0.65.
        view.Changed += () =>
            (bar.Element.AnchorMin, bar.Element.AnchorMax) = (
                new(1, view.VerticalPosition * 0.7f),
                new(1, view.VerticalPosition * 0.7f + 0.3f)
            );
        var tab = new CrosswordTabView
        {
            Outline = new Box
            {
                Fill = Colours.Parse("#00000000"),
                Radius = 28,
                Shadows = [new(0, 0, 0, 4, Colour.Yellow)],
                Touchable = false,
            }.On("Outline", Place.Fill),
            Title = Kit.Text("", 26, Colour.Paper0, heavy: true, align: 0).On("Title", Place.Top(2, 50, 22)),
            Container = list,
            TabScrollVfx = new()
            {
                ScrollRect = view,
                Viewport = room,
                Content = list,
                ScrollBar = bar,
            },
        };
        // Title, outline and scroll effect were only created above; they join the tree here, with
        // the outline after the viewport so that the lines do not cover it.
        _ = new Element(name, place)
        {
            new Box
            {
                Fill = Colour.Night800,
                Radius = 28,
                Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff1f"), new(0, 6, 0, 0, Colour.LipNight)],
            },
            tab.Title,
            room,
            tab.Outline,
            tab.TabScrollVfx,
            tab,
        };
        return tab;
    }
}
