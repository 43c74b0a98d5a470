/*
 * Turns what happens to advertisements into analytics events, both for showings and for offers of
 * rewarded videos. OfferVideo counts an offer and finds out whether it can be made, Show reports
 * each attempt and its result, and the closing events end in TrackAdCloseForPlacement. For
 * FREE_TOKENS two flags keep the order: first the count, then one offer, then nothing more until
 * ResetFreeTokensPlacementEventCycle clears both.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Util.Ad;

// What the analytics hear. The button for free coins is evaluated often, but told of once until an advertisement has ended.
public sealed partial class AdService
{
    /// <summary>
    /// Within a cycle these go from neither, to the count alone, to both, because
    /// TrackAdOfferShowForPlacement refuses while the count is missing.
    /// </summary>
    bool freeTokensPlacementEventAppearedCountSent,
        freeTokensPlacementEventAppearedSent;

    static AdUnit? RewardedUnit => CascataRewarded.Instance.GetAdUnit();

    public void TrackAdShowCountForPlacement(AdType adType, AdPlacement plcmt, bool refresh) =>
        AnalyticsService.PlacementShowCount(adType, plcmt, refresh);

    public void TrackAdShowForPlacement(AdType adType, AdPlacement plcmt, bool refresh)
    {
        // The general events add to the placement event below. An INTERSTITIAL at GOING_TO_PUZZLE
        // sends all three, a REWARDED at FREE_TOKENS sends AdShow and PlacementShow, and a BANNER
        // sends PlacementShow alone.
        if (adType is AdType.INTERSTITIAL && plcmt != AdPlacement.UNKNOWN)
            AnalyticsService.InterPuzzleAdShow();
        if (adType is AdType.INTERSTITIAL or AdType.REWARDED && plcmt != AdPlacement.UNKNOWN)
            AnalyticsService.AdShow();
        AnalyticsService.PlacementShow(adType, plcmt, GetCurrentAdvertise(adType)?.AdUnit, refresh);
    }

    public void TrackAdShowFailForPlacement(AdType adType, AdPlacement plcmt)
    {
        if (plcmt == AdPlacement.FREE_TOKENS)
        {
            // A failure counts here only if its offer was counted in this cycle. Reporting it also
            // ends the cycle, so the next evaluation is counted as a new offer.
            if (!freeTokensPlacementEventAppearedCountSent)
                return;
            ResetFreeTokensPlacementEventCycle();
        }
        AnalyticsService.PlacementShowFail(adType, plcmt);
    }

    public void TrackAdOfferShowCountForPlacement(AdPlacement plcmt)
    {
        if (plcmt == AdPlacement.FREE_TOKENS)
        {
            if (freeTokensPlacementEventAppearedCountSent)
                return;
            freeTokensPlacementEventAppearedCountSent = true;
        }
        AnalyticsService.PlacementOfferShowCount(AdType.REWARDED, plcmt, RewardedUnit);
    }

    public void TrackAdOfferShowForPlacement(AdPlacement plcmt)
    {
        if (plcmt == AdPlacement.FREE_TOKENS)
        {
            if (!freeTokensPlacementEventAppearedCountSent || freeTokensPlacementEventAppearedSent)
                return;
            freeTokensPlacementEventAppearedSent = true;
        }
        AnalyticsService.PlacementOfferShow(AdType.REWARDED, plcmt, RewardedUnit);
    }

    public void TrackAdOfferShowWithoutValue(AdPlacement plcmt) =>
        AnalyticsService.PlacementOfferShowWithoutValue(AdType.REWARDED, plcmt, RewardedUnit);

    public void TrackAdOfferClicked(AdPlacement plcmt) =>
        AnalyticsService.PlacementOfferClicked(AdType.REWARDED, plcmt, RewardedUnit);

    public void TrackAdOfferSkip(AdPlacement plcmt) => AnalyticsService.PlacementOfferSkip(AdType.REWARDED, plcmt, RewardedUnit);

    public void TrackAdOfferFailNotReady(AdPlacement plcmt) =>
        AnalyticsService.PlacementOfferFailNotReady(AdType.REWARDED, plcmt);

    public void TrackAdOfferFailNoNet(AdPlacement plcmt) => AnalyticsService.PlacementOfferFailNoNet(AdType.REWARDED, plcmt);

    public void ResetFreeTokensPlacementEventCycle() =>
        freeTokensPlacementEventAppearedCountSent = freeTokensPlacementEventAppearedSent = false;

    void TrackAdCloseForPlacement(AdType adType, Advertise ad)
    {
        // An interstitial that closes starts the cycle anew just as a video does, whatever its
        // placement.
        ResetFreeTokensPlacementEventCycle();
        AnalyticsService.PlacementCloseVideo(adType, ad.AdPlacement, ad.AdUnit);
    }

    /// <summary>A video is there and can be watched. Tells of the offer, or why there is none.</summary>
    bool OfferVideo(AdPlacement placement)
    {
        TrackAdOfferShowCountForPlacement(placement);
        // Readiness is asked before the connection, so with neither a video nor a connection only
        // the not-ready event is sent.
        if (!IsRewardedReady())
            TrackAdOfferFailNotReady(placement);
        else if (!InternetService.Instance.HasInternet())
            TrackAdOfferFailNoNet(placement);
        else
            return true;
        return false;
    }
}
