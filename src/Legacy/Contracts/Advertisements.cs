/*
 * Declares the contracts for interstitial, rewarded and banner advertisements, without any
 * behaviour of its own. A cascade receives its ad units and an analytics sink in Setup, turns an
 * enum member into a placement in RegisterPlacement, and takes that placement in Show. Single
 * advertisements come from one factory per kind, which binds them to a unit and a listener.
 * Outcomes travel by two ways, the callback given to Show and the listener given at creation.
 */
namespace Quorvel.Service.Util.Interface.Ads;

/// <summary>
/// Unknown is zero, so a field that was not set reads as Unknown and not as a real kind; the
/// placement enums below begin the same way.
/// </summary>
public enum AdType
{
    Unknown,
    Inter,
    Rwd,
    Banner,
}

/// <summary>Where advertisements are shown. The names go into the statistics.</summary>
public static class Placement
{
    public enum Interstitial
    {
        Unknown,
        bw_puzzles,
        mid_puzzle,
    }

    public enum Banner
    {
        Unknown,
        puzzle,
    }

    public enum Rewarded
    {
        Unknown,
        shop,
        double_daily,
        group_cmplt,
        gameplay,
        recover_daily,
    }
}

public interface IAdPlacement
{
    /// <summary>
    /// Text and not an enum member, so that one type can stand for placements out of all three
    /// enums.
    /// </summary>
    string Placement { get; }
    AdType Type { get; }
    string MediationAdapterClassName { get; }
}

public interface IAdUnit
{
    AdType Type { get; }

    /// <summary>The unit's id.</summary>
    string Value { get; }

    TimeSpan Timeout { get; }
    string Server { get; }
}

public interface IAdvertisement : IDisposable
{
    IAdUnit AdUnit { get; }
    bool TimedOut { get; }
    bool AttemptToLoad { get; }
    Guid InstanceId { get; }
    string MediationAdapterClassName { get; }
    TimeSpan LoadDuration { get; }
    void Load();
    /// <summary>
    /// The second value may be null, which gives the callback a third state that the plain booleans
    /// of the cascades' own Show methods lack.
    /// </summary>
    void Show(IAdPlacement adPlacement, Action<bool, bool?> callback);
    bool IsReady();
    bool IsPlaying();
    bool IsLoading();
}

public interface IInterstitial : IAdvertisement;

public interface IRewarded : IAdvertisement
{
    bool Watched { get; }
}

public interface IBanner : IAdvertisement
{
    void Hide();
    void Destroy();
    /// <summary>
    /// IAdvertisement only lets TimedOut be read; the banner is the one kind whose contract offers
    /// a way to reset it.
    /// </summary>
    void ResetTimedOut();
    void Pause();
    void Resume();
}

public interface IAdvertisementListener
{
    void OnAdLoaded(IAdvertisement advertisement);
    void OnAdFailedToLoad(IAdvertisement advertisement);
    void OnAdClicked(IAdvertisement advertisement);
    void OnAdOpened(IAdvertisement advertisement);
    /// <summary>
    /// A failed showing is reported here too, through failedToShow and the error text, so a closed
    /// advertisement is no proof that the player saw it.
    /// </summary>
    void OnAdClosed(IAdvertisement advertisement, bool failedToShow, string error);
}

/// <summary>
/// Adds no members, but the separate type makes the compiler reject a plain listener of another
/// kind in IInterstitialFactory.Create.
/// </summary>
public interface IInterstitialListener : IAdvertisementListener;

public interface IBannerListener : IAdvertisementListener;

public interface IRewardedListener : IAdvertisementListener
{
    void OnRewardedRewardedReceived(IRewarded rewarded);
}

public interface IInterstitialFactory
{
    IInterstitial Create(IAdUnit adUnit, IInterstitialListener listener);
}

public interface IRewardedFactory
{
    IRewarded Create(IAdUnit adUnit, IRewardedListener listener);
}

public interface IBannerFactory
{
    IBanner Create(IAdUnit adUnit, IBannerListener listener);
}

public interface IAdUnitFactory
{
    IAdUnit Create(AdType type, string adUnit, TimeSpan timeout, string server, Dictionary<string, string> settings);
}

public interface IAdPlacementFactory
{
    IAdPlacement Create(string placement, AdType adType, string mediationClassName);
}

public interface ICascataFactory
{
    IInterstitialFactory Interstitial { get; }
    IRewardedFactory Rewarded { get; }
    IBannerFactory Banner { get; }
    IAdUnitFactory AdUnit { get; }
    IAdPlacementFactory AdPlacement { get; }
}

