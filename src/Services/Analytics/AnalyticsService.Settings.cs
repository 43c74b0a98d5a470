/*
 * Reports taps in the menus, settings, invitation dialogs and shop, each as one event handed to
 * TrackEvent. Plain taps carry just a name; switches carry a SwitchState under mudou_para, and
 * country, language and partner code carry the chosen value. The switch methods share TrackSwitch,
 * except the one for the online status, which also asks for the backend.
 */
namespace Quorvel.Pelliwick.Service;

// Menus and settings, invitations, the shop and sharing.
public sealed partial class AnalyticsService
{
    public static void GameplaySettings() => TrackEvent(new("gameplay_settings"));

    public static void GameplaySettingsSettings() => TrackEvent(new("gameplay_settings_settings"));

    public static void SettingsFacebookLogin() => TrackEvent(new("settings_facebook_login"));

    public static void SettingsFacebookLogout() => TrackEvent(new("settings_facebook_logout"));

    public static void SettingsSoundSwitch(SwitchState mudouPara) => TrackSwitch("settings_sound_switch", mudouPara);

    public static void SettingsMusicSwitch(SwitchState mudouPara) => TrackSwitch("settings_music_switch", mudouPara);

    /// <summary>
    /// The event says slot where the method says squares. Renaming the method must leave the string
    /// alone, or the same action would be counted under two names.
    /// </summary>
    public static void SettingsSkipFilledSquaresSwitch(SwitchState mudouPara) =>
        TrackSwitch("settings_skip_filled_slot_switch", mudouPara);

    public static void SettingsEraseWrongWordSwitch(SwitchState mudouPara) =>
        TrackSwitch("settings_erase_wrong_word_switch", mudouPara);

    /// <summary>
    /// Here too the names differ: the event says tile, the method says slot.
    /// </summary>
    public static void SettingsSelectFirstSlotSwitch(SwitchState mudouPara) =>
        TrackSwitch("settings_select_first_tile_switch", mudouPara);

    public static void SettingsHapticFeedbackSwitch(SwitchState mudouPara) =>
        TrackSwitch("settings_haptic_feedback_switch", mudouPara);

    /// <summary>
    /// Built here and not through TrackSwitch, because that helper sends its event at once and
    /// leaves no chance to add ToBackend.
    /// </summary>
    public static void SettingsShowOnlineStatusSwitch(SwitchState mudouPara) =>
        TrackEvent(new AnalyticsEvent("settings_show_online_status_switch").With("mudou_para", mudouPara).ToBackend());

    public static void SettingsHideFacebookSwitch(SwitchState mudouPara) =>
        TrackSwitch("settings_hide_facebook_switch", mudouPara);

    public static void SettingsChangeCountry(string country) =>
        TrackEvent(new AnalyticsEvent("settings_change_country").With("country", country));

    public static void SettingsChangeLanguage(string language) =>
        TrackEvent(new AnalyticsEvent("settings_change_language").With("language", language));

    public static void SettingsFaq() => TrackEvent(new("settings_faq"));

    public static void SettingsClose() => TrackEvent(new("settings_close"));

    public static void SettingsResetProgress() => TrackEvent(new("settings_reset_progress"));

    public static void SettingsResetProgressModalCancel() => TrackEvent(new("settings_reset_progress_modal_cancel"));

    /// <summary>
    /// Of the three events about resetting progress, only the confirmed one asks for the backend.
    /// </summary>
    public static void SettingsResetProgressModalYes() =>
        TrackEvent(new AnalyticsEvent("settings_reset_progress_modal_yes").ToBackend());

    /// <summary>
    /// Sends the code itself under partner_code, to the backend too, while a failed attempt is
    /// reported by name alone.
    /// </summary>
    public static void PartnerCodeAdded(string code) =>
        TrackEvent(new AnalyticsEvent("partner_code_added").With("partner_code", code).ToBackend());

    public static void PartnerCodeFailed() => TrackEvent(new("partner_code_failed"));

    public static void ModalInviteFriendsBt() => TrackEvent(new("modal_invite_friends_bt"));

    public static void BtInviteFriendsTotal() => TrackEvent(new("bt_invite_friends_total"));

    public static void ModalInviteFriendsLater() => TrackEvent(new("modal_invite_friends_later"));

    public static void ShopFacebookLogin() => TrackEvent(new("shop_facebook_login"));

    public static void ShopFacebookInvite() => TrackEvent(new("shop_facebook_invite"));

    public static void ShopClose() => TrackEvent(new("shop_close"));

    public static void ShareYouWonBt() => TrackEvent(new("share_you_won_bt"));

    /// <summary>
    /// Gives the switches one shape. A change of the key here must be repeated in
    /// SettingsShowOnlineStatusSwitch, which writes mudou_para itself.
    /// </summary>
    static void TrackSwitch(string name, SwitchState mudouPara) =>
        TrackEvent(new AnalyticsEvent(name).With("mudou_para", mudouPara));
}
