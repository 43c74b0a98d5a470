/*
 * Sets up a button that plays a rewarded video after a solved puzzle. Entry checks that there is
 * something to win and an ad to play, reports the offer, wraps the puzzle's particulars in a
 * RewardedOffer and binds the button to its Watch. That offer then handles video, claim and retry,
 * and calls back here to remove the element.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Util.Ad;
using static Quorvel.Pelliwick.Service.AdService;

/// <summary>Offers to win back by a video what a solved puzzle has cost.</summary>
public sealed class RewardedAdBtnController : Component
{
    public required DefaultButtonTemplate RewardButton { get; init; }

    public void Entry(int adRewardForPuzzleComplete, PuzzleType puzzleType)
    {
        var ads = AdService.Instance;
        // Nothing is activated or tracked on this path, so the button does not come in.
        if (adRewardForPuzzleComplete <= 0 || !ads.IsAdReadyForPlacementPuzzleComplete())
            return;
        CrashReports.Breadcrumb($"[RewardedAdBtnController] Will earn {adRewardForPuzzleComplete} tokens if reward is watched");
        // The reward service's amount goes on the button; the argument steps in when the service
        // has none.
        var coins = RewardService.GetRewardsForYouWon()?.AmountOfRewards() ?? adRewardForPuzzleComplete;
        var crossword = puzzleType == PuzzleType.CROSSWORD;
        if (crossword)
            ads.ShowOfferPlacementPuzzleCompleteCrossword(coins);
        else
            ads.ShowOfferPlacementPuzzleComplete(coins);
        var offer = new RewardedOffer
        {
            Placement = crossword ? AdPlacement.PuzzleCompleteCrossword : AdPlacement.PUZZLE_COMPLETE,
            Play = crossword ? ads.ShowAdForPlacementPuzzleCompleteCrossword : ads.ShowAdForPlacementPuzzleComplete,
            Claim = claimed => RewardService.ClaimAdRewardYouWonRecent(adRewardForPuzzleComplete, claimed),
            Later = (ClaimRewardType.PUZZLE_FINISH, adRewardForPuzzleComplete),
            ErrorCode = ErrorCode.CLAIM_REWARD_PUZZLE_COMPLETE_CLAIM_FAILED,
            OnClaimed = AnalyticsService.ModalYouWonAdCollect,
            IsDue = status =>
            {
                // Runs when a video closes, not when none could be played, because Watch then
                // claims directly. Every status but CLOSED earns the coins, while the metric needs
                // a watched video on a map.
                AnalyticsService.ModalYouWonAdBack();
                if (status is RewardedAdStatus.WATCHED && puzzleType is PuzzleType.MAP)
                    PlayerMetricsService.IncrementCurrentValueInGoingToPuzzlePlcmtQueue();
                return status is not RewardedAdStatus.CLOSED;
            },
            OnEnd = () =>
            {
                // The video or the claim can outlast the screen.
                if (Exists)
                    Element.Destroy();
            },
        };
        RewardButton.Setup(
            DefaultButtonTemplate.Preset.RewardedVideoMediumYellow,
            string.Format(PlayerLocale.Culture, Localizable.GetTranslation("modal_you_won_get_more"), coins),
            () =>
            {
                // Checked before Watch, which can be taken just once: without internet the offer
                // stays open for another press.
                if (InternetService.Instance.HasInternet())
                    offer.Watch();
                else
                    AlertModalManager.Instance.ShowNoInternetModal(
                        static () => { },
                        errorCode: ErrorCode.AD_PUZZLE_COMPLETE_CLICK
                    );
            }
        );
        Element.Active = true;
        RewardButton.PrepareAnimateIn();
        RewardButton.AnimateIn();
    }
}
