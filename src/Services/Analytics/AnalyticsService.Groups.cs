namespace Quorvel.Pelliwick.Service;

// The groups of experiments that the player was put into.
public sealed partial class AnalyticsService
{
    public static void BetaGroupPack(int group) => TrackEvent(new($"betagroup_pack_{group}"));

    public static void GroupABDoubleDailyReward(int group) =>
        TrackGroup(group, "testeab_dbl_rwd_sempre_ve", "testeab_dbl_rwd_nao_ve", "testeab_dbl_rwd_ve_caso_ve_rwd");

    public static void GroupABHardModeToggle(int group) => TrackGroup(group, "testeab_hm_toggle_ve", "testeab_hm_toggle_nao_ve");

    public static void GroupABConteudoStoryMode(int group) =>
        TrackGroup(group, "testeab_story_mode_legacy", "testeab_story_mode_alternative");

    public static void GroupABPlacementPuzzleComplete(int group) =>
        TrackGroup(group, "testeab_plcmt_puzzle_complete_ve", "testeab_plcmt_puzzle_complete_nao_ve");

    public static void GroupABKoreanPropagation(int group) =>
        TrackGroup(group, "testeab_ko_prop_consonant", "testeab_ko_prop_whole");

    public static void GroupABKoreanSubset(int group) => TrackGroup(group, "testeab_ko_subset_12", "testeab_ko_subset_6");

    public static void GroupABFixTokensGastos(int group) =>
        TrackGroup(group, "testeab_fix_tokens_gastos_bugged", "testeab_fix_tokens_gastos_fixed");

    public static void GroupABJapanesePowerup(int group) =>
        TrackGroup(group, "testeab_japanese_powerup_one", "testeab_japanese_powerup_two");

    public static void GroupABMultiDifficultyTracks(int group) =>
        TrackGroup(group, "testeab_multi_difficylty_tracks_regular", "testeab_multi_difficylty_tracks_multi");

    public static void GroupABAbaPacks(int group) => TrackGroup(group, "testeab_aba_packs_ve", "testeab_aba_packs_nao_ve");

    public static void GroupABLockPuzzlePacks(int group) =>
        TrackGroup(group, "testeab_lock_puzzle_packs_ve", "testeab_lock_puzzle_packs_nao_ve");

    public static void GroupABPlacementGoingToPuzzle(int group) =>
        TrackGroup(group, "testeab_placement_going_to_puzzle_nao_ve", "testeab_placement_going_to_puzzle_ve");

    public static void GroupABTimedReward(int group) =>
        TrackGroup(group, "testeab_timed_reward_one_day", "testeab_timed_reward_one_hour", "testeab_timed_reward_four_hours");

    public static void GroupABRewardedDesdeInicio(int group) =>
        TrackGroup(group, "testeab_rewarded_desde_inicio_old", "testeab_rewarded_desde_inicio_new");

    public static void GroupABMultiplayer(int group) =>
        TrackGroup(group, "testeab_new_multiplayer_no", "testeab_new_multiplayer_yes");

    public static void GroupABDiscountBadges(int group) =>
        TrackGroup(
            group,
            "testeab_discount_badges_no_badge",
            "testeab_discount_badges_extra_tokens",
            "testeab_discount_badges_discount"
        );

    public static void GroupABSecondToLastPropagationByChance(int group) =>
        TrackGroup(group, "testeab_second_to_last_prop_normal", "testeab_second_to_last_prop_by_chance");

    public static void GroupABProductBadges(int group) =>
        TrackGroup(group, "testeab_most_popular_dont_see", "testeab_most_popular_see");

    public static void GroupABYouWonPlacementByChance(int group) =>
        TrackGroup(group, "testeab_you_won_chance_normal", "testeab_you_won_chance_chance");

    public static void GroupABTodayCrossword(int group) =>
        TrackGroup(group, "testeab_today_crossword_see", "testeab_today_crossword_dont_see");

    public static void GroupABVerificarTypo(int group) =>
        TrackGroup(group, "testeab_verificar_typo_no", "testeab_verificar_typo_yes");

    public static void GroupABNuvemMapa(int group) => TrackGroup(group, "testeab_nuvem_mapa_dont_see", "testeab_nuvem_mapa_see");

    public static void GroupABColecionaveis(int group) =>
        TrackGroup(group, "testeab_colecionaveis_dont_see", "testeab_colecionaveis_see");

    public static void GroupABSkipChestAnimation(int group) =>
        TrackGroup(group, "testeab_skip_chest_animation_cant", "testeab_skip_chest_animation_skip");

    /// <summary>The groups are counted from 1. One without a name is not told.</summary>
    static void TrackGroup(int group, params string[] names)
    {
        if (group >= 1 && group <= names.Length)
            TrackEvent(new AnalyticsEvent(names[group - 1]).ToBackend());
    }
}
