/*
 * Drives the GameManager through loads, exits, restarts and pauses on a TestShell, whose screens
 * note what happens to them. Each test gets its own shell, already on its first screen; tests that
 * compare notes call Settle and TakeTold first, to drop those of the start. Stack names the
 * screens that can be gone back to, top first, while Open names the current one, so the two can
 * differ. A load needs played time, so its outcome is checked after Settle, PlayUntil or Play.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.Controller.Loading;
using static Quorvel.Pelliwick.Tests.Shell.TestShell;
using Device = Quorvel.Pelliwick.Util.Device;

public sealed class SceneTests : IDisposable
{
    readonly TestShell shell = new();

    GameManager Game => shell.Game;

    public void Dispose() => shell.Dispose();

    [Fact]
    public void The_game_begins_with_its_first_screen_and_has_one_root()
    {
        // OnResume comes before Init, so a screen is told to resume before it has its data.
        Assert.Equal(["First resumes", "First init from the start"], TakeTold());
        Assert.Equal("First", Stack);

        // A second manager with another first screen must change nothing: the instance stays,
        // Install is not called again and the element of the copy is taken off the stage.
        shell.Player.Show(
            new Element("Game copy")
            {
                new GameManager { Services = shell, FirstScene = "Test/Second" },
            }
        );
        Assert.Same(Game, GameManager.Instance);
        Assert.Equal(("First", 1), (Open, shell.Installed));
        Assert.DoesNotContain(shell.Player.Stage.Root.Children, static child => child.Name == "Game copy");
    }

    [Fact]
    public void The_way_back_leads_through_the_screens_below()
    {
        shell.Settle();
        TakeTold();
        // The list runs from the bottom up: its last entry, Second, lies right beneath Third, and
        // the First with the word "below" lies on the First of the start.
        Game.LoadScene(new Third(), preStack: [new First { Word = "below" }, new Second()]);
        Assert.Equal("Third Second First First", Stack);
        shell.Settle();
        // The screens beneath are only data so far; they get their Init when the way back reaches
        // them.
        Assert.Equal(["First unloads", "Third init"], TakeTold());

        // ExitScene returns the data of the screen it goes back to. Its argument reaches that
        // screen through InitResult, after Init.
        Assert.IsType<Second>(Game.ExitScene("prize"));
        shell.Settle();
        Assert.Equal(["Third unloads", "Second init", "Second result prize"], TakeTold());
        Game.ExitScene();
        shell.Settle();
        Assert.Equal(["Second unloads", "First init below"], TakeTold());
        Assert.Equal("First First", Stack);
    }

    [Fact]
    public void One_change_of_screens_at_a_time()
    {
        Game.LoadScene(new Second());
        Game.LoadScene(new Third());
        Game.ClearStackAndLoadScene(new Third());
        // While Second is loading, further loads are dropped rather than queued, and an exit
        // returns null. The stack already holds Second, before its screen is there.
        Assert.Null(Game.ExitScene());
        Assert.Equal("Second First", Stack);
        // Once the screen is there, the next one need not wait until it can be seen.
        shell.Player.PlayUntil(static () => Open == "Second");
        Game.LoadScene(new Third());
        shell.Settle();
        Assert.Equal(("Third", "Third Second First"), (Open, Stack));
    }

    [Fact]
    public void What_cannot_be_left_or_opened_changes_nothing()
    {
        shell.Settle();
        // With one screen on the stack there is nothing to go back to. This gives null without a
        // report, as the list below holds just the two failed loads.
        Assert.Null(Game.ExitScene());
        Game.LoadScene(new Nowhere());
        Game.ClearStackAndLoadScene(new Nowhere());
        Assert.Equal(
            ["LoadScene failed: There is no scene named Test/Nowhere", "LoadScene failed: There is no scene named Test/Nowhere"],
            shell.Reports
        );
        // A failed load must leave SceneLoading false, or later loads would be dropped as in the
        // test above.
        Assert.Equal(("First", false), (Stack, Game.SceneLoading));

        // A screen that does not stand on the stack.
        Game.LoadScene(new Second(), skipStack: true);
        shell.Settle();
        // Second is open but the stack holds just First, so the exit is refused with a report.
        Assert.Null(Game.ExitScene());
        Assert.Contains("ExitScene failed: Trying to exit from Scene not on SceneStack", shell.Reports);
        Game.LoadScene(new Third());
        shell.Settle();
        // Third goes on top of First; Second, which was never on the stack, leaves no trace there.
        Assert.Equal(("Third", "Third First"), (Open, Stack));
    }

    [Fact]
    public void A_screen_can_lie_over_another_one()
    {
        shell.Settle();
        TakeTold();
        Game.LoadScene(new Second(), additive: true);
        shell.Player.Play(1);
        // First is told that it unloads although its canvas stays active beneath Second. The stack
        // does not change and no preloader comes up.
        Assert.Equal(["First unloads", "Second init"], TakeTold());
        Assert.Equal((2, "First"), (Game.Layers.Scene.Children.Count, Stack));
        Assert.True(shell.Player.Find("FirstCanvas").ActiveInTree && !PreloaderController.Instance.IsOpen());
    }

    [Fact]
    public void A_restart_drops_services_and_screens()
    {
        Game.LoadScene(new Second());
        shell.Settle();
        Game.Layers.Alerts.Add(new Element("Dialog"));
        Game.Restart();
        shell.Settle();
        Assert.Equal(("First", "First"), (Open, Stack));
        // The shell counts its installs, so "service 2" shows that the container was filled anew.
        // The word "again" below shows that the data came from Relaunch and not from the first
        // start.
        Assert.Equal("service 2", Game.GetService<string>());
        Assert.Empty(Game.Layers.Alerts.Children);
        Assert.Equal("First init again", TakeTold()[^1]);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1)]
    [InlineData(0.21)]
    [InlineData(0.24)]
    [InlineData(0.3)]
    [InlineData(0.4)]
    public void A_restart_at_any_moment_of_a_load_ends_in_the_first_screen(double seconds)
    {
        shell.Settle();
        Game.LoadScene(new Second());
        // The moments are spread over the load, whose screen needs 0.1 s after its Init to become
        // ready. With 0 the restart comes before any of the load was played.
        shell.Player.Play(seconds);
        Game.Restart();
        // This condition can hold before loading is over. Settle and one more second give
        // leftovers of the broken-off load time to show up as a second child or another open
        // screen.
        shell.Player.PlayUntil(static () => Open == "First" && Stack == "First");
        shell.Settle();
        shell.Player.Play(1);
        Assert.Equal(("First", "First"), (Open, Stack));
        Assert.Single(Game.Layers.Scene.Children);
        Assert.False(Game.SceneLoading);
    }

    [Theory]
    [InlineData(false, 640, 10)]
    [InlineData(true, 852, 20)]
    public void A_wide_tablet_takes_longer_to_drag(bool tablet, int width, float threshold)
    {
        // The shell has opened its first screen by now, so another load follows before the
        // threshold is read.
        Device.Setup(tablet, width, 1136);
        Game.LoadScene(new Second());
        shell.Settle();
        Assert.Equal(threshold, shell.Player.Stage.Pointers.DragThreshold);
    }

    [Fact]
    public void The_open_screen_hears_of_pauses_and_can_be_hidden_alive()
    {
        shell.Settle();
        TakeTold();
        shell.Player.Stage.SetPaused(true);
        shell.Player.Stage.SetPaused(false);
        Assert.Equal(["First pauses", "First resumes"], TakeTold());

        var scene = SceneController.Current!;
        // Hiding takes the screen away from touches, not out of the tree: the point lies on its
        // canvas, yet nothing is found there until ActivateScene.
        scene.DeactivateScene();
        Assert.Null(shell.Player.Stage.Pointers.Top(new(320, 500)));
        Assert.True(scene.SceneCanvas.ActiveInTree);
        scene.ActivateScene();
        Assert.Same(scene.SceneCanvas, shell.Player.Stage.Pointers.Top(new(320, 500)));
    }

    [Fact]
    public void Work_of_other_threads_is_done_before_the_back_key()
    {
        Game.LoadScene(new Second());
        shell.Settle();
        var stack = "";
        // Wait ensures that the work is handed over before the key is pressed. It sees Second
        // still on the stack, which the same press then leaves, so it must have run first.
        System.Threading.Tasks.Task.Run(() => ThreadManager.ScheduleTask("test", () => stack = Stack)).Wait();
        shell.Player.Press(Key.Back);
        Assert.Equal(("Second First", "First"), (stack, Stack));
    }

    [Fact]
    public void A_change_of_screens_leaves_nothing_behind()
    {
        void Travel()
        {
            Game.LoadScene(new Second());
            shell.Settle();
            Game.ExitScene();
            shell.Settle();
        }
        Travel();
        // Counted after one round trip, so that things made once and then kept do not look like a
        // leak. Five more trips must not add a single component.
        var before = Count();
        for (var i = 0; i < 5; i++)
            Travel();
        Assert.Equal(before, Count());

        int Count() => shell.Player.Stage.Root.GetBelow<Component>().Count();
    }

    /// <summary>
    /// TestShell adds no template of this name, so loading it fails with a report.
    /// </summary>
    sealed class Nowhere() : GameManager.SceneData("Test/Nowhere");
}
