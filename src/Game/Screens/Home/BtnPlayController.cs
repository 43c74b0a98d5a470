/*
 * Tints the label and icon of the play button together whenever its Button reports a change of
 * press. Setup has to run first, because it reads the resting colour from the label.
 */
namespace Quorvel.Pelliwick.Controller.Home;

using SkiaSharp;

/// <summary>The large button that begins the play.</summary>
public sealed class BtnPlayController : Component
{
    const byte Half = 128;

    SKColor textColor,
        textPressedColor;

    public required Button Button { get; init; }

    public required Picture Icon { get; init; }

    public required Label Text { get; init; }

    public void Setup(Action onClick)
    {
        textColor = Text.Colour;
        // The mix touches alpha too, so the label's own is put back.
        textPressedColor = Colours.Mix(SKColors.Black, textColor, Half / 255f).WithAlpha(textColor.Alpha);
        Button.OnClickCallback = onClick;
        Button.PressChanged += UpdateLayout;
    }

    void UpdateLayout(bool pressed) => Text.Colour = Icon.Colour = pressed ? textPressedColor : textColor;
}
