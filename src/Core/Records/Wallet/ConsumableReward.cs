/*
 * Pairs a kind of reward with its number.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>Something won, and how many of it.</summary>
public sealed class ConsumableReward : IConsumableReward
{
    public ConsumableReward() { }

    public ConsumableReward(RewardType item, int count) => (Item, Count) = (item, count);

    /// <summary>
    /// Both keys must be there, or the indexer throws; the cast also lets through numbers that
    /// RewardType does not name.
    /// </summary>
    public ConsumableReward(Dictionary<string, object?> json)
    {
        Item = (RewardType)json["Item"].AsInt();
        Count = json["Count"].AsInt();
    }

    public RewardType Item { get; set; }
    public int Count { get; set; }
}
