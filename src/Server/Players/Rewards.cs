/*
 * Pays what players win outside the puzzles. Most claims end in Paid, which runs a delegate inside
 * Visit.Once: the delegate gives the prizes or null, null becomes a refusal, and a repeated claim
 * id gets the recorded chest without a second payment. Videos take two steps: Draw fixes the
 * prizes of an offer under an id, and ForVideo later pays them and drops the draw. Redeem keeps a
 * result number under its claim instead, because the game wants to hear why a code failed.
 */
namespace Quorvel.Pelliwick.Server.Players;

using System.Security.Cryptography;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>What players win outside the puzzles: daily chests, chests on the map, gifts for videos and for codes.</summary>
sealed class Rewards(FixedAnswers answers, SharedSecret secret, Library library)
{
    /// <summary>
    /// Groups count from 0 over the whole adventure, so chests stand at groups 2, 5, 8 and so on.
    /// </summary>
    const int GroupsPerChest = 3;
    const int LeastChestCoins = 3,
        MostChestCoins = 8;
    /// <summary>
    /// Counted for each offer by itself: 50 at the start of puzzles and another 50 at their end.
    /// </summary>
    const int MostVideosADay = 50;
    /// <summary>
    /// Keys into both Draws and Videos. The draw route and the claim route of an offer must share
    /// one, or the claim finds no draw.
    /// </summary>
    const string PuzzleStart = "puzzle start",
        PuzzleEnd = "puzzle end",
        Shop = "shop";

    /// <summary>How the game shows what came of a code.</summary>
    enum CodeResult
    {
        /// <summary>
        /// These numbers go out as ResultType and are recorded under the claim, so a changed number
        /// would alter the meaning of results already kept.
        /// </summary>
        Rewarded = 1,
        PartnerRewarded = 2,
        PartnerRewardedBefore = 3,
        Unknown = 4,
        Expired = 5,
        Used = 6,
    }

    JsonNode Videos { get; } = answers.First("Config")["Ad"]!;

