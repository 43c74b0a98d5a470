/*
 * Checks who gets the Back key when several things are open. Open shows a Panel that writes its
 * name into the shared list told, so the list gives the order in which presses were taken. The
 * constructor loads a second scene over the first, and a press that no panel takes closes that
 * scene, which shows in TestShell.Stack.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.Controller.Loading;

public sealed class BackTests : IDisposable
{
    sealed class Panel(string name, ContextPriority priority, List<string> told) : BackableBehaviour
    {
        public override ContextPriority Priority => priority;

        public override void OnBack()
        {
            // Noted before the base class acts, so a press counts even if the panel goes away
            // through it.
            told.Add(name);
            base.OnBack();
        }
    }

    readonly TestShell shell = new();
    readonly List<string> told = [];

    public BackTests()
    {
        shell.Game.LoadScene(new TestShell.Second());
        shell.Settle();
    }

    public void Dispose() => shell.Dispose();

    [Fact]
    public void The_key_walks_from_dialog_to_panel_to_screen()
    {
        Open("panel", ContextPriority.INTERNAL);
        Open("dialog", ContextPriority.MODAL);
        Open("upper dialog", ContextPriority.MODAL);
        // Dialogs come before the panel whatever the order of opening, and of two dialogs the
        // later one goes first.
        for (var i = 0; i < 3; i++)
            shell.Player.Press(Key.Back);
        Assert.Equal(["upper dialog", "dialog", "panel"], told);
        Assert.Equal("Second First", TestShell.Stack);
        shell.Player.Press(Key.Back);
        Assert.Equal("First", TestShell.Stack);
    }

    [Fact]
    public void What_is_gone_or_switched_off_does_not_take_the_key()
    {
        // Open has shown it once already, so the next line makes it twice.
        var twice = Open("twice", ContextPriority.MODAL);
        twice.Show();
        Open("destroyed", ContextPriority.MODAL).Destroy();
        Open("off", ContextPriority.MODAL).Element.Active = false;
        // It stands there twice, and each press takes away one.
        for (var i = 0; i < 2; i++)
            shell.Player.Press(Key.Back);
        Assert.Equal(["twice", "twice"], told);
        shell.Player.Press(Key.Back);
        Assert.Equal("First", TestShell.Stack);
    }

    [Fact]
    public void It_closes_the_window_that_shares_before_what_lies_behind()
    {
        bool? shared = null;
        Open("dialog", ContextPriority.MODAL);
        var window = new ShareWindow("subject", "text", "title", "copy", "mail", "copied");
        window.Closed += handedOn => shared = handedOn;
        ((IApplicationRoot)GameManager.Instance).Show(window);
        shell.Player.Press(Key.Back);
        // Back closes the window as not shared, and the dialog behind has not heard of that press.
        Assert.Equal((false, 0), (shared, told.Count));
        shell.Player.Press(Key.Back);
        Assert.Equal(["dialog"], told);
    }

    [Fact]
    public void Covers_swallow_the_key()
    {
        // The dialog is ready to take the key the whole time, so an empty list means that the
        // covers held it back.
        Open("dialog", ContextPriority.MODAL);
        OverlayController.Instance.Show();
        shell.Player.Press(Key.Back);
        OverlayController.Instance.Hide();
        PreloaderController.Instance.Show(PreloaderController.LoadMode.NEXT_WORLD, null);
        shell.Player.Press(Key.Back);
        Assert.Empty(told);
        // Without animation the cover is gone at once, and the very next press can reach the
        // dialog.
        PreloaderController.Instance.Hide(null, animated: false);
        shell.Player.Press(Key.Back);
        Assert.Equal(["dialog"], told);
    }

    /// <summary>
    /// The element joins the menu layer before it is shown.
    /// </summary>
    Panel Open(string name, ContextPriority priority)
    {
        var panel = new Panel(name, priority, told).On(name);
        shell.Game.Layers.Menus.Add(panel.Element);
        panel.Show();
        return panel;
    }
}
