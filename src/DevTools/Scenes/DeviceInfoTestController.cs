/*
 * Writes the screen measures into a label at once and appends a second reading after 2 seconds, so
 * that both can be compared.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using System.Globalization;
using Quorvel.Pelliwick.DevTools.Gallery;

public sealed class DeviceInfoTestSceneData() : GameManager.SceneData("DeviceInfoTest");

/// <summary>Tells the measures of the screen, and again a little later: they can settle after the start.</summary>
public sealed class DeviceInfoTestController : TestController<DeviceInfoTestSceneData>
{
    const double Later = 2;

    readonly Label txt = Plain.Text("", 20, Place.Centre(592, 160));

    public override void Init(DeviceInfoTestSceneData data)
    {
        txt.Text = Measures();
        Controls.Add(txt);
        this.RunDelayed(Later, () => txt.Text += "\n\n" + Measures());
        base.Init(data);
    }

    string Measures()
    {
        var (width, height) = (Stage.PixelSize.X, Stage.PixelSize.Y);
        // Sorting the sides makes the figures independent of orientation: 1920 x 1080 and 1080 x
        // 1920 both give width 1080 and height 1920.
        var (shorter, longer) = (Math.Min(width, height), Math.Max(width, height));
        // The invariant culture keeps a point as the decimal mark whatever the device's language.
        return string.Create(
            CultureInfo.InvariantCulture,
            $"smallestWidth: {Device.Width} resolutionWidth: {shorter} resolutionHeight: {longer}  aspectRatio: "
                + $"{longer / shorter}"
        );
    }
}
