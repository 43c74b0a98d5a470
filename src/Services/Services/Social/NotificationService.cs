namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Service.Util.Interface;
using Quorvel.Pelliwick.Service.Util.Interface.Api;
using Quorvel.Service.Interface;
using IServiceProvider = Quorvel.Pelliwick.Service.Interface.IServiceProvider;
using LocalNotification = Quorvel.Pelliwick.Domain.LocalNotification;

/// <summary>Reminders are planned when the player leaves, and dropped when the player is back.</summary>
public sealed class NotificationService(
    IApiCaller apiCaller,
    ISessionFactory sessionFactory,
    IRepositoryFactory repositoryFactory,
    IServiceProvider serviceProvider,
    IUserDefaults userDefaults,
    INotificationManager notificationManager
) : INotificationService, IService, INotificationReceivedListener
{
    const string LastScheduled = "3942D27C-AF3F-4019-8F60-BAB7C71FAA4B";
    const string BookstoreTitle = "bookstore_notification_title",
        BookstoreBody = "bookstore_notification_body";
    const int BookstoreMornings = 3,
        MorningHour = 8;

    static readonly Kept<IPushMessages?> push = new();

    /// <summary>Null where nobody sends any.</summary>
    public static ref IPushMessages? Push => ref push.Value;

    /// <summary>The player was sent to the system's settings, and may have allowed notifications there.</summary>
    public bool WentToSettings { get; set; }

    public void Initialize()
    {
        notificationManager.Subscribe(this);
        notificationManager.Initialize();
        Register();
    }

    public void Register() =>
        Push?.Register(
            token =>
            {
                PlayerService.UpdateFirebasePushId(token);
                serviceProvider.GetService<IAnalyticsService>().AppsFlyerUpdateServerUninstallToken(token);
            },
            message =>
            {
                if (
                    message?.GetValueOrDefault("pushType") is { } type
                    && type.Equals("MultiplayerInviteVersus", StringComparison.OrdinalIgnoreCase)
                )
                    serviceProvider.GetService<IAnalyticsService>().MultiplayerPushOpened();
            }
        );

    public void RegisterFirebaseNotifications() => Register();

    public void UpdateLocalNotifications()
    {
        if (PlayerService.GetPlayer() is not { } player)
            return;
        apiCaller.CallSemToken<ApiResponse2<Model.LocalNotification>>(
            ApiEndpoint.LocalNotificationList,
            new HttpDataForm().AddField("token", player.Token),
            (answer, _) =>
            {
                if (!answer.Fail())
                    ServiceResponseHelper.TryTake(nameof(NotificationService), () =>
                        sessionFactory
                            .Create()
                            .ReplaceAll(
                                answer.Records!.ConvertAll(static one => new LocalNotification(
                                    one.Title,
                                    one.Body,
                                    one.Action,
                                    one.Seconds
                                ))
                            )
                    );
            }
        );
    }

    public void ScheduleAll()
    {
        Schedule(NextBookstoreReminders());
        var languages = serviceProvider.GetService<ILanguageService>();

        // Who has finished the last world has nothing to come back for.
        if (PlayerService.CarregarProgressoLocal(languages.GetPlayerLanguage().Id).Mundo > languages.GetNumberOfWorlds())
            return;
        Schedule(Stored<ILocalNotificationRepository>().FindAll());
        userDefaults.Save(LastScheduled, DateTimeProvider.UtcNow);
    }

    public void CreateNextLibraryNotifications()
    {
        var session = sessionFactory.Create();
        foreach (var reminder in BookstoreReminders())
            if (reminder.ScheduledDate.Date <= DateTimeProvider.Today || reminder.ScheduledDate > LastMorning)
                session.Remove(reminder);
        var planned = NextBookstoreReminders();
        if (planned.Count >= BookstoreMornings)
            return;
        for (var days = 1; days <= BookstoreMornings; days++)
        {
            var morning = DateTimeProvider.Today.AddDays(days).AddHours(MorningHour);
            if (planned.Exists(reminder => reminder.ScheduledDate.Date == morning.Date))
                continue;
            session.Save(
                new LocalNotificationLibrary(
                    ServerStringService.GetString(BookstoreTitle),
                    ServerStringService.GetString(BookstoreBody),
                    morning
                )
            );
        }
    }

    public void UpdateLocalLibraryNotifications()
    {
        if (!serviceProvider.GetService<ILibraryService>().CanUseFeature())
        {
            DeleteLocalLibraryNotifications();
            return;
        }
        foreach (var reminder in BookstoreReminders())
        {
            reminder.UpdateStrings(ServerStringService.GetString(BookstoreTitle), ServerStringService.GetString(BookstoreBody));
            sessionFactory.Create().Save(reminder);
        }
    }

    public void UnscheduleAll() => notificationManager.UnscheduleAll();

    public void ApplicationDidBecomeActive()
    {
        if (WentToSettings && IsRegistered())
            Register();
        WentToSettings = false;
    }

    public DateTime GetLastScheduledNotifications() => userDefaults.GetDateTime(LastScheduled);

    public bool ShouldShowIosRequestPushNotificationModal() => false;

    public bool IsRegistered() => notificationManager.CheckNotificationEnabled();

    public bool AlreadyTriedToRegisterPush() => false;

    public void DeleteLocalNotifications() => sessionFactory.Create().DeleteAll<LocalNotification>();

    public void DeleteLocalLibraryNotifications() => sessionFactory.Create().DeleteAll<LocalNotificationLibrary>();

    public void OnNotificationClicked(IReceivedNotification receivedNotification, bool focus)
    {
        if (!string.IsNullOrWhiteSpace(receivedNotification.Data))
            serviceProvider.GetService<IAnalyticsService>().GeneralPush(receivedNotification.Data);
    }

    public void OnNotificationReceived(IReceivedNotification receivedNotification) { }

    void Schedule(IEnumerable<ILocalNotification> reminders)
    {
        foreach (var reminder in reminders)
            if (reminder.Timeout >= 1)
                notificationManager.ScheduleNotification(
                    reminder.Title,
                    reminder.Body,
                    TimeSpan.FromSeconds(reminder.Timeout),
                    reminder.NotificationId
                );
    }

    /// <summary>What is planned for later was planned by a clock that was wrong.</summary>
    static DateTime LastMorning => DateTimeProvider.Today.AddDays(BookstoreMornings).AddHours(MorningHour);

    List<ILocalNotificationLibrary> NextBookstoreReminders() =>
        BookstoreReminders().FindAll(static reminder => reminder.ScheduledDate > DateTimeProvider.Now);

    List<ILocalNotificationLibrary> BookstoreReminders() => [.. Stored<ILocalNotificationLibraryRepository>().FindAll()];

    T Stored<T>()
        where T : IDomainRepository => repositoryFactory.Create<T>(sessionFactory.Create());
}
