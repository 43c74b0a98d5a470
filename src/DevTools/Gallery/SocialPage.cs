/*
 * Puts the social screen together from sample parts so that its tab effects can be watched. Build
 * makes the menu, tabs, bar and two scrolling lists and passes them to SocialSceneVfx, which works
 * on the same objects that stand in the scene. Two buttons call the scene directly to hide the
 * tabs or show the error layout. Setup waits until the page starts.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View;

/// <summary>The tabs of the social screen between the bars.</summary>
static class SocialPage
{
    public static Element Build()
    {
        var menu = TopMenuPage.Menu(out _);
        var tabs = MenuTemplates.SocialTabs(Place.Top(0, 68, 20), out var social, out var friends);
        var fade = new Element("TabsFade", Place.Top(0, 24))
        {
            new Box { Fill = Fill.Down("#33007a", "#33007a00"), Touchable = false },
        };
        var bar = new Element("NavigationBar", Place.Bottom(0, 100)) { Kit.TabBar() };
        // List gives back the group and, through out, the column inside it, because the scene
        // takes both for each tab.
        var (play, people) = (
            List("Play", "versus/vs", 4, out var playList),
            List("Friends", "avatars/panda", 12, out var peopleList)
        );
        var content = new Element("Content", Place.Fill) { play, people };
        var error = new Element("InternetError", Place.Fill)
        {
            Kit.Icon("no-signal", Colour.NightSoft).On("Icon", Place.Centre(160, 160)),
        };
        // Hidden at first; the "No signal" button asks the scene for the error layout.
        error.Active = false;
        var scene = new SocialSceneVfx
        {
            SocialContainer = play,
            FriendsContainer = people,
            SocialContent = playList,
            FriendsContent = peopleList,
            SocialTab = social,
            FriendsTab = friends,
            TabsRect = tabs,
            MenuTopRect = menu,
            NavBarRect = bar,
            TabsFadeRect = fade,
            ContentContainer = content,
            InternetErrorContainer = error,
        };
        return new("Social", Place.Fill)
        {
            content,
            fade,
            tabs,
            error,
            menu,
            bar,
            scene,
            new Element("Acts", Place.Bottom(20, 60, 24))
            {
                new GridLayout
                {
                    Cell = new(184, 60),
                    Spacing = 20,
                    Columns = 3,
                    Align = new(0.5f, 0),
                },
                Plain.Button("Hide tabs", scene.HideTab, 184),
                Plain.Button("No signal", scene.ActivateInternetErrorLayout, 184),
            },
            new AtStart(() =>
            {
                // The menu is set up before the scene, which holds it as MenuTopRect; the scene
                // then begins on the social tab.
                menu.Setup();
                scene.Setup(isSocialContent: true);
            }),
        };
    }

    /// <summary>
    /// Builds a named, scrolling column of numbered cards, one for each number from 1 to count.
    /// </summary>
    static Group List(string name, Sprite picture, int count, out LayoutGroup layout)
    {
        var column = new ColumnLayout
        {
            Spacing = 16,
            Stretch = true,
            FitHeight = true,
            Padding = new(20, 20, 20, 0),
        };
        // Begins with no height and grows through FitHeight: 12 cards of 120 with 11 gaps of 16
        // need 1616, before padding. The cards have no width of their own and rely on Stretch.
        var list = new Element("List", Place.Top(0, 0))
        {
            column,
            Enumerable
                .Range(1, count)
                .Select(number => new Element($"{number}", Place.Centre(0, 120))
                {
                    Kit.Card(),
                    new Picture { Sprite = picture, KeepAspect = true }.On("Picture", Place.Corner(0, 0.5f, 84, 84, 20)),
                    Kit.Text($"{name} {number}", 26, Colour.Ink, heavy: true).On("Text", Place.Fill),
                }),
        };
        var group = new Group().On(name, Place.Fill);
        group.Element.Add([
            new Element("View", Place.Fill)
            {
                // The list is both the Content that ScrollView moves and a child of the view; the
                // Clip cuts off what reaches beyond the view.
                new Clip(),
                new ScrollView { Content = list },
                list,
            },
        ]);
        layout = column;
        return group;
    }
}
