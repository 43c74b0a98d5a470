/*
 * Lets a holder read and also change a reward.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

public interface IConsumableReward
{
    RewardType Item { get; set; }
    int Count { get; set; }
}
