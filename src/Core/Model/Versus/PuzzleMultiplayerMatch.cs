/*
 * Runs one player's copy of a match: turns, points, power-ups and given letters. One side calls
 * NewRound, which passes the turn, checks the clues and gives letters by chance; the other hands
 * the result to BeginNewRound, which repeats it without chance. Both paths record the given cells
 * in propagacoesOcorridas, and PlayerGotAnswer subtracts those from the score. ExportMatchResumo
 * and Refresh bring a copy that has drifted back in line.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public sealed class PuzzleMultiplayerMatch : IPuzzleMultiplayerMatch
{
    readonly List<IPuzzleMultiplayerMatchPlayer> players;
    readonly IPropagador propagadorPorInatividade;
    /// <summary>
    /// Serves both as the number of uses and as the list of cells that ExportMatchResumo holds
    /// back.
    /// </summary>
    readonly List<ISlotReference> usoDePowerup = [];
    List<ISlotReference> propagacoesOcorridas = [];
    /// <summary>
    /// An index of -1 means that no round has begun: CurrentPlayerTurn is null, and the first
    /// NextTurn makes it 0.
    /// </summary>
    int roundsWithoutAnswers,
        currentPlayerTurnIndex = -1;

    // The player on this device is there from the start.
    int playersEntered = 1;

    public PuzzleMultiplayerMatch(
        Guid id,
        Guid languageId,
        MultiplayerGameMode gameMode,
        MultiplayerLobbyType lobbyType,
        IPuzzleMultiplayer puzzle,
        IPuzzleMultiplayerMatchConfig matchConfig,
        List<IPuzzleMultiplayerMatchPlayer> players,
        Guid localPlayer,
        IPropagador propagadorPorInatividade
    )
    {
        Id = id != Guid.Empty ? id : throw new ArgumentException("A match has an id.", nameof(id));
        Puzzle = puzzle ?? throw new ArgumentNullException(nameof(puzzle));
        MatchConfig = matchConfig ?? throw new ArgumentNullException(nameof(matchConfig));
        this.players = players ?? throw new ArgumentNullException(nameof(players));
        this.propagadorPorInatividade = propagadorPorInatividade;
        (LanguageId, MultiplayerGameMode, MultiplayerLobbyType, LocalPlayerId) = (languageId, gameMode, lobbyType, localPlayer);
    }

    public Guid Id { get; }
    public Guid LanguageId { get; }
    public MultiplayerGameMode MultiplayerGameMode { get; }
    public MultiplayerLobbyType MultiplayerLobbyType { get; }
    public IPuzzleMultiplayer Puzzle { get; }
    public IPuzzleMultiplayerMatchConfig MatchConfig { get; }
    public Guid LocalPlayerId { get; }
    /// <summary>
    /// Set when NewRound begins the first round; until then it is the default DateTime.
    /// </summary>
    public DateTime StartTime { get; private set; }
    public int RoundNumber { get; private set; }
    public IReadOnlyList<IPuzzleMultiplayerMatchPlayer> Players => players;
    public IPuzzleMultiplayerMatchPlayer? CurrentPlayerTurn => players.ElementAtOrDefault(currentPlayerTurnIndex);
    public IPuzzleMultiplayerMatchPlayer? LocalPlayer => players.Find(player => player.Id == LocalPlayerId);
    public IReadOnlyList<ISlotReference> PropagacoesOcorridas => propagacoesOcorridas;

    public void PlayerEnter(Guid playerId)
    {
        if (!players.Exists(player => player.Id == playerId))
            throw new InvalidOperationException("unknown player trying to enter match");
        playersEntered++;
    }

    /// <summary>
    /// The local player counts from the start, so in a match of two a single PlayerEnter is enough.
    /// </summary>
    public bool AllPLayersEntered() => playersEntered >= players.Count;

    public INewRound NewRound()
    {
        if (RoundNumber == 0)
            StartTime = DateTimeProvider.UtcNow;
        RoundNumber++;
        // Must come before the question about inactivity below, because it adds the new round to
        // roundsWithoutAnswers.
        NextTurn();
        var corretas = new List<ICifraCorrect>();
        foreach (var cifra in Puzzle.Cifras)
        {
            // Finds clues that are filled in correctly but not yet locked. Their letters are
            // passed on, but no points are credited and roundsWithoutAnswers is not reset.
            if (!cifra.Validado && cifra.Validar() == EstadoDaResposta.Correta)
                corretas.Add(new CifraCorrect(cifra.Indice, 0, PropagarCifraCorreta(cifra.Indice)));
        }
        var complete = Puzzle.IsComplete();
        // The letters for inactivity are given after those of the correct clues, and BeginNewRound
        // repeats them in the same order.
        return new NewRound(
            RoundNumber,
            MatchConfig.DevePropagarPorInatividade(roundsWithoutAnswers) ? PropagarPorInatividade() : [],
            corretas,
            complete
        );
    }

    public void BeginNewRound(INewRound newRound)
    {
        // The number is taken from the message, but the turn moves on by one here, so each round
        // must be repeated exactly once to keep the turns alike.
        RoundNumber = newRound.RoundNumber;
        NextTurn();
        // The rules remember being asked.
        MatchConfig.DevePropagarPorInatividade(roundsWithoutAnswers);
        foreach (var correta in newRound.CifrasCorretas)
        {
            Puzzle.RevelarCifra(correta.CifraIndex, correta.SlotIndex);
            RevelarPropagacoes(correta.Propagacoes);
        }
        RevelarPropagacoes(newRound.Propagacoes);
    }

    public bool PlayersTurn() => CurrentPlayerTurn?.Id == LocalPlayerId;

    /// <summary>
    /// Needs a round in progress, since the points go to CurrentPlayerTurn.
    /// </summary>
    public int PlayerGotAnswer(int answerIndex)
    {
        roundsWithoutAnswers = 0;
        // Given cells earn nothing: with 6 cells, 2 of them given, 10 points per answer and 5 per
        // tile, the score is 10 + 5 * 4 = 30. Cells shown by a power-up are not in this list and
        // still earn points.
        var typed = Puzzle.Cifras[answerIndex].Slots.Count - propagacoesOcorridas.Count(slot => slot.CifraIndex == answerIndex);
        var points = MatchConfig.PointsPerAnswer + MatchConfig.PointsPerTile * typed;
        CurrentPlayerTurn!.GotAnswer(answerIndex, points);
        return points;
    }

    public bool CanDragPowerup() => usoDePowerup.Count < MatchConfig.MaxPowerupUses;

    public bool UsePowerup(int cifraIndex, int slotIndex)
    {
        var slot = new SlotReference(cifraIndex, slotIndex);
        // The order matters, because RevelarSlot changes the board. The lookup with a new
        // SlotReference relies on equal indexes making equal references.
        if (usoDePowerup.Contains(slot) || !Puzzle.RevelarSlot(cifraIndex, slotIndex))
            return false;
        usoDePowerup.Add(slot);
        return true;
    }

    /// <summary>
    /// Compares the first two players, so both must be present.
    /// </summary>
    public Guid Winner() =>
        players[0].Score == players[1].Score ? Guid.Empty : players[players[0].Score > players[1].Score ? 0 : 1].Id;

    public TimeSpan CurrentRoundDuration()
    {
        var slots = Puzzle.Cifras.SelectMany(static cifra => cifra.Slots).ToList();
        // The cast comes before the division, which would otherwise drop the fraction: 12 locked
        // cells of 48 give 0.25, not 0.
        return MatchConfig.CurrentRoundDuration((float)slots.Count(static slot => slot.Validado) / slots.Count);
    }

    /// <summary>
    /// Only records the cells, as LetterGift has revealed them by the time the list returns;
    /// RevelarPropagacoes has to do both.
    /// </summary>
    public List<IPropagacao> PropagarCifraCorreta(int cifraIndex) => Remember(Puzzle.Propagar(cifraIndex));

    /// <summary>
    /// There is no answered clue here, so the propagador given to the constructor must accept null.
    /// </summary>
    public List<IPropagacao> PropagarPorInatividade() => Remember(propagadorPorInatividade.Propagar(Puzzle.Cifras, null));

    public void RevelarPropagacoes(IReadOnlyList<IPropagacao> propagacoes) => Puzzle.RevelarPropagacao(Remember(propagacoes));

    public IPuzzleMultiplayerMatchResumo ExportMatchResumo()
    {
        var cifras = new List<ICifraMultiplayerResumo>();
        foreach (var cifra in Puzzle.Cifras)
        {
            // A clue whose only locked cells come from power-ups passes this test and is exported
            // with an empty list. A solved clue has an empty list too, but its flag says enough.
            if (!cifra.Validado && !cifra.Slots.Any(static slot => slot.Validado))
                continue;
            // What a power-up has shown is for this player alone.
            cifras.Add(
                new CifraMultiplayerResumo(
                    cifra.Indice,
                    cifra.Validado,
                    cifra.Validado
                        ? []
                        :
                        [
                            .. cifra
                                .Slots.Where(slot =>
                                    slot.Validado && !usoDePowerup.Contains(new SlotReference(cifra.Indice, slot.Indice))
                                )
                                .Select(static slot => slot.Indice),
                        ]
                )
            );
        }
        return new PuzzleMultiplayerMatchResumo(
            Id,
            cifras,
            [
                .. players.Select(static player => new PuzzleMultiplayerMatchPlayerResumo(
                    player.Id,
                    player.Score,
                    [.. player.Answers]
                )),
            ],
            propagacoesOcorridas,
            roundsWithoutAnswers
        );
    }

    /// <summary>
    /// A summary of another match is refused before anything changes. Round number, turn and
    /// power-up uses are not part of it and stay as they are.
    /// </summary>
    public void Refresh(IPuzzleMultiplayerMatchResumo matchResumo)
    {
        if (matchResumo.Id != Id)
            throw new InvalidOperationException("trying to refresh with another match");
        Puzzle.Refresh(matchResumo.Cifras);
        foreach (var player in players)
        {
            if (matchResumo.Players.FirstOrDefault(resumo => resumo.Id == player.Id) is { } resumo)
                player.Refresh(resumo);
        }
        // Replaces the list instead of adding to it; cells listed twice would be subtracted twice
        // from the points.
        propagacoesOcorridas = [.. matchResumo.PropagacoesOcorridas];
        roundsWithoutAnswers = matchResumo.RoundsWithoutAnswers;
    }

    void NextTurn()
    {
        // Only PlayerGotAnswer sets this back to 0, or Refresh to the other copy's count.
        roundsWithoutAnswers++;
        // With two players the index runs -1, 0, 1, 0, so the order of the list decides who
        // begins.
        currentPlayerTurnIndex = (currentPlayerTurnIndex + 1) % players.Count;
    }

    /// <summary>
    /// Returns what it was given, in its own type, so that callers can record and pass on in one
    /// expression. Repeated cells are kept, once for each gift.
    /// </summary>
    T Remember<T>(T propagacoes)
        where T : IEnumerable<IPropagacao>
    {
        propagacoesOcorridas.AddRange(
            propagacoes.Select(static propagacao => new SlotReference(propagacao.CifraDestino, propagacao.SlotDestino))
        );
        return propagacoes;
    }
}
