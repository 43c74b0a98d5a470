/*
 * Builds the element trees of the shop and hands the controllers the parts they steer. Scene and
 * Modal are the two ways in; both wrap the same Shop tree, one with menu bars and a scene
 * controller, the other with fading groups and a dialog controller. Shop builds the column with
 * its two social cards, while the video card is passed on as a factory. Parts are made first as
 * locals, since a controller needs them as required members and the tree needs them as children.
 * Texts, colours and visibility that depend on state are left to the controllers.
 */
namespace Quorvel.Pelliwick.Controller.Shop;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.NavigationBar;
using SkiaSharp;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;

/// <summary>The shop as a screen and as a dialog, and its cards.</summary>
static class ShopTemplates
{
    /// <summary>
    /// Shared by the screen and the dialog, so both have the same background.
    /// </summary>
    static readonly Fill Room = Fill.Down("#4a1fb8", "#23087a");

    public static Element Scene()
    {
        // The bars are added after the shop, so they lie over the scrolling column.
        var (bars, shop) = (MenuBars.Of(NavigationBarButton.Shop, "store_title"), Shop());
        var canvas = new Element("ShopCanvas", Place.Fill)
        {
            new Box { Fill = Room },
            shop,
            bars,
        };
        // The controller gets the canvas as well, because ShowFaq makes its page inside it.
        return new("Shop", Place.Fill)
        {
            canvas,
            new ShopSceneController
            {
                SceneCanvas = canvas,
                Bars = bars,
                Shop = shop,
            },
        };
    }

    /// <summary>
    /// Nothing is shown by building this; the dialog's Show starts the fades and the shop.
    /// </summary>
    public static Element Modal()
    {
        // Two groups because the dialog opens in two steps: fade sits at the root and covers
        // everything, content only the holder with the shop and the top bar.
        var (fade, content) = (new Group(), new Group());
        var (top, shop, blocker) = (MenuTopTemplates.Bar(), Shop(), new InputBlockerController());
        var dialog = new ShopModalViewController
        {
            CanvasGroup = fade,
            ContentHolder = content,
            InputBlocker = blocker,
            MenuTop = top,
            Shop = shop,
        };
        // The first TouchArea catches taps that miss the shop, so they do not reach the screen
        // beneath. The input blocker lies over the content and starts inactive.
        return new("ModalShop", Place.Fill)
        {
            fade,
            new TouchArea(),
            new Box { Fill = Room },
            new Element("ContentHolder", Place.Fill) { content, shop, top },
            new Element("InputBlocker", Place.Fill) { new TouchArea(), blocker }.Do(static element => element.Active = false),
            dialog,
        };
    }

