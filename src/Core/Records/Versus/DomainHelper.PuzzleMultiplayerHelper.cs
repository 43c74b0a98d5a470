namespace Quorvel.Pelliwick.Service.DomainHelper;

using System.Globalization;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer.Message;
using Model = Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer;

/// <summary>From what travels to what is played.</summary>
public static class PuzzleMultiplayerHelper
{
    /// <summary>Older games play by older rules, and so does whoever meets one.</summary>
    public static Version MIN_VERSION_FOR_CURRENT { get; } = new("1.44.1");

    /// <summary>
    /// Needs the match found earlier and its players as well as the model, because the model holds
    /// only the puzzle and the rules.
    /// </summary>
    public static PuzzleMultiplayerMatch ToDomain(
        this Model.PuzzleMultiplayerMatch match,
        IMatchFound matchFound,
        List<IPuzzleMultiplayerMatchPlayer> players,
        Guid localPlayer,
        IPlayerPuzzleConfig puzzleConfig
    )
    {
        // The first player who is not the local one decides, and First throws if there is none.
        // Versions compare number by number: 1.9.0 is older than 1.44.1, since 9 is less than 44,
        // while 1.44.1 itself already plays by the current rules.
        var compatibility = players.First(player => player.Id != localPlayer).PlayerInfos.AppVersion < MIN_VERSION_FOR_CURRENT;
        var config = match.Config;
        // The same flag picks the propagador inside the puzzle and the config of the match, so the
        // two cannot follow different rules. PropagadorPorInatividade has one form for both.
        return new(
            matchFound.Id,
            matchFound.LanguageId,
            matchFound.MultiplayerGameMode,
            matchFound.MultiplayerLobbyType,
            match.Puzzle.ToDomain(config.PropagadorDaCifra, puzzleConfig, compatibility),
            compatibility ? config.ToCompatibilityDomain() : config.ToDomain(),
            players,
            localPlayer,
            config.PropagadorPorInatividade.ToDomain()
        );
    }

    /// <summary>
    /// Each cifra gets its position in the list, counted from 0, as its indice, so reordering or
    /// filtering Cifras before this call would renumber them.
    /// </summary>
    public static PuzzleMultiplayer ToDomain(
        this Model.PuzzleMultiplayerModelo puzzle,
        Model.PropagadorPorNumeroDeTilesResolvidos propagador,
        IPlayerPuzzleConfig puzzleConfig,
        bool compatibility
    )
    {
        // Looked up once from the puzzle's language and handed to each cifra, so they all share
        // one culture.
        var culture = LanguageToCultureInfo.Convert(puzzle.Language);
        return new(
            puzzle.Id,
            puzzle.Language,
            puzzle.Versao,
            puzzle.Track,
            [.. puzzle.Cifras.Select((cifra, indice) => cifra.ToDomain(indice, culture, puzzleConfig))],
            compatibility ? propagador.ToCompatibilityDomain() : propagador.ToDomain(),
            puzzleConfig
        );
    }

    /// <summary>
    /// The indice is the place in the puzzle's list and comes from the caller, not from the model.
    /// </summary>
    public static CifraMultiplayer ToDomain(
        this Model.CifraMultiplayerModelo cifra,
        int indice,
        CultureInfo culture,
        IPlayerPuzzleConfig puzzleConfig
    ) => new(cifra.Cifra, cifra.Dica, cifra.Resposta, cifra.RespostaNormalizada, indice, culture, puzzleConfig);

    /// <summary>
    /// For the current rules: round durations come from RoundDurationConfig, with its lists of
    /// durations and thresholds, and the single RoundDuration is left aside.
    /// </summary>
    public static PuzzleMultiplayerMatchConfig ToDomain(this Model.PuzzleMultiplayerMatchConfig config) =>
        new(
            config.RoundsWithoutAnswerToPropagate,
            config.RoundDurationConfig.ToDomain(),
            config.PointsPerAnswer,
            config.PointsPerTile,
            config.MaxPowerupUses
        );

    public static PuzzleMultiplayerCompatibilityMatchConfig ToCompatibilityDomain(
        this Model.PuzzleMultiplayerMatchConfig config
    ) =>
        new(
            config.RoundsWithoutAnswerToPropagate,
            config.RoundDuration,
            config.PointsPerAnswer,
            config.PointsPerTile,
            config.MaxPowerupUses
        );

    /// <summary>
    /// Hands on the same two lists as ToCompatibilityDomain; only the type of the result tells the
    /// rules apart.
    /// </summary>
    public static PropagadorPorNumeroDeTilesResolvidos ToDomain(this Model.PropagadorPorNumeroDeTilesResolvidos propagador) =>
        new(propagador.QtdParaPropagar, propagador.TiersThresholds);

    public static PropagadorPorNumeroDeTilesResolvidosCompatibility ToCompatibilityDomain(
        this Model.PropagadorPorNumeroDeTilesResolvidos propagador
    ) => new(propagador.QtdParaPropagar, propagador.TiersThresholds);

