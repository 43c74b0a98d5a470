/*
 * Sends the events for third-party sign-in, for managing and erasing data, and for contacting
 * support. Each method builds one AnalyticsEvent and hands it to TrackEvent. An event is marked
 * for Firebase from the start, and only those with ToBackend are marked for the backend as well.
 */
namespace Quorvel.Pelliwick.Service;

using System.ComponentModel;

// Signing in elsewhere, and what becomes of the player's data.
public sealed partial class AnalyticsService
{
    /// <summary>
    /// Events carry the result of ToDescriptionString, so the Description texts are reporting
    /// values: changing one splits the statistics, while renaming a member need not.
    /// </summary>
    public enum ThirdPartyLogin
    {
        [Description("unknown")]
        Unknown,

        [Description("facebook")]
        Facebook,

        [Description("google_play_games")]
        GooglePlayGames,

        [Description("apple_sign_in")]
        AppleSignIn,
    }

    /// <summary>
    /// The place sign-in was started from. A new member needs its own Description, as the existing
    /// ones have.
    /// </summary>
    public enum ThirdPartyLoginPlacement
    {
        [Description("unknown")]
        Unknown,

        [Description("home")]
        Home,

        [Description("settings")]
        Settings,

        [Description("profile")]
        Profile,

        [Description("profile_update")]
        ProfileUpdate,

        [Description("modal_fb_specials")]
        ModalFbSpecials,

        [Description("shop")]
        Shop,

        [Description("social")]
        Social,

        [Description("launch")]
        Launch,
    }

    public static void ThirdPartySignIn(ThirdPartyLogin partner, ThirdPartyLoginPlacement placement) =>
        TrackEvent(
            new AnalyticsEvent("third_party_sign_in")
                .With("partner", partner.ToDescriptionString())
                .With("placement", placement.ToDescriptionString())
                .ToBackend()
        );

    /// <summary>
    /// Without ToBackend this stays with the default, Firebase alone.
    /// </summary>
    public static void SettingsManageData() => TrackEvent(new("settings_manage_data"));

    public static void ModalManageDataAppearedClicked() => TrackEvent(new("modal_manage_data_appeared_clicked"));

    public static void ModalEraseDataConfirmedAppeared() => TrackEvent(new("modal_erase_data_confirmed_appeared"));

    public static void ModalEraseDataConfAppearedClicked() =>
        TrackEvent(new AnalyticsEvent("modal_erase_data_conf_appeared_clicked").ToBackend());

    public static void DataErased() => TrackEvent(new("data_erased"));

    public static void ContactUs(string origem) =>
        TrackEvent(new AnalyticsEvent("contact_us").With("origem", origem).ToBackend());
}