    /// <summary>
    /// Returns the controller rather than the root element; callers put it into their own tree, and
    /// its Element is the SafeArea built at the end.
    /// </summary>
    static ShopController Shop()
    {
        // Room at the sides, and at the top for the bar that lies over the column.
        const float Side = 24,
            TopBar = 96;
        // Stays empty here; BuildShopItems adds the video card if the placement may be seen.
        var line = new RowLayout { Stretch = true };
        var (connect, invite) = (
            Card("FacebookConnect", "connect", "store_facebook_text", DefaultButtonTemplate.Preset.FacebookOnlySmall),
            Card("FacebookInvite", "invite", "store_invite_friends", DefaultButtonTemplate.Preset.SecondaryActionSmall)
        );
        // The FAQ link stands alone in the row below, while terms and privacy share an element so
        // that BuildShopItems can switch both at once.
        var (faq, terms, privacy) = (Link("store_questions", "help"), Link("store_terms"), Link("store_privacy"));
        var legal = new Element("TermsAndPrivacy")
        {
            new RowLayout
            {
                Spacing = 34,
                FitWidth = true,
                Stretch = true,
            },
            terms,
            privacy,
        };
        // The bottom is 0 because Init sets it to what the host covers. On a wide tablet Init also
        // replaces the top.
        var column = new ColumnLayout
        {
            Padding = new(Side, TopBar, Side, 0),
            Spacing = 34,
            Stretch = true,
            FitHeight = true,
        };
        // The column fits its height to its rows, which have preferred heights of their own, so
        // the content grows past the screen and scrolls.
        var content = new Element("ShopItensContainer", Place.Top(0, 0))
        {
            column,
            new Element("TokensLineHolder1st")
            {
                line,
                new LayoutItem { Preferred = new(-1, 408) },
            },
            new Element("Friends")
            {
                new RowLayout { Spacing = 16, Stretch = true },
                new LayoutItem { Preferred = new(-1, 378) },
                connect,
                invite,
            },
            new Element("Links")
            {
                new RowLayout
                {
                    Spacing = 34,
                    Stretch = true,
                    Align = new(0.5f),
                },
                new LayoutItem { Preferred = new(-1, 44) },
                faq,
                legal,
            },
        };
        // Lies beside the main column, not in it, so it can show while the column is switched off.
        // Init hides it at the start.
        var error = new Element("InternetError", Place.Centre(520, 300))
        {
            Kit.Icon("no-signal", Colour.NightSoft).On("Icon", Place.Corner(0.5f, 1, 120, 120)),
            Kit.Text(Localizable.GetTranslation("error_no_internet_velmo"), 30, Colour.Paper0)
                .On("Text", Place.Inset(0, 130, 0, 0)),
        };
        // Put into the same element as the spinner's picture below, so that fading this group
        // fades the picture.
        var spinner = new Group();
        // The content is named twice: the ScrollView needs to know what it moves, and the content
        // itself has to be in the tree.
        var main = new Element("MainContainer", Place.Fill)
        {
            new ScrollView { Content = content },
            content,
        };
        // FreeTokens is passed as a method, not called, so the card is built only when
        // BuildShopItems wants it.
        var shop = new ShopController
        {
            MainContainer = main,
            InternetErrorContainer = error,
            LoadingSpinner = spinner,
            ShopItensContainer = column,
            TokensLineHolder1st = line,
            FreeTokensShopItemTemplate = FreeTokens,
            FacebookConnectItemController = connect,
            FacebookInviteItemController = invite,
            BtnFaq = faq,
            TermsAndPrivacy = legal,
            BtnTerms = terms,
            BtnPrivacy = privacy,
        };
        // The insets keep the content away from the unsafe top and bottom of the device. The
        // element is not kept in a local, as it is reached through the returned controller.
        _ = new Element("SafeArea", Place.Inset(0, SafeAreaUtility.UnsafeAreaTop(), 0, SafeAreaUtility.UnsafeAreaBottom()))
        {
            main,
            error,
            new Element("LoadingSpinner", Place.Centre(120, 120)) { spinner, LoadingTemplates.Spinner(Place.Fill) },
            shop,
        };
        return shop;
    }

