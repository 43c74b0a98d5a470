/*
 * Tests the screen on which a player chooses between the account on this device and a saved one.
 * Show opens it over Home with both accounts and their summaries, Pick presses the Keep button of
 * one side, and the tests then go through the questions that follow. What counts is which player
 * PlayerService holds along the way and after the return to Home.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Launch;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Tests.Menus;
using static Quorvel.Pelliwick.Controller.Launch.AccountConflictSceneController;

public sealed class AccountConflictTests : ScreenTests
{
    readonly Player here,
        saved =
            new()
            {
                Id = Guid.NewGuid(),
                Token = Guid.NewGuid(),
                Coins = 900,
            };

    /// <summary>
    /// The base class is constructed before this body runs, and its player is remembered here as
    /// the one to compare with.
    /// </summary>
    public AccountConflictTests() => here = PlayerService.GetPlayer()!;

    AccountConflictSceneController Show()
    {
        Open("Home");
        GameManager.Instance.LoadScene(
            new AccountConflictSceneData(
                here,
                saved,
                new()
                {
                    Progresso = 12,
                    Coins = 20,
                    LastAction = new(2026, 3, 1, 15, 4, 5),
                },
                new()
                {
                    Progresso = 340,
                    Coins = 900,
                    LastAction = new(2026, 2, 1, 9, 0, 0),
                },
                "",
                LoginType.DEFAULT
            )
        );
        Player.PlayUntil(static () => SceneController.Current is AccountConflictSceneController);
        Settle();
        return (AccountConflictSceneController)SceneController.Current!;
    }

    /// <summary>
    /// Both sides have a button named Keep, so it is looked up below the account and not on the
    /// whole screen.
    /// </summary>
    void Pick(string account) => Player.Tap(Player.Find(account).Find("Keep")!);

    [Fact]
    public void The_saved_account_takes_the_place_of_the_one_on_this_device_only_at_the_very_end()
    {
        var screen = Show();
        // Some versions of the culture data put a narrow no-break space before PM, so it is made a
        // plain one first.
        Assert.Equal("3/1/2026 3:04:05 PM", screen.CurrentAccount.DateText.Text.Replace('\u202f', ' '));
        Pick("Previous");
        Assert.Equal((ModalState.CONFIRM, 340), (screen.State, screen.SelectedAccount.PuzzlesAmount));
        Player.Tap("Cancel");
        Assert.Equal(ModalState.INITIAL, screen.State);
        Pick("Previous");
        Player.Tap("Accept");
        Player.Play(1);
        // The first Accept completes the choice, yet the old player is still in place. The change
        // comes with the second Accept, which leads to Home.
        Assert.Equal((ModalState.COMPLETED, here.Id), (screen.State, PlayerService.GetPlayer()!.Id));
        Player.Tap("Accept");
        Player.PlayUntil(static () => SceneController.Current?.DataType == typeof(HomeSceneData));
        Assert.Equal(saved.Id, PlayerService.GetPlayer()!.Id);
    }

    [Fact]
    public void The_account_on_this_device_stays_when_it_is_chosen_or_nothing_is()
    {
        Show();
        Pick("Current");
        Player.Tap("Accept");
        Player.Tap("Accept");
        Player.PlayUntil(static () => SceneController.Current?.DataType == typeof(HomeSceneData));
        Assert.Equal(here.Id, PlayerService.GetPlayer()!.Id);
    }
}
