/*
 * Checks how long achievement notices stay and when their list disappears. Notices go in through
 * the static Instance, and simulated seconds then pass on the shell's player, so a test's times
 * add up from step to step.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.Controller.Achievement;
using Quorvel.Pelliwick.Domain;
using Player = Quorvel.Engine.Player;

public sealed class AchievementNotificationTests : IDisposable
{
    readonly TestShell shell = new();
    readonly Player player;

    public AchievementNotificationTests() => player = shell.Player;

    [Fact]
    public void Each_notice_stays_its_time_and_the_list_goes_with_the_last()
    {
        var list = AchievementNotificationListController.Instance;
        list.ShowAchievement(
            new()
            {
                Identificador = "achievement.puzzle.[1]",
                Nome = "One done",
                CoinsReward = 0,
            }
        );
        player.Play(3);
        list.ShowAchievement(
            new()
            {
                Identificador = "unknown to this version",
                Nome = "New",
                CoinsReward = 50,
            }
        );
        Assert.Equal("+0", player.Find("Reward").Get<Label>()!.Text);
        Assert.Equal(2, list.AchievementList.Children.Count);

        // The list must live through a change of scene with its notices still counting.
        shell.Game.LoadScene(new TestShell.Second());
        // Now at 6.2 seconds: the first notice is gone, while the second, shown at 3, is 3.2 old.
        // Three more seconds end that one too.
        player.Play(3.2);
        Assert.Equal("+50", player.Find("Reward").Get<Label>()!.Text);
        Assert.Single(list.AchievementList.Children);
        player.Play(3);
        Assert.False(list.Exists);
        Assert.NotSame(list, AchievementNotificationListController.Instance);
    }

    [Fact]
    public void All_notices_can_be_taken_away_at_once()
    {
        var list = AchievementNotificationListController.Instance;
        list.ShowAchievement(new Achievement());
        AchievementNotificationListController.ForceDestroy();
        // Longer than a notice lasts, so a leftover timer would run out here.
        player.Play(7);
        Assert.False(list.Exists);
        AchievementNotificationListController.ForceDestroy();
    }

    public void Dispose() => shell.Dispose();
}