    /// <summary>
    /// Builds the video card without its state. The caller must run Setup on the result, which sets
    /// the title and, through RefreshLayout, the fills and the visible parts.
    /// </summary>
    static FreeRewardController FreeTokens()
    {
        // Has no fill here, since RefreshLayout picks one for each state.
        var box = new Box
        {
            Radius = 48,
            Shadows = [Shadow.Inner(0, 5, 0, 0, "#ffffff60"), new(0, 0, 0, 6, Colour.Paper0), new(0, 9, 0, 6, Colour.LipPaper)],
        };
        // The picture is 900 wide and runs past the card, so it is clipped, with the same radius
        // of 48 as the box to follow its corners.
        var rays = new Element("Rays", Place.Fill)
        {
            new Clip { Radius = 48 },
            new Picture
            {
                Sprite = "rays",
                KeepAspect = true,
                Alpha = 0.8f,
                Touchable = false,
            }.On("Shine", Place.Corner(0.5f, 1, 900, 900, 0, 270)),
        };
        var coins = new Picture
        {
            Sprite = "coins",
            KeepAspect = true,
            Touchable = false,
        }.On("FreeRewardToken", Place.Corner(0.5f, 1, 260, 216, 0, -12));
        // Wrapping is off and the size adapts, so the cooldown text and time stay on one line.
        var countdown = new Label
        {
            Size = 30,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
        };
        var (band, title) = (
            new Box { Radius = 31, Shadows = [new(0, 5, 0, 0, Colours.Parse("#00000038"))] },
            new Label
            {
                Size = 38,
                Heavy = true,
                AutoSize = true,
                Wrap = false,
            }
        );
        // Setup applies the same preset again, so a change of preset has to be made in both
        // places.
        var button = Kit.PushButton(
            "WatchButton",
            Place.Corner(0.5f, 0, 176, 0, 0, 22),
            DefaultButtonTemplate.Preset.RewardedVideoTinyGreen
        );
        // Scales the button as a whole, its text and icon included: a width of 176 shows as 176 ×
        // 1.25 = 220.
        button.Element.Scale = new(1.25f);
        // Has no look of its own, so the TouchArea gives it a surface to tap. It is silent, as a
        // tap on it only reports to analytics.
        var off = new Button { PlaySound = false }.On("InactiveButton", Place.Bottom(16, 72, 150));
        off.Element.Add(new TouchArea());
        var cell = new FreeRewardController
        {
            FreeRewardBox = box,
            Rays = rays,
            FreeRewardToken = coins,
            CountdownText = countdown,
            ShopSlotBgTitle = band,
            ShopSlotTitle = title,
            Button = button,
            InactiveButton = off,
        };
        // The countdown label must stay a direct child of the Countdown element: RefreshLayout
        // switches the label's parent, which takes the box and the clock with it. The inactive
        // button comes after the real one so that it lies on top.
        _ = new Element("FreeTokens")
        {
            new LayoutItem { Flexible = new(1, 0) },
            box,
            rays,
            coins,
            new Element("Title", Place.Corner(0.5f, 0, 340, 62, 0, 108)) { band, title },
            new Element("Countdown", Place.Corner(0.5f, 1, 380, 60, 0, -96))
            {
                new Box
                {
                    Fill = Colour.Night800,
                    Radius = 30,
                    Shadows = [new(0, 0, 0, 5, Colour.Paper0)],
                },
                Kit.Icon("clock", Colour.Yellow).On("Clock", Place.Corner(0, 0.5f, 34, 34, 18)),
                countdown.On("CountdownText", Place.Inset(60, 0, 20, 0)),
            },
            button,
            off,
            cell,
        };
        return cell;
    }

