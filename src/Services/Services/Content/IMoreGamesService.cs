/*
 * Supplies a list of games and whether to show it.
 */
namespace Quorvel.Pelliwick.Service.Interface;

public interface IMoreGamesService
{
    List<IQuorvelGameInformations> GetMoreGames();
    bool CanSeeMoreGames();
}
