/*
 * Keeps planned notifications in a list in the order of the calls instead of showing them, accepts
 * each one, and forgets them all when they are unscheduled.
 */
namespace Quorvel.Pelliwick.Tests;

using Quorvel.Pelliwick.Service.Interface;

/// <summary>Writes down what would appear, and after how many seconds.</summary>
sealed class NotificationList : INotificationManager
{
    public List<(string? Title, int Seconds)> Planned { get; } = [];

    public void Initialize() { }

    public void Subscribe(INotificationReceivedListener listener) { }

    public bool ScheduleNotification(string? title, string? body, TimeSpan timeSpan, string data)
    {
        // The cast drops fractions: 90.9 seconds are noted as 90.
        Planned.Add((title, (int)timeSpan.TotalSeconds));
        return true;
    }

    public void UnscheduleAll() => Planned.Clear();

    public bool CheckNotificationEnabled() => true;
}
