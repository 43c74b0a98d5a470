/*
 * Checks friends, blocking, invitations and support letters against canned server answers. A saved
 * profile gives the player a name and a code before each test. The friend list is kept locally
 * between requests, so several checks count requests to tell a stored result from a fetched one.
 * Letters and links are not sent anywhere: the tests read the address that was built and look at
 * its escaping.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using System.Net;
using Quorvel.Pelliwick.Domain;

public sealed class FriendTests : ServiceTests
{
    readonly Guid ana = Guid.NewGuid(),
        ben = Guid.NewGuid(),
        eva = Guid.NewGuid();

    /// <summary>
    /// The name has a space, an accent and an ampersand on purpose, to try the escaping of links
    /// built from the profile.
    /// </summary>
    public FriendTests() =>
        Save(
            new MyProfile
            {
                Id = Guid.NewGuid(),
                Username = "Zoë & Co",
                Code = "ABC",
            }
        );

    static string Json(Guid id) => Samples.Profile(id);

    int Refresh(bool force)
    {
        List<PlayerProfile>? friends = null;
        PlayerProfileService.RefreshFriends(found => friends = found, force);
        Game.Player.PlayUntil(() => friends is not null);
        return friends!.Count;
    }

    [Fact]
    public void Friends_are_asked_for_now_and_then_and_known_in_between()
    {
        // This request fails, so it does not count as a refresh and the next unforced call asks
        // again.
        Assert.Equal(0, Refresh(force: false));
        Answers["Profile/Friends"] = $$"""[{"Friends":[{{Json(ana)}},{{Json(ben)}}]}]""";
        Assert.Equal(2, Refresh(force: false));
        Answers.Clear();
        // Unforced, the stored two are returned and the count stays at 2. Forced, a third request
        // goes out; it fails, and the two friends are kept.
        Assert.Equal((2, 2), (Refresh(force: false), Game.Server.Requests.Count));
        Assert.Equal((2, 3), (Refresh(force: true), Game.Server.Requests.Count));

        PlayerProfileService.EnqueueRecentMatch(eva);
        // Ben is already a friend and must be asked about once. The ids are the friends followed
        // by eva, the recent opponent.
        PlayerProfileService.EnqueueRecentMatch(ben);
        Answers["Profile/Friends/OnlineStatus"] =
            $$"""[{"Friends":[{"Id":"{{ben}}","Online":true},{"Id":"{{eva}}","Online":true}]}]""";
        Assert.True(Ask(static callback => PlayerProfileService.UpdatePlayersOnlineStatus(ok => callback(ok, null))));
        Assert.Equal($"ids[0]={ana}&ids[1]={ben}&ids[2]={eva}", Sent("Profile/Friends/OnlineStatus"));
        // Eva is online too, but playing against her does not put her in the friend list.
        Assert.Equal(
            [ben],
            PlayerProfileService.GetFriendProfiles().Where(static friend => friend.Online).Select(static friend => friend.Id)
        );

        Answers["Profile/RemoveFriend"] = $$"""[{"Unfollowed":{{Json(ben)}}}]""";
        Assert.True(Ask(callback => PlayerProfileService.RemoveFriend(ben, (ok, _) => callback(ok, null))));
        Assert.Equal((1, false), (PlayerProfileService.CountLocalFriends(), PlayerProfileService.IsPlayerFriend(ben)));
    }

    [Fact]
    public void Others_are_blocked_and_reported()
    {
        Answers["Profile/Block"] = $$"""[{"BlockList":["{{ana}}"]}]""";
        Assert.True(Ask(callback => PlayerProfileService.BlockUser(ana, (ok, _) => callback(ok, null))));
        // The block list is the one the server sent back, stored in the player's own profile.
        Assert.Equal([ana], PlayerProfileService.GetMyLocalProfile()!.BlockList);
        // The reason picks the path: OFFENSIVE_NAME goes to the one for user names.
        Answers["Profile/Report/UserName"] = "[]";
        Assert.True(Ask(callback => PlayerProfileService.ReportUser(ana, ReportReason.OFFENSIVE_NAME, ok => callback(ok, null))));
    }

    [Fact]
    public void An_invitation_makes_a_friend_of_who_sent_it()
    {
        string? link = null;
        PlayerProfileService.ShareAppInvite((_, _, made) => link = made);
        // The ampersand in the name must not add a fifth parameter.
        Assert.Equal(4, new Uri(link!).Query.Split('&').Length);

        // A link of another form is no invitation, so checking it sends nothing.
        DeepLinkService.Receive(new($"pelliwick://other?invite=CODE"));
        ShareService.CheckAppInvite(false);
        Assert.Empty(Game.Server.Requests);
        Answers["Share/AppInviteAccept"] = """[{"Active":true,"PlayersAccepted":0,"HasInvitedReward":true,"Url":""}]""";
        Answers["Profile/AddFriend"] = $"[{Json(ana)}]";
        DeepLinkService.Receive(new($"{Game.Server.Url}Share/FriendAppInvite?playerId={ana}"));
        ShareService.CheckAppInvite(false);
        // Adding the friend is the later of two requests, after the invitation itself is accepted.
        WaitFor("Profile/AddFriend");
        Assert.True(PlayerProfileService.IsPlayerFriend(ana));
        Assert.True(ShareService.GetAppInviteFromCache()!.HasInvitedReward);
        // The link was used up by the check before, so the count stays at those two.
        ShareService.CheckAppInvite(false);
        Assert.Equal(2, Game.Server.Requests.Count);
    }

    [Fact]
    public void A_letter_holds_the_whole_clue_and_what_helps_to_find_the_fault()
    {
        EmailService.SendWordReportEmail(new Cifra { Dica = "Salt & pepper? #1" }, 0, "typo", 3, 2, 1, "A");
        var letter = WebUtility.UrlDecode(Links.Last)!;
        // Counted before decoding, since afterwards the ampersand in the clue looks like a
        // separator.
        Assert.Equal(3, Links.Last!.Split('&').Length);
        Assert.Contains("- Salt & pepper? #1&facts=", letter);
        Assert.Contains($"PlayerID: {PlayerService.GetPlayer()!.Id}\n", letter);
        // The arguments 3, 2 and 1 are world, group and phase, in that order.
        Assert.Contains("Mundo: 3\nGrupo: 2\nFase: 1\nTrack: A\n---Do Not", letter);
        EmailService.SendErrorContactEmail("9007-03-0", hasInternet: false);
        // Of "9007-03-0" the part before the first dash remains, and n is added as there is no
        // internet.
        Assert.Contains("Error code: 9007n\n", WebUtility.UrlDecode(Links.Last));
    }
}
