namespace Quorvel.Pelliwick.Domain.Interface;

using Quorvel.DataMapper.Interface;

/// <summary>A reminder that appears while the game is closed.</summary>
public interface ILocalNotification : IRoot
{
    string? Title { get; }
    string? Body { get; }
    string? Action { get; }
    int Seconds { get; }

    /// <summary>Seconds from now; below 1 there is nothing to plan.</summary>
    int Timeout { get; }

    string NotificationIdPrefix { get; }
    string NotificationId { get; }
}

/// <summary>A reminder of the book library, for a date.</summary>
public interface ILocalNotificationLibrary : ILocalNotification
{
    DateTime ScheduledDate { get; }
    void UpdateStrings(string title, string body);
}
