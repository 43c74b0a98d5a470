namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>What a screen is opened with.</summary>
public interface ISceneData
{
    string SceneName { get; }
}
