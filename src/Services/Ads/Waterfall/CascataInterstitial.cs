/*
 * Runs the ad cascade for interstitials, standing between the ad and the game's listener. Each
 * callback writes to the log, sends its analytics event and then passes the news on. A failed load
 * goes on to LoadAdvertise, while a closed ad or a failed show calls Load, because an interstitial
 * can be shown only once. Load news from an ad other than CurrentAdvertise is ignored.
 */
namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Domain;

/// <summary>
/// Inherits the ad's own callbacks, so news is forwarded unchanged; only the failure of the whole
/// cascade is added.
/// </summary>
public interface ICascataInterstitialListener : IInterstitialListener
{
    void OnAllFailed();
}

public sealed class CascataInterstitial : Cascata, IInterstitialListener
{
    static readonly Kept<CascataInterstitial> instance = new(static () => new());

    public static ref CascataInterstitial Instance => ref instance.Value;

    public ICascataInterstitialListener? Listener { get; private set; }

    protected override AdType AdType => AdType.INTERSTITIAL;

    protected override string Key => "interstitial";

    public void SetListener(ICascataInterstitialListener listener) => Listener = listener;

    protected override AdConfig.AdUnitsConfig Units(AdConfig config) => config.Interstitial;

    protected override Advertise? CreateAdvertise(AdUnit adUnit) => Interstitial.Create(adUnit, this);

    protected override void OnAllFailed() => Listener?.OnAllFailed();

    void IFullScreenListener<Interstitial>.OnAdLoaded(Interstitial interstitial)
    {
        // An ad that has been replaced must not report a load, or the listener would hear of one
        // that is no longer current.
        if (interstitial != CurrentAdvertise)
            return;
        TellLoaded(interstitial);
        Listener?.OnAdLoaded(interstitial);
    }

    void IFullScreenListener<Interstitial>.OnAdFailedToLoad(Interstitial interstitial)
    {
        if (interstitial != CurrentAdvertise)
            return;
        TellFailedToLoad(interstitial, false);
        Listener?.OnAdFailedToLoad(interstitial);
        // Comes last, so the listener hears of this failure before the next attempt begins.
        LoadAdvertise();
    }

    void IFullScreenListener<Interstitial>.OnAdOpened(Interstitial interstitial)
    {
        Tell("onAdOpened", interstitial);
        AnalyticsService.CascataShowSdk(AdType, interstitial.AdUnit);
        Listener?.OnAdOpened(interstitial);
    }

    void IFullScreenListener<Interstitial>.OnAdClosed(Interstitial interstitial)
    {
        Tell("onAdClosed", interstitial);
        AnalyticsService.CascataClosed(AdType, interstitial.AdUnit);
        Listener?.OnAdClosed(interstitial);
        // The ad was marked Used when it was displayed and cannot be ready again, so loading
        // starts anew.
        Load();
    }

    void IFullScreenListener<Interstitial>.OnAdLeftApplication(Interstitial interstitial)
    {
        Tell("onAdLeftApplication", interstitial);
        // FullScreenAdvertise raises this callback for AdEvent.Clicked, hence the click event.
        AnalyticsService.CascataClicked(AdType, interstitial.AdUnit);
        Listener?.OnAdLeftApplication(interstitial);
    }

    void IFullScreenListener<Interstitial>.OnAdFailedToShow(Interstitial interstitial, string error)
    {
        Tell("OnAdFailedToShow", interstitial, ", error: " + error);
        AnalyticsService.CascataShowSdkFailed(AdType, interstitial.AdUnit, error);
        Listener?.OnAdFailedToShow(interstitial, error);
        // A failed show uses the ad up just as a successful one does, so it needs a successor too.
        Load();
    }

    void IFullScreenListener<Interstitial>.OnAdRevenuePaid(Interstitial interstitial)
    {
        Tell("OnAdRevenuePaid", interstitial);
        AnalyticsService.CascataRevenuePaid(AdType, interstitial.AdUnit);
        Listener?.OnAdRevenuePaid(interstitial);
    }
}
