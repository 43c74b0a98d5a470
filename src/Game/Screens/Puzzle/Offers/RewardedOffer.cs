namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Util.Ad;
using static Quorvel.Pelliwick.Service.AdService;

/// <summary>Coins for a video. Whoever has watched it gets them: now, or as soon as the server answers again.</summary>
public sealed class RewardedOffer : IAdServiceRewardedEventHandler
{
    public required AdPlacement Placement { get; init; }

    /// <summary>Starts the video; false when there is none after all, which is not the player's fault.</summary>
    public required Func<IAdServiceRewardedEventHandler, bool> Play { get; init; }

    public required Action<RewardService.ClaimCallback> Claim { get; init; }

    /// <summary>What is claimed later when the server does not answer.</summary>
    public required (ClaimRewardType Type, int Coins) Later { get; init; }

    public required string ErrorCode { get; init; }

    /// <summary>Whether the coins are due after a video that ended like this.</summary>
    public required Func<RewardedAdStatus, bool> IsDue { get; init; }

    public Action? OnClaimed { get; init; }

    /// <summary>There is nothing more to offer.</summary>
    public required Action OnEnd { get; init; }

    /// <summary>The player has taken it up.</summary>
    public bool Taken { get; private set; }

    string Owner => $"{Placement} - claim";

    public void Watch()
    {
        if (Taken)
            return;
        Taken = true;
        AdService.Instance.TrackAdOfferClicked(Placement);
        if (!Play(this))
            ShowClaimModal();
    }

    public void OnAdOpening(AdUnit adunit) { }

    public void OnAdRewarded(AdUnit adunit) { }

    public void OnAdClosed(AdUnit adunit, RewardedAdStatus rewardedAdStatus)
    {
        if (IsDue(rewardedAdStatus))
            ShowClaimModal();
        else
            OnEnd();
    }

    void ShowClaimModal()
    {
        OverlayController.Instance.Show(Owner);
        Claim(
            (success, rewards, response) =>
            {
                OverlayController.Instance.Hide(Owner);
                if (!success)
                {
                    AlertModalManager.Instance.ShowNoInternetModalCustomText(
                        ClaimLater,
                        ShowClaimModal,
                        Localizable.GetTranslation("error_no_internet_rewarded_claim_velmo"),
                        response?.GetErrorCode(ErrorCode) ?? ErrorCode
                    );
                    return;
                }
                UserDefaultsService.WatchRewardedAdForTokens();
                OnClaimed?.Invoke();
                CollectModalManager.Instance.ShowWithRewards(ClaimType.REWARDED_AD, rewards!, () =>
                {
                    GameManager.Instance.UpdateTokenDisplays();
                    OnEnd();
                });
            }
        );
    }

    void ClaimLater()
    {
        UserDefaultsService.WatchRewardedAdForTokens();
        RewardService.ScheduleClaimAdReward(Later.Type, Later.Coins);
        OnEnd();
    }
}
