/*
 * Fills the dialog for a locked avatar, which shows either the progress needed or a price in
 * coins. Open builds the dialog, sets it up and only then presents it. A purchase runs from
 * OnClickCollect through PlayerProfileService to ShowPayment, which plays the coins and closes the
 * dialog. Leaving for the shop also ends in Close, so the dialog is hidden before the caller's
 * callback runs.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using ThumbnailType = Quorvel.Pelliwick.Controller.Modal.ProfileThumbnailTemplate.ThumbnailType;

/// <summary>Tells how an avatar is earned, or sells it.</summary>
public sealed class ModalUnlockPlayerAvatarContentController : Component
{
    const string Owner = "BuyAvatar";
    const int GroupsPerWorld = 20;

    Avatar avatar = null!;
    AlertModalController dialog = null!;
    Action onBought = null!,
        onClickShop = null!;

    public required ProfileThumbnailTemplate ProfileThumbnail { get; init; }

    public required Label UnlockText { get; init; }

    /// <summary>The price and the button that pays it.</summary>
    public required Element BuyArea { get; init; }

    public required Label UnlockWithTokensCostText { get; init; }

    public required DefaultButtonTemplate UnlockButton { get; init; }

    public required TokenTrayController TokenTray { get; init; }

    /// <summary>
    /// Turns true when the payment starts and is not set back, so one dialog plays one payment at
    /// most.
    /// </summary>
    public bool IsAnimating { get; private set; }

    static int AvatarCost => PlayerProfileService.GetAvatarConfig().AvatarCost;

    public static void Open(Avatar avatar, Action onBought, Action onClickShop)
    {
        var dialog = AlertModalManager.Instance.BuildContent(
            "Unlock player avatar",
            Localizable.GetTranslation("modal_unlock_avatar_title"),
            static () => ProfileMenuTemplates.UnlockAvatar(),
            ModalSize.REGULAR,
            ModalBackground.TRANSLUCENT
        );
        // The content finds its own dialog through this call, and ShowPayment and Close need it.
        dialog.Content!.Get<ModalUnlockPlayerAvatarContentController>()!.Setup(avatar, dialog, onBought, onClickShop);
        AlertModalManager.Instance.Present(dialog);
        ShowCoins();
    }

    void Setup(Avatar avatar, AlertModalController dialog, Action onBought, Action onClickShop)
    {
        (this.avatar, this.dialog, this.onBought, this.onClickShop) = (avatar, dialog, onBought, onClickShop);
        ProfileThumbnail.Setup(ThumbnailType.Default, null, null, newAvatar: false);
        ProfileThumbnail.LazyLoadUserImage($"{avatar.Id}", PlayerProfileService.GetAvatarUrl(avatar.Id), facebookAvatar: false);
        var forCoins = avatar.UnlockMethodEnum == AvatarUnlockMethod.TOKENS;
        BuyArea.Active = TokenTray.Element.Active = forCoins;
        UnlockText.Element.Active = avatar.UnlockMethodEnum == AvatarUnlockMethod.PROGRESS;
        // Counts groups over all worlds, with the world number from 1 and the group index from 0.
        // World 3 with index 4 gives (3 - 1) * 20 + 4 + 1 = 45.
        UnlockText.Text = string.Format(
            CultureInfo.InvariantCulture,
            Localizable.GetTranslation("modal_unlock_avatar_description_progress"),
            (avatar.ProgressUnlockWorldNumber - 1) * GroupsPerWorld + avatar.ProgressUnlockGroupIndex + 1,
            avatar.ProgressUnlockWorldNumber
        );
        // Price, button and tray are set up only for an avatar that costs coins, as they are
        // hidden otherwise.
        if (!forCoins)
            return;
        UnlockWithTokensCostText.Text = AvatarCost.ToString(CultureInfo.InvariantCulture);
        UnlockButton.Setup(Preset.MainActionSmall, Localizable.GetTranslation("modal_unlock_avatar_tokens_btn"), OnClickCollect);
        TokenTray.Setup(Shop);
    }

    void OnClickCollect()
    {
        if (IsAnimating)
            return;
        // A missing player counts as one who cannot pay, because null is not true.
        if (PlayerService.GetPlayer()?.CanSpendCoins(AvatarCost) != true)
        {
            AlertModalManager.Instance.PickAndShowModalOutOfTokens(Shop);
            return;
        }
        // Shown and hidden under the same owner key, and hidden first in the answer, so that it
        // goes away on failure too.
        OverlayController.Instance.Show(Owner);
        PlayerProfileService.BuyAvatar(avatar.Id, bought =>
        {
            OverlayController.Instance.Hide(Owner);
            if (!bought)
            {
                AlertModalManager.Instance.ShowNoInternetModal(static () => { });
                return;
            }
            ShowCoins();
            // If the dialog has gone before the answer, the avatar is still bought, so the caller
            // is told at once without the animation.
            if (Exists)
                ShowPayment();
            else
                onBought();
        });
    }

    void ShowPayment()
    {
        IsAnimating = true;
        dialog.BlockCloseActions();
        var paid = UnlockButton.Element.Make(RewardTemplates.PaidCoins);
        paid.Element.SetParent(Element, keepPlace: true);
        // The animation call returns the delay, so the dialog closes when the coins are done.
        this.RunDelayed(paid.PlayPayCoinsAnimation(AvatarCost, 1), () => Close(onBought));
    }

    void Shop() => Close(onClickShop);

    void Close(Action then)
    {
        dialog.Hide();
        then();
    }

    static void ShowCoins() => GameManager.Instance.UpdateTokenDisplays(PlayerService.GetPlayer()?.Coins ?? 0);
}
