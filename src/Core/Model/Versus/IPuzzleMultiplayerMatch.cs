namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>The rules of a match: rounds, turns, points, and help when nobody knows an answer.</summary>
public interface IPuzzleMultiplayerMatch
{
    Guid Id { get; }
    Guid LanguageId { get; }
    IPuzzleMultiplayer Puzzle { get; }

    /// <summary>From 1; 0 before the match has begun.</summary>
    int RoundNumber { get; }

    IReadOnlyList<IPuzzleMultiplayerMatchPlayer> Players { get; }
    IPuzzleMultiplayerMatchConfig MatchConfig { get; }
    IPuzzleMultiplayerMatchPlayer? CurrentPlayerTurn { get; }
    IReadOnlyList<ISlotReference> PropagacoesOcorridas { get; }
    MultiplayerGameMode MultiplayerGameMode { get; }
    MultiplayerLobbyType MultiplayerLobbyType { get; }
    Guid LocalPlayerId { get; }
    IPuzzleMultiplayerMatchPlayer? LocalPlayer { get; }
    DateTime StartTime { get; }

    bool AllPLayersEntered();

    /// <summary>Repeats a round that the other player has begun.</summary>
    void BeginNewRound(INewRound newRound);

    bool CanDragPowerup();
    IPuzzleMultiplayerMatchResumo ExportMatchResumo();

    /// <summary>Begins a round here; the other player repeats what it returns.</summary>
    INewRound NewRound();

    void PlayerEnter(Guid playerId);

    /// <summary>Credits a right answer to whoever has the turn, and returns its points.</summary>
    int PlayerGotAnswer(int answerIndex);

    /// <summary>It is the turn of the player on this device.</summary>
    bool PlayersTurn();

    List<IPropagacao> PropagarCifraCorreta(int cifraIndex);
    void Refresh(IPuzzleMultiplayerMatchResumo matchResumo);
    void RevelarPropagacoes(IReadOnlyList<IPropagacao> propagacoes);
    bool UsePowerup(int cifraIndex, int slotIndex);

    /// <summary>Empty after a draw.</summary>
    Guid Winner();

    TimeSpan CurrentRoundDuration();
}

public interface IPuzzleMultiplayerMatchPlayer
{
    int Score { get; }

    /// <summary>The clues that this player has answered.</summary>
    IReadOnlyList<int> Answers { get; }

    IPlayerInfos PlayerInfos { get; }
    Guid Id { get; }

    void GotAnswer(int answerIndex, int score);
    void Refresh(IPuzzleMultiplayerMatchPlayerResumo resumo);
}

public interface IPuzzleMultiplayerMatchConfig
{
    int RoundsWithoutAnswerToPropagate { get; }
    int PointsPerAnswer { get; }

    /// <summary>For each cell of an answer that was not given.</summary>
    int PointsPerTile { get; }

    int MaxPowerupUses { get; }

    /// <param name="filledPct">The share of the board that is locked.</param>
    TimeSpan CurrentRoundDuration(float filledPct);

    /// <summary>Whether nobody has known an answer for so long that letters are given.</summary>
    bool DevePropagarPorInatividade(int roundsWithoutAnswers);
}

public interface IRoundDurationConfig
{
    IReadOnlyList<TimeSpan> RoundDurations { get; }

    /// <summary>Each duration holds while the locked share of the board is below its threshold.</summary>
    IReadOnlyList<float> TiersThresholds { get; }
}
