/*
 * Shows one achievement in a list and lets the player collect its reward. Setup fills the fixed
 * parts, then UpdateCell picks one of three looks: a claim button, a checkmark, or progress
 * towards the goal. OnClaim asks the service, swaps in the achievement it returns and runs
 * UpdateCell again, so the look follows from the achievement held here.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>An achievement: how far it is, or what it brings.</summary>
public sealed class AchievementItemController : Component
{
    const string Owner = "AchievementItemClaim";

    Achievement achievement = null!;

    public required LazyCacheImage Badge { get; init; }

    public required Label Name { get; init; }

    public required Label Description { get; init; }

    public required Label Reward { get; init; }

    public required Box Background { get; init; }

    public required DefaultButtonTemplate ClaimButton { get; init; }

    public required ProgressBar Bar { get; init; }

    public required Element ClaimedCheckmark { get; init; }

    public required Label ClaimedValue { get; init; }

    public required AchievementItemVfx Effects { get; init; }

    public void Setup(Achievement achievement, int index, int cellCount)
    {
        this.achievement = achievement;
        // The badge is looked up by Identificador in the sprite resources, hence the empty
        // address. The identifier must not be null and must have an entry there.
        Badge.Prepare(
            ResourcesHash.Sprite.Achievements[achievement.Identificador!],
            "",
            null,
            null,
            doAnimate: true,
            enableImageOnLoad: true,
            disableImageOnFail: true,
            spriteResource: true
        );
        Name.Text = achievement.Nome ?? "";
        Description.Text = achievement.Descricao ?? "";
        Reward.Text = achievement.CoinsReward.ToString(CultureInfo.InvariantCulture);
        ProfileMenuTemplates.Paint(Background, index, cellCount);
        UpdateCell();
    }

    void UpdateCell()
    {
        var (waits, done) = (achievement.Claimable && !achievement.Claimed, achievement.Claimed);
        ClaimButton.Element.Active = waits;
        if (waits)
            ClaimButton.Setup(Preset.MainActionTiny, Localizable.GetTranslation("achievements_collect_tokens"), OnClaim);
        ClaimedCheckmark.Active = done;
        // Hides the parent, so whatever stands beside the amount goes with it.
        Reward.Element.Parent!.Active = !done;
        // A goal of 0 shows no bar, which also keeps the division below from dividing by zero.
        Bar.Element.Active = !waits && !done && achievement.Meta != 0;
        if (!Bar.Element.Active)
            return;
        // The cast keeps the fraction: 3 of 10 gives 0.3.
        Bar.Value = (float)achievement.Progresso / achievement.Meta;
        Bar.Text.Text = $"{achievement.Progresso} {Localizable.GetTranslation("achievements_separator")} {achievement.Meta}";
    }

    void OnClaim()
    {
        OverlayController.Instance.Show(Owner);
        // Hidden at once, so one claim cannot be sent twice. After a failure the achievement is
        // unchanged, and UpdateCell brings the button back.
        ClaimButton.Element.Active = false;
        AnalyticsService.AchievementsCollected($"{achievement.Id}", achievement.Identificador ?? "");
        AchievementService.ClaimReward(achievement.Id, (claimed, response) =>
        {
            // Comes before either outcome is handled, so the overlay is gone when the modal or the
            // bubble appears.
            OverlayController.Instance.Hide(Owner);
            if (claimed is null)
            {
                AlertModalManager.Instance.ShowNoInternetModal(
                    static () => { },
                    errorCode: response?.GetErrorCode(ErrorCode.ACHIEVEMENT_CONTROLLER_ONCLAIMREWARD)
                        ?? ErrorCode.ACHIEVEMENT_CONTROLLER_ONCLAIMREWARD
                );
            }
            else
            {
                AnalyticsService.ReceivedReward(ClaimRewardType.ACHIEVEMENT, [new(RewardType.COIN, achievement.CoinsReward)]);
                // Replaced only after the reward has been reported from the achievement as it
                // stood before the claim.
                achievement = claimed;
                if (Exists)
                {
                    ClaimedValue.Text = $"+{claimed.CoinsReward}";
                    Effects.ShowClaimedBubble();
                }
            }
            // Runs after success and failure alike, but not once the cell is gone.
            if (Exists)
                UpdateCell();
            // Outside the Exists check, because the menu's notifications and coin displays must be
            // brought up to date even when this cell is gone. Without a player the displays get 0.
            GameManager.Instance.UpdateMenuTopProfileNotifications();
            GameManager.Instance.UpdateTokenDisplays(PlayerService.GetPlayer()?.Coins ?? 0);
        });
    }
}
