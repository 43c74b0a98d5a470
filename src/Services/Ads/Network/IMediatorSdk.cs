namespace Quorvel.Pelliwick.Util.Ad.Interface;

/// <summary>Who finds the advertisements, as far as it has to be set up.</summary>
public interface IMediatorSdk
{
    bool Initialized { get; }

    void Initialize(Action onComplete);
    void SetUserId(string id);

    /// <summary>Whether advertisements may be chosen by what is known of the player.</summary>
    void SetConsent(bool consent);

    void SetLog(bool enabled);
}
