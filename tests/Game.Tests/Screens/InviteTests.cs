/*
 * Shows the dialogs that invite the player to a feature and checks their title, where their button
 * leads and what they report. Invite puts a dialog on the alert layer and has its two callbacks
 * write into heard, so that string records which were called, how often and in which order.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.Tests.Menus;
using static Quorvel.Pelliwick.Controller.PuzzlePack.ModalInviteToFeatureController;

public sealed class InviteTests : ScreenTests
{
    string heard = "";

    [Theory]
    [InlineData(ModalInviteType.EASIERMODE, "A little easier?")]
    [InlineData(ModalInviteType.HARDERMODE, "Up for a challenge?")]
    [InlineData(ModalInviteType.INFORMATIVE, "Your puzzles, your way")]
    public void An_invitation_leads_to_the_settings(ModalInviteType type, string title)
    {
        var dialog = Invite(type);
        Assert.Equal(title, dialog.TitleText.Text);
        Player.Tap("GotoBtn");
        Player.Play(2);
        Assert.Equal("shown closed ", heard);
        Assert.True(ModalMenuManager.Instance.Opened);
        // Keeps the names of the firebase events that begin with modal. All three kinds of
        // invitation must tell the same two, in this order.
        Assert.Equal(
            ["modal_hard_mode_appeared", "modal_hard_mode_appeared_clicked"],
            Events
                .Select(static told => told.Split(' '))
                .Where(static told => told is ["firebase", ['m', 'o', 'd', 'a', 'l', ..], ..])
                .Select(static told => told[1])
        );
    }

    [Fact]
    public void The_clue_scanner_is_opened_at_once()
    {
        Invite(ModalInviteType.CLUESCANNER);
        Player.Tap("GotoBtn");
        Player.PlayUntil(static () => GameManager.SceneStack.Peek().SceneName == "ClueScanner");
        Assert.False(SettingsMenuController.ShouldShowHardModeArrow);
    }

    [Fact]
    public void Back_closes_it_and_an_invitation_to_nothing_still_answers()
    {
        Invite(ModalInviteType.HARDERMODE);
        Player.Press(Key.Back);
        // The second press comes while the dialog is still closing, and closed must nevertheless
        // be heard just once.
        Player.Press(Key.Back);
        Assert.Equal("shown ", heard);
        Player.Play(0.6);
        Assert.Equal("shown closed ", heard);
        // There is nothing to show for this kind, yet both callbacks have to come, or the caller
        // would wait for ever.
        Invite(ModalInviteType.EASYPACKS);
        Assert.Equal("shown closed shown closed ", heard);
        Assert.Empty(Player.Stage.Root.GetBelow<ModalInviteToFeatureController>());
    }

    ModalInviteToFeatureController Invite(ModalInviteType type)
    {
        // An empty record means that no invitation has been shown yet, so Home is opened only for
        // the first one.
        if (heard == "")
            Open("Home");
        var dialog = Templates.Make(ModalInviteByModalType(type)).Get<ModalInviteToFeatureController>()!;
        GameManager.Instance.Layers.Alerts.Add(dialog);
        dialog.Show(type, () => heard += "shown ", () => heard += "closed ");
        Player.Play(0.6);
        return dialog;
    }
}
