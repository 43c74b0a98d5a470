namespace Quorvel.Pelliwick.Server.Players;

using System.Security.Cryptography;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>What players win outside the puzzles: daily chests, chests on the map, gifts for videos and for codes.</summary>
sealed class Rewards(FixedAnswers answers, SharedSecret secret, Library library)
{
    const int GroupsPerChest = 3;
    const int LeastChestCoins = 3,
        MostChestCoins = 8;
    const int MostVideosADay = 50;
    const string PuzzleStart = "puzzle start",
        PuzzleEnd = "puzzle end",
        Shop = "shop";
    const string Video = "video ";

    static readonly TimeSpan MemoryForRepeats = TimeSpan.FromMinutes(10);

    /// <summary>A game that got no answer sends its claim again when it next finds the server.</summary>
    static readonly TimeSpan MemoryForVideos = TimeSpan.FromDays(2);

    /// <summary>How the game shows what came of a code.</summary>
    enum CodeResult
    {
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
            CheckHash(call);
            var own = player.Rewards;
            return Paid(player, "daily", own.NextDaily <= player.Now, () =>
            {
                own.NextDaily = player.Now + DailyInterval;
                own.Receipts.Remove("double");
                return own.ToDouble = [Prize.Coins(Wallet.DailyCoins), Prize.Powerup(AnyPowerup(call, player))];
            });
        });
        foreach (var name in (string[])["DDR", "Premium_Chest"])
        {
            routes.Post("Reward/Claim/" + name, (call, player) =>
            {
                CheckHash(call);
                var prizes = player.Rewards.ToDouble;
                player.Rewards.ToDouble = null;
                return Paid(player, "double", prizes is not null, () => prizes!);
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
            var reached = group < ((progress.World - 1) * Composer.Groups) + progress.Group;
            var due = reached && (group + 1) % GroupsPerChest == 0 && group > chests.GetValueOrDefault(language, -1);
            return Paid(player, $"chest {language} {group}", due, () =>
            {
                chests[language] = group;
                return
                [
                    Prize.Coins(RandomNumberGenerator.GetInt32(LeastChestCoins, MostChestCoins + 1)),
                    Prize.Powerup(AnyPowerup(call, player)),
                ];
            });
        });

        routes.Post("Reward/PreSorteioPlacement/Zuzozur", (_, player) => Draw(player, PuzzleStart, ForPuzzleStart()));
        routes.Post("Reward/PreSorteioPlacement/You_Won", (call, player) => Draw(player, PuzzleEnd, ForPuzzleEnd(call)));
        routes.Post("Reward/Claim/Zuzozur", (call, player) =>
            ForVideo(call, player, PuzzleStart, MostVideosADay, ForPuzzleStart())
        );
        routes.Post("Reward/Claim/You_Won", (call, player) =>
            ForVideo(call, player, PuzzleEnd, MostVideosADay, ForPuzzleEnd(call))
        );
        routes.Post("Reward/Claim/Free_Tokens", (call, player) =>
        {
            CheckHash(call);
            return ForVideo(call, player, Shop, Setting("FreeTokens", "Lvd"), Setting("FreeTokens", "Nrt"));
        });

        routes.Post("Reward/Claim/RedeemCode", Redeem);
    }

    TimeSpan DailyInterval =>
        (int?)answers.First("GrupoAB/Get")["TimedReward"] switch
        {
            3 => TimeSpan.FromHours(4),
            2 => TimeSpan.FromHours(1),
            _ => TimeSpan.FromDays(1),
        };

    /// <summary>One that the player has learnt to use. On the boards of Korean and Japanese there is but the first.</summary>
    static int AnyPowerup(Call call, Player player)
    {
        int[] known = call.Language.Locale is "ko" or "ja" ? [1] : [1, .. player.Tours.Where(tour => tour is >= 2 and <= 4)];
        return known[RandomNumberGenerator.GetInt32(known.Length)];
    }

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
        var today = DateOnly.FromDateTime(player.Now);
        if (own.VideoDay != today)
        {
            own.VideoDay = today;
            own.Videos.Clear();
        }

        var id = call.IdOrNone("drawId");
        var draw = own.Draws.GetValueOrDefault(offer);
        var claim = Video + new[] { call.IdOrNone("claim"), id, Guid.NewGuid() }.First(known => known != Guid.Empty);
        var due =
            (id == Guid.Empty || id == draw?.Id)
            && own.Videos.GetValueOrDefault(offer) < mostADay
            && !own.Receipts.ContainsKey(claim);
        return Paid(player, claim, due, () =>
        {
            own.Videos[offer] = own.Videos.GetValueOrDefault(offer) + 1;
            own.Draws.Remove(offer);
            return id == Guid.Empty ? [Prize.Coins(coins)] : draw!.Prizes;
        });
    }

    static JsonObject Paid(Player player, string claim, bool due, Func<List<Prize>> prizes) =>
        new()
        {
            ["ChestContents"] = Prize.Records(
                Pay(player, claim, due, prizes) ?? throw new Refusal(AnswerStatus.Error, "There is nothing to collect.")
            ),
            ["PlayerRefresh"] = Wallet.Refresh(player),
        };

    /// <summary>Who asks again soon gets the same answer once more, and nothing else.</summary>
    static List<Prize>? Pay(Player player, string claim, bool due, Func<List<Prize>> prizes)
    {
        var (receipts, now) = (player.Rewards.Receipts, player.Now);
        foreach (var (name, receipt) in receipts)
            if (now - receipt.At > (name.StartsWith(Video, StringComparison.Ordinal) ? MemoryForVideos : MemoryForRepeats))
                receipts.Remove(name);
        if (!due)
            return receipts.GetValueOrDefault(claim)?.Prizes;

        var won = prizes();
        won.ForEach(prize => prize.GiveTo(player));
        receipts[claim] = new(now, won);
        return won;
    }

    JsonObject Redeem(Call call, Player player)
    {
        var code = call.Text("code");
        var gift = GiftCode.All.GetValueOrDefault(code);
        var used = player.Rewards.Codes.Contains(code);
        var expired = gift?.Until < DateOnly.FromDateTime(player.Now);
        var won = gift is null ? null : Pay(player, "code " + code, !used && !expired, () =>
            {
                player.Rewards.Codes.Add(code);
                return gift.Prizes;
            });
        var result = (gift, won) switch
        {
            (null, _) => CodeResult.Unknown,
            ({ Partner: true }, not null) => CodeResult.PartnerRewarded,
            (_, not null) => CodeResult.Rewarded,
            ({ Partner: true }, _) when used => CodeResult.PartnerRewardedBefore,
            _ => used ? CodeResult.Used : CodeResult.Expired,
        };
        return new()
        {
            ["Reward"] = new JsonObject
            {
                ["ChestContents"] = Prize.Records(won ?? []),
                ["BookReward"] = won is not null && gift!.Book is { } book ? library.Give(player, Book.IdOf(book)) : null,
                ["ResultType"] = (int)result,
            },
            ["PlayerRefresh"] = Wallet.Refresh(player),
        };
    }

    int ForPuzzleStart() => Setting("PuzzleStart", "Rwd");

    /// <summary>The game tells what it has promised. More than the most that it may promise is never paid.</summary>
    int ForPuzzleEnd(Call call)
    {
        CheckHash(call);
        return Math.Clamp(call.Number("coins"), 0, Videos["PuzzleComplete"]!["NGl"]!["MaxRwd"]!.GetValue<int>());
    }

    int Setting(string offer, string name) => Videos[offer]![name]!.GetValue<int>();

    void CheckHash(Call call) =>
        call.CheckHash($"{secret.Word("reward.1", 9)}{call.TextOrNone("coins")}{call.Id("token")}{secret.Word("reward.2", 14)}");
}
