/*
 * Builds the invite dialog's content and ties its one button to the share service. Build makes the
 * label without a text and hands it to the component with the button; Started then fills in the
 * translated texts and the click handler. A click is reported to analytics, after which the
 * invitation opens and, when it calls back, the dialog closes through the CloseModal of the base
 * class.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

/// <summary>Tells what a friend who comes is worth, and hands out the invitation.</summary>
public sealed class ModalInviteFriendsContentController : ModalContentController
{
    public required Label ContentText { get; init; }

    public required DefaultButtonTemplate InviteButton { get; init; }

    public static Element Build()
    {
        var text = new Label
        {
            Size = 27,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Ink,
        }.On("Text", Place.Inset(20, DialogPicture.LowHeight + 12, 20, 96));
        var button = Kit.PushButton("Invite", Place.Corner(0.5f, 0, 320, 72, 0, 10));
        return new("InviteFriends", Place.Fill)
        {
            DialogPicture.Build(
                DialogPicture.LowHeight,
                new Picture { Sprite = "social/invite", KeepAspect = true }.On("Friends", Place.Centre(532, 334))
            ),
            text,
            button,
            new ModalInviteFriendsContentController { ContentText = text, InviteButton = button },
        };
    }

    protected override void Started()
    {
        // The reward is handed over as the format argument, in the player's culture; it is 0 while
        // there are no global settings.
        ContentText.Text = string.Format(
            PlayerLocale.Culture,
            Localizable.GetTranslation("modal_facebook_invite_option_1"),
            ConfigService.GetGlobalSettings()?.FacebookAppInviteCoinsReward ?? 0
        );
        InviteButton.Setup(
            DefaultButtonTemplate.Preset.MainActionSmall,
            Localizable.GetTranslation("store_invite_button"),
            OnInviteButtonClick
        );
    }

    void OnInviteButtonClick()
    {
        AnalyticsService.ModalInviteFriendsBt();
        AnalyticsService.BtInviteFriendsTotal();
        // The callback's argument is ignored, so any outcome closes the dialog; before Setup of
        // the base class CloseModal is null and nothing closes.
        ShareService.AppInvite(_ => CloseModal?.Invoke());
    }
}
