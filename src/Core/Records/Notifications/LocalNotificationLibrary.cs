/*
 * Turns a reminder with a fixed delay into one for a date, from which the delay is worked out at
 * each reading.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class LocalNotificationLibrary : LocalNotification, ILocalNotificationLibrary
{
    public LocalNotificationLibrary() { }

    public LocalNotificationLibrary(string title, string body, DateTime scheduledDate)
        : base(title, body, "", -1) => ScheduledDate = scheduledDate;

    /// <summary>By the device's clock.</summary>
    public DateTime ScheduledDate { get; private set; }

    /// <summary>
    /// The fraction is cut off, so 90.7 seconds ahead gives 90; a past date gives 0 or less.
    /// Clamping keeps the cast within int.
    /// </summary>
    public override int Timeout =>
        (int)Math.Clamp((ScheduledDate - DateTimeProvider.Now).TotalSeconds, int.MinValue, int.MaxValue);
    public override string NotificationIdPrefix => "zubo_time_bomb_lib";

    public void UpdateStrings(string title, string body) => (Title, Body) = (title, body);
}
