namespace Quorvel.Pelliwick.Controller;

using System.Collections.Generic;
using Quorvel.Engine;
using Quorvel.Pelliwick.Service;

// What the player's friends notice: that he is there, and that they can ask him to play.
public sealed partial class GameManager
{
    Routine? ping;

    /// <summary>Lets friends see that the player is there, for as long as the game runs.</summary>
    /// <param name="fromBackground">Then it only goes on where it had begun.</param>
    public void StartPingRoutine(bool fromBackground = false)
    {
        if (ping is null && fromBackground) return;
        ping?.Stop();
        ping = Run(Ping());
    }

    public void SetupIot()
    {
        IotService.Restart();
        IotService.Instance.Setup(static invitation => SceneController.Current?.ShowMultiplayerInvitation(invitation), static notice => SceneController.Current?.ShowFriendIsOnline(notice));
    }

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
