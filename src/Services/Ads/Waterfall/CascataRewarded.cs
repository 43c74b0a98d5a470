/*
 * Runs the ad cascade for rewarded videos and reports to one listener, with analytics sent before
 * each callback. It works as the interstitial cascade does: a failed load leads to LoadAdvertise,
 * a closed ad or a failed show to Load, and load news from an ad other than CurrentAdvertise is
 * dropped. The reward arrives as news of its own through OnAdRewarded, and closing then tells
 * whether it was earned.
 */
namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Domain;

/// <summary>
/// Does not inherit IRewardedListener, because OnAdClosed carries the extra watched flag here.
/// </summary>
public interface ICascataRewardedListener
{
    void OnAdLoaded(Rewarded rewarded);
    void OnAdFailedToLoad(Rewarded rewarded);
    void OnAdOpened(Rewarded rewarded);
    void OnAdFailedToShow(Rewarded rewarded, string error);

    /// <param name="watched">Far enough to earn the reward.</param>
    void OnAdClosed(Rewarded rewarded, bool watched);

    void OnAdLeftApplication(Rewarded rewarded);
    void OnAdRewarded(Rewarded rewarded, string type, double amount);
    void OnAllFailed();
    void OnAdRevenuePaid(Rewarded rewarded);
}

public sealed class CascataRewarded : Cascata, IRewardedListener
{
    static readonly Kept<CascataRewarded> instance = new(static () => new());

    public static ref CascataRewarded Instance => ref instance.Value;

    public ICascataRewardedListener? Listener { get; private set; }

    protected override AdType AdType => AdType.REWARDED;

    protected override string Key => "rewarded";

    /// <summary>
    /// Null while there is no current ad.
    /// </summary>
    public AdUnit? GetAdUnit() => CurrentAdvertise?.AdUnit;

    public void SetListener(ICascataRewardedListener listener) => Listener = listener;

    protected override AdConfig.AdUnitsConfig Units(AdConfig config) => config.Rewarded;

    protected override Advertise? CreateAdvertise(AdUnit adUnit) => Rewarded.Create(adUnit, this);

    protected override void OnAllFailed() => Listener?.OnAllFailed();

    void IFullScreenListener<Rewarded>.OnAdLoaded(Rewarded rewarded)
    {
        if (rewarded != CurrentAdvertise)
            return;
        TellLoaded(rewarded);
        Listener?.OnAdLoaded(rewarded);
    }

    void IFullScreenListener<Rewarded>.OnAdFailedToLoad(Rewarded rewarded)
    {
        // Without this check a replaced ad that fails late would set off another LoadAdvertise
        // beside the current one.
        if (rewarded != CurrentAdvertise)
            return;
        TellFailedToLoad(rewarded, false);
        Listener?.OnAdFailedToLoad(rewarded);
        LoadAdvertise();
    }

    void IFullScreenListener<Rewarded>.OnAdOpened(Rewarded rewarded)
    {
        Tell("onAdOpened", rewarded);
        AnalyticsService.CascataShowSdk(AdType, rewarded.AdUnit);
        Listener?.OnAdOpened(rewarded);
    }

    void IFullScreenListener<Rewarded>.OnAdFailedToShow(Rewarded rewarded, string error)
    {
        Tell("OnAdFailedToShow", rewarded, ", error: " + error);
        AnalyticsService.CascataShowSdkFailed(AdType, rewarded.AdUnit, error);
        Listener?.OnAdFailedToShow(rewarded, error);
        // DisplayFailed has already marked this ad as Used, so it cannot be offered again.
        Load();
    }

    void IFullScreenListener<Rewarded>.OnAdClosed(Rewarded rewarded)
    {
        Tell("onAdClosed", rewarded, $", watched: {rewarded.Watched}");
        AnalyticsService.CascataClosed(AdType, rewarded.AdUnit);
        // Watched is true only if the reward news came before the closing. Nothing resets it, so
        // it still holds here.
        Listener?.OnAdClosed(rewarded, rewarded.Watched);
        Load();
    }

    void IFullScreenListener<Rewarded>.OnAdLeftApplication(Rewarded rewarded)
    {
        Tell("onAdLeftApplication", rewarded);
        AnalyticsService.CascataClicked(AdType, rewarded.AdUnit);
        Listener?.OnAdLeftApplication(rewarded);
    }

    void IRewardedListener.OnAdRewarded(Rewarded rewarded, string type, double amount)
    {
        Tell("OnAdRewarded", rewarded);
        AnalyticsService.CascataRewarded(AdType, rewarded.AdUnit);
        // Type and amount reach only the listener; the analytics event is given just the ad unit.
        Listener?.OnAdRewarded(rewarded, type, amount);
    }

    void IFullScreenListener<Rewarded>.OnAdRevenuePaid(Rewarded rewarded)
    {
        Tell("OnAdRevenuePaid", rewarded);
        AnalyticsService.CascataRevenuePaid(AdType, rewarded.AdUnit);
        Listener?.OnAdRevenuePaid(rewarded);
    }
}