    /// <summary>
    /// Builds one social card, front and back. The name goes to the element, picture to the sprite
    /// under social/, and text is a translation key; title, button text and info come later from
    /// Setup.
    /// </summary>
    static ShopFacebookItemController Card(string name, string picture, string text, DefaultButtonTemplate.Preset preset)
    {
        // One group for each part that fades by itself during the turn. Each is placed in the
        // element it is to fade.
        var (front, back, band) = (new Group(), new Group(), new Group());
        var (title, info) = (
            new Label
            {
                Size = 27,
                Heavy = true,
                Wrap = false,
            },
            Kit.Text("", 25, Colour.Paper0, heavy: true)
                .Do(static label => label.AutoSize = true)
                .On("InfoText", Place.Inset(24, 30, 24, 20))
        );
        var coin = new Picture { Sprite = "coin", Touchable = false };
        // The anchors stretch the button over the full width of its holder, so Setup can narrow it
        // on a tablet by moving the holder's anchors.
        var button = Kit.PushButton(
            "ActionButton",
            Place.Centre(0, 0) with
            {
                AnchorMin = new(0, 0.5f),
                AnchorMax = new(1, 0.5f),
            },
            preset
        );
        var holder = new Element("ActionHolder", Place.Bottom(20, 80, 30)) { button };
        // Hidden until ShowCheck, which switches off the button and the coin in exchange.
        var tick = new Picture { Sprite = "map/badge-tick", Touchable = false }
            .On("Checkmark", Place.Corner(0.5f, 0, 72, 75, 0, 24))
            .Hidden();
        var swap = Kit.InfoButton("InfoSwapButton", Place.Corner(1, 1, 0, 0, 8, 10), ButtonPaint.Purple);
        // Only a ring around the button; it is not touchable, so taps go through to the button.
        swap.Element.Add(
            new Box
            {
                Fill = SKColors.Transparent,
                Shadows = [new(0, 0, 0, 4, Colour.Paper0)],
                Radius = 26,
                Touchable = false,
            }.On("Ring", Place.Fill)
        );
        // Shares the content of the info button with its icon, as the two fade into each other.
        // Setup makes it invisible at the start.
        var close = Kit.Icon("close", Colour.Paper0).On("CloseImage", Place.Centre(28, 28));
        swap.Content!.Add(close);
        // Needs a child called Icon with a Picture inside the info button's content; without it,
        // building the card fails.
        var card = new ShopFacebookItemController
        {
            RegularContent = front,
            InfoContent = back,
            TitleBg = band,
            TitleText = title,
            TokenImg = coin,
            ActionButton = button,
            ActionHolder = holder,
            Checkmark = tick,
            InfoSwapButton = swap,
            InfoSwapImage = swap.Content.Find("Icon")!.Get<Picture>()!,
            InfoCloseImage = close,
            InfoText = info,
        };
        // The order sets what covers what: the back lies over the front, and the title band over
        // both. The band is outside RegularContent because it moves and fades on its own. The back
        // keeps 112 free at the bottom, so the action button, which takes up 20 + 80 = 100, stays
        // in reach on both sides.
        _ = new Element(name)
        {
            new LayoutItem { Flexible = new(1, 0) },
            new Paper
            {
                Fill = new([Colour.Paper0, Colour.Paper1]),
                Radius = 40,
                Shadows = [new(0, 9, 0, 0, Colour.LipPaper)],
            },
            new Element("RegularContent", Place.Fill)
            {
                front,
                new Picture
                {
                    Sprite = "social/" + picture,
                    KeepAspect = true,
                    Touchable = false,
                }.On("Picture", Place.Top(18, 158, 18)),
                Kit.Text(Localizable.GetTranslation(text), 22, Colour.Ink)
                    .Do(static label => label.AutoSize = label.Balanced = true)
                    .On("Text", Place.Top(208, 60, 20)),
            },
            new Element("InfoContent", Place.Inset(18, 18, 18, 112))
            {
                back,
                new Box { Fill = ButtonPaint.Purple.Face, Radius = 26 },
                info,
            },
            new Element("TitleBg", Place.Corner(0.5f, 1, 216, 50, 0, -148))
            {
                band,
                new Box
                {
                    Fill = Colour.Night800,
                    Radius = 25,
                    Shadows = [new(0, 0, 0, 5, Colour.Paper0)],
                },
                new RowLayout { Spacing = 8, Align = new(0.5f) },
                coin.On("TokenImg", Place.Centre(38, 38)),
                new Element("TitleText") { title, new FitContent() },
            },
            holder,
            tick,
            swap,
            card,
        };
        return card;
    }

    /// <summary>
    /// The text is a translation key and also serves as the element's name. The result is the
    /// button without a callback; ShopController sets that in Created.
    /// </summary>
    static Button Link(string text, string? icon = null)
    {
        var link = new Button();
        var row = new Element(text)
        {
            new TouchArea(),
            new RowLayout
            {
                Spacing = 8,
                FitWidth = true,
                Align = new(0.5f),
            },
            link,
        };
        // Added before the text, because the row places its children in order and the icon belongs
        // in front. Without an icon the row holds only the text.
        if (icon is not null)
            row.Add(Kit.Icon(icon, Colour.Paper0).On("Icon", Place.Centre(32, 32)));
        row.Add(
            new Element("Text")
            {
                Kit.Text(Localizable.GetTranslation(text), 22, Colour.NightSoft).Do(static label => label.Wrap = false),
                new FitContent(),
            }
        );
        return link;
    }
}
