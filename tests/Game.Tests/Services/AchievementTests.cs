/*
 * Checks how achievements, offers and map chests follow the player's progress and the server's
 * replies. A test puts a reply into Answers under the path of a request, calls the service, lets
 * the game play until the callback has come, and then compares the stored data, the recorded
 * events or the request that was sent. Where no reply has been set, the request counts as failed,
 * and several tests use this to check what is kept for a later attempt.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer;

public sealed class AchievementTests : ServiceTests
{
    /// <summary>
    /// Shared by the achievements that Json makes within one test, so that replies refer to the
    /// same achievement and the claim that is sent can be compared with it.
    /// </summary>
    readonly Guid id = Guid.NewGuid();

    string Json(string identifier, bool news = false, int coins = 5) =>
        Samples.Achievement(identifier, ("Id", id), ("ShowNotification", news), ("CoinsReward", coins));

    static Achievement World(int number, bool claimable) =>
        new()
        {
            Id = Guid.NewGuid(),
            Identificador = $"achievement.world.[{number}]",
            Claimable = claimable,
        };

    [Fact]
    public void A_solved_puzzle_is_told_with_the_finished_worlds_that_bring_no_reward_yet_now_or_later()
    {
        // The player is in world 4, so worlds 1 to 3 are finished. World 2 is already claimable
        // and world 5 is not reached, which leaves 1 and 3 to be sent along with the puzzle
        // itself.
        Save(new Progresso(Language) { Mundo = 4 });
        foreach (var achievement in (Achievement[])[World(1, false), World(2, true), World(3, false), World(5, false)])
            Save(achievement);
        bool? told = null;
        AchievementService.FinishPuzzle(new Puzzle { Language = Language }, ok => told = ok);
        Game.Player.PlayUntil(() => told is not null);
        // No reply is set yet, so the callback gets false and the track is stored to be sent
        // later.
        Assert.Equal((false, 1), (told, Stored<ScheduledAchievementTrack>().Count));
        Assert.Equal(
            ["achievement.puzzle", "achievement.world.[1]", "achievement.world.[3]"],
            Stored<ScheduledAchievementTrack>()[0].raizesDosIdentificadores.Order()
        );

        AchievementService.AgendarTrackingDeAchievement(["achievement.puzzle"]);
        Answers["Achievement/Track"] = $"[{Json("achievement.puzzle.[10]", news: true)}]";
        AchievementService.TrackearAchievementsAgendados();
        WaitFor("Achievement/Track", times: 3);
        // Once the server answers, the scheduled tracks are sent and removed. The replies carry
        // the same id, so only one achievement is stored.
        Assert.Empty(Stored<ScheduledAchievementTrack>());
        Assert.Equal("achievement.puzzle.[10]", AchievementService.ListLocal().Single().Identificador);
    }

    [Fact]
    public void News_are_told_once()
    {
        Answers["Achievement/List"] = $"[{Json("achievement.puzzle.[10]", news: true)}]";
        Assert.True(Ask(AchievementService.Update));
        AchievementService.RefreshAchievementsMultiplayer([]);
        // The refresh with an empty list adds nothing to the two events that the update caused.
        Assert.Equal(["firebase achievements_solve_10_puzzles", "attribution 10_puzzles"], Events);
        AchievementService.RefreshAchievementsMultiplayer([
            new PuzzleMultiplayerPlayerAchievements
            {
                Identificador = "achievement.puzzle.[10]",
                ShowNotification = true,
                Claimed = true,
            },
        ]);
        // The match reports the achievement as news again, which raises the count from 2 to 4. It
        // is found by its identifier, and its claimed state is taken over into the stored one.
        Assert.Equal((4, true), (Events.Count, AchievementService.ListLocal()[0].Claimed));
        // An entry without any fields makes the update fail, but the achievements stored before
        // remain usable.
        Answers["Achievement/List"] = "[{}]";
        Assert.False(Ask(AchievementService.Update));
        Assert.True(AchievementService.CheckLocal());
    }

    [Fact]
    public void A_claimed_reward_is_in_the_wallet()
    {
        Answers["Achievement/Track"] = $"[{Json("achievement.facebookconnect")}]";
        Answers["Achievement/ClaimReward"] =
            $$"""[{"Achievements":[{{Json("achievement.facebookconnect", coins: 20)}}],"Player":{{Wallet}}}]""";
        var coins = 0;
        AchievementService.TrackAndClaimFacebookLogin((rewards, _) => coins = rewards!.Single().Count);
        Game.Player.PlayUntil(() => coins > 0);
        Assert.Equal((20, 40), (coins, PlayerService.GetPlayer()!.Coins));
        Assert.Equal($"achievement={id}", Sent("Achievement/ClaimReward"));
    }

    [Fact]
    public void An_offer_comes_once_the_player_knows_all_that_is_in_it()
    {
        var product = new Product
        {
            RewardBundle =
            [
                new(RewardType.COIN, 100),
                new(RewardType.POWERUP_REVEAL_LETTER, 3),
                new(RewardType.POWERUP_ANAGRAM, 2),
            ],
        };
        // Finishing the guided move for ANAGRAM is enough to turn the answer to true, so the other
        // two rewards do not stand in the way. A product without rewards can be seen at once.
        Assert.False(ProductService.UserCanSeeOffer(product));
        PlayerService.SetCompletedJogadaGuiada(PowerupType.ANAGRAM);
        Assert.True(ProductService.UserCanSeeOffer(product));
        Assert.True(ProductService.UserCanSeeOffer(new Product()));
    }

    [Fact]
    public void A_chest_opens_only_with_the_server()
    {
        var place = new Mundo { Numero = 1 };
        Answers["MapChest/Update"] =
            $$"""[{"Language":"{{Language}}","En":true,"RateOfAppearance":3,"LastOpenedGroupIndex":-1}]""";
        Assert.True(Ask(MapChestService.UpdateMapChest));
        // While the player is still in group 2, completing a puzzle there leaves no chest. Only
        // with progress in group 3 does group 2 count as finished.
        Save(new Progresso(Language) { GrupoDeFases = 2 });
        MapChestService.PuzzleComplete(place, 2);
        Assert.Empty(MapChestService.GetLocal()!.UnopenedChests);
        Save(new Progresso(Language) { GrupoDeFases = 3 });
        MapChestService.PuzzleComplete(place, 2);
        bool[] Shown() => [.. Enumerable.Range(0, 7).Select(static group => MapChestService.ShouldShowMapChestPin(1, group))];
        // Pins come at every third group after the last opened one: -1 + 3 = 2, then 2 + 3 = 5.
        Assert.Equal([false, false, true, false, false, true, false], Shown());
        // No reply to the claim is set yet, so the rewards are null and the pin has to stay.
        Open(wins: false);
        Assert.True(Shown()[2]);
        Answers["Reward/Claim/Map_Chest"] = $$"""[{"PlayerRefresh":{{Wallet}},"ChestContents":[]}]""";
        Open(wins: true);
        Assert.Equal((false, "indiceGrupo=2"), (Shown()[2], Sent("Reward/Claim/Map_Chest").Split('&')[1]));

        void Open(bool wins)
        {
            bool? won = null;
            MapChestService.OpenChest(1, 2, (rewards, _) => won = rewards is not null);
            Game.Player.PlayUntil(() => won is not null);
            Assert.Equal(wins, won);
        }
    }
}
