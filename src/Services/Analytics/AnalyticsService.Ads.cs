/*
 * Builds the analytics events for ad placements and for the free-coins button. Placement methods
 * supply an ending, and Track and PlacementEvent put the prefix before it, add the ad unit's
 * parameters and mark the event for the backend. The free-coins methods go through
 * TrackFreeTokensButton, which names the event after the place of the button. That place comes
 * from shared state unless the caller gives one.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.Util.Ad;

public sealed partial class AnalyticsService
{
    public static void PlacementOfferShowCount(AdType adType, AdPlacement adPlacement, AdUnit? adUnit) =>
        Track(adType, adPlacement, "_offer_show_count", adUnit);

    public static void PlacementOfferShow(AdType adType, AdPlacement adPlacement, AdUnit? adUnit) =>
        Track(adType, adPlacement, "_offer_show", adUnit);

    public static void PlacementOfferSkip(AdType adType, AdPlacement adPlacement, AdUnit? adUnit) =>
        Track(adType, adPlacement, "_offer_skip", adUnit);

    /// <summary>
    /// A first showing ends in "_show", a renewed one in "_show_refresh", so the two are counted
    /// apart.
    /// </summary>
    public static void PlacementShow(AdType adType, AdPlacement adPlacement, AdUnit? adUnit, bool refresh) =>
        Track(adType, adPlacement, "_show" + Refresh(refresh), adUnit);

    public static void PlacementShowCount(AdType adType, AdPlacement adPlacement, bool refresh) =>
        Track(adType, adPlacement, "_show_count" + Refresh(refresh));

    public static void PlacementCloseVideo(AdType adType, AdPlacement adPlacement, AdUnit? adUnit) =>
        Track(adType, adPlacement, "_close_video", adUnit);

    public static void PlacementRewarded(AdType adType, AdPlacement adPlacement, AdUnit? adUnit) =>
        Track(adType, adPlacement, "_rewarded", adUnit);

    public static void PlacementShowFail(AdType adType, AdPlacement adPlacement) =>
        Track(adType, adPlacement, "_show_fail", withNet: true);

    public static void PlacementOfferFailTotal(AdType adType, AdPlacement adPlacement) =>
        Track(adType, adPlacement, "_offer_fail_total");

    /// <summary>
    /// Builds its event without PlacementEvent, so it carries no "grp" even for the double daily
    /// reward.
    /// </summary>
    public static void PlacementOfferShowWithoutValue(AdType adType, AdPlacement adPlacement, AdUnit? adUnit) =>
        TrackEvent(
            new AnalyticsEvent(
                GetAdPlacementEventNamePrefix(adType, adPlacement) + "_offer_show_wo_value",
                ParamsOf(adUnit)
            ).ToBackend()
        );

    public static void PlacementOfferClicked(AdType adType, AdPlacement adPlacement, AdUnit? adUnit)
    {
        var ev = PlacementEvent(adType, adPlacement, "_offer_clicked", adUnit);
        // Only this placement reports the coins. Without a player the value is null, which With
        // stores as an empty string.
        if (adPlacement == AdPlacement.PUZZLE_COMPLETE)
            ev.With("current_coins", PlayerService.GetPlayer()?.Coins);
        TrackEvent(ev);
    }

    public static void PlacementOfferFailNoNet(AdType adType, AdPlacement adPlacement)
    {
        // Sends two events, the specific reason and the total, so callers must not send the total
        // themselves.
        Track(adType, adPlacement, "_offer_fail_no_net");
        PlacementOfferFailTotal(adType, adPlacement);
    }

    public static void PlacementOfferFailNotReady(AdType adType, AdPlacement adPlacement)
    {
        // The "net" parameter tells whether there was a connection although no ad was ready. The
        // total follows here too.
        Track(adType, adPlacement, "_offer_fail_not_rdy", withNet: true);
        PlacementOfferFailTotal(adType, adPlacement);
    }

    /// <summary>
    /// Every placement event name starts with this: type, then placement, each as its description
    /// text. Changing the form renames all of those events.
    /// </summary>
    public static string GetAdPlacementEventNamePrefix(AdType adType, AdPlacement adPlacement) =>
        $"plcmt_{adType.ToDescriptionString()}_{adPlacement.ToDescriptionString()}";

    public static void InterPuzzleAdShow() => TrackEvent(new AnalyticsEvent("inter_puzzle_ad_show").ToAppsFlyer());

    public static void AdShow() => TrackEvent(new AnalyticsEvent("ad_show").ToAppsFlyer());

    public static void GameplayOpenZuzozur() => TrackEvent(new("gameplay_open_zuzozur"));

    public static void GameplayOpenZuzozurSkippingAds() => TrackEvent(new("gameplay_open_zuzozur_skipping_ads"));

    public static void ModalYouWonContinue() => TrackEvent(new("modal_you_won_continue"));

    public static void ModalYouWonAdBack() => TrackEvent(new("modal_you_won_ad_back"));

    public static void ModalYouWonAdCollect() => TrackEvent(new("modal_you_won_ad_collect"));

    // The button for free coins. It tells where it stood.
    public static void AdPlcmtFreeTokensBtnAppeared(FreeTokensBtnOrigin origin)
    {
        // A caller that does not know the place gets the one last kept in the state. If that is
        // undefined too, TrackFreeTokensButton sends nothing.
        if (origin == FreeTokensBtnOrigin.UNDEFINED)
            origin = StatePlcmtFreeTokensBtnOrigin;
        // In the bottom menu the button counts as having appeared only while that menu is visible;
        // other places need no such check.
        if (origin != FreeTokensBtnOrigin.MENU_BOTTOM || StatePlcmtFreeTokensBottomMenuVisible)
            TrackFreeTokensButton(origin, "bt_appeared");
    }

    public static void AdPlcmtFreeTokensBtnInactive() =>
        TrackFreeTokensButton(StatePlcmtFreeTokensBtnOrigin, "bt_clicked_inactive", withOrigin: false);

    public static void AdPlcmtFreeTokensBtnClickedActive() =>
        TrackFreeTokensButton(StatePlcmtFreeTokensBtnOrigin, "bt_clicked_active");

    public static void AdPlcmtFreeTokensRewardedVideoless() =>
        TrackFreeTokensButton(StatePlcmtFreeTokensBtnOrigin, "rewarded_videoless");

    public static void AdPlcmtFreeTokensVideoAfterLoading(int tryNumber) =>
        TrackFreeTokensButton(StatePlcmtFreeTokensBtnOrigin, "video_after_loading", withOrigin: false, tryNumber: tryNumber);

    static void TrackFreeTokensButton(FreeTokensBtnOrigin origin, string what, bool withOrigin = true, int? tryNumber = null)
    {
        if (origin == FreeTokensBtnOrigin.UNDEFINED)
            return;
        var inMenu = origin == FreeTokensBtnOrigin.MENU_BOTTOM;
        // For example, "bt_appeared" becomes "rwd_bm_bt_appeared" in the bottom menu and
        // "rwd_store_bt_appeared" elsewhere.
        var ev = new AnalyticsEvent((inMenu ? "rwd_bm_" : "rwd_store_") + what).ToBackend();
        // The bottom menu is already told by the prefix, so only the other places need the
        // parameter.
        if (withOrigin && !inMenu)
            ev.With("origin", origin.ToString().ToLowerInvariant());
        // Tests for null only, so try 0 is still sent.
        if (tryNumber is { } number)
            ev.With("try", number);
        TrackEvent(ev);
    }

    static void Track(AdType adType, AdPlacement adPlacement, string ending, AdUnit? adUnit = null, bool withNet = false)
    {
        var ev = PlacementEvent(adType, adPlacement, ending, adUnit);
        if (withNet)
            ev.With("net", InternetService.Instance.HasInternet());
        TrackEvent(ev);
    }

    static AnalyticsEvent PlacementEvent(AdType adType, AdPlacement adPlacement, string ending, AdUnit? adUnit)
    {
        var ev = new AnalyticsEvent(GetAdPlacementEventNamePrefix(adType, adPlacement) + ending, ParamsOf(adUnit)).ToBackend();
        // Only the double daily reward carries the player's test group, so its results can be
        // compared by group.
        return adPlacement == AdPlacement.DOUBLE_DAILY_REWARD ? ev.With("grp", GrupoABService.Get().DDRwd) : ev;
    }

    /// <summary>
    /// AnalyticsEvent keeps this very dictionary and With writes into it, so two events must not
    /// share one. No ad unit gives a new empty one.
    /// </summary>
    static Dictionary<string, string> ParamsOf(AdUnit? adUnit) => adUnit is null ? [] : GetDefaultAdUnitParams(adUnit);

    static string Refresh(bool refresh) => refresh ? "_refresh" : "";
}
