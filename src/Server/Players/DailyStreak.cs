namespace Quorvel.Pelliwick.Server.Players;

using System.Globalization;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Counts the days in a row on which a player solved a puzzle, and pays for every seventh.</summary>
static class DailyStreak
{
    const int Week = 7;
    const int RecoveryPrice = 80;

    static readonly Prize[] Prizes = [Prize.Coins(20), Prize.Powerup(2)];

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
        routes.Post("Streak/Get", (call, player) => Status(player, call.Time("dtu")));
        routes.Post("Streak/PuzzleComplete", (call, player) =>
        {
            var now = call.Time("dtu");
            var prizes = (JsonArray)player.Visit.Once(call.Claim, () => Advance(call, player, DateOnly.FromDateTime(now)))!;
            return new JsonObject
            {
                ["DailyStreakStatus"] = Status(player, now),
                ["RewardChest"] = new JsonObject
                {
                    ["ChestContents"] = prizes,
                    ["PlayerRefresh"] = Wallet.Refresh(player),
                    ["ChestValue"] = prizes.Count,
                },
            };
        });
    }

    /// <summary>Counts the day, unless it is counted already, and pays what it brings.</summary>
    static JsonArray Advance(Call call, Player player, DateOnly today)
    {
        if (player.Days > 0 && today <= player.LastDay)
            return [];

        var recovery = call.Has("recoveryOption") ? (Recovery)call.Number("recoveryOption", 1, 3) : Recovery.None;
        player.Days = GoesOn(player, today, recovery) ? player.Days + 1 : 1;
        player.LastDay = today;
        if (player.Days % Week != 0)
            return [];
        foreach (var prize in Prizes)
            prize.GiveTo(player);
        return Prize.Records(Prizes);
    }

    static bool GoesOn(Player player, DateOnly today, Recovery recovery)
    {
        if (player.Days == 0 || today <= player.LastDay.AddDays(1))
            return player.Days > 0;
        if (recovery is not (Recovery.Video or Recovery.Coins) || today > player.LastDay.AddDays(2))
            return false;
        if (recovery is Recovery.Coins)
            player.Coins =
                player.Coins >= RecoveryPrice
                    ? player.Coins - RecoveryPrice
                    : throw new Refusal(AnswerStatus.Error, "There are not enough coins.");
        return true;
    }

    /// <summary>
    /// The day after the last one keeps the streak, the next one can still mend it. Who has none has nothing to lose.
    /// </summary>
    static JsonObject Status(Player player, DateTime now)
    {
        var last = player.Days == 0 ? DateOnly.FromDateTime(now) : player.LastDay;
        return new()
        {
            ["StreakNumber"] = player.Days,
            ["LastRegisteredDate"] = player.LastDay.ToDateTime(default).ToString("s", CultureInfo.InvariantCulture),
            ["TimeUntilExpiration"] = Until(last.AddDays(2)),
            ["TimeUntilUnrecoverable"] = Until(last.AddDays(3)),
            ["RecoveryPrice"] = RecoveryPrice,
        };

        string Until(DateOnly day) => (day.ToDateTime(default) - now).ToString("c", CultureInfo.InvariantCulture);
    }
}
