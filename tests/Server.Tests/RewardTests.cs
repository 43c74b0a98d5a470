/*
 * Claims rewards in each way the game offers, from daily chests and videos to map chests and
 * codes, and checks them against the player's wallet. Most claims go through PaysOnce, which reads
 * the wallet, sends eight equal claims at once, compares their answers and reads the wallet again.
 * For this, Contents lists a wallet by reward number: coins under 1, and each powerup under its
 * key plus one.
 */
namespace Quorvel.Pelliwick.Tests;

using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Qson;
using Quorvel.Qson.Interface;
using ConsumableReward = Quorvel.Pelliwick.Domain.ConsumableReward;
using PlayerRefresh = Quorvel.Pelliwick.Domain.PlayerRefresh;

public sealed class RewardTests(RunningServer server) : IClassFixture<RunningServer>
{
    /// <summary>What is in the wallet, by the number of the reward.</summary>
    static Dictionary<int, int> Contents(PlayerRefresh wallet) =>
        wallet.Powerups.ToDictionary(stock => stock.Key + 1, stock => stock.Value).Append(new(1, wallet.Coins)).ToDictionary();

    async Task<PlayerRefresh> Wallet(Guid token) => new(await server.Ask("Player/AppAberto", ("token", token)));

    Task<Response> Claim(string route, Guid token, params (string, object)[] fields) => server.Claim(route, token, fields);

    /// <summary>
    /// Fails unless the answer holds exactly one record, whose ChestContents are the rewards.
    /// </summary>
    static List<ConsumableReward> Won(Response answer) =>
        answer.Records!.Single().AsObject()["ChestContents"].AsRecords(static reward => new ConsumableReward(reward));

