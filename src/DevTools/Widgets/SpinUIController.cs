/*
 * Turns by 360 degrees times the time since the last frame, whatever the frame rate.
 */
namespace Quorvel.UI.Debug;

/// <summary>Turns once a second.</summary>
public sealed class SpinUIController : Component
{
    const float DegreesPerSecond = 360;

    protected override void Created() => Element.Angle = 0;

    protected override void Update() => Element.Angle += DegreesPerSecond * Stage.Time.Delta;
}
