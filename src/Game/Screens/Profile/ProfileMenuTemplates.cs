/*
 * Builds the element trees of the profile screens in code: the profile itself, its editor, the
 * avatar dialog and one achievement row. Each builder makes the parts first, hands them to a
 * controller through its required properties, and places the same objects in the tree. The
 * builders set looks and layout, while the controllers fill in texts and switch parts on or off
 * later. Stats and Paint hold the styling for the number panels and for the rows of the list.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx;

static class ProfileMenuTemplates
{
    /// <summary>
    /// Shared by the picture and by the ends of the achievement list, so both are rounded alike.
    /// </summary>
    const float Corner = 36;

    public static Element Build()
    {
        var thumbnail = ProfileTemplates.Thumbnail("Thumbnail", Place.Corner(0.5f, 1, 0, 0, 0, -22), 148);
        var world = ProfileTemplates.World();
        var name = new Label
        {
            Size = 34,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Shade = (Colours.Parse("#14003f99"), 0, 3),
        }.On("Name", Place.Top(184, 46, 30));
        var icon = Kit.Icon("social", Colour.Paper0).On("SocialIcon", Place.Centre(32, 32).About(1, 0.5f)).Element;
        // The icon is a child of the name, so it moves along when ProfileModalController shifts
        // the name to make room for it.
        name.Element.Add(icon);
        var username = Kit.Text("", 22, Colour.NightSoft).On("Username", Place.Top(232, 30, 30));
        var connect = Kit.PushButton("Connect", Place.Corner(0.5f, 1, 216, 0, 0, -236));
        var me = new Element("Picture", Place.Fill)
        {
            new Clip { Radius = Corner },
            new Box { Fill = Fill.Down("#4a1fb8", "#7b45e0"), Radius = Corner },
            world,
            new Box { Fill = Fill.Down("#1d005e00", "#1d005ecc", "#1d005ee6"), Touchable = false }.On(
                "Shade",
                Place.Inset(0, 150, 0, 0)
            ),
            name,
            username,
        };

        // Both panels must stay direct children of the "Stats" element, because
        // ProfileModalController hides their Parent when neither of them is shown.
        var library = Stats("Library", "library", 172, out var level, "modal_player_profile_library_level");
        // The order of the keys sets the order of the labels: streaks[0] is the current streak,
        // streaks[1] the week's best and streaks[2] the best of all time. Whoever reorders the
        // keys must change the indices in the controller below as well.
        var versus = Stats(
            "Versus",
            "streak",
            0,
            out var streaks,
            "modal_player_profile_current_win_streak",
            "modal_player_profile_week_win_streak",
            "modal_player_profile_best_win_streak"
        );
        // These two groups carry the alphas that AchievementsMenuController fades. The first sits
        // on "List", whose children are destroyed at each rebuild, and the second sits on
        // "Loading" together with the spinner. The controller itself sits on their parent, so
        // clearing the list does not remove it.
        var list = new Group();
        var loading = new Group();
        var achievements = new AchievementsMenuController { AchievementItemHolder = list, LoadingSpinner = loading };
        var menu = new ProfileModalController
        {
            CurrentNameText = name,
            FacebookIcon = icon,
            UsernameText = username,
            FacebookButton = connect,
            Thumbnail = thumbnail,
            ProfileBackground = world,
            LibraryStatusArea = library,
            LibraryLevelAmount = level[0],
            MultiplayerStatusArea = versus,
            CurrentWinStreakAmount = streaks[0],
            WeeksBestStreakAmount = streaks[1],
            AllTimeBestStreakAmount = streaks[2],
            Achievements = achievements,
        };
        var margin = Device.IsTablet ? 45 : 20;
        return new("Profile", Place.Centre(0, 0))
        {
            new ColumnLayout
            {
                // The bottom padding is the larger of 25 and the unsafe area of the screen. An
                // unsafe area of 34 gives 34, and a screen without one still gets 25.
                Stretch = true,
                FitHeight = true,
                Spacing = 16,
                Padding = new(margin, 0, margin, MathF.Max(25, SafeAreaUtility.UnsafeAreaBottom())),
            },
            // Badge and button stand over the edge of the picture.
            new Element("Player", Place.Centre(0, 322)) { me, thumbnail, connect },
            new Element("Stats", Place.Centre(0, 116))
            {
                new RowLayout { Spacing = 16, Stretch = true },
                library,
                versus,
            },
            new Element("Achievements", Place.Centre(0, 0))
            {
                new ColumnLayout
                {
                    Stretch = true,
                    FitHeight = true,
                    Padding = new(0, 6, 0, 0),
                },
                new Element("Loading", Place.Centre(0, 260)) { loading, LoadingTemplates.Spinner(Place.Centre(120, 120)) },
                new Element("List", Place.Centre(0, 0))
                {
                    new ColumnLayout { Stretch = true, FitHeight = true },
                    list,
                },
                achievements,
            },
            menu,
        };
    }

    public static Element Editor()
    {
        const int Columns = 4;
        // Four tiles of 112 with three gaps of 24 make a grid 4 * 112 + 3 * 24 = 520 wide. Rows
        // stand 8 further apart than columns, at 32.
        const float Gap = 24,
            Tile = 112;
        var field = Kit.TextField("Name", Place.Top(0, 72));
        // The controller gets both the area and the field inside it, so the whole area can be
        // handled apart from the text that is typed.
        var name = new Element("NameArea", Place.Centre(0, 118)) { field };
        var grid = new GridLayout
        {
            Columns = Columns,
            Cell = new(Tile),
            Spacing = Gap,
            RowSpacing = Gap + 8,
            FitHeight = true,
            Align = new(0.5f, 0),
            Padding = new(0, 10, 0, 20),
        };
        var save = Kit.PushButton("Save", Place.Centre(320, 0));
        return new("ProfileUpdate", Place.Centre(0, 0))
        {
            new ColumnLayout
            {
                Stretch = true,
                FitHeight = true,
                Padding = new(30, 16, 30, MathF.Max(30, SafeAreaUtility.UnsafeAreaBottom())),
            },
            name,
            new Element("Avatars", Place.Centre(0, 0)) { grid },
            new Element("Buttons", Place.Centre(0, 100))
            {
                new RowLayout { Align = new(0.5f) },
                save,
            },
            new ProfileUpdateModalController
            {
                AvatarList = grid,
                ConfirmButton = save,
                UpdateUserNameArea = name,
                UserNameInputField = field,
            },
        };
    }

    /// <summary>
    /// Returns the controller and not the element, since
    /// ModalUnlockPlayerAvatarContentController.Open looks for that component on the finished
    /// content and calls its Setup. Texts and price stay empty until then.
    /// </summary>
    public static ModalUnlockPlayerAvatarContentController UnlockAvatar()
    {
        var thumbnail = ProfileTemplates.Thumbnail("Avatar", Place.Corner(0.5f, 1, 0, 0, 0, -24), 200);
        var text = Kit.Text("", 27, Colour.Ink).On("Text", Place.Inset(44, 240, 44, 24));
        text.Balanced = true;
        var price = Kit.Text("", 34, Colour.Reward, heavy: true);
        var buy = Kit.PushButton("Buy", Place.Centre(260, 0));
        // Takes nearly the same space as the text above. The two do not collide, because Setup
        // shows the text only for avatars earned by progress and this area only for those sold for
        // coins.
        var buying = new Element("Buying", Place.Inset(40, 240, 40, 20))
        {
            new ColumnLayout { Align = new(0.5f), Spacing = 14 },
            new Element("Price", Place.Centre(200, 44))
            {
                new RowLayout { Align = new(0.5f), Spacing = 8 },
                new Picture { Sprite = "coin" }.On("Coin", Place.Centre(44, 44)),
                new Element("Coins", Place.Centre(0, 44)) { price, new FitContent() },
            },
            buy,
        };
        var tray = Kit.TokenTray("Coins", Place.Corner(0.5f, 1, 160, 44, 0, 170));
        var content = new ModalUnlockPlayerAvatarContentController
        {
            ProfileThumbnail = thumbnail,
            UnlockText = text,
            BuyArea = buying,
            UnlockWithTokensCostText = price,
            UnlockButton = buy,
            TokenTray = tray,
        };
        // The element is not kept in a variable, because adding the controller to it makes it
        // reachable through the controller's Element. Without this line the parts would belong to
        // no common tree.
        _ = new Element("UnlockAvatar", Place.Fill) { thumbnail, text, buying, tray, content };
        return content;
    }

    /// <summary>
    /// Makes one empty row, which AchievementsMenuController then fills through Setup with the
    /// achievement, its index and the number of rows. As with the avatar dialog, the controller is
    /// returned and leads to the element.
    /// </summary>
    public static AchievementItemController Achievement()
    {
        var badge = new LazyCacheImage();
        var (name, text) = (
            Kit.Text("", 26, Colour.Ink, heavy: true, align: 0).On("Name", Place.Centre(0, 32)),
            Kit.Text("", 21, Colour.InkSoft, align: 0).On("Description", Place.Centre(0, 27))
        );
        // Both texts shrink or grow to fit, but only the name is kept to a single line.
        name.AutoSize = text.AutoSize = true;
        name.Wrap = false;
        var bar = Kit.Bar("Bar", Place.Centre(0, 28), onPaper: true);
        var coins = Kit.Text("", 26, Colour.Reward, heavy: true, align: 0);
        var reward = new Element("Reward", Place.Centre(138, 36))
        {
            new RowLayout { Spacing = 8, Align = new(0.5f) },
            new Picture { Sprite = "coin" }.On("Coin", Place.Centre(36, 36)),
            new Element("Coins", Place.Centre(0, 36)) { coins, new FitContent() },
        };
        var claim = Kit.PushButton("Claim", Place.Centre(138, 0));
        // The radius of 27 is half of the 54 by 54 square, which makes the ground of the tick a
        // circle. A change of size needs a change of radius.
        var done = new Element("Done", Place.Centre(54, 54))
        {
            new Box { Fill = ButtonPaint.Green.Face, Radius = 27 },
            Kit.Icon("tick", Colour.Paper0).On("Tick", Place.Centre(34, 34)),
        };
        // Starts at alpha 0, so a new row does not show the bubble. The group is handed to the
        // row's Effects, which can fade it in.
        var (bubble, won) = (
            new Group { Alpha = 0 }.On("Bubble", Place.Centre(120, 52)),
            Kit.Text("", 28, Colour.Paper0, heavy: true)
        );
        bubble.Element.Add([
            new Box
            {
                // Half of the bubble's height of 52 is the radius of 26, so its ends are fully
                // round.
                Fill = ButtonPaint.Pink.Face,
                Radius = 26,
                Shadows = [new(0, 5, 0, 0, Colour.LipPink), Shadow.Of(0, 0, 0, 4, "#ffffff")],
                Touchable = false,
            }.On("Ground", Place.Fill),
            won.On("Text", Place.Fill),
        ]);
        // Background and Effects are created here and have no variable of their own, so the tree
        // below takes them from the item. Making new ones there would leave the controller holding
        // parts that are not on screen.
        var item = new AchievementItemController
        {
            Badge = badge,
            Name = name,
            Description = text,
            Reward = coins,
            Background = new Paper(),
            ClaimButton = claim,
            Bar = bar,
            ClaimedCheckmark = done,
            ClaimedValue = won,
            Effects = new() { ClaimedBubbleCanvasGroup = bubble },
        };
        // The insets of the texts follow from their neighbours. The badge ends at 18 + 96 = 114
        // and the texts begin at 130. The end column takes 22 + 138 = 160 from the right and the
        // texts stop at 176, so there are 16 on either side. The bubble's -91 is the middle of
        // that column, 22 + 138 / 2.
        _ = new Element("Achievement", Place.Centre(0, 132))
        {
            item.Background,
            new Element("Badge", Place.Corner(0, 0.5f, 96, 96, 18))
            {
                new Picture { KeepAspect = true },
                badge,
            },
            new Element("Texts", Place.Inset(130, 0, 176, 0))
            {
                new ColumnLayout
                {
                    Stretch = true,
                    Align = new(0, 0.5f),
                    Spacing = 3,
                },
                name,
                text,
                bar,
            },
            new Element("End", Place.Right(22, 138))
            {
                new ColumnLayout { Align = new(0.5f), Spacing = 6 },
                reward,
                claim,
                done,
            },
            new Element("Top", Place.Corner(1, 0.5f, 0, 0, -91, 10)) { bubble },
            item.Effects,
            item,
        };
        return item;
    }

    /// <summary>Every second row is darker, and the corners of the list are round.</summary>
    public static void Paint(Box background, int index, int count)
    {
        // A row can be first and last at once. With a count of 1 all four corners get 36, while
        // with a count of 3 the row at index 1 gets none. Index and count must be those of the
        // rows shown, or the round corners land in the middle of the list.
        var (first, last) = (index == 0 ? Corner : 0, index == count - 1 ? Corner : 0);
        (background.Fill, background.Corners) = (index % 2 == 0 ? Colour.Paper0 : Colour.Paper1, new(first, first, last, last));
    }

    /// <param name="width">0 takes what is left of the row.</param>
    static Element Stats(string name, string badge, float width, out Label[] numbers, params ReadOnlySpan<string> keys)
    {
        // Has one label for each key in the same order, and the caller reads them by index. The
        // labels stay without text here, while the titles are translated at once.
        numbers = new Label[keys.Length];
        // The left inset of 88 clears the badge, which ends at 16 + 64 = 80.
        var row = new Element("Numbers", Place.Inset(88, 0, 8, 0)) { new RowLayout { Stretch = true } };
        for (var i = 0; i < keys.Length; i++)
        {
            numbers[i] = new Label
            {
                Size = 38,
                Heavy = true,
                AutoSize = true,
                Wrap = false,
            }.On("Number", Place.Top(50, 44));
            var title = new Label
            {
                Text = Localizable.GetTranslation(keys[i]),
                Size = 18,
                Colour = Colour.NightSoft,
                AutoSize = true,
                Wrap = false,
            }.On("Title", Place.Top(26, 24, 3));
            // Each part has the same flexible share, so three keys split the row into equal
            // thirds.
            var part = new Element(keys[i], Place.Centre(0, 0))
            {
                new LayoutItem { Flexible = new(1, 0) },
                title,
                numbers[i],
            };
            // The line goes on the left of each part but the first, so three numbers get two lines
            // between them.
            if (i > 0)
                part.Add(new Box { Fill = "#ffffff24", Touchable = false }.On("Line", Place.Left(0, 2)));
            row.Add(part);
        }
        // A width of 172 gives a flexible share of 0 and keeps the panel at that size. The
        // LayoutItem must be there, since ProfileModalController fetches it to widen the library
        // panel when the versus panel is hidden.
        return new(name, Place.Centre(width, 116))
        {
            new LayoutItem { Flexible = new(width > 0 ? 0 : 1, 0) },
            new Box
            {
                Fill = "#ffffff17",
                Radius = 28,
                Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff2e")],
            },
            new Picture { Sprite = "badges/" + badge, KeepAspect = true }.On("Badge", Place.Corner(0, 0.5f, 64, 64, 16)),
            row,
        };
    }
}
