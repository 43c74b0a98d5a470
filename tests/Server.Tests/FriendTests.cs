/*
 * Plays several players against one running server to check friendship, invitations and the
 * invitation page. Each player is a token from LogIn, and the small helpers turn the server's
 * records into profiles, friend lists and online flags. The steps within a test build on each
 * other, as later checks expect the friendships, blocks and payments made before. The server is
 * shared by the tests of the class, so they log in new players instead of relying on an empty one.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Net;
using Quorvel.Service.Model;

public sealed class FriendTests(RunningServer server) : IClassFixture<RunningServer>
{
    async Task<MyProfile> Me(Guid token) => new(await server.Ask("Profile/Me", ("token", token)));

    async Task<List<PlayerProfile>> Friends(Guid token, params (string, object)[] fields) =>
        (await server.Ask("Profile/Friends", [("token", token), .. fields]))["Friends"]
            .AsRecords(static friend => new PlayerProfile(friend));

    /// <summary>
    /// The ids go out as numbered fields, ids[0], ids[1] and so on, and the flags come back as a
    /// list.
    /// </summary>
    async Task<List<bool>> Online(Guid token, params Guid[] ids) =>
        (
            await server.Ask(
                "Profile/Friends/OnlineStatus",
                [("token", token), .. ids.Select(static (id, place) => ($"ids[{place}]", (object)id))]
            )
        )["Friends"]
            .AsRecords(static status => status["Online"].AsBoolean());

    [Fact]
    public async Task Players_find_each_other_by_code_and_see_who_is_there()
    {
        var (ana, ben) = (await server.LogIn(), await server.LogIn());
        var (anasProfile, bensProfile) = (await Me(ana), await Me(ben));
        // Codes are found in lower case, too.
        var found = new PlayerProfile(
            await server.Ask("Profile/Get", ("token", ana), ("code", bensProfile.Code!.ToLowerInvariant()))
        );
        Assert.Equal((bensProfile.Id, bensProfile.Username), (found.Id, found.Username));
        Assert.False((await server.Post("Profile/Get", ("token", ana), ("code", "NOBODY"))).Ok);

        await server.Ask("Profile/AddFriend", ("token", ana), ("friendId", found.Id), ("mutual", "True"));
        // With mutual set, Ben has Ana as a friend without doing anything himself.
        Assert.Equal(anasProfile.Id, Assert.Single(await Friends(ben)).Id);
        Assert.Equal([false], await Online(ana, found.Id));
        // Logging in does not count as being there; only this ping makes Ben appear online.
        await server.Post("Profile/Ping", ("token", ben));
        Assert.Equal([true], await Online(ana, found.Id));
        await server.Ask("Profile/Edit", ("token", ben), ("ShowOnlineStatus", "False"));
        Assert.Equal([false], await Online(ana, found.Id));
        // Nobody can befriend themselves.
        Assert.Equal(
            ResponseStatus.InputError,
            (await server.Post("Profile/AddFriend", ("token", ana), ("friendId", anasProfile.Id), ("mutual", "False"))).Status
        );

        // Ben's block also takes him off Ana's list, and she cannot add him again while it stands.
        await server.Ask("Profile/Block", ("token", ben), ("player", anasProfile.Id));
        Assert.Empty(await Friends(ana));
        Assert.Equal([anasProfile.Id], (await Me(ben)).BlockList);
        Assert.False((await server.Post("Profile/AddFriend", ("token", ana), ("friendId", found.Id), ("mutual", "True"))).Ok);
        Assert.Empty((await server.Ask("Profile/Unblock", ("token", ben), ("player", anasProfile.Id)))["BlockList"].AsGuids());
    }

    [Fact]
    public async Task An_invitation_is_paid_to_both_once()
    {
        var (host, guest) = (await server.LogIn(), await server.LogIn());
        // An invitation is known by the plain id of the player who sent it.
        var (code, own) = ($"{(await Me(host)).Id}", $"{(await Me(guest)).Id}");
        // Inviting oneself brings no reward, and it does not use up the device for the real
        // invitation that follows.
        Assert.False((await Accept(guest, own, "laptop")).HasInvitedReward);
        Assert.True((await Accept(guest, code, "laptop")).HasInvitedReward);
        // Accepting again gives the same answer; that it counts once shows in PlayersAccepted
        // below.
        Assert.True((await Accept(guest, code, "laptop")).HasInvitedReward);

        // Another account on the same device is no new friend.
        Assert.False((await Accept(await server.LogIn(), code, "laptop")).HasInvitedReward);
        Assert.Equal(1, new PlayerAppInvite(await server.Ask("Share/AppInviteRefresh", ("token", host))).PlayersAccepted);
        foreach (var (route, player) in ((string, Guid)[])[("AppInviteClaim", host), ("AppInviteClaimInvited", guest)])
        {
            // The coins are read before the claim, so that the sum paid can be checked against the
            // new balance. The second claim must fail.
            var before = new PlayerRefresh(await server.Ask("Player/AppAberto", ("token", player))).Coins;
            var paid = await server.Ask("Share/" + route, ("token", player));
            Assert.Equal(before + paid["Coins"].AsInt(), new PlayerRefresh(paid["Player"].AsObject()).Coins);
            Assert.False((await server.Post("Share/" + route, ("token", player))).Ok);
        }
        Assert.Equal(
            ResponseStatus.InputError,
            (
                await server.Post("Share/AppInviteAccept", ("token", guest), ("invite", code), ("hardwareid", "x"), ("hash", "0"))
            ).Status
        );
        // Accepting has also made the two friends.
        Assert.Contains(await Friends(host), friend => $"{friend.Id}" == own);
        Assert.False((await Try(await server.LogIn(), $"{Guid.NewGuid()}", "phone")).Ok);

        async Task<PlayerAppInvite> Accept(Guid token, string inviter, string device) =>
            new(Assert.Single((await Try(token, inviter, device)).Records!).AsObject(""));

        Task<Service.Model.Response> Try(Guid token, string inviter, string device)
        {
            // The hash covers token, inviter and device, with words from the server's secret in
            // between, so it must be rebuilt for each request and in just this order.
            var hash = MD5Helper.CalculateMD5Hash(
                $"{token}{server.Secret.Word("invite.1", 7)}{inviter}{server.Secret.Word("invite.2", 7)}{device}{server.Secret.Word("invite.3", 1)}"
            );
            return server.Post(
                "Share/AppInviteAccept",
                ("token", token),
                ("inviterPlayerId", inviter),
                ("hardwareid", device),
                ("hash", hash)
            );
        }
    }

    /// <summary>
    /// The reader's browser decides over the link. In the second case xx is unknown and en with 0.8
    /// beats fr-CA with 0.5; without a header or a known language the link's German remains.
    /// </summary>
    [Theory]
    [InlineData("de", null, "Du bist zu Pelliwick eingeladen")]
    [InlineData("de", "xx, fr-CA;q=0.5, en;q=0.8", "You are invited to Pelliwick")]
    [InlineData("de", "xx", "Du bist zu Pelliwick eingeladen")]
    public async Task A_link_opened_in_a_browser_tells_who_invites_and_how_to_get_there(string link, string? reader, string title)
    {
        var host = await server.LogIn();
        await server.Ask("Profile/Edit", ("token", host), ("Username", "<b>Zoë"));
        var id = (await Me(host)).Id;
        var page = await Page(id);
        Assert.Contains(title, page);
        // The name comes from the host's profile and must appear escaped, so that its tag stays
        // text.
        Assert.Contains(WebUtility.HtmlEncode("<b>Zoë"), page);
        Assert.Contains($"./play --open \"{server.Address}Share/FriendAppInvite?playerId={id}\"", page);
        // For an unknown player the page still opens but offers no command to join.
        Assert.DoesNotContain("--open", await Page(Guid.NewGuid()));

        async Task<string> Page(Guid player)
        {
            using var browser = new HttpClient();
            if (reader is not null)
                browser.DefaultRequestHeaders.Add("Accept-Language", reader);
            return await browser.GetStringAsync(
                $"{server.Address}Share/FriendAppInvite?lang={link}&playerId={player}&playerName=%3Ci%3E"
            );
        }
    }
}
