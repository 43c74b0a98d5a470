/*
 * Shows the wallet without setters, though the Powerups dictionary itself can be changed.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

public interface IPlayerRefresh
{
    int NextReward { get; }
    int DailyRewardAmount { get; }
    int Coins { get; }
    Dictionary<int, int> Powerups { get; }
    bool Buyer { get; }
}
