/*
 * Drives the reward-collecting modal on the map through its manager: two lots shown in turn, a
 * daily chest whose claim first fails and then succeeds, a player without a chest, and two claims
 * at once. Callbacks append to `told`, so the tests can check their number as well as their order.
 * Replies are put into `Answers` by route before the step that needs them, and time passes only as
 * `Player` plays it.
 */
namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Domain;

public sealed class CollectTests : ScreenTests
{
    const string Coins = """{"Item":1,"Count":20}""",
        Letter = """{"Item":2,"Count":1}""";

    readonly List<string> told = [];

    public CollectTests()
    {
        Stage<MapSceneData>("Map");
        Open("Map");
    }

    static CollectModalManager Rewards => CollectModalManager.Instance;

    static string Tray(RewardType kind) => Rewards.CollectModal!.CollectTray.GetRewardController(kind).Counter.Text;

    [Fact]
    public void Rewards_are_collected_one_lot_after_the_other()
    {
        // The first lot is still open when the second is requested, so the second waits its turn;
        // its callback comes last in `told`.
        Rewards.ShowWithRewards(
            ClaimType.REWARDED_AD,
            [new(RewardType.COIN, 5), new(RewardType.POWERUP_REVEAL_LETTER, 1)],
            () => told.Add("collected"),
            onDismiss: () => told.Add("closed")
        );
        Rewards.ShowWithRewards(ClaimType.REDEEM_CODE, [new(RewardType.COIN, 3)], () => told.Add("second"));
        Player.Play(0.5);
        GameManager.Instance.Back();
        Player.Play(1);
        Assert.Empty(told);
        // What is still to fly in is not counted yet.
        Assert.Equal("15", Tray(RewardType.COIN));
        // The second back press lets the 5 coins in flight land: 15 + 5 = 20.
        GameManager.Instance.Back();
        Player.Play(1);
        Assert.Equal("20", Tray(RewardType.COIN));
        Player.PlayUntil(() => told.Count == 2);
        Player.Play(1.5);
        Player.Tap("Collect/Collect");
        Assert.Equal(["collected", "closed", "second"], told);
        Player.PlayUntil(static () => Rewards.CollectModal is null);
    }

    [Fact]
    public void The_daily_chest_waits_for_the_server_and_counts_what_it_holds()
    {
        Rewards.ShowDailyReward();
        // With the stored player unchanged the call opens no modal; once a `DailyRewardAmount` of
        // 5 is saved, the same call does.
        Assert.Null(Rewards.CollectModal);
        var player = PlayerService.GetPlayer()!;
        player.DailyRewardAmount = 5;
        Save(player);
        Rewards.ShowDailyReward();
        Player.Play(1.2);
        GameManager.Instance.Back();
        Player.PlayUntil(static () => AlertModalManager.Instance.HasOpenedModals());
        Assert.Contains(Events, static ev => ev.Contains("error_code=7018"));

        // Until now no reply was set for this route, which is why opening the chest ended in the
        // alert with code 7018. The alert's button then repeats the claim.
        Answers["Reward/Claim/Daily"] = $$"""[{"PlayerRefresh":{{Wallet}},"ChestContents":[{{Coins}},{{Letter}}]}]""";
        Player.Play(0.5);
        Player.Tap("Button1");
        Player.PlayUntil(static () => Rewards.CollectModal!.BtnCollect.BlocksRaycasts);
        // The chest counts as collected as soon as the reply is in, while the tray still shows 20;
        // the chest's 20 coins follow below and make it 40.
        Assert.Equal(("20", 1), (Tray(RewardType.COIN), PlayerService.GetAmountOfDailyRewardsCollected()));
        GameManager.Instance.Back();
        Player.Play(1.2);
        Assert.Equal("40", Tray(RewardType.COIN));
        Player.PlayUntil(static () => Rewards.CollectModal is null);
    }

    [Fact]
    public void Who_has_no_chest_goes_on()
    {
        RewardService.SetUserSawDailyPreviously();
        SceneController.Current!.ShowCollectModal(() => told.Add("on"));
        Player.PlayUntil(() => told.Count == 1);
        Assert.Null(Rewards.CollectModal);
    }

    [Fact]
    public void A_second_claim_waits_for_no_first_one_and_what_is_not_due_is_not_claimed()
    {
        Answers["Share/AppInviteRefresh"] = """[{"Active":true,"PlayersAccepted":0,"HasInvitedReward":false,"Url":""}]""";
        for (var i = 0; i < 2; i++)
            Rewards.ClaimAndShowWithClaimErrorCallback(ClaimType.APP_INVITE, (shown, _, error) => told.Add($"{shown} {error}"));
        Player.PlayUntil(() => told.Count == 2);
        // The refused second call reports first, because the first is still waiting for the
        // refresh. That refresh shows no accepted invitation, so the first ends without sending a
        // claim.
        Assert.Equal(["False MODAL_ALREADY_OPEN", "False NOT_NECESSARY"], told);
        Assert.False(Rewards.ClaimingReward);
        Assert.DoesNotContain(Game.Server.Requests, static request => request.Path == "/Share/AppInviteClaim");
    }
}
