/*
 * Bundles two accounts, a short summary of each and the login that set them against each other, so
 * that whoever settles the conflict has all of it in one object.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>A login that would put another account in the place of the device's.</summary>
public sealed class PlayerConflict(
    Player oldPlayer,
    Player player,
    PlayerLoginConflict oldPlayerConflict,
    PlayerLoginConflict newPlayerConflict,
    string facebookAccessToken,
    LoginType loginType
)
{
    public Player OldPlayer { get; set; } = oldPlayer;
    public Player Player { get; set; } = player;
    public PlayerLoginConflict OldPlayerConflict { get; set; } = oldPlayerConflict;
    public PlayerLoginConflict NewPlayerConflict { get; set; } = newPlayerConflict;
    public string FacebookAccessToken { get; set; } = facebookAccessToken;
    public LoginType LoginType { get; set; } = loginType;
}

/// <summary>What helps the player to choose between two accounts.</summary>
public sealed class PlayerLoginConflict
{
    public PlayerLoginConflict() { }

    /// <summary>
    /// Needs all four keys, as the indexer throws for a missing one.
    /// </summary>
    public PlayerLoginConflict(Dictionary<string, object?> json)
    {
        Id = json["Id"].AsGuid();
        Progresso = json["Progresso"].AsInt();
        // ToLocalTime takes a time of unspecified kind as UTC and leaves one that is already local
        // unchanged, so the result is in the device's time zone.
        LastAction = json["LastAction"].AsDateTime().ToLocalTime();
        Coins = json["Coins"].AsInt();
    }

    public Guid Id { get; set; }

    /// <summary>Puzzles solved.</summary>
    public int Progresso { get; set; }

    public DateTime LastAction { get; set; }
    public int Coins { get; set; }
}
