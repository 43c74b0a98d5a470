/*
 * Logs players in to a running server and checks which account each login leads to, be it by
 * token, device, recovery or social network, and how accounts are erased and edited. The tests
 * share one RunningServer, so each begins with new players. xUnit runs the tests of a class one
 * after another, so the restart in one of them disturbs no other. Ask gives the record of an
 * answer, while Post gives its status where a refusal is expected.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Text;
using Quorvel.Service.Model;

public sealed class AccountTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Fact]
    public async Task A_player_is_found_again_by_token_or_device()
    {
        var device = Guid.NewGuid();
        var player = new Player(await server.Ask("Player/login", ("deviceId", device)));
        // The device is new here, so only the token can lead back to the account.
        var again = new Player(await server.Ask("Player/login", ("deviceId", Guid.NewGuid()), ("tokenAtual", player.Token)));
        var reinstalled = new Player(await server.Ask("Player/login", ("deviceId", device)));
        var other = new Player(await server.Ask("Player/login", ("deviceId", Guid.NewGuid())));
        Assert.Equal((player.Id, player.Token), (again.Id, again.Token));
        Assert.Equal(player.Id, reinstalled.Id);
        Assert.NotEqual(player.Id, other.Id);

        // Who reads the server's file cannot play as the player.
        await server.Restart();
        // Latin1 turns each byte into one character, so text can be searched for in a file that is
        // partly binary. The pattern also takes in files that lie beside the main one under the
        // same beginning.
        var kept = string.Concat(
            Directory
                .GetFiles(Path.Combine(server.Folder, "server"), "players*")
                .Select(file => File.ReadAllText(file, Encoding.Latin1))
        );
        // That the id is found shows that a Guid kept as text would be seen, which gives the two
        // searches after it their worth.
        Assert.Contains(player.Id.ToString(), kept);
        Assert.DoesNotContain(player.Token.ToString(), kept);
        Assert.DoesNotContain(device.ToString(), kept);
        Assert.Equal(player.Id, await IdOf(player.Token));
    }

    [Fact]
    public async Task Another_account_on_the_device_is_left_to_the_player_to_choose()
    {
        var (here, wanted) = (await server.LogIn(), await server.LogIn());
        // The player holds one account and asks for another. The answer is the wanted account,
        // with the present one as PlayerConflict and the wanted one again as NewPlayerConflict, so
        // that the game can show both.
        var record = await server.Ask(
            "Player/login",
            ("deviceId", Guid.NewGuid()),
            ("recoveryGuid", wanted),
            ("tokenAtual", here)
        );
        Assert.Equal(wanted, new Player(record).Token);
        Assert.Equal(await IdOf(here), new PlayerLoginConflict(record["PlayerConflict"].AsObject()).Id);
        var conflict = new PlayerLoginConflict(record["NewPlayerConflict"].AsObject());
        Assert.Equal(await IdOf(wanted), conflict.Id);
        // Exact equality holds only while the server's Clock stands still between the login and
        // this line.
        Assert.Equal(server.Clock.Now, conflict.LastAction.ToUniversalTime());
    }

    [Fact]
    public async Task Who_proves_to_be_a_member_of_the_social_network_finds_the_account_again()
    {
        var (here, elsewhere) = (await server.LogIn(), await server.LogIn());
        // Two made-up access tokens stand for two members.
        var (mine, other) = (new string('a', 64), new string('b', 64));
        // A member not seen before is linked to the account that is logged in, which keeps its
        // token.
        var linked = new Player(await LogIn(mine, ("tokenAtual", here)));
        Assert.Equal(here, linked.Token);
        Assert.Equal(20, linked.FacebookId!.Length);

        // The same member, coming from another account, is led to the linked one, and the answer
        // names it as a conflict.
        var found = await LogIn(mine, ("tokenAtual", elsewhere));
        Assert.Equal(linked.Id, new Player(found).Id);
        Assert.Equal(linked.Id, new PlayerLoginConflict(found["NewPlayerConflict"].AsObject()).Id);
        // A second member does not take over an account that is already linked: he gets another,
        // and the next line shows the first link unchanged.
        Assert.NotEqual(linked.Id, new Player(await LogIn(other, ("tokenAtual", here))).Id);
        Assert.Equal(linked.FacebookId, (await server.Ask("Profile/Me", ("token", here)))["FacebookId"].AsText());
        // The FacebookId that the server gives out does not pass as an access token, nor does a
        // text that is too short.
        foreach (var forged in (string[])[linked.FacebookId, "x"])
            Assert.Equal(
                ResponseStatus.InputError,
                (await server.Post("Player/login", ("deviceId", Guid.NewGuid()), ("fbAccessToken", forged))).Status
            );

        // Each login comes from a new device, so that the device cannot be what finds the account.
        Task<Dictionary<string, object?>> LogIn(string token, (string, object) current) =>
            server.Ask("Player/login", ("deviceId", Guid.NewGuid()), ("fbAccessToken", token), current);
    }

    [Fact]
    public async Task A_server_that_does_not_know_the_player_goes_on_with_the_same_id()
    {
        var token = await server.LogIn();
        // This second server is no fixture of xUnit, so the test has to start and end it itself.
        // As it has never met the player, the id can only follow from the token.
        var elsewhere = new RunningServer();
        await elsewhere.InitializeAsync();
        Assert.Equal(await IdOf(token), (await elsewhere.Ask("Profile/Me", ("token", token)))["Id"].AsGuid());
        await elsewhere.DisposeAsync();
    }

    [Fact]
    public async Task An_erased_account_is_gone_and_its_token_opens_no_other()
    {
        var device = Guid.NewGuid();
        var player = new Player(await server.Ask("Player/login", ("deviceId", device)));
        Assert.True((await server.Post("Player/ErasePersonalData", ("token", player.Token))).Ok);
        // An unknown token opens an account, as the test above shows, so the server has to tell an
        // erased one from an unknown one.
        Assert.Equal(ResponseStatus.AuthenticationError, (await server.Post("Profile/Me", ("token", player.Token))).Status);
        Assert.Equal(
            ResponseStatus.AuthenticationError,
            (await server.Post("Player/login", ("tokenAtual", player.Token))).Status
        );
        // The device is free again and gets a new account, not the erased one.
        Assert.NotEqual(player.Id, new Player(await server.Ask("Player/login", ("deviceId", device))).Id);
    }

    [Fact]
    public async Task A_profile_is_edited_within_the_rules()
    {
        var token = await server.LogIn();
        var avatars = (await server.Ask("Avatar/Config", ("token", token)))["Avatars"].AsRecords(avatar => new Avatar(avatar));
        var (free, locked) = (
            avatars.Last(avatar => avatar.UnlockMethodEnum == AvatarUnlockMethod.EMBEDDED),
            avatars.First(avatar => avatar.UnlockMethodEnum == AvatarUnlockMethod.PROGRESS)
        );

        // The name loses its outer space, the line break and the invisible characters, but keeps
        // its markup as plain text. UseFacebookAvatar is sent twice, and the later "false" holds.
        var profile = new MyProfile(
            await server.Ask(
                "Profile/Edit",
                ("token", token),
                ("Username", " Ünal\u200b\n <b>\u202e"),
                ("UseFacebookAvatar", "True"),
                ("avatar", free.Id),
                ("UseFacebookAvatar", "false"),
                ("ShowOnlineStatus", "False")
            )
        );
        Assert.Equal(
            ("Ünal <b>", free.Id, false, false),
            (profile.Username, profile.CurrentAvatar, profile.ShowOnlineStatus, profile.UseFacebookAvatar)
        );

        // Names of one letter, of invisible characters only and of 17 letters are refused, as are
        // an avatar not yet unlocked, an unknown one and a value that is neither true nor false.
        foreach (
            var (field, value) in new (string, object)[]
            {
                ("Username", "Ü"),
                ("Username", "\u200b\u3164\u200b\u3164"),
                ("Username", new string('x', 17)),
                ("avatar", locked.Id),
                ("avatar", Guid.NewGuid()),
                ("Anonymous", "maybe"),
            }
        )
            Assert.Equal(
                ResponseStatus.InputError,
                (await server.Post("Profile/Edit", ("token", token), ("Username", "Nobody"), (field, value))).Status
            );
        // Each refused request also carried the valid name "Nobody". That the old name is still
        // there shows that an edit is taken whole or not at all.
        Assert.Equal("Ünal <b>", new MyProfile(await server.Ask("Profile/Me", ("token", token))).Username);

        using var picture = await server.Get($"Avatar/Get?id={free.Id}");
        Assert.Equal("image/webp", picture.Content.Headers.ContentType!.MediaType);
    }

    async Task<Guid> IdOf(Guid token) => (await server.Ask("Profile/Me", ("token", token)))["Id"].AsGuid();
}
