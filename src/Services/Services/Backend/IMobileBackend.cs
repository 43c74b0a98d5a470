namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>
/// A backend for mobile applications: analytics, values set from afar, messages. Every question is answered, in a later frame.
/// </summary>
public interface IMobileBackend
{
    /// <summary>Tells whether it can be used; nothing else is asked of it before.</summary>
    void Prepare(Action<bool> onReady);

    void LogEvent(string name, IReadOnlyDictionary<string, string> parameters);

    /// <summary>Also calls back when it could not reach anybody.</summary>
    void FetchValues(Action onEnd);

    /// <summary>Lets what was fetched count.</summary>
    void ActivateValues(Action onEnd);

    /// <summary>Null when nobody has set it.</summary>
    bool? GetBoolean(string key);

    void ListenToMessages(Action<string> onTokenReceived, Action<IReadOnlyDictionary<string, string>?> onMessageReceived);
}
