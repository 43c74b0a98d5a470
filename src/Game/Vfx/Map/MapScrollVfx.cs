/*
 * Fades what lies on the map and slides the two bars off in opposite directions, then brings them
 * back. Hide and Show share Slide, which runs the fade and both moves side by side. Hide blocks
 * touches at once, and it also cancels a Show that is still waiting.
 */
namespace Quorvel.Pelliwick.Vfx.Map;

/// <summary>Takes all that lies over the map away while the player drags it.</summary>
public sealed class MapScrollVfx : Component
{
    const double WaitToAppearTime = 0.7,
        SlideTime = 0.7;

    Tween? hideTween,
        showTween;

    /// <summary>What lies on the map.</summary>
    public required Group UiContainer { get; init; }

    public required Element MenuTopRect { get; init; }

    public required Element NavBarRect { get; init; }

    public void Hide()
    {
        VfxUtils.KillTween(hideTween);
        VfxUtils.KillTween(showTween);
        UiContainer.CatchesTouches = false;
        hideTween = Slide(new Sequence(), 0, MenuTopRect.Height, -NavBarRect.Height);
    }

    /// <summary>Brings it back after a moment without dragging.</summary>
    public void Show(Action? callback = null)
    {
        // A running hide is left alone: it takes 0.7 seconds, as long as the wait, so it is over
        // when the way back begins. Touches return only after the slide, 1.4 seconds from the
        // call.
        VfxUtils.KillTween(showTween);
        showTween = Slide(new Sequence().Wait(WaitToAppearTime), 1, 0, 0)
            .Call(() => callback?.Invoke())
            .Then(() => UiContainer.CatchesTouches = true);
    }

    /// <summary>Brings it back at once.</summary>
    public void Reset()
    {
        // Both tweens have to end first, or they would overwrite the values set below.
        VfxUtils.KillTween(hideTween);
        VfxUtils.KillTween(showTween);
        (UiContainer.Alpha, MenuTopRect.Y, NavBarRect.Y, UiContainer.CatchesTouches) = (1, 0, 0, true);
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(hideTween);
        VfxUtils.KillTween(showTween);
    }

    Sequence Slide(Sequence sequence, float alpha, float top, float bottom) =>
        sequence
            .Append(UiContainer.FadeTo(alpha, SlideTime))
            .Join(MenuTopRect.MoveYTo(top, SlideTime).With(Ease.OutQuart))
            .Join(NavBarRect.MoveYTo(bottom, SlideTime).With(Ease.OutQuart));
}
