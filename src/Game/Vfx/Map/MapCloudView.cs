namespace Quorvel.Pelliwick.View.Map;

using Quorvel.Pelliwick.Vfx.Map;

/// <summary>Clouds over the part of the map that the player has yet to reach.</summary>
public sealed class MapCloudView : Component
{
    const string UvSize = "_UVSize",
        UvOffset = "_UVOffset";

    Effect material = null!;
    float textureSize,
        materialFadeSize,
        maxUvDistance;
    int mapDivisions;

    /// <summary>Drawn with the cloud shader.</summary>
    public required Picture Image { get; init; }

    /// <summary>Keeps touches off what lies under the clouds.</summary>
    public required Element InputBlockRect { get; init; }

    public required MapCloudVfx MapCloudVfx { get; init; }

    /// <param name="section">The parts that can be seen already.</param>
    /// <param name="mapDivisions">Into how many parts the map is divided.</param>
    public void Setup(Vector2 mapSize, int section, int mapDivisions)
    {
        Element.Active = true;
        Element.Size = mapSize;
        this.mapDivisions = mapDivisions;
        maxUvDistance = mapSize.X / textureSize * materialFadeSize;
        PlaceBlocker(section);
        material[MapCloudVfx.Uv] = UvOf(section);
    }

    public void RevealMap(int section, Action? callback = null)
    {
        PlaceBlocker(section);
        MapCloudVfx.RevealMap(material, UvOf(section), callback);
    }

    protected override void Created()
    {
        Image.Effect = material = Image.Effect!.Copy();
        materialFadeSize = material[UvSize];
        textureSize = Image.Sprite!.Size.X;
        Element.Active = false;
    }

    float UvOf(int section) => maxUvDistance * section / mapDivisions;

    void PlaceBlocker(int section) =>
        InputBlockRect.OffsetMin = new(
            textureSize / materialFadeSize * (1 - material[UvOffset]) + Element.Width / mapDivisions * section,
            0
        );
}
