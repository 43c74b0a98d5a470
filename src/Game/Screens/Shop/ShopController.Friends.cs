/*
 * Fills the two cards that pay for a social login and for inviting friends, and handles their
 * buttons. BuildShopItems calls SetupCards once the Facebook service is initialized. The login's
 * coins come from an achievement, the invite's from the global settings. Both actions end in
 * callbacks that may arrive after the shop is gone, so they check Exists before touching a card.
 */
namespace Quorvel.Pelliwick.Controller.Shop;

using Quorvel.Pelliwick.Controller.Modal;
using static Quorvel.Pelliwick.Service.AnalyticsService;

// Coins for a login to the social network, and for friends who come.
public sealed partial class ShopController
{
    void SetupCards()
    {
        var login = AchievementService.FindByIdentificador("achievement.facebookconnect");
        // Without this achievement there is no reward to offer, so the card is hidden and never
        // set up.
        FacebookConnectItemController.Element.Active = login is not null;
        if (login is not null)
        {
            FacebookConnectItemController.Setup(Coins(login.CoinsReward), login.Descricao ?? "", OnFacebookConnect);
            if (FacebookService.IsLoggedIn)
                FacebookConnectItemController.ShowCheck();
        }

        var reward = ConfigService.GetGlobalSettings()?.FacebookAppInviteCoinsReward ?? 0;
        var info = Format(Localizable.GetTranslation("store_invite_text_android"), reward)
            .Replace("'", "", StringComparison.Ordinal);
        FacebookInviteItemController.Setup(Coins(reward), Localizable.GetTranslation("store_invite"), OnFacebookInvite, info);
        // No cached invite counts the same as an inactive one. Init refreshes the cache before the
        // cards are built.
        if (ShareService.GetAppInviteFromCache() is not { Active: true })
            FacebookInviteItemController.ShowCheck();
    }

    static string Coins(int count) => Format(Localizable.GetTranslation("free_tokens_placement_free_tokens", count), count);

    static string Format(string text, int count) => string.Format(PlayerLocale.Culture, text, count);

    void OnFacebookConnect()
    {
        ShopFacebookLogin();
        SocialLogin.Start(ThirdPartyLoginPlacement.Shop, () =>
        {
            GameManager.Instance.UpdateTokenDisplays();
            if (Exists)
                FacebookConnectItemController.ShowCheck();
        });
    }

    void OnFacebookInvite()
    {
        ShopFacebookInvite();
        view.ShowOverlay();
        FacebookInviteItemController.ActionButton.Interactable = false;
        ShareService.AppInvite(_ =>
        {
            if (Exists)
                FacebookInviteItemController.ActionButton.Interactable = true;
            // Outside the Exists check, because the overlay must be released even when the shop
            // has been left.
            view.HideOverlay();
        });
    }
}
