/*
 * Starts a real game server on the test game's folder and clock and lets the services talk to it.
 * LogIn comes first in both tests, because it stores the player that the other services work for.
 * One test then runs through pairs of a check and its fix, as a new player's launch would need
 * them; the other sends progress and power-up use to the server and reads the result back.
 * Requests finish while the game is played on, so each call is followed by a wait.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Http;
using Player = Quorvel.Pelliwick.Domain.Player;

/// <summary>The services with the game's own server.</summary>
public sealed class LaunchTests : IDisposable
{
    readonly TestGame game = new();
    readonly GameServer server;

    /// <summary>
    /// The server comes first because the services need its address. Sharing the clock keeps both
    /// sides at the same time when a test reads dates.
    /// </summary>
    public LaunchTests()
    {
        server = GameServer.Start(game.Folder.Path, clock: game.Clock).Result;
        BaseService.Start(game, server.Address, game.Folder);
    }

    static Guid Language => LanguageService.GetLanguage()!.Id;

    /// <summary>
    /// The server is stopped before the game goes, as it works in the game's folder.
    /// </summary>
    public void Dispose()
    {
        server.DisposeAsync().AsTask().Wait();
        game.Dispose();
    }

    /// <summary>
    /// Logs in by device id and stores the first record of the answer as the player, which
    /// PlayerService then finds in the database.
    /// </summary>
    void LogIn()
    {
        var form = new WebForm();
        form.AddField("deviceId", $"{PlayerService.GetDevice().Id}");
        Player? player = null;
        BaseService.Post("Player/login", form, answer =>
            Database.Instance.Save(player = new(BaseService.ParseRecord(answer, 0)!))
        );
        game.Player.PlayUntil(() => player is not null);
    }

    [Fact]
    public void Everything_that_a_new_player_lacks_comes_from_the_server_and_stays()
    {
        LogIn();
        // Without a local acceptance there would be nothing unsent, and the consent check would
        // pass before its fix had run.
        GdprService.AcceptLocally();
        // Order matters: every check must still fail when its turn comes, so a row cannot follow
        // one whose fix already supplies its data. A new row goes in with a check that is false
        // for a fresh player.
        var checks = new (string Name, Func<bool> Check, Action<Action<bool, Response?>> Fix)[]
        {
            ("texts", ServerStringService.CheckServerStrings, ServerStringService.FixServerStrings),
            ("terms", GdprService.CheckGdpr, GdprService.Update),
            ("consent", GdprService.CheckSentConsentToBackend, GdprService.Accept),
            ("groups", GrupoABService.CheckPlayerAB, GrupoABService.Update),
            ("difficulty", PlayerService.CheckDificuldadeDoPuzzle, PlayerService.GetPuzzleSettings),
            ("settings", ConfigService.CheckLocal, ConfigService.UpdateGlobalSettings),
            ("segments", DnaService.CheckLocal, DnaService.Update),
            ("power-ups", PowerupService.CheckLocal, PowerupService.UpdateConfig),
            ("world list", PuzzleService.CheckMundosResumos, PuzzleService.UpdateMundosResumo),
            ("first world", PuzzleService.CheckPrimeiroMundo, PuzzleService.FixGetPrimeiroMundo),
            ("achievements", AchievementService.CheckLocal, AchievementService.Update),
            ("products", ProductService.CheckLocal, ProductService.UpdateProducts),
            ("chests", MapChestService.CheckLocalMapChestConfigs, MapChestService.UpdateMapChest),
            ("profile", PlayerProfileService.CheckMyLocalProfile, PlayerProfileService.CreateMyProfile),
            ("avatars", PlayerProfileService.CheckAvatars, PlayerProfileService.UpdateAvatarConfig),
            (
                "propagation",
                AlgoritmoDePropagacaoService.CheckAlgoritmoDePropagacao,
                AlgoritmoDePropagacaoService.GetAlgoritmoDePropagacao
            ),
        };
        foreach (var (name, check, fix) in checks)
        {
            // The name is the failure message, the only sign of which row broke.
            Assert.False(check(), name);
            bool? ok = null;
            fix((good, _) => ok = good);
            game.Player.PlayUntil(() => ok is not null);
            Assert.True(ok, name);
        }
        // Drops the local note, so that the consent has to hold on the server's record. All checks
        // are then repeated, to show that no later fix undid an earlier one.
        GdprService.ForgetAcceptedLocally();
        Assert.All(checks, static one => Assert.True(one.Check(), one.Name));
        Assert.False(GdprService.ShouldShowGdpr());
    }

    [Fact]
    public void The_server_knows_how_far_the_player_is_and_what_was_spent()
    {
        LogIn();
        var synced = false;
        Database.Instance.Save(
            new Progresso(Language)
            {
                Mundo = 2,
                GrupoDeFases = 3,
                Fases = [4, 1],
            }
        );
        PlayerService.SincronizarProgressoComBackend(() => synced = true);
        game.Player.PlayUntil(() => synced);
        // With the local copy deleted, what is loaded next can come from the server alone.
        Database.Instance.DeleteAll<Progresso>();
        Progresso? back = null;
        PlayerService.CarregarProgresso(progress => back = progress);
        game.Player.PlayUntil(() => back is not null);
        // The phases are sorted first, so [4, 1] may return in any order and still read "1 4".
        Assert.Equal((2, 3, "1 4"), (back!.Mundo, back.GrupoDeFases, string.Join(' ', back.Fases.Order())));

        var before = PlayerService.GetPlayer()!;
        var puzzle = Guid.NewGuid();
        bool? charged = null;
        // Scheduling only notes the use; the charge is made for both together by the call below.
        PowerupService.AgendarConsumoDePowerup(puzzle, PowerupType.REVEAL_LETTER, Language);
        PowerupService.AgendarConsumoDePowerup(puzzle, PowerupType.ANAGRAM, Language);
        PowerupService.ConsumirPowerupsAgendados(ok => charged = ok);
        game.Player.PlayUntil(() => charged is not null);
        Assert.True(charged);
        var after = PlayerService.GetPlayer()!;
        // The pair differs if either coins or stock has changed, so the test holds whichever of
        // the two paid.
        Assert.NotEqual((before.Coins, before.Powerups.Values.Sum()), (after.Coins, after.Powerups.Values.Sum()));
    }
}
