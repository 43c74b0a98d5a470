/*
 * Tests what becomes of the player's deeds and links when the server is away. The game's requests
 * go through a `BadRoad`, which can be closed and opened and notes what has passed. One test
 * queues work of many kinds during an outage and expects the calls afterwards without any further
 * action; another follows friend links with the road open and closed. The last plays with no
 * public address and expects an explanation in place of an invitation.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.SecretMessage;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.TodaysCrossword;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Tests.Api;

/// <summary>What was done without the server reaches it by itself, and links wait for it.</summary>
public sealed class OutageTests
{
    [Fact]
    public void All_that_waited_is_told_by_itself_after_a_long_outage()
    {
        // Declared before the game, so it is disposed after it and the game never runs without its
        // road.
        using var road = new BadRoad(0);
        using var game = new RunningGame(road: road.To);
        var (language, puzzle) = (LanguageService.GetLanguage()!.Id, Guid.NewGuid());
        road.Closed = true;
        // Asks for the check now and waits for its result, so that the game knows it is offline
        // before the work below is queued.
        InternetService.Instance.CheckInternetNow(null);
        game.Player.PlayUntil(static () => !InternetService.Instance.HasInternet());

        Database.Instance.Save(new Progresso(language) { GrupoDeFases = 1 });
        PowerupService.AgendarConsumoDePowerup(puzzle, PowerupType.REVEAL_LETTER, language);
        AchievementService.AgendarTrackingDeAchievement(["achievement.puzzle"]);
        PacksService.AgendarCompletarPackFases(Guid.NewGuid(), [0]);
        Database.Instance.Save(
            new TodaysCrosswordYearMonthProgresso(language, 2026, 1, [new TodaysCrosswordFaseProgresso(2, 1)])
        );
        new PuzzleCrosswordService().CompletarPuzzleCrossword(2026, 1, 2, 1, language);
        DnaService.TrackPuzzleFinished(puzzle, PuzzleType.MAP, 3, 50);
        RewardService.ScheduleClaimAdReward(ClaimRewardType.FREE_TOKENS, 0);
        PlayerMetricsService.SetAge(AgeAnswer.BETWEEN_26_45);
        game.Player.Play(160);
        // The notes are emptied while the road is still closed, so what is found later can only
        // have passed after the outage.
        road.Passed.Clear();

        road.Closed = false;
        string[] awaited =
        [
            "Player/SalvarProgresso",
            "Powerup/ConsumeOffline",
            "Achievement/Track",
            "Pack/CompletarPackFases",
            "Crossword/CompletarCrosswordFase",
            "Dna/Track",
            "Reward/Claim/Free_Tokens",
            "Player/ResponderModalIdade",
        ];
        game.Player.Play(8);
        // Only missing calls count; their order, repeats and other requests make no difference.
        Assert.Empty(awaited.Except(road.Passed));
    }

    [Fact]
    public void A_friends_link_is_followed_at_once_while_the_game_runs_or_else_when_the_server_is_back()
    {
        using var road = new BadRoad(0);
        using var game = new RunningGame(road: road.To);
        Guid? friend = null;
        var form = new WebForm();
        form.AddField("deviceId", $"{Guid.NewGuid()}");
        // Logs in a second device directly, since the link needs the id of a player whom the
        // server really knows.
        BaseService.Post("Player/login", form, answer => friend = BaseService.ParseRecord(answer, 0)!["Id"].AsGuid());
        game.Player.PlayUntil(() => friend is not null);
        // A random id belongs to nobody, so the link must end in a dialog and not in a friendship.
        game.Services.Open(new($"http://words.example/Share/FriendAppInvite?playerId={Guid.NewGuid()}"));
        game.Player.PlayUntil(AlertModalManager.Instance.HasOpenedModals);
        Assert.Equal("Who could that be?", AlertModalManager.Instance.OpenedModals[^1].Title.Text);
        game.Player.Press(Key.Back);
        game.Player.PlayUntil(static () => !AlertModalManager.Instance.HasOpenedModals());

        road.Closed = true;
        game.Services.Open(new($"http://words.example/Share/FriendAppInvite?playerId={friend}"));
        game.Player.Play(3);
        // The link was opened with the road closed. That there is no friendship yet shows that the
        // one below comes from the link having waited.
        Assert.False(PlayerProfileService.IsPlayerFriend(friend!.Value));
        road.Closed = false;
        game.Player.PlayUntil(() => PlayerProfileService.IsPlayerFriend(friend!.Value));
        Assert.Equal("", DeepLinkService.GetDeepLink());
    }

    [Fact]
    public void Who_plays_alone_learns_how_to_let_friends_in_and_sends_no_dead_link()
    {
        // With no public address a link could not lead others here, so both ways of sharing below
        // must explain this instead.
        using var game = new RunningGame(publicAddress: null);
        ShareService.AppInvite(static told => Assert.True(told));
        game.Player.PlayUntil(AlertModalManager.Instance.HasOpenedModals);
        Assert.Equal("You are playing alone", AlertModalManager.Instance.OpenedModals[^1].Title.Text);
        game.Player.Press(Key.Back);
        game.Player.PlayUntil(static () => !AlertModalManager.Instance.HasOpenedModals());

        // The second way is a whole scene: its dialog has to be answered, and the player then
        // lands at Home.
        GameManager.Instance.LoadScene(new SecretMessageSceneData());
        game.Player.PlayUntil(AlertModalManager.Instance.HasOpenedModals);
        game.Player.Play(1);
        game.Player.Tap("Button1");
        game.Arrive("Home");
    }
}
