/*
 * Checks the player's own state: progress, coins, device settings, guided tours, the age question
 * and play metrics. Much of it turns on joining local changes with server answers that come late,
 * fail or belong to somebody else. Requests are started by PlayerService and its neighbours and
 * answered only while Game.Player runs, so a test can change local data in between. Afterwards the
 * stored rows, the raised events and the requests sent are compared.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;

public sealed class PlayerTests : ServiceTests
{
    /// <summary>
    /// Builds a new world at each use, with 20 groups of 5 places, so nothing marked in one copy
    /// shows up in the next.
    /// </summary>
    static Mundo World =>
        new()
        {
            Language = Language,
            Numero = 1,
            GruposDeFases =
            [
                .. Enumerable
                    .Range(0, 20)
                    .Select(static _ => new GrupoDeFases
                    {
                        Fases = [.. Enumerable.Range(0, 5).Select(static place => new Fase { Indice = place })],
                    }),
            ],
        };

    /// <summary>
    /// The version decides how an answer is treated. With 0 its places are joined to the local
    /// ones, and with a higher one than the device has it replaces them, even when it is further
    /// back.
    /// </summary>
    static string Progress(int group, string places, int version = 0) =>
        $$"""[{"Language":"{{Language}}","Mundo":1,"GrupoDeFases":{{group}},"Versao":{{version}},"Fases":{{places}}}]""";

    void Refresh(int coins) => PlayerService.RefreshPlayer(new PlayerRefresh(60, 5, coins, [], false));

    [Fact]
    public void A_puzzle_solved_while_the_server_answers_is_not_lost()
    {
        Answers["Player/SalvarProgresso"] = Progress(0, "[3]");
        PlayerService.SalvarProgresso(World, 0, 1);
        // Starts before the first save has been answered. If an answer simply replaced the local
        // progress, places 1 and 2 would be lost.
        PlayerService.SalvarProgresso(World, 0, 2);
        WaitFor("Player/SalvarProgresso", times: 2);
        var progress = PlayerService.CarregarProgressoLocal(Language);
        Assert.Equal([1, 2, 3], progress.Fases);
        // Three places solved in group 0 put the player on puzzle 4. The device counts only the 2
        // solved here, not the one that came from the server.
        Assert.Equal(
            (4, 1, 2),
            (progress.NumeroDoPuzzle, PlayerService.MostAdvancedWorldNumber(0), PlayerService.GetDevice().PuzzlesCompleted)
        );
        Assert.StartsWith($"lang={Language}&mundo=1&grupo=0&fases[0]=1&", Sent("Player/SalvarProgresso"));
    }

    [Fact]
    public void Progress_that_the_server_took_back_ends_the_game_and_forgets_the_worlds()
    {
        Save(World);
        Save(new Progresso(Language) { GrupoDeFases = 4 });
        // Version 1 is above the local 0, so the server's group 1 wins over the local group 4. The
        // worlds stored on the device no longer fit and are deleted.
        Answers["Player/SalvarProgresso"] = Progress(1, "[]", version: 1);
        // This callback is for a sync after which play goes on. Here the game has to restart, so
        // reaching it is a failure.
        PlayerService.SincronizarProgressoComBackend(static () => Assert.Fail("the game restarts"));
        Game.Player.PlayUntil(() => Game.Asked.Count > 0);
        Assert.Equal(["restart"], Game.Asked);
        Assert.Empty(Stored<Mundo>());
        Assert.Equal(1, PlayerService.CarregarProgressoLocal(Language).GrupoDeFases);
    }

    [Fact]
    public void Progress_starts_over_only_when_the_server_agrees()
    {
        Save(new Progresso(Language) { GrupoDeFases = 4 });
        Save(World);
        // Without an answer the reset fails, and the stored world must still be there.
        Assert.False(Ask(static callback => PlayerService.ResetarProgresso((ok, response) => callback(ok, response))));
        Assert.Single(Stored<Mundo>());
        Answers["Player/ResetarProgresso"] = Progress(0, "[]", version: 1);
        Assert.True(Ask(static callback => PlayerService.ResetarProgresso((ok, response) => callback(ok, response))));
        Assert.Empty(Stored<Mundo>());
        Assert.Equal(1, PlayerService.CarregarProgressoLocal(Language).NumeroDoPuzzle);
    }

    [Fact]
    public void What_the_server_answers_to_one_player_does_not_reach_the_next()
    {
        Answers["Player/SalvarProgresso"] = Progress(9, "[]");
        Answers["Powerup/Consume"] = $"[{Wallet}]";
        // Each of the three callbacks is to add 1. A success would add 9, so a total of exactly 3
        // shows that every call ended and none was taken as a success.
        var called = 0;
        PlayerService.SincronizarProgressoComBackend(() => called++);
        PowerupService.Consume(
            Guid.NewGuid(),
            PowerupService.AgendarConsumoDePowerup(Guid.NewGuid(), PowerupType.ANAGRAM, Language),
            ok => called += ok ? 9 : 1
        );
        AchievementService.Track(["achievement.puzzle"], ok => called += ok ? 9 : 1);
        // The player changes while the three requests are under way. Their answers belong to the
        // old player and must not give the new one group 9 or other coins.
        Database.Instance.DeleteAll<Player>();
        Database.Instance.DeleteAll<ScheduledAchievementTrack>();
        Save(
            new Player
            {
                Id = Guid.NewGuid(),
                Token = Guid.NewGuid(),
                Coins = 7,
            }
        );
        Game.Player.PlayUntil(() => called >= 3);
        Assert.Equal(
            (3, 7, 0),
            (called, PlayerService.GetPlayer()!.Coins, PlayerService.CarregarProgressoLocal(Language).GrupoDeFases)
        );
        // The old player's power-up use is gone from the queue, and the failed achievement call
        // does not queue itself again under the new player.
        Assert.Equal((0, 0), (Stored<ScheduledConsumable>().Count, Stored<ScheduledAchievementTrack>().Count));
    }

    [Fact]
    public void Gains_are_told_and_poverty_at_every_other_refresh()
    {
        // The player begins with 20 coins, so 25 is a gain of 5 and 12 after 9 a gain of 3. Being
        // below 10 is told at the second, fourth and sixth refresh and passed over at the third.
        foreach (var coins in (int[])[25, 9, 9, 9, 12, 0])
            Refresh(coins);
        Assert.Equal(
            ["received_coins qtd=5", "coins_below_10", "coins_below_10", "received_coins qtd=3", "coins_below_10", "0_coins"],
            Events
                .Where(static ev => ev.StartsWith("batches ", StringComparison.Ordinal))
                .Select(static ev => ev["batches ".Length..])
        );
        // Adds up the two gains, 5 and 3. The losses in between take nothing off.
        Assert.Equal(8, PlayerMetricsService.GetPlayerMetrics()!.TokensGained);
    }

    [Fact]
    public void A_device_keeps_the_id_it_had_before_and_notes_only_changes()
    {
        var id = Guid.NewGuid();
        // An id left in the user defaults is taken over for the device instead of a new one being
        // made.
        UserDefaultsService.SetDeviceId($"{id}");
        Assert.Equal(id, PlayerService.GetDevice().Id);
        PlayerService.UpdatePreferedKeyboardLayout("FR");
        PlayerService.UpdatePreferedKeyboardLayout("FR");
        Assert.Single(Events, static ev => ev.StartsWith("firebase keyboard_azerty", StringComparison.Ordinal));
        PlayerService.UpdateAppsflyerCampaign("summer");
        // A blank campaign is ignored and must not wipe out the one already known.
        PlayerService.UpdateAppsflyerCampaign(" ");
        Assert.Equal(
            ("FR", "summer"),
            (PlayerService.GetDevice().PreferedKeyboardLayout, PlayerService.GetDevice().AttributionCampaign)
        );
    }

    [Fact]
    public void Tours_of_both_sides_are_joined()
    {
        Answers["Player/SincronizarJogadaGuiada"] = "[5,8]";
        Assert.True(PlayerService.CompletedJogadaGuiada(PowerupType.REVEAL_LETTER));
        Assert.False(PlayerService.CompletedJogadaGuiada(PowerupType.REVEAL_WORD));
        PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_OPEN_PROFILE);
        // Both tours are recorded before either answer is in, so the first answer must not drop
        // them.
        PlayerService.SetCompletedJogadaGuiada(PowerupType.REVEAL_WORD);
        WaitFor("Player/SincronizarJogadaGuiada", times: 2);
        // The local tours keep their order and come first, followed by the 5 that only the server
        // knew. The 8 is known to both sides and appears once.
        Assert.Equal([8, 2, 5], PlayerService.GetProgressoJogadaGuiadaLocal().JogadasGuiadasCompletas);
    }

    [Fact]
    public void The_age_is_asked_once_and_told_until_the_server_knows_it()
    {
        Save(new GlobalSettings { ProgressToShowModalIdade = 30 });
        Assert.Equal((false, true), (PlayerService.CanSeeModalIdade(29), PlayerService.CanSeeModalIdade(30)));
        PlayerService.ResponderModalIdade(AgeAnswer.NO_THANKS);
        // The question is settled on the device at once, although the server has not accepted the
        // answer yet.
        Assert.False(PlayerService.CanSeeModalIdade(30));
        WaitFor("Player/ResponderModalIdade");
        // An empty list is enough to count as accepted, so the next call sends the answer a second
        // and last time.
        Answers["Player/ResponderModalIdade"] = "[]";
        PlayerService.EnsureAgeWasSentToBackend();
        WaitFor("Player/ResponderModalIdade", times: 2);
        Assert.Equal("resposta=1", Sent("Player/ResponderModalIdade"));
        PlayerService.EnsureAgeWasSentToBackend();
        // Gives an unwanted third request time to appear before the requests are counted.
        Game.Player.Play(0.2);
        Assert.True(Stored<Player>()[0].RespondeuModalIdade);
        Assert.Equal(2, Game.Server.Requests.Count);
    }

    /// <summary>
    /// Help needs at least four recorded puzzles, each with 7 tokens or more spent, and a player no
    /// further than puzzle 20. The other cases break one condition each: a 6 among them, only three
    /// entries, and puzzle 21.
    /// </summary>
    [Theory]
    [InlineData(20, new[] { 7, 8, 7, 9 }, true)]
    [InlineData(20, new[] { 7, 8, 6, 9 }, false)]
    [InlineData(20, new[] { 8, 7, 9 }, false)]
    [InlineData(21, new[] { 7, 8, 7, 9 }, false)]
    public void A_beginner_who_pays_for_every_puzzle_gets_easier_ones_once(int puzzle, int[] spent, bool helped)
    {
        // The puzzle being played is one past those solved, hence the minus 1: puzzle 20 is group
        // 3 with four places solved, and puzzle 21 is group 4 with none.
        Save(new Progresso(Language) { GrupoDeFases = (puzzle - 1) / 5, Fases = [.. Enumerable.Range(0, (puzzle - 1) % 5)] });
        PlayerService.UpdateDificuldadeDoPuzzle(PuzzleDifficulty.NEW_EASY);
        var metrics = PlayerMetricsService.GetPlayerMetrics()!;
        metrics.TokensUsedLast5Puzzles = [.. spent];
        PlayerMetricsService.Save(metrics);
        PlayerService.DidCompletePuzzle();
        Assert.Equal(
            helped ? PuzzleDifficulty.NEW_VERYEASY : PuzzleDifficulty.NEW_EASY,
            PlayerService.GetDevice().PuzzleDifficulty
        );
        // Puts the difficulty back while the metrics stay as they were, to show that the help is
        // not given a second time.
        PlayerService.UpdateDificuldadeDoPuzzle(PuzzleDifficulty.NEW_EASY);
        PlayerService.DidCompletePuzzle();
        Assert.Equal(PuzzleDifficulty.NEW_EASY, PlayerService.GetDevice().PuzzleDifficulty);
    }

    [Fact]
    public void Days_of_play_count_from_the_day_after_the_installation()
    {
        UserDefaultsService.SetFirstPlayedDate(Game.Clock.Now);
        void Solve() => PlayerMetricsService.PuzzleComplete(Guid.NewGuid(), new Progresso(Language));

        Solve();
        // The day of the installation is day 0 and raises no event.
        Assert.Empty(Events);
        Game.Clock.Now += TimeSpan.FromDays(3);
        Solve();
        // A second puzzle on the same day must not count as another day.
        Solve();
        Game.Clock.Now += TimeSpan.FromDays(5);
        Solve();
        Game.Clock.Now += TimeSpan.FromDays(23);
        Solve();
        Assert.Equal(
            ["silver_7", "silver_30", "silver_30"],
            Events.Where(static ev => ev.StartsWith("firebase", StringComparison.Ordinal)).Select(static ev => ev.Split(' ')[1])
        );
        // Puzzles were solved on days 0, 3, 8 and 31. Day 0 is left out and day 3 counts once,
        // which leaves 3.
        Assert.Equal(3, PlayerMetricsService.GetPlayerMetrics()!.DaysWithPuzzleCompleteSkippingD0);
    }
}
