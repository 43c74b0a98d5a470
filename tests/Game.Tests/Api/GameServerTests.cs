/*
 * Plays the game's services against a real GameServer, where other tests have canned answers. In
 * the first test they talk to it directly. In the other two, TestServer stands between them as a
 * relay: it passes requests on to the real server and can withhold or refuse the answers. This
 * shows that repeating a request whose answer was lost changes the player's account once. Requests
 * finish only while the game is played, so the helpers start one and then call PlayUntil.
 */
namespace Quorvel.Pelliwick.Tests.Api;

using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Qson;
using Quorvel.Service.Interface;
using Player = Quorvel.Pelliwick.Domain.Player;

/// <summary>The game and its own server, as they meet in <c>./play</c>.</summary>
public sealed class GameServerTests : IDisposable
{
    const string English = "1aca585a-8e15-3029-89a0-54aa078acec2";

    readonly TestGame game = new();
    readonly GameServer server;

    public GameServerTests()
    {
        // The server shares the game's folder and clock. It must run before BaseService starts,
        // since its address is known only then.
        server = GameServer.Start(game.Folder.Path, clock: game.Clock).Result;
        BaseService.Start(game, server.Address, game.Folder);
        AssetBundleDownloadService.Init();
        ImageDownloadService.Init();
    }

    public void Dispose()
    {
        // The server goes first, because it works in the folder that belongs to the game.
        server.DisposeAsync().AsTask().Wait();
        game.Dispose();
    }

    /// <summary>
    /// Sends a form and plays until the answer comes. Returns null when the game asks for a restart
    /// instead, as it does once the server no longer accepts the token.
    /// </summary>
    Response? Post(string route, params (string Name, string Value)[] fields)
    {
        var form = new WebForm();
        foreach (var (name, value) in fields)
            form.AddField(name, value);
        Response? answer = null;
        BaseService.Post(route, form, found => answer = found);
        game.Player.PlayUntil(() => answer is not null || game.Asked.Contains("restart"));
        return answer;
    }

    [Fact]
    public void A_player_logs_in_opens_a_world_sees_its_pictures_and_leaves_for_good()
    {
        // A fresh device id makes the server create a new player, whose token goes with the
        // requests that follow.
        var player = new Player(BaseService.ParseRecord(Post("Player/login", ("deviceId", $"{Guid.NewGuid()}"))!, 0)!);
        var token = ("token", $"{player.Token}");
        var world = Post("Puzzle/GetMundo", token, ("lang", English), ("mundo", "2"))!;
        Assert.Equal("Coral Hush", new Mundo(BaseService.DeserializeRecord(world, 0)!).Nome);
        // Record 0 is the world in plain form; record 1 is an encrypted text that holds the JSON
        // list of its 100 puzzles.
        Assert.Equal(
            100,
            JsonText.Read(Crypto.Decrypt((string)world.Records![1]!)).AsRecords(static puzzle => new Puzzle(puzzle, "en")).Count
        );

        // The bundle service looks up a world's address in the local store, so the asset records
        // must be saved before world 2 is asked for.
        foreach (
            var asset in BaseService
                .ParseRecord(Post("Puzzle/MundoResumo", token)!, 0)!["MundosAssets"]
                .AsRecords(static asset => new MundoAsset(asset))
                .Take(2)
        )
            game.Store.Save(typeof(MundoAsset), asset);
        (AssetBundleCache? Bundle, string? Error)? map = null;
        AssetBundleDownloadService.GetAssetBundleForWorld(2, (bundle, error, _) => map = (bundle, error));
        game.Player.PlayUntil(() => map is not null);
        Assert.Null(map!.Value.Error);
        Assert.Equal(641, map.Value.Bundle!.LoadAsset<Sprite>("ground-2")!.Size.X);

        var avatar = new MyProfile(BaseService.ParseRecord(Post("Profile/Me", token)!, 0)!).CurrentAvatar;
        (Sprite?, string?)? face = null;
        ImageDownloadService.LoadImage($"{avatar}", $"{server.Address}Avatar/Get?id={avatar}", (sprite, error) =>
            face = (sprite, error)
        );
        game.Player.PlayUntil(() => face is not null);
        Assert.NotNull(face!.Value.Item1);

        // Once the data is erased the token is worthless: the next request gets no answer, but
        // signs the player out, forgets the consent, asks for a restart and empties the local
        // store.
        Assert.True(Post("Player/ErasePersonalData", token)!.Ok);
        Assert.Null(Post("Profile/Me", token));
        Assert.Equal(["sign out", "forget consent", "restart"], game.Asked);
        Assert.Empty(game.Store.GetCollection<MundoAsset>().FindAll());
    }

