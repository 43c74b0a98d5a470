/*
 * Builds the element tree of the library screen and hands its parts to the scene controller. The
 * player's library, with the planet above and the shelves below, shares one scrolling column with
 * the store, while the view of a single shelf lies outside it and does not scroll along. Store and
 * shelf start hidden, and BookLibrarySceneController decides later which of the three is seen.
 * Build creates the parts first, because several of them are needed both in the tree and in a
 * controller.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.View;
using static Quorvel.Pelliwick.Controller.BookLibrary.LibraryTemplates;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;

static class BookLibraryScene
{
    /// <summary>
    /// Canvas units. ShelvesFrom is the height of the planet section and so the place where the
    /// shelves begin; Shelves uses it again to work out its least height.
    /// </summary>
    const float TopBar = 72,
        BottomBar = 100,
        ShelvesFrom = 584;

    public static Element Build()
    {
        var bars = MenuBars.Of(NavigationBarButton.BookLibrary, "menu_top_book_library_title");
        // One tooltip serves the building, the shelves and the scene controller, so hiding it once
        // is enough when the view changes.
        var tooltip = Kit.Tooltip("Tooltip", Place.Corner(0.5f, 1, 0, 0, 0, -330));

        var building = Building(Place.Corner(0.5f, 1, 640, 560));
        var level = Level(Place.Corner(0.5f, 1, 408, 32, 0, -528));
        // Has no picture of its own: it shares the "Touch" element with a touch area that covers
        // the middle of the building.
        var libraryButton = new Button { PlaySound = false };
        var shelves = Shelves(tooltip);
        var library = new PlayerLibraryController { LibraryButton = libraryButton, Tooltip = tooltip };
        // Planet and shelves both lie under the element of PlayerLibraryController, so switching
        // that element off hides them together.
        _ = new Element("PlayerLibrary", Place.Top(0, 0))
        {
            new ColumnLayout { Stretch = true, FitHeight = true },
            new Element("Planet", Place.Top(0, ShelvesFrom))
            {
                new Picture { Sprite = "library/sky", Touchable = false }.On("Sky", Place.Top(0, 720)),
                new Picture { Sprite = "library/planet", Touchable = false }.On("Ground", Place.Top(456, 264)),
                building,
                new Element("Touch", Place.Inset(100, TopBar, 120, 60)) { new TouchArea(), libraryButton },
                level,
            },
            shelves,
            library,
        };
        // The nag is not hidden here; the scene controller switches it together with the library.
        var (store, shelf, nag) = (
            Store().Hidden(),
            OpenShelf().Hidden(),
            StoreNag(Place.Corner(1, 1, 0, 0, 0, Device.IsTablet ? -118 : -96))
        );
        // The nag scrolls with the content, but as an ignored item it takes no row and leaves no
        // gap in the column.
        var content = new Element("Content", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                // Lets the last row scroll clear of the navigation bar, which covers the bottom of
                // the screen.
                Padding = new(0, 0, 0, BottomBar),
                Stretch = true,
                FitHeight = true,
            },
            library,
            store,
            nag.Do(static one => one.Element.Add(new LayoutItem { Ignored = true })),
        };
        var scroll = new ScrollView { Content = content };
        // Later children lie over earlier ones: the background first, then the scrolling content,
        // the open shelf, the bars and at last the tooltip.
        var canvas = new Element("BookLibraryCanvas", Place.Fill)
        {
            new Box { Fill = Fill.Down("#4a1fb8", "#23087a") },
            new Element("Scroll", Place.Fill) { scroll, content },
            shelf,
            bars,
            tooltip,
        };
        return new("BookLibrary", Place.Fill)
        {
            canvas,
            new BookLibrarySceneController
            {
                SceneCanvas = canvas,
                Bars = bars,
                Tooltip = tooltip,
                ScrollView = scroll,
                StoreController = store,
                PlayerLibrary = library,
                PlayerLevelBar = level,
                LibraryImageView = building,
                BookshelfDetailsController = shelf,
                BookCollectionController = shelves,
                BookstoreNagController = nag,
            },
        };
    }

    /// <summary>
    /// Returns the controller only; its element is the whole room, wall included, which is what
    /// Build puts into the column.
    /// </summary>
    static BookCollectionController Shelves(TooltipController tooltip)
    {
        var grid = new GridLayout
        {
            Columns = 2,
            Cell = new(ShelfWidth, ShelfHeight),
            Spacing = 16,
            RowSpacing = 14,
            Padding = new(20, 16, 20, 20),
            FitHeight = true,
        };
        // Repeats the columns and cell size of the grid above. The two are set separately, so a
        // change to one has to be made in the other.
        var view = new GridView
        {
            GridLayoutGroup = grid,
            GridColums = 2,
            CardWidth = ShelfWidth,
            CardHeight = ShelfHeight,
        };
        var room = new Element("Shelves", Place.Top(0, 0)) { grid, view };
        // Shelf is passed as a method, so shelves can be made for as many collections as Setup
        // brings and put into the container.
        var shelves = new BookCollectionController
        {
            BookshelfTemplate = Shelf,
            Container = room,
            GridView = view,
            Tooltip = tooltip,
        };
        // The least height fills what planet and bottom bar leave free. On a canvas 1280 high that
        // is 1280 - 584 - 100 = 596, so even a few shelves reach the bottom of the screen.
        _ = new Element("Room", Place.Top(0, 0))
        {
            new ColumnLayout { Stretch = true, FitHeight = true },
            new LayoutItem { Min = new(0, Stage.CanvasHeight - ShelvesFrom - BottomBar) },
            // It goes on below the bar at the bottom, however far the player scrolls.
            new Element("Wall", Place.Inset(0, 0, 0, -600))
            {
                new LayoutItem { Ignored = true },
                new Box
                {
                    Fill = Fill.Down("#4a1fb8", "#23087a", "#23087a").At(0, 0.5f, 1),
                    Corners = new(40, 40, 0, 0),
                    Shadows = [Shadow.Inner(0, 4, 0, 0, "#ffffff38"), Shadow.Of(0, -8, 0, 0, "#14003f38")],
                    Touchable = false,
                },
            },
            room,
            shelves,
        };
        return shelves;
    }
}
