/*
 * Holds the data of a versus match as it travels: the puzzle, the rules, the summary and the
 * server's closing answer. These classes have no logic; one PuzzleMultiplayerHelper turns them
 * into domain objects and the other builds some of them back. Lists and nested models start out
 * empty, so the converters can go through a model that was only partly filled.
 */
namespace Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer;

using Quorvel.Service.Model.Interface;

public sealed class PlayerInfos : IModel
{
    public Guid Id { get; set; }
    /// <summary>
    /// Can be null, and the conversion passes that on.
    /// </summary>
    public string? AppVersion { get; set; }
}

/// <summary>
/// Holds two cifra and slot pairs, origin and destination, and the letter, where SlotReference has
/// one pair only.
/// </summary>
public sealed class Propagacao : IModel
{
    public int CifraOrigem { get; set; }
    public int SlotOrigem { get; set; }
    public int CifraDestino { get; set; }
    public int SlotDestino { get; set; }
    public string Letra { get; set; } = "";
}

public sealed class CifraCorrect : IModel
{
    public int CifraIndex { get; set; }
    public int SlotIndex { get; set; }
    /// <summary>
    /// Only what followed from this cifra; it may be empty.
    /// </summary>
    public List<Propagacao> Propagacoes { get; set; } = [];
}

public sealed class SlotReference : IModel
{
    public int CifraIndex { get; set; }
    public int SlotIndex { get; set; }
}

public sealed class PuzzleMultiplayerMatchResumo : IModel
{
    public Guid Id { get; set; }
    public List<CifraMultiplayerResumo> Cifras { get; set; } = [];
    public List<PuzzleMultiplayerMatchPlayerResumo> Players { get; set; } = [];
    /// <summary>
    /// A list of SlotReference, not of Propagacao, so a summary tells one slot for each entry,
    /// without a letter or a second slot.
    /// </summary>
    public List<SlotReference> PropagacoesOcorridas { get; set; } = [];
    public int RoundsWithoutAnswers { get; set; }
}

public sealed class CifraMultiplayerResumo : IModel
{
    public int Indice { get; set; }
    public bool Validado { get; set; }
    /// <summary>
    /// Indexes of slots, listed one by one, so this can be partly filled while Validado is still
    /// false.
    /// </summary>
    public List<int> SlotsValidados { get; set; } = [];
}

public sealed class PuzzleMultiplayerMatchPlayerResumo : IModel
{
    public Guid Id { get; set; }
    public int Score { get; set; }
    public List<int> Answers { get; set; } = [];
}

/// <summary>The puzzle of a match and its rules.</summary>
public sealed class PuzzleMultiplayerMatch : IModel
{
    public PuzzleMultiplayerModelo Puzzle { get; set; } = new();
    public PuzzleMultiplayerMatchConfig Config { get; set; } = new();
}

public sealed class PuzzleMultiplayerModelo : IModel
{
    public Guid Id { get; set; }
    public Guid Language { get; set; }
    public int Versao { get; set; }
    public string Track { get; set; } = "";
    public List<CifraMultiplayerModelo> Cifras { get; set; } = [];
}

public sealed class CifraMultiplayerModelo : IModel
{
    public Guid Cifra { get; set; }
    public string Dica { get; set; } = "";
    public string Resposta { get; set; } = "";
    public string RespostaNormalizada { get; set; } = "";
    public int IndiceDaRespostaPrincipal { get; set; }
}

/// <summary>
/// Serves both sets of rules at once. Which properties are read depends on the opponent's version,
/// so a config has to be filled for both.
/// </summary>
public sealed class PuzzleMultiplayerMatchConfig : IModel
{
    public int RoundsWithoutAnswerToPropagate { get; set; }
    /// <summary>
    /// Read only for matches under the older rules; the current ones take RoundDurationConfig.
    /// </summary>
    public TimeSpan RoundDuration { get; set; }
    public RoundDurationConfig RoundDurationConfig { get; set; } = new();
    public int PointsPerAnswer { get; set; }
    public int PointsPerTile { get; set; }
    public int MaxPowerupUses { get; set; }
    /// <summary>
    /// Becomes part of the puzzle in the domain, while PropagadorPorInatividade goes to the match
    /// itself.
    /// </summary>
    public PropagadorPorNumeroDeTilesResolvidos PropagadorDaCifra { get; set; } = new();
    public PropagadorPorNumeroDeTilesResolvidosEmTilesAleatorios PropagadorPorInatividade { get; set; } = new();
}

public sealed class RoundDurationConfig : IModel
{
    public List<TimeSpan> RoundDurations { get; set; } = [];
    /// <summary>
    /// Fractions are possible here, unlike in the int thresholds of the two propagadores.
    /// </summary>
    public List<float> TiersThresholds { get; set; } = [];
}

/// <summary>
/// Converts to one of two domain types, for the current or the older rules, with the same lists in
/// either case.
/// </summary>
public sealed class PropagadorPorNumeroDeTilesResolvidos : IModel
{
    public List<int> QtdParaPropagar { get; set; } = [];
    public List<int> TiersThresholds { get; set; } = [];
}

public sealed class PropagadorPorNumeroDeTilesResolvidosEmTilesAleatorios : IModel
{
    public List<int> QtdParaPropagar { get; set; } = [];
    public List<int> TiersThresholds { get; set; } = [];
}

/// <summary>The server’s answer to the end of a match.</summary>
public sealed class PuzzleMultiplayerEndResponse : IModel
{
    public int VersusAllTimeWinStreak { get; set; }
    public int VersusCurrentAllTimeWinStreak { get; set; }
    public int VersusWeekWinStreak { get; set; }
    public int VersusCurrentWeekWinStreak { get; set; }
    public int Result { get; set; }
    /// <summary>
    /// Empty, not null, when nothing was set.
    /// </summary>
    public List<PuzzleMultiplayerPlayerAchievements> Achievements { get; set; } = [];
}
