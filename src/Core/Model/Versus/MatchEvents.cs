/*
 * Holds the data that announces a match and its rounds: players, invitations, found matches, new
 * rounds, entries and friends online. Values are given at construction, and the parameterless
 * constructors fill in empty ids, empty lists or zero. Version text goes through AppVersions.Read,
 * so malformed text makes the construction of a player or an invitation fail. NewRound carries
 * what one copy of the match did in its own NewRound method to the copy that repeats it in
 * BeginNewRound.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public sealed class PlayerInfos(Guid id, string? appVersion) : IPlayerInfos
{
    public PlayerInfos()
        : this(Guid.Empty, null) { }

    public Guid Id { get; } = id;
    public Version AppVersion { get; } = AppVersions.Read(appVersion);
}

public sealed class PlayInvitation(Guid requestId, Guid opponent, Guid language, MultiplayerGameMode gameMode, string? appVersion)
    : IPlayInvitation
{
    public PlayInvitation()
        : this(Guid.Empty, Guid.Empty, Guid.Empty, 0, null) { }

    public Guid RequestId { get; } = requestId;
    public Guid Opponent { get; } = opponent;
    public Guid Language { get; } = language;
    public MultiplayerGameMode GameMode { get; } = gameMode;
    public Version AppVersion { get; } = AppVersions.Read(appVersion);
}

public sealed class MatchFound(
    Guid id,
    Guid requestId,
    Guid languageId,
    Guid master,
    List<IPlayerInfos> playersInfos,
    MultiplayerGameMode multiplayerGameMode,
    MultiplayerLobbyType multiplayerLobbyType
) : IMatchFound
{
    /// <summary>
    /// The list is empty rather than null because PlayersInfos throws on null.
    /// </summary>
    public MatchFound()
        : this(Guid.Empty, Guid.Empty, Guid.Empty, Guid.Empty, [], MultiplayerGameMode.UNKNOWN, MultiplayerLobbyType.UNKNOWN) { }

    public Guid Id { get; } = id;

    /// <summary>The search or invitation that led to it.</summary>
    public Guid RequestId { get; } = requestId;

    public Guid LanguageId { get; } = languageId;
    public Guid Master { get; } = master;
    public IReadOnlyList<IPlayerInfos> PlayersInfos { get; } =
        playersInfos ?? throw new ArgumentNullException(nameof(playersInfos));
    public MultiplayerGameMode MultiplayerGameMode { get; } = multiplayerGameMode;
    public MultiplayerLobbyType MultiplayerLobbyType { get; } = multiplayerLobbyType;
}

/// <summary>
/// BeginNewRound walks both lists without a null check, so a round with nothing to repeat carries
/// empty lists.
/// </summary>
public sealed class NewRound(
    int roundNumber,
    List<IPropagacao> propagacoes,
    List<ICifraCorrect> cifrasCorretas,
    bool puzzleComplete
) : INewRound
{
    public NewRound()
        : this(0, [], [], false) { }

    public int RoundNumber { get; } = roundNumber;
    public IReadOnlyList<IPropagacao> Propagacoes { get; } = propagacoes;
    public IReadOnlyList<ICifraCorrect> CifrasCorretas { get; } = cifrasCorretas;
    public bool PuzzleComplete { get; } = puzzleComplete;
}

public sealed record PlayerEntry(Guid PlayerId = default) : IPlayerEntry;

public sealed record FriendIsOnline(Guid Player, string Username) : IFriendIsOnline
{
    public FriendIsOnline()
        : this(Guid.Empty, "") { }
}

static class AppVersions
{
    /// <summary>
    /// Stands for a missing version and sorts below a real one such as 1.44.1, so a player who
    /// sends none compares as older.
    /// </summary>
    static readonly Version None = new(0, 0, 0);

    /// <exception cref="FormatException">The text is no version.</exception>
    public static Version Read(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return None;
        // A version needs two to four numbers: "1.44" and "1.44.1" are read, while "1" or "1.44b"
        // throws.
        return Version.TryParse(text, out var version) ? version : throw new FormatException($"\"{text}\" is no version.");
    }
}
