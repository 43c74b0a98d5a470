/*
 * Builds the element trees of the library's shelves, already wired to the controllers and views
 * that drive them. Shelf makes a small card for the grid, with an open and a closed form in the
 * same place; OpenShelf makes the full screen with two rows, standing on the floor from Corner.
 * Both start without books: their controllers add them later through the factories handed over
 * here, Spine for the small shelf and BookPlace for the open one. Children are listed from back to
 * front, so the order in an initializer decides what covers what.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.View.BookLibrary;

public static partial class LibraryTemplates
{
    /// <summary>
    /// The width is eight spines of 32, so 256, plus 18 on either side. It does not follow
    /// SpineWidth or the eight columns by itself and must be changed along with them.
    /// </summary>
    public const float ShelfWidth = 292,
        ShelfHeight = 194;

    /// <summary>
    /// The cell of both the open and the closed grid, so that their places lie alike.
    /// </summary>
    const float SpineWidth = 32,
        SpineHeight = 120;

    /// <summary>For a cell of the grid of shelves.</summary>
    public static BookshelfController Shelf()
    {
        // Stays empty here; BookshelfController.Setup adds one spine for each place up to the book
        // limit. The foot of the spines is 22 above the lower edge, and the plank reaches up to 6
        // + 17 = 23, so they stand 1 deep in the wood.
        var books = new Element("Books", Place.Corner(0, 0, 8 * SpineWidth, SpineHeight, 18, 22))
        {
            new GridLayout { Cell = new(SpineWidth, SpineHeight), Columns = 8 },
        };
        var header = new Label
        {
            Size = 22,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
        }.On("HeaderText", Place.Top(BookshelfView.TitleTop, 34, 12));
        // The view gets this as BackGlow, and the controller asks for it when the shelf holds at
        // least as many books as its limit. It lies behind the header, the plank and the books.
        var glow = new Element("BackGlow", Place.Fill)
        {
            new Box
            {
                Fill = Fill.Down("#5a2bd0", "#6a35d8"),
                Radius = 26,
                Shadows =
                [
                    Shadow.Inner(0, 3, 0, 0, "#ffffff60"),
                    new(0, 0, 0, 4, Colour.Yellow),
                    Shadow.Of(0, 0, 26, 0, "#ffde0080"),
                ],
                Touchable = false,
            },
            new Box
            {
                Fill = Fill.Round("#ffde00b0", "#ffb02e50", "#ffb02e00").At(0, 0.6f, 1),
                Radius = 90,
                Touchable = false,
            }.On("Light", Place.Corner(0.5f, 0, 280, 180, 0, -16)),
        };
        var content = new Element("Open", Place.Fill) { Back(Niche), glow, header, Plank(), books };
        var open = new Button { Content = content, Depth = 4 };
        var available = new Element("Available", Place.Fill) { content, open };

        // Has the place and the grid of the open books, but is filled at once with eight empty
        // places, since SetupUnavailable adds none. The Group dims them all together.
        var closedBooks = new Element("Places", Place.Corner(0, 0, 8 * SpineWidth, SpineHeight, 18, 22))
        {
            new Group { Alpha = 0.45f },
            new GridLayout { Cell = new(SpineWidth, SpineHeight), Columns = 8 },
        };
        for (var i = 0; i < 8; i++)
            closedBooks.Add(FreePlace());
        var padlock = new Element("Lock", Place.Centre(72, 72, 0, -5))
        {
            new Box
            {
                Fill = new([Colours.Parse("#7548ec"), Colour.Night400]),
                Radius = 36,
                Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff50"), new(0, 6, 0, 0, Colour.LipViolet)],
            },
            Kit.Icon("lock", Colour.Paper0).On("Icon", Place.Centre(42, 42)),
        };
        var closedContent = new Element("Closed", Place.Fill)
        {
            Back(Fill.Down("#23087a", "#2b0f88")),
            Plank(0.5f),
            closedBooks,
            padlock,
        };
        var closed = new Button { Content = closedContent, Depth = 4 };
        var unavailable = new Element("Unavailable", Place.Fill) { closedContent, closed };

        // Belongs to the card and to neither form, so a closed shelf has to switch it off as well,
        // which SetupUnavailable does.
        var news = Kit.Tag("NewBook", Place.Corner(1, 1, 0, 0, 4, 9), Localizable.GetTranslation("label_pack_new"));
        news.Element.Angle = -6;
        var scaler = new UIScaler();
        var view = new BookshelfView
        {
            AvailableBookShelf = available,
            UnavailableBookShelf = unavailable,
            HeaderText = header,
            TextColor = Colour.Yellow,
            BackGlow = glow,
            NewBookNotification = news,
            UiScaler = scaler,
        };
        var shelf = new BookshelfController
        {
            BookSideTemplate = Spine,
            View = view,
            BooksContainer = books,
            BooksContainerButton = open,
            UnavailableShelfButton = closed,
        };
        // The root needs no variable, because the returned component leads back to it through its
        // Element. The card inside keeps its own fixed size, whatever cell the root is given.
        _ = new Element("Shelf")
        {
            new Element("Card", Place.Centre(ShelfWidth, ShelfHeight)) { available, unavailable, news, scaler },
            view,
            shelf,
        };
        return shelf;

        static Box Back(Fill fill) =>
            new()
            {
                Fill = fill,
                Radius = 26,
                Shadows = [Shadow.Inner(0, 6, 0, 0, "#14003f70"), Shadow.Of(0, 0, 0, 3, "#ffffff1f")],
            };
    }

    /// <summary>A cover so large that one can look around in it.</summary>
    public static Element Portrait() =>
        new("Portrait", Place.Fill)
        {
            new Box
            {
                // The radius is half of 560, which makes the box a circle.
                Fill = Fill.Round("#ffe066aa", "#ffe06600"),
                Radius = 280,
                Touchable = false,
            }.On("Glow", Place.Centre(560, 560)),
            Cover(Place.Inset(20)),
        };

    /// <summary>The place of a book on an open shelf, 300 high.</summary>
    public static CollectableBookshelfController BookPlace()
    {
        // Centred in the width of 160: 11 + 138 + 11. The cover ends at 46 + 184 = 230, and the
        // plank of OpenShelf begins at 222, so the book stands on the wood and not above it.
        var cover = Cover(Place.At(11, 46, 138, 184));
        var sparkle = new Particles
        {
            Sprites = ["particles/star", "particles/round-star"],
            Duration = 0.3f,
            Bursts = [(0, 18)],
            Outwards = true,
            Shape = ParticleShape.Oval,
            ShapeScale = new(110, 150),
            Speed = (60, 170),
            SpeedOverLife = [1, 0.3f],
            Lifetime = (0.5f, 1.1f),
            Size = (10, 22),
            SizeOverLife = [0, 1, 0.8f, 0],
            Spin = (-180, 180),
            Colours = [Colour.Yellow, Colour.Paper0, Colour.Pink],
        }.On("Particle", Place.Centre(0, 0));
        // A child of the cover, which in turn lies in AnimationTarget, so the stars start from the
        // cover wherever the animation moves it.
        cover.Element.Add(sparkle);
        var name = new Label
        {
            Size = 17,
            MinSize = 12,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Ink,
            Margin = new(6, 2, 6, 2),
        };
        // Holds all that only a collected book has, the glow and the plate with the name, so that
        // the controller can treat both as one through Glow.
        var owned = new Element("Owned", Place.Fill)
        {
            new Box
            {
                Fill = Fill.Round("#ffe06688", "#ffe06600"),
                Radius = 100,
                Touchable = false,
            }.On("Glow", Place.At(-20, 10, 200, 230)),
            new Element("BookName", Place.Top(238, 46, 7))
            {
                new Box
                {
                    Fill = "#fffaf0",
                    Radius = 14,
                    Shadows = [Shadow.Of(0, 3, 0, 0, "#8a463080")],
                    Touchable = false,
                },
                name,
            },
        };
        var bounce = new Element("AnimationTarget", Place.Fill) { cover };
        var vfx = new Vfx.BookLibrary.CollectableBookshelfVfx { AnimationTarget = bounce, Particle = sparkle };
        var place = new CollectableBookshelfController
        {
            Glow = owned,
            BookName = name,
            BookView = cover,
            Vfx = vfx,
            VfxButton = new(),
        };
        // Touch reaches from 40 to 290 and so takes in the cover as well as the name plate, which
        // ends at 284. It comes after both, so nothing of them lies over it.
        _ = new Element("BookPlace", Place.Centre(160, 300))
        {
            new Box
            {
                // Has the same rectangle as BookName and comes before it, so the empty plate is
                // seen only while the one with the name is not shown.
                Fill = "#7a3c2c55",
                Radius = 14,
                Touchable = false,
            }.On("FreeName", Place.Top(238, 46, 7)),
            owned,
            bounce,
            new Element("Touch", Place.Top(40, 250)) { place.VfxButton, new TouchArea() },
            vfx,
            place,
        };
        return place;
    }

    /// <summary>A shelf from near, in two rows; it covers the screen between the bars.</summary>
    public static BookshelfDetailsController OpenShelf()
    {
        // Measured from the upper edge. The upper row ends at 196 + 300 = 496, the lower one at
        // 504 + 300 = 804, and the floor begins at 812, which leaves 8 after each row. Moving one
        // of them means moving those below it.
        const float UpperRow = 196,
            LowerRow = 504,
            RowHeight = 300,
            Floor = 812;
        var (previous, next) = (
            Kit.Knob("PreviousBookshelf", Place.At(12, 102, 52, 56), "back"),
            Kit.Knob("NextBookshelf", Place.Corner(1, 1, 0, 0, -12, -102), "next")
        );
        var name = new Label
        {
            Size = 32,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Colour = Colours.Parse("#ffe9b0"),
            Margin = new(16, 0, 16, 2),
        };
        var sign = new Element("Sign", Place.Top(92, 84, 76))
        {
            new Box
            {
                Fill = Wood,
                Radius = 30,
                Shadows = [Shadow.Inner(0, 4, 0, 0, "#ffffff90"), Shadow.Inner(0, -4, 0, 0, "#b0643a"), new(0, 8, 0, 0, LipWood)],
            },
            new Element("Name", Place.Inset(20, 9, 20, 13))
            {
                new Box
                {
                    Fill = "#4a1f2e",
                    Radius = 22,
                    Shadows = [Shadow.Inner(0, 4, 0, 0, "#2a0d1e")],
                },
                name,
            },
        };
        // Two pairs of rows in the same places. The first pair holds the shelf one is looking at;
        // the second is filled with the neighbour when AnimateBookshelfTransition runs, so that
        // both can be seen during the move.
        var (top, bottom, nextTop, nextBottom) = (
            Row("TopContainer", UpperRow),
            Row("BottomContainer", LowerRow),
            Row("TopContainerAnimation", UpperRow),
            Row("BottomContainerAnimation", LowerRow)
        );
        var hand = TourTemplates.Hand();
        var shelf = new BookshelfDetailsController
        {
            Vfx = new() { TopContainerAnimation = nextTop, BottomContainerAnimation = nextBottom },
            TutorialHand = hand,
            CollectableController = BookPlace,
            CollectionName = name,
            PreviousBookshelfButton = previous,
            NextBookshelfButton = next,
            TopContainer = top,
            BottomContainer = bottom,
        };
        // The boards come before all four rows, so books slide over wood that stands still. The
        // sign and the buttons come after the rows and are not covered by passing books; the hand
        // lies over the buttons it points at.
        _ = new Element("BookshelfDetails", Place.Fill)
        {
            new Box { Fill = Room },
            Corner(Floor),
            Board(UpperRow),
            Board(LowerRow),
            top,
            bottom,
            nextTop,
            nextBottom,
            sign,
            previous,
            next,
            hand,
            shelf.Vfx,
            shelf,
        };
        return shelf;

        static Element Row(string name, float top) => new(name, Place.Top(top, RowHeight)) { new RowLayout() };

        // The niche ends at 236 and the plank begins at 222, so the wood hides the lower edge of
        // the niche. The plank runs to 292 and thus lies behind the name plates, which take 238 to
        // 284; it juts out by 10 on both sides.
        static Element Board(float top) =>
            new("Board", Place.Top(top, RowHeight))
            {
                new Box
                {
                    Fill = Niche,
                    Shadows = [Shadow.Inner(0, 10, 0, 0, "#14003f70")],
                    Touchable = false,
                }.On("Niche", Place.Top(0, 236)),
                new Box
                {
                    Fill = Fill.Down("#ffcf98", "#d98a55", "#c47848").At(0, 0.31f, 1),
                    Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff90"), new(0, 9, 0, 0, LipWood)],
                    Touchable = false,
                }.On("Plank", Place.Top(222, 70, -10)),
            };
    }

    /// <summary>The floor below the shelves, where Zubo stands.</summary>
    static Element Corner(float top)
    {
        var note = new Label
        {
            Text = Localizable.GetTranslation("bookshelf_details_hint"),
            Size = 22,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Ink,
            Margin = new(14, 10, 14, 12),
        };
        var tip = new Box
        {
            Fill = Colour.Paper0,
            Corners = new(0, 0, 0, 8),
            Touchable = false,
        }.On("Tip", Place.At(-13, 30, 28, 28));
        // The turned square becomes the tip of the speech bubble. Its centre is at -13 + 14 = 1,
        // almost on the left edge of the paper, and the paper is drawn over it, so only the outer
        // half is seen, towards Zubo, whose picture ends at 58 + 164 = 222, where the note begins.
        tip.Element.Angle = -45;
        return new("Corner", Place.Inset(0, top, 0, 0))
        {
            new Box
            {
                // The first two colours are equal and the third follows after only 0.002, which
                // gives a flat wall and then a sharp edge to the floor instead of a soft blend.
                Fill = Fill.Down("#3b16a0", "#3b16a0", "#5e2f48", "#8f4f4c", "#7a3c48").At(0, 0.43f, 0.432f, 0.46f, 1),
                Touchable = false,
            },
            new Box
            {
                Fill = Fill.Down("#ff9ccb", "#ef5fa6"),
                Radius = 125,
                Shadows = [Shadow.Of(0, 5, 0, 0, "#c42a78"), Shadow.Inner(0, 0, 0, 5, "#ffffff50")],
                Touchable = false,
            }.On("Carpet", Place.At(16, 182, 250, 46)),
            new Picture { Sprite = "library/lamp", Touchable = false }.On("Lamp", Place.Corner(1, 1, 108, 198, -16, -16)),
            new Picture
            {
                Sprite = "zubo-pointing",
                KeepAspect = true,
                Touchable = false,
            }.On("Zubo", Place.At(58, 22, 164, 202)),
            new Element("Note", Place.At(222, 42, 288, 92))
            {
                tip,
                new Element("Paper", Place.Fill)
                {
                    new Box
                    {
                        Fill = Colour.Paper0,
                        Radius = 26,
                        Shadows = [new(0, 6, 0, 0, Colour.LipPaper)],
                        Touchable = false,
                    },
                    note,
                },
            },
        };
    }

    /// <summary>
    /// Makes one place on a small shelf, with both its states at once: a book put together from
    /// four layers, and an empty place. BookshelfController then chooses with SetBook or
    /// SetAvailable.
    /// </summary>
    static BookSideView Spine()
    {
        var side = new BookSideView
        {
            Background = Layer("Background"),
            Bottom = Layer("Bottom"),
            Middle = Layer("Middle"),
            Top = Layer("Top"),
            Available = new("Book", Place.Fill),
            Unavailable = FreePlace(),
        };
        // The layers lie exactly over one another, so this order decides which one covers the
        // others.
        side.Available.Add([side.Background, side.Bottom, side.Middle, side.Top]);
        _ = new Element("BookSide") { side.Available, side.Unavailable, side };
        return side;

        static Picture Layer(string name) => new Picture { Touchable = false }.On(name, Place.Fill);
    }

    /// <summary>
    /// Makes a new element on each call, as every place needs one of its own in the tree.
    /// </summary>
    static Element FreePlace() => new Picture { Sprite = "library/spines/empty", Touchable = false }.On("FreePlace", Place.Fill);

    /// <summary>
    /// The closed shelf passes 0.5 to make its plank fainter than that of an open one.
    /// </summary>
    static Element Plank(float alpha = 1) =>
        new Box
        {
            Fill = Wood,
            Radius = 8,
            Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff80"), new(0, 4, 0, 0, LipWood)],
            Touchable = false,
            Alpha = alpha,
        }.On("Plank", Place.Bottom(6, 17, 8));
}
