/*
 * Checks the top menu, the social tabs and the nag bubbles, by their measures as well as by what a
 * tap sets off. Every test shows the same page, which brings its own sound manager, and adds its
 * parts to it. The tests for fades and slides look in the middle of a movement too, because
 * touches and callbacks must be right before it ends. World heights count from the bottom, so a
 * place at the top is written as 1136 less something.
 */
namespace Quorvel.Pelliwick.Tests.Vfx;

using System.Numerics;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;
using Quorvel.Pelliwick.View;

public sealed class MenuTests : IDisposable
{
    readonly Element page = new("Page", Place.Fill)
    {
        new SoundManager().Do(static sounds => sounds.Init(sounds: true, music: false)),
    };
    /// <summary>
    /// Not readonly, because the device test replaces it with a player of another width; Dispose
    /// then ends whichever one is current.
    /// </summary>
    Player player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(false, 640, 72)]
    [InlineData(true, 852, 88)]
    public void The_top_menu_fits_the_device_and_leaves_the_notch_free(bool tablet, int width, float height)
    {
        // The old player goes before the new one starts, and the static device and safe area
        // settings are made before the menu is built and set up.
        player.Dispose();
        player = new(width);
        Device.Setup(tablet, width, 1136);
        SafeAreaUtility.Setup(40, 0);
        player.Show(page);
        var menu = Menu(out _);
        menu.Setup();
        // The safe area given above adds 30 to the menu, and the content is centred in what lies
        // below that. On the phone this gives a height of 72 + 30 = 102 and a centre at 1136 - 30
        // - 36 = 1070.
        Assert.Equal(height + 30, menu.Rect.Height);
        Assert.Equal(1136 - 30 - height / 2, menu.Content.WorldCentre.Y);
        Assert.Equal(tablet ? 0.8f * width : 0, menu.RedRect.Width, 0.01);
        // Nothing lies over another part.
        Assert.True(
            Right(menu.BackButton) <= Left(menu.TitleText)
                && Right(menu.TitleText) <= Left(menu.CoinsRect)
                && Right(menu.CoinsRect) <= Left(menu.SettingsButton)
        );
    }

    [Fact]
    public void The_way_back_cannot_be_taken_while_it_fades_and_free_coins_are_praised_after_a_while()
    {
        player.Show(page);
        var menu = Menu(out var effects);
        var taps = 0;
        menu.BackButton.OnClickCallback = () => taps++;
        effects.ShowBackButton(show: false, animated: true);
        player.Tap(menu.BackButton);
        // Touches are cut off at the start of the fade, not at its end: the button is still
        // clearly visible when the tap is refused.
        Assert.Equal(0, taps);
        Assert.InRange(effects.BackButtonCanvasGroup.Alpha, 0.3f, 0.95f);
        effects.ShowBackButton(show: true, animated: false);
        player.Tap(menu.BackButton);
        Assert.Equal(1, taps);

        effects.AnimateFree();
        player.Play(2);
        // Starts the wait anew. At 2.4 seconds after this call, 4.4 after the first, the badge is
        // still at zero, so the first call no longer counts; 0.7 seconds later it has its full
        // size.
        effects.AnimateFree();
        player.Play(2.4);
        Assert.Equal(Vector2.Zero, effects.Badge.Scale);
        player.Play(0.7);
        Assert.Equal(Vector2.One, effects.Badge.Scale);
    }

    [Fact]
    public void Tabs_change_with_a_tick_and_one_list_answers()
    {
        player.Show(page);
        var (top, bar, fade) = (
            new Element("Top", Place.Top(0, 72)),
            new Element("Bar", Place.Bottom(0, 120.7f)),
            new Element("Fade", Place.Top(0, 20))
        );
        var (play, friends) = (new Group().On("Play", Place.Fill), new Group().On("Friends", Place.Fill));
        var (playList, friendsList) = (new ColumnLayout(), new ColumnLayout());
        play.Element.Add(playList);
        friends.Element.Add(friendsList);
        var tabs = MenuTemplates.SocialTabs(Place.Top(0, 68), out var playTab, out var friendsTab);
        var scene = new SocialSceneVfx
        {
            SocialContainer = play,
            FriendsContainer = friends,
            SocialContent = playList,
            FriendsContent = friendsList,
            SocialTab = playTab,
            FriendsTab = friendsTab,
            TabsRect = tabs,
            MenuTopRect = top,
            NavBarRect = bar,
            TabsFadeRect = fade,
            ContentContainer = new("Content"),
            InternetErrorContainer = new("Error"),
        };
        page.Add([top, bar, play, friends, tabs, fade, scene.On("Scene")]);
        scene.Setup(isSocialContent: false);
        Assert.Equal((0f, 1f, 120f), (play.Alpha, friends.Alpha, playList.Padding.Bottom));
        // The tabs begin 95 below the top and are 68 high, so the lists get 1136 - 163 = 973. They
        // reach down to the bottom, which puts their centre at half of that.
        Assert.Equal((1136f - 163, 973f / 2, -95f), (friends.Element.Height, friends.Element.WorldCentre.Y, tabs.Y));
        player.Tap("FriendsTab");
        // A tap on the tab that is already open does nothing and stays silent.
        Assert.Empty(player.Stage.Sound.Played);
        player.Tap("SocialTab");
        Assert.Equal(["tab_tick"], player.Stage.Sound.Played);
        // Touches and the look of the tabs change with the tap itself, while the lists take up to
        // 0.35 seconds to fade across.
        Assert.Equal(
            (true, false, 1f, 0.4f),
            (play.CatchesTouches, friends.CatchesTouches, playTab.CanvasGroup.Alpha, friendsTab.CanvasGroup.Alpha)
        );
        player.Play(0.35);
        Assert.Equal((1f, 0f), (play.Alpha, friends.Alpha));
        scene.HideTab();
        // Without tabs the list takes the whole height, and its upper padding of 72 keeps the
        // first entry clear of the top menu.
        Assert.Equal((1136f, 72f, false), (play.Element.Height, playList.Padding.Top, tabs.Active));
    }

    [Fact]
    public void A_bubble_turns_back_on_its_way()
    {
        player.Show(page);
        var (shown, hidden, answered) = (0, 0, 0);
        var right = NagTemplates.Bubble("Right", Place.Corner(1, 0.5f, 0, 0), isLeft: false, "coin", "Hello", out _);
        var left = NagTemplates.LivelyBubble(
            "Left",
            Place.Corner(0, 0.5f, 0, 0),
            isLeft: true,
            ChestFigure.Data,
            "07_chest_float_idle",
            "06_jump_chest_completed",
            "Hello",
            out _
        );
        page.Add([right, left]);
        right.Prepare();
        left.Prepare();
        // Both wait 112 outside their resting place, each on its own side, and the lively one's
        // figure stands still until then.
        Assert.Equal((112f, -112f, 0f), (right.NagRect.X, left.NagRect.X, left.Skeleton.TimeScale));
        right.Show(() => shown++);
        left.Show(() => shown++);
        player.Play(0.1);
        var halfway = right.NagRect.X;
        right.Hide(() => hidden++);
        player.Step();
        // One step after the change of mind the bubble is on its way out from where it was,
        // neither further in nor already at 112.
        Assert.InRange(right.NagRect.X, halfway, 100);
        player.Play(0.8);
        // The one call to shown is the left bubble's: hiding the right one halfway drops its
        // callback for good.
        Assert.Equal((1, 1, 112f, 0f), (shown, hidden, right.NagRect.X, left.NagRect.X));
        // Different amounts tell the two apart: a total of 1 means that only the visible bubble
        // answered and the hidden one stayed silent.
        right.Action(() => answered += 10);
        left.Action(() => answered++);
        player.Play(2);
        Assert.Equal(1, answered);
    }

    /// <summary>
    /// Uses the plain width, so it holds only for elements that are not scaled.
    /// </summary>
    static float Left(Element element) => element.WorldCentre.X - element.Width / 2;

    static float Right(Element element) => element.WorldCentre.X + element.Width / 2;

    MenuTopView Menu(out MenuTopVfx effects)
    {
        var menu = MenuTemplates.TopMenu(static place => new("Profile", place), out effects, out _);
        page.Add(menu);
        return menu;
    }
}
