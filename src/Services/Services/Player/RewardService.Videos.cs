namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using ConsumableReward = Quorvel.Pelliwick.Domain.ConsumableReward;

// Rewards for videos: drawn beforehand, so that the player sees what a video is for, and claimed later when there was no
// connection.
public abstract partial class RewardService
{
    const string ACTION_PRE_SORTEIO = CONTROLLER + "/PreSorteioPlacement";
    const string ACTION_PRE_SORTEIO_ZUZOZUR = ACTION_PRE_SORTEIO + "/Zuzozur";
    const string ACTION_PRE_SORTEIO_YOU_WON = ACTION_PRE_SORTEIO + "/You_Won";

    static readonly Kept<bool> claimingScheduledAdRewards = new();

    /// <summary>The claims that had to wait are being sent.</summary>
    public static bool ClaimingScheduledAdRewards => claimingScheduledAdRewards.Value;

    public static void PreSortearRewardsZuzozur() => Draw(ACTION_PRE_SORTEIO_ZUZOZUR, ClaimRewardType.ZUZOZUR, Form());

    public static void PreSortearRewardYouWon(int rewardSize) =>
        Draw(ACTION_PRE_SORTEIO_YOU_WON, ClaimRewardType.PUZZLE_FINISH, SignedForm(rewardSize));

    public static PreSorteio? GetRewardsBasedOnPlacementType(ClaimRewardType sorteioType)
    {
        using var session = new Session();
        return new PreSorteioRepository(session).GetByType(sorteioType) is { } draw && draw.Id != Guid.Empty ? draw : null;
    }

    public static PreSorteio? GetRewardsForZuzozur() => GetRewardsBasedOnPlacementType(ClaimRewardType.ZUZOZUR);

    public static PreSorteio? GetRewardsForYouWon() => GetRewardsBasedOnPlacementType(ClaimRewardType.PUZZLE_FINISH);

    public static void ClaimAdRewardZuzozurRecent(ClaimCallback callback) =>
        ClaimAdRewardZuzozur(GetRewardsForZuzozur()?.Id ?? Guid.Empty, callback);

    public static void ClaimAdRewardYouWonRecent(int rewardSize, ClaimCallback callback) =>
        ClaimAdRewardYouWon(GetRewardsForYouWon()?.Id ?? Guid.Empty, rewardSize, callback);

    /// <summary>Keeps a claim that did not arrive, though the player has watched the video.</summary>
    public static void ScheduleClaimAdReward(ClaimRewardType type, int adRewardForPuzzleComplete)
    {
        // The server may have paid it all the same: it knows the claim by its id.
        var claim = new ScheduledClaimAdReward(type, adRewardForPuzzleComplete) { Id = Claims.IdOf(DeedOf(type)) };
        Database.Instance.Store.Together(() =>
        {
            Database.Instance.Save(claim);
            Claims.Settle(DeedOf(type));
        });
    }

    /// <summary>Sends the claims that had to wait, one after the other, up to the first that fails.</summary>
    public static void ClaimScheduledAdRewards()
    {
        if (ClaimingScheduledAdRewards)
            return;
        claimingScheduledAdRewards.Value = true;
        ClaimNext();
    }

    /// <summary>The answer to a player who is gone never comes.</summary>
    public static void ForgetWhatIsOnItsWay() => claimingScheduledAdRewards.Value = false;

    static void ClaimNext()
    {
        if (FirstScheduled() is not { } claim)
        {
            claimingScheduledAdRewards.Value = false;
            return;
        }
        Tell("try");
        var (action, form) = claim.Type switch
        {
            ClaimRewardType.ZUZOZUR => (ACTION_CLAIM_ZUZOZUR, Form()),
            ClaimRewardType.PUZZLE_FINISH => (ACTION_CLAIM_YOU_WON, SignedForm(claim.NumberOfCoins)),
            ClaimRewardType.DDR or ClaimRewardType.PREMIUM_CHEST => (ACTION_CLAIM_DDR, WithCountry(SignedForm())),
            ClaimRewardType.FREE_TOKENS => (ACTION_CLAIM_FREE_TOKENS, SignedForm()),
            _ => ("", null),
        };
        Claim(action, claim.Type, form, ForgettingDraw(claim.Type, (success, _, response) =>
            {
                Tell(success ? "success" : "fail");
                // Without an answer it goes on waiting.
                if (success || action.Length == 0 || response is { IsRefusal: true })
                    Database.Instance.Delete<ScheduledClaimAdReward>(claim.Id);
                if (success)
                    ClaimNext();
                else
                    claimingScheduledAdRewards.Value = false;
            }), claim.Id);

        void Tell(string outcome) =>
            AnalyticsService.FirebaseCustomEvent(
                "schdl_claim_ad_rwd_" + outcome,
                new Dictionary<string, string> { ["claim_type"] = claim.Type.ToString() }
            );
    }

    static ScheduledClaimAdReward? FirstScheduled()
    {
        using var session = new Session();
        return new ScheduledClaimAdRewardRepository(session).FindFirst();
    }

    static void Draw(string action, ClaimRewardType type, WebForm? form)
    {
        if (form is null)
            return;
        ForgetDraw(type);
        Fetch(action, form, response => Database.Instance.Save(new PreSorteio(ParseRecord(response, 0)!, type)), null);
    }
}
