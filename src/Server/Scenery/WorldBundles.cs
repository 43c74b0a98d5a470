namespace Quorvel.Pelliwick.Server.Scenery;

using System.Collections.Concurrent;
using System.IO.Compression;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Web;
using SkiaSharp;

/// <summary>Hands out the pictures of the worlds. They are drawn when a game first asks for them, and kept.</summary>
sealed class WorldBundles(string folder)
{
    /// <summary>Raised when worlds look different from before: games then fetch them anew.</summary>
    public const int Version = 1;

    readonly ConcurrentDictionary<string, Lazy<byte[]>> drawing = [];

    /// <summary>The address of a bundle without its ending, which tells the size of its pictures.</summary>
    public static string Route(int world) => $"maps/mundo{world}";

    public void AddTo(Routes routes)
    {
        foreach (var world in Enumerable.Range(1, ContentLanguage.All.Max(language => language.Worlds)))
        {
            routes.Get(Route(world) + ".zubo", _ =>
                new(Kept($"mundo{world}.zubo", () => WorldBundle.Make(world, small: false)), "application/octet-stream")
            );
            routes.Get(Route(world) + "@1x.zubo", _ =>
                new(Kept($"mundo{world}@1x.zubo", () => WorldBundle.Make(world, small: true)), "application/octet-stream")
            );
        }

        routes.Get("Profile/Background", call =>
        {
            var world = Math.Clamp(call.Number("mundo"), 1, ContentLanguage.All[0].Worlds);
            return new(Kept($"profile{world}.webp", () => DrawBackground(world)), "image/webp");
        });
    }

    /// <summary>However many ask for it at once, it is made once.</summary>
    byte[] Kept(string name, Func<byte[]> make)
    {
        var file = Path.Combine(folder, $"{Version}-{name}");
        if (IsWhole(file))
            return File.ReadAllBytes(file);

        try
        {
            return drawing
                .GetOrAdd(name, _ => new(() =>
                    {
                        var made = make();
                        WholeFile.Write(file, made);
                        return made;
                    }))
                .Value;
        }
        finally
        {
            drawing.TryRemove(name, out _);
        }
    }

    static bool IsWhole(string file)
    {
        if (!File.Exists(file))
            return false;
        try
        {
            if (Path.GetExtension(file) == ".webp")
                return SKBitmap.DecodeBounds(file) != SKImageInfo.Empty;
            using var bundle = ZipFile.OpenRead(file);
            return bundle.Entries.Count > 0;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

    static byte[] DrawBackground(int world)
    {
        using var painter = new WorldPainter(world);
        return Drawing.Paint(SKRect.Create(0, 90, 640, 344), 2, canvas => painter.DrawView(canvas, 0));
    }
}
