/*
 * Shows one reward as a picture with an amount and sends it to its counter in the tray. Init comes
 * first: it chooses picture and text and remembers the counter and the amount. PocketAnimation
 * then flies there, and on landing, halfway through its one second, plays the sound and raises the
 * counter; onComplete follows at the end.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using System.Globalization;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;

/// <summary>One prize, which flies into the tray that counts such things.</summary>
public sealed class MapChestRewardController : Component
{
    /// <summary>
    /// Limits the text only: 1000 reads "999+", yet the tray is still given 1000.
    /// </summary>
    const int MostShown = 999;

    /// <summary>By the place of the prize in its row.</summary>
    static readonly SoundClip[] SoundEffects = Array.ConvertAll([1, 2, 3, 4, 5], static place =>
        SoundManager.Effect($"prize_appears_{place}")
    );

    /// <summary>
    /// A kind that is missing here gets the "letter-rain" picture in Init.
    /// </summary>
    static readonly IReadOnlyDictionary<RewardType, string> Pictures = new Dictionary<RewardType, string>
    {
        [RewardType.COIN] = "coins",
        [RewardType.POWERUP_REVEAL_LETTER] = "reveal-letter",
        [RewardType.POWERUP_REVEAL_WORD] = "reveal-word",
        [RewardType.POWERUP_ANAGRAM] = "anagram",
        [RewardType.Revu] = "revu",
    };

    /// <summary>
    /// Null until Init; PocketAnimation relies on it.
    /// </summary>
    ICollectTrayItem? animationEndPoint;
    int rewardAmount;

    /// <summary>Lies where the prize rests, and stays there when it moves.</summary>
    public required Element RefRect { get; init; }

    /// <summary>The picture with its glow.</summary>
    public required Element Prize { get; init; }

    public required Picture PrizeImage { get; init; }

    public required Label AmountHolder { get; init; }

    public required Particles StarExplosionParticles { get; init; }

    public required Particles StarTrailParticles { get; init; }

    public Tween? Tween { get; private set; }

    public void Init(ConsumableReward reward, ICollectTray collectTray)
    {
        PrizeImage.Sprite = Pictures.GetValueOrDefault(reward.Item, "letter-rain");
        var count = reward.Count > MostShown ? $"{MostShown}+" : reward.Count.ToString(CultureInfo.InvariantCulture);
        AmountHolder.Text = reward.Item is RewardType.COIN or RewardType.Revu ? count : "×" + count;
        rewardAmount = reward.Count;
        animationEndPoint = collectTray.GetRewardController(reward.Item);
        // Needs the prize to have a parent already. As a sibling, RefRect no longer follows the
        // prize in flight.
        RefRect.SetParent(Element.Parent!, keepPlace: false);
    }

    /// <param name="index">The place in the row; it decides the sound.</param>
    public void PocketAnimation(int index, Action? onComplete)
    {
        var item = animationEndPoint!;
        // Read once, so the flight does not follow a counter that moves later.
        var end = item.Element.WorldCentre;
        StarTrailParticles.Play();
        VfxUtils.KillTween(Tween);
        // Different easing for each axis bends the path: after 0.25 seconds the prize has gone
        // about 87% of the way across but 50% of the way in height.
        Tween = new Sequence { Target = this }
            .Insert(0, AmountHolder.Element.ScaleTo(0, 0.3))
            .Insert(0, Prize.ScaleTo(0.7f, 0.3))
            .Insert(0, Element.WorldMoveXTo(end.X, 0.5).With(Ease.OutCirc))
            .Insert(0, Element.WorldMoveYTo(end.Y, 0.5).With(Ease.Linear))
            .CallAt(0.5, () =>
            {
                // The index counts from 0, and places beyond the fifth repeat the last sound: 7
                // becomes 4.
                SoundManager.Instance?.PlaySound(SoundEffects[Math.Min(index, SoundEffects.Length - 1)]);
                StarTrailParticles.Stop();
                StarExplosionParticles.Play();
                item.BackgroundBlink();
                item.Increment(rewardAmount);
            })
            .Insert(0.5, Prize.ScaleTo(0, 0.5).With(Ease.OutCirc))
            // It would float back otherwise.
            .Insert(0.5, Element.WorldMoveYTo(end.Y, 0.5))
            .Then(() => onComplete?.Invoke());
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(Tween);
        // Init moved it out of this element, so it would otherwise outlive the prize.
        RefRect.Destroy();
    }
}