/// <summary>Asks one unit after the other for an advertisement.</summary>
public interface ICascata<TEnum>
    where TEnum : struct, Enum
{
    void Setup(bool enabled, List<IAdUnit> adUnit, ICascataAnalytics cascataAnalytics);
    /// <summary>
    /// TEnum ties the placement to the kind: an interstitial cascade takes
    /// Placement.Interstitial.mid_puzzle, while Placement.Banner.puzzle does not compile there. The
    /// result is the type that Show asks for.
    /// </summary>
    IAdPlacement RegisterPlacement(TEnum placement);
    /// <summary>
    /// Needs no AdType, unlike IAdUnitFactory.Create, because each cascade interface below is bound
    /// to the placements of one kind.
    /// </summary>
    IAdUnit CreateAdUnit(string adunit, string server, TimeSpan timeout, Dictionary<string, string> settings);
    bool IsReady();
    void ShowMaxDebugScene();
    void TakeDown();
    void NoAds();
}

public interface ICascataDeInterstitial : ICascata<Placement.Interstitial>
{
    bool Show(IAdPlacement adPlacement, Action<bool> callback);
}

public interface ICascataDeRewarded : ICascata<Placement.Rewarded>
{
    bool Show(IAdPlacement adPlacement, Action<bool, bool> callback);
}

public interface ICascataDeBanner : ICascata<Placement.Banner>
{
    void Hide();
    void Destroy();
    bool Show(IAdPlacement adPlacement, Action<bool> callback);
    void Resume();
    void Pause();
}

public interface IMaxSdkManager
{
    /// <summary>
    /// The callback carries neither a success flag nor an error, so it cannot tell the caller how
    /// the setup went.
    /// </summary>
    void Setup(Guid playerId, Action callback);
    void TakeDown();
    void SetMuted(bool muted);
}

public interface ICascataAnalytics
{
    void TrackCascataRequestStart(AdType type);
    void TrackCascataRequestFinishedSuccess(IAdvertisement advertisement);
    void TrackCascataRequestFinishedFailed(IAdvertisement advertisement);
    void TrackCascataRequestAdUnit(IAdvertisement advertisement);
    void TrackCascataRequestAdUnitSuccess(IAdvertisement advertisement);
    void TrackCascataRequestAdUnitFailed(IAdvertisement advertisement);
    void TrackCascataRequestAdUnitTimeout(IAdvertisement advertisement);
    void TrackCascataShow(IAdvertisement advertisement);
    void TrackCascataShowCount(AdType type, bool refresh);
    void TrackCascataShowSdk(IAdvertisement advertisement);
    void TrackCascataShowSdkFailed(IAdvertisement advertisement, string error);
    void TrackCascataShowNotReady(IAdvertisement advertisement);
    /// <summary>
    /// Takes the type alone, so it can be reported when there is no advertisement to name.
    /// </summary>
    void TrackCascataShowFailedNull(AdType type);
    void TrackCascataClicked(IAdvertisement advertisement);
    void TrackCascataClosed(IAdvertisement advertisement);
    void TrackCascataRewarded(IAdvertisement advertisement);
}

/// <summary>
/// Reports by placement, where ICascataAnalytics reports by advertisement or type.
/// </summary>
public interface IPlacementAnalytics
{
    void TrackPlacementOfferShowCount(IAdPlacement adPlacement);
    void TrackPlacementOfferShow(IAdPlacement adPlacement);
    void TrackPlacementOfferFailTotal(IAdPlacement adPlacement);
    void TrackPlacementOfferFailNoNet(IAdPlacement adPlacement);
    void TrackPlacementOfferFailNotReady(IAdPlacement adPlacement);
    void TrackPlacementOfferClicked(IAdPlacement adPlacement);
    void TrackPlacementOfferSkip(IAdPlacement adPlacement);
    void TrackPlacementShowCount(IAdPlacement adPlacement);
    void TrackPlacementShow(IAdPlacement adPlacement);
    void TrackPlacementShowFail(IAdPlacement adPlacement);
    void TrackPlacementShowCountRefresh(IAdPlacement adPlacement);
    void TrackPlacementShowRefresh(IAdPlacement adPlacement);
    void TrackPlacementCloseVideo(IAdPlacement adPlacement);
    void TrackPlacementWatchedVideo(IAdPlacement adPlacement);
    void TrackPlacementRewarded(IAdPlacement adPlacement);
}
