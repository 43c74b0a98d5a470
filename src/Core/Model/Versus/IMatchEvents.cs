namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public interface IPlayerInfos
{
    Guid Id { get; }

    /// <summary>Decides by which rules both play.</summary>
    Version AppVersion { get; }
}

/// <summary>A match is ready.</summary>
public interface IMatchFound
{
    /// <summary>The player who fetches the puzzle and hands it to the other.</summary>
    Guid Master { get; }

    Guid Id { get; }
    Guid LanguageId { get; }
    IReadOnlyList<IPlayerInfos> PlayersInfos { get; }
    MultiplayerGameMode MultiplayerGameMode { get; }
    MultiplayerLobbyType MultiplayerLobbyType { get; }
}

/// <summary>What happened on the board as a round began.</summary>
public interface INewRound
{
    int RoundNumber { get; }

    /// <summary>Letters given because nobody found an answer.</summary>
    IReadOnlyList<IPropagacao> Propagacoes { get; }

    /// <summary>Clues that such letters had solved before.</summary>
    IReadOnlyList<ICifraCorrect> CifrasCorretas { get; }

    bool PuzzleComplete { get; }
}

public interface IPlayerEntry
{
    Guid PlayerId { get; }
}

public interface IFriendIsOnline
{
    Guid Player { get; }
    string Username { get; }
}
