/*
 * Builds one scrolling page of views that divide up the space they get: a shelf of covers, a
 * profile in three parts and a news card. The views are wired to their containers while the tree
 * is built, but receive their data only in the AtStart callback, which calls shelf.Setup and then
 * Show. The local Show and its captured flag are shared by that callback and the button.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.View;

/// <summary>Views that share out the width or height of the screen: cards in columns, a friend's profile, news.</summary>
static class FittingPage
{
    public static Element Build()
    {
        var grid = new GridLayout
        {
            Spacing = 14,
            RowSpacing = 14,
            Padding = new(10, 0, 10, 0),
            FitHeight = true,
        };
        // Four cards of 138 with gaps of 14 take 4 * 138 + 3 * 14 = 594, or 614 with the padding
        // of 10 on both sides.
        var shelf = new GridView
        {
            GridLayoutGroup = grid,
            GridColums = 4,
            CardWidth = 138,
            CardHeight = 184,
        };
        var books = new Element("Books") { grid, shelf };
        var items = new List<GridLayoutElement>();
        foreach (var cover in (string[])["beach", "city", "dinos", "garden", "magic", "movies", "pets", "snow"])
        {
            // Added before the cover is built, so that items[^1] in the initializer below is this
            // cover's own element. The shelf gets the same instances later, in the order of the
            // covers.
            items.Add(new());
            books.Add(
                new Element(cover)
                {
                    Kit.Card(),
                    new Picture { Sprite = "packs/" + cover, KeepAspect = true }.On("Picture", Place.Inset(12)),
                    items[^1],
                }
            );
        }

        var (stats, friend, play) = (Part("Numbers", "#25c48f"), Part("Friendship", "#38c6ff"), Part("Play", "#ff7fbd"));
        var area = new Element("Area", Place.Across(40))
        {
            new Box { Fill = "#ffffff60", Radius = 12 },
        };
        stats.Add(area);
        var profile = new ModalFriendsProfileContentView
        {
            PlayerStatsContainer = stats,
            PlayerStatsAreaContainer = area,
            FriendAreaContainer = friend,
            PlayButtonAreaContainer = play,
        };
        // Show flips this before passing it on, so the first call, at the start, passes false and
        // the first click on the button passes true.
        var all = true;

        // Drawn 500 wide, and as wide as its list.
        var story = new Element("Story", Place.Centre(500, 200))
        {
            Kit.Card(Fill.Down("#ffab2e", "#f2479b")),
            Kit.Text("News, as wide as there is room", 34, Colour.Paper0, heavy: true).On("Text", Place.Inset(24)),
            new UIScaler(),
        };
        var news = new Element("News")
        {
            new LayoutItem { Preferred = new(-1, 0) },
            story,
            new WhatsNewCardView { Container = story },
        };
        var list = new Element("List", Place.Top(10, 0, 24))
        {
            new ColumnLayout
            {
                Spacing = 20,
                Stretch = true,
                FitHeight = true,
            },
            books,
            new Element("Profile", Place.Centre(0, 240)) { stats, friend, play, profile },
            Plain.Button("All numbers", Show),
            news,
        };
        return new("Fitting", Place.Fill)
        {
            new Clip(),
            new ScrollView { Content = list },
            list,
            new AtStart(() =>
            {
                // The shelf takes the whole list at once, so this runs after the loop has filled
                // it.
                shelf.Setup(items);
                Show();
            }),
        };

        // The assignment is also the argument: the flag is flipped and its new value handed over
        // in one step.
        void Show() => profile.Setup(all = !all);
    }

    static Element Part(string name, string colour) =>
        new(name, Place.Fill)
        {
            new Box { Fill = colour, Radius = 20 }.On("Face", Place.Inset(3)),
            Kit.Text(name, 24, Colour.Paper0, heavy: true).On("Text", Place.Fill),
        };
}
