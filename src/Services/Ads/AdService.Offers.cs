/*
 * Makes and tracks the offers of a video for the doubled daily reward, for a lost streak and for a
 * crossword. The streak and crossword offers answer at once through OfferShownVideo. The daily one
 * answers through a callback, as it may look for a video and the net several times. It also rests
 * for some days after too many skips, which are stored and cleared again when the player accepts.
 */
namespace Quorvel.Pelliwick.Service;

using static Quorvel.Pelliwick.Service.UserDefaultsService;

// Videos that double the daily reward, save a streak, or open a crossword of a past day.
public sealed partial class AdService
{
    public bool CanSeePlacementDoubleDailyRwd() =>
        Config?.DoubleDailyReward.Active == true
        && PlayerService.GetPlayer() is not null
        && GrupoABService.CanSeeDoubleDailyReward();

    /// <param name="callback">Hears whether the offer can be made; a video is waited for a few seconds.</param>
    public void CanShowPlacementDoubleDailyRwd(Action<bool> callback)
    {
        var config = Config?.DoubleDailyReward;
        // Open while the skips are below the limit, or once enough whole days have passed since it
        // was reached: 2 days and 23 hours count as 2. The config is read only after the first
        // condition has shown that it exists.
        var open =
            CanSeePlacementDoubleDailyRwd()
            && (
                GetNumberOfTimesDoubleDailyRewardSkipped() < config!.NrDeVezesParaSkipar
                || (DateTimeProvider.Now - GetDateDoubleDailyRewardReachThresholdSkips()).Days >= config.NrDeDiasQueNaoMostra
            );
        if (!open)
        {
            callback(false);
            return;
        }
        TrackAdOfferShowCountForPlacement(AdPlacement.DOUBLE_DAILY_REWARD);
        CheckDdrAvailability(1, config!.NrDeTentativas, callback);
    }

    public void CheckDdrAvailability(int tryNumber, int maxTries, Action<bool> callback)
    {
        // Looks once a second until video and net are both there, or the tries run out. A maximum
        // of 5 means at most 4 seconds of waiting; 1 or less means a single look. Failures are
        // tracked on the last try only, and both can be tracked together.
        var last = tryNumber >= maxTries;
        var ready = IsRewardedReady();
        var online = InternetService.Instance.HasInternet();
        if (last && !ready)
            TrackAdOfferFailNotReady(AdPlacement.DOUBLE_DAILY_REWARD);
        if (last && !online)
            TrackAdOfferFailNoNet(AdPlacement.DOUBLE_DAILY_REWARD);
        if (ready && online)
            TrackAdOfferShowForPlacement(AdPlacement.DOUBLE_DAILY_REWARD);
        if (last || ready && online)
            callback(ready && online);
        else
            InternetService.Instance.RunDelayed(1, () => CheckDdrAvailability(tryNumber + 1, maxTries, callback));
    }

    public void SkippedPlacementDoubleDailyReward()
    {
        if (Config?.DoubleDailyReward is not { } config)
            return;
        TrackAdOfferSkip(AdPlacement.DOUBLE_DAILY_REWARD);
        IncrementNumberOfTimesDoubleDailyRewardSkipped();
        // The count stays at the limit after the rest, so one more skip then records a new date
        // and the offer rests again.
        if (GetNumberOfTimesDoubleDailyRewardSkipped() >= config.NrDeVezesParaSkipar)
            SetDateDoubleDailyRewardReachedThresholdSkips();
    }

    public bool ShowAdForPlacementDoubleDailyRwd(IAdServiceRewardedEventHandler handler)
    {
        // Accepting clears the skips and their date before the video is asked for, so they stay
        // cleared even if none begins.
        ResetNumberOfTimesDoubleDailyRewardSkipped();
        ResetDateDoubleDailyRewardReachedThresholdSkips();
        return ShowOffered(handler, AdPlacement.DOUBLE_DAILY_REWARD);
    }

    public bool IsAdReadyForPlacementDoubleDailyReward() => IsRewardedReady();

    public bool CanSeePlacementStreakRecovery() => Config?.StreakRecovery.Active == true;

    public bool CanSeePlacementUnlockCrossword() => Config?.UnlockCrossword.Active == true;

    public bool CanShowPlacementStreakRecovery() =>
        CanSeePlacementStreakRecovery() && OfferShownVideo(AdPlacement.STREAK_RECOVERY);

    public bool CanShowPlacementUnlockCrossword() =>
        CanSeePlacementUnlockCrossword() && OfferShownVideo(AdPlacement.UNLOCK_CROSSWORD);

    public void SkippedPlacementStreakRecovery() => TrackAdOfferSkip(AdPlacement.STREAK_RECOVERY);

    public bool ShowAdForPlacementStreakRecovery(IAdServiceRewardedEventHandler handler) =>
        ShowOffered(handler, AdPlacement.STREAK_RECOVERY);

    public bool ShowAdForPlacementUnlockCrossword(IAdServiceRewardedEventHandler handler) =>
        ShowOffered(handler, AdPlacement.UNLOCK_CROSSWORD);

    public bool IsAdReadyForPlacementStreakRecovery() => IsRewardedReady();

    public bool IsAdReadyForPlacementUnlockCrossword() => IsRewardedReady();

    /// <summary>
    /// Tracks the click first, so it counts even when no video can be shown.
    /// </summary>
    bool ShowOffered(IAdServiceRewardedEventHandler handler, AdPlacement placement)
    {
        TrackAdOfferClicked(placement);
        return ShowRewarded(handler, placement);
    }

    /// <summary>
    /// Asking is itself tracked as showing the offer, so call it only when the offer would really
    /// appear.
    /// </summary>
    bool OfferShownVideo(AdPlacement placement)
    {
        if (!OfferVideo(placement))
            return false;
        TrackAdOfferShowForPlacement(placement);
        return true;
    }
}
