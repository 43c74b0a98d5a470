namespace Quorvel.Pelliwick.Server.Versus;

using System.Threading.Channels;

/// <summary>Plays with those who find nobody else.</summary>
public interface IHouseOpponent
{
    /// <summary>How long players look for each other before the house comes.</summary>
    TimeSpan Patience { get; }

    /// <summary>Plays one match to its end.</summary>
    /// <param name="matchFound">The news of the match, as a game gets it.</param>
    Task Play(Guid player, string matchFound, IMatchBoard board);
}

/// <summary>What the players of a match tell each other, as it travels.</summary>
public interface IMatchBoard
{
    /// <summary>Ends when the server does.</summary>
    ChannelReader<string> Heard { get; }

    Task Say(string message);
}
