namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>A social network, as far as the game needs it. Every question is answered, in a later frame.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }
    bool IsLoggedIn { get; }
    void Initialize(Action onComplete);

    /// <summary>Tells the network that the game was opened.</summary>
    void ActivateApp();

    void LogIn(IReadOnlyList<string> permissions, Action<SocialLogin> onResult);
    void LogOut();

    /// <param name="query">A path of the network's graph, such as <c>/me?fields=id</c>.</param>
    void Ask(string query, Action<GraphResult> onResult);

    void ShareLink(Uri content, string title, string description, Uri? photo, Action<bool> onShared);
}

/// <summary>One of the tokens is there when the player is logged in.</summary>
public sealed record SocialLogin(string? AccessToken, string? AuthToken = null, string? Error = null, bool Cancelled = false);

public sealed record GraphResult(Dictionary<string, object?>? Records, string? Error = null, bool Cancelled = false);
