/*
 * Builds the element tree of the social screen and wires it together. Build makes two scrolling
 * columns, fills one with the social tab and the other with the search and the friend list, and
 * lays tabs, a fade, an offline notice and the menu bars around them. The same elements then go to
 * SocialSceneVfx, which handles tabs and layout, and to SocialSceneController, which fills them
 * with data.
 */
namespace Quorvel.Pelliwick.Controller.Social;

using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;

static class SocialScene
{
    const float TabsHeight = 68;

    /// <summary>What is shown is as wide on every device.</summary>
    public static float Margin => Device.IsTablet ? 126 : 20;

    public static Element Build()
    {
        // One set of bars serves the canvas, the effects and the controller, which also carries it
        // over to the next scene on the way back.
        var bars = MenuBars.Of(NavigationBarButton.Social, "menu_top_social_title");
        // The lists come first, because the tabs below put their cards into the content elements
        // handed out here.
        var social = List("SocialScroll", out var socialContent, out var socialGroup);
        var friends = List("FriendsScroll", out var friendsContent, out var friendsGroup);
        var tabSocial = Social(socialContent);
        var tabFriend = Friends(friendsContent, friends, out var search);
        var offline = new Element("NoInternet", Place.Centre(480, 260))
        {
            Kit.Icon("no-signal", Colour.NightSoft).On("Picture", Place.Corner(0.5f, 1, 110, 110)),
            Kit.Text(Localizable.GetTranslation("error_no_internet_velmo"), 28, Colour.Paper0)
                .On("Text", Place.Inset(0, 130, 0, 0)),
        };
        // Hidden from the start; the controller asks SocialSceneVfx for the offline layout only if
        // the online status can't be had.
        offline.Active = false;
        // The tabs take the same Margin as the columns, so their edges line up with the cards: 126
        // on a tablet, 20 elsewhere.
        var tabs = MenuTemplates.SocialTabs(Place.Top(0, TabsHeight, Margin), out var socialTab, out var friendsTab);
        var fade = new Box { Fill = Fill.Down("#42199f", "#42199f00"), Touchable = false }.On("Fade", Place.Top(0, 24));
        var content = new Element("Content", Place.Fill) { friends, social, fade, tabs };
        var canvas = new Element("SocialCanvas", Place.Fill)
        {
            new Box { Fill = Fill.Down("#4a1fb8", "#23087a") },
            content,
            offline,
            bars,
        };
        // The effects must stand before the controller: children are evaluated in order, and the
        // controller's initializer needs the effects variable that As assigns.
        return new("Social", Place.Fill)
        {
            canvas,
            new SocialSceneVfx
            {
                SocialContainer = socialGroup,
                FriendsContainer = friendsGroup,
                SocialContent = socialContent.Get<ColumnLayout>()!,
                FriendsContent = friendsContent.Get<ColumnLayout>()!,
                SocialTab = socialTab,
                FriendsTab = friendsTab,
                TabsRect = tabs,
                MenuTopRect = bars.Top,
                NavBarRect = bars.Navigation,
                TabsFadeRect = fade,
                ContentContainer = content,
                InternetErrorContainer = offline,
            }.As(out var effects),
            new SocialSceneController
            {
                SceneCanvas = canvas,
                Bars = bars,
                SocialSceneVfx = effects,
                TabSocial = tabSocial,
                TabFriend = tabFriend,
                FriendSearch = search,
            },
        };
    }

    static ScrollView List(string name, out Element content, out Group group)
    {
        // The height starts at 0, and the column layout fits it to whatever cards are added later.
        content = new Element("Content", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                Spacing = 28,
                Padding = new(Margin, 18, Margin, 0),
                Stretch = true,
                FitHeight = true,
            },
        };
        var scroll = new ScrollView { Content = content };
        group = new Group();
        // The new element needs no variable, since it is reached through the scroll view's
        // Element; Friends uses that to attach its controller.
        _ = new Element(name, Place.Fill) { group, new Clip(), new TouchArea(), scroll, content };
        return scroll;
    }

    static TabSocialController Social(Element content)
    {
        var secret = SocialTemplates.Offer(
            "SecretMessage",
            new([Colours.Parse("#ff8ac4"), Colours.Parse("#a04ae8")], Angle: 100),
            "map/secret-message",
            out var text,
            out var write,
            "secret_message_feature_title"
        );
        text.Text = Localizable.GetTranslation("secret_message_card_text");
        var tab = new TabSocialController
        {
            MultiplayerModeCard = DuelTemplates.VersusCard(),
            FriendList = SocialTemplates.FriendsStrip(),
            RecentMatches = SocialTemplates.PlayerList("RecentMatches"),
            SecretMessageCard = secret,
            SecretMessageButton = write,
            Cards = SocialTemplates.Community(),
        };
        // This order is the order of the cards in the column. The community cards stay last.
        content.Add([tab.MultiplayerModeCard, tab.FriendList, tab.RecentMatches, secret, tab.Cards]);
        // The tab is itself a component, so it is added to the tree beside the cards it controls.
        content.Add(tab);
        return tab;
    }

    static TabFriendController Friends(Element content, ScrollView scroll, out FriendSearchController search)
    {
        // The search is handed out as well, because the scene controller sets its callbacks and
        // refreshes it directly, without going through the tab.
        search = SocialTemplates.Search();
        var tab = new TabFriendController
        {
            Scroll = scroll,
            FriendList = SocialTemplates.PlayerList("Friends"),
            Cards = SocialTemplates.Community(),
        };
        content.Add([search, tab.FriendList, tab.Cards]);
        // This controller sits on the scroll view's element rather than in the column, next to the
        // Scroll it is given.
        scroll.Element.Add(tab);
        return tab;
    }
}