    /// <summary>
    /// Chosen over the method above by the type of the argument alone, though both models have the
    /// same properties.
    /// </summary>
    public static PropagadorPorNumeroDeTilesResolvidosEmTilesAleatorios ToDomain(
        this Model.PropagadorPorNumeroDeTilesResolvidosEmTilesAleatorios propagador
    ) => new(propagador.QtdParaPropagar, propagador.TiersThresholds);

    public static RoundDurationConfig ToDomain(this Model.RoundDurationConfig config) =>
        new(config.RoundDurations, config.TiersThresholds);

    /// <summary>
    /// The spreads fill new collections at once, so later changes to the model's lists do not reach
    /// the result. An empty list stays empty; a null one throws.
    /// </summary>
    public static PuzzleMultiplayerMatchResumo ToDomain(this Model.PuzzleMultiplayerMatchResumo resumo) =>
        new(
            resumo.Id,
            [.. resumo.Cifras.Select(ToDomain)],
            [.. resumo.Players.Select(ToDomain)],
            [.. resumo.PropagacoesOcorridas.Select(ToDomain)],
            resumo.RoundsWithoutAnswers
        );

    public static CifraMultiplayerResumo ToDomain(this Model.CifraMultiplayerResumo resumo) =>
        new(resumo.Indice, resumo.Validado, [.. resumo.SlotsValidados]);

    /// <summary>
    /// Answers is copied, not shared with the model.
    /// </summary>
    public static PuzzleMultiplayerMatchPlayerResumo ToDomain(this Model.PuzzleMultiplayerMatchPlayerResumo resumo) =>
        new(resumo.Id, resumo.Score, [.. resumo.Answers]);

    /// <summary>
    /// Origin before destination, cifra before slot: these are four ints in a row, so the compiler
    /// would not notice two of them swapped.
    /// </summary>
    public static Propagacao ToDomain(this Model.Propagacao propagacao) =>
        new(propagacao.CifraOrigem, propagacao.SlotOrigem, propagacao.CifraDestino, propagacao.SlotDestino, propagacao.Letra);

    public static SlotReference ToDomain(this Model.SlotReference slot) => new(slot.CifraIndex, slot.SlotIndex);

    /// <summary>
    /// The version goes on as it came, null included; nothing is parsed here.
    /// </summary>
    public static PlayerInfos ToDomain(this Model.PlayerInfos infos) => new(infos.Id, infos.AppVersion);

    /// <summary>
    /// Converts the propagações that belong to this one cifra; those of a whole round lie in
    /// NewRound.
    /// </summary>
    public static CifraCorrect ToDomain(this Model.CifraCorrect correct) =>
        new(correct.CifraIndex, correct.SlotIndex, [.. correct.Propagacoes.Select(ToDomain)]);

    /// <summary>
    /// The casts do not check the number: one that the enum does not define comes through as a
    /// value without a name, and code that switches on it has to expect that.
    /// </summary>
    public static MatchFound ToDomain(this MultiplayerMessagePayloadNewMatchResult match) =>
        new(
            match.Id,
            match.RequestId,
            match.Language,
            match.Master,
            [.. match.PlayersInfos.Select(ToDomain)],
            (MultiplayerGameMode)match.GameMode,
            (MultiplayerLobbyType)match.LobbyType
        );

    /// <summary>
    /// GameMode is cast unchecked, as for a found match.
    /// </summary>
    public static PlayInvitation ToDomain(this MultiplayerMessagePayloadInvite invite) =>
        new(invite.RequestId, invite.Player, invite.Language, (MultiplayerGameMode)invite.GameMode, invite.AppVersion);

    public static FriendIsOnline ToDomain(this MultiplayerMessagePayloadFriendIsOnline friend) =>
        new(friend.Player, friend.Username);

    public static PlayerEntry ToDomain(this GameplayMessagePayloadEntry entry) => new(entry.PlayerId);

    /// <summary>
    /// Two levels of propagações are converted here: the round's own list, and the one inside each
    /// entry of CifrasCorrects. They are not merged.
    /// </summary>
    public static NewRound ToDomain(this GameplayMessagePayloadNewRound round) =>
        new(
            round.RoundNumber,
            [.. round.Propagacoes.Select(ToDomain)],
            [.. round.CifrasCorrects.Select(ToDomain)],
            round.PuzzleComplete
        );

    /// <summary>
    /// FilledLetters may be null or hold null entries, and is handed on as it is.
    /// </summary>
    public static SlotFilled ToDomain(this GameplayMessagePayloadFillSlot fill) =>
        new(fill.CifraIndex, fill.SlotIndex, fill.Letter, fill.FilledLetters);

    public static SlotErased ToDomain(this GameplayMessagePayloadEraseSlot erase) => new(erase.CifraIndex, erase.SlotIndex);

    public static CifraWrong ToDomain(this GameplayMessagePayloadCifraWrong wrong) =>
        new(wrong.CifraIndex, wrong.SlotIndex, wrong.Letter, wrong.FilledLetters);

    /// <summary>
    /// The summary is converted in full along with the message, nested lists included.
    /// </summary>
    public static PuzzleCompleted ToDomain(this GameplayMessagePayloadPuzzleComplete complete) =>
        new(complete.CifraIndex, complete.SlotIndex, complete.MatchResumo.ToDomain());
}
