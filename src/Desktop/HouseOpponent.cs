/*
 * Hands each match to a new Robot, which hears and speaks through the board; nothing is kept
 * between matches.
 */
namespace Quorvel.Pelliwick.Desktop;

using Quorvel.Pelliwick.Multiplayer;
using Quorvel.Pelliwick.Server.Versus;

sealed class HouseOpponent : IHouseOpponent
{
    public TimeSpan Patience => TimeSpan.FromSeconds(4);

    public Task Play(Guid player, string matchFound, IMatchBoard board) =>
        new Robot(player, matchFound, board.Heard, board.Say).Play();
}
