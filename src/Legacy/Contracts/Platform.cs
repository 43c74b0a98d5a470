/*
 * Wraps the services of the phone and its stores behind interfaces: analytics and links, local
 * notifications, attribution, the player account and store lookups. Results that take time come
 * back through callbacks, while notifications and links arrive at subscribed listeners. Both the
 * Firebase and the local manager deliver to the same kind of notification listener.
 */
namespace Quorvel.Service.Util.Interface;

using Quorvel.Service.Interface;

/// <summary>Events, crash reports, pushed messages and links of a backend for phones.</summary>
public interface IFirebaseManager
{
    /// <summary>
    /// Can be read without subscribing a listener for links.
    /// </summary>
    List<string> DeepLinksReceived { get; }
    void Initialize(Guid playerId);
    void Subscribe(INotificationReceivedListener listener);
    void Unsubscribe(INotificationReceivedListener listener);
    void EnableCrashlytics(Guid playerId);
    void TrackEvent(string name, Dictionary<string, string> parameters);
    void SubscribeToFirebaseCloudMessagingTopic(string topic);
    void UnsubscribeFromFirebaseCloudMessagingTopic(string topic);

    /// <param name="callback">Hears whether it went well, and the link.</param>
    void CreateDynamicLink(
        string shareUrl,
        string contentUrl,
        string inviteCode,
        string languageCode,
        Action<bool, string> callback
    );

    /// <summary>
    /// Shares its name with the overload for notifications, so an object that implements both
    /// listener interfaces must be cast, or the call is ambiguous.
    /// </summary>
    void Subscribe(IDeepLinkReceivedListener listener);
    void Unsubscribe(IDeepLinkReceivedListener listener);
}

public interface IDeepLinkReceivedListener
{
    void OnDeepLinkReceived(string url);
}

/// <summary>Notifications that this device shows by itself.</summary>
public interface INotificationManager
{
    string DefaultChannelIdValue { get; }
    string RewardChannelIdValue { get; }
    string HintChannelIdValue { get; }
    string DailyPuzzleIdValue { get; }
    void Initialize();
    /// <summary>
    /// The steps yield only waits and no answer; CheckNotificationEnabled is what tells whether
    /// notifications are enabled.
    /// </summary>
    IEnumerator<Wait> RequestAuthorization();
    /// <summary>
    /// The time is a span and not a point on the clock, and the caller picks the id, which
    /// CancelNotification needs later.
    /// </summary>
    bool ScheduleNotification(string title, string body, TimeSpan timeSpan, int id, string channelId, string data);
    void CancelNotification(int id);
    void Subscribe(INotificationReceivedListener listener);
    void Unsubscribe(INotificationReceivedListener listener);
    void OpenAppSettings();
    void TakeDown();
    bool CheckNotificationEnabled();
}

public interface INotificationReceivedListener
{
    void OnNotificationClicked(IReceivedNotification receivedNotification);
    void OnNotificationReceived(IReceivedNotification receivedNotification);
}

public interface IReceivedNotification
{
    string Id { get; }
    string Data { get; }
    /// <summary>
    /// Lets one listener that is subscribed to both managers tell a local notification from a
    /// pushed one.
    /// </summary>
    ReceivedNotificationOrigin Origin { get; }
}

public enum ReceivedNotificationOrigin
{
    Unknown,
    Local,
    Firebase,
}

/// <summary>Learns which advertisement brought the player.</summary>
public interface IAppsFlyerManager
{
    void InitAndStart(bool isDebug, string custumerId);
    void SendEvent(string eventName, Dictionary<string, string> eventValues);
}

/// <summary>An account for players that keeps the token of this game.</summary>
public interface IGooglePlayManager
{
    bool GooglePlayConnected { get; }
    void Initialize();
    /// <summary>
    /// The Guid is not nullable, so the result has to be checked before the id is used:
    /// NoPlayerToRetrieve, for instance, comes with a Guid as well.
    /// </summary>
    void Login(Action<GooglePlayLoginResult, Guid> onComplete);
    void SavePlayer(Guid token, Action<GooglePlayLoginResult, Guid> onComplete);
    void Logout();
}

public enum GooglePlayLoginResult
{
    Unknown,
    PlayerRetrieved,
    NoPlayerToRetrieve,
    PlayerSaved,
    NoPlayerToSave,
    Cancelled,
    Failed,
}

/// <summary>Asks a store about other games.</summary>
public interface IGameStoreFetcher
{
    void GetGameInfo(string gameId, string languageCode, Action<IGameStoreInfo, IServiceSupportCode> callback);
}

public interface IGameStoreInfo
{
    string Name { get; }
    bool Released { get; }
    bool StoreExists { get; }
}

public interface IGameInfoTranslations
{
    string GetGameName(string gamePackage, string languageCode);
}
