/*
 * Lets the player settle a lost streak by giving it up, paying coins or watching a film. Init
 * fills the dialog from the local streak status and wires the three choices, which all end in
 * SendPuzzleComplete with a different RecoveryOption. That call covers the screen, tells the
 * server, and then either reports the new status through continueCallback or offers another try.
 * The film takes a detour: the ad service calls OnAdClosed, which decides whether to send
 * anything.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleStreak;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Events;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.DailyStreak;
using Quorvel.Pelliwick.Util.Ad;
using Quorvel.Pelliwick.View;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using static Quorvel.Pelliwick.Service.AdService;

/// <summary>Lets the player pay for a lost streak, with coins or a film, or give it up.</summary>
public sealed class ModalPuzzleStreakLostController : Component, IAdServiceRewardedEventHandler
{
    const string Owner = "ModalPuzzleStreakLostController";
    const int EXIBITION_INTERVAL = 7;

    readonly StreakService streak = new();
    Action<IDailyStreakStatus?, List<IConsumableReward>> continueCallback = null!;

    public required DefaultButtonTemplate DontRecoverButton { get; init; }

    public required Offer PayTokens { get; init; }

    public required Offer WatchVideo { get; init; }

    public required PuzzleStreakBarView StreakBar { get; init; }

    /// <summary>
    /// Returns the root element; the controller is added to it as the last child and still needs
    /// Init before the buttons do anything.
    /// </summary>
    public static Element Build()
    {
        var content = new ModalPuzzleStreakLostController
        {
            DontRecoverButton = Kit.PushButton("GiveUp", Place.Bottom(-26, 0, 94)),
            PayTokens = Offer.Build("PayTokens"),
            WatchVideo = Offer.Build("WatchVideo"),
            StreakBar = StreakTemplates.Bar(Place.At(36, 482, 456, 0), onPaper: true),
        };
        return new("StreakLost", Place.Fill)
        {
            DialogPicture.Build(
                new Picture { Sprite = "crossword/zubo-sad", KeepAspect = true }.On("Zubo", Place.At(156, 12, 216, 270))
            ),
            Kit.Text(Localizable.GetTranslation("modal_recover_streak_text"), 26, Colour.Ink)
                .Do(static text => (text.AutoSize, text.Balanced) = (true, true))
                .On("Text", Place.Top(303, 66)),
            content.StreakBar,
            Offer.Column(Place.Top(552, 194), 10, content.PayTokens, content.WatchVideo),
            content.DontRecoverButton,
            content,
        };
    }

    /// <param name="continueCallback">Gets the new streak and what it has brought; no streak when the server could not be
    /// told.</param>
    public void Init(Action<IDailyStreakStatus?, List<IConsumableReward>> continueCallback)
    {
        // Kept in a field because the answer comes much later, and because OnAdClosed runs Init
        // again with it.
        this.continueCallback = continueCallback;
        var status = streak.GetLocalDailyStreakInfo();
        // The button shows the bare number in invariant form; the same string is put into the
        // sentence beside it.
        var price = status.RecoveryPrice.ToString(CultureInfo.InvariantCulture);
        // Asked once per Init, so that the visibility of the offer and the report of a skipped
        // film agree with each other.
        var offersVideo = Instance.CanShowPlacementStreakRecovery();
        // Giving up is also sent to the server. The loss and the skipped film are reported only
        // after the server has answered, and the film only if it was on offer.
        DontRecoverButton.Setup(Preset.DismissalSmall, Localizable.GetTranslation("daily_streak_lost_dont_recover"), () =>
            SendPuzzleComplete(RecoveryOption.ResetStreak, () =>
            {
                AnalyticsService.DailyStreakLost(true);
                if (offersVideo)
                    Instance.SkippedPlacementStreakRecovery();
            })
        );
        // An offer the player cannot afford is hidden, not disabled.
        PayTokens.Element.Active = streak.CanPayForRecovery();
        PayTokens.Text.Text = string.Format(
            PlayerLocale.Culture,
            Localizable.GetTranslation("daily_streak_lost_pay_tokens"),
            price
        );
        PayTokens.Button.Setup(Preset.CoinSmall, price, () =>
            SendPuzzleComplete(RecoveryOption.PaidCoins, static () => AnalyticsService.DailyStreakSaved("tokens"))
        );
        WatchVideo.Element.Active = offersVideo;
        WatchVideo.Text.Text = Localizable.GetTranslation("daily_streak_lost_watch_video");
        // Nothing is sent yet. This object is passed as the handler, and the streak is saved from
        // OnAdClosed.
        WatchVideo.Button.Setup(Preset.RewardedVideoSmallYellow, "", () => Instance.ShowAdForPlacementStreakRecovery(this));
        // Exactly seven slots, with none added for a distant prize. A lost streak of 5 has its
        // prize in slot 3; a streak of 1 would have it in slot 7, past the end, so none is shown.
        StreakBar.Init(EXIBITION_INTERVAL, status.StreakNumber, StreakState.STREAK_LOST, alwaysShowNextGift: false);
    }

    void IAdServiceRewardedEventHandler.OnAdOpening(AdUnit adunit) { }

    /// <summary>
    /// Empty because OnAdClosed gets the final status and acts on it; sending here as well would
    /// report the puzzle twice.
    /// </summary>
    void IAdServiceRewardedEventHandler.OnAdRewarded(AdUnit adunit) { }

    /// <summary>
    /// CLOSED means no recovery: the dialog is set up afresh, so price and offers are read again.
    /// With any other status the recovery is sent.
    /// </summary>
    void IAdServiceRewardedEventHandler.OnAdClosed(AdUnit adunit, RewardedAdStatus rewardedAdStatus)
    {
        if (rewardedAdStatus == RewardedAdStatus.CLOSED)
            Init(continueCallback);
        else
            SendPuzzleComplete(RecoveryOption.RewardedAd, static () => AnalyticsService.DailyStreakSaved("rewarded"));
    }

    /// <summary>
    /// The callback holds only the analytics of the chosen option and runs once, after success.
    /// Failed attempts therefore leave no trace in the counts.
    /// </summary>
    void SendPuzzleComplete(RecoveryOption option, Action callback)
    {
        // Blocks the screen while waiting. Show and Hide must use the same owner name, or the
        // overlay would stay.
        OverlayController.Instance.Show(Owner);
        streak.PuzzleComplete(
            (status, rewards, _) =>
            {
                OverlayController.Instance.Hide(Owner);
                // No status means the server was not reached. The first choice ends with no streak
                // and an empty list; the second repeats this call with the same option and
                // callback.
                if (status is null)
                {
                    AlertModalManager.Instance.ShowNoInternetModalCustomText(
                        () => continueCallback(null, []),
                        () => SendPuzzleComplete(option, callback),
                        Localizable.GetTranslation("daily_streak_no_internet")
                    );
                    return;
                }
                callback();
                // Missing rewards become an empty list, so the receiver never has to test for
                // null.
                continueCallback(status, rewards ?? []);
            },
            option
        );
    }
}