    public void AddTo(Routes routes)
    {
        routes.Post("Reward/Claim/Daily", (call, player) =>
        {
            // Stands outside Paid, so it runs for a repeated claim as well, when the delegate
            // below does not.
            CheckHash(call);
            return Paid(call, player, () =>
            {
                if (!player.Calendar.IsNewDaySince(player.Rewards.LastDaily))
                    return null;
                var powerups = KnownPowerups(call, player);
                // Closes the chest until the next day. Wallet.Refresh runs after the delegate and
                // therefore already tells the seconds until tomorrow.
                player.Rewards.LastDaily = player.Calendar.Now;
                // Only laid aside here, to be fetched by one of the two routes below. A royal
                // chest left over from an earlier day is replaced.
                player.Rewards.Royal = DailyChest.OpenRoyal(player, powerups);
                return DailyChest.Open(player, powerups);
            });
        });
        foreach (var name in (string[])["DDR", "Premium_Chest"])
        {
            routes.Post("Reward/Claim/" + name, (call, player) =>
            {
                CheckHash(call);
                return Paid(call, player, () =>
                {
                    // Both routes share this one chest: whichever claims first empties it, and a
                    // new claim on either then gets null and is refused until the next daily
                    // chest.
                    var prizes = player.Rewards.Royal;
                    player.Rewards.Royal = null;
                    return prizes;
                });
            });
        }

        routes.Post("MapChest/Update", (call, player) => new JsonObject
            {
                ["Language"] = call.Language.Id,
                ["En"] = true,
                ["RateOfAppearance"] = GroupsPerChest,
                ["LastOpenedGroupIndex"] = player.Rewards.Chests.GetValueOrDefault(call.Language.Id, -1),
            });
        routes.Post("Reward/Claim/Map_Chest", (call, player) =>
        {
            var language = call.Language.Id;
            var group = call.Number("indiceGrupo", 0);
            var (progress, chests) = (player.ProgressIn(language), player.Rewards.Chests);
            // Puts the groups of all worlds in one row. Worlds count from 1 and groups from 0, so
            // world 1, group 3 gives 3: group 2 lies behind the player, group 3 does not yet.
            var reached = group < ((progress.World - 1) * Composer.Groups) + progress.Group;
            // With nothing opened the last one counts as -1, so group 2 is the first due. Only the
            // highest opened group is remembered: after group 5, the chest of group 2 can no
            // longer be had.
            var due = reached && (group + 1) % GroupsPerChest == 0 && group > chests.GetValueOrDefault(language, -1);
            return Paid(call, player, () =>
            {
                if (!due)
                    return null;
                chests[language] = group;
                // From 3 to 8 coins, both included, since GetInt32 leaves out its upper bound.
                // GetItems needs something to choose from, which KnownPowerups ensures by always
                // holding 1.
                return
                [
                    Prize.Coins(RandomNumberGenerator.GetInt32(LeastChestCoins, MostChestCoins + 1)),
                    Prize.Powerup(RandomNumberGenerator.GetItems(KnownPowerups(call, player), 1)[0]),
                ];
            });
        });

        routes.Post("Reward/PreSorteioPlacement/Zuzozur", (_, player) => Draw(player, PuzzleStart, ForPuzzleStart()));
        routes.Post("Reward/PreSorteioPlacement/You_Won", (call, player) => Draw(player, PuzzleEnd, ForPuzzleEnd(call)));
        routes.Post("Reward/Claim/Zuzozur", (call, player) =>
            ForVideo(call, player, PuzzleStart, MostVideosADay, ForPuzzleStart())
        );
        // ForPuzzleEnd is worked out before ForVideo starts, so the hash is checked even when an
        // earlier draw decides the prize.
        routes.Post("Reward/Claim/You_Won", (call, player) =>
            ForVideo(call, player, PuzzleEnd, MostVideosADay, ForPuzzleEnd(call))
        );
        routes.Post("Reward/Claim/Free_Tokens", (call, player) =>
        {
            CheckHash(call);
            // No route here draws for the shop. A claim without a drawId gets the amount of the
            // settings, and one that names a draw finds none and is refused.
            return ForVideo(call, player, Shop, Setting("FreeTokens", "Lvd"), Setting("FreeTokens", "Nrt"));
        });

        routes.Post("Reward/Claim/RedeemCode", Redeem);
    }

    /// <summary>Those that the player has learnt to use. On the boards of Korean and Japanese there is but the first.</summary>
    static int[] KnownPowerups(Call call, Player player) =>
        call.Language.Locale is "ko" or "ja" ? [1] : [1, .. player.Tours.Where(tour => tour is >= 2 and <= 4)];

    /// <summary>
    /// Promises but does not pay. A new draw replaces the pending one of the same offer, so only
    /// the latest id can be claimed.
    /// </summary>
    static JsonObject Draw(Player player, string offer, int coins)
    {
        var draw = new OwnRewards.Draw(Guid.NewGuid(), [Prize.Coins(coins)]);
        player.Rewards.Draws[offer] = draw;
        return new() { ["DrawId"] = draw.Id, ["ChestContents"] = Prize.Records(draw.Prizes) };
    }

    /// <summary>Pays what was drawn before the video, else what it is worth now.</summary>
    static JsonObject ForVideo(Call call, Player player, string offer, int mostADay, int coins)
    {
        var own = player.Rewards;
        // Must come before the count is read below, or yesterday's videos would use up today's. It
        // clears the counts of all offers, but leaves pending draws alone.
        if (player.Calendar.IsNewDaySince(own.VideoDay))
        {
            own.VideoDay = player.Calendar.Now;
            own.Videos.Clear();
        }

        var id = call.IdOrNone("drawId");
        var draw = own.Draws.GetValueOrDefault(offer);
        // A claim either names no draw or names the pending one; with none pending, the comparison
        // is false. The limit is tested before counting: with 49 of 50 seen one more is paid, with
        // 50 none.
        var due = (id == Guid.Empty || id == draw?.Id) && own.Videos.GetValueOrDefault(offer) < mostADay;
        return Paid(call, player, () =>
        {
            if (!due)
                return null;
            own.Videos[offer] = own.Videos.GetValueOrDefault(offer) + 1;
            // A draw pays once, and a claim without an id uses it up too. The prizes are still at
            // hand below, because the draw was fetched before.
            own.Draws.Remove(offer);
            return id == Guid.Empty ? [Prize.Coins(coins)] : draw!.Prizes;
        });
    }

