/*
 * Reports the player's way through the packs, from the unlocked tab over list and detail to a
 * finished pack. Each method passes one new event to TrackEvent, with the pack or the dialog as
 * its parameter where the caller knows it.
 */
namespace Quorvel.Pelliwick.Service;

// The packs of puzzles: their list (Pc List), and one of them (Pc Detail).
public sealed partial class AnalyticsService
{
    public static void UnlockedPacksTab() => TrackEvent(new("packs_unlocked"));
    public static void PcListBack() => TrackEvent(new("pc_list_back"));
    public static void PcListSettings() => TrackEvent(new("pc_list_settings"));
    /// <summary>
    /// Uses the same key as the finished pack below, so both events can be matched by pack; change
    /// the two together.
    /// </summary>
    public static void PcListPack(string packName) => TrackEvent(new AnalyticsEvent("pc_list_pack").With("pack_name", packName));
    public static void PcDetailBack() => TrackEvent(new("pc_detail_back"));
    public static void PcDetailSettings() => TrackEvent(new("pc_detail_settings"));
    public static void PcDetailPuzzle() => TrackEvent(new("pc_detail_puzzle"));
    public static void ModalPacksNotNow(string modalName) => TrackEvent(new AnalyticsEvent("modal_packs_not_now").With("titulo_modal", modalName));
    public static void ModalPacksClose(string modalName) => TrackEvent(new AnalyticsEvent("modal_packs_close").With("titulo_modal", modalName));
    public static void PcPackFinished(string packName) => TrackEvent(new AnalyticsEvent("pc_pack_finished").With("pack_name", packName));
    public static void ModalYouWonContinuePack() => TrackEvent(new("modal_you_won_continue_pack"));
}
