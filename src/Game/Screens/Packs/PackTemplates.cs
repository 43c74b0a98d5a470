/*
 * Builds the element trees of the collection screen and the pack screen, and wires their
 * controllers to the parts they change. Each scene method makes the parts first, puts them into a
 * canvas, and returns a root that holds the canvas and the controller. Row, PackButton and Number
 * are handed over as functions, so the controllers and lists can make as many copies as the data
 * needs. These three return the component, not the element, because the caller goes on to call its
 * Init.
 */
namespace Quorvel.Pelliwick.Controller.PuzzlePack;

using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;

/// <summary>The two screens of the puzzle packs.</summary>
static class PackTemplates
{
    /// <summary>
    /// Both screens add BottomBar to the lower padding of their scrolled content, so the last row
    /// can be pulled clear of the bar. RowHeight must hold what Row stacks up: the title ends at 8
    /// + 52 = 60, the packs at 60 + 204 = 264, which leaves 4.
    /// </summary>
    const float BottomBar = 100,
        RowHeight = 268;

    static readonly Fill Room = Fill.Down("#4a1fb8", "#23087a");

    /// <summary>
    /// The root's name equals the scene name in PuzzlePackCollectionSceneData; change them
    /// together.
    /// </summary>
    public static Element CollectionScene()
    {
        var bars = MenuBars.Of(NavigationBarButton.Events, "pack_content_title");
        // The left inset of 138 keeps the text off the figure, which starts at 22 and is 96 wide,
        // so ends at 118.
        var banner = new Label
        {
            Size = 26,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Night600,
            Align = new(0, 0.5f),
        }.On("NewsBannerText", Place.Inset(138, 8, 158, 8));
        // The row of begun packs has its title set and its badge hidden here, because the
        // controller fills it through the Init that takes only packs and touches neither.
        var playing = Row();
        playing.PackListTitleText.Text = Localizable.GetTranslation("pack_now_playing");
        playing.PackListBadge.Element.Active = false;
        playing.Element.Add(
            new Box
            {
                Fill = Fill.Down("#5a2bd0", "#4a1fb8"),
                Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff40"), Shadow.Inner(0, -3, 0, 0, "#ffffff20")],
                Touchable = false,
            }
        );
        // The controller appends a row per collection to this element, after the banner and the
        // begun packs. FitHeight lets it grow with them, so the scroll view has the full length to
        // move.
        var content = new Element("Content", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                // The 90 at the top clears the head strip (62) and the fade below it (20), with 8
                // to spare.
                Padding = new(0, 90, 0, BottomBar + 10),
                Spacing = 6,
                Stretch = true,
                FitHeight = true,
            },
            new Element("Banner", Place.Top(0, 110))
            {
                new Element("NewPuzzlesBannerContainer", Place.Top(0, 92, 16))
                {
                    new Box
                    {
                        Fill = new([Colours.Parse("#ffcf2e"), Colours.Parse("#ff9a2e")], Angle: 90),
                        Radius = 30,
                        Shadows = [Shadow.Inner(0, 4, 0, 0, "#fff3a0"), new(0, 7, 0, 0, Colour.LipOrange)],
                    },
                    new Picture
                    {
                        Sprite = "zubo-happy",
                        KeepAspect = true,
                        Touchable = false,
                    }.On("Zubo", Place.At(22, -26, 96, 116)),
                    banner,
                    Gift("pets", -66, -2, 88, 11),
                    Gift("brass", -16, 6, 96, -7),
                },
            },
            playing,
        };
        // Order matters: the head and fade strips follow the scroll so that rows pass beneath
        // them, and the bars come last. The strips take no touches, so dragging still works there.
        var canvas = new Element("PacksCanvas", Place.Fill)
        {
            new Box { Fill = Room },
            new Element("MainScroll", Place.Fill)
            {
                new ScrollView { Content = content },
                content,
            },
            new Box { Fill = "#4a1fb8", Touchable = false }.On("Head", Place.Top(0, 62)),
            new Box { Fill = Fill.Down("#4a1fb8", "#4a1fb800"), Touchable = false }.On("Fade", Place.Top(62, 20)),
            bars,
        };
        return new("PuzzlePackCollection", Place.Fill)
        {
            canvas,
            new PuzzlePackCollectionSceneController
            {
                SceneCanvas = canvas,
                Bars = bars,
                ScrollContent = content,
                NowPlaying = playing,
                NewsBannerText = banner,
                PackListTemplate = Row,
            },
        };

