namespace Quorvel.Pelliwick.Service;

using System.ComponentModel;
using Quorvel.Pelliwick.Domain;

// Chests and other rewards outside the puzzles.
public sealed partial class AnalyticsService
{
    public enum ChestType
    {
        [Description("unknown")]
        Unknown = 0,

        [Description("daily")]
        Daily = 1,

        [Description("map")]
        Map = 2,

        [Description("double_daily")]
        DoubleDaily = 4,
    }

    public static void ModalCollectDailyRewardAppeared() => TrackEvent(new("modal_collect_daily_reward_appeared"));

    public static void ModalCollectDailyRewardCollectBtn() => TrackEvent(new("modal_collect_daily_reward_collect_bt"));

    public static void ModalCollectFacebookLoginAppeared() => TrackEvent(new("modal_collect_facebook_login_appeared"));

    public static void ModalCollectFacebookLoginCollectBtn() => TrackEvent(new("modal_collect_facebook_login_collect_bt"));

    public static void ModalCollectInviteAcceptedAppeared() => TrackEvent(new("modal_collect_invite_accepted_appeared"));

    public static void ModalCollectInviteAcceptedCollectBtn() => TrackEvent(new("modal_collect_invite_accepted_collect_bt"));

    public static void DailyRewardNagAppeared() => TrackEvent(new("daily_reward_nag_appeared"));

    public static void DailyRewardNagAppearedClicked() => TrackEvent(new("daily_reward_nag_appeared_clicked"));

    public static void ModalDailyRewardAppearedFromNag() => TrackEvent(new("modal_daily_reward_appeared_from_nag"));

    public static void ModalComebackDrAppearedFromNag() => TrackEvent(new("modal_comeback_dr_appeared_from_nag"));

    public static void ModalComebackDrEnablePushClick() => TrackEvent(new("modal_comeback_dr_enable_push_click"));

    public static void MapChestAppeared(int mundoNumero, int groupIdx) =>
        TrackEvent(OfGroup("map_chest_appeared", mundoNumero, groupIdx));

    public static void MapChestAppearedClicked(int mundoNumero, int groupIdx) =>
        TrackEvent(OfGroup("map_chest_appeared_clicked", mundoNumero, groupIdx));

    public static void MapChestFailedNoInternet(int mundoNumero, int groupIdx) =>
        TrackEvent(OfGroup("map_chest_failed_no_internet", mundoNumero, groupIdx));

    public static void MapChestOpenEmpty(int mundoNumero, int groupIdx) =>
        TrackEvent(OfGroup("map_chest_open_empty", mundoNumero, groupIdx));

    public static void MapChestCollected(int mundoNumero, int groupIdx, List<ConsumableReward> rewards) =>
        TrackEvent(OfGroup("map_chest_collected", mundoNumero, groupIdx, GetMapChestRewardParams(rewards)).ToBackend());

    public static void ReceivedReward(ClaimRewardType claimType, List<ConsumableReward> rewards)
    {
        if (claimType == ClaimRewardType.UNKNOWN || rewards.Count == 0)
            return;
        TrackEvent(
            new AnalyticsEvent("received_reward", GetMapChestRewardParams(rewards))
                .With("reward_type", claimType.ToDescriptionString())
                .ToBackend()
        );
    }

    public static void AnimationSkip(ChestType chestType) =>
        TrackEvent(new AnalyticsEvent("animation_skip").With("placement", chestType.ToDescriptionString()).ToBackend());

    static AnalyticsEvent OfGroup(string name, int world, int group, Dictionary<string, string>? parameters = null) =>
        new AnalyticsEvent(name, parameters).With("group_name", StringGroupDetalhada(world, group));
}
