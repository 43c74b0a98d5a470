/*
 * Describes a reminder by its texts and a delay in seconds, and builds its identifier from a
 * prefix and that delay. Timeout and the prefix are virtual, so a derived class changes the
 * identifier by overriding them.
 */
namespace Quorvel.Pelliwick.Domain;

public class LocalNotification : ILocalNotification
{
    public LocalNotification() { }

    public LocalNotification(string? title, string? body, string? action, int seconds) =>
        (Title, Body, Action, Seconds) = (title, body, action, seconds);

    public Guid Id { get; private set; } = Guid.NewGuid();
    public string? Title { get; protected set; } = "";
    public string? Body { get; protected set; } = "";
    public string? Action { get; private set; } = "";
    public int Seconds { get; private set; }

    public virtual int Timeout => Seconds;
    public virtual string NotificationIdPrefix => "zubo_time_bomb";
    /// <summary>
    /// A delay of 60 gives "zubo_time_bomb_60".
    /// </summary>
    public string NotificationId => $"{NotificationIdPrefix}_{Timeout}";
}
