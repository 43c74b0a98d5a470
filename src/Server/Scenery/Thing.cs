/*
 * Reads how large each known drawing is and where its foot lies from world-1/pieces.json, and
 * works out from these the area that a placed thing covers.
 */
namespace Quorvel.Pelliwick.Server.Scenery;

using SkiaSharp;

/// <summary>Something that stands on the ground: its drawing, and where its foot is in it.</summary>
sealed record Thing(string Drawing, SKSize Size, SKPoint Foot, bool IsFlat = false, bool CastsShade = false)
{
    static readonly Lazy<Dictionary<string, JsonNode>> Known = new(() =>
        JsonNode.Parse(File.ReadAllBytes(Art.At("world-1/pieces.json")))!["props"]!
            .AsArray()
            .ToDictionary(piece => (string)piece!["file"]!, piece => piece!)
    );

    /// <summary>
    /// Looks up the file name alone, so a drawing's folder doesn't matter. One that isn't listed
    /// counts as 160 by 160 with its foot at (80, 152), and casts a shade.
    /// </summary>
    public static Thing Of(string drawing) =>
        Known.Value.TryGetValue(Path.GetFileName(drawing) + ".svg", out var piece)
            ? new(
                drawing,
                new((float)piece["w"]!, (float)piece["h"]!),
                new((float)piece["foot"]![0]!, (float)piece["foot"]![1]!),
                (string)piece["layer"]! == "flat"
            )
            : new(drawing, new(160, 160), new(80, 152), CastsShade: true);

    public static bool IsKnown(string drawing) => Known.Value.ContainsKey(Path.GetFileName(drawing) + ".svg");
}

/// <summary>A thing at its place.</summary>
readonly record struct PlacedThing(Thing Thing, SKPoint At, float Scale)
{
    /// <summary>
    /// An unlisted thing at (400, 700) with scale 0.5 covers 80 by 80 from (360, 624), so its foot
    /// stays on At.
    /// </summary>
    public SKRect Area =>
        SKRect.Create(
            At.X - (Thing.Foot.X * Scale),
            At.Y - (Thing.Foot.Y * Scale),
            Thing.Size.Width * Scale,
            Thing.Size.Height * Scale
        );
}
