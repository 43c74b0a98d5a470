namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Util.Ad.Interface;

public interface IInterstitialListener
{
    void OnAdLoaded(Interstitial interstitial);
    void OnAdFailedToLoad(Interstitial interstitial);
    void OnAdOpened(Interstitial interstitial);
    void OnAdClosed(Interstitial interstitial);
    void OnAdLeftApplication(Interstitial interstitial);
    void OnAdFailedToShow(Interstitial interstitial, string error);
    void OnAdRevenuePaid(Interstitial interstitial);
}

/// <summary>Comes between two screens.</summary>
public sealed class Interstitial : FullScreenAdvertise
{
    readonly IInterstitialListener listener;

    Interstitial(AdUnit adUnit, IInterstitialListener listener)
        : base(adUnit, AdType.INTERSTITIAL) => this.listener = listener;

    /// <summary>Null when nobody here can deliver it.</summary>
    public static Interstitial? Create(AdUnit adUnit, IInterstitialListener listener) =>
        adUnit.Server == Cascata.Server ? new(adUnit, listener) : null;

    protected override void Raise(AdNews news)
    {
        switch (news.Event)
        {
            case AdEvent.Loaded:
                listener.OnAdLoaded(this);
                break;
            case AdEvent.LoadFailed:
                listener.OnAdFailedToLoad(this);
                break;
            case AdEvent.Displayed:
                listener.OnAdOpened(this);
                break;
            case AdEvent.DisplayFailed:
                listener.OnAdFailedToShow(this, news.Error);
                break;
            case AdEvent.Clicked:
                listener.OnAdLeftApplication(this);
                break;
            case AdEvent.Hidden:
                listener.OnAdClosed(this);
                break;
            case AdEvent.RevenuePaid:
                listener.OnAdRevenuePaid(this);
                break;
        }
    }
}
