/*
 * Turns the wallet's transport models into domain objects, copying value by value.
 */
namespace Quorvel.Pelliwick.Service.DomainHelper;

using Quorvel.Pelliwick.Domain;

public static class ConsumableRewardHelper
{
    public static IConsumableReward ToDomain(Model.ConsumableReward model) =>
        new ConsumableReward((RewardType)model.Item, model.Count);
}

public static class PlayerRefreshHelper
{
    /// <summary>
    /// Powerups must not be null, and two text keys that give the same number make ToDictionary
    /// throw.
    /// </summary>
    public static IPlayerRefresh ToDomain(Model.PlayerRefresh model) =>
        new PlayerRefresh(
            model.NextReward,
            model.DailyRewardAmount,
            model.Coins,
            model.Powerups!.ToDictionary(powerup => powerup.Key.AsInt(), powerup => powerup.Value),
            model.Buyer
        );
}
