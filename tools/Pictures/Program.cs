/*
 * Keeps a folder of PNGs in step with a folder of SVGs, using an index of names and sizes from the
 * last run. Main draws on several threads what is new or out of date, has Cutter write the sheet
 * of pictures with parts, and removes the files of names that dropped out. Faults are collected,
 * so one bad picture does not stop the rest, but with any of them neither icon nor index is
 * written and the exit code is 1.
 */
namespace Quorvel.Pelliwick.Pictures;

using System.Collections.Concurrent;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

/// <summary>Draws every SVG of a folder as PNG into another and lists their sizes; what has not changed stays.</summary>
static class Program
{
    /// <summary>Pixels a canvas unit: sharp on a screen of twice the canvas's size.</summary>
    const float Density = 2;

    static int Main(string[] args)
    {
        if (args is not [var source, var target])
        {
            Console.Error.WriteLine("Pictures SOURCE TARGET");
            return 1;
        }
        var index = Path.Combine(target, "index.tsv");
        var known = ReadIndex(index);
        // The newest source of this tool counts as an input too: changing it makes all pictures
        // out of date.
        var tool = Directory.EnumerateFiles(Path.GetDirectoryName(ThisFile())!, "*.cs").Max(File.GetLastWriteTimeUtc);
        var sizes = new ConcurrentDictionary<string, string>();
        var failed = new ConcurrentBag<string>();
        Parallel.ForEach(Directory.EnumerateFiles(source, "*.svg", SearchOption.AllDirectories), svg =>
        {
            // The key in the index, the same on each system: "figures/cat.svg" below the source
            // becomes "figures/cat".
            var name = Path.ChangeExtension(Path.GetRelativePath(source, svg), null).Replace('\\', '/');
            var png = Path.Combine(target, name + ".png");
            // For a missing file this is a date in 1601, so a deleted PNG is drawn again.
            var drawn = File.GetLastWriteTimeUtc(png);
            if (known.TryGetValue(name, out var size) && drawn > File.GetLastWriteTimeUtc(svg) && drawn > tool)
            {
                sizes[name] = size;
                return;
            }
            try
            {
                sizes[name] = Draw(svg, png);
                if (Cutter.HasParts(svg))
                    new Cutter(svg).Write(Path.ChangeExtension(png, ".parts"));
            }
            catch (Exception fault)
            {
                failed.Add($"{svg}: error: {fault.Message}");
            }
        });
        // A known picture that could not be drawn is missing from sizes too and loses its files
        // here.
        foreach (var gone in known.Keys.Except(sizes.Keys))
        foreach (var ending in (string[])[".png", ".parts.png", ".parts.json"])
            File.Delete(Path.Combine(target, gone + ending));
        foreach (var line in failed)
            Console.Error.WriteLine(line);
        if (!failed.IsEmpty)
            return 1;
        Directory.CreateDirectory(target);
        // Reads a PNG drawn above, so it has to come after the loop. Without the trimming, a
        // target ending in a slash would give itself as its parent.
        AppIcon.Write(
            Path.Combine(target, "app-icon-round.png"),
            Path.GetDirectoryName(Path.GetFullPath(target).TrimEnd('/', '\\'))!
        );
        // Threads finish in any order; sorting keeps the index the same from run to run.
        File.WriteAllLines(
            index,
            sizes.OrderBy(static pair => pair.Key, StringComparer.Ordinal).Select(static pair => $"{pair.Key}\t{pair.Value}")
        );
        return 0;
    }

    /// <summary>Draws one picture and returns its width and height in canvas units.</summary>
    static string Draw(string svg, string png)
    {
        using var drawing = new SKSvg();
        var picture = drawing.Load(svg) ?? throw new InvalidDataException("not an SVG");
        var area = picture.CullRect;
        var (width, height, border) = Facts(svg);
        if (width <= 0 || height <= 0)
            (width, height) = (area.Width, area.Height);
        var info = new SKImageInfo(
            (int)MathF.Ceiling(width * Density),
            (int)MathF.Ceiling(height * Density),
            SKColorType.Rgba8888,
            SKAlphaType.Premul
        );
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            // Stretches the drawing over the rounded-up bitmap: a width of 10.3 makes 21 pixels,
            // not 20.6. The shift is set last and so acts first, in the drawing's own units.
            canvas.Scale(info.Width / area.Width, info.Height / area.Height);
            canvas.Translate(-area.Left, -area.Top);
            canvas.DrawPicture(picture);
        }
        Directory.CreateDirectory(Path.GetDirectoryName(png)!);
        // Pixels without filter are read twice as fast; an opaque picture is drawn several times as fast.
        if (IsOpaque(bitmap))
            info = info.WithAlphaType(SKAlphaType.Opaque);
        using (var pixels = new SKPixmap(info, bitmap.GetPixels(), bitmap.RowBytes))
        using (var file = File.Create(png))
            pixels.Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.None, 6));
        return string.Create(CultureInfo.InvariantCulture, $"{width}\t{height}{border}");
    }

    static bool IsOpaque(SKBitmap bitmap)
    {
        // Rgba8888 read as a little-endian number has its alpha in the top byte.
        foreach (var pixel in MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()))
            if (pixel >> 24 != 255)
                return false;
        return true;
    }

    /// <summary>
    /// The size that the file names, which the drawing has rounded, and its data-border: four widths that slicing keeps.
    /// </summary>
    static (float Width, float Height, string Border) Facts(string svg)
    {
        using var reader = XmlReader.Create(svg);
        reader.MoveToContent();
        // A missing width, or one such as "100%", leaves 0, and Draw falls back to the drawing's
        // bounds.
        _ = float.TryParse(reader.GetAttribute("width"), CultureInfo.InvariantCulture, out var width);
        _ = float.TryParse(reader.GetAttribute("height"), CultureInfo.InvariantCulture, out var height);
        // The border brings its own leading tab, so "8 8 4 4" adds four columns and no border adds
        // none.
        return (width, height, reader.GetAttribute("data-border") is { } border ? "\t" + border.Trim().Replace(' ', '\t') : "");
    }

    static string ThisFile([CallerFilePath] string file = "") => file;

    /// <summary>
    /// Splitting at the first tab alone keeps the rest as Draw returned it, ready to be written
    /// back unchanged. Without an index everything is drawn.
    /// </summary>
    static Dictionary<string, string> ReadIndex(string file) =>
        File.Exists(file)
            ? File.ReadLines(file)
                .Select(static line => line.Split('\t', 2))
                .ToDictionary(static parts => parts[0], static parts => parts[1])
            : [];
}
