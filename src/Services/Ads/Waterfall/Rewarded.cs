namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Util.Ad.Interface;

public interface IRewardedListener
{
    void OnAdLoaded(Rewarded rewarded);
    void OnAdFailedToLoad(Rewarded rewarded);
    void OnAdOpened(Rewarded rewarded);
    void OnAdFailedToShow(Rewarded rewarded, string error);
    void OnAdClosed(Rewarded rewarded);
    void OnAdLeftApplication(Rewarded rewarded);
    void OnAdRewarded(Rewarded rewarded, string type, double amount);
    void OnAdRevenuePaid(Rewarded rewarded);
}

/// <summary>A video that earns something when it is watched.</summary>
public sealed class Rewarded : FullScreenAdvertise
{
    readonly IRewardedListener listener;

    Rewarded(AdUnit adUnit, IRewardedListener listener)
        : base(adUnit, AdType.REWARDED) => this.listener = listener;

    public bool Watched { get; private set; }

    /// <summary>Null when nobody here can deliver it.</summary>
    public static Rewarded? Create(AdUnit adUnit, IRewardedListener listener) =>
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
            case AdEvent.Rewarded:
                Watched = true;
                listener.OnAdRewarded(this, news.Reward, news.Amount);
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
