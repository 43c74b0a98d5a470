namespace Quorvel.Pelliwick.Service;

// The map of a world, and the question for a rating that comes on it.
public sealed partial class AnalyticsService
{
    public static void MapBack() => TrackEvent(new("map_back"));

    public static void MapSettings() => TrackEvent(new("map_settings"));

    public static void MapAchievements() => TrackEvent(new("map_achievements"));

    public static void MapStore() => TrackEvent(new("map_store"));

    public static void MapFacebookLogin(int numeroDoMundo) =>
        TrackEvent(new AnalyticsEvent("map_facebook_login").With("world_number", numeroDoMundo));

    public static void MapLevelGroup(int mundoNumero, int groupIdx, bool hasMapChest) =>
        TrackEvent(
            new AnalyticsEvent("map_level_group")
                .With("group_name", StringGroupDetalhada(mundoNumero, groupIdx))
                .With("map_chest_pin", hasMapChest)
                .ToBackend()
        );

    public static void MapLevelGroupBlocked(int pinId) =>
        TrackEvent(new AnalyticsEvent("map_level_group_blocked").With("pin_id", pinId));

    public static void MapPuzzle(string puzzleName) =>
        TrackEvent(new AnalyticsEvent("map_puzzle").With("puzzle_name", puzzleName));

    public static void MapPinClicked() => TrackEvent(new("map_pin_clicked"));

    public static void BugBrenvolFix(int mundo, int grupo, int fase) =>
        TrackEvent(new AnalyticsEvent("bug_brenvol_fix_2").With("mundo", mundo).With("grupo", grupo).With("fase", fase));

    public static void BugProgressPuzzleNullFix(int mundo, int grupo) =>
        TrackEvent(new AnalyticsEvent("bug_progress_puzzle_null_fix").With("mundo", mundo).With("grupo", grupo));

    public static void WorldComplete(int numeroDoMundo, ILanguage language) =>
        TrackEvent(new AnalyticsEvent($"world_complete_{language.Locale}_{numeroDoMundo}").ToBackend());

    public static void FreeContentComplete(int numeroDoMundo, string lang) =>
        TrackEvent(new AnalyticsEvent("free_content_complete").With("mundo", numeroDoMundo).With("lang", lang).ToBackend());

    public static void ShareWorldCompleteBt() => TrackEvent(new("share_world_complete_bt"));

    public static void RatePopupEnjoyingYes() => TrackEvent(new AnalyticsEvent("rate_popup_enjoying_yes").ToBackend());

    public static void RatePopupEnjoyingNo() => TrackEvent(new("rate_popup_enjoying_no"));

    public static void RatePopupRateYes() => TrackEvent(new("rate_popup_rate_yes"));

    public static void RatePopupRateNo() => TrackEvent(new("rate_popup_rate_no"));

    public static void RatePopupRateLater() => TrackEvent(new("rate_popup_rate_later"));

    public static void RatePopupFeedbackYes() => TrackEvent(new("rate_popup_feedback_yes"));

    public static void RatePopupFeedbackNo() => TrackEvent(new("rate_popup_feedback_no"));
}
