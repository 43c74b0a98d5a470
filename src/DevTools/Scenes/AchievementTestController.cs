/*
 * Picks one identifier at random from a fixed list, looks it up through AchievementService and
 * hands the result to the controller that displays notices. The one button is supplied through
 * List and bound to Show, so each press draws afresh.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Logging;
using Quorvel.Pelliwick.Controller.Achievement;

public sealed class AchievementTestSceneData() : GameManager.SceneData("AchievementTest");

/// <summary>Shows the notice of any achievement, as the server describes it.</summary>
public sealed class AchievementTestController : TestController<AchievementTestSceneData>
{
    static readonly string[] Identificadores =
    [
        "achievement.puzzle.[1]",
        "achievement.puzzle.[10]",
        "achievement.puzzle.[50]",
        "achievement.puzzle.[150]",
        "achievement.puzzle.[500]",
        "achievement.world.[1]",
        "achievement.world.[2]",
        "achievement.world.[3]",
        "achievement.world.[4]",
        "achievement.world.[5]",
        "achievement.world.[6]",
    ];

    public override void Init(AchievementTestSceneData data)
    {
        // The notices come down from the upper edge.
        Controls.Add(new Element("Gap", Place.Centre(0, 500)));
        base.Init(data);
    }

    protected override (string Title, Action Act)[] List() => [("show", Show)];

    new void Show()
    {
        // GetItems returns an array of one element here, and nothing remembers earlier draws, so
        // the same notice can come up twice in a row.
        var identificador = Random.Shared.GetItems(Identificadores, 1)[0];
        // A lookup without a result ends in a log line, not in an exception.
        if (AchievementService.FindByIdentificador(identificador) is { } achievement)
            AchievementNotificationListController.Instance.ShowAchievement(achievement);
        else
            this.I($"There is no {identificador}.");
    }
}
