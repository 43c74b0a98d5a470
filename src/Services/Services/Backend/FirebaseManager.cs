/*
 * Stands between the game and the backend and serves analytics, remote values and messages through
 * one shared preparation. Initialize starts it at most once at a time and collects the callbacks
 * of everybody who asks meanwhile. Events logged before it succeeds are held back and sent first,
 * before the callbacks run.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>The only way to the mobile backend. It gets that ready once, and keeps the first events until it is.</summary>
public sealed class FirebaseManager(IMobileBackend backend) : IEventSink, IRemoteConfig, IPushMessages
{
    const int MostDelayedEvents = 30;

    readonly List<(string Name, Dictionary<string, string> Parameters)> delayedEvents = [];
    readonly List<Action<bool>> waiting = [];

    public bool Initialized { get; private set; }

    public bool Initializing { get; private set; }

    /// <summary>After a failure the next call tries again.</summary>
    public void Initialize(Action<bool>? onComplete)
    {
        if (Initialized)
        {
            onComplete?.Invoke(true);
            return;
        }
        // Added before the check for a running preparation, so that who asks in the middle of one
        // is answered with the rest.
        if (onComplete is not null)
            waiting.Add(onComplete);
        if (Initializing)
            return;
        Initializing = true;
        backend.Prepare(ready =>
        {
            (Initialized, Initializing) = (ready, false);
            if (ready)
                SendEventsAfterInitialized();
            else
                CrashReports.Breadcrumb("[FirebaseManager] The backend cannot be used.");
            // Copied and cleared before anybody is told, because a callback may call Initialize
            // again and add to the list.
            Action<bool>[] told = [.. waiting];
            waiting.Clear();
            foreach (var tell in told)
                tell(ready);
        });
    }

    void IEventSink.Initialize(Guid? playerId) => Initialize(null);

    public void LogEvent(string name, Dictionary<string, string> parameters)
    {
        // Keeps the first 30 events and drops the 31st and later ones. A failed preparation leaves
        // them here for the next try.
        if (Initialized)
            backend.LogEvent(name, parameters);
        else if (delayedEvents.Count < MostDelayedEvents)
            delayedEvents.Add((name, parameters));
    }

    public void FetchRemoteConfigs(Action onComplete) => backend.FetchValues(onComplete);

    public void ActivateFetched(Action onComplete) => backend.ActivateValues(onComplete);

    public bool GetRemoteConfigBoolean(string key) => backend.GetBoolean(key) ?? false;

    public void Register(Action<string> onTokenReceived, Action<IReadOnlyDictionary<string, string>?> onMessageReceived) =>
        Initialize(ready =>
        {
            // When the preparation fails the listeners are not registered; a new call is needed.
            if (ready)
                backend.ListenToMessages(onTokenReceived, onMessageReceived);
        });

    void SendEventsAfterInitialized()
    {
        foreach (var (name, parameters) in delayedEvents)
            backend.LogEvent(name, parameters);
        delayedEvents.Clear();
    }
}
