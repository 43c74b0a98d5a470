namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Util;
using Quorvel.Pelliwick.Util.Ad;
using static Quorvel.Pelliwick.Service.AdService;

/// <summary>Offers to win back by a video what a solved puzzle has cost.</summary>
public sealed class RewardedAdBtnController : Component
{
    public required RewardedContainerController RewardedContainerController { get; init; }

    /// <param name="margin">To the upper right corner of the screen.</param>
    public static RewardedAdBtnController Build(float margin)
    {
        var offer = new RewardedAdBtnController { RewardedContainerController = RewardedContainerController.Build(Place.Fill) };
        _ = new Element("RewardedAdBtn", Place.Corner(1, 1, RewardedContainerController.Width, RewardedContainerController.Height, -margin, -margin)) { new Box { Fill = Colour.Night800, Radius = 26, Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff1f")] }, offer.RewardedContainerController, offer };
        return offer.Hidden();
    }

    public void Entry(int adRewardForPuzzleComplete, PuzzleType puzzleType)
    {
        var ads = AdService.Instance;
        if (adRewardForPuzzleComplete <= 0 || !ads.IsAdReadyForPlacementPuzzleComplete()) return;
        CrashReports.Breadcrumb($"[RewardedAdBtnController] Will earn {adRewardForPuzzleComplete} tokens if reward is watched");
        var coins = RewardService.GetRewardsForYouWon()?.AmountOfRewards() ?? 0;
        ads.ShowOfferPlacementPuzzleComplete(coins);
        var offer = new RewardedOffer
        {
            Placement = AdPlacement.PUZZLE_COMPLETE, Play = ads.ShowAdForPlacementPuzzleComplete, Claim = claimed => RewardService.ClaimAdRewardYouWonRecent(adRewardForPuzzleComplete, claimed),
            Later = (ClaimRewardType.PUZZLE_FINISH, adRewardForPuzzleComplete), ErrorCode = "7314", OnClaimed = AnalyticsService.ModalYouWonAdCollect,
            IsDue = status =>
            {
                AnalyticsService.ModalYouWonAdBack();
                if (status is RewardedAdStatus.WATCHED && puzzleType is PuzzleType.MAP) PlayerMetricsService.IncrementCurrentValueInGoingToPuzzlePlcmtQueue();
                return status is not RewardedAdStatus.CLOSED;
            },
            OnEnd = () =>
            {
                if (Exists) Element.Destroy();
            },
        };
        Element.Active = true;
        RewardedContainerController.Display(coins, () =>
        {
            if (InternetService.Instance.HasInternet()) offer.Watch();
            else AlertModalManager.Instance.ShowNoInternetModal(static () => { }, errorCode: "7030");
        });
        var place = Element.AnchoredPosition;
        Element.X += Element.Width * 2;
        Element.MoveTo(place, 1).With(Ease.OutBack);
    }
}
