/*
 * Load fetches the configured lists, sets the day's count back when the date has changed and lets
 * LoadAdvertise ask the first unit. A derived class makes the advertisement and calls
 * LoadAdvertise again to move on to the next unit, until one delivers or OnAllFailed ends the
 * round. Show uses up the loaded advertisement and raises the count, which selects the list for
 * the next round. The count and its date are kept in the user defaults, under names that begin
 * with Key.
 */
namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;

/// <summary>
/// Finds advertisements of one format: it asks one unit after the other until one delivers. Whom it asks depends on how many
/// were shown today.
/// </summary>
public abstract class Cascata
{
    /// <summary>The only one that delivers.</summary>
    internal const string Server = "max";

    List<Impression> impressions = [];
    /// <summary>
    /// Points to the unit to be asked next, so it is already one past the one that is loading.
    /// </summary>
    int currentAdUnitIndex;

    public Advertise? CurrentAdvertise { get; protected set; }

    protected abstract AdType AdType { get; }

    /// <summary>Begins the names under which the numbers of the day are kept.</summary>
    protected abstract string Key { get; }

    string KeyImpressionIndex => Key + "_daily_impression_index";

    string KeyImpressionLastDate => Key + "_impression_last_date";

    /// <summary>
    /// Read from and written to the stored value each time, so the count outlives a restart of the
    /// game.
    /// </summary>
    protected int ImpressionIndex
    {
        get => UserDefaultsService.GetInt(KeyImpressionIndex, 0);
        set => UserDefaultsService.Save(KeyImpressionIndex, value);
    }

    public bool IsReady() => CurrentAdvertise?.IsReady() == true;

    public bool IsPlaying() => CurrentAdvertise?.IsPlaying() == true;

    public bool IsLoading() => CurrentAdvertise?.IsLoading() == true;

    public void Load()
    {
        // Keeps a second call from throwing away an advertisement that is ready, on screen or on
        // its way.
        if (IsReady() || IsPlaying() || IsLoading())
            return;
        impressions = ConfigService.GetAdConfig() is { } config ? GetImpressions(config) : [];
        if (impressions.Count == 0)
            return;
        currentAdUnitIndex = 0;
        // The date is compared only when a round of loading starts. If the stored date is
        // yesterday's and the index is 4, it becomes 0 and the first list is used again.
        if (UserDefaultsService.GetDateTime(KeyImpressionLastDate).Date != DateTimeProvider.Now.Date)
        {
            UserDefaultsService.Save(KeyImpressionLastDate, DateTimeProvider.Now);
            ImpressionIndex = 0;
        }
        AnalyticsService.CascataRequestStart(AdType);
        LoadAdvertise();
    }

    public bool Show(AdPlacement adPlacement)
    {
        AnalyticsService.CascataShowCount(AdType, false);
        if (CurrentAdvertise is { } ad && ad.IsReady())
        {
            // Raised before the report, so the first advertisement of the day is reported as
            // number 1 although its list had index 0.
            ImpressionIndex++;
            AnalyticsService.CascataShow(AdType, ad.AdUnit, ImpressionIndex, false);
            ad.Show(adPlacement);
            return true;
        }
        if (CurrentAdvertise is { } unready)
            AnalyticsService.CascataShowNotReady(AdType, unready.AdUnit);
        else
            AnalyticsService.CascataShowFailedNull(AdType);
        // Prepares for a later attempt; this one still returns false. If a load is already
        // running, nothing happens.
        Load();
        return false;
    }

    protected abstract AdConfig.AdUnitsConfig Units(AdConfig config);

    /// <summary>Null when nobody here can deliver it.</summary>
    protected abstract Advertise? CreateAdvertise(AdUnit adUnit);

    protected abstract void OnAllFailed();

    /// <summary>Asks the next unit.</summary>
    protected void LoadAdvertise()
    {
        // The old one must stop listening before the next is made, since both may have the same
        // unit and would hear the same news.
        CurrentAdvertise?.Dispose();
        CurrentAdvertise = null;
        // Beyond the last list the last one is used again: with 3 lists, index 5 gives list 2.
        // There must be at least one list, which Load makes sure of before it calls this.
        var units = impressions[Math.Min(ImpressionIndex, impressions.Count - 1)].AdUnits;
        // Units for which CreateAdvertise gives null are passed over without a request event. With
        // no unit left, or none to begin with, the round ends as failed.
        while (CurrentAdvertise is null)
        {
            if (currentAdUnitIndex >= units.Count)
            {
                AnalyticsService.CascataRequestFinishedFailed(AdType, units.Count);
                OnAllFailed();
                return;
            }
            var unit = units[currentAdUnitIndex++];
            CurrentAdvertise = CreateAdvertise(unit);
            if (CurrentAdvertise is not null)
                AnalyticsService.CascataRequestAdUnit(AdType, unit, false);
        }
    }

    protected void Tell(string what, Advertise ad, string more = "") =>
        CrashReports.Breadcrumb($"[{GetType().Name}] {what} received from: {ad.InstanceId}, adUnit: {ad.AdUnit}{more}");

    protected void TellLoaded(Advertise ad)
    {
        Tell("onAdLoaded", ad);
        AnalyticsService.CascataRequestAdUnitSuccess(AdType, ad.AdUnit, false);
        AnalyticsService.CascataRequestFinishedSuccess(AdType, ad.AdUnit);
    }

    /// <summary>
    /// Reads TimedOut, so it has to be called before that flag is cleared.
    /// </summary>
    protected void TellFailedToLoad(Advertise ad, bool refresh)
    {
        Tell(ad.TimedOut ? "onAdFailedToLoad timed out" : "onAdFailedToLoad", ad);
        if (ad.TimedOut)
            AnalyticsService.CascataRequestAdUnitTimeout(AdType, ad.AdUnit, refresh);
        else
            AnalyticsService.CascataRequestAdUnitFailed(AdType, ad.AdUnit, refresh);
    }

    /// <summary>
    /// Impression and Tier come from the positions in the configuration: the second unit of the
    /// first list gets 0 and 1. Each round makes new units, so request ids and load figures start
    /// afresh.
    /// </summary>
    List<Impression> GetImpressions(AdConfig config) =>
        [
            .. Units(config)
                .Impressions.Select(
                    static (tiers, impression) =>
                        new Impression([
                            .. tiers.Select(
                                (unit, tier) => new AdUnit(impression, tier, unit.Server, unit.Value, unit.Timeout, unit.Settings)
                            ),
                        ])
                ),
        ];
}
