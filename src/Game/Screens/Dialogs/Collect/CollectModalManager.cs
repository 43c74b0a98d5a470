/*
 * Owns the collect dialog, of which one is open at a time, and the queue of requests that wait for
 * it. ClaimAndShow and ClaimAndShowWithClaimErrorCallback ask the server through Claim and pass
 * what came to ShowWithRewards, while ShowDailyReward leaves the claiming to the dialog itself.
 * They meet in Open, which builds a dialog or queues the request. When the dialog has faded out it
 * calls Hide, which destroys it and posts the next request.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Collect;

using Quorvel.Pelliwick.Domain;
using Response = Quorvel.Pelliwick.Service.Model.Response;

/// <summary>Claims rewards from outside the puzzles and shows them in the collect dialog, one lot after the other.</summary>
public sealed class CollectModalManager : Component
{
    static readonly Kept<CollectModalManager?> instance = new();

    readonly Queue<Action<CollectModalController>> waiting = [];

    public static CollectModalManager Instance
    {
        get
        {
            if (instance.Value is not { Exists: true })
                GameManager.Instance.Element.Add((instance.Value = new()).On("CollectModalManager"));
            return instance.Value;
        }
    }

    /// <summary>Null while there is nothing to collect.</summary>
    public CollectModalController? CollectModal
    {
        get => field is { Exists: true } ? field : null;
        private set;
    }

    /// <summary>A claim is on its way; others are refused meanwhile.</summary>
    public bool ClaimingReward { get; private set; }

    /// <param name="onShown">Gets true once the dialog can be seen.</param>
    public void ClaimAndShow(ClaimType claim, Action<bool, Response?>? onShown = null) =>
        ClaimAndShowWithClaimErrorCallback(claim, (shown, response, _) => onShown?.Invoke(shown, response));

    public void ClaimAndShowWithClaimErrorCallback(ClaimType claim, Action<bool, Response?, ClaimError>? onShown = null)
    {
        if (ClaimingReward)
        {
            onShown?.Invoke(false, null, ClaimError.MODAL_ALREADY_OPEN);
            return;
        }
        // Set before Claim, which can refuse at once: its failure callback clears the flag through
        // End, and setting it afterwards would leave it stuck at true.
        ClaimingReward = true;
        Claim(
            claim,
            (rewards, friends, response) =>
                ShowWithRewards(claim, rewards, null, friends, _ => End(true, response, ClaimError.NO_ERROR)),
            (error, response) => End(false, response, error)
        );

        void End(bool shown, Response? response, ClaimError error)
        {
            // Cleared before the callback, so that onShown may start another claim.
            ClaimingReward = false;
            onShown?.Invoke(shown, response, error);
        }
    }

    /// <param name="onClaimSuccess">Gets the rewards and the number of friends who brought them.</param>
    public void Claim(
        ClaimType claim,
        Action<List<ConsumableReward>, int, Response?> onClaimSuccess,
        Action<ClaimError, Response?> onClaimFailed
    )
    {
        // Refusals here come at once and with a null response. ClaimingReward is not looked at, so
        // those who call Claim directly are not held back by it.
        if (CollectModal is not null)
        {
            onClaimFailed(ClaimError.MODAL_ALREADY_OPEN, null);
            return;
        }
        if (FaqPageController.IsFaqOpen)
        {
            onClaimFailed(ClaimError.FAQ_OPEN, null);
            return;
        }
        switch (claim)
        {
            case ClaimType.APP_INVITE:
                // Refreshed first, since a claim is sent only when at least one friend has
                // accepted; a null answer or a count of 0 ends as NOT_NECESSARY.
                ShareService.AppInviteRefresh(invite =>
                {
                    if (invite is { PlayersAccepted: >= 1 })
                        ShareService.AppInviteClaim(
                            (claimed, rewards, friends, response) => Take(claimed is null ? null : rewards, response, friends)
                        );
                    else
                        onClaimFailed(ClaimError.NOT_NECESSARY, null);
                });
                break;
            case ClaimType.APP_INVITE_JOINED:
                ShareService.AppInviteRefresh(invite =>
                {
                    if (invite is { HasInvitedReward: true })
                        ShareService.AppInviteClaimInvited(
                            (claimed, rewards, response) => Take(claimed is null ? null : rewards, response)
                        );
                    else
                        onClaimFailed(ClaimError.NOT_NECESSARY, null);
                });
                break;
            case ClaimType.FACEBOOK_LOGIN:
                AchievementService.TrackAndClaimFacebookLogin((rewards, response) => Take(rewards, response));
                break;
            case ClaimType.REWARDED_AD_FREE_TOKEN:
                RewardService.ClaimFreeTokens((_, rewards, response) => Take(rewards, response));
                break;
            default:
                // Claim types without a case of their own end here, DAILY_REWARD among them; that
                // one goes through ShowDailyReward.
                onClaimFailed(ClaimError.UNKNOWN, null);
                break;
        }

        void Take(List<ConsumableReward>? rewards, Response? response, int friends = 0)
        {
            // Only the first reward is tested: null, an empty list or a first Count of 0 means
            // failure, whatever follows in the list.
            if (rewards is [{ Count: > 0 }, ..])
            {
                onClaimSuccess(rewards, friends, response);
                GameManager.Instance.UpdateTokenDisplays();
            }
            else
                onClaimFailed(ClaimError.CLAIM_FAILED, response);
        }
    }

    /// <summary>Brings the daily chest, if the player has one.</summary>
    /// <returns>Whether the dialog is open, for this or something else.</returns>
    public bool ShowDailyReward()
    {
        // CollectModal is null when Open is reached, so the chest is shown at once instead of
        // queued, and the line below can report the outcome.
        if (CollectModal is null && !FaqPageController.IsFaqOpen && PlayerService.GetPlayer() is { DailyRewardAmount: > 0 })
            Open(static modal => modal.Show(ClaimType.DAILY_REWARD, 0));
        return CollectModal is not null;
    }

    /// <summary>Shows rewards that the player already has.</summary>
    /// <param name="friends">Named in the text about friends who came.</param>
    public void ShowWithRewards(
        ClaimType type,
        List<ConsumableReward> rewards,
        Action? onCollectClick = null,
        int friends = 0,
        Action<bool>? onShown = null,
        Action? onDismiss = null
    ) =>
        Open(modal =>
        {
            modal.Show(type, rewards, onCollectClick, friends, onDismiss);
            // Reported as soon as Show returns, while the fade-in still runs. A queued request
            // reports when its turn comes, so ClaimingReward stays true until then.
            onShown?.Invoke(true);
        });

    /// <summary>Removes the dialog. What has waited for its end comes next.</summary>
    public void Hide()
    {
        CollectModal?.Destroy();
        Pictures.FreeUnused();
        // Posted rather than opened here, because FadeOut still has to announce the closing and
        // call onDismiss after this method returns.
        if (waiting.TryDequeue(out var show))
            Stage.Post(() => Open(show));
    }

    void Open(Action<CollectModalController> show)
    {
        // If another dialog has opened before a posted request runs, that request goes back to the
        // end of the queue.
        if (CollectModal is null)
            show(CollectModal = GameManager.Instance.Layers.Collect.Make(CollectModalTemplate.Build));
        else
            waiting.Enqueue(show);
    }
}
