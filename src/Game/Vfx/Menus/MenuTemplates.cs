/*
 * Builds the element trees for the top bar and for a pair of tabs, and hands back the components
 * that drive them. TopMenu makes the parts first, then gives the same objects to the view and to
 * the effects, so both act on one title and one back button. SocialTabs makes two equal tabs over
 * a common background. Titles and tab texts are left empty for the caller to fill.
 */
namespace Quorvel.Pelliwick.View;

using Quorvel.Pelliwick.Vfx;

/// <summary>The bars that several screens share.</summary>
public static class MenuTemplates
{
    const float Height = 72;

    /// <summary>The bar at the top: way back, title, coins, the player's picture and the settings.</summary>
    /// <param name="makeProfile">Makes the player's picture, 52 wide.</param>
    public static MenuTopView TopMenu(Func<Place, Element> makeProfile, out MenuTopVfx effects, out TokenTrayController coins)
    {
        // Stays on one line and shrinks or grows to fit its box, which ends at the middle of the
        // bar, short of the coins at 0.525.
        var title = new Label
        {
            Size = 30,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Align = new(0, 0.5f),
            Outline = (Colour.Night800, 5),
            Shade = (Colours.Parse("#14003f80"), 0, 2),
        }.On("TitleText", Between(0.119f, 0, 0.5f, 1));
        var back = Kit.Knob("BackButton", Place.Corner(0, 1, 0, 0, 12, -64).About(0, 0), "back");
        var settings = Kit.Knob("SettingsButton", Place.Corner(1, 1, 0, 0, -12, -64).About(1, 0), "settings");
        var backGroup = new Group();
        // Sits on the button's own element, so the effects can fade the whole button through it.
        back.Element.Add(backGroup);
        // The room for the coins lies higher on a tablet.
        var drop = Device.IsTablet ? -12 : 0;
        coins = Kit.TokenTray("Coins", Place.Across(44, y: drop));
        // Both fill the same badge and lie on top of each other. The view gets each of them, so
        // that they can be switched separately.
        var (free, video) = (Badge("BadgeFree"), Badge("BadgeVideo"));
        free.Add(
            new Label
            {
                Text = Localizable.GetTranslation("label_free"),
                Size = 15,
                Heavy = true,
                AutoSize = true,
                Wrap = false,
                Margin = new(8, 0, 8, 0),
            }.On("Text", Place.Fill)
        );
        video.Add(Kit.Icon("video", Colour.Paper0).On("Icon", Place.Centre(26, 22)));
        // At 60 high it still covers the 26 of the badge from top to bottom when tilted by 20
        // degrees, so its ends stay outside the clip.
        var shine = new Element("ShinyLight", Place.Centre(16, 60))
        {
            new Box
            {
                // Clear at both ends and nearly white in the middle, which gives the strip soft
                // edges.
                Fill = new([Colours.Parse("#ffffff00"), Colours.Parse("#ffffffd0"), Colours.Parse("#ffffff00")], Angle: 90),
            },
        };
        shine.Angle = -20;
        // The shine comes last and inside a clip, so it passes over either badge without spilling
        // past the rounded corners.
        var badge = new Element("Badge", Place.Corner(1, 0, 62, 26, 10, -13))
        {
            free,
            video,
            new Element("Window", Place.Fill)
            {
                new Clip { Radius = 12 },
                shine,
            },
        };
        // On a bar 72 high, 0.222 and 0.833 come to 16 and 60, which leaves the 44 that the coin
        // tray takes. The badge holder is moved by the same drop as the tray, so the two stay
        // together on a tablet. It starts inactive, which hides the badge and all within it.
        var coinsRect = new Element("CoinsRect", Between(0.525f, 0.222f, 0.775f, 0.833f))
        {
            coins,
            new Element("BadgeHolder", Place.Fill with { Position = new(0, drop) }) { badge }.Do(static holder =>
                holder.Active = false
            ),
        };
        var feature = new Element("FeatureIcon", Between(0.112f, 0.2f, 0.192f, 0.8f))
        {
            new Picture
            {
                Sprite = "map/secret-message",
                KeepAspect = true,
                Touchable = false,
            },
        };
        // Its span from 0.112 to 0.192 overlaps the title, which begins at 0.119, so it starts
        // switched off.
        feature.Active = false;
        var (red, yellow) = (
            Band("RedBand", Colour.Night700, Colour.Night800),
            Band("YellowBand", Colours.Parse("#7548ec"), Colour.Night400)
        );
        // The caller makes the picture, but its place is settled here. On a phone it is measured
        // from the right edge, 102 in, to stay beside the settings button; on a tablet it sits at
        // a tenth of the width.
        var profile = makeProfile(
            Device.IsTablet
                ? Place.Centre(0, 0, 50) with
                {
                    AnchorMin = new(0.1f, 0.5f),
                    AnchorMax = new(0.1f, 0.5f),
                }
                : Place.Corner(1, 1, 0, 0, -102, -34).About(0.5f, 0.5f)
        );
        // Only the bar grows on a screen with a notch, and its content stays at its lower edge.
        var content = new Element("Content", Place.Bottom(0, Height))
        {
            red,
            yellow,
            feature,
            title,
            back,
            coinsRect,
            profile,
            settings,
        };
        var view = new MenuTopView
        {
            Content = content,
            RedRect = red,
            YellowRect = yellow,
            FeatureIcon = feature,
            CoinsRect = coinsRect,
            TitleText = title,
            BackButton = back,
            SettingsButton = settings,
            BadgeFree = free,
            BadgeVideo = video,
        };
        effects = new()
        {
            Badge = badge,
            ShinyLight = shine,
            BackButtonCanvasGroup = backGroup,
            TitleText = title,
        };
        // Adding the components ties them to this element, which is why the tag can be set through
        // view.Element only afterwards.
        _ = new Element("MenuTop", Place.Top(0, Height)) { content, view, effects };
        view.Element.Tag = "MenuTop";
        return view;

        // Parts of the bar's width and height: a tablet has others.
        static Place Between(float left, float bottom, float right, float top) =>
            Place.Fill with
            {
                AnchorMin = new(left, bottom),
                AnchorMax = new(right, top),
            };

        static Element Badge(string name) =>
            new(name, Place.Fill)
            {
                new Box
                {
                    // The radius of 13 is half the badge's height of 26, so its ends are fully
                    // round.
                    Fill = ButtonPaint.Pink.Face,
                    Radius = 13,
                    Shadows = [new(0, 3, 0, 0, Colour.LipPink)],
                    Touchable = false,
                },
            };

        // Without a width: a phone shows no bands.
        static Element Band(string name, SkiaSharp.SKColor upper, SkiaSharp.SKColor lower) =>
            new(name, Between(0.5f, 0, 0.5f, 1))
            {
                new Box
                {
                    Fill = new([upper, lower]),
                    Corners = new(0, 0, 30, 30),
                    Shadows = [Shadow.Inner(0, -4, 0, 0, "#6a3fe0")],
                    Touchable = false,
                },
            };
    }

