namespace Quorvel.Pelliwick.Controller.UI;

using Quorvel.Pelliwick.Vfx;

/// <summary>Answers clicks with a sound, and sinks while it is held.</summary>
public sealed class Button : Clickable
{
    const double RiseTime = 0.2;

    Action<bool>? onPointerCallback;
    Action? onClickCallback;
    Tween? rise;

    public Button() => PressChanged += Show;

    public bool PlaySound { get; init; } = true;

    public Element? Normal { get; init; }

    /// <summary>Shown in place of <see cref="Normal"/> while the button is held.</summary>
    public Element? Sunk { get; init; }

    /// <summary>Lies on the face and sinks with it; its resting place is 0.</summary>
    public Element? Content { get; init; }

    /// <summary>How far the content sinks.</summary>
    public float Depth { get; set; }

    /// <summary>Hears of press and release; takes the place of <see cref="OnClickCallback"/>.</summary>
    public Action<bool>? OnPointerCallback
    {
        get => onPointerCallback;
        set => (onPointerCallback, onClickCallback) = (value, null);
    }

    /// <summary>Hears of clicks; takes the place of <see cref="OnPointerCallback"/>.</summary>
    public Action? OnClickCallback
    {
        get => onClickCallback;
        set => (onClickCallback, onPointerCallback) = (value, null);
    }

    public void ClearCallbacks() => OnClickCallback = null;

    public override void PointerDown(PointerEvent pointer)
    {
        base.PointerDown(pointer);
        if (CanAnswer)
            onPointerCallback?.Invoke(true);
    }

    public override void PointerUp(PointerEvent pointer)
    {
        base.PointerUp(pointer);
        if (CanAnswer)
            onPointerCallback?.Invoke(false);
    }

    public override void PointerClick(PointerEvent pointer)
    {
        base.PointerClick(pointer);
        if (PlaySound)
            SoundManager.Instance?.PlayClickSound();
        if (ActiveInTree && CanAnswer)
            onClickCallback?.Invoke();
    }

    protected override void Destroyed() => VfxUtils.KillTween(rise);

    void Show(bool pressed)
    {
        if (Normal is not null)
            Normal.Active = !pressed;
        if (Sunk is not null)
            Sunk.Active = pressed;
        if (Content is null)
            return;
        VfxUtils.KillTween(rise);
        if (pressed)
            Content.Y = -Depth;
        else
            rise = Content.MoveYTo(0, RiseTime).With(Ease.OutBackBy(4));
    }
}
