namespace Quorvel.Pelliwick.Controller.Modal;

using System.Collections.Generic;
using System.Globalization;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Util;

/// <summary>One card for each game, below each other; they can be scrolled when they need more room than there is.</summary>
public sealed class ModalMoreGamesContentController : Component
{
    public required Element Container { get; init; }

    public static ModalMoreGamesContentController Build()
    {
        var list = new Element("Games", Place.Top(0, 0, 24)) { new ColumnLayout { Stretch = true, FitHeight = true, Spacing = 22, Padding = new(0, 30, 0, 30) } };
        var content = new ModalMoreGamesContentController { Container = list };
        _ = new Element("MoreGames", Place.Inset(0, 0, 0, 8)) { new Clip(), new ScrollView { Content = list }, list, content };
        return content;
    }

    public void Setup(IReadOnlyList<IQuorvelGameInformations> otherGames)
    {
        for (var i = 0; i < otherGames.Count; i++)
        {
            var (game, index) = (otherGames[i], i.ToString(CultureInfo.InvariantCulture));
            var card = Container.Make(() => Kit.MoreGamesCard(game.MoreGamesType.ToString(), Place.Centre(0, 124)));
            card.Setup(game.MoreGamesType, game.Title, () =>
            {
                Links.Open(game.StoreUrl);
                AnalyticsService.ModalOurGamesAppearedClicked(game.MoreGamesType.ToDescriptionString(), index);
            });
        }
    }
}