    /// <summary>Eight claims at once; whoever is answered is told of the same rewards, and they are paid once.</summary>
    async Task<List<ConsumableReward>> PaysOnce(string route, Guid token, params (string, object)[] fields)
    {
        var before = Contents(await Wallet(token));
        // The eight requests share this claim and must count as one; each call of PaysOnce makes a
        // new one.
        var claim = ("claim", Guid.NewGuid());
        var answers = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Claim(route, token, [claim, .. fields])));
        Assert.All(answers, static answer => Assert.True(answer.Ok, answer.Message));
        var won = Won(answers[0]);
        Assert.NotEmpty(won);
        // The rewards must agree in kind, number and order, compared as tuples because those are
        // equal by value.
        Assert.All(answers, answer => Assert.Equal(won.Select(Of), Won(answer).Select(Of)));
        // The rewards are added to the old contents, giving what the wallet should hold; a kind
        // that the wallet does not list throws here.
        foreach (var reward in won)
            before[(int)reward.Item] += reward.Count;
        // The whole wallet is compared, so a reward that is paid but not announced fails too.
        // Sorting removes differences that come only from the order of the entries.
        Assert.Equal(before.OrderBy(static stock => stock.Key), Contents(await Wallet(token)).OrderBy(static stock => stock.Key));
        return won;

        static (RewardType, int) Of(ConsumableReward reward) => (reward.Item, reward.Count);
    }

    [Fact]
    public async Task The_daily_chests_open_once_a_day()
    {
        var token = await server.LogIn();
        // Zero means that the daily chest can be opened at once.
        Assert.Equal(0, (await Wallet(token)).NextReward);
        Assert.False((await Claim("Claim/DDR", token)).Ok);
        Assert.False(
            (await server.Post("Reward/Claim/Daily", ("token", token), ("hsh", "0"), ("lang", RunningServer.English))).Ok
        );

        var first = await PaysOnce("Claim/Daily", token);
        // The coins in the chest must be the amount that the wallet announces as the daily reward.
        Assert.Equal((await Wallet(token)).DailyRewardAmount, first.Find(static reward => reward.Item == RewardType.COIN)!.Count);
        // Opening the chest sets the wait to exactly 43,200 seconds.
        Assert.Equal(12 * 60 * 60, (await Wallet(token)).NextReward);
        var royal = await PaysOnce("Claim/Premium_Chest", token);
        // Coins and powerups are counted alike here; only the total of the premium chest has to be
        // higher.
        Assert.True(royal.Sum(static reward => reward.Count) > first.Sum(static reward => reward.Count));
        Assert.False((await Claim("Claim/DDR", token)).Ok);
    }

    [Fact]
    public async Task A_video_brings_what_was_promised()
    {
        var token = await server.LogIn();
        // The amounts run from none to a million, as the game sends them along with its request.
        foreach (var (offer, coins) in ((string, int)[])[("Zuzozur", 0), ("You_Won", 7), ("You_Won", 1_000_000)])
        {
            var draw = new PreSorteio(
                (await Claim("PreSorteioPlacement/" + offer, token, ("coins", coins))).Records!.Single().AsObject(),
                ClaimRewardType.UNKNOWN
            );
            // However many coins the request names, the draw stays between 1 and 10 rewards.
            Assert.InRange(draw.AmountOfRewards(), 1, 10);
            // The id of the draw ties the claim to what was shown before, so the number paid must
            // equal the number promised.
            var won = await PaysOnce("Claim/" + offer, token, ("coins", coins), ("drawId", draw.Id));
            Assert.Equal(draw.AmountOfRewards(), won.Sum(static reward => reward.Count));
        }
        // A draw id that the server never gave out is refused.
        Assert.False((await Claim("Claim/Zuzozur", token, ("drawId", Guid.NewGuid()))).Ok);

        var before = (await Wallet(token)).Coins;
        var paid = 0;
        // Claims until the first refusal; each answer must hold a single reward, and together they
        // must come to 25 coins.
        while (await Claim("Claim/Free_Tokens", token) is { Ok: true } answer)
            paid += Won(answer).Single().Count;
        Assert.Equal((25, before + 25), (paid, (await Wallet(token)).Coins));
    }

    [Fact]
    public async Task A_chest_on_the_map_opens_to_whoever_is_past_it()
    {
        var token = await server.LogIn();
        // A new player has not got as far as this chest.
        Assert.False((await Claim("Claim/Map_Chest", token, ("indiceGrupo", 2))).Ok);
        await server.Ask("Player/SalvarProgresso", server.Progress(token, world: 1, group: 7));
        // Group 8 lies ahead of the player; 1 and 3 lie behind but are refused as well, so being
        // past a group is not enough. Groups 2 and 5 open below.
        foreach (var closed in (int[])[1, 3, 8])
            Assert.False((await Claim("Claim/Map_Chest", token, ("indiceGrupo", closed))).Ok);
        await PaysOnce("Claim/Map_Chest", token, ("indiceGrupo", 2));
        await PaysOnce("Claim/Map_Chest", token, ("indiceGrupo", 5));
        Assert.Equal(
            5,
            (await server.Ask("MapChest/Update", ("token", token), ("lang", RunningServer.English)))["LastOpenedGroupIndex"]
                .AsInt()
        );
    }

    [Fact]
    public async Task A_code_is_redeemed_once_and_says_why_not()
    {
        var token = await server.LogIn();
        var before = await Wallet(token);
        // The order matters, as a result depends on what was redeemed before: READING gives 2 and
        // then 3, ZUBOZUB gives 1 and, at the end, 6.
        foreach (
            var (code, result) in ((string, int)[])
                [("ZUBOZUB", 1), ("NOTHING", 4), ("OPENING", 5), ("READING", 2), ("READING", 3), ("ZUBOZUB", 6)]
        )
            Assert.Equal(result, await Redeem(code));
        var after = await Wallet(token);
        // After all six attempts the gain is 10 coins and two of powerup 1, so repeated codes add
        // nothing more.
        Assert.Equal((before.Coins + 10, before.Powerups[1] + 2), (after.Coins, after.Powerups[1]));

        async Task<int> Redeem(string code)
        {
            var gift = Qson.ParseThenFromQson<RedeemCode>(
                JsonText.Write(await server.Ask("Reward/Claim/RedeemCode", ("token", token), ("code", code)))
            )!.Reward!;
            // Result 2 must come with exactly one book that has both its book and its theme, and
            // no other result may; a missing BookReward counts as no match.
            Assert.Equal(gift.ResultType == 2, gift.BookReward?.RewardedBooks is [{ Book: not null, Theme: not null }]);
            return gift.ResultType;
        }
    }
}
