namespace Quorvel.Pelliwick.Controller.Test;

public sealed class AdsRewardedTestSceneData() : GameManager.SceneData("AdsRewardedTest");

/// <summary>Starts the advertisements, for a look at what they write into the log.</summary>
public sealed class AdsRewardedTestController : TestController<AdsRewardedTestSceneData>
{
    protected override (string Title, Action Act)[] List() => [("Init", AdService.Instance.Initialize)];
}
