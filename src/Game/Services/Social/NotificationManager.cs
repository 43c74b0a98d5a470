namespace Quorvel.Pelliwick.Service;

using System;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>Nothing on a desktop shows notifications for a program that is closed, and an open game needs none.</summary>
public sealed class NotificationManager : INotificationManager
{
    public void Initialize() { }

    public void Subscribe(INotificationReceivedListener listener) { }

    public bool ScheduleNotification(string? title, string? body, TimeSpan timeSpan, string data) => timeSpan.TotalSeconds >= 1;

    public void UnscheduleAll() { }

    public bool CheckNotificationEnabled() => true;
}
