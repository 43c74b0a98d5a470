namespace Quorvel.Pelliwick.Server.Players;

/// <summary>Whom a player knows here, by their ids, and who brought whom.</summary>
sealed class OwnFriends
{
    public List<Guid> Players { get; init; } = [];
    public HashSet<Guid> Blocked { get; init; } = [];

    /// <summary>Who would like to play, and has not found the player there.</summary>
    public HashSet<Guid> Callers { get; init; } = [];

    /// <summary>Whose invitation the player has followed; nobody's while it is empty.</summary>
    public Guid Inviter { get; set; }

    /// <summary>The gift for having followed it is not collected yet.</summary>
    public bool GiftWaits { get; set; }

    /// <summary>Friends who came by this player's invitation, not paid for yet.</summary>
    public int Brought { get; set; }
}
