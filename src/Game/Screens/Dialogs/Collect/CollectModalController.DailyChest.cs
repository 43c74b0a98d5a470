/*
 * Runs the daily chest side of the collect dialog: ShowDailyChest shows a closed chest, a tap
 * claims its contents from RewardService, and Open turns the answer into prizes, an error dialog
 * or an early close. The chest reports through OnChestPrizesOutEnd, which turns the same button
 * from opening to collecting. Collecting then either brings the premium chest, which repeats the
 * path through ClaimPremium, or closes the dialog. Both chests share BtnCollect, Chest,
 * ContentText and Spinner, so each stage has to undo what the one before left faded or hidden.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Collect;

using Quorvel.Pelliwick.Controller.Modal.Content;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using static CollectModalChestController;
using Response = Quorvel.Pelliwick.Service.Model.Response;

// The daily chest, and the royal one that some players get after it.
public sealed partial class CollectModalController
{
    static string FirstTitle =>
        $"<size=85%><color=#f5c143>{Text("daily_chest_title_line_1")}</color></size>\n{Text("daily_chest_title_line_2")}";

    static string PremiumTitle =>
        $"<size=75%><color=#05cbf6>{Text("daily_chest_premium_title_1")}</color>\n<color=#f5c143>"
        + $"{Text("daily_chest_premium_title_2")}</color></size>\n{Text("daily_chest_premium_title_3")}";

    void ShowDailyChest()
    {
        AnalyticsService.ModalCollectDailyRewardAppeared();
        RewardService.SetUserSawDailyPreviously();
        Chest.Init();
        Chest.Setup(ChestSkin.DAILY, SpinnerBackground.Width, OnChestPrizesOutEnd, startVisible: true, isDDR: false);
        ContentText.Text = FirstTitle;
        BtnCollect.Setup(DefaultButtonTemplate.Preset.MainActionMedium, Text("daily_chest_button_open"), () =>
        {
            AnalyticsService.ModalCollectDailyRewardCollectBtn();
            BtnCollect.AnimateOut();
            ClaimDailyReward();
        });
    }

    void ClaimDailyReward()
    {
        LoadingSpinner.Active = true;
        RewardService.ClaimDailyReward(
            (rewards, response) =>
            {
                // Only an answer with rewards counts; null and empty ones do not. This comes
                // before Open tests Exists, so a claim answered after the dialog is gone is still
                // counted.
                if (rewards is { Count: > 0 })
                    PlayerService.IncrementDailyRewardsCollected();
                Open(rewards, response, "error_no_internet_collect_daily_chest", ErrorCode.CLAIM_REWARD_DAILY, Hide, () =>
                {
                    CrashReports.Breadcrumb("[CollectModalController | #38911] Retrying ClaimDailyReward()");
                    ClaimDailyReward();
                });
            }
        );
    }

    void ClaimPremium()
    {
        LoadingSpinner.Active = true;
        RewardService.ClaimDdr(
            (rewards, response) =>
                Open(
                    rewards,
                    response,
                    "error_no_internet_collect_daily_premium",
                    ErrorCode.CLAIM_REWARD_PREMIUM_CHEST,
                    () =>
                    {
                        // Giving up on the premium chest hands the claim to ScheduleClaimAdReward
                        // before closing, whereas giving up on the daily chest just closes.
                        RewardService.ScheduleClaimAdReward(ClaimRewardType.PREMIUM_CHEST, 0);
                        Hide();
                    },
                    ClaimPremium
                )
        );
    }

    /// <param name="rewards">Null when the server did not answer.</param>
    void Open(List<ConsumableReward>? rewards, Response? response, string trouble, string errorCode, Action giveUp, Action retry)
    {
        // The answer may come after the dialog was destroyed; then neither giveUp nor retry runs.
        if (!Exists)
            return;
        LoadingSpinner.Active = false;
        if (rewards is null)
        {
            CollectModalCanvas.Visible = false;
            AlertModalManager.Instance.ShowNoInternetModalCustomText(
                giveUp,
                () =>
                {
                    // The loading spinner that retry turns on lies inside the canvas, so the
                    // canvas has to be visible again first.
                    CollectModalCanvas.Visible = true;
                    retry();
                },
                Text(trouble),
                response?.GetErrorCode(errorCode) ?? errorCode
            );
        }
        else if (rewards.Count == 0)
            Hide();
        else
        {
            // Both fades start at 0 and so run together. BringPremiumChest brings the text and the
            // light back.
            new Sequence().Insert(0, ContentText.FadeTo(0, 0.6)).Insert(0, Spinner.FadeTo(0, 0.6));
            Chest.StartRewardsOut(rewards);
        }
    }

    void OnChestPrizesOutEnd(bool isDDR)
    {
        BtnCollect.Setup(DefaultButtonTemplate.Preset.SpecialActionMedium, Text("collect_button_text"), () =>
            OnClickClaimChestRewards(isDDR)
        );
        ShowButton();
    }

    void OnClickClaimChestRewards(bool isDDR)
    {
        GameManager.Instance.UpdateTokenDisplays();
        BtnCollect.AnimateOut();
        // The first chest is set up with isDDR false and may lead to the premium one; that one is
        // set up with true, so the chain ends after two chests at most.
        if (!isDDR && GrupoABService.CanSeeDoubleDailyReward())
            BringPremiumChest();
        else
        {
            InviteToComeBack();
            Hide();
        }
    }

    void BringPremiumChest()
    {
        // Shrinks the text area to nothing, so the new title can grow in once the old chest has
        // gone.
        ContentArea.Scale = default;
        Chest.Hide(animated: true, Step, () =>
        {
            new Sequence().Insert(0, Spinner.FadeTo(1, Step)).Insert(0, ContentArea.ScaleTo(1, Step));
            // Open faded the text to 0; it returns at full strength at once, because the scale
            // from 0 to 1 now does the entrance.
            ContentText.Alpha = 1;
            ContentText.Text = PremiumTitle;
            Chest.Setup(ChestSkin.PREMIUM, SpinnerBackground.Width, OnChestPrizesOutEnd, startVisible: false, isDDR: true);
            BtnCollect.Setup(DefaultButtonTemplate.Preset.MainActionMedium, Text("daily_chest_button_open"), () =>
            {
                PlayerMetricsService.WatchedAd();
                BtnCollect.AnimateOut();
                ClaimPremium();
            });
            ShowButton();
        });
    }

    void ShowButton()
    {
        BtnCollect.PrepareAnimateIn();
        BtnCollect.AnimateIn();
    }

    /// <summary>On one day only, the player is told when the next chest comes.</summary>
    static void InviteToComeBack()
    {
        var collected = PlayerService.GetAmountOfDailyRewardsCollected();
        // The count is read once, so the check and the record that follows use the same number.
        if (!ModalConfigService.ShouldShowModalComeBackForDailyReward(collected))
            return;
        ModalComeBackForDailyRewardController.Present();
        ModalConfigService.ModalComeBackForDailyRewardDisplayed(collected);
    }

    static string Text(string key) => Localizable.GetTranslation(key);
}
