/*
 * Runs the loading cover, the overlay and the input blockers inside a test game and checks their
 * timing by playing short stretches just before and just after an expected change. Most tests show
 * the shared PreloaderController, play, hide it, and watch the callbacks for covered and
 * uncovered. The constructor settles the shell, then ties the wall clock to the stage's time and
 * collects reports of slow loading. Since these are shared objects and static handlers, a test
 * begins with its own Show and does not rely on what another one left.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.Controller.Loading;
using static Quorvel.Pelliwick.Controller.Loading.PreloaderController;

public sealed class PreloaderTests : IDisposable
{
    readonly TestShell shell = new();
    readonly List<string> slow = [];
    readonly Player player;

    public PreloaderTests()
    {
        player = shell.Player;
        shell.Settle();
        // The clock on the wall goes with the game.
        var clock = new TestClock(() => player.Stage.Time.Real);
        // Wall time now moves only when the player plays, so delays measured by it do not depend
        // on how fast the test runs.
        DateTimeProvider.UtcNowHandler = () => clock.Now;
        LoadingTextController.SlowLoading = slow.Add;
    }

    static PreloaderController Cover => Instance;

    public void Dispose() => shell.Dispose();

    /// <summary>
    /// The default style takes its side from the mode: loading comes from the right, leaving from
    /// the left. A named style overrules the mode.
    /// </summary>
    [Theory]
    [InlineData(LoadMode.LOAD, AnimationStyle.DEFAULT, 1)]
    [InlineData(LoadMode.EXIT, AnimationStyle.DEFAULT, -1)]
    [InlineData(LoadMode.LOAD, AnimationStyle.LEFT_RIGHT, -1)]
    [InlineData(LoadMode.EXIT, AnimationStyle.RIGHT_LEFT, 1)]
    public void It_slides_over_the_old_screen(LoadMode mode, AnimationStyle style, int side)
    {
        var covered = false;
        Cover.Show(mode, () => covered = true, animationStyle: style);
        // The cover starts one whole screen width, 640, to the side, and is in place between 0.18
        // and 0.23 seconds later.
        Assert.Equal(640 * side, Cover.ScreenHolder.X);
        player.Play(0.18);
        Assert.False(covered);
        player.Play(0.05);
        Assert.True(covered);
        Assert.Equal(0, Cover.ScreenHolder.X);
    }

    [Fact]
    public void At_the_start_it_is_there_at_once()
    {
        var covered = false;
        Cover.Show(LoadMode.START, () => covered = true);
        // No time has been played, so the callback must have run inside Show.
        Assert.True(covered && Cover.SplashScreen.ActiveInTree);
        Cover.Show(LoadMode.RESTART, null);
        player.PlayUntil(static () => Pictures.AreReady);
        var uncovered = false;
        Cover.Hide(() => uncovered = true);
        Assert.True(uncovered && !Cover.IsOpen());
        uncovered = false;
        // The cover is closed already, yet the callback is still answered, so a caller that waits
        // for it can go on.
        Cover.Hide(() => uncovered = true);
        Assert.True(uncovered);
    }

    [Fact]
    public void It_waits_its_minimum_and_fades()
    {
        Cover.Show(LoadMode.LOAD, null, minimumDelay: 1.5f);
        player.Play(1);
        var uncovered = 0;
        Cover.Hide(() => uncovered++);
        Cover.Hide(() => uncovered++);
        // The minimum counts from Hide and not from Show: one second was already played, and after
        // 1.49 more, 2.49 in all, the cover is still opaque. It then fades and is gone by 1.74
        // seconds after Hide. Both calls of Hide get their answer.
        player.Play(1.49);
        Assert.Equal(1, Cover.CanvasGroup.Alpha);
        player.Play(0.1);
        Assert.InRange(Cover.CanvasGroup.Alpha, 0.3f, 0.7f);
        player.Play(0.15);
        Assert.Equal((2, false), (uncovered, Cover.IsOpen()));
    }

    [Fact]
    public void A_new_cover_outlives_the_end_of_the_old_one()
    {
        Cover.Show(LoadMode.NEXT_WORLD, null);
        player.Play(2);
        var told = false;
        Cover.Hide(() => told = true);
        player.Play(0.5);
        // Comes while the earlier Hide is still running. That ending has to be dropped together
        // with its callback, or it would close the new cover. The loading text, which may have
        // been on its way out, must be back at X 0 and fully opaque.
        Cover.Show(LoadMode.LOAD, null);
        player.Play(2);
        Assert.True(Cover.IsOpen() && !told);
        Assert.Equal((0, 1f), (Cover.LoadingTextController.LoadingText.Element.X, Cover.LoadingTextController.LoadingText.Alpha));
    }

    [Theory]
    [InlineData(LoadMode.NEXT_WORLD, 1)]
    [InlineData(LoadMode.PREV_WORLD, -1)]
    public void The_ship_flies_from_world_to_world(LoadMode mode, int way)
    {
        var (covered, uncovered) = (false, false);
        Cover.Show(mode, () => covered = true);
        // The ship starts behind and the background ahead: for the next world the ship waits on
        // the left and the background on the right.
        Assert.Equal(-way, MathF.Sign(Cover.Ship.X));
        Assert.Equal(way, MathF.Sign(Cover.MapTransitionScreenBackground.X));
        // Stars come from ahead, and the trail stays behind.
        Assert.Equal(
            (way, -way, -way),
            (
                MathF.Sign(Cover.ParticleStars.LocalPosition.X),
                MathF.Sign(Cover.ShipTrail.Force.X),
                MathF.Sign(Cover.ShipTrail.Velocity.X)
            )
        );
        player.Play(1.45);
        Assert.False(covered);
        player.Play(0.1);
        // The screen counts as covered when the ship reaches the middle, about 1.5 seconds after
        // Show.
        Assert.True(covered && Cover.Ship.X == 0);

        Cover.SetProgress(0.5f);
        player.Play(1);
        Cover.Hide(() => uncovered = true);
        // The bar fades first.
        player.Play(0.45);
        Assert.Equal(0, Cover.Ship.X);
        player.Play(0.5);
        // The ship leaves on the side opposite to where it came in, so it keeps flying the same
        // way.
        Assert.Equal(way, MathF.Sign(Cover.Ship.X));
        player.Play(0.6);
        Assert.True(uncovered && !Cover.IsOpen() && !Cover.ParticleStars.Active);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_screen_is_there_again_also_when_it_was_ready_too_early(bool animated)
    {
        var scene = GameManager.Instance.Layers.Scene;
        Cover.Show(LoadMode.NEXT_WORLD, null);
        player.Play(0.5);
        // Called after half a second, while the ship still needs about one more to cover the
        // screen. The scene must be visible again in either case. After 1.8 seconds the animated
        // cover is still leaving, and the other one is closed.
        Cover.Hide(null, animated);
        player.Play(1.8);
        Assert.Equal((true, animated), (scene.Visible, Cover.IsOpen()));
    }

    [Fact]
    public void The_menu_can_stay_in_sight()
    {
        var menu = new Element("Menu", Place.Top(0, 100)) { new Box { Fill = "#ffffff" } };
        SceneController.Current!.SceneCanvas.Add(menu);
        shell.Game.LoadScene(new TestShell.Second(), keepOnTransition: menu);
        player.Play(0.3);
        Assert.True(menu.ActiveInTree);
        // The strip is 100 high at the top of a 1136 screen, so its centre stays at 1136 - 50 =
        // 1086 while the cover is there. When the new scene has settled, the kept menu is
        // destroyed.
        Assert.Equal(1086, menu.WorldCentre.Y);
        shell.Settle();
        Assert.False(menu.Exists);
    }

    [Fact]
    public void Tips_follow_each_other()
    {
        var text = Cover.LoadingTextController.LoadingText;
        Cover.Show(LoadMode.LOAD, null);
        Assert.Equal(Localizable.GetTranslation("text_loading"), text.Text);
        var seen = new List<string>();
        for (var i = 0; i < 8; i++)
        {
            // One tip lasts about 2.5 seconds, so each round reads the next one.
            player.Play(2.5);
            seen.Add(text.Text);
        }
        // Both sides are sorted because the tips may come in a different order. What counts is
        // that the seven appear once before one returns, and that the eighth is the first again.
        Assert.Equal(
            Enumerable.Range(1, 7).Select(static i => Localizable.GetTranslation($"text_loading_variation_{i}")).Order(),
            seen.Take(7).Order()
        );
        Assert.Equal(seen[0], seen[7]);

        Cover.LoadingTextController.Init("", TextType.MULTIPLAYER_TIP, startWithFirst: true);
        player.Play(2.5 * 7);
        Assert.Contains(
            text.Text,
            Enumerable.Range(1, 7).Select(static i => Localizable.GetTranslation($"mp_tip_variation_{i}"))
        );
    }

    [Theory]
    [InlineData(2.5, "Map")]
    [InlineData(3.5, "Map", "Map")]
    [InlineData(3.5, "")]
    public void Slow_loads_are_reported(double seconds, string scene, params string[] reports)
    {
        Cover.Show(LoadMode.LOAD, null, sceneName: scene);
        // Hide comes a quarter second before the time under test, and the rest is played
        // afterwards. 2.5 seconds for "Map" give no report and 3.5 give one.
        player.Play(seconds - 0.25);
        Cover.Hide(null);
        player.Play(0.3);
        Assert.Equal(reports, slow);
    }

    [Fact]
    public void The_version_line_names_the_player_once_there_is_one()
    {
        var infos = Cover.LoadingInfosController;
        Cover.Show(LoadMode.LOAD, null);
        Assert.Equal("Ver." + DeviceInfo.Version, infos.Infos.Text);
        var id = Guid.NewGuid();
        // Set before the overlay is shown, as the line is expected to have the id right after
        // Show. The bottom strip of 40 is also set first, and the line's offset is then 140.
        LoadingInfosController.PlayerId = () => id;
        SafeAreaUtility.Setup(0, 40);
        OverlayController.Instance.Show();
        var line = OverlayController.Instance.LoadingInfosController;
        Assert.Equal($"Ver.{DeviceInfo.Version}\n<size=83%>{id}", line.Infos.Text);
        Assert.Equal(140, line.Element.OffsetMin.Y);
    }

    [Fact]
    public void One_call_ends_the_overlay()
    {
        var overlay = OverlayController.Instance;
        overlay.Show("a dialog");
        overlay.Show("a screen");
        // Shows are not counted: one Hide closes the overlay, although "a screen" had asked for it
        // too.
        overlay.Hide("a dialog");
        Assert.False(overlay.IsOpen());
        overlay.Show();
        overlay.HideDelayed(1);
        player.Play(0.9);
        Assert.True(overlay.IsOpen());
        player.Play(0.2);
        Assert.False(overlay.IsOpen());
    }

    [Fact]
    public void A_blocker_stays_until_the_last_one_lets_go()
    {
        var blocker = new InputBlockerController().On("Blocker", Place.Fill).Hidden();
        player.Show(blocker);
        // Each call gives its own token, and input stays blocked until both are handed back.
        // UnblockInput returns true only for the one that ends the blocking.
        var (first, second) = (blocker.BlockInput(), blocker.BlockInput());
        Assert.False(blocker.UnblockInput(first));
        Assert.True(blocker.IsInputBlocked);
        Assert.True(blocker.UnblockInput(second));
        Assert.False(blocker.IsInputBlocked);
        // A token works once. Handing it in again returns false, like a release while others still
        // hold, but this time it is also reported.
        Assert.False(blocker.UnblockInput(first));
        Assert.Contains($"UnregisteredInputUnblockDenied: Guid '{first}' was not found in InputsBlocked list", shell.Reports);
    }

    [Fact]
    public void A_tap_breaks_a_blocker_after_its_time()
    {
        var button = new Clickable();
        var blocker = new InteractableInputBlockerController { BtnUnblockInput = button }
            .On("Blocker", Place.Fill)
            .Hidden();
        blocker.Element.Add(button);
        player.Show(blocker);
        var taps = 0;
        var token = blocker.BlockInput(() => taps++, minSecondsForInteraction: 1);
        player.Play(0.5);
        // Half a second is less than the minimum of 1, so this tap does nothing. The one at 1.1
        // seconds runs the callback and ends the blocking.
        player.Tap(blocker);
        Assert.Equal((0, true), (taps, blocker.IsInputBlocked));
        player.Play(0.6);
        player.Tap(blocker);
        Assert.Equal((1, false), (taps, blocker.IsInputBlocked));
        // The tap has already used up the token, so its holder gets false when handing it in
        // later.
        Assert.False(blocker.UnblockInput(token));

        // The next one may begin while the tap is being answered.
        blocker.BlockInput(() => blocker.BlockInput(null));
        player.Tap(blocker);
        // The callback blocks again while the tap is being handled. If the tap cleared its blocks
        // only after calling back, it would take the new one away as well.
        Assert.True(blocker.IsInputBlocked);
    }
}
