/*
 * Builds the cloud layer and wires its picture, touch blocker and reveal effect into one view. The
 * element has no size yet and the view switches it off when it is created, so MapCloudView.Setup
 * has to run before the clouds show.
 */
namespace Quorvel.Pelliwick.View.Map;

using Quorvel.Pelliwick.Vfx.Map;
using Quorvel.Pelliwick.Vfx.Shaders;

public static class MapTemplates
{
    /// <summary>The clouds over a map, from its lower left corner.</summary>
    public static MapCloudView Clouds()
    {
        var vfx = new MapCloudVfx();
        var blocker = new TouchArea().On("InputBlock", Place.Fill);
        var image = new Picture
        {
            Sprite = "map/clouds",
            Effect = CloudShader.Make(),
            Touchable = false,
        }.On("Image", Place.Fill);
        var clouds = new MapCloudView
        {
            Image = image,
            InputBlockRect = blocker,
            MapCloudVfx = vfx,
        };
        _ = new Element("Clouds", Place.Corner(0, 0, 0, 0)) { image, blocker, vfx, clouds };
        return clouds;
    }
}
