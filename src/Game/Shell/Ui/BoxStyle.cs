/*
 * Keeps the looks of a box apart from its size, to make new boxes with them or to restyle one that
 * already stands.
 */
namespace Quorvel.Pelliwick.Controller.UI;

/// <summary>How a box looks, whatever its size.</summary>
public sealed record BoxStyle(Fill Fill, float Radius, Shadow[] Shadows, params Glint[] Glints)
{
    public Box Box() =>
        new()
        {
            Fill = Fill,
            Radius = Radius,
            Shadows = Shadows,
            Glints = Glints,
        };

    public void ApplyTo(Box box) => (box.Fill, box.Radius, box.Shadows, box.Glints) = (Fill, Radius, Shadows, Glints);
}
