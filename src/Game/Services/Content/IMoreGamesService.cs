/*
 * Supplies the other games to offer and whether the player may see them.
 */
namespace Quorvel.Pelliwick.Service.Interface;

using System.Collections.Generic;
using Quorvel.Pelliwick.Domain.Interface;

public interface IMoreGamesService
{
    List<IQuorvelGameInformations> GetMoreGames();
    bool CanSeeMoreGames();
}
