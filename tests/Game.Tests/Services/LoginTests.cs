/*
 * Checks how a login settles which account the device holds. Found builds the server's answer for
 * a given player, and its Id decides the outcome: the same Id logs in, another one is offered as a
 * conflict. The helpers start a login and play the game on until a callback has come, since
 * answers arrive only while the game runs. The tests then compare the stored player, the rows tied
 * to that player and the request that was sent.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Util;

public sealed class LoginTests : ServiceTests
{
    /// <summary>
    /// mine is the player already stored when a test begins, and other is an account that only the
    /// server knows. The 9 coins make other recognisable in the conflict.
    /// </summary>
    readonly Player mine,
        other =
            new()
            {
                Id = Guid.NewGuid(),
                Token = Guid.NewGuid(),
                Coins = 9,
            };

    public LoginTests() => mine = PlayerService.GetPlayer()!;

    static string Conflict(Player player) =>
        $$"""{"Id":"{{player.Id}}","Progresso":3,"Coins":{{player.Coins}},"LastAction":"1700000000000"}""";

    /// <summary>
    /// PlayerConflict describes the device's player whichever account is found, and
    /// NewPlayerConflict the found one. A non-empty member ties the account to the social network.
    /// </summary>
    string Found(Player player, string member = "") =>
        $$"""
            [{"Id":"{{player.Id}}","Token":"{{player.Token}}","FacebookId":"{{member}}","NextReward":0,"DailyRewardAmount":5,"Coins":{{player.Coins}},"Powerups":{},
              "PlayerConflict":{{Conflict(mine)}},"NewPlayerConflict":{{Conflict(player)}} }]
            """;

    /// <summary>What came of it: a player, another account to choose, or nothing.</summary>
    object? LogIn(Action<PlayerService.OnPlayerLoginResult, PlayerService.OnPlayerLoginConflict> login)
    {
        (object? Outcome, bool Done) answer = default;
        login((player, _, _) => answer = (player, true), conflict => answer = (conflict, true));
        Game.Player.PlayUntil(() => answer.Done);
        return answer.Outcome;
    }

    object? LogIn() => LogIn(static (result, conflict) => PlayerService.Login("", "", result, conflict));

    [Fact]
    public void Another_account_takes_the_place_of_the_players_own_only_when_chosen()
    {
        // No answer has been set for the login yet, so the request fails and the result is null.
        Assert.Null(LogIn());
        Answers["Player/login"] = Found(mine);
        Assert.Equal(mine.Id, Assert.IsType<Player>(LogIn()).Id);

        // From here on the player gathers things that belong to one account: progress, a scheduled
        // achievement, a cached invitation and a scheduled ad reward. They must survive the
        // conflict and be gone after the switch.
        Save(new Progresso(Language) { Mundo = 4 });
        AchievementService.AgendarTrackingDeAchievement(["achievement.puzzle"]);
        Answers["Share/AppInviteRefresh"] = """[{"Active":true,"PlayersAccepted":3,"HasInvitedReward":false,"Url":""}]""";
        ShareService.AppInviteRefresh(static _ => { });
        Game.Player.PlayUntil(static () => ShareService.GetAppInviteFromCache() is not null);
        RewardService.ScheduleClaimAdReward(ClaimRewardType.DDR, 0);
        Answers["Player/login"] = Found(other);
        var choice = Assert.IsType<PlayerConflict>(LogIn());
        Assert.Equal((mine.Id, other.Id, 9), (choice.OldPlayer.Id, choice.Player.Id, choice.NewPlayerConflict.Coins));
        // Reporting a conflict must not touch the device: player and progress are still the old
        // ones until LoginFlow is called with a choice.
        Assert.Equal((mine.Id, 4), (PlayerService.GetPlayer()!.Id, PlayerService.CarregarProgressoLocal(Language).Mundo));

        LogIn((result, _) => PlayerService.LoginFlow("", choice.OldPlayer, choice.Player, result));
        // World 1 is where a player without stored progress stands, so the old account's world 4
        // did not pass over to the new one.
        Assert.Equal((other.Id, 1), (PlayerService.GetPlayer()!.Id, PlayerService.CarregarProgressoLocal(Language).Mundo));
        Assert.Equal((0, 0), (Stored<ScheduledAchievementTrack>().Count, Stored<ScheduledClaimAdReward>().Count));
        Assert.Null(ShareService.GetAppInviteFromCache());
        Assert.Contains("batches player_switched_accounts", Events);
    }

    [Fact]
    public void An_account_that_was_lost_here_comes_back_from_the_saved_games()
    {
        Database.Instance.DeleteAll<Player>();
        Answers["Player/login"] = Found(other);
        // With no player on the device and nothing saved to recover, the login succeeds as a plain
        // first one and sends an empty recovery id.
        Assert.Equal((true, false), FirstLogin());
        Assert.True(SocialService.IsLoggedIn);
        Assert.Contains($"recoveryGuid={Guid.Empty}", Sent("Player/login"));

        // Only the player row is removed. The token kept by the login above is outside it, so the
        // next login sends it and is reported as a recovery.
        Database.Instance.DeleteAll<Player>();
        Assert.Equal((true, true), FirstLogin());
        Assert.Contains($"recoveryGuid={other.Token}", Sent("Player/login"));
        Assert.Contains(Events, static told => told.StartsWith("firebase progress_recover", StringComparison.Ordinal));

        (bool, bool) FirstLogin()
        {
            (bool, bool)? answer = null;
            PlayerService.FixLocalWithFirstLogin((ok, recovered, _) => answer = (ok, recovered), static _ => { });
            Game.Player.PlayUntil(() => answer is not null);
            return answer!.Value;
        }
    }

    [Fact]
    public void The_login_of_the_social_network_is_told_to_the_server()
    {
        Assert.False(LogIn());
        // The answer carries the Id of the device's own player, so there is nothing to choose and
        // the conflict callback would be an error.
        Answers["Player/login"] = Found(mine, "member");
        Assert.True(LogIn());
        Assert.Equal(
            (true, "member", 20),
            (FacebookService.IsLoggedIn, PlayerService.GetPlayer()!.FacebookId, FacebookService.GetLocalUser()!.Id.Length)
        );
        Assert.Contains($"fbAccessToken={UserDefaultsService.GetFacebookAt()}&", Sent("Player/login"));

        FacebookService.CheckFacebookStatusNormal(static () => Assert.Fail("the login is good"));
        // Lets the game run on after the check, so that a callback arriving a little later still
        // fails the test.
        Game.Player.Step(3);
        FacebookService.Logout(null, restart: false);
        Assert.Equal((false, null), (PlayerService.GetPlayer()!.IsFacebookConnected(), FacebookService.GetLocalUser()));

        // Hides the class's LogIn inside this test, because this path goes through FacebookService
        // and answers with a success flag.
        bool LogIn()
        {
            bool? answer = null;
            FacebookService.Login((success, _, _) => answer = success, static _ => Assert.Fail("it is the same account"));
            Game.Player.PlayUntil(() => answer is not null);
            return answer!.Value;
        }
    }
}
