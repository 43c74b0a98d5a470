namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>Opens a match with anybody, with a friend to invite, or with one who has invited.</summary>
public sealed class PuzzleMultiplayerSceneData() : GameManager.SceneData("PuzzleMultiplayer")
{
    public PuzzleMultiplayerSceneData(Guid playerToInvite)
        : this() => PlayerToInvite = playerToInvite;

    public PuzzleMultiplayerSceneData(IPlayInvitation playInvitation)
        : this() => PlayInvitation = playInvitation;

    public IPlayInvitation? PlayInvitation { get; }

    public Guid PlayerToInvite { get; }
}
