/*
 * Fills the content of the modal with a card for each game. Build makes an empty column that grows
 * with its cards; Setup then adds them and wires each to open its store page and report the click.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>One card for each game, below each other.</summary>
public sealed class ModalMoreGamesContentController : Component
{
    public static Element Build() =>
        new("MoreGames", Place.Across(0))
        {
            new ColumnLayout
            {
                Stretch = true,
                FitHeight = true,
                Spacing = 22,
            },
            new ModalMoreGamesContentController(),
        };

    /// <param name="willScroll">They hang from the top, and are not in the middle.</param>
    public void Setup(IReadOnlyList<IQuorvelGameInformations> otherGames, bool willScroll)
    {
        // Hung from the top edge, a list taller than the window starts with its first card in
        // view.
        if (willScroll)
            (Element.AnchorMin, Element.AnchorMax, Element.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        for (var i = 0; i < otherGames.Count; i++)
        {
            // The closure needs its own copy of the index: i is shared by the whole loop and would
            // equal otherGames.Count by the time of a click.
            var (game, index) = (otherGames[i], i);
            var card = Element.Make(() => Kit.MoreGamesCard(game.MoreGamesType.ToString(), Place.Centre(0, 124)));
            card.Setup(game.MoreGamesType, game.Title, () =>
            {
                Links.Open(game.StoreUrl);
                AnalyticsService.ModalOurGamesAppearedClicked(game.MoreGamesType, index);
            });
        }
    }
}
