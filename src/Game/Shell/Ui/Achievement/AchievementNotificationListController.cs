namespace Quorvel.Pelliwick.Controller.Achievement;

using Quorvel.Pelliwick.Domain;

/// <summary>The notices of achievements on the screen. It goes with the last of them, and outlives a change of screens.</summary>
public sealed class AchievementNotificationListController : Component
{
    static readonly Kept<AchievementNotificationListController?> instance = new();

    int activeAchievementsCount;

    /// <summary>The present list; the open screen makes one where there is none.</summary>
    public static AchievementNotificationListController Instance
    {
        get
        {
            if (instance.Value is { Exists: true })
                return instance.Value;
            instance.Value = SceneController.Current!.InstantiateAchievementNotification();
            instance.Value.Setup();
            return instance.Value;
        }
    }

    public required Func<AchievementNotificationController> AchievementNotificationTemplate { get; init; }

    /// <summary>Stacks the notices.</summary>
    public required Element AchievementList { get; init; }

    /// <summary>Removes all notices at once.</summary>
    public static void ForceDestroy()
    {
        if (instance.Value is { Exists: true })
            instance.Value.Destroy();
    }

    public void Setup()
    {
        Element.Active = false;
        activeAchievementsCount = 0;
        AchievementList.OffsetMax = AchievementList.OffsetMax with { Y = -SafeAreaUtility.UnsafeAreaTop() };
    }

    public void ShowAchievement(Achievement achievement)
    {
        Element.Active = true;
        AchievementList.Make(AchievementNotificationTemplate).Setup(achievement);
        activeAchievementsCount++;
    }

    /// <summary>A notice has gone.</summary>
    public void AchievementNotificationOut()
    {
        if (--activeAchievementsCount <= 0)
            Destroy();
    }
}
