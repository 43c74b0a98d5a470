namespace Quorvel.Pelliwick.Vfx;

/// <summary>A small bubble with an invitation, which slides in from a side of the screen.</summary>
public class BaseNagVfx : Component
{
    public const double SlideTime = 0.7;

    float hideAnchorPos;
    Tween? tween;

    /// <summary>As wide as the way that the bubble slides.</summary>
    public required Element Rect { get; init; }

    public required Element NagRect { get; init; }

    /// <summary>Hides beyond the left side of the screen, and not the right one.</summary>
    public bool IsLeft { get; init; }

    /// <summary>Hides the bubble.</summary>
    public virtual void Prepare()
    {
        hideAnchorPos = IsLeft ? -Rect.Width : Rect.Width;
        NagRect.AnchoredPosition = new(hideAnchorPos, 0);
    }

    public virtual void Show(Action? callback = null) => Slide(0, Ease.OutBack, callback);

    public virtual void Hide(Action? callback = null) => Slide(hideAnchorPos, Ease.OutQuart, callback);

    /// <summary>Answers a tap, where the bubble has an answer.</summary>
    public virtual void Action(Action? callback = null) { }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void Slide(float x, Ease ease, Action? callback)
    {
        VfxUtils.KillTween(tween);
        tween = NagRect.MoveXTo(x, SlideTime).With(ease).Then(() => callback?.Invoke());
    }
}
