namespace Quorvel.Pelliwick.Controller;

using Quorvel.Pelliwick.Controller.Modal;

// How friends reach each other: they see that the player is there, ask him to play, and send him messages.
public sealed partial class GameManager
{
    Routine? ping;

    /// <summary>Lets friends see that the player is there, for as long as the game runs.</summary>
    /// <param name="fromBackground">Then it only goes on where it had begun.</param>
    public void StartPingRoutine(bool fromBackground = false)
    {
        if (ping is null && fromBackground)
            return;
        ping?.Stop();
        ping = Run(Ping());
    }

    public void SetupIot()
    {
        IotService.Restart();
        IotService.Instance.Setup(
            static invitation => SceneController.Current?.ShowMultiplayerInvitation(invitation),
            static notice => SceneController.Current?.ShowFriendIsOnline(notice)
        );
    }

    /// <summary>Asks about the message with whose link the game was opened, if there is one, before it goes on.</summary>
    public static void OfferSecretMessage(Action goOn)
    {
        var puzzle = SecretMessageService.CheckReceivedSecretMessagePuzzle();
        if (puzzle == "")
            goOn();
        else
            AlertModalManager.Instance.ShowModalSecretMessageReceived(puzzle, goOn);
    }

    public static void SecretMessageStartListening() =>
        SecretMessageService.StartListening(static () =>
        {
            if (!FaqPageController.IsFaqOpen)
                OfferSecretMessage(static () => { });
        });

    static IEnumerator<Wait> Ping()
    {
        yield return Wait.Frame;
        var pause = PlayerProfileService.GetPlayerProfileConfig().SecondsToPing;
        while (pause > 0)
        {
            PlayerProfileService.Ping();
            yield return Wait.RealSeconds(pause);
        }
    }
}
