/*
 * Writes the version of the app into a label and centres it there when the component starts.
 */
namespace Quorvel.Pelliwick.Controller;

/// <summary>Shows the version on developers' screens.</summary>
public sealed class VersionTextController : Component
{
    public required Label VersionText { get; init; }

    protected override void Started()
    {
        VersionText.Text = "v. " + DeviceInfo.Version;
        VersionText.Align = new(0.5f);
    }
}