    /// <param name="prizes">Gives none when nothing is due.</param>
    static JsonObject Paid(Call call, Player player, Func<List<Prize>?> prizes) =>
        new() { ["ChestContents"] = player.Visit.Once(call.Claim, () =>
            {
                // Thrown inside Once before anything is recorded, so the same claim id may be
                // tried again later.
                var won = prizes() ?? throw new Refusal(AnswerStatus.Error, "There is nothing to collect.");
                won.ForEach(prize => prize.GiveTo(player));
                // This list is what Once records and gives to a repeated claim, while the wallet
                // beside it is always the current one.
                return Prize.Records(won);
            }), ["PlayerRefresh"] = Wallet.Refresh(player) };

    JsonObject Redeem(Call call, Player player)
    {
        var code = call.Text("code");
        var gift = GiftCode.All.GetValueOrDefault(code);
        // Failures are results too and are recorded: a claim that came too late hears Expired
        // again when repeated. The cast to int is there because Once keeps JSON.
        var result = (CodeResult)player.Visit.Once(call.Claim, () => (int)Use())!.GetValue<int>();
        var won = result is CodeResult.Rewarded or CodeResult.PartnerRewarded;
        return new()
        {
            ["Reward"] = new JsonObject
            {
                ["ChestContents"] = Prize.Records(won ? gift!.Prizes : []),
                ["BookReward"] = won && gift!.Book is { } book ? library.Give(player, Book.IdOf(book)) : null,
                ["ResultType"] = (int)result,
            },
            ["PlayerRefresh"] = Wallet.Refresh(player),
        };

        // The order decides what the player hears: a code that was used and has since expired
        // counts as used, not as expired.
        CodeResult Use()
        {
            if (gift is null)
                return CodeResult.Unknown;
            if (gift.IsUsed(player, code))
                return gift.Partner ? CodeResult.PartnerRewardedBefore : CodeResult.Used;
            // The last day still counts: a code is refused only from the day after Until.
            if (gift.Until < player.Calendar.Today)
                return CodeResult.Expired;
            gift.Use(player, code);
            return gift.Partner ? CodeResult.PartnerRewarded : CodeResult.Rewarded;
        }
    }

    int ForPuzzleStart() => Setting("PuzzleStart", "Rwd");

    /// <summary>The game tells what it has promised. More than the most that it may promise is never paid.</summary>
    int ForPuzzleEnd(Call call)
    {
        CheckHash(call);
        // A negative number pays 0, and one above MaxRwd pays MaxRwd.
        return Math.Clamp(call.Number("coins"), 0, Videos["PuzzleComplete"]!["NGl"]!["MaxRwd"]!.GetValue<int>());
    }

    /// <summary>
    /// Looked up at each request; a missing offer or name throws instead of counting as 0.
    /// </summary>
    int Setting(string offer, string name) => Videos[offer]![name]!.GetValue<int>();

    /// <summary>
    /// The pieces and their order must be those the game hashes. Coins go in as the text that was
    /// sent, before any clamping, and as nothing when the request has none.
    /// </summary>
    void CheckHash(Call call) =>
        call.CheckHash($"{secret.Word("reward.1", 9)}{call.TextOrNone("coins")}{call.Id("token")}{secret.Word("reward.2", 14)}");
}
