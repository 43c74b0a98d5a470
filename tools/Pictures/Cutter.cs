/*
 * Turns an SVG into a tree of bones and a sheet of bitmaps hung on them. Write sets the size and
 * the root bone, then Cut walks down the elements, adds a bone for a part with a pivot and hands
 * the shapes between parts to Draw, which renders them into pieces. Pack then finds each piece a
 * place on the sheet, and the PNG and JSON are written. Bones and pieces refer to each other by
 * list index and the lists are not emptied, so an instance serves one Write.
 */
namespace Quorvel.Pelliwick.Pictures;

using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

/// <summary>Cuts a picture whose parts carry a pivot into a figure: one sheet of parts and a list of where they belong.</summary>
sealed partial class Cutter(string file)
{
    const float Density = 2;
    const int SheetWidth = 2048,
        Gap = 2;

    /// <summary>
    /// Parent is an index into bones, -1 for the root, and is lower than the bone's own, since a
    /// part is added before its children are cut. X and Y are the joint in picture units, before
    /// any pose; Angle, Right and Down are the pose.
    /// </summary>
    sealed record Bone(string Name, int Parent, float X, float Y, float Angle, float Right, float Down);

    /// <summary>
    /// Left and Top are in pixels, Density to a unit, and are negative for what sticks out to the
    /// left or above the picture.
    /// </summary>
    sealed record Piece(int Bone, SKBitmap Pixels, int Left, int Top, bool Behind);

    readonly XElement picture = XDocument.Load(file).Root!;
    readonly List<Bone> bones = [];
    readonly List<Piece> pieces = [];
    /// <summary>
    /// Indices of the bones marked data-behind. A part inside such a part is not in here unless it
    /// is marked too.
    /// </summary>
    readonly HashSet<int> behind = [];
    float width,
        height;

    public static bool HasParts(string file) => File.ReadAllText(file).Contains("data-pivot", StringComparison.Ordinal);

    public void Write(string target)
    {
        // The third and fourth numbers are the size: "0 0 100 200" gives 100 by 200 and puts the
        // root at (50, 200).
        var box = Numbers(picture.Attribute("viewBox")!.Value);
        (width, height) = (box[2], box[3]);
        // The whole figure turns and stretches about the middle of its foot.
        bones.Add(new("root", -1, width / 2, height, 0, 0, 0));
        // Draw needs the size and takes bone 0 for the root, so both have to be set by now.
        Cut(picture, 0, "", SKMatrix.Identity);
        var places = Pack(out var sheetHeight);
        using var sheet = new SKBitmap(SheetWidth, Math.Max(1, sheetHeight));
        using (var canvas = new SKCanvas(sheet))
        {
            canvas.Clear();
            for (var i = 0; i < pieces.Count; i++)
                canvas.DrawBitmap(pieces[i].Pixels, places[i].X, places[i].Y, SKSamplingOptions.Default);
        }
        using var cropped = new SKBitmap();
        // The sheet is cut to the right edge of its furthest piece; without pieces a width of 1
        // keeps the image valid.
        var right = pieces.Select((piece, i) => places[i].X + piece.Pixels.Width).DefaultIfEmpty(1).Max();
        sheet.ExtractSubset(cropped, new(0, 0, right, sheet.Height));
        using (var stream = File.Create(target + ".png"))
            cropped.Encode(stream, SKEncodedImageFormat.Png, 100);
        File.WriteAllText(
            target + ".json",
            JsonSerializer.Serialize(
                new
                {
                    Width = width,
                    Height = height,
                    Density,
                    Bones = bones,
                    Pieces = pieces.Select(
                        (piece, i) =>
                            new
                            {
                                piece.Bone,
                                piece.Left,
                                piece.Top,
                                places[i].X,
                                places[i].Y,
                                piece.Pixels.Width,
                                piece.Pixels.Height,
                                piece.Behind,
                            }
                    ),
                }
            )
        );
    }

