namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>The system's notifications.</summary>
public interface INotificationManager
{
    void Initialize();
    void Subscribe(INotificationReceivedListener listener);

    /// <summary>Refuses times of less than a second.</summary>
    /// <param name="data">Comes back when the player answers the notification.</param>
    bool ScheduleNotification(string? title, string? body, TimeSpan timeSpan, string data);

    void UnscheduleAll();

    /// <summary>Whether the player lets the game show any.</summary>
    bool CheckNotificationEnabled();
}

public interface INotificationReceivedListener
{
    /// <param name="focus">The game was running; otherwise the notification has opened it.</param>
    void OnNotificationClicked(IReceivedNotification receivedNotification, bool focus);

    void OnNotificationReceived(IReceivedNotification receivedNotification);
}

public interface IReceivedNotification
{
    string Id { get; }
    string Data { get; }
}
