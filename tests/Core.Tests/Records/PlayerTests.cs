/*
 * Checks the rules that player records keep over time: paying for power-ups, counting days and
 * puzzles, timing sessions, and the deadlines of streaks, reminders and news. Tests that depend on
 * time call At before they build or change an object, then call it again to move on. The clock
 * handler is static and keeps its last value until something replaces it.
 */
namespace Quorvel.Pelliwick.Tests.Records;

using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Qson;

public sealed class PlayerTests
{
    /// <summary>
    /// The added "Z" marks the text as UTC; Parse turns that into local time, and ToUniversalTime
    /// turns it back, so the machine's time zone has no effect.
    /// </summary>
    static void At(string utc) => DateTimeProvider.UtcNowHandler = () => DateTime.Parse(utc + "Z").ToUniversalTime();

    /// <summary>
    /// With 2 in stock, REVEAL_WORD goes down to 1 and costs nothing. LETTERS_RAIN has no stock and
    /// costs 50 - 8 = 42 coins left. A price of 80 stops at 0 coins rather than -30, and UNKNOWN
    /// takes neither stock nor coins.
    /// </summary>
    [Theory]
    [InlineData(PowerupType.REVEAL_WORD, 8, 50, 1)]
    [InlineData(PowerupType.LETTERS_RAIN, 8, 42, 2)]
    [InlineData(PowerupType.REVEAL_LETTER, 80, 0, 2)]
    [InlineData(PowerupType.UNKNOWN, 8, 50, 2)]
    public void A_use_takes_the_stock_before_the_coins(PowerupType type, int price, int coins, int wordsLeft)
    {
        var player = new Player { Coins = 50, Powerups = { [1] = 0, [2] = 2 } };
        player.AjustarSaldo(new PowerupConfig { PowerupType = type, Preco = price });
        Assert.Equal(
            (coins, wordsLeft, 0),
            (player.Coins, player.GetPowerupAmount(PowerupType.REVEAL_WORD), player.GetPowerupAmount(PowerupType.REVEAL_LETTER))
        );
    }

    /// <summary>
    /// Ten minutes across midnight UTC make a new day, while almost 24 hours within 2 May do not.
    /// The puzzle finished on the first day counts in neither total, and skipping 3 May adds one
    /// day, not two, while the count for today starts again at 1.
    /// </summary>
    [Fact]
    public void Days_are_counted_by_utc_and_the_first_is_left_out()
    {
        At("2026-05-01T23:50:00");
        var metrics = new PlayerMetrics(Guid.NewGuid(), default);
        void Play(string utc, int daysOpened, int daysWithPuzzle, int today)
        {
            At(utc);
            metrics.OpenedApp();
            metrics.FinishedPuzzle();
            Assert.Equal(
                (daysOpened, daysWithPuzzle, today),
                (metrics.DaysOpenedApp, metrics.DaysWithPuzzleCompleteSkippingD0, metrics.PuzzlesCompleteToday)
            );
        }

        Play("2026-05-01T23:55:00", 1, 0, 0);
        Play("2026-05-02T00:05:00", 2, 1, 1);
        Play("2026-05-02T23:55:00", 2, 1, 2);
        Play("2026-05-04T00:05:00", 3, 2, 1);
    }

    /// <summary>
    /// Six values go into a window of five, so the 1 falls out. In the second queue the two calls
    /// together drop the oldest entry of [1, 0, 2] and append a 0, which the increment raises to 1.
    /// </summary>
    [Fact]
    public void Windows_keep_the_latest_puzzles()
    {
        var metrics = new PlayerMetrics { GoingToPuzzlePlcmtRuleControlQueue = [1, 0, 2] };
        for (var i = 1; i <= 6; i++)
            metrics.SetPowerupsUsedOnPuzzle(i);
        Assert.Equal([2, 3, 4, 5, 6], metrics.PowerupsUsedLast5Puzzles);

        metrics.AddAndRemoveValuesIfNeededFromGoingToPuzzlePlcmtQueue(0);
        metrics.AddAndRemoveValuesIfNeededFromGoingToPuzzlePlcmtQueue(3);
        metrics.IncrementCurrentValueInGoingToPuzzlePlcmtQueue();
        Assert.Equal([0, 2, 1], metrics.GoingToPuzzlePlcmtRuleControlQueue);
    }

    /// <summary>
    /// Stopping before any start does nothing. The start at 10:05 replaces the one at 10:00, so
    /// only the two minutes up to 10:07 count, and the second stop adds nothing.
    /// </summary>
    [Fact]
    public void Only_the_running_session_counts_as_play()
    {
        var metrics = new PuzzleMetrics();
        metrics.StopSession();
        At("2026-05-01T10:00:00");
        metrics.StartSession();
        At("2026-05-01T10:05:00");
        metrics.StartSession();
        At("2026-05-01T10:07:00");
        metrics.StopSession();
        metrics.StopSession();
        Assert.Equal(TimeSpan.FromMinutes(2), metrics.TimeSpentOnPuzzle);
    }

