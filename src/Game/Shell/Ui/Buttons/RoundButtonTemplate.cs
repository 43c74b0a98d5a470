/*
 * Paints a round button from a preset: the preset picks the icon and, unless Paint is set, the
 * colours, while Shape is fixed from the start. Created paints it from ButtonPreset, Setup with a
 * preset repaints it and sets the urgency as well, and UpdateButton must be called after
 * ButtonPreset or Paint was changed by hand.
 */
namespace Quorvel.Pelliwick.Controller.UI;

using Quorvel.Logging;
using static ButtonProperties;

/// <summary>The round button with an icon.</summary>
public sealed class RoundButtonTemplate : Component
{
    public enum Preset
    {
        Close,
        Menu,
        Play,
        Back,
        Up,
        Down,
        AddFriend,
        Blocked,
    }

    public required Button Button { get; init; }

    public required Group CanvasGroup { get; init; }

    public required ButtonShape Shape { get; init; }

    public required Box ButtonNormal { get; init; }

    public required Box ButtonPressed { get; init; }

    public required Picture Icon { get; init; }

    public required Box Outline { get; init; }

    public bool ShowOutline { get; init; } = true;

    public Preset ButtonPreset { get; set; }

    /// <summary>Takes the place of the preset's own; <see cref="UpdateButton"/> applies it.</summary>
    public ButtonPaint? Paint { get; set; }

    public Element Rect => Element;

    public bool BlocksRaycasts
    {
        get => CanvasGroup.CatchesTouches;
        set => CanvasGroup.CatchesTouches = value;
    }

    /// <summary>
    /// The preset is stored only after it was painted, so one that throws leaves ButtonPreset as it
    /// was, though the click is already replaced. A null onClick removes the click.
    /// </summary>
    public void Setup(Preset preset, Action? onClick)
    {
        Setup(onClick);
        SetButtonStyle(preset);
        ButtonPreset = preset;
        // A button that got its preset through ButtonPreset alone does not pass here and keeps the
        // urgency it has.
        Button.Urgency = preset switch
        {
            Preset.Play => 1,
            Preset.Close or Preset.Back => -1,
            _ => 0,
        };
    }

    /// <summary>Gives it its click and leaves its style.</summary>
    public void Setup(Action? onClick) => Button.OnClickCallback = onClick;

    /// <summary>Applies the preset again.</summary>
    public void UpdateButton()
    {
        this.I("UPDATE ROUND BUTTON");
        SetButtonStyle(ButtonPreset);
    }

    protected override void Created() => SetButtonStyle(ButtonPreset);

    void SetButtonStyle(Preset preset)
    {
        // Chosen before anything is painted, so a preset without an arm throws and leaves the old
        // look.
        var icon = preset switch
        {
            Preset.Close => ButtonIcon.Close,
            Preset.Menu => ButtonIcon.Menu,
            Preset.Play => ButtonIcon.Play,
            Preset.Back => ButtonIcon.Back,
            Preset.Up => ButtonIcon.Up,
            Preset.Down => ButtonIcon.Down,
            Preset.AddFriend => ButtonIcon.AddFriend,
            Preset.Blocked => ButtonIcon.Locked,
            _ => throw new ArgumentException("Nao existe este Preset"),
        };
        // Paint wins over the preset; without it AddFriend is pink and the others are green.
        var paint = Paint ?? (preset == Preset.AddFriend ? ButtonPaint.Pink : ButtonPaint.Green);
        Shape.Normal(paint).ApplyTo(ButtonNormal);
        Shape.Pressed(paint).ApplyTo(ButtonPressed);
        Shape.Seat(Paper.SeatOf(Element)).ApplyTo(Outline);
        (Icon.Alpha, Icon.Colour, Icon.Shade) = (1, paint.Ink, paint.Shade);
        Icon.Sprite = GetButton(ButtonType.Round, icon);
        Outline.Element.Active = ShowOutline;
    }
}
