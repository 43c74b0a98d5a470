/*
 * Takes power-ups and coins from players and tells them what they have. Both consuming routes end
 * in Use, which empties the stock first and then charges coins. Uses with a claim id go through
 * UseOnce, so that one reported twice is charged once. Refresh builds the wallet that other
 * classes put into their answers too, and must be called after the changes it is to show.
 */
namespace Quorvel.Pelliwick.Server.Players;

using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Coins and power-ups. The game shows what it is told here and never adds anything up itself.</summary>
sealed class Wallet(FixedAnswers answers)
{
    /// <summary>
    /// Serves as the route and as the key of the fixed answer that Letters starts from.
    /// </summary>
    public const string LettersRoute = "Player/GetAlgoritmoDePropagacao";

    const int MostUsesAtOnce = 1000;

    /// <summary>
    /// The number is what requests and the player's stock use; the name finds the price in the
    /// answer for Powerup/Config.
    /// </summary>
    static readonly (int Powerup, string Name)[] Powerups = [(1, "RvlLtr"), (2, "RvlWrd"), (3, "LtrRn"), (4, "Angrm")];

    public void AddTo(Routes routes)
    {
        routes.Post("Powerup/Consume", (call, player) =>
        {
            UseOnce(player, call.Claim, call.Number("powerup"));
            return Refresh(player);
        });
        routes.Post("Powerup/ConsumeOffline", (call, player) =>
        {
            var uses = call.Entries("claims").ToArray();
            // The last key of an entry is the claim id, its value the power-up. Each use has a
            // claim of its own, so a list sent again with one new entry charges that entry alone.
            foreach (var (claim, powerup) in uses)
                UseOnce(player, Guid.TryParse(claim[^1], out var id) ? id : throw Refusal.Wrong("claims"), Number(powerup));

            // Older games tell their number alone, by puzzle and power-up.
            if (uses.Length == 0)
                foreach (var (keys, count) in call.Entries("powerupsConsumidos"))
                    Use(player, Number(keys[^1]), Number(count));
            return Refresh(player);

            // Unreadable text becomes 0, which Use refuses both as a power-up and as a count.
            static int Number(string text) => int.TryParse(text, out var number) ? number : 0;
        });
        routes.Post(LettersRoute, Letters);
        routes.Post("Player/AtualizarAlgoritmoDePropagacao", (call, player) =>
        {
            var answer = Letters(call);
            answer["Player"] = Refresh(player);
            return answer;
        });
    }

    /// <summary>How many letters solved answers give to the others: the more, the easier the player wants it.</summary>
    JsonObject Letters(Call call)
    {
        var answer = answers.First(LettersRoute);
        answer["Propagacao"]!["IndiceAlgoritmoDePropagacao"] = call.Track.Letters;
        return answer;
    }

    /// <summary>
    /// NextReward is 0 when the daily chest is ready. Otherwise the seconds are rounded up, so that
    /// a last 0.2 seconds is told as 1 and not as ready.
    /// </summary>
    public static JsonObject Refresh(Player player) =>
        new()
        {
            ["NextReward"] = player.Calendar.IsNewDaySince(player.Rewards.LastDaily)
                ? 0
                : (int)Math.Ceiling(player.Calendar.UntilTomorrow.TotalSeconds),
            ["DailyRewardAmount"] = DailyChest.Coins(player),
            ["Coins"] = player.Coins,
            ["Powerups"] = new JsonObject(
                player.Powerups.Select(stock => KeyValuePair.Create<string, JsonNode?>($"{stock.Key}", stock.Value))
            ),
            ["Buyer"] = false,
        };

    /// <summary>
    /// There is nothing to tell a repeated claim, so null is recorded merely to mark it as done. An
    /// empty claim id is charged each time.
    /// </summary>
    void UseOnce(Player player, Guid claim, int powerup) => player.Visit.Once(claim, () =>
        {
            Use(player, powerup, 1);
            return null;
        });

    /// <summary>Takes from the stock as long as there is one, and coins for the rest.</summary>
    void Use(Player player, int powerup, int count)
    {
        // For an unknown number FirstOrDefault gives a pair whose name is null, and that is
        // refused before the stock is touched.
        var name = Powerups.FirstOrDefault(known => known.Powerup == powerup).Name ?? throw Refusal.Wrong("powerup");
        if (count is < 1 or > MostUsesAtOnce)
            throw Refusal.Wrong("powerup");

        // With 2 in stock and a count of 5, 2 come from the stock and 3 are charged.
        var fromStock = Math.Min(player.Powerups.GetValueOrDefault(powerup), count);
        player.Powerups[powerup] = player.Powerups.GetValueOrDefault(powerup) - fromStock;
        var price = answers.First("Powerup/Config")[name]!["Prc"]!.GetValue<int>();
        // Coins stop at 0: a use that costs more than the player has takes what is there and is
        // not refused.
        player.Coins = Math.Max(0, player.Coins - (price * (count - fromStock)));
    }
}
