/*
 * Builds the row of tabs, marks the selected one and loads the screen behind each. Setup asks
 * Features which tabs exist, works out their widths and adds them from left to right; it has to
 * run before SelectButton can show anything. A tap runs an OnClick method, which stops if that
 * screen is already open and otherwise calls a GoTo method, and these all end in GoToScene. The
 * buttons array and CurrentTab are shared state: the first says which tabs exist, the second
 * decides which way the screens slide.
 */
namespace Quorvel.Pelliwick.Controller.NavigationBar;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Events;
using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.Controller.Shop;
using Quorvel.Pelliwick.Controller.Social;
using static Quorvel.Pelliwick.Controller.Loading.PreloaderController;

/// <summary>The tabs at the bottom, which lead from one main screen to another.</summary>
public sealed class NavigationBarController : Component
{
    /// <summary>The tabs from left to right.</summary>
    public enum NavigationBarButton
    {
        /// <summary>
        /// The values are places in the buttons array, and their order sets the slide direction. A
        /// sixth value would need a longer array.
        /// </summary>
        Map = 0,

        /// <summary>The puzzle packs stand here where there are no events.</summary>
        Events = 1,
        Social = 2,
        BookLibrary = 3,
        Shop = 4,
    }

    const float Room = 640,
        TabWidth = 112,
        SelectedShare = 1.5f;

    /// <summary>
    /// Indexed by NavigationBarButton. A tab that is left out keeps its null, so a place here is
    /// not the same as a place on the screen.
    /// </summary>
    readonly NavigationBarButtonController?[] buttons = new NavigationBarButtonController?[5];
    /// <summary>
    /// One is added before each tab except Map, so separator i lies between shown tabs i and i + 1,
    /// counted from 0.
    /// </summary>
    readonly List<Element> separators = [];
    Element? keepOnTransition;
    MenuTopController? menuTop;

    public required Element ButtonsContainer { get; init; }

    public required TooltipController ToolTip { get; init; }

    public required INavigationFeatures Features { get; init; }

    /// <summary>From this number of tabs on, the selected one is wider than the others.</summary>
    public int FlexibleLimit { get; init; } = 5;

    /// <summary>
    /// Starts as Map, the zero value, though no button is marked until SelectButton runs.
    /// </summary>
    public NavigationBarButton CurrentTab { get; private set; }

    /// <summary>By their place; null where a tab is not shown.</summary>
    public IReadOnlyList<NavigationBarButtonController?> NavigationBarButtonControllers => buttons;

    /// <param name="keepOnTransition">Stays visible while another screen loads.</param>
    public void Setup(Element? keepOnTransition, MenuTopController? menuTopController)
    {
        (this.keepOnTransition, menuTop) = (keepOnTransition, menuTopController);
        // This adds to the present height, and the tabs below are appended, so Setup is to run
        // once for each bar.
        Element.Height += SafeAreaUtility.UnsafeAreaBottom() / 2;
        // Events and packs share one slot, so at most one of the two is true, and events win.
        var (events, packs) = (Features.EventsTab, !Features.EventsTab && Features.Packs);
        // Must be known before the first Add, which hands both widths to each tab.
        var (width, collapsed) = Widths(CalculateButtonAmount(events || packs, Features.Library));

        Add(NavigationBarButton.Map, "home", "home", OnClickMap);
        if (events)
            Add(NavigationBarButton.Events, "events", "events", OnClickEvents);
        else if (packs)
            Add(NavigationBarButton.Events, "packs", "events", OnClickPacks)
                .SetupBlockedInformations(
                    Features.PacksOpenAtStop > 0,
                    Features.PacksOpenAtStop,
                    Localizable.GetTranslation("navigation_bar_tab_packs_blocked_tooltip")
                );
        Add(NavigationBarButton.Social, "social", "social", OnClickSocial);
        if (Features.Library)
        {
            // With 3 puzzles left the tab is locked and its bubble tells of 3; with 0 it is open.
            var left = Features.PuzzlesUntilLibrary;
            Add(NavigationBarButton.BookLibrary, "library", "library", OnClickLibrary)
                .SetupBlockedInformations(left > 0, left, Localizable.GetTranslation("unlock_tooltip", left));
        }
        Add(NavigationBarButton.Shop, "shop", "shop", OnClickShop);
        // Comes after the tabs are made and locked, because a blocked tab gets no badge.
        UpdateNotifications();

        NavigationBarButtonController Add(NavigationBarButton slot, string label, string icon, Action onClick)
        {
            // Map is the leftmost tab and has nothing before it to be parted from.
            if (slot != NavigationBarButton.Map)
                separators.Add(ButtonsContainer.Make(NavigationBarTemplates.Separator));
            var button = ButtonsContainer.Make(NavigationBarTemplates.Tab);
            button.Element.Name = slot.ToString();
            button.Setup(
                "map/tab-" + icon,
                Localizable.GetTranslation("navigation_bar_tab_" + label),
                width,
                collapsed,
                onClick,
                ToolTip
            );
            return buttons[(int)slot] = button;
        }
    }

    public void SelectButton(NavigationBarButton button)
    {
        // Only a selected tab is touched, since setting Selected starts an animation even when the
        // value stays the same.
        foreach (var other in buttons)
            if (other is { Selected: true })
                other.Selected = false;
        // Set before the check below, so that slides start from the right place even when this tab
        // is not shown.
        CurrentTab = button;
        // Events and library are not there for every player.
        if (buttons[(int)button] is not { } selected)
            return;
        selected.Selected = true;
        // Counts the shown tabs to the left, then hides the separators on both sides of the
        // selected one. With Map, Social and Shop shown, Social has 1 before it, so separators 0
        // and 1 vanish; Shop has 2 before it, so only separator 1 does.
        var place = buttons.Take((int)button).Count(static before => before is not null);
        for (var i = 0; i < separators.Count; i++)
            separators[i].Visible = i != place && i != place - 1;
    }

