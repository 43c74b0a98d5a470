/*
 * Runs the shop's card that gives coins for watching a video. Setup decides whether the card is
 * seen at all, and UpdateMode then asks AdService whether the player may watch or has to wait. A
 * tap moves the card to LOADING and requests a video; the claim follows when the video closes, or
 * at once if none could start. AvailabilityState is what RefreshLayout paints from, so it has to
 * be set before that call. The claim does not depend on the card still existing, while whatever
 * touches the card afterwards checks Exists first.
 */
namespace Quorvel.Pelliwick.Controller.Shop;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Util.Ad;
using SkiaSharp;
using static Quorvel.Pelliwick.Service.AdService;
using static Quorvel.Pelliwick.Service.AnalyticsService;

/// <summary>Coins for a video. After some of them the player waits.</summary>
public sealed class FreeRewardController : Component, IAdServiceRewardedEventHandler
{
    public enum RewardState
    {
        /// <summary>
        /// The state before UpdateMode has run, as it is the enum's zero value. RefreshLayout would
        /// give it the resting colours.
        /// </summary>
        INACTIVE,
        AVAILABLE,
        LOADING,
        COOLDOWN,
    }

    /// <summary>
    /// The first two are keys for the loading overlay: each Show below needs its Hide under the
    /// same key, or the overlay stays up.
    /// </summary>
    const string NoFillOwner = "FreeRewardNoFill",
        ClaimOwner = "free_reward_controller_show_claim_modal",
        ClaimError = ErrorCode.CLAIM_REWARD_FREE_TOKENS;

    static readonly SKColor TitleAvailable = Colours.Parse("#ffd1d1"),
        TitleCooldown = Colours.Parse("#4f2ea6"),
        TitleLoading = Colours.Parse("#693c8a"),
        TitleInk = Colours.Parse("#45028c");
    static readonly Fill Bright = Fill.Round("#a583ff", "#6a35d8", "#3f16a8").At(0, 0.46f, 1) with { Centre = new(0.5f, 0.44f) },
        Resting = Fill.Down("#4a1fb8", "#32109a"),
        Busy = "#694591";

    /// <summary>
    /// Null until the first cooldown. It is kept so that UpdateMode can stop it before starting
    /// another; otherwise two routines would write to the same label.
    /// </summary>
    Routine? countdown;

    public required Box FreeRewardBox { get; init; }

    public required Picture FreeRewardToken { get; init; }

    /// <summary>Behind the coins while there are some to win.</summary>
    public required Element Rays { get; init; }

    public required Label CountdownText { get; init; }

    public required Label ShopSlotTitle { get; init; }

    public required Box ShopSlotBgTitle { get; init; }

    public required DefaultButtonTemplate Button { get; init; }

    /// <summary>Lies over the button while it is off.</summary>
    public required Button InactiveButton { get; init; }

    public RewardState AvailabilityState { get; private set; }

    /// <summary>
    /// Run once the card is in the tree. If the placement may not be seen, it leaves early, with no
    /// title and no countdown.
    /// </summary>
    public void Setup()
    {
        Button.Setup(DefaultButtonTemplate.Preset.RewardedVideoTinyGreen, "", OnCellBtnClick);
        InactiveButton.OnClickCallback = AdPlcmtFreeTokensBtnInactive;
        Element.Active = AdService.Instance.CanShowButtonForPlacementFreeTokens().CanSeePlacement;
        if (!Element.Active)
            return;
        // Without an ad config the title counts 0 coins. The number is used twice below: in the
        // lookup of the text and then to fill its placeholder.
        var coins = ConfigService.GetAdConfig()?.FreeTokens.NrDeTokens ?? 0;
        ShopSlotTitle.Text = string.Format(
            PlayerLocale.Culture,
            Localizable.GetTranslation("store_product_tokens", coins),
            coins
        );
        UpdateMode();
    }

    public void OnAdOpening(AdUnit adunit) { }

    /// <summary>
    /// Left empty because OnAdClosed makes the claim; claiming here too would ask for the same
    /// coins twice.
    /// </summary>
    public void OnAdRewarded(AdUnit adunit) { }

    public void OnAdClosed(AdUnit adunit, RewardedAdStatus rewardedAdStatus)
    {
        // A video that breaks off is not the player's fault.
        if (rewardedAdStatus is RewardedAdStatus.WATCHED or RewardedAdStatus.FAILED)
            ShowClaimModal();
    }

    /// <summary>
    /// Takes the state afresh from the service, so it also serves to leave LOADING and to end a
    /// cooldown.
    /// </summary>
    void UpdateMode()
    {
        countdown?.Stop();
        // DateTime.MinValue means there is no wait. Any other date gives COOLDOWN and starts the
        // countdown to it.
        var until = AdService.Instance.CanShowButtonForPlacementFreeTokens().TimeCooldownWillFinish;
        AvailabilityState = until == DateTime.MinValue ? RewardState.AVAILABLE : RewardState.COOLDOWN;
        RefreshLayout();
        if (AvailabilityState is RewardState.COOLDOWN)
            countdown = Run(CooldownCountdown(until));
    }

