namespace Quorvel.Pelliwick.Controller;

using Quorvel.Pelliwick.Service.Interface;

public sealed partial class GameManager
{
    /// <summary>What a screen is opened with; it stays on the stack so that the way back can open it again.</summary>
    public abstract class SceneData(string sceneName) : ISceneData
    {
        public string SceneName { get; set; } = sceneName;

        /// <summary>The screen tells of what comes daily, and is opened anew after midnight.</summary>
        public virtual bool ShowsToday => false;
    }
}
