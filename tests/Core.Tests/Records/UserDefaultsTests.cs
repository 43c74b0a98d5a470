/*
 * Checks the static UserDefaultsService against stores held in memory. The test class is itself
 * the IPreferenceSources: its constructor hands the two stores and itself to Setup, and since
 * xUnit builds a new instance for each test case, the stores and the cloud dictionary start empty.
 * Tests that depend on the time set the clock with At before the call that reads it. Some look at
 * the stores directly, to see what was really written and not just what the service returns.
 */
namespace Quorvel.Pelliwick.Tests.Records;

using System.Globalization;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Interface;
using static Quorvel.Pelliwick.Service.UserDefaultsService;

public sealed class UserDefaultsTests : IPreferenceSources
{
    readonly MemoryPreferences plain = new();
    readonly MemoryCredentials credentials = new();
    readonly Dictionary<string, string> cloud = [];
    bool sawDaily;

    public UserDefaultsTests() => Setup(plain, credentials, this);

    int IPreferenceSources.VersionCode => 150;
    string IPreferenceSources.DeviceId => "device";
    string? IPreferenceSources.PlayerToken => "token";
    string? IPreferenceSources.LanguageId => null;
    string IPreferenceSources.CountryCode => "PT";
    string? IPreferenceSources.SocialAccessToken => null;

    void IPreferenceSources.SetUserSawDailyPreviously() => sawDaily = true;

    void IPreferenceSources.SaveToCloud(string value, string key) => cloud[key] = value;

    void IPreferenceSources.DeleteCloud() => cloud.Clear();

    /// <summary>
    /// The arguments are local time in May 2024, converted to UTC because the handler supplies UTC.
    /// At(1, 12, 5, 1) is 12:05:01 on 1 May in the zone of the machine, so rules about local hours
    /// give the same result in other zones.
    /// </summary>
    static void At(int day, int hour, int minute = 0, int second = 0) =>
        DateTimeProvider.UtcNowHandler = () =>
            new DateTime(2024, 5, day, hour, minute, second, DateTimeKind.Local).ToUniversalTime();

    [Fact]
    public void A_false_flag_leaves_no_key()
    {
        Save("flag", true);
        Assert.True(GetBool("flag"));
        Save("flag", false);
        // False is stored as the absence of the key, so a flag switched off can't be told from one
        // that was never set.
        Assert.False(HasKey("flag") || GetBool("flag"));
    }

    /// <summary>
    /// Zero must come back as 0 and not as the fallback 7. In the last value the low half,
    /// 0x9ABCDEF0, has its top bit set, so joining the halves with sign extension would spoil the
    /// high half.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    [InlineData(long.MinValue)]
    [InlineData(0x1234_5678_9ABC_DEF0)]
    public void A_long_number_needs_both_of_its_halves(long value)
    {
        SetLong("n", value);
        Assert.Equal(value, GetLong("n", 7));
        // With one half gone the other is still stored, yet the result must be the fallback and
        // not a number made from half the bits.
        DeleteKey("n_low_int");
        Assert.Equal(7, GetLong("n", 7));
    }

    [Fact]
    public void Dates_outlive_a_change_of_the_device_s_language()
    {
        // The 89 milliseconds show that the stored form keeps more than whole seconds.
        var date = new DateTime(2024, 3, 4, 5, 6, 7, 89, DateTimeKind.Local);
        CultureInfo.CurrentCulture = new CultureInfo("en-US");
        SetClueScannerLastDateUsed(date);
        At(4, 12);
        SetLastDayWatchedPlcmtFreeTokens();
        // The default calendar of ar-SA is not the Gregorian one, so a date written or parsed by
        // the current culture would not survive the switch from en-US.
        CultureInfo.CurrentCulture = new CultureInfo("ar-SA");
        Assert.Equal(date, GetClueScannerLastDateUsed());
        Assert.Equal(new DateTime(2024, 5, 4), GetLastDayWatchedPlcmtFreeTokens());
    }

    [Fact]
    public void An_unreadable_date_counts_as_none_and_is_forgotten()
    {
        plain.SetString("date", "04/03/2024");
        // Reading has a side effect here: a value that can't be parsed gives DateTime.MinValue and
        // its key is deleted, so it reads like a date that was never set.
        Assert.Equal(DateTime.MinValue, GetDateTime("date"));
        Assert.False(HasKey("date"));
        Assert.Equal(DateTime.MinValue, GetZuzozurOfferDismissedDate());
    }

    [Fact]
    public void The_newer_services_get_their_dates_in_utc()
    {
        var date = new DateTime(2024, 3, 4, 5, 6, 7, DateTimeKind.Utc);
        IUserDefaults defaults = new UserDefaults();
        defaults.Save("date", date);
        // DateTime equality compares ticks and ignores Kind, so Kind has to be compared
        // separately.
        Assert.Equal((date, DateTimeKind.Utc), (defaults.GetDateTime("date"), defaults.GetDateTime("date").Kind));
        // Both interfaces work on the same key: what the instance saved as UTC, the static method
        // returns as the same moment in local time.
        Assert.Equal((date.ToLocalTime(), DateTimeKind.Local), (GetDateTime("date"), GetDateTime("date").Kind));
        defaults.Delete("date");
        Assert.Equal(DateTime.MinValue, defaults.GetDateTime("date"));
    }

