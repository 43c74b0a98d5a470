namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>
/// Values that the mobile backend sets; what was fetched counts once it is activated. Callbacks come on the main thread.
/// </summary>
public interface IRemoteConfig
{
    void FetchRemoteConfigs(Action onComplete);
    void ActivateFetched(Action onComplete);
    bool GetRemoteConfigBoolean(string key);
}
