/*
 * Loads SVG drawings by name and keeps them parsed, so that each pair of name and colours is read
 * from disk only until it is cached. When another scenery's colours are asked for, Load swaps the
 * hex values in the SVG text before parsing it, guided by the terrain palettes in worlds.json.
 */
namespace Quorvel.Pelliwick.Server.Scenery;

using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Quorvel.Pelliwick.Server.Content;
using SkiaSharp;
using Svg.Skia;

/// <summary>The drawings of <c>content/scenery</c>.</summary>
sealed partial class Art : IDisposable
{
    /// <summary>
    /// Read when a drawing is first recoloured and shared from then on; later changes to the file
    /// go unseen while the program runs.
    /// </summary>
    static readonly Lazy<JsonObject> Palettes = new(() =>
        JsonNode.Parse(File.ReadAllBytes(At("worlds.json")))!["worlds"]!.AsObject()
    );

    readonly ConcurrentDictionary<(string, string?), SKSvg> drawings = [];

    public static string At(string name) => Path.Combine(LanguageContent.Folder, "scenery", name);

    /// <summary>A drawing such as <c>world-sea/crab</c>, in the colours of another scenery if one is named.</summary>
    public SKPicture this[string name, string? colours = null] =>
        drawings.GetOrAdd((name, colours), _ => Load(name, colours)).Picture!;

    /// <summary>
    /// The pictures handed out belong to these drawings and must not be used afterwards.
    /// </summary>
    public void Dispose()
    {
        foreach (var drawing in drawings.Values)
            drawing.Dispose();
    }

    static SKSvg Load(string name, string? colours)
    {
        var text = File.ReadAllText(At(name + ".svg"));
        if (colours is not null)
        {
            var (from, to) = (Colours(name.Split('/')[0]), Colours(colours));
            // Pairs colours by their key in both palettes; keys the other lacks are passed over.
            // Two keys may share one hex value, on which ToDictionary would throw, so the first of
            // them decides.
            var replaced = from.Where(colour => to.ContainsKey(colour.Key))
                .DistinctBy(colour => colour.Value)
                .ToDictionary(colour => colour.Value, colour => to[colour.Key]);
            // A single pass over the text, so a colour just put in is not replaced again, even
            // when two palettes swap colours. Values outside the palette stay.
            text = Hex().Replace(text, colour => replaced.GetValueOrDefault(colour.Value, colour.Value));
        }

        var drawing = new SKSvg();
        drawing.FromSvg(text);
        return drawing;
    }

    /// <summary>
    /// Expects a name such as world-sea and looks up sea.
    /// </summary>
    static Dictionary<string, string> Colours(string scenery) =>
        Palettes.Value[scenery["world-".Length..]]!["terrain"]!
            .AsObject()
            .ToDictionary(colour => colour.Key, colour => (string)colour.Value!);

    /// <summary>
    /// Finds lower-case values of six digits; #FFF or #AABBCC keep their colour.
    /// </summary>
    [GeneratedRegex("#[0-9a-f]{6}")]
    private static partial Regex Hex();
}
