namespace Quorvel.Pelliwick.Vfx;

/// <summary>Slides the sheet of a picker up from the lower edge, before a darker screen, and down again.</summary>
public sealed class PickerVfx : Component
{
    /// <summary>The part of the screen that the sheet covers.</summary>
    public const float Part = 0.35f;

    const double SlideTime = 0.25,
        FadeTime = 0.2;
    const float Darkness = 0.4f;

    Tween? tween;

    /// <summary>The sheet.</summary>
    public required Element PickerMenuRect { get; init; }

    /// <summary>Darkens the screen behind the sheet.</summary>
    public required Graphic PickerMenuImg { get; init; }

    public void ShowPickerMenu()
    {
        PickerMenuImg.Element.Active = true;
        VfxUtils.KillTween(tween);
        tween = Slide(0, Ease.OutQuad).Insert(0, PickerMenuImg.FadeTo(Darkness, FadeTime).With(Ease.Linear));
    }

    public void HidePickerMenu(Action? hidden = null)
    {
        VfxUtils.KillTween(tween);
        tween = Slide(-Part, Ease.InQuad)
            .Insert(0, PickerMenuImg.FadeTo(0, FadeTime).With(Ease.Linear))
            .Then(() =>
            {
                PickerMenuImg.Element.Active = false;
                hidden?.Invoke();
            });
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    Sequence Slide(float bottom, Ease ease) =>
        new Sequence()
            .Insert(0, PickerMenuRect.AnchorMinTo(new Vector2(0, bottom), SlideTime).With(ease))
            .Insert(0, PickerMenuRect.AnchorMaxTo(new Vector2(1, bottom + Part), SlideTime).With(ease));
}
