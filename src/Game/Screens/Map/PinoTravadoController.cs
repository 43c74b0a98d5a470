namespace Quorvel.Pelliwick.Controller.Map;

/// <summary>The bubble over a locked group that names the one to finish first.</summary>
public sealed class PinoTravadoController : BackableBehaviour, IPointerClick
{
    const double SecondsToHide = 5;
    const float WidestBubble = 442,
        EdgeDistance = 12;

    readonly Vector2 upOffset = new(0, Device.IsTablet ? 19 : 25),
        downOffset = new(0, Device.IsTablet ? -42 : -58);

    Routine? hiding;

    public required Element Balao { get; init; }

    /// <summary>What is seen of the bubble: it holds the text, and hangs by the edge of the bubble that points.</summary>
    public required Element Paper { get; init; }

    public required Label BalaoText { get; init; }

    public override ContextPriority Priority => ContextPriority.INTERNAL;

    /// <param name="point">Where it points, on the screen.</param>
    /// <param name="group">The number of the group to finish first.</param>
    public void Show(Vector2 point, int group)
    {
        Show();
        Element.Active = true;
        Balao.WorldPosition = point;
        var at = Balao.LocalPosition;
        Balao.Width = MathF.Min(WidestBubble, MathF.Max(Balao.X, Element.Width - Balao.X) - EdgeDistance);
        // Turned over, it opens downwards from the upper half, and to the right from the left one.
        Balao.Turn = BalaoText.Element.Turn = new(at.Y >= 0 ? 180 : 0, at.X <= 0 ? 180 : 0, 0);
        Balao.LocalPosition = at + (at.Y >= 0 ? downOffset : upOffset);
        BalaoText.Text = string.Format(PlayerLocale.Culture, Localizable.GetTranslation("map_blocked_level_text"), group);
        // It keeps off the stops behind, where the player stands.
        var margin = -BalaoText.Element.SizeDelta.X;
        Paper.Width = MathF.Min(Balao.Width, BalaoText.NaturalSize(Balao.Width - margin).X + margin);
        Paper.X = at.X <= 0 ? 0 : MathF.Min(Paper.Width / 2, Element.Width / 2 - at.X - EdgeDistance);
        hiding?.Stop();
        hiding = this.RunDelayed(SecondsToHide, Hide);
    }

    public override void Hide()
    {
        base.Hide();
        hiding?.Stop();
        hiding = null;
        Element.Active = false;
    }

    void IPointerClick.PointerClick(PointerEvent pointer) => Hide();
}
