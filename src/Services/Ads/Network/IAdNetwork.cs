namespace Quorvel.Pelliwick.Util.Ad.Interface;

/// <summary>Loads and shows advertisements, each named by its unit. What becomes of them is told on the main thread.</summary>
public interface IAdNetwork : IMediatorSdk
{
    event Action<AdNews> Told;

    /// <summary>In canvas units.</summary>
    float BannerHeight { get; }

    /// <summary>What is still there comes in the next frame. A banner loads again and again, until it is destroyed.</summary>
    void Load(AdType format, string unit);

    bool IsReady(AdType format, string unit);
    void Show(AdType format, string unit, string placement);
    void HideBanner(string unit);
    void DestroyBanner(string unit);
}

public enum AdEvent
{
    Loaded,
    LoadFailed,
    Displayed,
    DisplayFailed,
    Clicked,
    Rewarded,
    Hidden,
    RevenuePaid,
}

/// <param name="Network">Who delivered it, where that is known.</param>
/// <param name="Reward">What was earned, and how much of it.</param>
public sealed record AdNews(
    AdType Format,
    string Unit,
    AdEvent Event,
    string Network = "",
    string Error = "",
    string Reward = "",
    int Amount = 0,
    double Revenue = 0
);
