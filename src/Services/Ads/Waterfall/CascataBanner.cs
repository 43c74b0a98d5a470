/*
 * Runs the ad cascade for the banner format and turns the banner's news into analytics events and
 * listener calls. CreateAdvertise hands this object to the banner as its listener, so news comes
 * back to the explicit interface methods, and load news counts only from the banner held in
 * CurrentAdvertise. Display, Hide and Dismiss act on that same banner until Destroy clears it.
 */
namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Domain;

public interface ICascataBannerListener
{
    /// <param name="refresh">The banner was there before, with something else on it.</param>
    void OnAdLoaded(Banner banner, bool refresh);

    void OnAllFailed(bool refresh);
}

/// <summary>Keeps one banner, which renews itself.</summary>
public sealed class CascataBanner : Cascata, IBannerListener
{
    static readonly Kept<CascataBanner> instance = new(static () => new());

    /// <summary>
    /// True from the first reported load until OnAllFailed or Destroy, so the listener can tell a
    /// failure after a loaded banner from one before it.
    /// </summary>
    bool bannerRefreshStage;

    public static ref CascataBanner Instance => ref instance.Value;

    public ICascataBannerListener? Listener { get; private set; }

    protected override AdType AdType => AdType.BANNER;

    protected override string Key => "banner";

    Banner? Banner => (Banner?)CurrentAdvertise;

    public void SetListener(ICascataBannerListener listener) => Listener = listener;

    public bool Display(AdPlacement adPlacement)
    {
        // The result says only that a banner exists, not that it has anything loaded.
        Banner?.Show(adPlacement);
        return Banner is not null;
    }

    public bool Hide()
    {
        Banner?.Hide();
        return Banner is not null;
    }

    public void Dismiss() => Banner?.Dismiss();

    public bool Destroy()
    {
        bannerRefreshStage = false;
        if (Banner is not { } banner)
            return false;
        banner.Destroy();
        // With no current ad, late load news from the destroyed banner no longer matches and is
        // dropped, and Display and Hide return false.
        CurrentAdvertise = null;
        return true;
    }

    protected override AdConfig.AdUnitsConfig Units(AdConfig config) => config.Banner;

    protected override Advertise? CreateAdvertise(AdUnit adUnit) => Ad.Banner.Create(adUnit, this);

    protected override void OnAllFailed()
    {
        Listener?.OnAllFailed(bannerRefreshStage);
        bannerRefreshStage = false;
    }

    void IBannerListener.OnAdLoaded(Banner banner)
    {
        if (banner != CurrentAdvertise)
            return;
        var refresh = banner.RefreshStage;
        Tell("onAdLoaded", banner, $", refresh: {refresh}");
        // A refresh has its request recorded here, just before its success, and skips the
        // request-finished event further down.
        if (refresh)
            AnalyticsService.CascataRequestAdUnit(AdType, banner.AdUnit, true);
        AnalyticsService.CascataRequestAdUnitSuccess(AdType, banner.AdUnit, refresh);
        // A banner already on screen when its ad arrives counts as shown at once; one loaded while
        // hidden is not counted here.
        if (banner.Visible)
        {
            AnalyticsService.CascataShowCount(AdType, refresh);
            AnalyticsService.CascataShow(AdType, banner.AdUnit, ImpressionIndex, refresh);
        }
        if (!refresh)
            AnalyticsService.CascataRequestFinishedSuccess(AdType, banner.AdUnit);
        Listener?.OnAdLoaded(banner, refresh);
        bannerRefreshStage = true;
    }

    void IBannerListener.OnAdFailedToLoad(Banner banner)
    {
        if (banner != CurrentAdvertise)
            return;
        var refresh = banner.RefreshStage;
        if (refresh)
            AnalyticsService.CascataRequestAdUnit(AdType, banner.AdUnit, true);
        TellFailedToLoad(banner, refresh);
    }

    void IBannerListener.OnAdClicked(Banner banner)
    {
        Tell("OnAdClicked", banner);
        AnalyticsService.CascataClicked(AdType, banner.AdUnit);
    }

    void IBannerListener.OnAdRevenuePaid(Banner banner)
    {
        Tell("OnAdRevenuePaid", banner);
        AnalyticsService.CascataRevenuePaid(AdType, banner.AdUnit);
    }
}
