namespace Quorvel.Pelliwick.Tests;

using Quorvel.Pelliwick.Multiplayer;
using Quorvel.Pelliwick.Server.Versus;

/// <summary>Plays as the house does in the game, but comes at once and loses no time.</summary>
sealed class House(double pace = 0.02) : IHouseOpponent
{
    public TimeSpan Patience => TimeSpan.Zero;

    public Task Play(Guid player, string matchFound, IMatchBoard board)
    {
        // The server calls from a thread of its own.
        AtHome.Begin();
        return new Robot(player, matchFound, board.Heard, board.Say) { Pace = pace }.Play();
    }
}
