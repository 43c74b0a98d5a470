namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Modal.Content;
using static AlertModalController;

// What is new, and what there is to celebrate.
public sealed partial class AlertModalManager
{
    /// <param name="autoOpened">The player has not asked for it: a single new item is shown at once.</param>
    /// <param name="selectedNews">The item to begin with; the list where none is given.</param>
    public void ShowModalWhatsNew(bool autoOpened = false, INewsItem? selectedNews = null, Action? dismissAction = null)
    {
        var modal = BuildContent(
            "Modal whats new",
            Localizable.GetTranslation("modal_whats_new_title"),
            ModalWhatsNewContentController.Build,
            ModalSize.SCROLL,
            ModalBackground.TRANSLUCENT
        );
        modal.AddDismissedAction(dismissAction);
        var content = modal.Content!.Get<ModalWhatsNewContentController>()!;
        content.HeightChanged = modal.FitSheet;
        content.Setup(modal.Hide, autoOpened, selectedNews);
        Present(modal);
    }

    /// <summary>The birthday of the house.</summary>
    public void ShowModalAnniversary(Action? onDismiss)
    {
        var modal = BuildContent(
            "Modal Anniversary",
            Localizable.GetTranslation("modal_aniv_quorvel_title"),
            ModalAnniversaryContentController.Build,
            ModalSize.TALLEST,
            ModalBackground.TRANSLUCENT
        );
        modal.AddCloseAction(onDismiss);
        modal.Content!.Get<ModalAnniversaryContentController>()!.Init();
        Present(modal);
    }

    /// <summary>Tells which packs have come this week, if any have.</summary>
    /// <param name="onClose">Runs when the player does not want to see them.</param>
    public void ShowModalNewPacks(Action? onPlay = null, Action? onClose = null)
    {
        if (PacksService.GetModalNovosPacksInfo() is not { } news)
            return;
        var modal = BuildContent(
            "Modal new packs",
            Localizable.GetTranslation("modal_new_packs_title"),
            ModalNewPacksContentController.Build,
            ModalSize.TALL,
            ModalBackground.TRANSLUCENT
        );
        modal.Content!.Get<ModalNewPacksContentController>()!.Setup(news);
        modal.AddAction(Localizable.GetTranslation("modal_new_packs_button_text"), DefaultButton, onPlay);
        modal.AddCloseAction(onClose);
        Present(modal);
    }
}
