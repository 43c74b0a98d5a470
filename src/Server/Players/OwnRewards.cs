namespace Quorvel.Pelliwick.Server.Players;

/// <summary>What a player may claim, and has claimed.</summary>
sealed class OwnRewards
{
    /// <summary>When the last daily chest was opened.</summary>
    public DateTimeOffset LastDaily { get; set; }

    /// <summary>What the royal chest holds that follows the daily one; nothing once it is open.</summary>
    public List<Prize>? Royal { get; set; }

    /// <summary>By the offer, what a video was promised to bring.</summary>
    public Dictionary<string, Draw> Draws { get; init; } = [];

    /// <summary>How many videos of each offer were paid on one day, and when the first of them was.</summary>
    public Dictionary<string, int> Videos { get; init; } = [];

    public DateTimeOffset VideoDay { get; set; }

    /// <summary>By the language's id, the last group whose chest is open.</summary>
    public Dictionary<Guid, int> Chests { get; init; } = [];

    public HashSet<string> Codes { get; init; } = [];

    public sealed record Draw(Guid Id, List<Prize> Prizes);
}
