/*
 * Drives interstitials, rewarded advertisements and the puzzle banner from buttons, with the
 * controller itself as listener for all three kinds. A Load button registers the controller and
 * starts the request; the callbacks then write a line each into the shared log, tagged [I], [R] or
 * [B] for the kind. The mood choice sets the state of the house network, so that different
 * outcomes can be provoked.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.Util.Ad;
using Quorvel.UI.Debug;

public sealed class CascataTestSceneData() : GameManager.SceneData("CascataTest");

/// <summary>
/// Asks for advertisements by hand and writes down what comes back; the network of the house can be put into any mood.
/// </summary>
public sealed class CascataTestController
    : TestController<CascataTestSceneData>,
        ICascataInterstitialListener,
        ICascataRewardedListener,
        AdService.IAdServiceBannerEventHandler
{
    readonly LogDebugController log = WidgetTemplates.Log(Place.Bottom(20, 340, 24));

    public override void Init(CascataTestSceneData data)
    {
        // The conditional call lets the scene open even when there is no SoundManager.
        SoundManager.Instance?.SwitchMusic(Musics.NONE, savePrevious: true);
        SceneCanvas.Add(log);
        var mood = Controls.Make(static () => WidgetTemplates.Choice(Place.Centre(286, 0)));
        // The choice arrives as an index into the names, and the cast turns it straight into a
        // mood. That holds only while the enum values run 0, 1, 2 and so on without gaps, since
        // GetNames orders the names by value. The other cast requires AdService.Network to be a
        // HouseAds; a network of another type makes the choice throw InvalidCastException.
        mood.Setup("Network", Enum.GetNames<HouseAds.Mood>(), static choice =>
            ((HouseAds)AdService.Network).Now = (HouseAds.Mood)choice
        );
        base.Init(data);
    }

    /// <summary>
    /// ICascataInterstitialListener brings in IFullScreenListener&lt;Interstitial&gt;; the explicit
    /// form keeps these callbacks apart from the rewarded ones of the same names.
    /// </summary>
    void IFullScreenListener<Interstitial>.OnAdLoaded(Interstitial interstitial) =>
        log.Log($"[I] Request Success: {interstitial.AdUnit}");

    void IFullScreenListener<Interstitial>.OnAdFailedToLoad(Interstitial interstitial) =>
        log.Log($"[I] Request Failed: {interstitial.AdUnit}");

    void IFullScreenListener<Interstitial>.OnAdOpened(Interstitial interstitial) => log.Log($"[I] Show: {interstitial.AdUnit}");

    void IFullScreenListener<Interstitial>.OnAdFailedToShow(Interstitial interstitial, string error) =>
        log.Log($"[I] Failed to open: {interstitial.AdUnit} error: {error}");

    void IFullScreenListener<Interstitial>.OnAdClosed(Interstitial interstitial) => log.Log($"[I] Closed: {interstitial.AdUnit}");

    void IFullScreenListener<Interstitial>.OnAdLeftApplication(Interstitial interstitial) =>
        log.Log($"[I] Left Application: {interstitial.AdUnit}");

    void IFullScreenListener<Interstitial>.OnAdRevenuePaid(Interstitial interstitial) => log.Log("[I] Revenue paid.");

    void ICascataInterstitialListener.OnAllFailed() => log.Log("[I] Request all failed.");

    void ICascataRewardedListener.OnAdLoaded(Rewarded rewarded) => log.Log($"[R] Request Success: {rewarded.AdUnit}");

    void ICascataRewardedListener.OnAdFailedToLoad(Rewarded rewarded) => log.Log($"[R] Request Failed: {rewarded.AdUnit}");

    void ICascataRewardedListener.OnAdOpened(Rewarded rewarded) => log.Log($"[R] Show: {rewarded.AdUnit}");

    void ICascataRewardedListener.OnAdFailedToShow(Rewarded rewarded, string error) =>
        log.Log($"[R] Show Failed: {rewarded.AdUnit}");

    void ICascataRewardedListener.OnAdClosed(Rewarded rewarded, bool watched) =>
        log.Log($"[R] Closed: {rewarded.AdUnit}, watched: {watched}");

    void ICascataRewardedListener.OnAdLeftApplication(Rewarded rewarded) => log.Log($"[R] Left Application: {rewarded.AdUnit}");

    /// <summary>
    /// The reward is only logged; nothing is credited to the player here.
    /// </summary>
    void ICascataRewardedListener.OnAdRewarded(Rewarded rewarded, string type, double amount) =>
        log.Log($"[R] Rewarded type: {type}, amount: {amount}, adunit: {rewarded.AdUnit}");

    void ICascataRewardedListener.OnAdRevenuePaid(Rewarded rewarded) => log.Log($"[R] Revenue: {rewarded.AdUnit}");

    void ICascataRewardedListener.OnAllFailed() => log.Log("[R] Request all failed.");

    void AdService.IAdServiceBannerEventHandler.OnBannerLoaded() => log.Log("[B] OnBannerLoaded");

    void AdService.IAdServiceBannerEventHandler.OnBannerFailedToLoad() => log.Log("[B] OnBannerFailedToLoad");

    /// <summary>
    /// Interstitial and rewarded buttons go to their cascades directly, the banner buttons through
    /// AdService. Show Banner is the one that hands over this controller as the handler of banner
    /// events.
    /// </summary>
    protected override (string Title, Action Act)[] List() =>
        [
            ("Load Interstitial", LoadInterstitial),
            ("Show Interstitial", static () => CascataInterstitial.Instance.Show(AdPlacement.UNKNOWN)),
            ("Load Rewarded", LoadRewarded),
            ("Show Rewarded", static () => CascataRewarded.Instance.Show(AdPlacement.UNKNOWN)),
            ("Show Banner", () => AdService.Instance.ShowAdForPlacementPuzzleBanner(this)),
            ("Display Banner", AdService.Instance.DisplayAdForPlacementPuzzleBanner),
            ("Hide Banner", AdService.Instance.HideAdForPlacementPuzzleBanner),
            ("Destroy Banner", AdService.Instance.DismissAdForPlacementPuzzleBanner),
            ("Clear Log", log.Clear),
        ];

    void LoadInterstitial()
    {
        // The listener is set before Load, so a result that comes back at once already finds it.
        CascataInterstitial.Instance.SetListener(this);
        CascataInterstitial.Instance.Load();
        // Written after Load returns: a result reported within the call stands above this line in
        // the log.
        log.Log("[I] Started");
    }

    void LoadRewarded()
    {
        // Same order as for the interstitial: listener first, then the request.
        CascataRewarded.Instance.SetListener(this);
        CascataRewarded.Instance.Load();
        log.Log("[R] Started");
    }
}