        // Hangs a square picture on the top right corner; a negative right moves it inwards. The
        // pivot in the middle makes the angle turn it in place.
        static Element Gift(string pack, float right, float up, float width, float angle)
        {
            var gift = new Picture
            {
                Sprite = "packs/" + pack,
                KeepAspect = true,
                Touchable = false,
            }.On(pack, Place.Corner(1, 1, width, width, right, up).About(0.5f, 0.5f));
            gift.Element.Angle = angle;
            return gift;
        }
    }

    /// <summary>
    /// The root's name equals the scene name in PuzzlePackSceneData; change them together.
    /// </summary>
    public static Element PackScene()
    {
        // The lower edge of the heading, 84 + 138. The scroll area and the fades start here, so it
        // has to follow any change to the "Head" element.
        const float Head = 222;
        var bars = MenuBars.Of(NavigationBarButton.Events, "pack_content_title");
        var name = new Label
        {
            Size = 44,
            Heavy = true,
            Wrap = false,
            Shade = (Colour.Night800, 0, 4),
        };
        // Starts inactive, as it has no sprite; the controller switches it on once one has loaded.
        var badge = new Picture
        {
            KeepAspect = true,
            Touchable = false,
            Active = false,
        }.On("PackTypeImage", Place.Centre(124, 128));
        var grid = new Element("Grid", Place.Top(0, 0))
        {
            new GridLayout
            {
                // Four cells of 139.5, three gaps of 14 and 20 at each side add up to 640. The
                // controller's limit of 20 puzzles without scrolling makes five rows of these
                // four, so a new column count calls for a look at that limit too.
                Columns = 4,
                Cell = new(139.5f, 141),
                Spacing = 14,
                RowSpacing = 13,
                Padding = new(20, 12, 20, BottomBar + 16),
                Align = new(0.5f, 0),
                FitHeight = true,
            },
        };
        var scroll = new ScrollView { Content = grid };
        // Ends at the bottom bar, while the scroll area runs on behind it. The fades have one
        // parent so that the controller can switch both with one flag.
        var fades = new Element("Fades", Place.Inset(0, Head, 0, BottomBar))
        {
            new Box { Fill = Fill.Down("#42199f", "#42199f00"), Touchable = false }.On("TopFade", Place.Top(0, 30)),
            new Box { Fill = Fill.Down("#280b7d00", "#280b7d"), Touchable = false }.On("BottomFade", Place.Bottom(0, 40)),
        };
        var canvas = new Element("PackCanvas", Place.Fill)
        {
            new Box { Fill = Room },
            new Element("Head", Place.Top(84, 138))
            {
                new RowLayout { Spacing = 18, Align = new(0.5f) },
                badge,
                new Element("PackName") { name, new FitContent() },
            },
            new Element("Scroll", Place.Inset(0, Head, 0, 0))
            {
                new Clip { Margin = new(0, 0, 0, 0) },
                scroll,
                grid,
            },
            fades,
            bars,
        };
        return new("PuzzlePack", Place.Fill)
        {
            canvas,
            new PuzzlePackSceneController
            {
                SceneCanvas = canvas,
                Bars = bars,
                PackNameLabel = name,
                PackTypeImage = badge,
                Grid = grid,
                ScrollRect = scroll,
                Fades = fades,
                ButtonTemplate = Number,
                ModalPackComplete = static (picture, text, onContinue) =>
                {
                    // The controller passes its OnBack as onContinue, so this button leaves the
                    // pack screen.
                    var goOn = Kit.PushButton(
                        "ContinueBtn",
                        Place.Bottom(170, 0, 120).About(0.5f, 0.5f),
                        text: Localizable.GetTranslation("inside_pack_complete_continue")
                    );
                    goOn.Button.OnClickCallback = onContinue;
                    // A picture that failed to load arrives as null and is replaced by the gifts,
                    // so the celebration still appears.
                    return RewardTemplates.PackComplete(picture ?? "packs/gifts", text, goOn);
                },
            },
        };
    }

    /// <summary>A row of packs that scrolls to the side.</summary>
    static PackListController Row()
    {
        var badge = new LazyCacheImage().On("PackListBadge", Place.Centre(52, 52));
        // Inactive until the badge has loaded, so that no empty picture shows beside the title.
        badge.Element.Add(
            new Picture
            {
                KeepAspect = true,
                Touchable = false,
                Active = false,
            }
        );
        var title = new Label
        {
            Size = 28,
            Heavy = true,
            Wrap = false,
            Align = new(0, 0.5f),
        };
        // Both anchors lie on the left edge: the height follows the view, while the width is free
        // for the list to set. The pivot at the left makes it grow to the right.
        var content = new Element("Content", Place.Fill with { AnchorMax = new(0, 1), Pivot = new(0, 0.5f) });
        var scroll = new ScrollView
        {
            Content = content,
            Horizontal = true,
            Vertical = false,
        };
        var list = new ListView
        {
            Scroll = scroll,
            Spacing = 9,
            Margin = 14,
        };
        var row = new PackListController
        {
            PackListBadge = badge,
            PackListTitleText = title,
            List = list,
            PackButtonTemplate = PackButton,
        };
        // The element needs no variable: adding row to it ties the two together, and callers reach
        // it through row.Element.
        _ = new Element("PackList", Place.Top(0, RowHeight))
        {
            new Element("Title", Place.Top(8, 52, 20))
            {
                new RowLayout { Spacing = 12, Align = new(0, 0.5f) },
                badge,
                new Element("Text") { title, new FitContent() },
            },
            new Element("PackScrollView", Place.Top(60, 204)) { scroll, list, content },
            row,
        };
        return row;
    }

    static PackButtonController PackButton()
    {
        var icon = new LazyCacheImage().On("Badge", Place.Top(0, 150));
        // Unlike the badge of a row, this one shows a loading picture from the start.
        // PackButtonController passes disableImageOnFail as false, so a failed download does not
        // ask for it to be switched off.
        icon.Element.Add(
            new Picture
            {
                Sprite = "packs/loading",
                KeepAspect = true,
                Touchable = false,
            }
        );
        var label = new Label
        {
            Size = 20,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
        }.On("Label", Place.Top(150, 26, 2));
        var bar = Kit.Bar("ProgressBar", Place.Centre(208, 32, 0, -87));
        // Half scale shows the 208 by 32 bar as 104 by 16, which fits the pack's width of 146.
        bar.Element.Scale = new(0.5f);
        var news = Kit.Tag("NewBadge", Place.Corner(1, 1, 0, 0, 0, 2), Localizable.GetTranslation("label_pack_new"));
        (news.Element.Angle, news.Element.Scale) = (-6, new(0.85f));
        // Ends at 99 + 46 = 145, just inside the pack's width of 146.
        var tick = new Picture { Sprite = "map/badge-tick", Touchable = false }.On("Tick", Place.At(99, 90, 46, 48));
        var face = new Element("Face", Place.Fill) { icon, label, bar, tick, news };
        var pack = new PackButtonController
        {
            Badge = icon,
            Label = label,
            ProgressBar = bar,
            NewBadge = news,
            Tick = tick,
            Button = new() { Content = face, Depth = 5 },
        };
        _ = new Element("Pack", Place.Centre(146, 200)) { new TouchArea(), face, pack.Button, pack };
        return pack;
    }

    static PackInternoButton Number()
    {
        // Lies over the paper of the card, and under the number and the bar, as it is the first
        // content given to PressCard. Its radius must equal the 32 set on the face and the
        // button's box, or the paper shows at the corners.
        var done = new Box
        {
            Fill = Fill.Down("#e4fff2", "#c2f5dc"),
            Radius = 32,
            Touchable = false,
        }.On("Done", Place.Fill);
        var label = new Label
        {
            Size = 52,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Colour = Colours.Parse("#000154"),
        }.On("LevelLabel", Place.Top(22, 66, 8));
        var bar = Kit.Bar("ProgressBar", Place.Bottom(12, 32, -30), onPaper: true);
        // The side inset of -30 makes the bar 60 wider than the 139.5 cell, so 199.5; at this
        // scale it shows about 110 wide and 17.6 high.
        bar.Element.Scale = new(0.55f);
        // Set about its middle, so that the scaling in ShowTick grows it from there and not from a
        // corner.
        var tick = new Picture { Sprite = "map/badge-tick", Touchable = false }.On(
            "Tick",
            Place.Corner(1, 0, 52, 54, 8, -16).About(0.5f, 0.5f)
        );
        var button = Kit.PressCard("Number", Place.Default, out var face, Colour.LipPaper, done, label, bar);
        (face.Fill, face.Radius, button.Get<Box>()!.Radius) = (new([Colour.Paper0, Colour.Paper1]), 32, 32);
        var number = new PackInternoButton
        {
            Button = button,
            LevelLabel = label,
            ProgressBar = bar,
            TickGO = tick,
            DoneFace = done,
        };
        // Added to the button and not to the face, after the card's own content, so the tick can
        // stick out over the corner.
        button.Element.Add(tick);
        button.Element.Add(number);
        return number;
    }
}
