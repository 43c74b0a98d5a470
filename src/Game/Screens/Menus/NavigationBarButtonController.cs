/*
 * Runs one tab of the navigation bar: its look when selected or not, its padlock, its badge and
 * what a tap does. Setup comes first and puts the tab in the unselected pose without animation;
 * SetupBlockedInformations may then lock it. From there on, setting Selected drives AnimateButton,
 * and taps go through OnClick to either the action or the tooltip. One tween field is shared by
 * all animations, so a new one replaces the one still running.
 */
namespace Quorvel.Pelliwick.Controller.NavigationBar;

using Quorvel.Pelliwick.Vfx;

/// <summary>One of the tabs at the bottom of a screen.</summary>
public sealed class NavigationBarButtonController : Component
{
    const double AnimDuration = 0.25;
    /// <summary>
    /// Each pair gives the two ends of one move. Setup uses the unselected ends for the light and
    /// the text directly, so they must stay the ones AnimateButton returns to.
    /// </summary>
    const float TextSelectedYPos = -11,
        TextUnselectedYPos = -34,
        IconSelectedYpos = 34,
        IconUnselectedYpos = 0,
        BgSelectedYpos = 16,
        BgUnselectedYPos = -50,
        IconSelectedScale = 68 / 60f;

    /// <summary>
    /// Both come from the bar, which passes the same value twice when it has too few tabs to widen
    /// the selected one.
    /// </summary>
    float selectedWidth,
        collapsedWidth;
    /// <summary>
    /// Below 1 there is no number to tell, and a tap on the blocked tab does nothing.
    /// </summary>
    int numberToUnlock;
    string tooltipText = "";
    TooltipController? tooltip;
    Action? onClick;
    Tween? tween;

    public required Picture Icon { get; init; }

    public required Element Padlock { get; init; }

    /// <summary>Lies behind the selected tab.</summary>
    public required Group BgSelected { get; init; }

    public required Label Text { get; init; }

    public required Button Button { get; init; }

    public required Label NotificationText { get; init; }

    /// <summary>
    /// There is no check for an unchanged value: setting true twice starts the animation again.
    /// </summary>
    public bool Selected
    {
        get;
        set
        {
            field = value;
            AnimateButton(value);
        }
    }

    /// <summary>Tells in a bubble when it opens, in place of opening.</summary>
    public bool Blocked
    {
        get;
        private set => Padlock.Active = field = value;
    }

    public void Setup(Sprite icon, string text, float width, float collapsedWidth, Action onClick, TooltipController toolTip)
    {
        (Icon.Sprite, Text.Text, selectedWidth, this.collapsedWidth, this.onClick, tooltip) = (
            icon,
            text,
            width,
            collapsedWidth,
            onClick,
            toolTip
        );
        Button.OnClickCallback = OnClick;
        // Setup opens the tab, so a lock has to be set after it, not before.
        Blocked = false;
        ToggleNotification(false);
        Element.Width = collapsedWidth;
        (BgSelected.Alpha, BgSelected.Element.Y, Text.Alpha, Text.Element.Y) = (0, BgUnselectedYPos, 0, TextUnselectedYPos);
        BgSelected.Element.Active = Text.Element.Active = false;
    }

    /// <param name="tooltipText">Takes the number in the place of {0}.</param>
    public void SetupBlockedInformations(bool blocked, int numberToUnlock, string tooltipText) =>
        (Blocked, this.numberToUnlock, this.tooltipText) = (blocked, numberToUnlock, tooltipText);

    public void ToggleNotification(bool show) => NotificationText.Element.Active = show;

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void AnimateButton(bool selected)
    {
        // Without this the old sequence would pull at the same elements, and its last step could
        // switch off the light and text of a tab that has just been selected again.
        VfxUtils.KillTween(tween);
        Element.Width = selected ? selectedWidth : collapsedWidth;
        // They must be active before they fade in. On the way out they stay active until the
        // sequence ends, or the fade would not be seen.
        if (selected)
            BgSelected.Element.Active = Text.Element.Active = true;
        var (alpha, scale) = selected ? (1, IconSelectedScale) : (0, 1f);
        tween = new Sequence()
            .Join(BgSelected.FadeTo(alpha, AnimDuration))
            .Join(Text.FadeTo(alpha, AnimDuration))
            .Join(Text.Element.MoveYTo(selected ? TextSelectedYPos : TextUnselectedYPos, AnimDuration))
            .Join(Icon.Element.MoveYTo(selected ? IconSelectedYpos : IconUnselectedYpos, AnimDuration).With(Ease.OutBack))
            .Join(Icon.Element.ScaleTo(scale, AnimDuration))
            .Join(BgSelected.Element.MoveYTo(selected ? BgSelectedYpos : BgUnselectedYPos, AnimDuration).With(Ease.OutBack))
            .Then(() => BgSelected.Element.Active = Text.Element.Active = selected);
    }

    void OnClick()
    {
        // With 12 to unlock, a text holding {0} shows 12 in its place, in a bubble placed by the
        // middle of this tab.
        if (!Blocked)
            onClick?.Invoke();
        else if (numberToUnlock >= 1)
            tooltip?.OnElementClick(string.Format(PlayerLocale.Culture, tooltipText, numberToUnlock), Element.WorldCentre.X);
    }
}
