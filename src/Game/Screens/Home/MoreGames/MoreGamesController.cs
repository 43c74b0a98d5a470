/*
 * Opens a modal with a list of games, either those given or those from MoreGamesService, and opens
 * none if the list is empty. The content is filled before the modal is presented.
 */
namespace Quorvel.Pelliwick.Controller.Home;

using Quorvel.Pelliwick.Controller.Modal;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;

/// <summary>Shows the other games of the house.</summary>
public static class MoreGamesController
{
    public static void Setup() => Setup(new MoreGamesService().GetMoreGames());

    public static void Setup(IReadOnlyList<IQuorvelGameInformations> games)
    {
        if (games.Count == 0)
            return;
        // The enum value is the number of games less one, capped at SCROLL: one game gives 0, two
        // give 1. At the cap the content also hangs from the top.
        var size = (ModalSize)Math.Min(games.Count - 1, (int)ModalSize.SCROLL);
        var modal = AlertModalManager.Instance.BuildContent(
            "Modal more games",
            Localizable.GetTranslation("modal_more_games_title"),
            ModalMoreGamesContentController.Build,
            size,
            ModalBackground.TRANSLUCENT
        );
        modal.Content!.Get<ModalMoreGamesContentController>()!.Setup(games, willScroll: size == ModalSize.SCROLL);
        AlertModalManager.Instance.Present(modal);
        AnalyticsService.ModalOurGamesAppeared();
    }
}
