/*
 * Shows and hides the tray of counters that prizes fly into. Setup chooses which items are visible
 * and starts each one lower by what is still to arrive; the code that flies the prizes then
 * fetches an item with GetRewardController and raises it as they land. Show and Hide share one
 * tween, so either can break off the other.
 */
namespace Quorvel.Pelliwick.Controller.MenuTop;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Vfx;

/// <summary>Comes down over the top bar while prizes fly into it, and counts what the player has.</summary>
public sealed class PowerupCollectTrayController : Component, ICollectTray
{
    const float UnsafePart = 0.75f;

    Tween? tween;

    public required IReadOnlyDictionary<RewardType, PowerupCollectTrayItemController> Items { get; init; }

    public Element Rect => Element;

    public void Setup(List<ConsumableReward>? rewards)
    {
        var manyPowerups = PowerupService.CanSeeMultiPowerup();
        var library = GameManager.Instance.GetService<ILibraryService>().ShouldShowLibraryFeatures();
        foreach (var (type, item) in Items)
        {
            // Coins and the letter power-up are always shown, Revu only with the library, and the
            // rest once the player can see several power-ups.
            item.Element.Active = type switch
            {
                RewardType.COIN or RewardType.POWERUP_REVEAL_LETTER => true,
                RewardType.Revu => library,
                _ => manyPowerups,
            };
            // Hidden items are not set up. If a type is listed twice, the last entry counts: with
            // 200 coins and rewards of 20 and then 50, the counter starts at 150.
            if (item.Element.Active)
                item.Setup(type, rewards?.LastOrDefault(reward => reward.Item == type)?.Count ?? 0);
        }
    }

    public void Show()
    {
        // Stops a running Hide, whose last step would switch the tray off again.
        VfxUtils.KillTween(tween);
        Element.Active = true;
        Element.Y = Element.Height;
        // Items must hold COIN, as this lookup throws without it.
        var coins = Items[RewardType.COIN].Face;
        coins.Y = coins.Height;
        tween = new Sequence().Append(Element.MoveYTo(0, 0.5).With(Ease.OutCubic)).Join(coins.MoveYTo(0, 0.8).With(Ease.OutBack));
    }

    public void Hide()
    {
        VfxUtils.KillTween(tween);
        var coins = Items[RewardType.COIN].Face;
        tween = new Sequence()
            .Insert(0, coins.MoveYTo(coins.Height, 0.3).With(Ease.InBack))
            .Insert(0.2, Element.MoveYTo(Element.Height, 0.5).With(Ease.OutCubic))
            .Then(() => Element.Active = false);
    }

    public PowerupCollectTrayItemController GetRewardController(RewardType reward) =>
        Items.TryGetValue(reward, out var item)
            ? item
            : throw new ArgumentException("[PowerupCollectTray] Unexpected reward type");

    ICollectTrayItem ICollectTray.GetRewardController(RewardType reward) => GetRewardController(reward);

    /// <summary>
    /// Show and Hide travel by this height, so it has to be extended before either runs.
    /// </summary>
    protected override void Created() => Element.Height += UnsafePart * SafeAreaUtility.UnsafeAreaTop();

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}
