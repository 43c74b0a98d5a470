/*
 * Opens alert dialogs in a running test game and checks how they stack, hide one another and
 * close. The constructor lets the shell settle first, so that the dialogs open over a finished
 * screen. Dialogs go through the shared AlertModalManager, mostly by way of Ask, and their
 * callbacks write to told, whose order and length the tests compare. Half a second is played after
 * opening before the buttons are used.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.Controller.Modal;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;

public sealed class DialogTests : IDisposable
{
    readonly TestShell shell = new();
    readonly List<string> told = [];

    public DialogTests() => shell.Settle();

    static AlertModalManager Dialogs => AlertModalManager.Instance;

    Player Player => shell.Player;

    public void Dispose() => shell.Dispose();

    [Fact]
    public void One_dialog_is_seen_at_a_time_and_the_one_below_comes_back()
    {
        var below = Ask("below");
        var above = Ask("above");
        Player.Play(0.5);
        Assert.Equal((false, true), (below.Element.ActiveInTree, above.Element.ActiveInTree));

        // What opens when a dialog has gone lies over the one that came back.
        AlertModalController? next = null;
        above.AddDismissedAction(() => next = Ask("next"));
        // Both open dialogs have a "Button1", so the search starts from the upper one's element.
        Player.Tap(above.Element.Find("Button1")!);
        Assert.Equal(["above yes"], told);
        // The list runs from the bottom up: the dialog opened by the dismissed action comes last
        // and is the one in sight.
        Assert.Equal([below, next!], Dialogs.OpenedModals);
        Assert.Equal((false, true), (below.Element.ActiveInTree, next!.Element.ActiveInTree));

        // However a dialog goes, it leaves the stack.
        next.Destroy();
        Player.Play(0.5);
        Assert.True(below.Element.ActiveInTree);
        GameManager.Instance.Back();
        Assert.Equal("below closed", told[^1]);
        Assert.False(Dialogs.HasOpenedModals());
        // The back key was used up by the dialog, so the screen underneath has not gone back.
        Assert.Equal("First", TestShell.Open);
    }

    [Fact]
    public void The_back_key_closes_a_dialog_unless_only_its_buttons_may()
    {
        var dialog = Dialogs.BuildText("test", "Title", "Text", ModalSize.REGULAR, ModalBackground.TRANSLUCENT);
        // Buttons are named in the order they are added: this is "Button1" and the next one
        // "Button2". This one runs its action and leaves the dialog open; the other has no action,
        // yet still closes it.
        dialog.AddAction("Stay", DismissalButton, () => told.Add("stay"), closeAfterClick: false);
        dialog.AddAction("Go", DefaultButton, null);
        dialog.BlockCloseActions();
        Dialogs.Present(dialog);
        Player.Play(0.5);
        GameManager.Instance.Back();
        Player.Tap("Button1");
        Assert.Equal((true, "stay"), (dialog.Element.ActiveInTree, told.Single()));
        Player.Tap("Button2");
        Assert.False(Dialogs.HasOpenedModals());
    }

    [Fact]
    public void A_dialog_closes_only_once()
    {
        var dialog = Ask("question");
        // Hide is reached from the button, from this action while the dialog is already going, and
        // once more afterwards. Only the first may count, or "gone" would be told again. Hide also
        // leaves out the close callback from Ask, as "question closed" is missing from the list.
        dialog.AddDismissedAction(() =>
        {
            told.Add("gone");
            dialog.Hide();
        });
        dialog.AddAction("Leave", DefaultButton, dialog.Hide);
        Player.Play(0.5);
        Player.Tap("Button2");
        dialog.Hide();
        Assert.Equal(["gone"], told);
    }

    [Fact]
    public void A_held_button_hears_when_it_is_let_go_and_closes_nothing()
    {
        var held = new List<bool>();
        // With a hold callback given, the click callback must stay silent; it fails the test if it
        // runs. A tap gives true, then false, and does not close the dialog.
        var dialog = Dialogs.ShowText(
            "test",
            "Title",
            "Text",
            btn1Callback: static () => Assert.Fail("clicked"),
            btn1Text: "Hold",
            btn1HoldCallback: held.Add
        );
        Player.Play(0.5);
        Player.Tap("Button1");
        Assert.Equal([true, false], held);
        Assert.True(dialog.Element.ActiveInTree);
    }

    /// <summary>
    /// Pressing "Yes" tells only "yes", whereas the back key tells "closed".
    /// </summary>
    AlertModalController Ask(string name) =>
        Dialogs.ShowText(
            name,
            name,
            "Text",
            () => told.Add(name + " closed"),
            btn1Callback: () => told.Add(name + " yes"),
            btn1Text: "Yes"
        );
}
