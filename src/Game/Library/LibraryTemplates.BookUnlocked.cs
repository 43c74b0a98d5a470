/*
 * Builds the whole tree of the new-book celebration in code and returns its controller. The pieces
 * are made first and kept in locals, because the same objects go both into the tree and into the
 * view and its effects, which move and fade them later. Gains builds the two progress cards for
 * the lower part, and Confetti makes the bursts for the book and the library. Positions in one
 * place often follow from sizes in another, so they have to be changed together.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.BookLibrary;
using Quorvel.Pelliwick.View.BookLibrary;

public static partial class LibraryTemplates
{
    /// <summary>The dialog that celebrates a new book.</summary>
    public static BookUnlockedController BookUnlocked()
    {
        // Colours and stops pair up in order: the lightest at 0, the middle one at 0.46, the
        // darkest from 0.8 outwards.
        var overlay = new Box
        {
            Fill = Fill.Round("#5a2bd0", "#2b0a86", "#14003f").At(0, 0.46f, 0.8f) with
            {
                Centre = new(0.5f, 0.36f),
                ToCorner = true,
            },
        }.On("Overlay", Place.Fill);
        // 392 is the middle of the book, whose top is at 172 and whose height is 440: 172 + 440 /
        // 2. Lights and confetti both start there, so they must move along with the book.
        var lights = RewardTemplates.Lights(Place.Corner(0.5f, 1, 0, 0, 0, -392));
        var confetti = Confetti(392);

        var cover = Cover(Place.Fill);
        var coverGroup = new Group();
        // Turns and scales about its middle. The group sits beside the cover so that the book
        // effect can fade the book apart from the rest of the dialog.
        var book = new Element("Book", Place.Corner(0.5f, 1, 330, 440, 0, -172).About(0.5f, 0.5f)) { coverGroup, cover };
        var bookRoom = new Element("BookContainer", Place.Fill) { book };

        var building = Building(Place.Corner(0.5f, 1, 640, 560, 0, -216));
        var burst = Confetti(470);
        // A point without size in the middle of the pill: 814 + 68 / 2 = 848. SetUpperState puts
        // the identifier label here to show the level.
        var levelPlace = new Element("LevelPlace", Place.Corner(0.5f, 1, 0, 0, 0, -848));
        // Kept in a local because LibraryEvolutionVfx needs it as LevelPill as well.
        var pill = new Box
        {
            Fill = ButtonPaint.Pink.Face,
            Radius = 24,
            Shadows =
            [
                Shadow.Inner(0, 3, 0, 0, "#ffffff73"),
                new(0, -7, 0, 0, Colour.LipPink, true),
                new(0, 0, 0, 5, Colour.Paper0),
            ],
        };
        var libraryRoom = new Element("LibraryContainer", Place.Fill)
        {
            new Element("Ground", Place.Top(176, 640))
            {
                // Cuts the planet at the edge of the ground: it reaches down to 496 + 264 = 760,
                // but the ground is only 640 high, so its lowest 120 are hidden.
                new Clip(),
                new Picture { Sprite = "library/planet", Touchable = false }.On("Planet", Place.Top(496, 264)),
                new Box { Fill = Fill.Down("#1d005e00", "#1d005e"), Touchable = false }.On("Shade", Place.Bottom(0, 90)),
            },
            building,
            pill.On("Pill", Place.Corner(0.5f, 1, 230, 68, 0, -814)),
            levelPlace,
        };

        var first = Title("TopTextFirst", 34, 62, 56, Colour.Yellow);
        var second = Title("TopTextSecond", 96, 42, 36, Colour.Paper0);
        var name = Title("TargetIdentifierText", 650, 46, 36, Colour.Paper0);
        // The middle of the label made just above: 650 + 46 / 2 = 673. SetUpperState thus brings
        // the label back to where it was laid out after it has shown a level.
        var namePlace = new Element("NamePlace", Place.Corner(0.5f, 1, 0, 0, 0, -673));

        var tutorialText = new Label
        {
            Size = 34,
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            Shade = (Colour.Night800, 0, 3),
        };
        // On hands back the group itself, so the text is added through its Element.
        var tutorial = new Group().On("Tutorial", Place.Top(912, 104, 40));
        tutorial.Element.Add(tutorialText);

        var levels = Gains(out var bars);
        // Both hang from a container without size, 112 apart, with the library button below the
        // close button.
        var (main, other) = (
            Kit.PushButton("CloseButton", Place.Centre(400, 0, 0, -54)),
            Kit.PushButton("LibraryButton", Place.Centre(400, 0, 0, -166))
        );
        var buttons = new Element("ButtonsContainer", Place.Corner(0.5f, 1, 0, 0, 0, -900)) { main, other };
        var fade = new Group();
        // Some objects are handed out twice on purpose: the building is both the view's library
        // and the effect's LibraryRect, and the tutorial group goes to the view and to
        // LibraryEvolutionVfx. Giving either side another object would split what they show.
        var view = new BookUnlockedView
        {
            ProgressBarVfx = bars,
            LibraryView = building,
            TopTextFirst = first,
            TopTextSecond = second,
            TargetIdentifierText = name,
            GradientLights = lights,
            Confetti = confetti,
            TutorialCanvasGroup = tutorial,
            TutorialText = tutorialText,
            BookContainer = bookRoom,
            LibraryContainer = libraryRoom,
            LevelPlace = levelPlace,
            NamePlace = namePlace,
            LevelsContainer = levels,
            ButtonsContainer = buttons,
            BookUnlockedVfx = new()
            {
                Book = book,
                BookCanvasGroup = coverGroup,
                CanvasGroup = fade,
                Overlay = overlay,
            },
            LibraryEvolutionVfx = new()
            {
                LibraryRect = building,
                TutorialCanvasGroup = tutorial,
                Particles = burst,
                LevelPill = pill,
            },
        };
        var dialog = new BookUnlockedController
        {
            BookView = cover,
            CloseButton = main,
            LibraryButton = other,
            UnlockedView = view,
        };
        // The order stacks the layers: the touch area and overlay lie at the back, then the lights
        // behind the book and library, the confetti in front of them, and the texts and buttons
        // last. The variable is discarded because the controller inside the tree is what the
        // caller gets.
        _ = new Element("BookUnlocked", Place.Fill)
        {
            new TouchArea(),
            overlay,
            new Element("Dialog", Place.Fill)
            {
                fade,
                lights,
                bookRoom,
                libraryRoom,
                confetti,
                burst,
                first,
                second,
                namePlace,
                name,
                levels,
                tutorial,
                buttons,
            },
            view.BookUnlockedVfx,
            view.LibraryEvolutionVfx,
            view,
            dialog,
        };
        return dialog;

        // Lays a label on a single line and anchors it at its middle, which is what lets
        // SetUpperState place the identifier by the centre points LevelPlace and NamePlace.
        static Label Title(string name, float top, float height, float size, SkiaSharp.SKColor colour) =>
            new Label
            {
                Size = size,
                Heavy = true,
                AutoSize = true,
                Wrap = false,
                Colour = colour,
                Shade = (Colour.Night800, 0, 3),
            }.On(name, Place.Top(top, height, 24).About(0.5f, 0.5f));
    }

    /// <summary>What the book does for its shelf and for the library.</summary>
    static Element Gains(out ProgressBarVfx effects)
    {
        // One group for each card, so the shelf and the library can be faded in separately.
        var (shelfFade, libraryFade) = (new Group(), new Group());
        // Left empty because SetCollectionBar writes the name of the collection, while the title
        // of the library card is fixed below.
        var shelfName = GainTitle("");
        shelfName.Rich = true;
        var (shelfBar, libraryBar) = (Kit.Bar("Bar", Place.Top(74, 32)), Kit.Bar("Bar", Place.Top(74, 32)));
        libraryBar.Text.Rich = true;
        var level = new Label
        {
            Size = 40,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Margin = new(8, 0, 8, 8),
        };
        var (bonus, gain) = (GainText("CollectionsXpGained"), GainText("XpGained"));
        // Three spines of 32 fill the width of 96 exactly, and the last is lifted by 8, so with
        // its height of 120 it reaches the full 128.
        var spines = new Element("Spines", Place.Corner(0, 0.5f, 96, 128, 28))
        {
            Spine("common-3", 0, 0),
            Spine("rare-4", 32, 0),
            Spine("epic-5", 64, 8),
        };
        // Centred like the spines of the other card: 33 + 86 / 2 and 28 + 96 / 2 both give 76.
        var number = new Element("Level", Place.Corner(0, 0.5f, 86, 84, 33))
        {
            new Box
            {
                Fill = ButtonPaint.Pink.Face,
                Radius = 28,
                Shadows =
                [
                    Shadow.Inner(0, 4, 0, 0, "#ffffff73"),
                    new(0, -8, 0, 0, Colour.LipPink, true),
                    new(0, 0, 0, 5, Colour.Paper0),
                ],
            },
            level,
        };
        effects = new()
        {
            CollectionCanvasGroup = shelfFade,
            CollectionBar = shelfBar,
            CollectionName = shelfName,
            CollectionsXpGained = bonus,
            LibraryCanvasGroup = libraryFade,
            LibraryXpBar = libraryBar,
            LibraryLevel = level,
            XpGained = gain,
        };
        // Two cards of 142 with a gap of 24: the second starts at 166 and ends at 308, the height
        // of the container. A taller card needs new values for both.
        return new("LevelsContainer", Place.Top(736, 308, 24))
        {
            Card("Shelf", 0, shelfFade, spines, shelfName, shelfBar, bonus),
            Card(
                "Library",
                166,
                libraryFade,
                number,
                GainTitle(Localizable.GetTranslation("menu_top_book_library_title")),
                libraryBar,
                gain
            ),
            effects,
        };

        // The picture keeps the left 146. On the right the gain takes 90 plus a margin of 18,
        // which is 108, so the inset of 116 leaves 8 between it and the bar.
        static Element Card(string name, float top, Group fade, Element picture, Label title, ProgressBar bar, Label gain) =>
            new(name, Place.Top(top, 142))
            {
                fade,
                new Box
                {
                    Fill = Fill.Down("#4a1fb8", "#32109a"),
                    Radius = 36,
                    Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff40"), new(0, 8, 0, 0, Colour.Night900)],
                },
                picture,
                new Element("Grow", Place.Inset(146, 0, 116, 0)) { title, bar },
                new Element("Gain", Place.Corner(1, 0.5f, 90, 60, -18)) { gain },
            };

        // Ends at 30 + 34 = 64, which leaves 10 above the bars that start at 74.
        static Label GainTitle(string text) =>
            new Label
            {
                Text = text,
                Size = 27,
                Heavy = true,
                AutoSize = true,
                Wrap = false,
                Align = new(0, 0.5f),
            }.On("Name", Place.Top(30, 34));

        static Label GainText(string name) =>
            new Label
            {
                Size = 36,
                Heavy = true,
                AutoSize = true,
                Wrap = false,
                Colour = Colour.Yellow,
            }.On(name, Place.Centre(90, 50));

        // The name serves both as the sprite's file name and as the element's name. Left and up
        // count from the lower left corner.
        static Element Spine(string name, float left, float up) =>
            new Picture { Sprite = "library/spines/" + name, Touchable = false }.On(name, Place.Corner(0, 0, 32, 120, left, up));
    }

    /// <summary>
    /// Throws 46 pieces at once and 24 more after 0.15 seconds, 70 in all, which slow down quickly
    /// and shrink away at the end of their lives. The top is given as a positive distance and
    /// negated for Place, where down is negative.
    /// </summary>
    static Particles Confetti(float top) =>
        new Particles
        {
            Sprites = ["particles/paper", "particles/ribbon", "particles/star"],
            Duration = 0.5f,
            Bursts = [(0, 46), (0.15f, 24)],
            Outwards = true,
            Direction = (-10, 10),
            Shape = ParticleShape.Oval,
            ShapeScale = new(200, 200),
            Speed = (380, 1000),
            SpeedOverLife = [1, 0.25f, 0.06f, 0],
            Lifetime = (1.4f, 2.8f),
            Size = (14, 26),
            SizeOverLife = [1, 1, 1, 0],
            Turn = (0, 360),
            Spin = (-260, 260),
            Gravity = 75,
            Colours = [Colour.Yellow, Colour.Sky, Colour.Pink, Colour.Mint, Colour.Orange, Colour.Paper0],
        }.On("Confetti", Place.Corner(0.5f, 1, 0, 0, 0, -top));
}
