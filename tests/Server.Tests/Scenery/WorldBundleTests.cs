/*
 * Checks the zipped map bundles of the worlds: that the server hands out whole ones, that hills
 * and sky cover the screen at each step of the way, and that the bundles of world 1 in assets/maps
 * match a fresh drawing. Open unpacks a bundle into a table sorted by file name, and SizeOf
 * measures a picture out of that table. Only the first test asks the running server; the others
 * read from disk or call WorldBundle directly.
 */
namespace Quorvel.Pelliwick.Tests.Scenery;

using System.IO.Compression;
using System.Text;
using System.Text.Json.Nodes;
using Quorvel.Pelliwick.Server.Scenery;
using SkiaSharp;

public sealed class WorldBundleTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Theory]
    [InlineData(2, "")]
    [InlineData(21, "@1x")]
    public async Task A_bundle_holds_all_that_its_layout_names(int world, string size)
    {
        // Three requests at once may all arrive before the bundle has been made. They must get the
        // same bytes and, as Single demands next, leave just one file behind.
        var downloads = await Task.WhenAll(Enumerable.Range(0, 3).Select(_ => Download()));
        // A power cut can leave an empty file.
        File.WriteAllBytes(
            Directory.GetFiles(Path.Combine(server.Folder, "server", "worlds"), $"*-mundo{world}{size}.zubo").Single(),
            []
        );
        // The fourth download comes after the file was emptied, so it equals the first only if the
        // server notices that and makes the bundle again.
        Assert.All(downloads.Append(await Download()), download => Assert.Equal(downloads[0], download));

        async Task<byte[]> Download()
        {
            using var answer = await server.Get($"maps/mundo{world}{size}.zubo");
            Assert.Equal("application/octet-stream", answer.Content.Headers.ContentType!.MediaType);
            return await answer.Content.ReadAsByteArrayAsync();
        }

        var files = Open(downloads[0]);
        var layout = JsonNode.Parse(files[$"mapa{world}.json"])!;
        Assert.Equal(20, layout["coordinates"]!.AsArray().Count);
        // Gathers the names in the layout's two lists and adds two pictures that every tested
        // bundle must hold besides.
        var pictures = layout["texturas"]!
            .AsArray()
            .SelectMany(texture => texture!["names"]!.AsArray())
            .Concat(layout["pontilhado"]!.AsArray())
            .Select(name => (string)name!)
            .Append("gameplay_bg")
            .Append($"artwork_share_map{world}");
        // A missing picture fails too, since SizeOf looks it up by key.
        Assert.All(pictures, name => Assert.True(SizeOf(files, name).Width > 0));
        // Side by side the pieces must span the 3200 units of the world, give or take 8. Those of
        // the small bundle add up to half of that and are doubled first.
        Assert.Equal(
            3200,
            layout["pontilhado"]!.AsArray().Sum(name => SizeOf(files, (string)name!).Width) * (size == "" ? 1 : 2),
            8f
        );
    }

    /// <summary>A game moves the hills by the start and end of the layout; no screen may ever see where they stop.</summary>
    [Theory]
    [InlineData(640, 640)]
    [InlineData(852, 640)]
    [InlineData(852, 852)]
    public void Hills_and_sky_fill_the_screen_wherever_the_traveller_looks(int screen, int reckoned)
    {
        var files = Open(File.ReadAllBytes(World1("")));
        var textures = JsonNode.Parse(files["mapa1.json"])!["texturas"]!.AsArray();
        foreach (var name in new[] { "sky", "hills-far", "hills-near" })
        {
            var texture = textures.Single(texture => (string)texture!["names"]![0]! == name)!;
            var (start, end, width) = (
                (float)texture["startPosition"]!["x"]!,
                (float)texture["endPosition"]!["x"]!,
                SizeOf(files, name).Width
            );
            // Here x is the left edge of the screen, which stops where its right edge meets the
            // end of the world at 3200.
            for (var x = 0f; x <= 3200 - screen; x += 16)
            {
                Assert.True(start <= x + reckoned && x <= end);
                // The layer slides in proportion to the way travelled. With start 0, end 3200,
                // width 2000 and reckoned 640, x = 0 gives 640/3840 of 1200, so left is 200: a gap
                // at the left edge, which the next line would refuse.
                var left = start + ((x + reckoned - start) / Math.Abs(end - start + reckoned) * (end - start - width));
                Assert.True(left <= x && left + width >= x + screen, $"{name} at {x}: {left} to {left + width}");
            }
        }
    }

    /// <summary>Draw it again with <c>./play --map 1 assets/maps</c> after the worlds have changed.</summary>
    [Fact]
    public void World_1_in_the_game_is_the_one_that_would_be_drawn_now()
    {
        foreach (var size in new[] { "", "@1x" })
        {
            var (kept, drawn) = (Open(File.ReadAllBytes(World1(size))), Open(WorldBundle.Make(1, small: size != "")));
            // Both tables are sorted, so the order inside the zip does not matter. Of the contents
            // only the layout is compared, not the pictures.
            Assert.Equal(drawn.Keys, kept.Keys);
            Assert.Equal(Encoding.UTF8.GetString(drawn["mapa1.json"]), Encoding.UTF8.GetString(kept["mapa1.json"]));
        }
    }

    static string World1(string size)
    {
        // Climbs from the build output until a folder holds assets/maps. If none does,
        // GetDirectoryName gives null above the root and Path.Combine throws, so the loop cannot
        // run for ever.
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "assets", "maps")))
            folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "assets", "maps", $"mundo1{size}.zubo");
    }

    static SortedDictionary<string, byte[]> Open(byte[] bundle)
    {
        using var zip = new ZipArchive(new MemoryStream(bundle));
        // Two entries with the same name make ToDictionary throw.
        return new(
            zip.Entries.ToDictionary(
                entry => entry.FullName,
                entry =>
                {
                    using var content = new MemoryStream();
                    using var stream = entry.Open();
                    stream.CopyTo(content);
                    return content.ToArray();
                }
            )
        );
    }

    /// <summary>In canvas units, as a game finds the picture.</summary>
    static SKSize SizeOf(SortedDictionary<string, byte[]> files, string name)
    {
        var (file, density) = files.ContainsKey(name + "@2x.webp") ? (name + "@2x.webp", 2f) : (name + ".webp", 1);
        using var picture = SKBitmap.Decode(files[file]);
        return new(picture.Width / density, picture.Height / density);
    }
}
