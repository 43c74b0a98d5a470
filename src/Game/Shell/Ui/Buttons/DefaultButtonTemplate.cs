/*
 * Dresses a button from a preset and lays it out. Setup stores text and preset, SetButton turns
 * the preset into type, size, colour and icon, SetButtonStyle looks up the matching
 * DefaultButtonParams and paints the boxes, and UpdateButtonTransform then places label and icon
 * and sizes the boxes. That last step also runs alone when the element is resized or the text
 * calls back, so it works from the stored style. PrepareAnimateIn and AnimateOut shut touches off,
 * and AnimateIn opens them at its end.
 */
namespace Quorvel.Pelliwick.Controller.UI;

using Quorvel.Pelliwick.Vfx;
using static ButtonProperties;

/// <summary>The standard button: a label, an icon or both, in one of the presets.</summary>
public sealed partial class DefaultButtonTemplate : Component
{
    public enum ButtonType
    {
        TextOnly,
        IconWithText,
        IconOnly,
    }

    /// <summary>The space between icon and label.</summary>
    public const float IconTextMargin = 12;

    const double AnimationTime = 0.5;
    /// <summary>
    /// The longest label that is kept on one line: with 5 characters Wrap is off, with 6 it is on.
    /// </summary>
    const int ShortWord = 5;

    public required Button Button { get; init; }

    public required Group CanvasGroup { get; init; }

    public required Box Normal { get; init; }

    public required Box Pressed { get; init; }

    public required Box Outline { get; init; }

    public required QuorText Text { get; init; }

    public required Picture Icon { get; init; }

    public bool ShowOutline { get; init; } = true;

    /// <summary>The button is as wide as its label, and the element only its place.</summary>
    public bool FlexibleButton { get; init; }

    /// <summary>The preset applied last.</summary>
    public Preset ButtonPreset { get; set; }

    /// <summary>
    /// Setting size, colour, icon or type redraws nothing by itself. A known preset overwrites them
    /// on its next use, except that the colour stays when the preset names none.
    /// </summary>
    public ButtonSize ButtonSize { get; set; }

    public ButtonColor ButtonColor { get; set; }

    public ButtonIcon ButtonIcon { get; set; }

    public ButtonType Type { get; set; }

    /// <summary>The style that the preset stands for; null until one was applied.</summary>
    public DefaultButtonParams? DefaultButtonParams { get; private set; }

    public Tween? Tween { get; private set; }

    /// <summary>A button that is off looks so.</summary>
    public bool Interactable
    {
        get => CanvasGroup.Interactable;
        set
        {
            if (Interactable == value)
                return;
            CanvasGroup.Interactable = value;
            SetButtonStyle();
        }
    }

    public bool BlocksRaycasts
    {
        get => CanvasGroup.CatchesTouches;
        set => CanvasGroup.CatchesTouches = value;
    }

    /// <summary>
    /// A null onClick keeps the handler that is there, so text and preset can change without losing
    /// the click.
    /// </summary>
    public void Setup(Preset preset, string text, Action? onClick)
    {
        SetTextAndPreset(preset, text);
        if (onClick is not null)
            Button.OnClickCallback = onClick;
    }

    /// <param name="onHoldClick">Hears true when the button is pressed and false when it is let go.</param>
    public void Setup(Preset preset, string text, Action<bool>? onHoldClick)
    {
        SetTextAndPreset(preset, text);
        if (onHoldClick is null)
            return;
        Button.OnPointerCallback = onHoldClick;
        Element.Scale = Vector2.One;
    }

    public void SetText(string text) => Text.Text = text;

    /// <summary>Applies the preset again.</summary>
    public void UpdateButton() => SetButton(ButtonPreset);

    /// <summary>Does what a tap would.</summary>
    public void ExecuteButtonAction() => Button.OnClickCallback?.Invoke();

    /// <summary>Lays the button out anew at the end of the frame.</summary>
    public void FixButtonLayout()
    {
        Icon.Element.Active = false;
        Run(AtFrameEnd());

        IEnumerator<Wait> AtFrameEnd()
        {
            yield return Wait.FrameEnd;
            Icon.Element.Active = ButtonIcon != ButtonIcon.None;
            UpdateButtonTransform();
        }
    }

    /// <summary>
    /// To be called before AnimateIn, which sets no starting scale itself; a button at full size
    /// would have nothing to grow.
    /// </summary>
    public void PrepareAnimateIn()
    {
        VfxUtils.KillTween(Tween);
        Element.Scale = Vector2.Zero;
        BlocksRaycasts = false;
    }

    public void AnimateIn(float delay = 0, Action? callback = null)
    {
        VfxUtils.KillTween(Tween);
        Tween = new Sequence()
            .Insert(delay, Element.ScaleTo(1, AnimationTime).With(Ease.OutBack))
            .Then(() =>
            {
                // The callback comes first, so touches are on afterwards whatever it set
                // BlocksRaycasts to.
                callback?.Invoke();
                BlocksRaycasts = true;
            });
    }

    public void AnimateOut(float delay = 0, Action? callback = null)
    {
        VfxUtils.KillTween(Tween);
        // Off at once, before the delay has passed, and left off after the end.
        BlocksRaycasts = false;
        Tween = new Sequence()
            .Insert(delay, Element.ScaleTo(0, AnimationTime).With(Ease.OutQuart))
            .Then(() => callback?.Invoke());
    }

