/*
 * Picks the other games that can be shown in the player's language and decides whether to nag
 * about them. CanSeeMoreGamesNag relies on CanSeeMoreGames, which counts what GetMoreGames gives,
 * so one filter governs both the list and the nag. Nothing is kept between calls: the list is
 * built anew each time.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Game = Quorvel.Pelliwick.Service.Model.QuorvelGameInformations;

/// <summary>The other games of the house, in the player's language.</summary>
public sealed class MoreGamesService : IMoreGamesService
{
    const string Store = "https://quorvel.example/games/";

    /// <summary>None is out yet.</summary>
    static readonly (QuorvelGame Type, Game Game)[] Games = [];

    public List<IQuorvelGameInformations> GetMoreGames()
    {
        // A language must be chosen by now, for its locale is read even when there are no games.
        var locale = LanguageService.GetLanguage()!.Locale;
        return
        [
            .. Games
                .Where(one => one.Game.LocalizedTitles.ContainsKey(locale) && one.Game.AndroidId != "")
                .Select(one =>
                    MoreGamesHelper.ToDomain(one.Game, one.Type, one.Game.LocalizedTitles[locale], GetStoreUrl(one.Game))
                ),
        ];
    }

    public bool CanSeeMoreGames() => GetMoreGames().Count > 0;

    public bool CanSeeMoreGamesNag()
    {
        if (
            !CanSeeMoreGames()
            || ConfigService.GetGlobalSettings() is not { } settings
            || PlayerMetricsService.GetPlayerMetrics() is not { } metrics
        )
            return false;
        // Both ends count: with 3 days required and 4 days of showing, the nag is seen from day 3
        // to day 7 after install.
        var days = metrics.GetDaysSinceInstall() - settings.MoreGamesNagRequiredDaysPastInstall;
        return days >= 0 && days <= settings.MoreGamesNagRequiredDaysPastShow;
    }

    public static string GetStoreUrl(Game game) => Store + game.AndroidId;
}
