/*
 * Tells the launch scene whether it is a restart, false by default.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

public sealed class LaunchSceneData(bool isRestart) : GameManager.SceneData("Launch")
{
    public LaunchSceneData()
        : this(false) { }

    public bool IsRestart { get; } = isRestart;
}
