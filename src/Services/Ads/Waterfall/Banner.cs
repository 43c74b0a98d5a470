/*
 * Follows one banner unit through its first load and the refreshes after it, and tells a listener
 * of each result. Create starts the first load, and Take then handles each answer of the network.
 * Show and Hide change only what is seen, while Destroy ends the loading and the listening for
 * good.
 */
namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Util.Ad.Interface;

public interface IBannerListener
{
    void OnAdLoaded(Banner banner);
    void OnAdFailedToLoad(Banner banner);
    void OnAdClicked(Banner banner);
    void OnAdRevenuePaid(Banner banner);
}

/// <summary>A strip at the top of the screen that shows something else every now and then.</summary>
public sealed class Banner : Advertise
{
    readonly IBannerListener listener;
    /// <summary>
    /// Once true it stays true: a refresh that fails does not make the banner unready.
    /// </summary>
    bool ready;

    Banner(AdUnit adUnit, IBannerListener listener)
        : base(adUnit, AdType.BANNER)
    {
        // Must be set before Load, since each answer is passed to it.
        this.listener = listener;
        Load();
    }

    /// <summary>It has loaded before.</summary>
    public bool RefreshStage { get; private set; }

    public bool Visible { get; private set; }

    /// <summary>Null when nobody here can deliver it.</summary>
    public static Banner? Create(AdUnit adUnit, IBannerListener listener) =>
        adUnit.Server == Cascata.Server ? new(adUnit, listener) : null;

    public override bool IsReady() => ready;

    public override void Show()
    {
        Visible = true;
        base.Show();
    }

    public void Hide()
    {
        Visible = false;
        Network.HideBanner(AdUnit.Value);
    }

    public void Destroy()
    {
        Hide();
        Dispose();
        Network.DestroyBanner(AdUnit.Value);
    }

    /// <summary>
    /// Only the placement is forgotten; the banner stays visible and goes on loading if it did so
    /// before.
    /// </summary>
    public void Dismiss() => AdPlacement = AdPlacement.UNKNOWN;

    // It may still come, and is then as welcome.
    protected override void DidTimeout()
    {
        // Sets TimedOut first, by which the listener can tell a timeout from a refusal.
        base.DidTimeout();
        listener.OnAdFailedToLoad(this);
    }

    protected override void Take(AdNews news)
    {
        switch (news.Event)
        {
            case AdEvent.Loaded or AdEvent.LoadFailed:
                EndLoading();
                // Cleared before the listener is called. A banner that timed out and then loads is
                // first reported as failed, with TimedOut true, and then as loaded, with TimedOut
                // false.
                TimedOut = Loading = false;
                ready |= news.Event == AdEvent.Loaded;
                if (news.Event == AdEvent.Loaded)
                    listener.OnAdLoaded(this);
                else
                    listener.OnAdFailedToLoad(this);
                // Set after the listener is called, so the first answer still reads false there
                // and later ones read true, even if the first was a failure.
                RefreshStage = true;
                break;
            case AdEvent.Clicked:
                listener.OnAdClicked(this);
                break;
            case AdEvent.RevenuePaid:
                listener.OnAdRevenuePaid(this);
                break;
        }
    }
}