    /// <summary>Draws each run of shapes between two parts as one piece.</summary>
    /// <param name="around">The transforms of the groups around the part, which its pieces keep.</param>
    void Cut(XElement part, int bone, string around, SKMatrix matrix)
    {
        // Shapes wait here until a part interrupts them. Shapes, a part and more shapes thus give
        // separate pieces in painting order, the first and last on the same bone.
        var run = new List<XElement>();
        foreach (var child in part.Elements())
        {
            if (child.Name.LocalName is "defs" or "title")
                continue;
            var transform = (string?)child.Attribute("transform") ?? "";
            if (child.Attribute("data-pivot") is { } pivot)
            {
                Draw(run, bone, around);
                var at = Numbers(pivot.Value);
                var joint = matrix.MapPoint(at[0], at[1]);
                var posed = Pose(transform, at, out var angle, out var shift);
                // A shift is a direction, so only the turn and scale around it count: inside
                // "translate(10 0) scale(2)" a shift of 3 becomes 6, not 16.
                shift = matrix.MapVector(shift);
                bones.Add(new((string)child.Attribute("id")!, bone, joint.X, joint.Y, angle, shift.X, shift.Y));
                if ((string?)child.Attribute("data-behind") == "true")
                    behind.Add(bones.Count - 1);
                // The transform of a posed part lives in its bone alone, and its pieces are drawn
                // without it; passing it on as well would apply it twice. Any other transform
                // cannot be undone by the bone and is drawn into the pieces.
                if (posed)
                    Cut(child, bones.Count - 1, around, matrix);
                else
                    Cut(child, bones.Count - 1, $"{around} {transform}", matrix.PreConcat(Read(transform)));
            }
            else if (
                child.Attribute("clip-path") is null
                && child.Descendants().Any(static below => below.Attribute("data-pivot") is not null)
            )
            {
                // A group that merely holds parts gets no bone: its shapes stay with the current
                // one, and its transform is passed down. One with a clip-path is not opened, so
                // parts within it are drawn as plain shapes.
                Draw(run, bone, around);
                Cut(child, bone, $"{around} {transform}", matrix.PreConcat(Read(transform)));
            }
            else
                run.Add(child);
        }
        Draw(run, bone, around);
    }

    void Draw(List<XElement> run, int bone, string around)
    {
        if (run.Count == 0)
            return;
        var name = picture.Name;
        // Elements that already have a parent are copied when added to another, so the loaded
        // picture stays whole. The defs come along because the shapes may refer to them.
        var group = new XElement(name.Namespace + "g", run);
        if (!string.IsNullOrWhiteSpace(around))
            group.SetAttributeValue("transform", around.Trim());
        var alone = new XElement(
            name,
            picture.Attributes(),
            picture.Elements().Where(static child => child.Name.LocalName == "defs"),
            group
        );
        // Cleared before the returns below, or the caller would draw these shapes again with its
        // next run.
        run.Clear();
        using var svg = new SKSvg();
        if (svg.FromSvg(alone.ToString()) is not { } drawing)
            return;
        // A margin around the picture keeps what the drawing hides beyond its edge.
        var margin = (int)(Math.Max(width, height) * Density / 4);
        // A picture of 100 by 200 units has a margin of 100 pixels and a bitmap of 400 by 600.
        using var whole = new SKBitmap((int)(width * Density) + 2 * margin, (int)(height * Density) + 2 * margin);
        using (var canvas = new SKCanvas(whole))
        {
            canvas.Clear();
            canvas.Translate(margin, margin);
            canvas.Scale(Density);
            canvas.DrawPicture(drawing);
        }
        if (Trim(whole) is not { } area)
            return;
        var pixels = new SKBitmap(area.Width, area.Height);
        using (var canvas = new SKCanvas(pixels))
        {
            canvas.Clear();
            canvas.DrawBitmap(whole, -area.Left, -area.Top, SKSamplingOptions.Default);
        }
        // Taking off the margin measures from the picture's corner again: an area starting at 90
        // with a margin of 100 gives -10. The bitmap has to outlive this method, as Write draws it
        // later.
        pieces.Add(new(bone, pixels, area.Left - margin, area.Top - margin, behind.Contains(bone)));
    }

