/*
 * Keeps what one launch must tell the next: whether a launch ever finished, which version ran
 * last, on which day, and for which account. CheckLastVersion and CheckValues report whether the
 * stored state is current, and FixLastVersion and FixValues are their repairs, which finish at
 * once and then call back with success. Several steps compare an old value before another
 * overwrites it, so their order matters. The social token goes through the credential store, while
 * ids, dates and flags lie among the plain preferences.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.Model;

// The first run, the versions of the program, the account and its backup.
public static partial class UserDefaultsService
{
    const string FirstRun = "first_run";
    const string BootCompletedOnce = "boot_completed_once";
    const string FirstPlayedDate = "first_played_date";
    const string LastDatePlayed = "last_date_played";
    const string LastOpenedVersion = "last_opened_version";
    const string LoggedInOnce = "did_login_once";
    const string DeviceId = "device_id";
    const string FacebookAt = "facebook_at";
    const string GamesServicesLoggedIn = "4598ed51-e153-4ecd-af49-8bd488bc9dd6";

    /// <summary>
    /// Only reports what SetFirstRun last stored, so that method has to run earlier in the launch.
    /// </summary>
    public static bool IsFirstRun() => GetBool(FirstRun);

    /// <summary>Runs count as the first one until a launch has reached its end.</summary>
    public static void SetFirstRun()
    {
        // An absent value reads as 1, so a new installation enters here and stores 1 while no
        // launch has completed. The first launch after SetBootCompletedOnce stores 0, and from
        // then on the condition fails and the answer stays 0.
        if (GetInt(FirstRun, 1) == 1)
            Save(FirstRun, GetBootCompletedOnce() ? 0 : 1);
    }

    public static bool GetBootCompletedOnce() => GetBool(BootCompletedOnce);

    public static void SetBootCompletedOnce() => Save(BootCompletedOnce, 1);

    public static DateTime GetFirstPlayedDate() => GetDateTime(FirstPlayedDate);

    public static void SetFirstPlayedDate(DateTime date) => SaveNow(FirstPlayedDate, date);

    public static bool GetHasSentRetainedXDays(int days) => GetBool($"has_sent_retained_{days}_days");

    public static void SetHasSentRetainedXDays(bool value, int days) => Save($"has_sent_retained_{days}_days", value ? 1 : 0);

    /// <summary>The day of the last launch; today before the first.</summary>
    public static DateTime GetLastPlayedDate() => HasKey(LastDatePlayed) ? GetDateTime(LastDatePlayed) : DateTimeProvider.Today;

    public static void UpdateLastPlayedDate() => SaveToday(LastDatePlayed);

    /// <summary>A day of play ends at four in the morning.</summary>
    public static void ResetDailyKeys()
    {
        // Moving the clock back four hours makes 03:30 on the 10th count as the 9th. If the 9th is
        // also the stored day, the daily counters stay. Call this before UpdateLastPlayedDate,
        // which replaces the day compared here.
        if (DateTimeProvider.Now.AddHours(-4).Date == GetLastPlayedDate())
            return;
        DeleteKey(DailyRewardedVideosUsed);
        DeleteKey(DailyRewardedAdsWatched);
    }

    public static int GetLastVersionOpened() => GetInt(LastOpenedVersion, 0);

    public static void SetLastVersionOpened() => Save(LastOpenedVersion, Sources.VersionCode);

    public static bool IsDifferentVersionFromLastSuccessfulAppBoot() => !CheckLastVersion();

    public static bool CheckLastVersion() => GetLastVersionOpened() == Sources.VersionCode;

    public static void FixLastVersion(Action<bool, Response?> callback)
    {
        // Up to then the daily reward was no secret, but nobody noted who had seen it.
        const int LastVersionWithoutNote = 137;
        // Must come before SetLastVersionOpened, which overwrites the version being tested.
        // Version 0 means none was ever stored, so a new installation is left out; 1 to 137 are
        // included.
        if (GetLastVersionOpened() is >= 1 and <= LastVersionWithoutNote)
            Sources.SetUserSawDailyPreviously();
        SetLastVersionOpened();
        callback(true, null);
    }

    /// <summary>
    /// The values need repair if the device id is missing or the credential store has no token at
    /// all.
    /// </summary>
    public static bool CheckValues() => GetDeviceId() != "" && GetFacebookAt() is not null;

    public static void FixValues(Action<bool, Response?> callback)
    {
        SetDeviceId(Sources.DeviceId);
        // A player without a social token gets a text instead of null, since CheckValues takes
        // null to mean that nothing was ever stored.
        SetFacebookAt(Sources.SocialAccessToken ?? "");
        callback(true, null);
    }

    public static bool DidLoginOnce() => HasKey(LoggedInOnce);

    public static void SetLoginOnce() => Save(LoggedInOnce, 1);

    public static string GetDeviceId() => GetString(DeviceId);

    public static void SetDeviceId(string id) => Save(DeviceId, id);

    public static string? GetFacebookAt()
    {
        // Older versions kept it among the plain preferences.
        if (HasKey(FacebookAt))
        {
            // Copy first, delete second: if storing the credential throws, the plain value is
            // still there for the next try. Once moved, later calls skip this block.
            Credentials.Set(FacebookAt, GetString(FacebookAt));
            DeleteKey(FacebookAt);
        }
        return Credentials.Get(FacebookAt);
    }

    public static void SetFacebookAt(string token)
    {
        Credentials.Set(FacebookAt, token);
        // Without this, a leftover plain token would be copied over the new one at the next
        // GetFacebookAt.
        DeleteKey(FacebookAt);
    }

    public static bool IsSocialGooglePlayGamesLoggedIn() => GetBool(GamesServicesLoggedIn);

    public static void SetSocialGooglePlayGamesLoggedIn(bool value) => Save(GamesServicesLoggedIn, value ? 1 : 0);

    public static bool HasSocialGooglePlayGamesLoggedInKey() => HasKey(GamesServicesLoggedIn);

    /// <summary>Notes who plays, here and in the player's cloud.</summary>
    public static void BackupUserInfo()
    {
        SetDeviceId(Sources.DeviceId);
        Sources.SaveToCloud(Sources.DeviceId, "acbdf862-a452-46b2-bfa0-c0efba86c5ce");
        // With no token or no language, the step is skipped and earlier saved values stay, so a
        // backup made before login does not erase them.
        if (Sources.PlayerToken is { } token)
        {
            Credentials.Set("PLAYER_TOKEN", token);
            Sources.SaveToCloud(token, "8f79af8b-5c99-48b8-abd7-c61d2f279117");
        }
        if (Sources.LanguageId is { } language)
        {
            Save("PLAYER_LANGUAGE", language);
            Sources.SaveToCloud(language, "09939e1a-9609-45a6-af1a-69fb467207a9");
        }
        Save("PLAYER_COUNTRY", Sources.CountryCode);
        Sources.SaveToCloud(Sources.CountryCode, "5fa1475d-0d91-493d-92f8-03bf2f56ae1c");
    }

    /// <summary>For another account on this device.</summary>
    public static void DeleteAccountSpecificKeys()
    {
        // Both values then read as 0 again, as for a player who never reached the feature.
        DeleteKey(MultiPowerupEnableProgress);
        DeleteKey(MultiPowerupFirstUnlockAtPuzzle);
    }

    public static void ResetProfileSpecificKeys() => DeleteKey(FriendsUpdateTime);
}
