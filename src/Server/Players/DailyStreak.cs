namespace Quorvel.Pelliwick.Server.Players;

using System.Globalization;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Counts the days in a row on which a player solved a puzzle, and pays for every seventh.</summary>
static class DailyStreak
{
    const int Week = 7;

    /// <summary>Whoever has less gives all there is: nobody loses a streak for want of coins.</summary>
    const int RecoveryPrice = 25;

    static readonly Prize[] Treasure = [Prize.Coins(70), Prize.Powerup(1, 5)];

    /// <summary>How a broken streak can go on.</summary>
    enum Recovery
    {
        None,
        StartOver,
        Video,
        Coins,
    }

    public static void AddTo(Routes routes)
    {
        routes.Post("Streak/Get", (call, player) =>
        {
            CountLateDays(call, player);
            return Status(player);
        });
        routes.Post("Streak/PuzzleComplete", (call, player) =>
        {
            var prizes = (JsonArray)player.Visit.Once(call.Claim, () =>
                {
                    CountLateDays(call, player);
                    CountToday(call, player);
                    return Prize.Records(Pay(player));
                })!;
            return new JsonObject
            {
                ["DailyStreakStatus"] = Status(player),
                ["RewardChest"] = new JsonObject
                {
                    ["ChestContents"] = prizes,
                    ["PlayerRefresh"] = Wallet.Refresh(player),
                    ["ChestValue"] = prizes.Count,
                },
            };
        });
    }

    /// <summary>Counts the days on which the game did not reach the server.</summary>
    static void CountLateDays(Call call, Player player)
    {
        var today = player.Calendar.Today;
        foreach (var day in call.Texts("days").Select(ReadDay).Where(day => day <= today).Order())
        {
            var missed = player.Days == 0 ? 0 : day.DayNumber - Calendar.DayOf(player.LastDay).DayNumber - 1;
            // A streak that can still be saved is left to the player.
            if (missed >= 0 && (missed != 1 || day < today))
                Count(player, new(day.ToDateTime(default), player.Offset), goesOn: missed == 0);
        }

        static DateOnly ReadDay(string day) =>
            DateOnly.TryParseExact(day, "yyyy-MM-dd", out var told) ? told : throw Refusal.Wrong("days");
    }

    /// <summary>Counts the day, unless it is counted already.</summary>
    static void CountToday(Call call, Player player)
    {
        var missed = Missed(player);
        if (missed < 0)
            return;
        var recovery = call.Has("recoveryOption") ? (Recovery)call.Number("recoveryOption", 1, 3) : Recovery.None;
        var isSaved = missed == 1 && recovery is (Recovery.Video or Recovery.Coins);
        if (isSaved && recovery is Recovery.Coins)
            player.Coins -= PriceFor(player);
        Count(player, player.Calendar.Now, missed == 0 || isSaved);
    }

    /// <summary>How many days lie between the last one that was counted and today; less than none when today was, too.</summary>
    static int Missed(Player player) => player.Days == 0 ? 0 : player.Calendar.DaysSince(player.LastDay) - 1;

    static void Count(Player player, DateTimeOffset moment, bool goesOn)
    {
        (player.Days, player.LastDay) = (goesOn ? player.Days + 1 : 1, moment);
        if (player.Days % Week == 0)
            player.Treasures++;
    }

    static List<Prize> Pay(Player player)
    {
        if (player.Treasures == 0)
            return [];
        List<Prize> prizes = [.. Treasure.Select(prize => prize with { Count = prize.Count * player.Treasures })];
        player.Treasures = 0;
        prizes.ForEach(prize => prize.GiveTo(player));
        return prizes;
    }

    static int PriceFor(Player player) => Math.Min(player.Coins, RecoveryPrice);

    /// <summary>
    /// The day after the last one keeps the streak, the next one can still mend it. Who has none has nothing to lose.
    /// </summary>
    static JsonObject Status(Player player)
    {
        var (calendar, missed) = (player.Calendar, Missed(player));
        var last = calendar.Today.AddDays(player.Days == 0 ? 0 : -missed - 1);
        return new()
        {
            ["StreakNumber"] = missed > 1 ? 0 : player.Days,
            ["LastRegisteredDate"] = (player.Days == 0 ? default : last)
                .ToDateTime(default)
                .ToString("s", CultureInfo.InvariantCulture),
            ["TimeUntilExpiration"] = Until(last.AddDays(2)),
            ["TimeUntilUnrecoverable"] = Until(last.AddDays(3)),
            ["RecoveryPrice"] = PriceFor(player),
        };

        string Until(DateOnly day) => calendar.Until(day).ToString("c", CultureInfo.InvariantCulture);
    }
}
