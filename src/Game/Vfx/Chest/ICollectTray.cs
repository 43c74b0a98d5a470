namespace Quorvel.Pelliwick.Controller.MenuTop;

using Quorvel.Pelliwick.Domain;

/// <summary>The tray under the top menu into which prizes fly.</summary>
public interface ICollectTray
{
    /// <summary>Shows what the player had before these rewards; null takes nothing off.</summary>
    void Setup(List<ConsumableReward>? rewards);

    ICollectTrayItem GetRewardController(RewardType reward);
}

/// <summary>Counts one kind of thing in the tray.</summary>
public interface ICollectTrayItem
{
    /// <summary>Where its prizes land.</summary>
    Element Element { get; }

    void BackgroundBlink();

    void Increment(int amount);
}
