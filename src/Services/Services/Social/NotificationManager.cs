namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Logging;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>
/// Reminds the player of a game that is minimised: the name of its window becomes the reminder, and the system points to it.
/// Opening the window is the click on it. Nothing on a desktop reminds of a game that is closed.
/// </summary>
public sealed class NotificationManager : INotificationManager
{
    readonly List<INotificationReceivedListener> listeners = [];
    readonly List<Routine> planned = [];
    ReceivedNotification? shown;
    int lastId;

    public void Initialize() { }

    public void Subscribe(INotificationReceivedListener listener) => listeners.Add(listener);

    public bool ScheduleNotification(string? title, string? body, TimeSpan timeSpan, string data)
    {
        if (timeSpan.TotalSeconds < 1)
            return false;
        planned.Add(BaseService.Root.Host.Run(Remind(string.IsNullOrWhiteSpace(title) ? body ?? "" : title, timeSpan, data)));
        return true;
    }

    /// <summary>The player is back.</summary>
    public void UnscheduleAll()
    {
        foreach (var reminder in planned)
            reminder.Stop();
        planned.Clear();
        if (shown is not { } clicked)
            return;
        shown = null;
        Window.Current?.Call(null);
        foreach (var listener in listeners)
            listener.OnNotificationClicked(clicked, focus: true);
    }

    public bool CheckNotificationEnabled() => true;

    IEnumerator<Wait> Remind(string words, TimeSpan time, string data)
    {
        yield return Wait.RealSeconds(time.TotalSeconds);
        shown = new((++lastId).ToString(CultureInfo.InvariantCulture), data);
        this.I($"Received Notification ({shown.Id}) with the title: {words}");
        Window.Current?.Call(words);
        foreach (var listener in listeners)
            listener.OnNotificationReceived(shown);
    }

    sealed record ReceivedNotification(string Id, string Data) : IReceivedNotification;
}
