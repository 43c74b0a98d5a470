namespace Quorvel.Pelliwick.Server.Players;

/// <summary>A player's books and the money for them. Experience and level follow from the books.</summary>
sealed class OwnLibrary
{
    /// <summary>Together with the first free ones it buys a book.</summary>
    public int Revu { get; set; } = 40;

    /// <summary>Solved since the library opened.</summary>
    public int Puzzles { get; set; }

    /// <summary>When each came, in the order in which they did.</summary>
    public Dictionary<Guid, DateTime> Books { get; init; } = [];

    /// <summary>What the store has today, and what it had before: who stood there at midnight may still buy.</summary>
    public List<Guid> Offer { get; set; } = [];

    public List<Guid> OfferBefore { get; set; } = [];

    /// <summary>When the last free Revu came.</summary>
    public DateTimeOffset LastGift { get; set; }
}
