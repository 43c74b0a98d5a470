namespace Quorvel.Pelliwick.Service;

/// <summary>Keeps the link with which the game was opened until a feature has used it.</summary>
public abstract class DeepLinkService : BaseService
{
    const string ReceivedDynamicLinkKey = "received_dynamic_link";
    public const string OwnScheme = "pelliwick";

    static readonly Kept<Action?> deepLinkReceived = new();

    /// <summary>Raised once a new link is kept.</summary>
    public static event Action? DeepLinkReceived
    {
        add => deepLinkReceived.Value += value;
        remove => deepLinkReceived.Value -= value;
    }

    /// <summary>A link was opened. It takes the place of one that nobody has used.</summary>
    public static void Receive(Uri link)
    {
        AnalyticsService.CrashlyticsLog($"[DeepLinkService] deep link received: {link.AbsoluteUri}.");
        UserDefaultsService.Save(ReceivedDynamicLinkKey, link.AbsoluteUri);
        deepLinkReceived.Value?.Invoke();
    }

    /// <summary>What came of the link is not known, so it has to be used again; unless a new one has come meanwhile.</summary>
    public static void PutBack(string link)
    {
        if (GetDeepLink() == "")
            UserDefaultsService.Save(ReceivedDynamicLinkKey, link);
    }

    public static string GetDeepLink() => UserDefaultsService.GetString(ReceivedDynamicLinkKey).Trim();

    /// <summary>The value in the kept link, if it is one for this feature. One that lacks the value is forgotten.</summary>
    /// <param name="hostName">Stands in links of the game's own scheme.</param>
    public static string GetParameterFromDeepLink(string specificPathSuffix, string hostName, string parameterKey)
    {
        if (!Uri.TryCreate(GetDeepLink(), UriKind.Absolute, out var link))
            return "";
        // Scheme and host are in small letters by now.
        if (link.AbsolutePath != "/" + specificPathSuffix && (link.Scheme != OwnScheme || link.Host != hostName))
            return "";
        if (ParseQueryString(link).TryGetValue(parameterKey, out var value))
            return value;
        ClearDeepLink();
        return "";
    }

    public static void ClearDeepLink() => UserDefaultsService.Save(ReceivedDynamicLinkKey, "");

    public static Dictionary<string, string> ParseQueryString(Uri link) =>
        link
            .Query.TrimStart('?')
            .Split('&')
            .Select(static item => item.Split('='))
            .Where(static pieces => pieces.Length > 1)
            .GroupBy(static pieces => pieces[0])
            .ToDictionary(static same => same.Key, static same => same.First()[1]);
}
