/*
 * Checks the dialog for a missing connection, opened through the alert manager on the map. One
 * test matches the buttons and the back press with the callbacks passed in; the other follows how
 * a repeated error code brings out the contact button.
 */
namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;

public sealed class ErrorDialogTests : ScreenTests
{
    readonly List<string> told = [];

    public ErrorDialogTests() => Stage<MapSceneData>("Map");

    static AlertModalManager Dialogs => AlertModalManager.Instance;

    [Theory]
    [InlineData(false, true, "retry", "retry")]
    [InlineData(true, false, "ok", "ok")]
    [InlineData(true, true, "retry ok", "ok")]
    public void Without_a_connection_the_player_can_do_what_the_screen_offers(bool ok, bool retry, string buttons, string closed)
    {
        Open("Map");
        var count = buttons.Split(' ').Length;
        // Each button gets its own round, and one more round is closed with back. For "retry ok"
        // that is Button1, Button2, then back, which gives "retry ok ok": back counts as ok where
        // ok is offered.
        for (var i = 0; i <= count; i++)
        {
            Dialogs.ShowNoInternetModal(ok ? () => told.Add("ok") : null, retry ? () => told.Add("retry") : null, "7013");
            Player.Play(0.5);
            Assert.Equal(count, Dialogs.OpenedModals[^1].ButtonsContainer.Children.Count);
            if (i < count)
                Player.Tap($"Button{i + 1}");
            else
                GameManager.Instance.Back();
        }
        Assert.Equal($"{buttons} {closed}", string.Join(' ', told));
        Assert.False(Dialogs.HasOpenedModals());
    }

    [Fact]
    public void The_same_code_twice_in_a_row_lets_the_player_write_to_the_makers()
    {
        Open("Map");
        var offers = new List<bool>();
        foreach (
            var show in (Action[])
                [
                    NoInternet("7013"),
                    NoInternet("7013"),
                    NoInternet("7018"),
                    static () => Dialogs.ShowError(null, "7018"),
                    NoInternet("7049"),
                ]
        )
        {
            show();
            var dialog = Dialogs.OpenedModals.Single();
            offers.Add(dialog.BtnContact.Element.Active);
            dialog.Hide();
        }
        // A code is compared with the one shown just before it. The second 7013 and the second
        // 7018 offer contact, although the latter comes through `ShowError`, so both ways of
        // showing share that memory.
        Assert.Equal([false, true, false, true, false], offers);

        static Action NoInternet(string code) => () => Dialogs.ShowNoInternetModal(static () => { }, errorCode: code);
    }
}
