/*
 * Tests the bars around the menu screens: tab widths, closed tabs and the way back in the
 * navigation bar, then the free coins badge and the reward tray at the top. Some tests build a bar
 * directly from a chosen set of features, while others open staged scenes and follow the scene
 * stack and the analytics events that ScreenTests exposes. Animated parts are checked after
 * playing some time, since their state changes with the frames.
 */
namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Controller.Social;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Util.Ad;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;
using Element = Quorvel.Engine.Element;

public sealed class BarTests : ScreenTests
{
    /// <summary>
    /// Chooses which tabs exist and, through the two numbers, how far off the packs and the library
    /// still are. Zero, the default, means open.
    /// </summary>
    sealed record Features(bool EventsTab, bool Packs, bool Library, int PacksOpenAtStop = 0, int PuzzlesUntilLibrary = 0)
        : INavigationFeatures
    {
        /// <summary>
        /// News is claimed for all tabs, so a missing notification can only come from the bar's own
        /// rules.
        /// </summary>
        public bool EventsNews => true;
        public bool PacksNews => true;
        public bool LibraryNews => true;
    }

    [Theory]
    [InlineData(false, false, false, 176, 176)]
    [InlineData(false, true, false, 160, 160)]
    [InlineData(true, true, true, 192, 112)]
    public void The_selected_tab_is_wider_where_there_are_many(
        bool events,
        bool packs,
        bool library,
        float selected,
        float others
    )
    {
        var bar = Bar(new(events, packs, library));
        bar.SelectButton(NavigationBarButton.Social);
        // OfType leaves out controllers of other kinds, which do not follow these widths.
        var tabs = bar.NavigationBarButtonControllers.OfType<NavigationBarButtonController>().ToList();
        Assert.Equal(tabs.Select(tab => tab.Selected ? selected : others), tabs.Select(static tab => tab.Element.Width));
        // The separators fade, so they are counted only after the animation. Exactly two are
        // invisible while Social is selected.
        Player.Play(0.3);
        var lines = bar.ButtonsContainer.Children.Where(static child => child.Name == "Separator").ToList();
        Assert.Equal(2, lines.Count(static line => !line.Visible));
    }

    [Fact]
    public void A_tab_that_is_still_closed_tells_when_it_opens()
    {
        Stage<MapSceneData>("Map");
        Open("Map");
        // The events tab is off but packs are on, and the button named "Events" then stands for
        // the packs. Its tooltip therefore has to mention stop 9, and the library's the 2 puzzles
        // left.
        var bar = Bar(new(false, true, true, PacksOpenAtStop: 9, PuzzlesUntilLibrary: 2));
        Player.Tap("Events");
        Assert.Contains("9", bar.ToolTip.BlockedTooltipText.Text);
        Player.Tap("BookLibrary");
        Assert.Contains("2", bar.ToolTip.BlockedTooltipText.Text);
        // Tapping a closed tab only explains; the stack is unchanged.
        Assert.Equal("Map", Stack);
        // No tab shows a notification, although the features report news for all of them.
        Assert.DoesNotContain(bar.NavigationBarButtonControllers, static tab => tab is { NotificationText.Element.Active: true });
    }

    [Fact]
    public void From_every_tab_the_way_back_leads_over_the_map_to_the_home_screen()
    {
        Stage<MapSceneData>("Map", static () => MenuBars.Of(NavigationBarButton.Map));
        Stage<SocialSceneData>("Social", static () => MenuBars.Of(NavigationBarButton.Social, "menu_top_social_title"));
        Open("Map");
        // Tapping the tab one is already on changes nothing and reports no event, as the list at
        // the end shows.
        Player.Tap("Map");
        Player.Tap("Social");
        Settle();
        // The top scene comes first. The test opened only the map, yet Home must lie beneath it so
        // that going back has somewhere to end.
        Assert.StartsWith("Social Map Home", Stack);
        GameManager.Instance.Back();
        Settle();
        Assert.StartsWith("Map Home", Stack);
        GameManager.Instance.Back();
        Settle();
        Assert.StartsWith("Home", Stack);
        // Finding the button is not enough, since something above it may still catch the pointer.
        Player.PlayUntil(() => Player.Stage.Pointers.Reaches(Player.Find("Play")));
        Player.Tap("Play");
        // Only the second word of each event is compared, which is its name.
        Assert.Equal(["bm_social", "home_open", "home_play"], Events.Select(static told => told.Split(' ')[1]));
    }

