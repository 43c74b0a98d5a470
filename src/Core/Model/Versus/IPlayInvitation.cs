namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>A friend asks for a match.</summary>
public interface IPlayInvitation
{
    Guid RequestId { get; }
    Guid Opponent { get; }
    Guid Language { get; }
    MultiplayerGameMode GameMode { get; }

    /// <summary>The version of the game that the friend plays.</summary>
    Version AppVersion { get; }
}
