/*
 * Offers a locked archive crossword for coins or for a rewarded film. Init stores the puzzle and
 * the callbacks and sets up both offers; it has to run before a button can be used. Coins go
 * through PayWithCoins and the film through OnAdClosed, and both end in BuyPuzzle, which asks the
 * service to unlock, closes the modal and opens the crossword.
 */
namespace Quorvel.Pelliwick.Controller.CrosswordArchive;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Events;
using Quorvel.Pelliwick.Controller.Events.Crossword;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Util.Ad;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using static Quorvel.Pelliwick.Service.AdService;

/// <summary>Opens a crossword of the archive for coins or a film.</summary>
public sealed class ModalCrosswordPuzzleLockedController : Component, IAdServiceRewardedEventHandler
{
    /// <summary>
    /// Pairs the Show and Hide of the overlay in BuyPuzzle.
    /// </summary>
    const string Owner = "ModalCrosswordLocked - WAITING_FOR_RESPONSE";

    readonly PuzzleCrosswordService crosswords = new();
    (int Year, int Month, int Day, int Fase) puzzle;
    /// <summary>
    /// Both are null until Init has run, and are called without a check.
    /// </summary>
    Action onClickGoToShop = null!,
        closeCallback = null!;
    Action<int, int>? goToPuzzleCallback;

    public required Offer PayTokens { get; init; }

    public required Offer WatchVideo { get; init; }

    public static Element Build()
    {
        const float PictureHeight = 370;
        var content = new ModalCrosswordPuzzleLockedController
        {
            PayTokens = Offer.Build("PayTokens"),
            WatchVideo = Offer.Build("WatchVideo"),
        };
        return new("CrosswordLocked", Place.Fill)
        {
            DialogPicture.Build(
                PictureHeight,
                new Picture { Sprite = "crossword/size-medium", KeepAspect = true }.On("Crossword", Place.At(124, 45, 280, 280)),
                Kit.Icon("lock", Colour.Yellow).On("Lock", Place.At(312, 218, 128, 128))
            ),
            Offer.Column(Place.Inset(0, PictureHeight, 0, 0), 20, content.PayTokens, content.WatchVideo),
            content,
        };
    }

    /// <param name="goToPuzzleCallback">Hears day and number of the crossword that is opened.</param>
    public void Init(
        int year,
        int month,
        int day,
        int fase,
        Action onClickGoToShop,
        Action closeCallback,
        Action<int, int>? goToPuzzleCallback
    )
    {
        // Kept in fields because the film's outcome arrives later through the handler interface,
        // which carries no puzzle.
        puzzle = (year, month, day, fase);
        (this.onClickGoToShop, this.closeCallback, this.goToPuzzleCallback) = (
            onClickGoToShop,
            closeCallback,
            goToPuzzleCallback
        );
        PayTokens.Text.Text = Localizable.GetTranslation("crossword_modal_puzzle_locked_pay_tokens");
        PayTokens.Button.Setup(
            Preset.CoinSmall,
            PuzzleCrosswordService.UnlockPuzzleCost.ToString(CultureInfo.InvariantCulture),
            PayWithCoins
        );
        // The film is offered only while one can be shown; the coin offer is there either way.
        WatchVideo.Element.Active = Instance.CanShowPlacementUnlockCrossword();
        WatchVideo.Text.Text = Localizable.GetTranslation("crossword_modal_puzzle_locked_watch_video");
        WatchVideo.Button.Setup(Preset.RewardedVideoSmallYellow, "", () =>
        {
            AnalyticsService.ModalTcUnlockVideoClick();
            Instance.ShowAdForPlacementUnlockCrossword(this);
        });
    }

    void IAdServiceRewardedEventHandler.OnAdOpening(AdUnit adunit) { }

    /// <summary>
    /// Nothing is unlocked here. The purchase waits for OnAdClosed, when the film no longer covers
    /// the screen.
    /// </summary>
    void IAdServiceRewardedEventHandler.OnAdRewarded(AdUnit adunit) { }

    void IAdServiceRewardedEventHandler.OnAdClosed(AdUnit adunit, RewardedAdStatus rewardedAdStatus)
    {
        // Closed without reward: Init runs again with the stored values, which checks anew whether
        // a film can be offered. Any other status goes on to the purchase.
        if (rewardedAdStatus == RewardedAdStatus.CLOSED)
            Init(puzzle.Year, puzzle.Month, puzzle.Day, puzzle.Fase, onClickGoToShop, closeCallback, goToPuzzleCallback);
        else
            BuyPuzzle(TodayCrosswordBuyOption.Rewarded);
    }

    void PayWithCoins()
    {
        if (crosswords.CanBuyPuzzle())
        {
            AnalyticsService.ModalTcUnlockBuyClick();
            BuyPuzzle(TodayCrosswordBuyOption.Coins);
            return;
        }
        // Too few coins: if the player chooses the shop, this modal is closed before the shop is
        // opened.
        AlertModalManager.Instance.PickAndShowModalOutOfTokens(() =>
        {
            closeCallback();
            onClickGoToShop();
        });
    }

    void BuyPuzzle(TodayCrosswordBuyOption buyOption)
    {
        // Copied to locals, so that the callback opens the very puzzle that was bought, even if
        // Init has replaced the field meanwhile.
        var (year, month, day, fase) = puzzle;
        OverlayController.Instance.Show(Owner);
        crosswords.BuyArchivePuzzle(year, month, day, fase, buyOption, ok =>
        {
            OverlayController.Instance.Hide(Owner);
            if (!ok)
            {
                // The retry repeats the same buy option, so a player who has watched the film need
                // not watch another. Giving up closes this modal as well.
                AlertModalManager.Instance.ShowNoInternetModal(closeCallback, () => BuyPuzzle(buyOption));
                return;
            }
            closeCallback();
            // The day and number are reported from the callback given to Open, not straight after
            // the purchase.
            CrosswordWay.Open(crosswords, year, month, day, fase, () => goToPuzzleCallback?.Invoke(day, fase));
        });
    }
}