    [Fact]
    public void The_shop_button_promises_free_coins_while_there_is_a_film()
    {
        var network = new HouseAds();
        Player.Show(new Element("Ads") { network });
        // The network is in the tree and registered before the consent, player and ad settings are
        // saved, but nothing is loaded until Initialize is called below.
        AdService.Setup(network);
        Save(new GdprConsent { Show = false });
        Save(new PlayerGrupoAB());
        Save(new PlayerDna { VeRwd = true });
        Save(
            new AdConfig
            {
                FreeTokens = new()
                {
                    Active = true,
                    BadgeMenuTopActive = true,
                    LimiteDeVideosDiario = 3,
                    LimiteDeVideosPorPeriodo = 2,
                    DuracaoDoPeriodo = TimeSpan.FromHours(1),
                    MaxDeTokensParaVer = 50,
                    MinDeTokensParaEsconderBadge = 50,
                },
                Rewarded = new()
                {
                    Impressions =
                    [
                        [
                            new()
                            {
                                Server = "max",
                                Value = "video",
                                Timeout = 2,
                            },
                        ],
                    ],
                },
            }
        );
        Stage<MapSceneData>("Map", static () => MenuBars.Of(NavigationBarButton.Map));
        Open("Map");
        var top = GameManager.Instance.GetMenuTopController()!;
        // The settings alone do not show the badge: no film is available yet. It appears once the
        // initialised service has one.
        Assert.False(top.BadgeHolder.Active);
        AdService.Instance.Initialize();
        Player.PlayUntil(() => top.BadgeHolder.Active);
        Assert.True(top.MenuTopView.BadgeFree.Active && MenuTopController.BadgeFreeVisible);
        Player.Tap(top.Coins);
        // Opening the shop from the badge is remembered, and the store event carries free=1.
        Assert.True(UserDefaultsService.GetSeesMapBadgeAsPlay());
        Assert.Contains("batches bt_store free=1", Events);
        Assert.Contains("firebase map_store", Events);
    }

    [Fact]
    public void The_tray_counts_from_what_the_player_had_before()
    {
        Stage<MapSceneData>("Map");
        Open("Map");
        var tray = MenuTopTemplates.CollectTray();
        GameManager.Instance.Layers.Collect.Add(tray);
        // The tray is told of 15 coins that the balance already includes. It therefore starts at
        // 20 - 15 = 5 and reaches 20 once the 15 have been counted in.
        tray.Setup([new(RewardType.COIN, 15)]);
        tray.Show();
        Player.Play(0.1);
        // After 0.1 seconds the tray is still on its way in, so its position lies strictly between
        // hidden and fully shown.
        Assert.InRange(tray.Rect.Y, 1, tray.Rect.Height);
        var coins = tray.GetRewardController(RewardType.COIN);
        Assert.Equal("5", coins.Counter.Text);
        coins.Increment(15);
        Assert.Equal("20", coins.Counter.Text);
        // A helper that the player has not met yet, and a library that is not open.
        var helper = tray.GetRewardController(RewardType.POWERUP_ANAGRAM);
        // A helper not yet unlocked shows a lock instead of its stock, whereas the Revu counter is
        // hidden altogether.
        Assert.True(helper.Lock.Active && !helper.Stock.Active);
        Assert.False(tray.GetRewardController(RewardType.Revu).Element.Active);
        tray.Hide();
        Player.Play(0.8);
        Assert.False(tray.Rect.Active);
        // A reward type without a counter in the tray throws instead of returning null.
        Assert.Throws<ArgumentException>(() => tray.GetRewardController(0));
    }

    /// <summary>
    /// Puts a bar with the given features on a page of its own. Setup runs only after the bar has
    /// been shown in the player's tree.
    /// </summary>
    NavigationBarController Bar(Features features)
    {
        var bar = NavigationBarTemplates.Bar(features);
        Player.Show(new Element("Page", Place.Fill) { bar });
        bar.Setup(null, null);
        return bar;
    }
}
