/*
 * Holds the wallet's values, filled from single values, from parsed JSON or through the setters;
 * nothing is merged with an earlier state.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>The new state of the wallet, whole, as an answer of the server brings it.</summary>
public sealed class PlayerRefresh : IPlayerRefresh
{
    public PlayerRefresh() { }

    /// <summary>
    /// Keeps the given dictionary itself, so later changes to it show here too.
    /// </summary>
    public PlayerRefresh(int nextReward, int dailyRewardAmount, int coins, Dictionary<int, int> powerups, bool buyer) =>
        (NextReward, DailyRewardAmount, Coins, Powerups, Buyer) = (nextReward, dailyRewardAmount, coins, powerups, buyer);

    /// <summary>
    /// A missing key throws, so no half-filled wallet comes out.
    /// </summary>
    public PlayerRefresh(Dictionary<string, object?> json)
    {
        NextReward = json["NextReward"].AsInt();
        DailyRewardAmount = json["DailyRewardAmount"].AsInt();
        Coins = json["Coins"].AsInt();
        Powerups = json["Powerups"].AsIntsByNumber();
        Buyer = json["Buyer"].AsBoolean();
    }

    public int NextReward { get; set; }
    public int DailyRewardAmount { get; set; }
    public int Coins { get; set; }
    public Dictionary<int, int> Powerups { get; set; } = [];
    public bool Buyer { get; set; }
}