    protected override void Created() => SetButtonStyle();

    protected override void Resized() => UpdateButtonTransform();

    protected override void Destroyed() => VfxUtils.KillTween(Tween);

    void SetTextAndPreset(Preset preset, string text)
    {
        if (text != "")
            Text.Callback = UpdateButtonTransform;
        Text.Text = text;
        SetButton(preset);
    }

    void SetButton(Preset preset)
    {
        // A preset without an entry keeps type, size, colour and icon as they were, yet is still
        // stored and sets the urgency.
        if (Presets.TryGetValue(preset, out var style))
            (Type, ButtonSize, ButtonColor, ButtonIcon) = (style.Type, style.Size, style.Color ?? ButtonColor, style.Icon);
        ButtonPreset = preset;
        Button.Urgency = UrgencyOf(preset);
        SetButtonStyle();
    }

    void SetButtonStyle()
    {
        // Stored before UpdateButtonTransform is called below, which returns at once without it.
        // The enum is written out because the nested ButtonType would hide the one meant.
        var style = DefaultButtonParams = GetButton(ButtonProperties.ButtonType.Default, ButtonSize, ButtonColor, ButtonIcon);
        var paint = Interactable ? style.Paint : ButtonPaint.Off;
        (Text.Colour, Text.Shade, Text.Active) = (paint.Ink, paint.Shade, Type != ButtonType.IconOnly);
        style.Shape.Normal(paint).ApplyTo(Normal);
        style.Shape.Pressed(paint).ApplyTo(Pressed);
        style.Shape.Seat(Paper.SeatOf(Element)).ApplyTo(Outline);
        Button.Depth = style.Shape.Sink;
        Button.Content!.SizeDelta = new(0, -style.Shape.Lip);
        if (style.Icon is not null)
        {
            Icon.Sprite = style.Icon;
            Icon.Element.Size = new(style.Shape.Icon);
            // Drawings in one colour take that of the text.
            var drawing = style.Icon.Name.StartsWith("icons/", StringComparison.Ordinal);
            Icon.Colour = drawing ? paint.Ink : Colour.Paper0;
            Icon.Shade = drawing ? paint.Shade : null;
        }
        // Comes after the icon got its size, since the layout reads the icon's width.
        UpdateButtonTransform();
        Icon.Element.Active = ButtonIcon != ButtonIcon.None;
        Outline.Element.Active = ShowOutline;
    }

    void UpdateButtonTransform()
    {
        // Before the first styling, or while the element has no width, there is nothing to
        // measure; Resized and the next styling call again.
        if (DefaultButtonParams is not { } style || Element.Width <= 0)
            return;
        Element.SizeDelta = Element.SizeDelta with { Y = style.MinSize.Y };
        (Text.MinSize, Text.Size) = (style.TextSize.X, style.TextSize.Y);
        Text.Margin = new(0, style.MinSize.Y / 10, 0, style.MinSize.Y / 10);
        // Japanese words end a line anywhere.
        Text.Wrap = Text.Text.Length > ShortWord;
        var icon = Icon.Element.Width;
        var withIcon = icon + IconTextMargin;
        var text = Text.Element;
        // The label gives up Offset over both sides together and, beside an icon, the icon's room
        // on the left. Icon 40 makes withIcon 52; with Offset 60 the label is 112 narrower and
        // moved 26 right, so it loses 82 on the left and 30 on the right.
        text.SizeDelta = text.SizeDelta with { X = -style.Offset - (Type == ButtonType.IconWithText ? withIcon : 0) };
        text.AnchoredPosition = new(Type == ButtonType.IconWithText ? withIcon / 2 : 0, 0);
        // The icon hangs by its right edge.
        if (Type == ButtonType.IconWithText)
            Icon.Element.X = Text.WrittenLeft - IconTextMargin / 2 + icon / 2;
        else if (Type == ButtonType.IconOnly)
            Icon.Element.X = icon / 2;

        // Without FlexibleButton the sum comes back to the full width: of 300 with Offset 60 the
        // label keeps 240, and 60 + 240 is 300. With it the written text counts, but no less than
        // MinSize.X: text 90, minimum 120 and Offset 60 give 180.
        var width =
            style.Offset
            + (Type, FlexibleButton) switch
            {
                (ButtonType.IconOnly, true) => withIcon,
                (ButtonType.IconWithText, true) => MathF.Max(style.MinSize.X, withIcon + Text.WrittenSize.X),
                (_, true) => MathF.Max(style.MinSize.X, Text.WrittenSize.X),
                (ButtonType.IconWithText, _) => withIcon + text.Width,
                _ => text.Width,
            };
        foreach (var image in (ReadOnlySpan<Box>)[Normal, Pressed])
            Fit(image, width, style.MinSize.Y);
        Fit(Outline, width + 2 * ButtonShape.SeatWidth, style.MinSize.Y + 2 * ButtonShape.SeatWidth);
    }

    static void Fit(Box image, float width, float height) =>
        (image.Element.AnchoredPosition, image.Element.Size) = (Vector2.Zero, new(width, height));
}
