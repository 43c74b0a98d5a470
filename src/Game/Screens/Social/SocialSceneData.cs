namespace Quorvel.Pelliwick.Controller.Social;

public sealed class SocialSceneData(bool socialTabSelected) : GameManager.SceneData("Social")
{
    /// <summary>Opens the social tab; the friends' tab otherwise.</summary>
    public bool SocialTabSelected { get; } = socialTabSelected;
}
