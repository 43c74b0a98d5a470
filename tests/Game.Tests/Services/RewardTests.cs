/*
 * Checks how rewards are claimed: daily, after a video, from a queue filled without a connection,
 * and by code. Claimed builds the server's answer from a wallet and the chest contents, and Claim
 * turns a callback into a plain result by playing the game until it has come. The server's wallet
 * is taken as it stands, while the contents are used for the returned list, the events and the
 * library's Revu. Tests first run a claim with no answer prepared to see the refusal, then set
 * Answers and repeat it.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.BookLibrary;

public sealed class RewardTests : ServiceTests
{
    const string Coins = """{"Item":1,"Count":20}""",
        Letter = """{"Item":2,"Count":1}""";

    static string Claimed(params string[] rewards) =>
        $$"""[{"PlayerRefresh":{{Wallet}},"ChestContents":[{{string.Join(',', rewards)}}]}]""";

    /// <summary>
    /// Gives the sum of all counts, whatever the items are, or null when the claim failed. It also
    /// holds callers to one rule: rewards are there exactly when the claim succeeded.
    /// </summary>
    int? Claim(Action<RewardService.ClaimCallback> claim)
    {
        (bool Success, List<ConsumableReward>? Rewards)? answer = null;
        claim((success, rewards, _) => answer = (success, rewards));
        Game.Player.PlayUntil(() => answer is not null);
        Assert.Equal(answer!.Value.Success, answer.Value.Rewards is not null);
        return answer.Value.Rewards?.Sum(static reward => reward.Count);
    }

    /// <summary>
    /// The daily callback has no success flag, so the presence of rewards stands in for it.
    /// </summary>
    int? ClaimDaily() =>
        Claim(static callback =>
            RewardService.ClaimDailyReward((rewards, response) => callback(rewards is not null, rewards, response))
        );

    [Fact]
    public void The_wallet_is_what_the_server_says_and_only_the_first_revu_are_added_to_it()
    {
        Assert.Null(ClaimDaily());
        Assert.Equal(20, PlayerService.GetPlayer()!.Coins);

        Save(new PlayerBookLibrary(0, 1, [], 70, 0));
        Answers["Reward/Claim/Daily"] = Claimed(Coins, Letter, """{"Item":6,"Count":5}""", """{"Item":6,"Count":7}""");
        // 20 + 1 + 5 + 7: the returned list keeps both Revu entries, though only one is credited.
        Assert.Equal(33, ClaimDaily());
        // Revu goes from 70 to 75, so the first entry of 5 counts and the 7 does not. The 40 coins
        // would also result from adding 20 to 20, so they alone do not prove that Wallet was taken
        // over; the 2 letters are Wallet's number too.
        Assert.Equal(
            (40, 2, 75),
            (
                PlayerService.GetPlayer()!.Coins,
                PlayerService.GetPlayer()!.Powerups[1],
                new LibraryService().GetPlayerBookLibrary()!.Revu
            )
        );
        Assert.Contains("batches received_reward number_coins=20 number_reveal_letter=1 reward_type=daily", Events);

        // A successful answer without chest contents still counts as a failed claim.
        Answers["Reward/Claim/Daily"] = """[{"PlayerRefresh":{}}]""";
        Assert.Null(ClaimDaily());
    }

    [Fact]
    public void What_a_video_promised_is_claimed_once()
    {
        var draw = Guid.NewGuid();
        Answers["Reward/PreSorteioPlacement/Zuzozur"] = $$"""[{"DrawId":"{{draw}}","ChestContents":[{{Coins}},{{Letter}}]}]""";
        // The draw is fetched ahead and gives no callback, so the test polls until the rewards are
        // there.
        RewardService.PreSortearRewardsZuzozur();
        Game.Player.PlayUntil(static () => RewardService.GetRewardsForZuzozur() is not null);
        Assert.Equal(21, RewardService.GetRewardsForZuzozur()!.AmountOfRewards());

        // The claim is refused, yet the draw is used up: its id was sent with this request and is
        // forgotten afterwards. The next claim therefore goes out without a drawId and gets what
        // the server answers, here 20 instead of the promised 21.
        Assert.Null(Claim(RewardService.ClaimAdRewardZuzozurRecent));
        Assert.Contains($"&drawId={draw}", Sent("Reward/Claim/Zuzozur"));
        Assert.Null(RewardService.GetRewardsForZuzozur());
        Answers["Reward/Claim/Zuzozur"] = Claimed(Coins);
        Assert.Equal(20, Claim(RewardService.ClaimAdRewardZuzozurRecent));
        Assert.DoesNotContain("drawId", Sent("Reward/Claim/Zuzozur"));
    }

    [Fact]
    public void Claims_without_a_connection_are_sent_later_up_to_the_first_that_fails()
    {
        foreach (
            var type in (ClaimRewardType[])
                [ClaimRewardType.PUZZLE_FINISH, ClaimRewardType.PREMIUM_CHEST, ClaimRewardType.FREE_TOKENS]
        )
            RewardService.ScheduleClaimAdReward(type, 25);
        foreach (var route in (string[])["You_Won", "DDR", "Free_Tokens"])
            Answers["Reward/Claim/" + route] = Claimed(Coins);
        Replay();
        Assert.Empty(Stored<ScheduledClaimAdReward>());
        // Replay starts the run twice, so three successes for three claims show that the second
        // start does not send them again.
        Assert.Equal(
            3,
            Events.Count(static told => told.StartsWith("firebase schdl_claim_ad_rwd_success", StringComparison.Ordinal))
        );
        // Only the beginning is compared, because the value of hsh is not part of what this test
        // settles.
        Assert.StartsWith("coins=25&hsh=", Sent("Reward/Claim/You_Won"));

        // This route has no answer, so both claims would be refused. One is left in the store,
        // which shows that the run stops at the first failure instead of going through the rest.
        RewardService.ScheduleClaimAdReward(ClaimRewardType.ZUZOZUR, 0);
        RewardService.ScheduleClaimAdReward(ClaimRewardType.ZUZOZUR, 0);
        Replay();
        Assert.Single(Stored<ScheduledClaimAdReward>());

        void Replay()
        {
            // The second call comes while the first run may still be busy. The flag turns false
            // when the run is over, and only then can the store and the events be checked.
            RewardService.ClaimScheduledAdRewards();
            RewardService.ClaimScheduledAdRewards();
            Game.Player.PlayUntil(static () => !RewardService.ClaimingScheduledAdRewards);
        }
    }

    [Fact]
    public void A_refused_code_tells_why_and_one_for_books_brings_them_all()
    {
        Assert.Equal((false, RewardService.RedeemResultType.UNKNOWN, null), Redeem());
        Answers["Reward/Claim/RedeemCode"] =
            $$"""[{"PlayerRefresh":{{Wallet}},"Reward":{"ChestContents":[],"BookReward":null,"ResultType":4} }]""";
        // The first value tells that the server answered, not that the code was good; the reason
        // is in the result type. The wallet from such an answer is still taken over.
        Assert.Equal((true, RewardService.RedeemResultType.FAILURE_CODE_INVALID, null), Redeem());
        Assert.Equal(40, PlayerService.GetPlayer()!.Coins);

        var theme = Guid.NewGuid();
        // The blank between the closing braces is needed: in a string with two dollar signs, two
        // braces in a row would be read as the end of an inserted value.
        string Book(Guid id) =>
            $$"""
                {"Book":{"Id":"{{id}}","Name":{"pt":"Livro"},"PrivateName":"book","Rarity":1,"BookThemeId":"{{theme}}","Spine":103},"Theme":{"Id":"{{theme}}","Name":{"pt":"Mar"},"PrivateName":"sea"} }
                """;
        var (first, second) = (Guid.NewGuid(), Guid.NewGuid());
        var books = $"{Book(first)},{Book(second)}";
        Answers["Reward/Claim/RedeemCode"] = $$"""
            [{"PlayerRefresh":{{Wallet}},"Reward":{"ChestContents":[{{Coins}}],"ResultType":1,"BookReward":{"RewardedBooks":[{{books}}],
              "PlayerBookLibrary":{"Xp":20,"Level":1,"Revu":70,"PuzzlesJogadosTotal":0,"PlayerBookThemes":[]} } } }]
            """;
        // The callback hands over just the first book, but both must have reached the library,
        // which the next line checks.
        Assert.Equal((true, RewardService.RedeemResultType.SUCCESS_REWARDED, first), Redeem());
        Assert.Equal(2, new LibraryService().GetBooks([first, second]).Count);

        (bool, RewardService.RedeemResultType, Guid?) Redeem()
        {
            (bool, RewardService.RedeemResultType, Guid?)? answer = null;
            RewardService.RedeemCode("ABCDEFG", (success, result, _, book, _) => answer = (success, result, book?.Id));
            Game.Player.PlayUntil(() => answer is not null);
            return answer!.Value;
        }
    }
}