    [Fact]
    public void A_refresh_is_due_once_its_time_has_passed()
    {
        // With no time stored a refresh is due at once. After that the limit is exclusive: at
        // exactly five minutes it is not yet due, one second later it is.
        Assert.True(ShouldUpdateFriends());
        At(1, 12);
        SetUpdateTimeForFacebookFriends();
        At(1, 12, 5);
        Assert.False(ShouldUpdateFriends());
        At(1, 12, 5, 1);
        Assert.True(ShouldUpdateFriends());

        Assert.Equal(77, GetTimeSinceLastGroupABUpdate(77));
        SetLastGroupABUpdateTime(TimeUtil.GetTimeSinceEpoch() - 3);
        Assert.Equal(3, GetTimeSinceLastGroupABUpdate(77));
    }

    /// <summary>
    /// Four o'clock local time ends the day: a play at 23:00 on 1 May still counts at 03:00 on 2
    /// May, but not at 05:00. The third row shows that days don't simply run from four to four, as
    /// a play at 02:00 is reset by 03:00 of the same night.
    /// </summary>
    [Theory]
    [InlineData(1, 23, 2, 3, true)]
    [InlineData(1, 23, 2, 5, false)]
    [InlineData(2, 2, 2, 3, false)]
    [InlineData(2, 12, 2, 20, true)]
    public void The_day_s_videos_are_counted_until_four_in_the_morning(int lastDay, int lastHour, int day, int hour, bool kept)
    {
        At(lastDay, lastHour);
        // The date must be recorded before the clock moves on, since ResetDailyKeys judges by it
        // whether the two counters still hold.
        UpdateLastPlayedDate();
        UseDailyRewardedVideo();
        WatchRewardedAdForTokens();
        At(day, hour);
        ResetDailyKeys();
        Assert.Equal(kept ? (1, 1) : (0, 0), (GetDailyRewardedVideosUsed(), GetRewardedAdsWatched()));
    }

    [Fact]
    public void The_first_run_lasts_until_a_launch_is_completed()
    {
        // Two calls imitate repeated launches: without a completed one in between, the second
        // still counts as a first run.
        SetFirstRun();
        SetFirstRun();
        Assert.True(IsFirstRun());
        SetBootCompletedOnce();
        SetFirstRun();
        SetFirstRun();
        Assert.False(IsFirstRun());
    }

    /// <summary>
    /// Zero stands for no stored version, as with a new player. Stored versions 1 to 137 mark the
    /// daily reward as seen; 138 is the first that does not.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(137, true)]
    [InlineData(138, false)]
    public void Players_of_old_versions_have_seen_the_daily_reward(int version, bool saw)
    {
        if (version > 0)
            Save("last_opened_version", version);
        Assert.False(CheckLastVersion());
        var called = false;
        // The callback must report success before FixLastVersion returns, as called is read
        // straight afterwards.
        FixLastVersion((ok, _) => called = ok);
        Assert.True(called && CheckLastVersion());
        Assert.Equal(saw, sawDaily);
    }

    [Fact]
    public void Map_dialogs_are_remembered_by_progress()
    {
        // RATEMYAPP is held back at the progress where it was shown, 12, and allowed again at 13.
        // AGE is not held back, even at the same progress.
        RememberModalWasShown(MapModals.RATEMYAPP, 12);
        RememberModalWasShown(MapModals.AGE, 12);
        Assert.False(ShouldShowModal(MapModals.RATEMYAPP, 12));
        Assert.True(ShouldShowModal(MapModals.RATEMYAPP, 13));
        Assert.True(ShouldShowModal(MapModals.AGE, 12));
    }

    [Fact]
    public void Credentials_stay_out_of_the_plain_preferences()
    {
        plain.SetString("facebook_at", "old");
        // Reading moves an old plain value out: it is returned once more and its key leaves the
        // plain preferences.
        Assert.Equal("old", GetFacebookAt());
        Assert.False(HasKey("facebook_at"));

        SetFacebookAt("secret");
        BackupUserInfo();
        // Compares values, not keys, so a credential written under an unexpected name is found
        // too.
        Assert.DoesNotContain(plain.Values, pair => pair.Value is "secret" or "token" or "old");
        Assert.Equal("token", credentials.Get("PLAYER_TOKEN"));

        DeleteAll();
        Assert.Empty(plain.Values);
        Assert.Null(GetFacebookAt());
        Assert.Empty(cloud);
    }

    [Fact]
    public void The_launch_check_of_the_preferences_passes_once_they_are_mended()
    {
        Assert.False(CheckValues());
        // The callback's result is ignored because the second CheckValues is the proof.
        FixValues((_, _) => { });
        Assert.True(CheckValues());
    }
}
