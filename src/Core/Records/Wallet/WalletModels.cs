namespace Quorvel.Pelliwick.Service.Model;

using Quorvel.Service.Model.Interface;

public sealed class ConsumableReward : IModel
{
    public int Item { get; set; }
    public int Count { get; set; }
}

public sealed class PlayerRefresh : IModel
{
    public int NextReward { get; set; }
    public int DailyRewardAmount { get; set; }
    public int Coins { get; set; }
    public Dictionary<string, int>? Powerups { get; set; }
    public bool Buyer { get; set; }
}
