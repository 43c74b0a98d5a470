/*
 * Shows what a player meets when coins run out, and the offer to unlock a puzzle for coins. Each
 * dialog is built with BuildContent, its content controller is wired to the callbacks, and Present
 * comes last. PickAndShowModalOutOfTokens chooses between the two dialogs for an empty purse by
 * whether paid packs are available.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Modal.Content;
using static AlertModalController;

// What costs coins, and what to do without them.
public sealed partial class AlertModalManager
{
    /// <param name="onClickShop">Opens the shop.</param>
    public void PickAndShowModalOutOfTokens(Action? onClickShop)
    {
        if (LanguageService.PacksPagosDisponiveis())
            ShowModalOutOfTokensComplete(onClickShop);
        else
            ShowModalOutOfCoinsOnlyShop(onClickShop: onClickShop);
    }

    public void ShowModalOutOfTokensComplete(Action? onClickShop)
    {
        var modal = BuildContent(
            "Out of Tokens for Puzzle",
            Localizable.GetTranslation("modal_no_powerups_title"),
            ModalOutOfTokensForPuzzlesController.Build,
            ModalSize.TALLEST,
            ModalBackground.TRANSLUCENT
        );
        modal
            .Content!.Get<ModalOutOfTokensForPuzzlesController>()!
            .Setup(() =>
            {
                onClickShop?.Invoke();
                modal.Hide();
            });
        Present(modal);
    }

    /// <summary>Closing it leads to the friends who bring coins.</summary>
    /// <param name="onClickShop">Opens the shop over the screen where none is given.</param>
    public void ShowModalOutOfCoinsOnlyShop(Action? onClose = null, Action? onClickShop = null)
    {
        AnalyticsService.ModalOutOfTokens();
        var modal = BuildContent(
            "Out of Coins (Puzzle)",
            Localizable.GetTranslation("modal_no_powerups_title"),
            ModalOutOfTokensContentController.Build,
            ModalSize.REGULAR,
            ModalBackground.OPAQUE
        );
        // onClose is handed on, not run here: it waits until the invitation dialog is closed. Act
        // hides this dialog after that one has been presented.
        modal.AddCloseAction(() => ShowInviteFriends(onClose));
        modal
            .Content!.Get<ModalOutOfTokensContentController>()!
            .Setup(
                () =>
                {
                    // This way out skips the invitation, because modal.Hide does not run the close
                    // action.
                    onClose?.Invoke();
                    modal.Hide();
                },
                onClickShop
            );
        Present(modal);
    }

    /// <param name="onClickBuyPuzzle">Pays and opens it.</param>
    /// <param name="onNoTokens">The player has not enough.</param>
    public void ShowModalUnlockPuzzle(int puzzleCost, Action onClickBuyPuzzle, Action? onNoTokens, Action? onClose = null)
    {
        var modal = BuildContent(
            "Modal unlock puzzle with tokens",
            Localizable.GetTranslation("modal_unlock_pack_puzzle_title"),
            ModalUnlockPuzzleContentController.Build,
            ModalSize.TALL,
            ModalBackground.TRANSLUCENT
        );
        var content = modal.Content!.Get<ModalUnlockPuzzleContentController>()!;
        // Act would hide the dialog after any click, so closing is left to Close. While the
        // content is animating, the close button and the back key do nothing.
        modal.AddCloseAction(
            () =>
            {
                if (!content.IsAnimating)
                    Close();
            },
            preventCloseOnClick: true
        );
        // Adding delegates runs them in order, so the dialog closes after the purchase or the
        // refusal. A null onNoTokens leaves just Close. onClose therefore runs on all three ways
        // out.
        content.Setup(puzzleCost, onClickBuyPuzzle + Close, onNoTokens + Close);
        Present(modal);

        void Close()
        {
            onClose?.Invoke();
            modal.Hide();
        }
    }
}
