/*
 * Fills the cards that help a player win friends: an invitation with its coin reward, a Facebook
 * login and the links to social media. Setup binds the buttons to the scene controller's handlers
 * and sets the texts; afterwards only the login card changes, through RefreshFacebookLogin, which
 * the scene calls again whenever a login may have happened.
 */
namespace Quorvel.Pelliwick.Controller.Social;

using System.Globalization;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>How to win more friends; both tabs end with it.</summary>
public sealed class CommunityCards : Component
{
    public required Label InviteText { get; init; }

    public required DefaultButtonTemplate InviteButton { get; init; }

    public required Element FacebookLoginCard { get; init; }

    public required Label FacebookLoginText { get; init; }

    public required DefaultButtonTemplate FacebookButton { get; init; }

    public required SocialMediaLinksController SocialMedia { get; init; }

    public void Setup(SocialSceneController screen)
    {
        InviteButton.Setup(Preset.MainActionSmall, Localizable.GetTranslation("facebook_button_invite"), screen.OnClickInvite);
        // Missing settings or a missing achievement give a reward of 0, so the text still appears,
        // with 0 in it.
        InviteText.Text = Format("invite_friends_bottom", ConfigService.GetGlobalSettings()?.FacebookAppInviteCoinsReward ?? 0);
        FacebookButton.Setup(
            Preset.FacebookConnectSmall,
            Localizable.GetTranslation("modal_facebook_connect_right_button"),
            screen.OnClickFacebookLogin
        );
        FacebookLoginText.Text = Format(
            "social_facebook_login",
            AchievementService.FindByIdentificador("achievement.facebookconnect")?.CoinsReward ?? 0
        );
        SocialMedia.Setup();
        RefreshFacebookLogin();
    }

    /// <summary>
    /// Reads the login state anew on each call and shows the card only while nobody is logged in.
    /// </summary>
    public void RefreshFacebookLogin() => FacebookLoginCard.Active = !FacebookService.IsLoggedIn;

    static string Format(string key, int coins) =>
        string.Format(CultureInfo.InvariantCulture, Localizable.GetTranslation(key), coins);
}
