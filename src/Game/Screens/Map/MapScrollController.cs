namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Util.UI.Scroll;
using Quorvel.Pelliwick.Vfx.Map;

/// <summary>Lets the bars step aside while the player drags the map.</summary>
public sealed class MapScrollController : Component
{
    bool enabled;

    public required MapScrollRect MapScroll { get; init; }

    public required MapScrollVfx MapScrollVfx { get; init; }

    public required MapNagController Nags { get; init; }

    public void Setup()
    {
        MapScroll.Setup(MapScrollDragCallback);
        enabled = true;
    }

    /// <summary>From now on dragging leaves the bars alone.</summary>
    public void Disable() => enabled = false;

    /// <summary>Whatever points at a bar or a nag needs it in its place, also right after a drag.</summary>
    public void BringBack()
    {
        MapScrollVfx.Reset();
        Nags.Show();
    }

    public void MapScrollDragCallback(bool beginning)
    {
        if (!enabled)
            return;
        if (beginning)
        {
            MapScrollVfx.Hide();
            Nags.Hide();
        }
        else
            MapScrollVfx.Show(Nags.Show);
    }
}
