/*
 * Drives the chest from its entrance through the throwing out of rewards to its exit. Setup comes
 * first, StartRewardsOut then opens it, and Hide pockets the prizes and clears up. Rewards, Parts
 * and the tracks come from BaseChestController and are shared by these steps; Hide empties the
 * list of rewards when it is done.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Collect;

using Quorvel.Pelliwick.Controller.Chest;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>The chest in the collect dialog. It comes closed and full.</summary>
public sealed class CollectModalChestController : BaseChestController
{
    public enum ChestSkin
    {
        UNKNOWN,
        MAP,
        DAILY,
        PREMIUM,
    }

    const int AllPuzzles = 5;

    public ChestSkin Skin { get; private set; }

    public Tween? Tween { get; private set; }

    public void Setup(ChestSkin skin, float modalBodyWidth, Action<bool> onCompleteRewardsOut, bool startVisible, bool isDDR)
    {
        Setup(startVisible, AllPuzzles, justCompleted: false, modalBodyWidth);
        (OnCompleteRewardsOut, IsDDR) = (onCompleteRewardsOut, isDDR);
        SetChestSkin(skin);
        if (!startVisible)
            ShowAnimation(0.5f);
    }

    /// <summary>
    /// Only PREMIUM has its own height and figure skin. The other values share 0.475 and a null
    /// skin.
    /// </summary>
    public void SetChestSkin(ChestSkin skin)
    {
        Skin = skin;
        SetHeight(skin == ChestSkin.PREMIUM ? 0.445f : 0.475f);
        Parts.Skull.Skin = skin == ChestSkin.PREMIUM ? ChestFigure.Premium : null;
    }

    /// <summary>The chest leaps, comes nearer and throws them out.</summary>
    public void StartRewardsOut(List<ConsumableReward> rewards)
    {
        var skull = Parts.Skull;
        var leap = SkullTrack!;
        // At normal speed the track lasts as long as leap.Length, so the move set to that length
        // ends together with the leap.
        skull.TimeScale = 1;
        // Only the height changes; the chest keeps its place from side to side.
        var down = new Vector2(skull.Element.AnchorMin.X, ChestTemplates.OpenHeight);
        new Sequence()
            .Insert(0, skull.Element.AnchorMinTo(down, leap.Length))
            .Insert(0, skull.Element.AnchorMaxTo(down, leap.Length));
        leap.Completed += () => RewardsOut(rewards);
    }

    /// <summary>The prizes fly into the tray, and the chest fades.</summary>
    public void Hide(bool animated, double duration, Action? onComplete = null)
    {
        // Without animation the clearing and onComplete happen before Hide returns.
        if (!animated)
        {
            Reset();
            return;
        }
        VfxUtils.KillTween(Tween);
        var flight = new Sequence();
        for (var i = 0; i < Rewards.Count; i++)
        {
            // Copied for each round, because the calls run later, when the loop's own i has
            // already reached the count.
            var (prize, index) = (Rewards[i], i);
            flight.CallAt(i * duration / 2, () => prize.PocketAnimation(index, null));
        }
        // Prizes start half a duration apart, and the fade waits one step after the last. Four
        // prizes and a duration of 0.4 give starts at 0, 0.2, 0.4 and 0.6 and a fade from 0.8 to
        // 1.2. With no prizes the fade starts at once.
        var fade = Rewards.Count * duration / 2;
        Tween = flight.Insert(fade, Parts.Skull.FadeTo(0, duration)).Insert(fade, Parts.Beams.FadeTo(0, duration)).Then(Reset);

        // The prizes are destroyed before the list forgets them, and onComplete comes last, when
        // the chest is already empty.
        void Reset()
        {
            foreach (var prize in Rewards)
                prize.Destroy();
            Rewards.Clear();
            VfxUtils.KillTween(CurrentIdleSequence);
            Parts.Skull.ClearTracks();
            onComplete?.Invoke();
        }
    }

    public override void SkipAnimation()
    {
        base.SkipAnimation();
        // Every skin but PREMIUM is counted as Daily, MAP included.
        AnalyticsService.AnimationSkip(
            Skin == ChestSkin.PREMIUM ? AnalyticsService.ChestType.DoubleDaily : AnalyticsService.ChestType.Daily
        );
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        VfxUtils.KillTween(Tween);
    }

    void SetHeight(float height)
    {
        // Both anchors get the same height, as in StartRewardsOut; if they differed, the chest
        // would stretch between them.
        var element = Parts.Skull.Element;
        (element.AnchorMin, element.AnchorMax) = (element.AnchorMin with { Y = height }, element.AnchorMax with { Y = height });
    }
}
