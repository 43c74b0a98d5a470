/*
 * Holds the life of a full-screen ad, from loading in the constructor to its single showing.
 * Incoming news goes through Take, which updates the state, and then through Raise, which picks
 * the matching listener callback. A timeout skips Take and raises a failed load itself.
 */
namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Util.Ad.Interface;

/// <summary>Hears what becomes of an advertisement.</summary>
public interface IFullScreenListener<in TAd>
{
    void OnAdLoaded(TAd ad);
    void OnAdFailedToLoad(TAd ad);
    void OnAdOpened(TAd ad);
    void OnAdFailedToShow(TAd ad, string error);
    void OnAdClosed(TAd ad);
    void OnAdLeftApplication(TAd ad);
    void OnAdRevenuePaid(TAd ad);
}

/// <summary>An advertisement that takes the whole window, once.</summary>
public abstract class FullScreenAdvertise<TAd> : Advertise
    where TAd : FullScreenAdvertise<TAd>
{
    readonly IFullScreenListener<TAd> listener;
    bool willShow;
    DateTime adShowStartTime;

    protected FullScreenAdvertise(AdUnit adUnit, AdType format, IFullScreenListener<TAd> listener)
        : base(adUnit, format)
    {
        // Stored before Load, so that news raised while loading finds a listener.
        this.listener = listener;
        Load();
    }

    /// <summary>
    /// Between Show and the news of its display, willShow keeps the ad ready whatever the base
    /// says; once Used is set, the answer is no.
    /// </summary>
    public override bool IsReady() => !Used && (willShow || base.IsReady());

    public override void Show()
    {
        willShow = true;
        adShowStartTime = DateTimeProvider.UtcNow;
        base.Show();
    }

    protected virtual void Raise(AdNews news)
    {
        // Holds only if a subclass names itself as TAd, as Interstitial and Rewarded do.
        var ad = (TAd)this;
        switch (news.Event)
        {
            case AdEvent.Loaded:
                listener.OnAdLoaded(ad);
                break;
            case AdEvent.LoadFailed:
                listener.OnAdFailedToLoad(ad);
                break;
            case AdEvent.Displayed:
                listener.OnAdOpened(ad);
                break;
            case AdEvent.DisplayFailed:
                listener.OnAdFailedToShow(ad, news.Error);
                break;
            case AdEvent.Clicked:
                listener.OnAdLeftApplication(ad);
                break;
            case AdEvent.Hidden:
                listener.OnAdClosed(ad);
                break;
            case AdEvent.RevenuePaid:
                listener.OnAdRevenuePaid(ad);
                break;
        }
    }

    protected override void DidTimeout()
    {
        base.DidTimeout();
        Loading = false;
        // Goes straight to Raise, since Take drops a LoadFailed once TimedOut is set.
        Raise(new(AdType.UNKNOWN, AdUnit.Value, AdEvent.LoadFailed));
    }

    protected sealed override void Take(AdNews news)
    {
        switch (news.Event)
        {
            case AdEvent.Loaded or AdEvent.LoadFailed:
                // Whoever was late is no longer waited for.
                if (TimedOut)
                    return;
                EndLoading();
                Loading = false;
                break;
            case AdEvent.Displayed or AdEvent.DisplayFailed:
                willShow = false;
                Playing = news.Event == AdEvent.Displayed;
                Used = true;
                break;
            case AdEvent.Hidden:
                // Counted from the call to Show, not from Displayed: Show at 12:00:00 and Hidden
                // at 12:00:30 give 30 seconds.
                AdUnit.ScreenDurationTime = DateTimeProvider.UtcNow - adShowStartTime;
                Playing = false;
                break;
        }
        // Raised after the state has changed, so listeners see the new Used, Playing and duration.
        Raise(news);
    }
}
