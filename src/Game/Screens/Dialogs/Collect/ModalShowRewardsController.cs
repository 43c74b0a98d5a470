/*
 * Chains the collect dialog, the unlocked book and onComplete: each step starts when the one
 * before has ended, and a step with nothing to show is skipped.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>Shows rewards, and then the book that came with them.</summary>
static class ModalShowRewardsController
{
    public static void Show(ClaimType type, List<ConsumableReward>? rewards, IBook? book, Action onComplete)
    {
        // Null and empty lists take the same way, so no empty collect dialog opens.
        if (rewards is not { Count: > 0 })
        {
            ShowBookUnlockedIfNecessary(book, onComplete);
            return;
        }
        // A dialog would lie over the rewards that it brings.
        var dialog = AlertModalManager.Instance.OpenedModals.LastOrDefault();
        dialog?.Element.Active = false;
        CollectModalManager.Instance.ShowWithRewards(type, rewards, onDismiss: () =>
        {
            // The dialog may have been destroyed while the rewards were shown; then there is
            // nothing to bring back.
            if (dialog is { Exists: true })
                dialog.Element.Active = true;
            ShowBookUnlockedIfNecessary(book, onComplete);
        });
    }

    public static void ShowBookUnlockedIfNecessary(IBook? book, Action onComplete)
    {
        var library = GameManager.Instance.GetService<ILibraryService>();
        // onComplete is called here only when no book is shown; otherwise it is handed to the book
        // dialog's Setup.
        if (book is null || !library.ShouldShowLibraryFeatures())
            onComplete();
        else
            GameManager
                .Instance.Layers.Alerts.Make(LibraryTemplates.BookUnlocked)
                .Setup(
                    book,
                    library.GetPlayerBookLibrary(),
                    showLibraryTutorialText: false,
                    hideGoToLibraryButton: false,
                    startWithTutorial: false,
                    onComplete
                );
    }
}