    /// <summary>Shows anew which tabs have news.</summary>
    public void UpdateNotifications()
    {
        // The slot's news comes from whichever feature fills it, events or packs.
        Tell(NavigationBarButton.Events, Features.EventsTab ? Features.EventsNews : Features.Packs && Features.PacksNews);
        Tell(NavigationBarButton.BookLibrary, Features.Library && Features.LibraryNews);

        void Tell(NavigationBarButton slot, bool news)
        {
            if (buttons[(int)slot] is { } button)
                button.ToggleNotification(news && !button.Blocked);
        }
    }

    /// <summary>How much of the screen's lower edge the bar takes.</summary>
    public float GetActualHeight() => Element.Height;

    public void Show() => Element.Active = true;

    public void Hide() => Element.Active = false;

    /// <summary>
    /// The GoTo methods load without asking whether the screen is already open; the click handlers
    /// ask first.
    /// </summary>
    public void GoToMap() => GoToScene(NavigationBarButton.Map, MapSceneData.Next());

    public void GoToEvents(EventsElements focusWhenOpen = EventsElements.UNKNOWN) =>
        GoToScene(NavigationBarButton.Events, new EventsSceneData(focusWhenOpen));

    public void GoToPacks() => GoToScene(NavigationBarButton.Events, new PuzzlePackCollectionSceneData());

    public void GoToSocial(bool socialTabSelected) =>
        GoToScene(NavigationBarButton.Social, new SocialSceneData(socialTabSelected));

    public void GoToLibrary(bool bookstoreSelected) =>
        GoToScene(NavigationBarButton.BookLibrary, new BookLibrarySceneData(bookstoreSelected));

    public void GoToShop() => GoToScene(NavigationBarButton.Shop, new ShopSceneData());

    /// <summary>
    /// Also true while there is no current screen, since null differs from every type.
    /// </summary>
    public static bool CanGoToScene(Type sceneDataType) => SceneController.Current?.DataType != sceneDataType;

    /// <summary>
    /// Map, Social and Shop are always there, so the result runs from 3 to 5.
    /// </summary>
    public static int CalculateButtonAmount(bool eventsOrPacks, bool library) => 3 + (eventsOrPacks ? 1 : 0) + (library ? 1 : 0);

    /// <summary>The screens slide as the tabs lie.</summary>
    public AnimationStyle BarTransitionAnimation(NavigationBarButton barToGo) =>
        CurrentTab < barToGo ? AnimationStyle.RIGHT_LEFT : AnimationStyle.LEFT_RIGHT;

    (float Selected, float Collapsed) Widths(int tabs)
    {
        // Three tabs share 528 and more share 640, unless the bar itself is narrower. With five
        // tabs in 640 an even share is 128; the selected tab gets 192 and the other four (640 -
        // 192) / 4 = 112 each.
        var room = Math.Min(tabs > 3 ? Room : Room - TabWidth, Element.Width);
        var width = room / tabs;
        if (tabs < FlexibleLimit)
            return (width, width);
        width *= SelectedShare;
        return (width, (room - width) / (tabs - 1));
    }

    void GoToScene(NavigationBarButton tab, GameManager.SceneData sceneData)
    {
        // Has to be read before SelectButton changes CurrentTab. Afterwards both sides of the
        // comparison would be equal and each slide would be LEFT_RIGHT.
        var style = BarTransitionAnimation(tab);
        // Going to a tab that is not shown leaves the marked tab and CurrentTab as they were.
        if (buttons[(int)tab] is not null)
            SelectButton(tab);
        menuTop?.ShowTitle(false, true);
        menuTop?.ShowBackButton(false, true);
        // Map is given only home beneath it; the other screens get home and then a map.
        GameManager.SceneData[] below =
            tab == NavigationBarButton.Map ? [new HomeSceneData()] : [new HomeSceneData(), MapSceneData.Next()];
        GameManager.Instance.LoadScene(sceneData, preStack: below, keepOnTransition: keepOnTransition, animationStyle: style);
    }

    void OnClickMap()
    {
        // A tap on the tab of the open screen ends here, so it is neither loaded again nor
        // counted.
        if (!CanGoToScene(typeof(MapSceneData)))
            return;
        AnalyticsService.BottomMenuMap();
        GoToMap();
    }

    void OnClickEvents()
    {
        if (!CanGoToScene(typeof(EventsSceneData)))
            return;
        AnalyticsService.BottomMenuEvents();
        GoToEvents();
    }

    void OnClickPacks()
    {
        if (!CanGoToScene(typeof(PuzzlePackCollectionSceneData)))
            return;
        AnalyticsService.BottomMenuPacks();
        GoToPacks();
    }

    void OnClickSocial()
    {
        if (!CanGoToScene(typeof(SocialSceneData)))
            return;
        AnalyticsService.BottomMenuSocial();
        GoToSocial(true);
    }

    void OnClickLibrary()
    {
        if (CanGoToScene(typeof(BookLibrarySceneData)))
            GoToLibrary(false);
    }

    void OnClickShop()
    {
        if (!CanGoToScene(typeof(ShopSceneData)))
            return;
        // Reported before GoToShop, while CurrentTab still names the tab the player comes from,
        // such as "social".
        AnalyticsService.BottomMenuShop(CurrentTab.ToString().ToLowerInvariant());
        GoToShop();
    }
}