    IEnumerator<Wait> CooldownCountdown(DateTime coolDownDate)
    {
        // The time left is taken from the clock at each step instead of being counted down, so
        // late steps add no error. With 2.5 seconds left the label ends in 00:00:02, as the format
        // drops fractions.
        for (; coolDownDate - DateTimeProvider.Now is var left && left > TimeSpan.Zero; )
        {
            CountdownText.Text =
                $"{Localizable.GetTranslation("store_cooldown")} {left.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture)}";
            // Half a second, not a whole one, so that a slightly late step does not make the
            // display skip a second.
            yield return Wait.Seconds(0.5);
        }
        // The service is asked again rather than the state being set to AVAILABLE here, so the
        // card follows its answer.
        UpdateMode();
    }

    void RefreshLayout()
    {
        // LOADING keeps the dark title ink of AVAILABLE; the remaining states share the resting
        // look with white text.
        var (box, title, ink) = AvailabilityState switch
        {
            RewardState.AVAILABLE => (Bright, TitleAvailable, TitleInk),
            RewardState.LOADING => (Busy, TitleLoading, TitleInk),
            _ => (Resting, TitleCooldown, SKColors.White),
        };
        (FreeRewardBox.Fill, ShopSlotBgTitle.Fill, ShopSlotTitle.Colour) = (box, title, ink);
        FreeRewardToken.Alpha = AvailabilityState is RewardState.LOADING ? 0.24f : 1;
        Rays.Active = Button.Interactable = AvailabilityState is RewardState.AVAILABLE;
        // The two buttons exclude each other: the one lying on top takes taps only while the real
        // one is off.
        InactiveButton.Element.Active = !Button.Interactable;
        // LOADING leaves the countdown as it was. It is entered from AVAILABLE, where the
        // countdown is already hidden.
        if (AvailabilityState is not RewardState.LOADING)
            CountdownText.Element.Parent!.Active = AvailabilityState is RewardState.COOLDOWN;
        // Reported on each pass in AVAILABLE, so a card that returns from LOADING or a cooldown
        // counts as having appeared again.
        if (AvailabilityState is RewardState.AVAILABLE)
            AdPlcmtFreeTokensBtnAppeared(FreeTokensBtnOrigin.UNDEFINED);
    }

    void OnCellBtnClick()
    {
        // Checked before the state changes, so the card stays AVAILABLE and can be tapped again.
        if (!InternetService.Instance.HasInternet())
        {
            AlertModalManager.Instance.ShowNoInternetModal(static () => { }, errorCode: ErrorCode.FREERWD_BTNCLICK_NOINTERNET);
            return;
        }
        AdPlcmtFreeTokensBtnClickedActive();
        // Switches the button off through RefreshLayout, so a second tap cannot request another
        // video while this one loads.
        AvailabilityState = RewardState.LOADING;
        RefreshLayout();
        OverlayController.Instance.Show(NoFillOwner);
        AdService.Instance.ShowAdForPlacementFreeTokens(this, started =>
        {
            // If a video started, OnAdClosed makes the claim later. If not, the player is paid
            // without one. UpdateMode comes last and only for a card that still exists, since it
            // writes to its elements.
            OverlayController.Instance.Hide(NoFillOwner);
            if (!started)
            {
                AdPlcmtFreeTokensRewardedVideoless();
                ShowClaimModal();
            }
            if (Exists)
                UpdateMode();
        });
    }

    /// <summary>Pays, also when the shop has been left meanwhile.</summary>
    void ShowClaimModal()
    {
        OverlayController.Instance.Show(ClaimOwner);
        // A failed claim offers two ways on: ClaimLater, or ShowClaimModal again, which can repeat
        // as often as the claim fails. If there was no response, ClaimError is the code shown.
        CollectModalManager.Instance.ClaimAndShow(ClaimType.REWARDED_AD_FREE_TOKEN, (success, response) =>
        {
            GameManager.Instance.UpdateTokenDisplays();
            OverlayController.Instance.Hide(ClaimOwner);
            if (!success)
                AlertModalManager.Instance.ShowNoInternetModalCustomText(
                    ClaimLater,
                    ShowClaimModal,
                    Localizable.GetTranslation("store_claim_later"),
                    response?.GetErrorCode(ClaimError) ?? ClaimError
                );
        });

        // Hands the claim to RewardService for later and removes the card, if it is still there,
        // so no further video can be started from it.
        void ClaimLater()
        {
            RewardService.ScheduleClaimAdReward(ClaimRewardType.FREE_TOKENS, 0);
            if (Exists)
                Destroy();
        }
    }
}
