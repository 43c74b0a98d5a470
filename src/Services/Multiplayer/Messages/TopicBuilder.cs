namespace Quorvel.Pelliwick.Service.Helper;

/// <summary>The names under which messages travel.</summary>
public sealed class TopicBuilder
{
    public TopicBuilder(string environment)
    {
        if (string.IsNullOrWhiteSpace(environment))
            throw new ArgumentNullException(nameof(environment));
        Environment = environment;
    }

    public string Environment { get; }

    /// <summary>Where the server writes to a player.</summary>
    public string TopicInPlayer(Guid token) => $"zubo/{Environment}/i/p/{token}";

    /// <summary>Where the players of a match write to each other.</summary>
    public string TopicOutBoard(Guid matchId) => $"zubo/{Environment}/o/b/{matchId}";
}
