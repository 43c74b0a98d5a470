namespace Quorvel.Pelliwick.Service;

// The packs of puzzles: their list (Pc List), and one of them (Pc Detail).
public sealed partial class AnalyticsService
{
    public static void UnlockedPacksTab() => TrackEvent(new("packs_unlocked"));

    public static void PcListBack() => TrackEvent(new("pc_list_back"));

    public static void PcListSettings() => TrackEvent(new("pc_list_settings"));

    public static void PcListPack(string packName) => TrackEvent(new AnalyticsEvent("pc_list_pack").With("pack_name", packName));

    public static void PcDetailBack() => TrackEvent(new("pc_detail_back"));

    public static void PcDetailSettings() => TrackEvent(new("pc_detail_settings"));

    public static void PcDetailPuzzle() => TrackEvent(new("pc_detail_puzzle"));

    public static void PcDetailPuzzleBlocked() => TrackEvent(new("pc_detail_puzzle_blocked"));

    public static void PcDetailTryMeStarted(string packName) =>
        TrackEvent(new AnalyticsEvent("pc_detail_try_me_started").With("pack_name", packName).ToBackend());

    public static void PcDetailTryMeFinished(string packName) =>
        TrackEvent(new AnalyticsEvent("pc_detail_try_me_finished").With("pack_name", packName));

    public static void FullSubsModalWeeksUpdateAppeared() => TrackEvent(new("full_subs_modal_weeks_update_appeared"));

    public static void ModalPacksCheckItOut(string modalName) =>
        TrackEvent(new AnalyticsEvent("modal_packs_check_it_out").With("titulo_modal", modalName));

    public static void ModalPacksNotNow(string modalName) =>
        TrackEvent(new AnalyticsEvent("modal_packs_not_now").With("titulo_modal", modalName));

    public static void ModalPacksClose(string modalName) =>
        TrackEvent(new AnalyticsEvent("modal_packs_close").With("titulo_modal", modalName));

    public static void PcPackFinished(string packName) =>
        TrackEvent(new AnalyticsEvent("pc_pack_finished").With("pack_name", packName));

    public static void ModalYouWonContinuePack() => TrackEvent(new("modal_you_won_continue_pack"));

    public static void ShareYouWonBtPack() => TrackEvent(new("share_you_won_bt_pack"));

    // A puzzle that is opened with coins.
    public static void ModalUnlockPuzzleAppeared(Guid packId, int packFase) =>
        TrackEvent(OfPackPuzzle("modal_unblock_puzzle_appeared", packId, packFase));

    public static void ModalUnlockPuzzleUnlockClick(Guid packId, int phaseIndex, int tokensSpent, int currentCoins) =>
        TrackEvent(
            OfPackPuzzle("modal_unblock_puzzle_appeared_clicked", packId, phaseIndex)
                .With("tokens_spent", tokensSpent)
                .With("current_coins", currentCoins)
        );

    public static void ModalUnlockPuzzleUnlockInfo(Guid packId, int packFase) =>
        TrackEvent(OfPackPuzzle("modal_unlock_puzzle_appeared_clicked_info", packId, packFase));

    public static void GameplayOpenPacksPaid(Guid packId, int packFase, int tokensSpent) =>
        TrackEvent(
            OfPackPuzzle("gameplay_open_packs_paid", packId, packFase)
                .With("current_coins", PlayerService.GetPlayer()?.Coins ?? 0)
                .With("tokens_spent", tokensSpent)
        );

    static AnalyticsEvent OfPackPuzzle(string name, Guid packId, int place) =>
        new AnalyticsEvent(name).With("pack_id", packId).With("pack_fase", place).ToBackend();
}
