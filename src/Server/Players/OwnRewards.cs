namespace Quorvel.Pelliwick.Server.Players;

/// <summary>What a player may claim, and has claimed.</summary>
sealed class OwnRewards
{
    public DateTime NextDaily { get; set; }

    /// <summary>What the last daily chest held; a second one holds the same, once.</summary>
    public List<Prize>? ToDouble { get; set; }

    /// <summary>By the offer, what a video was promised to bring.</summary>
    public Dictionary<string, Draw> Draws { get; init; } = [];

    /// <summary>How many videos of each offer were paid on that day.</summary>
    public Dictionary<string, int> Videos { get; init; } = [];

    public DateOnly VideoDay { get; set; }

    /// <summary>By the language's id, the last group whose chest is open.</summary>
    public Dictionary<Guid, int> Chests { get; init; } = [];

    public HashSet<string> Codes { get; init; } = [];

    public sealed record Draw(Guid Id, List<Prize> Prizes);
}
