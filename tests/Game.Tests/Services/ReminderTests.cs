/*
 * Checks what depends on the clock: the reminders planned for a player who leaves, and the moment
 * when the daily reward opens by itself. The tests set the game's clock relative to Noon, so time
 * moves only when they say so and may also go back. Reminders are first created as records and
 * then handed to the notification plan by ScheduleAll, so the order of those two calls matters.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;

public sealed class ReminderTests : ServiceTests
{
    /// <summary>
    /// Noon in local time, converted to UTC, so the hours expected below do not depend on the time
    /// zone of the machine.
    /// </summary>
    static readonly DateTime Noon = new DateTime(2026, 3, 10, 12, 0, 0, DateTimeKind.Local).ToUniversalTime();

    INotificationService Reminders => Game.GetService<INotificationService>();

    void Now(TimeSpan later) => Game.Clock.Now = Noon + later;

    [Fact]
    public void Who_leaves_is_reminded_until_the_last_world_is_done()
    {
        Now(TimeSpan.Zero);
        Answers["LocalNotification/list"] =
            """[{"Title":"Zubo","Body":"","Action":"","Seconds":60},{"Title":"Never","Body":"","Action":"","Seconds":0}]""";
        Reminders.UpdateLocalNotifications();
        WaitFor("LocalNotification/list");
        Reminders.CreateNextLibraryNotifications();
        Reminders.ScheduleAll();
        // Counted from noon, 20 hours lead to eight the next morning, and 44 and 68 to the same
        // hour on the two days after.
        Assert.Equal([20, 44, 68], Game.Notifications.Planned.Take(3).Select(static one => one.Seconds / 3600).Order());
        // The entry with 0 seconds is left out of the plan, so only Zubo follows the three library
        // reminders.
        Assert.Equal(("Zubo", 60), Game.Notifications.Planned[3..].Single());

        Now(TimeSpan.FromDays(1));
        Reminders.CreateNextLibraryNotifications();
        // A day later the three records stand for the 12th to the 14th. They replace the earlier
        // ones, as otherwise more than three would be stored.
        Assert.Equal([12, 13, 14], Stored<LocalNotificationLibrary>().Select(static one => one.ScheduledDate.Day).Order());

        Reminders.UnscheduleAll();
        Save(new Progresso(Language) { Mundo = 99 });
        Reminders.ScheduleAll();
        Assert.Equal(3, Game.Notifications.Planned.Count);
        // The clock is a day past Noon by now, so neither the unscheduling nor the last
        // ScheduleAll has renewed this time.
        Assert.Equal(Noon, Reminders.GetLastScheduledNotifications());
    }

    [Fact]
    public void The_first_daily_reward_waits_for_some_puzzles_or_another_day()
    {
        Now(TimeSpan.Zero);
        Save(new GlobalSettings { ProgressToShowFirstDailyReward = 10 });
        Assert.False(RewardService.ShouldAutomaticallyShowCollectModal());
        Reminders.ScheduleAll();
        // The wait ends after 24 hours and by 25 at the latest. With TimedReward 2 it ends between
        // 59 and 61 minutes instead.
        Assert.False(After(TimeSpan.FromHours(24)));
        Assert.True(After(TimeSpan.FromHours(25)));
        Save(new PlayerGrupoAB { TimedReward = 2 });
        Assert.True(After(TimeSpan.FromMinutes(61)));
        Assert.False(After(TimeSpan.FromMinutes(59)));
        Assert.False(RewardService.ShouldDelayCollectBasedOnProgress(new Progresso(Language) { GrupoDeFases = 3 }));
        // Once the player has seen the daily reward, the first-time wait no longer applies, so it
        // opens even at time zero.
        RewardService.SetUserSawDailyPreviously();
        Assert.True(After(TimeSpan.Zero));
        // The clock still stands at Noon, so the next reward is due 60 seconds later and 59 are
        // too few.
        PlayerService.RefreshPlayer(new PlayerRefresh(60, 5, 0, [], false));
        Assert.False(After(TimeSpan.FromSeconds(59)));

        bool After(TimeSpan time)
        {
            Now(time);
            return RewardService.ShouldAutomaticallyShowCollectModal();
        }
    }
}
