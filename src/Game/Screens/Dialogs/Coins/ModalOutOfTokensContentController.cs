/*
 * Fills a dialog with a picture, a text and a button that leads to the shop. Build lays out the
 * elements with their controller, Setup supplies the ways to close and to reach the shop, and
 * Started connects the button and decides on the free tag. Setup has to run before the first
 * click, since a click uses what it stored.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

using Quorvel.Pelliwick.Util.Ad;

/// <summary>The coins are spent; the shop has more.</summary>
public sealed class ModalOutOfTokensContentController : ModalContentController
{
    Action? onClickShop;

    /// <summary>Some of them are free now.</summary>
    public required Element ImgFree { get; init; }

    public required DefaultButtonTemplate Button { get; init; }

    public static Element Build()
    {
        var button = Kit.PushButton(
            "Shop",
            Place.Corner(0.5f, 0, 400, 96, 0, 14),
            DefaultButtonTemplate.Preset.CoinMedium,
            Localizable.GetTranslation("free_tokens_placement_get_more")
        );
        var free = Kit.Tag(
            "Free",
            Place.Corner(0.5f, 0, 0, 0, 188, 92).About(0.5f, 0.5f),
            Localizable.GetTranslation("label_free")
        ).Element;
        free.Angle = -7;
        var text = DialogContents.Text("modal_no_powerups_text", DialogPicture.LowHeight);
        // The button is 96 high and stands 14 above the lower edge; 110 is their sum, so the text
        // ends where the button begins.
        text.Margin = new(0, 0, 0, 110);
        return new("OutOfCoins", Place.Fill)
        {
            Picture(DialogPicture.LowHeight),
            text,
            button,
            free,
            new ModalOutOfTokensContentController { ImgFree = free, Button = button },
        };
    }

    /// <summary>Zubo, who points at a heap of coins.</summary>
    public static Element Picture(float height) =>
        DialogPicture.Build(
            height,
            new Picture { Sprite = "zubo-pointing", KeepAspect = true }.On("Zubo", Place.Corner(0.5f, 0, 180, 222, -116, 18)),
            new Picture { Sprite = "coins", KeepAspect = true }.On("Coins", Place.Corner(0.5f, 0, 210, 180, 99, 30))
        );

    /// <param name="onClickShop">Opens the shop over the screen where none is given.</param>
    public void Setup(Action closeModal, Action? onClickShop)
    {
        Setup(closeModal);
        // The fallback is bound when Setup runs, so after it the field is not null.
        this.onClickShop = onClickShop ?? ModalMenuManager.Instance.LoadShop;
    }

    protected override void Started()
    {
        // Asked once at the start; the tag does not follow later changes while the dialog is open.
        ImgFree.Active = AdService.Instance.CanShowBadgeModalOutOfTokensForPlacementFreeTokens();
        Button.Button.OnClickCallback = OnClickButton;
    }

    void OnClickButton()
    {
        // Closes first, so the dialog is already told to go when the shop is called. The origin is
        // likewise set before the shop callback runs.
        CloseModal?.Invoke();
        AnalyticsService.StatePlcmtFreeTokensBtnOrigin = AnalyticsService.FreeTokensBtnOrigin.MODAL_OOT;
        AnalyticsService.ModalOutOfTokensClick("tokens");
        AnalyticsService.GameplayStore();
        onClickShop?.Invoke();
    }
}
