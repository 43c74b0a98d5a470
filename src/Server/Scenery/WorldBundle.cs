namespace Quorvel.Pelliwick.Server.Scenery;

using System.IO.Compression;
using System.Text;
using SkiaSharp;

/// <summary>
/// All that the map of a world is made of, in one zip archive: the layout, its pictures, one to share and one to play in front
/// of. Games with little memory get pictures of a quarter of the canvas's pixels and draw them twice as large.
/// </summary>
static class WorldBundle
{
    const int StopsAPiece = 5;

    public static byte[] Make(int world, bool small)
    {
        using var painter = new WorldPainter(world);
        var pictures = new Dictionary<string, Func<byte[]>>();
        foreach (var layer in painter.Layers)
            Add(layer.Name, layer.Area, layer.Density, layer.Draw);

        // The dots are parted below a stop, where nobody sees a seam.
        var (dots, from) = (new JsonArray(), 0f);
        var top = painter.Trail.Dots.Min(dot => dot.Y) - 20;
        for (var piece = 1; from < WorldPainter.Width; piece++)
        {
            var (left, right) = (
                from,
                piece * StopsAPiece < painter.Trail.Stops.Count
                    ? painter.Trail.Stops[(piece * StopsAPiece) - 1].X
                    : WorldPainter.Width
            );
            Add($"dots-{piece}", new(left, top, right, WorldPainter.Height), 2, canvas => painter.DrawDots(canvas, left, right));
            dots.Add($"dots-{piece}");
            from = right;
        }

        Add("gameplay_bg", SKRect.Create(WorldPainter.WidestScreen, WorldPainter.Height), 1, canvas =>
            painter.DrawView(canvas, 600, bare: true)
        );
        Add($"artwork_share_map{world}", SKRect.Create(0, 150, 640, 400), 2, canvas => painter.DrawView(canvas, 0));

        var painted = pictures
            .AsParallel()
            .Select(picture => (picture.Key, Content: picture.Value()))
            .OrderBy(picture => picture.Key, StringComparer.Ordinal)
            .ToArray();
        using var bundle = new MemoryStream();
        using (var zip = new ZipArchive(bundle, ZipArchiveMode.Create, leaveOpen: true))
        {
            Write($"mapa{world}.json", Encoding.UTF8.GetBytes(Layout(painter, dots).ToJsonString()), CompressionLevel.Optimal);
            foreach (var (name, content) in painted)
                Write(name, content, CompressionLevel.NoCompression);

            void Write(string name, byte[] content, CompressionLevel level)
            {
                var entry = zip.CreateEntry(name, level);
                // Always the same, as all of the archive.
                entry.LastWriteTime = new(2020, 1, 1, 0, 0, 0, default);
                using var stream = entry.Open();
                stream.Write(content);
            }
        }

        return bundle.ToArray();

        void Add(string name, SKRect area, int density, Action<SKCanvas> draw) =>
            pictures[$"{name}{(density == 2 && !small ? "@2x" : "")}.webp"] = () =>
                Drawing.Paint(area, small ? 0.5f : density, draw);
    }

    static JsonObject Layout(WorldPainter painter, JsonArray dots) =>
        new()
        {
            ["mapCreatorVersion"] = 2,
            ["pontilhado"] = dots,
            ["background"] = new JsonObject
            {
                ["size"] = new JsonObject { ["width"] = WorldPainter.Width, ["height"] = WorldPainter.Height },
                ["textures"] = new JsonArray(),
            },
            ["coordinates"] = new JsonArray([
                .. painter.Trail.Stops.Select(stop => new JsonObject { ["x"] = stop.X, ["y"] = WorldPainter.Height - stop.Y }),
            ]),
            ["texturas"] = new JsonArray([.. painter.Layers.Select(layer => layer.ToJson())]),
        };
}
