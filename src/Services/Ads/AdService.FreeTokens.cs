/*
 * Offers coins for watching a video and keeps the two limits, per day and per period, in the
 * stored user defaults. CanShowButtonForPlacementFreeTokens and the badge methods ask first
 * whether the player may see the offer, then whether chances are left. Those checks also write:
 * they set a count back to zero when its day or period is over. ShowAdForPlacementFreeTokens
 * relies on that and only adds to the counts, so a check has to run before it. A click spends the
 * chance first, then plays a video or waits for one.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Service.UserDefaultsService;

// Coins for a video, so many a day and so many a period. A period begins with its first video.
public sealed partial class AdService
{
    const string FREE_TOKENS_OPPORTUNITIES_USED_THIS_PERIOD = "0568E825-8C11-484F-B526-9C7A7699D40C";
    const string FREE_TOKENS_PERIOD_END = "E2CBB5B3-9417-4604-84A8-B311CD14D193";

    static AdConfig.PlacementFreeTokensAdConfig? FreeTokens => Config?.FreeTokens;

    public bool CanSeePlacementFreeTokens() =>
        FreeTokens is { Active: true } config
        && PlayerService.GetPlayer() is { } player
        && DnaService.Get() is { } dna
        && (dna.VePlcmtFreeTokens || player.Coins <= config.MaxDeTokensParaVer);

    /// <summary>
    /// Compares dates, not hours: a video at 23:59 no longer counts at 0:00. Without a config the
    /// limit is null, the comparison is false, and no chance is left.
    /// </summary>
    public bool CheckViewDailyLimitForPlacementFreeTokens()
    {
        if (GetLastDayWatchedPlcmtFreeTokens().Date != DateTimeProvider.Now.Date)
            ResetNumberOfVideosWatchedForPlcmtFreeTokensToday();
        return GetNumberOfVideosWatchedForPlcmtFreeTokensToday() < FreeTokens?.LimiteDeVideosDiario;
    }

    /// <summary>
    /// Sets only the count back, not the stored end. The new end is written by the next click,
    /// which finds the count at 0. With a period of 4 hours, an end 10 hours ahead also counts as
    /// over.
    /// </summary>
    public bool CheckCoolDownForPlacementFreeTokens()
    {
        // An end further away than a period is long was set by a clock that was wrong.
        if (
            GetFreeTokensPeriodEnd() is var end
            && (end <= DateTimeProvider.Now || end > DateTimeProvider.Now + FreeTokens?.DuracaoDoPeriodo)
        )
            ResetFreeTokensOpportunitiesUsed();
        return GetFreeTokensOpportunitiesUsedThisPeriod() < FreeTokens?.LimiteDeVideosPorPeriodo;
    }

    /// <summary>
    /// Tells which limit holds the player back: the period's end while the day still has videos
    /// left, otherwise the coming midnight.
    /// </summary>
    public DateTime GetCoolDownDateForPlacementFreeTokens() =>
        CheckViewDailyLimitForPlacementFreeTokens() ? GetFreeTokensPeriodEnd() : DateTimeProvider.Now.Date.AddDays(1);

    /// <summary>Rich players who never use the offer are no longer reminded of it.</summary>
    public bool CheckHideBadgeWhenNotUsedRule()
    {
        if (FreeTokens is not { } config || PlayerService.GetPlayer() is not { } player)
            return false;
        // True means that the badge may be shown. With a limit of 10 it stays for counts 0 to 10
        // and goes at 11. PuzzleFinished raises the count, and a click on the offer sets it to
        // zero.
        if (player.Coins > config.MinDeTokensParaEsconderBadge)
        {
            SetIsOverTokensThresholdForNotUsingPlcmtFreeTokens(true);
            return GetNumberOfPuzzlesCompletedWhileNotUsingPlcmtFreeTokens() <= config.NumeroDePuzzlesSemUsarParaEsconderBadge;
        }
        // Acts once when a player drops back to the threshold or below it, so that the next rich
        // spell starts counting from zero.
        if (GetIsOverTokensThresholdForNotUsingPlcmtFreeTokens())
        {
            ResetNumberOfPuzzlesCompletedWhileNotUsingPlcmtFreeTokens();
            SetIsOverTokensThresholdForNotUsingPlcmtFreeTokens(false);
        }
        return true;
    }

    public void PuzzleFinished() => IncrementNumberOfPuzzlesCompletedWhileNotUsingPlcmtFreeTokens();

    public PlacementFreeTokensOfferInfo CanShowButtonForPlacementFreeTokens()
    {
        if (!CanSeePlacementFreeTokens())
            return new(false, false, DateTime.MinValue);
        if (!HasChancesLeft())
            return new(true, true, GetCoolDownDateForPlacementFreeTokens());
        // The result is left aside on purpose: the button shows even without a loaded video, since
        // a click can wait for one. The call is there for its tracking.
        OfferFreeTokens();
        return new(true, false, DateTime.MinValue);
    }

    public bool CanShowBadgeModalOutOfTokensForPlacementFreeTokens() => CanShowBadge(FreeTokens?.BadgeModalOutOfTokensActive);

    public bool CanShowBadgeMenuTopForPlacementFreeTokens()
    {
        if (!CanShowBadge(FreeTokens?.BadgeMenuTopActive))
            return false;
        // Here -1 stands for "not stored yet", so only the first showing records the puzzle
        // number.
        if (GetProgressWhenBadgeWasFirstShown() == -1)
            SetProgressWhenBadgeWasFirstShown(Progress.NumeroDoPuzzle);
        return true;
    }

    public bool CanShowBadgeMenuTopGameplayForPlacementFreeTokens() =>
        CanShowBadge(
            FreeTokens?.BadgeMenuTopActive == true && Progress.NumeroDoPuzzle >= FreeTokens.PuzzleMinParaVerBadgeNoGameplay
        );

    public bool IsAdReadyForPlacementFreeTokens() => IsRewardedReady();

    /// <summary>The chance is used up by the click, whether or not a video comes.</summary>
    /// <param name="callback">Hears whether a video has begun.</param>
    public void ShowAdForPlacementFreeTokens(IAdServiceRewardedEventHandler handler, Action<bool> callback)
    {
        TrackAdOfferClicked(AdPlacement.FREE_TOKENS);
        // Must be asked before the count goes up, because only the first video of a period sets
        // its end. Later videos leave the end where it is.
        if (GetFreeTokensOpportunitiesUsedThisPeriod() == 0)
            SetFreeTokensPeriodEnd();
        IncrementFreeTokensOpportunitiesUsed();
        IncrementNumberOfVideosWatchedForPlcmtFreeTokensToday();
        ResetNumberOfPuzzlesCompletedWhileNotUsingPlcmtFreeTokens();
        SetLastDayWatchedPlcmtFreeTokens();
        if (IsRewardedReady())
        {
            callback(ShowRewarded(handler, AdPlacement.FREE_TOKENS));
            return;
        }
        Initialize();
        // The callback given to this method is called later in this case, not before it returns,
        // unless the waiting time is 1 or less. Without a config that time is 0 and the answer
        // comes at once.
        CheckPlacementFreeTokensAvailabilityRoutine(1, FreeTokens?.TempoDeEsperaCasoNoFill ?? 0, (ready, tryNumber) =>
        {
            if (!ready)
            {
                TrackAdShowFailForPlacement(AdType.REWARDED, AdPlacement.FREE_TOKENS);
                callback(false);
                return;
            }
            TrackAdOfferShowForPlacement(AdPlacement.FREE_TOKENS);
            AnalyticsService.AdPlcmtFreeTokensVideoAfterLoading(tryNumber);
            callback(ShowRewarded(handler, AdPlacement.FREE_TOKENS));
        });
    }

    /// <summary>Looks every second whether a video has come.</summary>
    public void CheckPlacementFreeTokensAvailabilityRoutine(int tryNumber, int maxTries, Action<bool, int> callback)
    {
        // The first look is try 1, so a maximum of 3 means looks at 0, 1 and 2 seconds. The last
        // look answers either way, which ends the chain.
        if (IsRewardedReady() || tryNumber >= maxTries)
            callback(IsRewardedReady(), tryNumber);
        else
            InternetService.Instance.RunDelayed(1, () =>
                CheckPlacementFreeTokensAvailabilityRoutine(tryNumber + 1, maxTries, callback)
            );
    }

    public static int GetFreeTokensOpportunitiesUsedThisPeriod() => GetInt(FREE_TOKENS_OPPORTUNITIES_USED_THIS_PERIOD, 0);

    public static void IncrementFreeTokensOpportunitiesUsed() =>
        Save(FREE_TOKENS_OPPORTUNITIES_USED_THIS_PERIOD, GetFreeTokensOpportunitiesUsedThisPeriod() + 1);

    public static void ResetFreeTokensOpportunitiesUsed() => Save(FREE_TOKENS_OPPORTUNITIES_USED_THIS_PERIOD, 0);

    public static DateTime GetFreeTokensPeriodEnd() => GetDateTime(FREE_TOKENS_PERIOD_END);

    public static void SetFreeTokensPeriodEnd()
    {
        // Without a config or a player no end is saved, and the old one stays.
        if (FreeTokens is { } config && PlayerService.GetPlayer() is not null)
            Save(FREE_TOKENS_PERIOD_END, DateTimeProvider.Now + config.DuracaoDoPeriodo);
    }

    /// <summary>
    /// The day is asked first; when it is used up, the period is neither looked at nor set back.
    /// </summary>
    bool HasChancesLeft() => CheckViewDailyLimitForPlacementFreeTokens() && CheckCoolDownForPlacementFreeTokens();

    /// <summary>
    /// OfferFreeTokens has to stay last, because it tracks an offer. Placed earlier, it would count
    /// offers for badges that the other rules then hide.
    /// </summary>
    bool CanShowBadge(bool? active) =>
        active == true && CanSeePlacementFreeTokens() && HasChancesLeft() && CheckHideBadgeWhenNotUsedRule() && OfferFreeTokens();

    /// <summary>Whether a video is there already.</summary>
    bool OfferFreeTokens()
    {
        // Counts the wish to offer even when no video is there; the second tracking call below
        // needs a loaded one.
        TrackAdOfferShowCountForPlacement(AdPlacement.FREE_TOKENS);
        if (!IsRewardedReady())
            return false;
        TrackAdOfferShowForPlacement(AdPlacement.FREE_TOKENS);
        return true;
    }
}