    /// <summary>The server hears everything, but its answers get lost.</summary>
    [Fact]
    public void What_the_player_asks_for_again_is_paid_sold_and_counted_once()
    {
        using var road = new HttpClient();
        var lost = false;
        // The relay passes the request on and waits for the real answer before it looks at "lost".
        // The server has therefore done its work even when nothing is sent back and the connection
        // just closes.
        game.Server.Answer = (request, stream) =>
        {
            var type = request.Body.StartsWith('{') ? "application/json" : "application/x-www-form-urlencoded";
            var answer = road.PostAsync(server.Address + request.Path[1..], new StringContent(request.Body, Encoding.UTF8, type));
            var body = answer.Result.Content.ReadAsByteArrayAsync().Result;
            if (!lost)
                TestServer.Send(stream, body);
        };
        // Login still goes straight to the real server; only after the player is saved is the game
        // pointed at the relay.
        var player = new Player(BaseService.ParseRecord(Post("Player/login", ("deviceId", $"{Guid.NewGuid()}"))!, 0)!);
        game.Store.Save(typeof(Player), player);
        BaseService.Start(game, game.Server.Url, game.Folder);
        var coins = player.Coins;

        Twice(static done =>
            RewardService.RedeemCode("ZUBOZUB", (success, result, _, _, _) => done(success && (int)result == 1))
        );
        // The server heard the code twice, but the 10 coins are added once, and the second try
        // still reports success.
        coins += 10;
        Assert.Equal(coins, PlayerService.GetPlayer()!.Coins);

        // The avatar's id is computed, not looked up: the first 16 bytes of the SHA-256 of this
        // text, read as a Guid.
        var tiger = new Guid(SHA256.HashData("avatar\ntiger"u8).AsSpan(0, 16));
        Twice(done => PlayerProfileService.BuyAvatar(tiger, done));
        coins -= 50;
        Assert.Equal(coins, PlayerService.GetPlayer()!.Coins);

        // The second try does not track again but sends what the failed one left scheduled. That
        // call takes no callback, so CheckLocal tells when it is through. Progress must be 1, not
        // 2.
        Twice(
            static done => AchievementService.Track(["achievement.puzzle"], done),
            done =>
            {
                AchievementService.TrackearAchievementsAgendados();
                game.Player.PlayUntil(static () => AchievementService.CheckLocal());
                done(true);
            }
        );
        Assert.Equal(1, AchievementService.FindByIdentificador("achievement.puzzle.[5]")!.Progresso);

        var (puzzle, letters) = (Guid.NewGuid(), PlayerService.GetPlayer()!.GetPowerupAmount(PowerupType.REVEAL_LETTER));
        // The use gets its id once, before the first try. Both tries refer to that id, so one
        // letter is taken and not two.
        var use = PowerupService.AgendarConsumoDePowerup(puzzle, PowerupType.REVEAL_LETTER, Guid.Parse(English));
        Twice(done => PowerupService.Consume(puzzle, use, done), PowerupService.ConsumirPowerupsAgendados);
        Assert.Equal(letters - 1, PlayerService.GetPlayer()!.GetPowerupAmount(PowerupType.REVEAL_LETTER));

        // A reward that waits is not given up when the next try fails too.
        lost = true;
        RewardService.ScheduleClaimAdReward(ClaimRewardType.PUZZLE_FINISH, 5);
        Replay();
        lost = false;
        Replay();
        Assert.Equal(coins + 5, PlayerService.GetPlayer()!.Coins);

        // Asks once with the answer lost, which must report failure, and once with the road open,
        // which must succeed. The failed call leaves the game thinking it is offline, so the
        // connection is checked in between.
        void Twice(Action<Action<bool>> ask, Action<Action<bool>>? again = null)
        {
            lost = true;
            Assert.False(Try(ask));
            lost = false;
            Assert.True(Try(InternetService.Instance.CheckInternetNow));
            game.Player.PlayUntil(InternetService.Instance.HasInternet);
            Assert.True(Try(again ?? ask));
        }

        bool Try(Action<Action<bool>> ask)
        {
            bool? done = null;
            ask(ok => done = ok);
            game.Player.PlayUntil(() => done is not null);
            return done!.Value;
        }

        // Claiming has no callback; the flag falls when the run is over, whether or not the reward
        // was paid.
        void Replay()
        {
            RewardService.ClaimScheduledAdRewards();
            game.Player.PlayUntil(static () => !RewardService.ClaimingScheduledAdRewards);
        }
    }

    [Fact]
    public void Languages_and_countries_arrive_on_the_second_road_when_the_first_one_is_barred()
    {
        using var road = new HttpClient();
        var barred = true;
        game.Server.Answer = (request, stream) =>
        {
            // The very first request is refused with 400 and never reaches the real server. The
            // first update therefore fails and leaves no languages behind, and the second one gets
            // through.
            if (barred)
            {
                barred = false;
                TestServer.Send(stream, "{}", status: 400);
                return;
            }
            // The content type is copied from the request with any parameters it has, because the
            // real server needs it to read the body. TestServer joins the header lines with '\n',
            // so they are split there, and then at the first colon.
            var type = request
                .Headers.Split('\n')
                .First(static line => line.StartsWith("Content-Type:", StringComparison.OrdinalIgnoreCase))
                .Split(':', 2)[1];
            using var body = new StringContent(request.Body);
            body.Headers.ContentType = MediaTypeHeaderValue.Parse(type.Trim());
            TestServer.Send(
                stream,
                road.PostAsync(server.Address + request.Path[1..], body).Result.Content.ReadAsByteArrayAsync().Result
            );
        };
        var languages = game.GetService<ILanguageService>();
        Assert.False(Update(languages.UpdateLanguages));
        Assert.False(languages.CheckLocal());
        Assert.True(Update(languages.UpdateLanguages));
        Assert.Equal(11, languages.List().Count);
        Assert.True(Update(done => game.GetService<ICountryService>().UpdateCountries(done, false)));
        Assert.True(game.GetService<ICountryService>().CheckLocal());

        bool Update(Action<Action<IServiceResponse<bool>>> ask)
        {
            bool? ok = null;
            ask(answer => ok = answer.Ok);
            game.Player.PlayUntil(() => ok is not null);
            return ok!.Value;
        }
    }
}
