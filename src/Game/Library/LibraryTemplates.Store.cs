/*
 * Builds what the book store shows: the store page, the bubble that leads to it, the content of
 * the purchase dialog and the cards. Store lays a fixed head of wallet, awning, title and clock
 * over a column that grows with the grid of cards, and hands its controller StoreCard as the
 * factory for them. The parts that an effect needs, such as the prize and the picture in the
 * wallet, are shared with the Vfx object. Places in the head depend on one another, so they move
 * together by the same offset.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.BookLibrary;
using Quorvel.Pelliwick.View;
using Quorvel.Pelliwick.View.BookLibrary;

public static partial class LibraryTemplates
{
    /// <summary>
    /// Three cards fill a width of 640: 3 × 193.3 = 579.9, with two gaps of 14 and a padding of 16
    /// on both sides 639.9. A wider card would run over the edge.
    /// </summary>
    const float CardWidth = 193.3f,
        CardHeight = 342;

    /// <summary>The store, as high as its cards; it begins at the upper edge of the screen, below the top bar.</summary>
    public static BookstoreController Store()
    {
        // The top bar of a tablet is higher.
        var down = Device.IsTablet ? 16 : 0;
        // The left margin of 60 keeps the number clear of the picture, which ends at 14 + 44 = 58.
        var revu = new Label
        {
            Size = 30,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Margin = new(60, 0, 18, 0),
        };
        // Serves twice: as the sign in the wallet and as RevuAnimationEndPoint of the effect.
        var end = new Picture
        {
            Sprite = "revu",
            KeepAspect = true,
            Touchable = false,
        }.On("Revu", Place.At(14, 1, 44, 52));
        var wallet = new Element("RevuWallet", Place.Corner(0.5f, 1, 176, 54, 0, -76 - down))
        {
            new Box
            {
                Fill = Colour.Night900,
                Radius = 27,
                Shadows = [Shadow.Of(0, 0, 0, 3, "#ffffff1f")],
            },
            end,
            revu,
        };

        // The text begins at 48, just after the icon, which ends at 12 + 30 = 42.
        var timer = new Label
        {
            Size = 24,
            Heavy = true,
            Wrap = false,
            Rich = true,
        }.On("Timer", Place.Inset(48, 0, 16, 0));
        var timerButton = new Button();
        var clock = new Element("Clock", Place.Corner(1, 1, 184, 46, -20, -150 - down))
        {
            new Box { Fill = Colour.Night900, Radius = 23 },
            Kit.Icon("clock", Colour.Paper0).On("Icon", Place.Corner(0, 0.5f, 30, 30, 12)),
            timer,
            timerButton,
        };
        var title = new Label
        {
            Text = Localizable.GetTranslation("bookstore_title"),
            Size = 32,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Align = new(0, 0.5f),
            Shade = (Colours.Parse("#a81d5080"), 0, 3),
        };

        // The height follows from the number of cards, and the column around it passes this on to
        // the whole store.
        var grid = new GridLayout
        {
            Columns = 3,
            Cell = new(CardWidth, CardHeight),
            Spacing = 14,
            RowSpacing = 20,
            Padding = new(16, 0, 16, 24),
            FitHeight = true,
            Align = new(0.5f, 0),
        };
        // The Group is no layout part: it sits on the same element as the grid, so the effect can
        // fade all the cards at once through GridCanvasGroup.
        var (fade, cards) = (
            new Group(),
            new GridView
            {
                GridLayoutGroup = grid,
                GridColums = 3,
                CardWidth = CardWidth,
                CardHeight = CardHeight,
                WidestCard = 297,
            }
        );
        // Begins 10 below the awning, which ends at 140 + 118 = 258. The same 268 is the upper
        // padding of the column below; change both together.
        var items = new Element("Items", Place.Top(268 + down, 0)) { fade, grid, cards };
        // Set on the middle of the picture in the wallet. Across, the wallet begins at -88 from
        // the centre and the picture's middle is 14 + 22 = 36 further, so -52; down, it is 76 + 1
        // + 26 = 103. If the wallet or its picture moves, this has to follow.
        var burst = new Particles
        {
            Sprites = ["particles/star", "particles/round-star"],
            Duration = 0.2f,
            Bursts = [(0, 22)],
            Outwards = true,
            Shape = ParticleShape.Oval,
            ShapeScale = new(60, 40),
            Speed = (90, 260),
            SpeedOverLife = [1, 0.2f],
            Lifetime = (0.4f, 0.9f),
            Size = (10, 24),
            SizeOverLife = [0, 1, 0.8f, 0],
            Spin = (-220, 220),
            Colours = [Colour.Pink, Colour.Paper0, Colour.Yellow],
        }.On("Explosion", Place.Corner(0.5f, 1, 0, 0, -52, -103 - down));
        var prize = new Picture { Sprite = "revu", Touchable = false }.On("Prize", Place.Centre(96, 112));
        var store = new BookstoreController
        {
            RevuWallet = revu,
            BookstoreTimerText = timer,
            BookstoreItemsContainer = items,
            GridView = cards,
            BookstoreItemTemplate = StoreCard,
            TimerButton = timerButton,
            Vfx = new()
            {
                GridCanvasGroup = fade,
                Prize = prize,
                ExplosionParticles = burst,
                RevuAnimationEndPoint = end,
            },
        };
        // The column arranges only the items and takes its height from them. Everything in Fixed
        // keeps its own place. Burst and prize come after the items and therefore pass over the
        // cards. The title leaves 216 free on the right, enough for the clock, which takes 184 +
        // 20 = 204.
        _ = new Element("Bookstore", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                Padding = new(0, 268 + down, 0, 0),
                Stretch = true,
                FitHeight = true,
            },
            Fixed(new Picture { Sprite = "library/awning", Touchable = false }.On("Awning", Place.Top(140 + down, 118))),
            Fixed(wallet),
            Fixed(new Element("Strip", Place.Top(150 + down, 46)) { title.On("Title", Place.Inset(24, 0, 216, 0)) }),
            Fixed(clock),
            items,
            Fixed(burst),
            Fixed(prize),
            store.Vfx,
            store,
        };
        return store;

        // Takes an element out of the column's layout and returns the same element, so that it can
        // be wrapped within an initializer. Without the mark the column would stack the head with
        // the items and count its height.
        static Element Fixed(Element element)
        {
            element.Add(new LayoutItem { Ignored = true });
            return element;
        }
    }

    /// <summary>The way to the store, docked to the right side.</summary>
    public static BookstoreNagController StoreNag(Place place)
    {
        // The bubble is made with its button, which comes back through the out parameter and is
        // passed on to the controller.
        var nag = NagTemplates.Bubble(
            "BookstoreNag",
            place,
            isLeft: false,
            "library/bookstore",
            Localizable.GetTranslation("library_books"),
            out var button
        );
        var news = Kit.Badge("StoreUpdate", Place.Corner(0, 1, 0, 0, -18, 16), "!");
        // Has no size and draws nothing; it only marks a point 30 above the lower edge, in the
        // middle.
        var below = new Element("MidBottomRef", Place.Corner(0.5f, 0, 0, 0, 0, 30));
        nag.NagRect.Add([news, below]);
        var controller = new BookstoreNagController
        {
            Button = button,
            StoreUpdateNotification = news,
            MidBottomRef = below,
        };
        // Put on the bubble's own element, so that the returned controller leads to the whole
        // bubble.
        nag.Element.Add(controller);
        return controller;
    }

    /// <summary>What the dialog shows that asks whether to buy a book.</summary>
    public static Element Offer(IBook book, IBookTheme? theme)
    {
        // A language must have been chosen before this is called; without one this line throws.
        var locale = LanguageService.GetLanguage()!.Locale;
        return new("Offer", Place.Fill)
        {
            DialogPicture.Build(Cover(Place.Centre(192, 256))),
            Kit.Text(theme?.Name(locale) ?? "", 24, Colour.InkSoft).On("Theme", Place.Top(DialogPicture.Height + 26, 32, 20)),
            Kit.Text(book.Name(locale), 40, Colour.Ink, heavy: true)
                .Do(static name => name.AutoSize = name.Balanced = true)
                .On("Name", Place.Top(DialogPicture.Height + 62, 92, 20)),
        };
    }

    /// <param name="free">The card of the free Revu.</param>
    static BookstoreItemController StoreCard(bool free)
    {
        // A card for the free Revu has the same parts as that of a book and differs only in
        // colours, text size, picture and paper, so one controller can serve both.
        var theme = new Label
        {
            Size = 17,
            AutoSize = true,
            Wrap = false,
            Colour = free ? Colour.Paper0 : Colour.InkSoft,
        }.On("Theme", Place.Top(12, 20, 10));
        var name = new Label
        {
            Size = free ? 40 : 18,
            MinSize = 12,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Colour = free ? Colour.Paper0 : Colour.Ink,
            Shade = free ? (Colour.LipPink, 0, 3) : null,
        }.On("Description", Place.Top(210, 46, 8));
        // Ends at 38 + 168 = 206, just before the name at 210.
        var cover = Cover(Place.Corner(0.5f, 1, 126, 168, 0, -38));
        if (free)
            cover.SetSprite("library/revu-free");
        var button = Kit.PushButton("ActionButton", Place.Bottom(14, 0, 18));
        // Covers the whole card and comes after the ActionButton, so while it is active it takes
        // the taps meant for that one. It makes no sound of its own.
        var noRevu = new Button { PlaySound = false }.On("NoRevuButton", Place.Fill);
        noRevu.Element.Add(new TouchArea());
        // Reaches 7 below the card to darken the lip too, which is the shadow that both papers
        // cast 7 downwards.
        var tint = new Box
        {
            Fill = "#2b0a8670",
            Radius = 28,
            Touchable = false,
        }.On("DisabledTint", Place.Inset(0, 0, 0, -7));
        var tick = new Picture { Sprite = "map/badge-tick", Touchable = false }.On(
            "Checkmark",
            Place.Corner(0.5f, 0, 62, 65, 0, 12)
        );
        var paper = free
            ? new Paper
            {
                Fill = Fill.Down("#ff9fce", "#e8478f"),
                Radius = 28,
                Shadows = [new(0, 7, 0, 0, Colour.LipPink), Shadow.Inner(0, 3, 0, 0, "#ffffff80")],
                Seat = Colours.Parse("#c42a7899"),
            }
            : new Paper
            {
                Fill = new([Colour.Paper0, Colour.Paper1]),
                Radius = 28,
                Shadows = [new(0, 7, 0, 0, Colour.LipPaper)],
            };
        var scaler = new UIScaler();
        var view = new BookstoreItemView
        {
            BookView = cover,
            Theme = theme,
            Description = name,
            DisabledTint = tint,
            Checkmark = tick,
            UiScaler = scaler,
        };
        var item = new BookstoreItemController
        {
            BookstoreItemView = view,
            ActionButton = button,
            NoRevuButton = noRevu,
        };
        _ = new Element("StoreCard")
        {
            new Element("Card", Place.Centre(CardWidth, CardHeight))
            {
                // The tint comes after the button and dims it along with the rest, while the tick
                // comes after the tint and stays bright.
                paper,
                theme,
                cover,
                name,
                button,
                tint,
                tick,
                noRevu,
                scaler,
            },
            view,
            item,
        };
        return item;
    }
}
