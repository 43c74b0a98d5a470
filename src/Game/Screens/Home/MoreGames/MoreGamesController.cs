namespace Quorvel.Pelliwick.Controller.Home;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Service;

/// <summary>Shows the other games of the house.</summary>
public static class MoreGamesController
{
    public static void Setup()
    {
        var games = new MoreGamesService().GetMoreGames();
        if (games.Count == 0) return;
        MenuDialogs.MoreGames(games);
        AnalyticsService.ModalOurGamesAppeared();
    }
}
