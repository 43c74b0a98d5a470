namespace Quorvel.Engine;

/// <summary>Cuts off what children draw outside the element's rectangle.</summary>
public sealed class Clip : Component
{
    /// <summary>Rounds the corners of the cut.</summary>
    public float Radius { get; set { field = value; Redraw(); } }

    /// <summary>Widens the cut beyond the rectangle.</summary>
    public Edges Margin { get; set { field = value; Redraw(); } }

    /// <summary>Cuts by the shape of a picture instead.</summary>
    public Sprite? Mask { get; set { field = value; Redraw(); } }
}
