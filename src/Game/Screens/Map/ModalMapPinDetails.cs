/*
 * Shows who is at a tapped map pin, in a bubble that is sized to them and kept inside the screen.
 * ShowFor throws away the items of the last pin, makes one for the player if he is there and one
 * for each friend, then works out width, position and triangle from them. A tap that reaches this
 * component goes to Hide, which leaves the items in place until the next ShowFor.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Domain;
using Device = Quorvel.Pelliwick.Util.Device;

/// <summary>The bubble over a pin that shows everybody who is there.</summary>
public sealed class ModalMapPinDetails : BackableBehaviour, IPointerClick
{
    const int MaxChildSize = 4;
    const float Margin = 60,
        EdgeDistance = 6;

    public required Element PopupObj { get; init; }

    public required Element FriendHolder { get; init; }

    public required Clip ModalMask { get; init; }

    public required ScrollView ModalScroll { get; init; }

    public required Element ModalTriangle { get; init; }

    /// <summary>The map, which has moved under the screen.</summary>
    public required Element MapContentHolder { get; init; }

    public required Func<MapPinDetailsItem> FriendTemplate { get; init; }

    public override ContextPriority Priority => ContextPriority.INTERNAL;

    public void ShowFor(MapPin pin)
    {
        base.Show();
        AnalyticsService.MapPinClicked();
        Element.Active = true;
        FriendHolder.DestroyChildren();
        var width = 0f;
        if (pin.IsPlayer)
            Add(true, PlayerProfileService.GetMyLocalProfile());
        foreach (var friend in pin.Friends)
            Add(false, friend);
        FriendHolder.Width = width;
        FriendHolder.X = 0;

        var people = FriendHolder.Children.Count;
        var scrolls = people > MaxChildSize;
        ModalMask.Active = ModalScroll.Active = scrolls;
        // With items 100 wide, three people give 300 + 60 = 360; six give 600 / 6 * 4 + 60 = 460,
        // and the rest scrolls. Nobody at all gives the margin alone, since the division is made
        // only when scrolling.
        PopupObj.Width = Margin + (scrolls ? width / people * MaxChildSize : width);
        var spot = pin.Button.PinPosition + new Vector2(MapContentHolder.X, Device.IsTablet ? 0 : 25);
        var half = PopupObj.Width / 2 + EdgeDistance;
        // The inner Max matters on a narrow screen: without it the upper bound could fall below
        // the lower one, and Math.Clamp would throw.
        PopupObj.AnchoredPosition = new(Math.Clamp(spot.X, half, Math.Max(half, Element.Width - half)), spot.Y);
        // Takes back the shift of the clamp, so that the triangle still points at the pin: a pin
        // at 50 under a bubble held at 186 gives -136.
        ModalTriangle.X = spot.X - PopupObj.X;

        // Places each item at the sum of the widths before it. It changes the width of the
        // enclosing method, which is read only after the last call.
        void Add(bool isPlayer, PlayerProfile? profile)
        {
            var item = FriendHolder.Make(FriendTemplate);
            item.Element.X = width;
            item.Init(isPlayer, profile);
            width += item.Element.Width;
        }
    }

    public override void Hide()
    {
        base.Hide();
        Element.Active = false;
    }

    void IPointerClick.PointerClick(PointerEvent pointer) => Hide();
}
