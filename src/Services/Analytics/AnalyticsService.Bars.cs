/*
 * Counts taps on the store, achievement and bottom menu buttons, and what is shown and tapped of
 * the other games. Every method is a single TrackEvent call with a fixed name, so each button is
 * told apart by its event name rather than by a parameter. Only the store button and the tapped
 * game are also sent to the backend. No state is kept, and a tap reported twice is sent twice.
 */
namespace Quorvel.Pelliwick.Service;

// The bars at the top and bottom of the screens.
public sealed partial class AnalyticsService
{
    /// <param name="freeActive">The button promises free coins.</param>
    public static void BtStore(bool freeActive) =>
        TrackEvent(new AnalyticsEvent("bt_store").With("free", freeActive ? "1" : "0").ToBackend());

    public static void PcListStore() => TrackEvent(new("pc_list_store"));

    public static void PcDetailStore() => TrackEvent(new("pc_detail_store"));

    public static void PcListAchievements() => TrackEvent(new("pc_list_achievements"));

    public static void PcDetailAchievements() => TrackEvent(new("pc_detail_achievements"));

    public static void BottomMenuMap() => TrackEvent(new("bm_map"));

    public static void BottomMenuSocial() => TrackEvent(new("bm_social"));

    public static void BottomMenuPacks() => TrackEvent(new("bm_packs"));

    /// <summary>
    /// The tab the player came from must be read before the switch; afterwards the caller would
    /// report the shop itself.
    /// </summary>
    public static void BottomMenuShop(string previousTab) =>
        TrackEvent(new AnalyticsEvent("bm_shop").With("previous_tab", previousTab));

    public static void BottomMenuEvents() => TrackEvent(new("bm_events"));

    public static void SettingsWhatsNew() => TrackEvent(new("settings_whats_new"));

    public static void SettingsOurGames() => TrackEvent(new("settings_our_games"));

    public static void HomeOurGamesAppeared() => TrackEvent(new("home_our_games_appeared"));

    public static void HomeOurGamesAppearedClicked() => TrackEvent(new("home_our_games_appeared_clicked"));

    public static void ModalOurGamesAppeared() => TrackEvent(new("modal_our_games_appeared"));

    /// <summary>
    /// The game is named by its description string, so changing that text changes the reported
    /// value. The index is sent as given, with no shift.
    /// </summary>
    public static void ModalOurGamesAppearedClicked(QuorvelGame quorvelGame, int index) =>
        TrackEvent(
            new AnalyticsEvent("modal_our_games_appeared_clicked")
                .With("game", quorvelGame.ToDescriptionString())
                .With("index", index)
                .ToBackend()
        );
}
