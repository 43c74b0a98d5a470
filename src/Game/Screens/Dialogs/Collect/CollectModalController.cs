/*
 * Drives one collect dialog from fade-in to removal. Show stores the claim, sets up the tray and
 * fills the dialog either with the daily chest or through DisplayRewards; the button is unlocked
 * when the fade-in ends. Hide sends the rewards off or closes the chest, and both ways lead to
 * FadeOut, which hands the dialog back to CollectModalManager. BtnCollect.BlocksRaycasts doubles
 * as the sign that input is accepted: Show and Hide set it, OnBack and Plays read it. The field
 * showHide holds the current fade or flight, and FadeOut kills it before starting its own.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Collect;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;

/// <summary>Shows what the player has won; a tap sends it into the tray above. Each dialog is shown once.</summary>
public sealed partial class CollectModalController : BackableBehaviour, IShow
{
    const double Step = 0.5,
        PocketDelay = 0.25,
        FadeTime = 1,
        TurnTime = 12;
    /// <summary>
    /// A share of the container's width: a single reward spans 0.375 to 0.625, so it sits in the
    /// middle.
    /// </summary>
    const float RewardWidth = 0.25f;

    /// <summary>Where the left edges and the middles of the rewards lie in their container, by their count.</summary>
    static readonly (float Left, float Height)[][] RewardPositions =
    [
        [],
        [(0.375f, 0.5f)],
        [(0.2f, 0.5f), (0.55f, 0.5f)],
        [(0.375f, 0.8f), (0.2f, 0.4f), (0.55f, 0.4f)],
        [(0.375f, 0.8f), (0.16f, 0.55f), (0.59f, 0.55f), (0.375f, 0.3f)],
        [(0.24f, 0.8f), (0.51f, 0.8f), (0.16f, 0.35f), (0.375f, 0.45f), (0.59f, 0.35f)],
    ];

    /// <summary>
    /// Stays empty when ShowDailyReward opens the dialog, as those rewards go from the server's
    /// answer to Chest. Otherwise it is the caller's own list, from which DisplayRewards may remove
    /// items.
    /// </summary>
    List<ConsumableReward> rewards = [];
    Action? onClickCollect,
        onDismiss;
    Tween? spin,
        showHide;

    public required Label ContentText { get; init; }

    /// <summary>Holds the text and the rewards.</summary>
    public required Element ContentArea { get; init; }

    /// <summary>The light behind the rewards.</summary>
    public required Group Spinner { get; init; }

    public required Element SpinnerBackground { get; init; }

    public required Element RewardsContainer { get; init; }

    public required Func<MapChestRewardController> RewardTemplate { get; init; }

    public required PowerupCollectTrayController CollectTray { get; init; }

    public required DefaultButtonTemplate BtnCollect { get; init; }

    /// <summary>Turns while the server is asked.</summary>
    public required Element LoadingSpinner { get; init; }

    /// <summary>Hidden below a dialog that tells of an error.</summary>
    public required Element CollectModalCanvas { get; init; }

    public required Group CanvasGroup { get; init; }

    public required CollectModalChestController Chest { get; init; }

    public ClaimType ClaimType { get; private set; }

    public List<MapChestRewardController> RewardsInModal { get; } = [];

    public override ContextPriority Priority => ContextPriority.MODAL;

    /// <summary>Until there is something to open or to collect, and while it is on its way into the tray.</summary>
    bool IShow.Plays => !BtnCollect.BlocksRaycasts && !LoadingSpinner.Active && !AlertModalManager.Instance.HasOpenedModals();

    public void Show(ClaimType claim, List<ConsumableReward> rewards, Action? onClickCollect, int friends, Action? onDismiss)
    {
        (this.rewards, this.onClickCollect, this.onDismiss) = (rewards, onClickCollect, onDismiss);
        Show(claim, friends);
    }

    public void Show(ClaimType claim, int friends)
    {
        ClaimType = claim;
        CollectTray.Setup(rewards);
        // One turn takes 12, so 30 degrees for each unit of time; linear easing avoids a slowdown
        // where one turn meets the next.
        spin = SpinnerBackground.TurnFullyTo(new(0, 0, -360), TurnTime).With(Ease.Linear).Forever();
        if (claim == ClaimType.DAILY_REWARD)
            ShowDailyChest();
        else
            DisplayRewards(friends);
        if (claim == ClaimType.APP_INVITE)
            AnalyticsService.ModalCollectInviteAcceptedAppeared();
        else if (claim == ClaimType.FACEBOOK_LOGIN)
            AnalyticsService.ModalCollectFacebookLoginAppeared();

        BtnCollect.BlocksRaycasts = false;
        CanvasGroup.Alpha = 0;
        showHide = new Sequence()
            .Insert(0, CanvasGroup.FadeTo(1, FadeTime))
            .CallAt(0.5, CollectTray.Show)
            .Then(() => BtnCollect.BlocksRaycasts = true);
        base.Show();
        SceneController.Current?.OnCollectModalOpened();
    }

    /// <summary>The back key collects too.</summary>
    public override void OnBack()
    {
        // Runs the action that was set up last, so with a closed chest it opens the chest. During
        // the fade-in and once Hide has begun, the key does nothing.
        if (BtnCollect.BlocksRaycasts)
            BtnCollect.ExecuteButtonAction();
    }

    /// <summary>Sends the rewards into the tray and closes.</summary>
    public override void Hide()
    {
        BtnCollect.BlocksRaycasts = false;
        if (ClaimType == ClaimType.DAILY_REWARD)
        {
            Chest.Hide(animated: true, Step, FadeOut);
            return;
        }
        // A fade-in still running would unlock the button at its end, in the middle of the
        // closing.
        VfxUtils.KillTween(showHide);
        var flight = new Sequence();
        for (var i = 0; i < RewardsInModal.Count; i++)
        {
            // The loop shares one i among the lambdas, which run after the loop has ended; without
            // the copy each would see the final count as its index.
            var (reward, index) = (RewardsInModal[i], i);
            flight.CallAt(i * PocketDelay, () => reward.PocketAnimation(index, null));
        }
        // FadeOut starts 1.5 after the last reward sets off: three rewards leave at 0, 0.25 and
        // 0.5, so it comes at 2. With none, Max keeps the wait at 1.5 instead of 1.25.
        showHide = flight.CallAt(Math.Max(0, RewardsInModal.Count - 1) * PocketDelay + 1.5, FadeOut);
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(spin);
        VfxUtils.KillTween(showHide);
    }

    void DisplayRewards(int friends)
    {
        BtnCollect.Setup(
            DefaultButtonTemplate.Preset.SpecialActionMedium,
            Localizable.GetTranslation("collect_button_text"),
            OnClickCollect
        );
        Chest.Element.Active = false;
        ContentText.Text = ClaimType switch
        {
            ClaimType.APP_INVITE => string.Format(
                PlayerLocale.Culture,
                Localizable.GetTranslation("modal_collect_rewards_invite_friends_text_2", friends),
                friends
            ),
            ClaimType.APP_INVITE_JOINED => Localizable.GetTranslation("modal_collect_rewards_invited_text"),
            ClaimType.PUZZLE_STREAK => Localizable.GetTranslation("modal_collect_rewards_streak"),
            ClaimType.REDEEM_CODE => Localizable.GetTranslation("modal_collect_rewards_code_redeemed"),
            ClaimType.RedeemCodeAniv => Localizable.GetTranslation("modal_collect_rewards_aniv_quorvel"),
            _ => Localizable.GetTranslation("collect_rewards_title_line_1"),
        };
        // The table ends at five places. With more rewards, those of type POWERUP_REVEAL_WORD are
        // left out: seven with two of them leave five, which fit. If there are still more than
        // five, Min picks the last row and Zip stops after its fifth place.
        if (rewards.Count >= RewardPositions.Length)
            rewards.RemoveAll(static reward => reward.Item == RewardType.POWERUP_REVEAL_WORD);
        var size = rewards.Count switch
        {
            1 => 1.8f,
            2 => 1.4f,
            _ => 1.2f,
        };
        var positions = RewardPositions[Math.Min(rewards.Count, RewardPositions.Length - 1)];
        foreach (var (reward, (left, height)) in rewards.Zip(positions))
        {
            var view = RewardsContainer.Make(RewardTemplate);
            (view.Element.AnchorMin, view.Element.AnchorMax, view.Element.SizeDelta) = (
                new(left, height),
                new(left + RewardWidth, height),
                Vector2.Zero
            );
            view.Init(reward, CollectTray);
            view.Element.Scale = Vector2.Zero;
            // RewardsInModal does not hold this view yet, so the rewards pop up at 0.4, 0.52, 0.64
            // and so on; adding it earlier would shift them by 0.12.
            view.Element.ScaleTo(size, Step).With(Ease.OutBack).After(0.4 + 0.12 * RewardsInModal.Count);
            RewardsInModal.Add(view);
        }
    }

    void OnClickCollect()
    {
        if (ClaimType == ClaimType.FACEBOOK_LOGIN)
            AnalyticsService.ModalCollectFacebookLoginCollectBtn();
        else if (ClaimType == ClaimType.APP_INVITE)
            AnalyticsService.ModalCollectInviteAcceptedCollectBtn();
        onClickCollect?.Invoke();
        Hide();
    }

    void FadeOut()
    {
        CollectTray.Hide();
        VfxUtils.KillTween(showHide);
        showHide = CanvasGroup
            .FadeTo(0, FadeTime)
            .Then(() =>
            {
                base.Hide();
                Element.Active = false;
                // Destroys this dialog and posts the next waiting one. onDismiss comes after it,
                // so a caller is told once the manager has let this dialog go.
                CollectModalManager.Instance.Hide();
                SceneController.Current?.OnCollectModalClosed();
                onDismiss?.Invoke();
            });
    }
}
