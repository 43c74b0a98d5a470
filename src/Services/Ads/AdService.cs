/*
 * Starts the advertisement network, keeps one cascata per format loaded and passes their events on
 * to the screens. Initialize waits until consent, settings, a wanted placement and a player are
 * there, then InitializeCascata loads the formats that are wanted. ShowRewarded and
 * ShowInterstitial store the caller's handler and go through Show, and the listener methods later
 * tell that handler how it ended. When a whole cascata fails, Retry loads it again after a delay.
 * Setup must have supplied the network before any of this runs.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Util.Ad;
using Quorvel.Pelliwick.Util.Ad.Interface;

/// <summary>The way of all screens to advertisements. Whoever shows one hears what became of it.</summary>
public sealed partial class AdService
    : BaseService,
        ICascataInterstitialListener,
        ICascataRewardedListener,
        ICascataBannerListener
{
    const string ACTION_SHOULD_SHOW_REWARDED = "Ad/ShouldShowRewarded";

    /// <summary>Seconds until it tries again, after the first, second and third time that nobody had an advertisement.</summary>
    static readonly int[] CASCATA_RETRY_TIMES = [3, 6, 12];

    static readonly Kept<AdService> instance = new(static () => new());
    static readonly Kept<IAdNetwork> network = new();
    static readonly Kept<DateTime> lastTimeAdShowedForInterstitialRule = new();

    /// <summary>
    /// initializing is true only between the call to Network.Initialize and its callback, and keeps
    /// a second start from running meanwhile. initialized lets Start load at once.
    /// </summary>
    bool initializing,
        initialized;
    /// <summary>
    /// Each is the position of the next delay in CASCATA_RETRY_TIMES. A loaded advertisement sets
    /// its format's count back to 0, which allows the full row of retries again.
    /// </summary>
    int interstitialRetryCount,
        rewardedRetryCount;
    /// <summary>
    /// There is one handler per format, and a later call to show replaces the earlier one.
    /// </summary>
    IAdServiceInterstitialEventHandler? interstitialEventHandler;
    IAdServiceRewardedEventHandler? rewardedEventHandler;
    IAdServiceBannerEventHandler? bannerEventHandler;

    /// <summary>Hears whether there is a video to watch.</summary>
    public event EventHandler<RewardedAdAvailabilityChangedEventArgs>? OnRewardedAdAvailabilityChanged;

    /// <summary>
    /// OnAdClosed of the cascata gives WATCHED or CLOSED depending on its watched argument, and
    /// OnAdFailedToShow gives FAILED.
    /// </summary>
    public enum RewardedAdStatus
    {
        UNKNOWN = 0,

        /// <summary>Too early for the reward.</summary>
        CLOSED = 1,
        WATCHED = 2,
        FAILED = 3,
    }

    public interface IAdServiceInterstitialEventHandler
    {
        void OnAdOpening(AdUnit adunit);
        /// <summary>
        /// Also called when the advertisement failed to show, so it does not prove that the player
        /// saw anything.
        /// </summary>
        void OnAdClosed(AdUnit adunit);
    }

    public interface IAdServiceRewardedEventHandler
    {
        void OnAdOpening(AdUnit adunit);
        void OnAdRewarded(AdUnit adunit);
        void OnAdClosed(AdUnit adunit, RewardedAdStatus rewardedAdStatus);
    }

    public interface IAdServiceBannerEventHandler
    {
        void OnBannerLoaded();
        void OnBannerFailedToLoad();
    }

    public static AdService Instance => instance.Value;

    /// <summary>Where the advertisements come from.</summary>
    public static IAdNetwork Network => network.Value;

    /// <summary>When the last advertisement ended after which the player is left alone for a while.</summary>
    public static DateTime LastTimeAdShowedForInterstitialRule => lastTimeAdShowedForInterstitialRule.Value;

    /// <summary>
    /// Flags, retry counts and handlers start afresh with the new instance, and the time of the
    /// last advertisement returns to the default DateTime. The network comes first, because an
    /// Advertise subscribes to it as soon as it is made.
    /// </summary>
    public static void Setup(IAdNetwork network)
    {
        AdService.network.Value = network;
        instance.Value = new();
        CascataRewarded.Instance = new();
        CascataInterstitial.Instance = new();
        CascataBanner.Instance = new();
        lastTimeAdShowedForInterstitialRule.Value = default;
    }

    /// <summary>
    /// May be called at any time and as often as wanted: while a condition is missing it returns
    /// without a trace, and a later call tries again.
    /// </summary>
    public void Initialize()
    {
        if (
            initializing
            || GdprService.ShouldShowGdpr()
            || ConfigService.GetGlobalSettings() is null
            || !(CanInitializeCascataRewarded() || CanInitializeCascataInterstitial() || CanSeePlacementPuzzleBanner())
        )
            return;
        if (initialized || Network.Initialized)
        {
            // Must be set before InitializeCascata. Start would otherwise call Initialize again,
            // which would come back here without end.
            initialized = true;
            InitializeCascata();
            return;
        }
        // The network needs the player's id before it starts. No flag has been set yet, so a call
        // made once there is a player gets through.
        if (PlayerService.GetPlayer() is not { } player)
            return;
        initializing = true;
        // True is right here, because the check above has already returned while the GDPR question
        // was still to be shown.
        Network.SetConsent(true);
        Network.SetUserId(player.Id.ToString());
        Network.Initialize(() =>
        {
            // Both flags change before the loading begins, so that Start finds the service ready
            // and runs the load actions.
            initializing = false;
            initialized = true;
            InitializeCascata();
        });
    }

    public void InitializeCascata()
    {
        InitializeCascataRewarded();
        InitializeCascataBanner();
        InitializeCascataInterstitial();
    }

    /// <summary>
    /// The listener is set before the load, so that it is there for the first answer. Retry uses
    /// this method too, so whether videos are wanted is checked again at each retry.
    /// </summary>
    public void InitializeCascataRewarded() => Start(CanInitializeCascataRewarded(), () =>
        {
            CascataRewarded.Instance.SetListener(this);
            CascataRewarded.Instance.Load();
        });

    public void InitializeCascataInterstitial() => Start(CanInitializeCascataInterstitial(), () =>
        {
            CascataInterstitial.Instance.SetListener(this);
            CascataInterstitial.Instance.Load();
        });

    public void InitializeCascataBanner() => Start(CanSeePlacementPuzzleBanner(), () =>
        {
            CascataBanner.Instance.SetListener(this);
            CascataBanner.Instance.Load();
        });

    /// <summary>
    /// One placement that may be seen is enough to load videos, since all of them share the same
    /// cascata.
    /// </summary>
    public bool CanInitializeCascataRewarded() =>
        CanSeePlacementPuzzleStart()
        || CanSeePlacementPuzzleComplete()
        || CanSeePlacementDoubleDailyRwd()
        || CanSeePlacementFreeTokens();

    public bool CanInitializeCascataInterstitial() =>
        CanSeePlacementBackFromPuzzle() || CanSeePlacementBackFromPackPuzzle() || CanSeePlacementGoingToPuzzle();

    public void UpdateGdprNetworksConsent() => Network.SetConsent(!GdprService.ShouldShowGdpr());

    public bool IsRewardedReady() => CascataRewarded.Instance.IsReady();

    public bool IsInterstitialReady() => CascataInterstitial.Instance.IsReady();

    /// <summary>
    /// Covers the two full-screen formats only; a visible banner does not count as playing.
    /// </summary>
    public bool PlayingAd() => CascataInterstitial.Instance.IsPlaying() || CascataRewarded.Instance.IsPlaying();

    /// <summary>
    /// True means that the showing was started, not that the video was watched to its end; the
    /// handler learns that from the status in OnAdClosed. WatchedRewardedAd is counted at the
    /// start, WatchedAd at the close.
    /// </summary>
    public bool ShowRewarded(IAdServiceRewardedEventHandler handler, AdPlacement plcmt)
    {
        rewardedEventHandler = handler;
        CascataRewarded.Instance.SetListener(this);
        if (!Show(CascataRewarded.Instance, AdType.REWARDED, plcmt))
            return false;
        PlayerMetricsService.WatchedRewardedAd();
        return true;
    }

    public bool ShowInterstitial(IAdServiceInterstitialEventHandler handler, AdPlacement plcmt)
    {
        interstitialEventHandler = handler;
        CascataInterstitial.Instance.SetListener(this);
        return Show(CascataInterstitial.Instance, AdType.INTERSTITIAL, plcmt);
    }

    public Advertise? GetCurrentAdvertise(AdType adType) =>
        adType switch
        {
            AdType.INTERSTITIAL => CascataInterstitial.Instance.CurrentAdvertise,
            AdType.REWARDED => CascataRewarded.Instance.CurrentAdvertise,
            AdType.BANNER => CascataBanner.Instance.CurrentAdvertise,
            _ => null,
        };

    /// <summary>
    /// Only the handler that is still registered is removed, so a screen that leaves late cannot
    /// silence the one that came after it.
    /// </summary>
    public void RemoveInterstitialEventHandler(IAdServiceInterstitialEventHandler toRemove)
    {
        if (interstitialEventHandler == toRemove)
            interstitialEventHandler = null;
    }

    /// <summary>Asks the server whether videos are wanted.</summary>
    public static void ShouldShowReward(Action<bool> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(false);
            return;
        }
        // Stays false unless the response sets it, and the last delegate passes on whatever it
        // holds by then. Without a player the callback gets false at once and nothing is asked.
        var wanted = false;
        Fetch(
            ACTION_SHOULD_SHOW_REWARDED,
            PlayerService.FormOf(player),
            response => wanted = response.Records![0].AsBoolean(),
            (_, _) => callback(wanted)
        );
    }

    /// <summary>
    /// Before the service is initialized the load action is dropped and not kept for later:
    /// Initialize ends by loading every format that is wanted, this one included.
    /// </summary>
    void Start(bool wanted, Action load)
    {
        if (!wanted)
            return;
        if (initialized)
            load();
        else
            Initialize();
    }

    /// <summary>
    /// The attempt is counted first, then exactly one of failure or success follows, so the two add
    /// up to the attempts. A cascata that has nothing ready also begins to load, which helps the
    /// next attempt and not this one.
    /// </summary>
    bool Show(Cascata cascata, AdType format, AdPlacement plcmt)
    {
        TrackAdShowCountForPlacement(format, plcmt, false);
        if (!cascata.Show(plcmt))
        {
            TrackAdShowFailForPlacement(format, plcmt);
            return false;
        }
        TrackAdShowForPlacement(format, plcmt, false);
        return true;
    }

    /// <summary>
    /// The count is raised as the delay is read: at 0 it waits 3 seconds, at 1 it waits 6, at 2 it
    /// waits 12. At 3 nothing more is scheduled until a load resets the count, though a failed Show
    /// still starts a load of its own.
    /// </summary>
    static void Retry(ref int count, Action load)
    {
        if (count < CASCATA_RETRY_TIMES.Length)
            InternetService.Instance.RunDelayed(CASCATA_RETRY_TIMES[count++], load);
    }

    void RaiseAvailability(bool available) => OnRewardedAdAvailabilityChanged?.Invoke(this, new(available));

    public sealed class RewardedAdAvailabilityChangedEventArgs(bool available) : EventArgs
    {
        public bool Available { get; } = available;
    }

    // What the advertisements tell.
    void IFullScreenListener<Interstitial>.OnAdLoaded(Interstitial interstitial)
    {
        CrashReports.Breadcrumb("[AdService] On Interstitial Loaded");
        interstitialRetryCount = 0;
    }

    /// <summary>
    /// One unit that fails needs no answer here; only OnAllFailed leads to a retry.
    /// </summary>
    void IFullScreenListener<Interstitial>.OnAdFailedToLoad(Interstitial interstitial) { }

    void IFullScreenListener<Interstitial>.OnAdOpened(Interstitial interstitial)
    {
        CrashReports.Breadcrumb("[AdService] On Interstitial Opened");
        // PostShowAd is called in both OnAdClosed and OnAdFailedToShow, so any new way for a
        // showing to end needs it as well.
        Root.PreShowAd();
        interstitialEventHandler?.OnAdOpening(interstitial.AdUnit);
    }

    void IFullScreenListener<Interstitial>.OnAdFailedToShow(Interstitial interstitial, string error)
    {
        CrashReports.Breadcrumb("[AdService] On Interstitial Failed to show");
        Root.PostShowAd();
        // A failed showing changes neither the player's metrics nor the time for the interstitial
        // rule, but the waiting screen must still be told so that it can go on.
        EndInterstitial(interstitial);
    }

    void IFullScreenListener<Interstitial>.OnAdClosed(Interstitial interstitial)
    {
        CrashReports.Breadcrumb("[AdService] On Interstitial Closed");
        Root.PostShowAd();
        // All the bookkeeping comes before EndInterstitial, because the handler may go on at once
        // and must find the new time and counts.
        PlayerMetricsService.IncrementCurrentValueInGoingToPuzzlePlcmtQueue();
        PlayerMetricsService.WatchedAd();
        TrackAdCloseForPlacement(AdType.INTERSTITIAL, interstitial);
        UpdateLastTimeAdShowedForInterstitialRule();
        EndInterstitial(interstitial);
    }

    void IFullScreenListener<Interstitial>.OnAdLeftApplication(Interstitial interstitial) =>
        CrashReports.Breadcrumb("[AdService] On Interstitial Left Application");

    void IFullScreenListener<Interstitial>.OnAdRevenuePaid(Interstitial interstitial) =>
        CrashReports.Breadcrumb("[AdService] On revenue paid");

    void ICascataInterstitialListener.OnAllFailed() => Retry(ref interstitialRetryCount, InitializeCascataInterstitial);

    void ICascataRewardedListener.OnAdLoaded(Rewarded rewarded)
    {
        CrashReports.Breadcrumb("[AdService] On Rewarded Loaded");
        rewardedRetryCount = 0;
        RaiseAvailability(true);
    }

    void ICascataRewardedListener.OnAdFailedToLoad(Rewarded rewarded) { }

    void ICascataRewardedListener.OnAdOpened(Rewarded rewarded)
    {
        CrashReports.Breadcrumb("[AdService] On Rewarded Opened");
        Root.PreShowAd();
        rewardedEventHandler?.OnAdOpening(rewarded.AdUnit);
    }

    void ICascataRewardedListener.OnAdFailedToShow(Rewarded rewarded, string error)
    {
        CrashReports.Breadcrumb("[AdService] On rewarded failed to show");
        Root.PostShowAd();
        rewardedEventHandler?.OnAdClosed(rewarded.AdUnit, RewardedAdStatus.FAILED);
    }

    void ICascataRewardedListener.OnAdClosed(Rewarded rewarded, bool watched)
    {
        CrashReports.Breadcrumb("[AdService] On Rewarded Closed");
        Root.PostShowAd();
        PlayerMetricsService.WatchedAd();
        TrackAdCloseForPlacement(AdType.REWARDED, rewarded);
        // The video is used up. The next OnAdLoaded raises true again.
        RaiseAvailability(false);
        // The pattern takes both placements together, and watched applies to either. A video
        // closed early at PUZZLE_COMPLETE leaves the time as it was, and so does one watched at
        // FREE_TOKENS.
        if (watched && rewarded.AdPlacement is AdPlacement.PUZZLE_COMPLETE or AdPlacement.PuzzleCompleteCrossword)
            UpdateLastTimeAdShowedForInterstitialRule();
        // Whoever is told may show the next one.
        var handler = rewardedEventHandler;
        rewardedEventHandler = null;
        handler?.OnAdClosed(rewarded.AdUnit, watched ? RewardedAdStatus.WATCHED : RewardedAdStatus.CLOSED);
    }

    void ICascataRewardedListener.OnAdLeftApplication(Rewarded rewarded) =>
        CrashReports.Breadcrumb("[AdService] On Rewarded Left Application");

    void ICascataRewardedListener.OnAdRewarded(Rewarded rewarded, string type, double amount)
    {
        CrashReports.Breadcrumb($"[AdService] On Rewarded Rewarded, type: {type}amount: {amount}");
        AnalyticsService.PlacementRewarded(AdType.REWARDED, rewarded.AdPlacement, rewarded.AdUnit);
        rewardedEventHandler?.OnAdRewarded(rewarded.AdUnit);
    }

    void ICascataRewardedListener.OnAdRevenuePaid(Rewarded rewarded) =>
        CrashReports.Breadcrumb("[AdService] On Rewarded revenue paid");

    void ICascataRewardedListener.OnAllFailed() => Retry(ref rewardedRetryCount, InitializeCascataRewarded);

    void ICascataBannerListener.OnAdLoaded(Banner banner, bool refresh)
    {
        // A banner keeps loading while hidden, and such loads are not counted as showings. The
        // handler hears of the load either way.
        if (banner.Visible)
        {
            TrackAdShowCountForPlacement(AdType.BANNER, banner.AdPlacement, refresh);
            TrackAdShowForPlacement(AdType.BANNER, banner.AdPlacement, refresh);
        }
        bannerEventHandler?.OnBannerLoaded();
    }

    void ICascataBannerListener.OnAllFailed(bool refresh) => bannerEventHandler?.OnBannerFailedToLoad();

    /// <summary>
    /// The field is emptied before the call. If the handler shows another interstitial from
    /// OnAdClosed, its new registration would otherwise be wiped out afterwards.
    /// </summary>
    void EndInterstitial(Interstitial interstitial)
    {
        var handler = interstitialEventHandler;
        interstitialEventHandler = null;
        handler?.OnAdClosed(interstitial.AdUnit);
    }
}
