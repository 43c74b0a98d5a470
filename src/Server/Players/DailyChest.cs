namespace Quorvel.Pelliwick.Server.Players;

/// <summary>The chest of the day, and the royal one that follows it. What they hold changes from day to day.</summary>
static class DailyChest
{
    /// <summary>One for each day, over and over again.</summary>
    static readonly Chest[] Chests = [new(5, 1), new(8, 1), new(5, 2), new(10, 1), new(6, 2), new(12, 1), new(15, 2)];

    /// <summary>In place of the coins, every third royal chest brings money for books to those who have a library.</summary>
    const int RoyalRevu = 40;

    public static int Coins(Player player) => Of(player).Coins;

    /// <param name="powerups">Those that the player knows.</param>
    public static List<Prize> Open(Player player, int[] powerups) =>
        [Prize.Coins(Of(player).Coins), Prize.Powerup(powerups[player.DayNumber % powerups.Length], Of(player).Powerups)];

    /// <summary>Worth twice as much, and with other helpers.</summary>
    public static List<Prize> OpenRoyal(Player player, int[] powerups) =>
        [
            player.Library.Puzzles > 0 && player.DayNumber % 3 == 2 ? Prize.Revu(RoyalRevu) : Prize.Coins(Of(player).Coins * 2),
            Prize.Powerup(powerups[(player.DayNumber + 1) % powerups.Length], Of(player).Powerups + 1),
        ];

    static Chest Of(Player player) => Chests[player.DayNumber % Chests.Length];

    readonly record struct Chest(int Coins, int Powerups);
}