    /// <summary>
    /// The newest comes first. Six entries push out players[0] and leave 5, 4, 3, 2, 1; meeting
    /// players[2] again moves it to the front instead of adding a second copy.
    /// </summary>
    [Fact]
    public void The_last_five_opponents_are_remembered_each_once()
    {
        var players = Enumerable.Range(0, 6).Select(_ => Guid.NewGuid()).ToList();
        var profile = new MyProfile();
        players.ForEach(profile.EnqueueRecentMatch);
        profile.EnqueueRecentMatch(players[2]);
        Assert.Equal([players[2], players[5], players[4], players[3], players[1]], profile.RecentMatches);
    }

    [Theory]
    [InlineData("BE", "fr")]
    [InlineData("CA", "en")]
    public void The_keyboard_follows_the_country(string code, string layout)
    {
        DeviceCountry.Source = () => code;
        Assert.Equal(layout, new Device().PreferedKeyboardLayout);
    }

    /// <summary>
    /// Going through text rather than the dictionary alone makes the ids survive their written form
    /// too; the strict comparison also fails on extra members.
    /// </summary>
    [Fact]
    public void A_backup_brings_the_same_account_back()
    {
        var backup = new PlayerBackup(Guid.NewGuid(), Guid.NewGuid(), Guid.NewGuid(), "BR");
        var restored = new PlayerBackup(JsonText.Read(JsonText.Write(backup.ToJson())).AsObject());
        Assert.Equivalent(backup, restored, strict: true);
    }

    [Fact]
    public void A_streak_can_be_saved_for_a_while_after_it_broke()
    {
        At("2026-05-01T10:00:00");
        var streak = StreakHelper.ToDomain(
            new() { TimeUntilExpiration = TimeSpan.FromHours(2), TimeUntilUnrecoverable = TimeSpan.FromDays(1) }
        );
        Assert.Equal((false, TimeSpan.FromHours(2)), (streak.NeedsToBeRecovered(), streak.TimeUntilStreakExpires()));
        At("2026-05-01T12:00:01");
        Assert.Equal((true, TimeSpan.Zero), (streak.NeedsToBeRecovered(), streak.TimeUntilStreakExpires()));
        At("2026-05-02T10:00:00");
        Assert.False(streak.NeedsToBeRecovered());
        Assert.False(new Domain.DailyStreakStatus().NeedsToBeRecovered());
    }

    /// <summary>
    /// The id ends in the seconds until the reminder is due, so one hour gives 3600. An hour past
    /// the date Timeout is negative, as it is for a reminder made with no date.
    /// </summary>
    [Fact]
    public void A_reminder_of_the_library_is_due_at_its_date()
    {
        At("2026-05-01T10:00:00");
        var reminder = new LocalNotificationLibrary("", "", DateTimeProvider.Now.AddHours(1));
        Assert.Equal("zubo_time_bomb_lib_3600", reminder.NotificationId);
        Assert.Equal("zubo_time_bomb_86400", new Domain.LocalNotification("", "", "", 86400).NotificationId);
        At("2026-05-01T12:00:00");
        Assert.True(reminder.Timeout < 0);
        Assert.True(new LocalNotificationLibrary().Timeout < 0);
    }

    /// <summary>
    /// A local time from the model has to come back as the same moment in UTC, and a missing date
    /// stays null instead of becoming a default date.
    /// </summary>
    [Fact]
    public void News_end_at_a_moment_in_UTC()
    {
        var end = new DateTime(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);
        Assert.Equal(end, WhatsNewHelper.ToDomain(new() { ExpirationDate = end.ToLocalTime() }, Guid.Empty).ExpirationDate);
        Assert.Null(WhatsNewHelper.ToDomain(new(), Guid.Empty).ExpirationDate);
    }

    /// <summary>
    /// An action number without a match reads as NONE. The first claim uses up the code and the
    /// second throws, while a blank code cannot be claimed at all.
    /// </summary>
    [Fact]
    public void The_reward_of_news_is_claimed_once()
    {
        var news = new Domain.NewsItem { PromoCode = "ZUBO", Action = 42 };
        Assert.Equal(NewsActionType.NONE, news.NewsAction);
        news.ClaimPromoCode();
        Assert.Throws<InvalidOperationException>(news.ClaimPromoCode);
        Assert.False(new Domain.NewsItem { PromoCode = " " }.CanClaimPromoCode());
    }
}
