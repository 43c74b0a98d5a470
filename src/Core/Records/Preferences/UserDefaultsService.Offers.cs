/*
 * Counts how often the player watches, skips or dismisses offers of videos, and notes the dates
 * and places where that happened. Callers read the counts and dates, apply their own limits, then
 * increment or reset; no limit is enforced here. Two counters are cleared by ResetDailyKeys when a
 * new day of play begins, while the others last until their own reset method is called, whatever
 * their names say about days. The key texts differ in style, spaces and capitals included, and
 * must stay as they are to find values already saved.
 */
namespace Quorvel.Pelliwick.Service;

// Videos for coins, and how often the player took or skipped them.
public static partial class UserDefaultsService
{
    /// <summary>
    /// This and the next key are the ones that ResetDailyKeys deletes, after which both counts read
    /// as 0.
    /// </summary>
    const string DailyRewardedVideosUsed = "daily_rewarded_videos_used";
    const string DailyRewardedAdsWatched = "daily_puzzlecomplete_rewarded_videos_watched";
    const string BannerDailyImpressionIndex = "banner_daily_impression_index";
    const string BannerLastDate = "banner_last_date";
    const string ZuzozurOfferDismissed = "zuzozur offer dismissed";
    const string ZuzozurOfferDismissedDate = "zuzozur offer dismissed_date";
    const string ZuzozurSkippedAfterZeroCoins = "number_of_times_zuzozur_skipped_button_after_zero_coins_key";
    const string DoubleDailyRewardSkipped = "NUMBER_OF_TIMES_DDR_SKIPPED";
    const string DoubleDailyRewardThresholdDate = "DATE_DDR_REACHED_THRESHOLD_SKIPS";
    const string FreeTokensLastDay = "LAST_DAY_WATCHED_PLCMT_FREE_TOKENS";
    const string FreeTokensVideosToday = "NUMBER_OF_VIDEOS_WATCHED_FOR_PLCMT_FREE_TOKENS";
    const string FreeTokensOverThreshold = "IS_OVER_TOKENS_THRESHOLD_FOR_NOT_USING_PLCMT_FREE_TOKENS";
    const string FreeTokensPuzzlesWithout = "NUMBER_OF_PUZZLE_COMPLETED_WHILE_NOT_USING_PLCMT_FREE_TOKENS";
    const string MapBadgeAsPlay = "SEE_MAP_BADGE_AS_PLAY";
    const string ProgressAtFirstBadge = "PUZZLE_WHEN_BADGE_WAS_FIRST_SHOWN";

    public static int GetDailyRewardedVideosUsed() => GetInt(DailyRewardedVideosUsed, 0);

    public static void UseDailyRewardedVideo() => Increment(DailyRewardedVideosUsed);

    public static int GetRewardedAdsWatched() => GetInt(DailyRewardedAdsWatched, 0);

    public static void WatchRewardedAdForTokens() => Increment(DailyRewardedAdsWatched);

    public static int GetBannerDailyImpressionIndex() => GetInt(BannerDailyImpressionIndex, 0);

    public static void SetBannerDailyImpressionIndex(int index) => Save(BannerDailyImpressionIndex, index);

    public static string GetBannerLastDate() => GetString(BannerLastDate);

    public static void SetBannerLastDate(string date) => Save(BannerLastDate, date);

    /// <summary>
    /// The place is world, group and puzzle: 2, 5 and 7 give "zuzozur_offer_shown_2_5_7". Getter
    /// and setter must pass them in the same order, or the note is not found.
    /// </summary>
    public static bool GetZuzozurOfferShown(int world, int group, int puzzle) => GetBool(ZuzozurOfferShown(world, group, puzzle));

    public static void SetZuzozurOfferShown(int world, int group, int puzzle) => Save(ZuzozurOfferShown(world, group, puzzle), 1);

    /// <summary>
    /// The player's locale code is part of the key, so an offer seen in one locale counts as not
    /// yet shown for the same pack and puzzle in another.
    /// </summary>
    public static bool GetZuzozurOfferShownInPackPuzzle(Guid packId, int puzzle) =>
        GetBool(ZuzozurOfferShown(PlayerLocale.Code, packId, puzzle));

    public static void SetZuzozurOfferShownInPackPuzzle(Guid packId, int puzzle) =>
        Save(ZuzozurOfferShown(PlayerLocale.Code, packId, puzzle), 1);

    /// <summary>
    /// Map puzzles and pack puzzles share this pattern. Two plain numbers on one side, and a locale
    /// code with a Guid on the other, keep their keys apart.
    /// </summary>
    static string ZuzozurOfferShown(object place, object part, int puzzle) => $"zuzozur_offer_shown_{place}_{part}_{puzzle}";

    public static int GetZuzozurOfferDismissed() => GetInt(ZuzozurOfferDismissed, 0);

