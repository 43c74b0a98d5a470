/*
 * Turns the list of a picker like a wheel and brings an option to rest in the middle. Scrolling
 * goes through OnScroll, which shades the rows, updates CurrentOption and ticks when another
 * option passes. The end of a drag sets turned, and Update then waits until the wheel is slow and
 * within its ends before it snaps. Taps and wheel steps choose the option first and use the same
 * snap.
 */
namespace Quorvel.Pelliwick.Controller.UI;

using Quorvel.Pelliwick.Vfx;

/// <summary>The wheel of a picker: it always comes to rest on an option.</summary>
public sealed class PickerScrollViewController : ScrollView, IPointerUp, IWheel
{
    const float SlowestTurn = 50;
    const double SnapTime = 0.125;

    static readonly SoundClip Tick = SoundManager.Effect("tab_tick");

    Tween? snap;
    int passing;
    bool turned;

    public required PickerOptionListController OptionList { get; init; }

    /// <summary>The option in the middle.</summary>
    public int CurrentOption { get; set; }

    public bool BeingDragged { get; private set; }

    /// <summary>Puts an option into the middle at once.</summary>
    public void Show(int option)
    {
        // passing changes before the position does, so that OnScroll finds no new option in this
        // jump and does not tick.
        CurrentOption = passing = option;
        VerticalPosition = PositionOf(option);
        OptionList.Shade(option);
    }

    public void ChangeSelectedItem(int index)
    {
        CurrentOption = index;
        SnapToCurrentOption();
    }

    public void SnapToCurrentOption()
    {
        turned = false;
        VfxUtils.KillTween(snap);
        if (OptionList.OptionAmount > 1)
            snap = this.Animate(() => VerticalPosition, at => VerticalPosition = at, PositionOf(CurrentOption), SnapTime)
                .With(Ease.Linear);
    }

    public override void PointerDown(PointerEvent pointer)
    {
        base.PointerDown(pointer);
        VfxUtils.KillTween(snap);
    }

    public override void BeginDrag(PointerEvent pointer)
    {
        base.BeginDrag(pointer);
        BeingDragged = true;
    }

    public override void EndDrag(PointerEvent pointer)
    {
        base.EndDrag(pointer);
        BeingDragged = false;
        turned = true;
    }

    /// <summary>A tap chooses what it hits.</summary>
    void IPointerUp.PointerUp(PointerEvent pointer)
    {
        if (BeingDragged)
            return;
        // Counts rows from the middle: with rows of 72, a tap at Y = -150 gives 150 / 72 = 2.08,
        // so two options further on. A tap outside the list keeps the option and only snaps back
        // to it.
        var option = CurrentOption + (int)MathF.Round(-Element.ToLocal(pointer.Position).Y / OptionList.OptionHeight);
        if (option >= 0 && option < OptionList.OptionAmount)
            CurrentOption = option;
        SnapToCurrentOption();
    }

    void IWheel.Wheel(PointerEvent pointer, Vector2 steps) =>
        ChangeSelectedItem(Math.Clamp(CurrentOption - Math.Sign(steps.Y), 0, OptionList.OptionAmount - 1));

    protected override void Created() => Changed += OnScroll;

    protected override void Update()
    {
        base.Update();
        if (!turned || BeingDragged || MathF.Abs(Velocity.Y) >= SlowestTurn || Beyond() != Vector2.Zero)
            return;
        StopMovement();
        SnapToCurrentOption();
    }

    protected override void Destroyed() => VfxUtils.KillTween(snap);

    /// <summary>
    /// The first option lies at 1, the last at 0; of five, option 1 lies at 0.75. Max keeps a
    /// single option from dividing by zero.
    /// </summary>
    float PositionOf(int option) => 1 - (float)option / Math.Max(1, OptionList.OptionAmount - 1);

    void OnScroll()
    {
        if (OptionList.OptionAmount < 2)
            return;
        var middle = (1 - VerticalPosition) * (OptionList.OptionAmount - 1);
        OptionList.Shade(middle);
        var option = (int)MathF.Round(middle);
        // A running snap passes other rows on its way, which must not replace the option it is
        // heading for.
        if (!VfxUtils.TweenIsActive(snap))
            CurrentOption = option;
        if (option == passing)
            return;
        passing = option;
        SoundManager.Instance?.PlaySound(Tick);
    }
}
