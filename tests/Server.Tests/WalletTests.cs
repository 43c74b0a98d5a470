/*
 * Tests what changes a player's coins and stock: power-ups used with and without a connection,
 * rewards for achievements, and avatars. Each test logs in a new player, reads the wallet, sends
 * its requests and compares the outcome with that first reading, so it holds whatever a new player
 * starts with. Wallet and Refresh turn the one record of an answer into a PlayerRefresh, and local
 * functions wrap the request that a test repeats.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Text;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Service.Model;
using Achievement = Quorvel.Pelliwick.Domain.Achievement;
using PlayerRefresh = Quorvel.Pelliwick.Domain.PlayerRefresh;

public sealed class WalletTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Fact]
    public async Task Power_ups_are_taken_from_the_stock_first_and_then_paid_for()
    {
        var token = await server.LogIn();
        var before = await Wallet(token);
        // Taken from the server's own configuration, so the test survives a change of price. It
        // belongs to the power-up that Consume sends as number 2.
        var price = new PowerupsConfig(await server.Ask("Powerup/Config")).RevealWordConfig.Preco;
        // Uses up the stock first: with three in stock, three uses are free and the fourth costs
        // coins.
        for (var i = 0; i < before.Powerups[2]; i++)
            await Consume();
        Assert.Equal((0, before.Coins), ((await Wallet(token)).Powerups[2], (await Wallet(token)).Coins));
        Assert.Equal(before.Coins - price, (await Consume()).Coins);

        Task<PlayerRefresh> Consume() =>
            Refresh(
                "Powerup/Consume",
                ("token", token),
                ("puzzle", Guid.NewGuid()),
                ("powerup", 2),
                ("lang", RunningServer.English)
            );
    }

    [Fact]
    public async Task Uses_without_a_connection_are_booked_together_and_never_below_nothing()
    {
        var token = await server.LogIn();
        var before = await Wallet(token);
        // Three dollar signs make only triple braces a hole, so the single and double braces of
        // the JSON stay text.
        var answer = await Send(
            $$$"""{"token":"{{{token}}}","powerupsConsumidos":{"{{{Guid.NewGuid()}}}":{"1":2,"4":1},"{{{Guid.NewGuid()}}}":{"1":1}},"lang":"{{{RunningServer.English}}}"}"""
        );
        var after = new PlayerRefresh(answer.Records!.Single().AsObject());
        // Power-up 1 is used twice in one puzzle and once in the other, which makes 3, and
        // power-up 4 once. The stock covers all of it, so the coins stay as they were.
        Assert.Equal(
            (before.Powerups[1] - 3, before.Powerups[4] - 1, before.Coins),
            (after.Powerups[1], after.Powerups[4], after.Coins)
        );

        // 900 uses are more than stock and coins can pay for; the answer is still a yes, and the
        // coins stop at 0. The spaces between the last braces are needed, because two in a row
        // would not be plain text in this kind of string.
        Assert.True((await Send($$"""{"token":"{{token}}","powerupsConsumidos":{"x":{"2":900} } }""")).Ok);
        Assert.Equal(0, (await Wallet(token)).Coins);
        // A negative count, an unknown power-up, a number in place of a puzzle's uses, and a list
        // in place of the whole.
        foreach (var wrong in new[] { """{"x":{"2":-5}}""", """{"x":{"7":1}}""", """{"x":3}""", "[1]" })
            Assert.Equal(
                ResponseStatus.InputError,
                (await Send($$"""{"token":"{{token}}","powerupsConsumidos":{{wrong}}}""")).Status
            );
        // Had the count of -5 been booked as a gain, coins could show up here.
        Assert.Equal(0, (await Wallet(token)).Coins);

        Task<Response> Send(string json) =>
            server.Post("Powerup/ConsumeOffline", new StringContent(json, Encoding.UTF8, "application/json"));
    }

    [Fact]
    public async Task An_achievement_pays_once_however_often_it_is_claimed()
    {
        var token = await server.LogIn();
        var coins = (await Wallet(token)).Coins;
        // The puzzle achievement is named twice in one request; the progress of 1 checked below
        // shows that it counts once.
        var tracked = (
            await server.Post(
                "Achievement/Track",
                ("token", token),
                ("identificadores[0]", "achievement.puzzle"),
                ("identificadores[1]", "achievement.world.[1]"),
                ("identificadores[2]", "achievement.puzzle")
            )
        ).Records!.ConvertAll(record => new Achievement(record.AsObject()));
        var earned = Assert.Single(tracked, achievement => achievement.Claimable);
        Assert.All(tracked.Where(achievement => achievement.Identificador!.StartsWith("achievement.puzzle")), achievement =>
            Assert.Equal(1, achievement.Progresso)
        );
        Assert.True(earned is { Identificador: "achievement.puzzle.[1]", ShowNotification: true, Claimed: false });

        // Eight claims race for one reward. All are answered with a yes, but the coins may rise
        // only once, and whichever claim came first, each answer read must already show the
        // reward.
        var claims = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Claim(earned.Id)));
        Assert.All(claims, claim => Assert.True(claim.Ok));
        var paid = claims[0].Records!.Single().AsObject();
        Assert.Equal(coins + earned.CoinsReward, new PlayerRefresh(paid["Player"].AsObject()).Coins);
        Assert.Contains(paid["Achievements"].AsRecords(record => new Achievement(record)), achievement =>
            achievement is { Claimed: true, Claimable: true, ShowNotification: false }
        );
        // Only one of the tracked achievements can be claimed, and the last in the list is
        // expected not to be it; its refusal must leave the coins alone.
        Assert.False((await Claim(tracked[^1].Id)).Ok);
        Assert.Equal(coins + earned.CoinsReward, (await Wallet(token)).Coins);

        Task<Response> Claim(Guid id) => server.Post("Achievement/ClaimReward", ("token", token), ("achievement", id));
    }

    [Fact]
    public async Task An_avatar_is_bought_once_and_only_with_enough_coins()
    {
        var token = await server.LogIn();
        var shop = await server.Ask("Avatar/Config", ("token", token));
        var price = new AvatarConfig(shop["Config"].AsObject()).AvatarCost;
        var avatars = shop["Avatars"].AsRecords(avatar => new Avatar(avatar));
        var forCoins = avatars.First(avatar => avatar.UnlockMethodEnum == AvatarUnlockMethod.TOKENS).Id;
        var coins = (await Wallet(token)).Coins;

        // The second purchase gives the same answer as the first, with the price taken off only
        // once.
        for (var i = 0; i < 2; i++)
            Assert.Equal((forCoins, coins - price), await Buy(forCoins));
        // An avatar that is earned by progress cannot be bought. The request still gets a yes, and
        // the empty id and unchanged coins tell of the refusal.
        Assert.Equal(
            (Guid.Empty, coins - price),
            await Buy(avatars.First(avatar => avatar.UnlockMethodEnum == AvatarUnlockMethod.PROGRESS).Id)
        );
        Assert.Equal([forCoins], new MyProfile(await server.Ask("Profile/Me", ("token", token))).PurchasedAvatars);

        async Task<(Guid, int)> Buy(Guid avatar)
        {
            var answer = await server.Ask("Avatar/Buy", ("token", token), ("avatarId", avatar));
            return (
                answer["AvatarPurchase"].AsObject()["AvatarId"].AsGuid(),
                new PlayerRefresh(answer["PlayerRefresh"].AsObject()).Coins
            );
        }
    }

    /// <summary>
    /// Asks the server at each call, so the result is the state after the requests before it.
    /// </summary>
    Task<PlayerRefresh> Wallet(Guid token) => Refresh("Player/AppAberto", ("token", token));

    /// <summary>
    /// Ask has already failed the test if the answer was a no or had other than one record.
    /// </summary>
    async Task<PlayerRefresh> Refresh(string route, params (string, object)[] fields) => new(await server.Ask(route, fields));
}
