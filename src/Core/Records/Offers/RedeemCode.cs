namespace Quorvel.Pelliwick.Service.Model;

using Quorvel.Service.Model.Interface;

/// <summary>What a redeemed code brings.</summary>
public sealed class RedeemCode : IModel
{
    public PlayerRefresh? PlayerRefresh { get; set; }
    public Reward? Reward { get; set; }
}

public sealed class Reward : IModel
{
    public List<ConsumableReward>? ChestContents { get; set; }
    public BookReward? BookReward { get; set; }

    /// <summary>A number of the reward service's <c>RedeemResultType</c>.</summary>
    public int ResultType { get; set; }
}
