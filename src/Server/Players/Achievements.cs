/*
 * Lists achievements with a player's progress, announces new ones and pays their coins. In builds
 * the definitions for a language and All caches them; they hold functions of a player rather than
 * results, so one list serves all players. Track counts a solved puzzle and collects the keys
 * newly earned, then List turns definitions into the answer and marks earned ones as announced.
 * ClaimReward pays once for each key, which it records in the player's Claimed.
 */
namespace Quorvel.Pelliwick.Server.Players;

using System.Collections.Concurrent;
using System.Globalization;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Web;

/// <summary>What a player can be proud of, and the coins that come with it.</summary>
sealed class Achievements(Texts texts, Adventure adventure)
{
    /// <summary>
    /// Both the identifier looked for in a report and the start of the puzzle achievements' keys.
    /// </summary>
    const string Puzzle = "achievement.puzzle";
    const int CoinsForWorld = 50,
        CoinsForFriends = 20;

    /// <summary>
    /// Each goal counts from zero and pays separately: ten solved puzzles earn the first three, 5 +
    /// 10 + 15 = 30 coins in all.
    /// </summary>
    static readonly (int Goal, int Coins)[] Puzzles = [(1, 5), (5, 10), (10, 15), (50, 30), (150, 60), (500, 150)];

    readonly ConcurrentDictionary<ContentLanguage, Achievement[]> known = [];

    public void AddTo(Routes routes)
    {
        routes.Post("Achievement/List", (call, player) => List(call, player, []));
        routes.Post("Achievement/Track", (call, player) =>
        {
            // A report tells of one puzzle. Finished worlds are named too, but the progress tells of them.
            var news = player.Visit.Once(call.Claim, () =>
            {
                // Counted before the filter below runs, so the puzzle that reaches a goal earns it
                // in the same report. Naming the identifier twice still counts once.
                if (call.Texts("identificadores").Contains(Puzzle))
                    player.PuzzlesSolved++;
                return new JsonArray([
                    .. All(call)
                        .Where(one => one.IsEarnedBy(player) && !player.Announced.Contains(one.Key))
                        .Select(static one => (JsonNode)one.Key),
                ]);
            });
            // The keys must be gathered before this call, because List adds them to Announced.
            // Passing them on matters when Once gives back an earlier array: they are announced by
            // then, yet still shown as news.
            return List(call, player, [.. news!.AsArray().Select(static key => key!.GetValue<string>())]);
        });
        routes.Post("Achievement/ClaimReward", (call, player) =>
        {
            var id = call.Id("achievement");
            // An unknown id and an achievement not yet earned are refused alike.
            if (All(call).FirstOrDefault(one => one.Id == id) is not { } achievement || !achievement.IsEarnedBy(player))
                throw new Refusal(AnswerStatus.Error, "There is nothing to collect.");

            // Who asks again did not hear the answer.
            if (player.Claimed.Add(achievement.Key))
                player.Coins += achievement.Coins;
            return new JsonObject { ["Achievements"] = List(call, player, []), ["Player"] = Wallet.Refresh(player) };
        });
    }

    /// <param name="news">To be told of once more.</param>
    JsonArray List(Call call, Player player, string[] news) =>
        new([
            .. All(call)
                .Select(achievement =>
                {
                    // For worlds, done is below zero until the player gets there, hence the clamp
                    // and the display rule below. Announced.Add runs only for earned ones, so
                    // plain listing also uses up the notification.
                    var (key, done, earned) = (achievement.Key, achievement.Done(player), achievement.IsEarnedBy(player));
                    return new JsonObject
                    {
                        ["Id"] = achievement.Id,
                        ["Identificador"] = key,
                        ["Nome"] = achievement.Name,
                        ["Descricao"] = achievement.Description,
                        ["Progresso"] = Math.Clamp(done, 0, achievement.Goal),
                        ["Meta"] = achievement.Goal,
                        ["Claimed"] = player.Claimed.Contains(key),
                        // Not the worlds that are still far away.
                        ["DisplayBeforeEarned"] = done >= 0,
                        ["ShowNotification"] = earned && (player.Announced.Add(key) || news.Contains(key)),
                        ["Claimable"] = earned,
                        ["CoinsReward"] = achievement.Coins,
                    };
                }),
        ]);

    /// <summary>
    /// Two first calls in one language may both build the list, but only one is kept.
    /// </summary>
    Achievement[] All(Call call) => known.GetOrAdd(call.Reading, language => [.. In(language)]);

    IEnumerable<Achievement> In(ContentLanguage language)
    {
        foreach (var (goal, coins) in Puzzles)
        {
            var key = $"achievement_puzzle_{goal}";
            yield return new(
                $"{Puzzle}.[{goal}]",
                texts[language, key],
                texts[language, key + "_text"],
                static player => player.PuzzlesSolved,
                goal,
                coins
            );
        }

        // The number of puzzles in one world.
        const int size = Composer.Groups * Composer.PlacesPerGroup;
        foreach (var (place, name) in adventure.WorldNames(language).Index())
        {
            var text = string.Format(CultureInfo.InvariantCulture, texts[language, "achievement_world_text"], place + 1);
            // Puzzles that lie before this world. For the second world it equals size: one puzzle
            // short of it gives -1 and hides the world, exactly size gives 0 and shows it, twice
            // size earns it.
            var before = place * size;
            yield return new(
                $"achievement.world.[{place + 1}]",
                name,
                text,
                player => player.Furthest.PuzzlesDone - before,
                size,
                CoinsForWorld
            );
        }

        // Paid by the game when it happens, and never listed.
        yield return new(
            "achievement.facebookconnect",
            "",
            texts[language, "achievement_connect"],
            static player => player.Member.Length > 0 ? 1 : 0,
            1,
            CoinsForFriends
        );
    }

    /// <summary>
    /// Done may be negative or exceed Goal. Claimed and Announced store Key, so a changed key would
    /// count as neither paid nor announced.
    /// </summary>
    sealed record Achievement(string Key, string Name, string Description, Func<Player, int> Done, int Goal, int Coins)
    {
        /// <summary>
        /// Derived from Key alone, so it is the same in each language, and a claim may come in
        /// another language than the list did.
        /// </summary>
        public Guid Id { get; } = ContentId.Of(Key);

        public bool IsEarnedBy(Player player) => Done(player) >= Goal;
    }
}
