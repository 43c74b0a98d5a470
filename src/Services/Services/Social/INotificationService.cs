namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>Reminders that appear while the game is closed, and messages that the server pushes.</summary>
public interface INotificationService
{
    void Initialize();
    void Register();

    /// <summary>Asks the server which reminders there are.</summary>
    void UpdateLocalNotifications();

    /// <summary>Plans the reminders, as the player leaves.</summary>
    void ScheduleAll();

    /// <summary>Plans reminders of the bookstore for the next mornings.</summary>
    void CreateNextLibraryNotifications();

    /// <summary>Words the reminders of the bookstore anew, or drops them.</summary>
    void UpdateLocalLibraryNotifications();

    void UnscheduleAll();
    void ApplicationDidBecomeActive();

    /// <summary>When the player last left, in UTC; the smallest date before the first time.</summary>
    DateTime GetLastScheduledNotifications();

    bool ShouldShowIosRequestPushNotificationModal();
    void RegisterFirebaseNotifications();
    bool IsRegistered();
    bool AlreadyTriedToRegisterPush();
    void DeleteLocalNotifications();
    void DeleteLocalLibraryNotifications();
}