    /// <summary>
    /// Keeps the latest date and the running count together, so a caller can wait both by time
    /// since the last dismissal and by how many there were.
    /// </summary>
    public static void SetZuzozurOfferDismissed()
    {
        Save(ZuzozurOfferDismissedDate, DateTimeProvider.Now);
        Increment(ZuzozurOfferDismissed);
    }

    /// <summary>
    /// Sets only the count to 0; the date of the last dismissal stays readable.
    /// </summary>
    public static void ResetZuzozurOfferDismissed() => Save(ZuzozurOfferDismissed, 0);

    public static DateTime GetZuzozurOfferDismissedDate() => GetDateTime(ZuzozurOfferDismissedDate);

    public static int GetNumberOfTimesZuzozurSkippedButtonAfterZeroCoins() => GetInt(ZuzozurSkippedAfterZeroCoins, 0);

    public static void IncrementNumberOfTimesZuzozurSkippedButtonAfterZeroCoins() => Increment(ZuzozurSkippedAfterZeroCoins);

    public static void ResetNumberOfTimesZuzozurSkippedButtonAfterZeroCoins() => Save(ZuzozurSkippedAfterZeroCoins, 0);

    public static int GetNumberOfTimesDoubleDailyRewardSkipped() => GetInt(DoubleDailyRewardSkipped, 0);

    public static void IncrementNumberOfTimesDoubleDailyRewardSkipped() => Increment(DoubleDailyRewardSkipped);

    public static void ResetNumberOfTimesDoubleDailyRewardSkipped() => Save(DoubleDailyRewardSkipped, 0);

    public static DateTime GetDateDoubleDailyRewardReachThresholdSkips() => GetDateTime(DoubleDailyRewardThresholdDate);

    /// <summary>
    /// Nothing here checks the number of skips. The caller compares
    /// GetNumberOfTimesDoubleDailyRewardSkipped with its threshold and calls this when it is
    /// reached.
    /// </summary>
    public static void SetDateDoubleDailyRewardReachedThresholdSkips() =>
        SaveNow(DoubleDailyRewardThresholdDate, DateTimeProvider.Now);

    /// <summary>
    /// Deletes the date rather than storing another, so the getter again gives the minimum date,
    /// its sign for "not reached".
    /// </summary>
    public static void ResetDateDoubleDailyRewardReachedThresholdSkips() => DeleteKey(DoubleDailyRewardThresholdDate);

    /// <summary>The minimum date before the first video.</summary>
    public static DateTime GetLastDayWatchedPlcmtFreeTokens() => GetDateTime(FreeTokensLastDay);

    public static void SetLastDayWatchedPlcmtFreeTokens() => SaveToday(FreeTokensLastDay);

    /// <summary>
    /// The count knows nothing of dates. It covers today only if the caller compares
    /// GetLastDayWatchedPlcmtFreeTokens with the current day and resets the count when they differ;
    /// ResetDailyKeys does not touch it.
    /// </summary>
    public static int GetNumberOfVideosWatchedForPlcmtFreeTokensToday() => GetInt(FreeTokensVideosToday, 0);

    public static void IncrementNumberOfVideosWatchedForPlcmtFreeTokensToday() => Increment(FreeTokensVideosToday);

    public static void ResetNumberOfVideosWatchedForPlcmtFreeTokensToday() => Save(FreeTokensVideosToday, 0);

    public static bool GetIsOverTokensThresholdForNotUsingPlcmtFreeTokens() => GetBool(FreeTokensOverThreshold);

    public static void SetIsOverTokensThresholdForNotUsingPlcmtFreeTokens(bool value) => Save(FreeTokensOverThreshold, value);

    public static int GetNumberOfPuzzlesCompletedWhileNotUsingPlcmtFreeTokens() => GetInt(FreeTokensPuzzlesWithout, 0);

    public static void IncrementNumberOfPuzzlesCompletedWhileNotUsingPlcmtFreeTokens() => Increment(FreeTokensPuzzlesWithout);

    /// <summary>
    /// Deleting the key and saving 0, as the other resets do, come to the same here, because the
    /// getter falls back to 0.
    /// </summary>
    public static void ResetNumberOfPuzzlesCompletedWhileNotUsingPlcmtFreeTokens() => DeleteKey(FreeTokensPuzzlesWithout);

    public static bool GetSeesMapBadgeAsPlay() => GetBool(MapBadgeAsPlay);

    public static void SetSeesMapBadgeAsPlay() => Save(MapBadgeAsPlay, 1);

    /// <summary>
    /// Returns -1 when the badge was never shown, which keeps that apart from a badge first shown
    /// at progress 0.
    /// </summary>
    public static int GetProgressWhenBadgeWasFirstShown() => GetInt(ProgressAtFirstBadge, -1);

    public static void SetProgressWhenBadgeWasFirstShown(int puzzle) => Save(ProgressAtFirstBadge, puzzle);
}