    /// <summary>Two tabs side by side, 68 high.</summary>
    public static Element SocialTabs(Place place, out SocialTabVfx social, out SocialTabVfx friends)
    {
        (social, friends) = (Tab("SocialTab", new(0, 0), new(0.5f, 1)), Tab("FriendsTab", new(0.5f, 0), Vector2.One));
        // The background comes first, so that the tabs lie over it. Its radius of 34 is half the
        // height of 68; in a place of another height the ends would no longer be half circles.
        return new("Tabs", place)
        {
            new Box
            {
                Fill = Colour.Night900,
                Radius = 34,
                Shadows = [Shadow.Of(0, 0, 0, 3, "#ffffff1f")],
            },
            social,
            friends,
        };

        // Takes its half of the width from the anchors and keeps 6 free on each side. That leaves
        // 68 - 12 = 56 in height, and the light's radius of 28 is half of it, so its curve follows
        // the background's.
        static SocialTabVfx Tab(string name, Vector2 from, Vector2 to)
        {
            var light = new Box
            {
                Fill = ButtonPaint.Yellow.Face,
                Radius = 28,
                Shadows = [new(0, -5, 0, 0, Colour.LipYellow, true), Shadow.Inner(0, 3, 0, 0, "#ffffff99")],
            }.On("Light", Place.Fill);
            var text = new Label
            {
                Size = 26,
                Heavy = true,
                AutoSize = true,
                Wrap = false,
                Margin = new(20, 0, 20, 4),
            }.On("Text", Place.Fill);
            var tab = new SocialTabVfx
            {
                CanvasGroup = new(),
                Button = new() { PlaySound = false },
                Text = text,
                Light = light,
            };
            _ = new Element(name, Place.Inset(6) with { AnchorMin = from, AnchorMax = to })
            {
                // Group, button and tab are components of the same element as the light and the
                // text, so the group's alpha covers the whole tab and the button takes taps over
                // all of it.
                tab.CanvasGroup,
                light,
                text,
                tab.Button,
                tab,
            };
            return tab;
        }
    }
}
