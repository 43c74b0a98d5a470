namespace Quorvel.Pelliwick.Controller.Chest;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.MenuTop;

/// <summary>What a chest is made of, whatever it is for.</summary>
public sealed class ChestParts
{
    public required Figure Skull { get; init; }

    /// <summary>Rises behind the open chest; whoever lets the chest fade lets this fade as well.</summary>
    public required Graphic Beams { get; init; }

    public required Func<MapChestRewardController> ChestRewardTemplate { get; init; }

    /// <summary>Holds the prizes.</summary>
    public required Element RewardsContainer { get; init; }

    /// <summary>At the height to which each prize leaps out.</summary>
    public required Element OutPosition { get; init; }

    // At the heights where prizes rest: in the middle, at the ends of a row, and above the others.
    public required Element IdleCenterPosition { get; init; }

    public required Element IdleSidesPosition { get; init; }

    public required Element IdleTopPosition { get; init; }

    public required SkipChestAnimationController SkipAnim { get; init; }

    public required ICollectTray CollectTray { get; init; }
}