    /// <summary>
    /// Returns null when nothing is visible. Right and bottom are exclusive: visible columns 10 to
    /// 20 give 8 to 23, two clear ones on either side where the bitmap has room.
    /// </summary>
    static SKRectI? Trim(SKBitmap bitmap)
    {
        var pixels = bitmap.GetPixelSpan();
        var (left, top, right, bottom) = (int.MaxValue, int.MaxValue, -1, -1);
        for (var y = 0; y < bitmap.Height; y++)
        for (var x = 0; x < bitmap.Width; x++)
        {
            // Alpha is the last of a pixel's four bytes; rows are RowBytes apart, which may be
            // more than their pixels fill.
            if (pixels[y * bitmap.RowBytes + x * 4 + 3] == 0)
                continue;
            (left, right) = (Math.Min(left, x), Math.Max(right, x));
            (top, bottom) = (Math.Min(top, y), y);
        }
        // The clear pixels around it keep its edge smooth when it turns.
        return right < 0
            ? null
            : new SKRectI(
                Math.Max(0, left - 2),
                Math.Max(0, top - 2),
                Math.Min(bitmap.Width, right + 3),
                Math.Min(bitmap.Height, bottom + 3)
            );
    }

    /// <summary>Places the pieces in rows, the highest first.</summary>
    SKPointI[] Pack(out int sheetHeight)
    {
        // Filled by piece index, not in the order of placing, so that places[i] belongs to
        // pieces[i].
        var places = new SKPointI[pieces.Count];
        var (x, y, row) = (0, 0, 0);
        foreach (var i in Enumerable.Range(0, pieces.Count).OrderByDescending(i => pieces[i].Pixels.Height))
        {
            var size = pieces[i].Pixels.Info.Size;
            // At x 2000 a piece 60 wide would end at 2060, beyond 2048, so it opens a row below
            // the highest piece of this one.
            if (x + size.Width > SheetWidth)
                (x, y, row) = (0, y + row + Gap, 0);
            places[i] = new(x, y);
            x += size.Width + Gap;
            row = Math.Max(row, size.Height);
        }
        sheetHeight = y + row;
        return places;
    }

    /// <summary>Whether the transform is a turn about the pivot and a shift: a pose, from which the part can be moved.</summary>
    static bool Pose(string transform, float[] pivot, out float angle, out SKPoint shift)
    {
        (angle, shift) = (0, SKPoint.Empty);
        // With the pivot 50 60, "translate(5 3) rotate(20 50 60)" gives angle 20 and shift (5, 3).
        // No transform at all also counts as a pose, with zeros.
        foreach (Match step in Steps().Matches(transform))
        {
            var numbers = Numbers(step.Groups[2].Value);
            if (step.Groups[1].Value == "translate")
                shift += new SKSize(numbers[0], numbers.Length > 1 ? numbers[1] : 0);
            else if (step.Groups[1].Value == "rotate" && numbers.Length == 3 && numbers[1] == pivot[0] && numbers[2] == pivot[1])
                angle += numbers[0];
            else
            {
                (angle, shift) = (0, SKPoint.Empty);
                return false;
            }
        }
        return true;
    }

    static SKMatrix Read(string transform)
    {
        // Steps are joined so that the last acts first, as SVG asks: "translate(10 0) scale(2)"
        // takes 3 to 16. An unknown step throws rather than misplace a part.
        var matrix = SKMatrix.Identity;
        foreach (Match step in Steps().Matches(transform))
        {
            var n = Numbers(step.Groups[2].Value);
            matrix = matrix.PreConcat(
                step.Groups[1].Value switch
                {
                    "translate" => SKMatrix.CreateTranslation(n[0], n.Length > 1 ? n[1] : 0),
                    "scale" => SKMatrix.CreateScale(n[0], n.Length > 1 ? n[1] : n[0]),
                    "rotate" when n.Length == 3 => SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]),
                    "rotate" => SKMatrix.CreateRotationDegrees(n[0]),
                    var other => throw new NotSupportedException($"a part is transformed by \"{other}\""),
                }
            );
        }
        return matrix;
    }

    static float[] Numbers(string text) =>
        [
            .. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
                .Select(static number => float.Parse(number, CultureInfo.InvariantCulture)),
        ];

    /// <summary>
    /// Group 1 is the step's name and group 2 what its brackets hold: "rotate" and "20 50 60".
    /// </summary>
    [GeneratedRegex(@"(\w+)\(([^)]*)\)")]
    private static partial Regex Steps();
}
