/*
 * Reports the life of an advertisement, from the request through loading and showing to the click,
 * reward, closing and revenue. The public methods pick a suffix; Cascata puts the prefix for the
 * ad type before it, adds the unit's parameters and marks the event for the backend; TrackEvent
 * sends it. Loaded extends this for the success or failure of a unit's request. Where a method
 * takes a refresh flag, Refresh turns it into a part of the event name.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.Util.Ad;

// How advertisements are looked for, unit by unit.
public sealed partial class AnalyticsService
{
    public static string GetCascataEventNamePrefix(AdType adType) => "wf_" + adType.ToDescriptionString();

    /// <summary>
    /// Numbers are written with the invariant culture, so the device's language doesn't change the
    /// text. Each call makes a new dictionary.
    /// </summary>
    public static Dictionary<string, string> GetDefaultAdUnitParams(AdUnit adUnit)
    {
        var parameters = new Dictionary<string, string>
        {
            ["tier"] = adUnit.Tier.ToString(CultureInfo.InvariantCulture),
            ["impression"] = adUnit.Impression.ToString(CultureInfo.InvariantCulture),
            ["server"] = adUnit.Server,
            ["adUnit"] = adUnit.Value,
            ["ad_request_id"] = adUnit.RequestId.ToString(),
        };
        // An adapter name that is null, empty or blank leaves ntw out rather than sending an empty
        // value.
        if (!string.IsNullOrWhiteSpace(adUnit.MediationAdapterClassName))
            parameters["ntw"] = adUnit.MediationAdapterClassName;
        return parameters;
    }

    public static void CascataRequestStart(AdType adType) => TrackEvent(Cascata(adType, "_request_start"));

    public static void CascataRequestAdUnit(AdType adType, AdUnit adUnit, bool refresh) =>
        TrackEvent(Cascata(adType, "_request_adunit" + Refresh(refresh), adUnit));

    public static void CascataRequestAdUnitSuccess(AdType adType, AdUnit adUnit, bool refresh) =>
        TrackEvent(Loaded(adType, "_request_adunit_success", adUnit, refresh));

    public static void CascataRequestAdUnitFailed(AdType adType, AdUnit adUnit, bool refresh) =>
        TrackEvent(Loaded(adType, "_request_adunit_failed", adUnit, refresh));

    public static void CascataRequestAdUnitTimeout(AdType adType, AdUnit adUnit, bool refresh) =>
        TrackEvent(Cascata(adType, "_request_adunit_timeout" + Refresh(refresh), adUnit));

    public static void CascataRequestFinishedSuccess(AdType adType, AdUnit adUnit) =>
        TrackEvent(Cascata(adType, "_request_finished_success", adUnit));

    public static void CascataRequestFinishedFailed(AdType adType, int size) =>
        TrackEvent(Cascata(adType, "_request_finished_failed").With("size", size));

    public static void CascataShowCount(AdType adType, bool refresh) =>
        TrackEvent(Cascata(adType, "_show_count" + Refresh(refresh)));

    public static void CascataShowSdk(AdType adType, AdUnit adUnit) => TrackEvent(Cascata(adType, "_show_sdk", adUnit));

    public static void CascataShowNotReady(AdType adType, AdUnit adUnit) =>
        TrackEvent(Cascata(adType, "_show_not_ready", adUnit));

    public static void CascataShowFailedNull(AdType adType) => TrackEvent(Cascata(adType, "_show_failed_null"));

    public static void CascataClicked(AdType adType, AdUnit adUnit) => TrackEvent(Cascata(adType, "_clicked", adUnit));

    public static void CascataRewarded(AdType adType, AdUnit adUnit) => TrackEvent(Cascata(adType, "_rewarded", adUnit));

    /// <summary>
    /// One showing gives two events: the first without the wf_ prefix, for AppsFlyer too if the
    /// type is REWARDED, the second with the prefix and for the backend. Both carry
    /// times_shown_today.
    /// </summary>
    public static void CascataShow(AdType adType, AdUnit adUnit, int timesShownToday, bool refresh)
    {
        TrackEvent(
            new AnalyticsEvent($"{adType.ToDescriptionString()}_show{Refresh(refresh)}", GetDefaultAdUnitParams(adUnit))
                .With("times_shown_today", timesShownToday)
                .ToAppsFlyer(adType == AdType.REWARDED)
        );
        TrackEvent(Cascata(adType, "_show" + Refresh(refresh), adUnit).With("times_shown_today", timesShownToday));
    }

    public static void CascataShowSdkFailed(AdType adType, AdUnit adUnit, string? error)
    {
        var ev = Cascata(adType, "_show_sdk_failed", adUnit);
        // Without an error text the parameter is left out, not sent blank.
        TrackEvent(string.IsNullOrWhiteSpace(error) ? ev : ev.With("error", error));
    }

    public static void CascataClosed(AdType adType, AdUnit adUnit)
    {
        var ev = Cascata(adType, "_closed", adUnit);
        // A banner is reported without screen_duration; other types get the time in whole
        // milliseconds.
        TrackEvent(adType == AdType.BANNER ? ev : ev.With("screen_duration", Milliseconds(adUnit.ScreenDurationTime)));
    }

    public static void CascataRevenuePaid(AdType adType, AdUnit adUnit)
    {
        // Zero or negative revenue sends nothing, so a _revenue event carries an amount above
        // zero.
        if (adUnit.Revenue > 0)
            TrackEvent(Cascata(adType, "_revenue", adUnit).With("currency", "USD").With("revenue", adUnit.Revenue));
    }

    static AnalyticsEvent Loaded(AdType adType, string what, AdUnit adUnit, bool refresh)
    {
        var ev = Cascata(adType, what + Refresh(refresh), adUnit);
        // The load time goes along just when this was not a refresh.
        return refresh ? ev : ev.With("duration", Milliseconds(adUnit.LoadTime));
    }

    /// <summary>
    /// Joins wf_, the description of the ad type and the suffix in that order: a type described as
    /// banner with _clicked gives wf_banner_clicked.
    /// </summary>
    static AnalyticsEvent Cascata(AdType adType, string what, AdUnit? adUnit = null) =>
        new AnalyticsEvent(GetCascataEventNamePrefix(adType) + what, ParamsOf(adUnit)).ToBackend();

    /// <summary>
    /// Halves are rounded away from zero: 2.5 ms gives 3, where the default rounding to even would
    /// give 2.
    /// </summary>
    static string Milliseconds(TimeSpan time) =>
        Math.Round(time.TotalMilliseconds, MidpointRounding.AwayFromZero).ToString("0", CultureInfo.InvariantCulture);
}
