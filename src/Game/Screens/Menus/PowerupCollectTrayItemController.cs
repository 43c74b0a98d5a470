namespace Quorvel.Pelliwick.Controller.MenuTop;

using System.Globalization;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>Counts one kind of thing in the tray.</summary>
public sealed class PowerupCollectTrayItemController : Component, ICollectTrayItem
{
    const float Faint = 0.45f;

    int currentAmount;
    Tween? tween;

    /// <summary>All that the item shows, at rest at 0.</summary>
    public required Element Face { get; init; }

    /// <summary>Shown until the player knows the power-up.</summary>
    public required Element Lock { get; init; }

    /// <summary>Shown from then on.</summary>
    public required Element Stock { get; init; }

    public required Label Counter { get; init; }

    /// <summary>The creature that helps; null for coins and Revu.</summary>
    public Figure? Sprite { get; init; }

    /// <summary>Lights up when something lands.</summary>
    public required Box Background { get; init; }

    /// <param name="initialOffset">How many of them are still to fly in.</param>
    public void Setup(RewardType reward, int initialOffset)
    {
        var player = PlayerService.GetPlayer();
        var powerup = RewardToPowerupType(reward);
        currentAmount =
            -initialOffset
            + reward switch
            {
                RewardType.COIN => player?.Coins ?? 0,
                RewardType.Revu => GameManager.Instance.GetService<ILibraryService>().GetPlayerBookLibrary()?.Revu ?? 0,
                _ => player?.GetPowerupAmount(powerup) ?? 0,
            };
        ShowAmount();
        if (Sprite is null)
            return;
        var known = PlayerService.CompletedJogadaGuiada(powerup);
        (Stock.Active, Lock.Active, Sprite.Alpha) = (known, !known, known ? 1 : Faint);
        if (known)
            Sprite.Play(PowerupFigures.Stir);
        else
            Sprite.ClearTracks();
    }

    public void Increment(int amount)
    {
        currentAmount += amount;
        ShowAmount();
        BackgroundBlink();
    }

    public void BackgroundBlink()
    {
        VfxUtils.KillTween(tween);
        Background.Alpha = 1;
        tween = Background.FadeTo(0, 0.5).With(Ease.Linear);
    }

    public static PowerupType RewardToPowerupType(RewardType reward) =>
        reward is >= RewardType.POWERUP_REVEAL_LETTER and <= RewardType.POWERUP_ANAGRAM
            ? (PowerupType)(reward - 1)
            : PowerupType.UNKNOWN;

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void ShowAmount() => Counter.Text = currentAmount.ToString(CultureInfo.InvariantCulture);
}
