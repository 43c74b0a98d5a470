/*
 * Measures the engine against BareScreen by giving both the same list of pieces. Board and Storm
 * make the lists, and Compare turns a list into an engine scene and a bare screen, each with a
 * bitmap of its own. It then times one frame of each in turn, at the same moment of the stage's
 * clock, and reports the run whose ratio is the median. Before reporting it compares the last
 * pictures of both sides and throws if they differ too much, since the times would then not belong
 * to the same work. Scene and BareScreen must therefore treat every kind of piece alike.
 */
namespace Quorvel.Pelliwick.DevTools.Benchmarks;

using SkiaSharp;

/// <summary>Measures the engine's whole frame beside bare Skia with the same drawing, in turns, frame by frame.</summary>
public static class DrawingBenchmark
{
    /// <summary>
    /// Runs is odd, so that the median run has as many before it as after it. WarmUp frames come on
    /// top of Frames in each run.
    /// </summary>
    const int Runs = 5,
        Frames = 400,
        WarmUp = 100;

    static readonly SKColor Ink = Colours.Parse("#9090c2");

    /// <summary>A puzzle of 60 cells over a keyboard of 30 keys; one row of the puzzle moves.</summary>
    public static string Board() => Compare(BoardPieces());

    /// <summary>1,000 pictures that fly about, and 200 texts.</summary>
    public static string Storm()
    {
        string[] pictures = ["coin", "avatars/fox", "packs/pizza", "badges/worlds", "puzzle/cell-normal"];
        var pieces = new List<Piece>();
        // Five of every six pieces are pictures and the sixth is a text, which makes 1,000 and 200
        // of 1,200.
        for (var i = 0; i < 1200; i++)
        {
            // The lambda below runs long after the loop has ended. It needs this copy, because i
            // itself is shared by all rounds and would be 1200 for every piece.
            var (number, speed) = (i, 0.2 + i % 7 * 0.1);
            // Gives 40, 48, 56 or 64. All are even, so half the size is exact and each piece
            // starts centred on 320, 568.
            var size = 40 + i % 4 * 8;
            var picture = i % 6 < 5;
            pieces.Add(
                new(
                    picture ? pictures[i % 6] : null,
                    SKRect.Create(320 - size / 2, 568 - size / 2, size, size),
                    picture ? "" : $"{i % 100}",
                    28,
                    SKColors.White,
                    time =>
                        (
                            (float)Math.Sin(number * 1.7 + time * speed) * 290,
                            (float)Math.Cos(number * 2.3 + time * speed) * 530,
                            1
                        )
                )
            );
        }
        return Compare(pieces);
    }

    /// <summary>The screen of <see cref="Board"/>, for others to measure.</summary>
    public static Element BoardScreen(bool moves) =>
        Scene(BoardPieces().Select(piece => moves ? piece : piece with { Moves = null }));

    /// <summary>
    /// The order is the drawing order, so the background has to come first.
    /// </summary>
    static List<Piece> BoardPieces()
    {
        var pieces = new List<Piece>
        {
            new("puzzle/board-background", new(0, 0, 640, 1136)),
            new("icons/back", SKRect.Create(12, 8, 52, 52)),
            new("coin", SKRect.Create(336, 12, 48, 48)),
            new("icons/settings", SKRect.Create(576, 8, 52, 52)),
            new(null, SKRect.Create(76, 8, 244, 52), "Puzzle 12", 26, SKColors.White),
            new(null, SKRect.Create(380, 8, 120, 52), "1250", 24, SKColors.White),
        };
        for (var i = 0; i < 60; i++)
        {
            // Counts along the rows: cell 20 is column 2 of row 3.
            var (column, row) = (i % 6, i / 6);
            // Letters go on by seven, so A, H, O, V are followed by C. In row 3 the scale swings
            // between 1.0 and 1.2, each column a little behind the one to its left.
            pieces.Add(
                new(
                    row == 9 ? "puzzle/cell-main" : "puzzle/cell-normal",
                    SKRect.Create(116 + column * 68, 76 + row * 76, 68, 76),
                    $"{(char)('A' + i * 7 % 26)}",
                    36,
                    Ink,
                    row != 3 ? null : time => (0, 0, 1.1f + 0.1f * (float)Math.Sin(time * 6 - column))
                )
            );
        }
        // Ten keys to a row: key 13 is the fourth of the second row, at 195.5, 942. The empty path
        // asks for a drawn key, and after Z the letters start again at A.
        for (var i = 0; i < 30; i++)
            pieces.Add(new("", SKRect.Create(8 + i % 10 * 62.5f, 846 + i / 10 * 96, 60, 88), $"{(char)('A' + i % 26)}", 34, Ink));
        return pieces;
    }

    static string Compare(IReadOnlyCollection<Piece> pieces)
    {
        var (width, height) = ((int)Stage.CanvasWidth, (int)Stage.CanvasHeight);
        var stage = new Stage(width, height);
        stage.Root.Add(Scene(pieces));
        using var bare = new BareScreen(pieces);
        using var left = new SKBitmap(width, height);
        using var right = new SKBitmap(width, height);
        using var engineCanvas = new SKCanvas(left);
        using var bareCanvas = new SKCanvas(right);
        var view = new SKRectI(0, 0, width, height);
        var allocated = 0L;
        // Seen once before it moves, everything goes by whole pixels from a whole pixel, as on the other side.
        stage.Draw(engineCanvas, view);
        // Moves the clock on by a sixtieth of a second, then draws. The bare frame reads that
        // clock without moving it, so it must follow the engine's frame to show the same moment.
        Action engineFrame = () =>
        {
            stage.Frame(1 / 60.0);
            stage.Draw(engineCanvas, view);
        };
        Action bareFrame = () => bare.Draw(bareCanvas, stage.Time.Now);

        // Both sides are timed frame by frame in turn, so that a slow spell of the machine hits
        // both. Building the list here runs all the measuring; without it the query would still be
        // waiting when the bitmaps are compared.
        var runs = Enumerable
            .Range(0, Runs)
            .Select(_ =>
            {
                var (engineTimes, bareTimes) = (new List<double>(Frames), new List<double>(Frames));
                // The frames from -100 to -1 are drawn like the others but not counted.
                for (var i = -WarmUp; i < Frames; i++)
                {
                    // The counter is read on both sides of the engine's frame alone, so what the
                    // bare frame allocates is left out.
                    var before = GC.GetAllocatedBytesForCurrentThread();
                    var engineTime = Measure.Time(engineFrame);
                    var made = GC.GetAllocatedBytesForCurrentThread() - before;
                    var bareTime = Measure.Time(bareFrame);
                    if (i < 0)
                        continue;
                    allocated += made;
                    engineTimes.Add(engineTime);
                    bareTimes.Add(bareTime);
                }
                return (Engine: Measure.Median(engineTimes), Bare: Measure.Median(bareTimes));
            })
            .OrderBy(static run => run.Engine / run.Bare)
            .ToList();
        // Looks at the last frame of each side and allows a mean difference of one percent.
        if (Difference(left, right) is > 0.01 and var difference)
            throw new InvalidOperationException($"The two drawings differ by {difference:0.0 %}.");
        // Sorted by ratio, the middle of five is number 2. Both times come from that one run,
        // while the bytes are the mean over all 2,000 counted frames.
        var (engine, skia) = runs[Runs / 2];
        return $"a frame takes {engine:0.00} ms, {engine / skia:0.00} times bare Skia; {allocated / (Runs * Frames)} "
            + $"bytes allocated";
    }

    /// <summary>
    /// Mirrors BareScreen with engine elements: a path becomes a picture, an empty path a box with
    /// a shadow 6 lower, and null neither. The text is added after them, to lie on top.
    /// </summary>
    static Element Scene(IEnumerable<Piece> pieces)
    {
        var scene = new Element("Scene", Place.Fill);
        foreach (var piece in pieces)
        {
            var area = piece.Area;
            var element = new Element("Piece", Place.At(area.Left, area.Top, area.Width, area.Height));
            if (piece.Picture is { Length: > 0 } picture)
                element.Add(new Picture { Sprite = picture });
            else if (piece.Picture is not null)
                element.Add(
                    new Box
                    {
                        Fill = Fill.Down("#ffffff", "#f1eeff"),
                        Radius = 14,
                        Shadows = [Shadow.Of(0, 6, 0, 0, "#bdb2ee")],
                    }
                );
            if (piece.Text.Length > 0)
                element.Add(
                    new Label
                    {
                        Text = piece.Text,
                        Size = piece.TextSize,
                        Heavy = true,
                        Colour = piece.Colour,
                    }.On("Text", Place.Fill)
                );
            if (piece.Moves is not null)
                element.Add(new Mover(piece.Moves));
            scene.Add(element);
        }
        return scene;
    }

    /// <summary>The mean difference of the colours, from 0 to 1.</summary>
    static double Difference(SKBitmap a, SKBitmap b)
    {
        // Goes over the raw bytes, so both bitmaps need the same size and pixel format. If every
        // byte were off by 51, the result would be 0.2.
        var one = a.GetPixelSpan();
        var other = b.GetPixelSpan();
        var sum = 0L;
        for (var i = 0; i < one.Length; i++)
            sum += Math.Abs(one[i] - other[i]);
        return sum / 255.0 / one.Length;
    }

    sealed class Mover(Func<double, (float Right, float Down, float Scale)> moves) : Component
    {
        Vector2 start;

        /// <summary>
        /// Remembers the resting place, so that each offset counts from there and offsets do not
        /// add up from frame to frame.
        /// </summary>
        protected override void Created() => start = Element.AnchoredPosition;

        protected override void Update()
        {
            var (right, down, scale) = moves(Stage.Time.Now);
            // Down grows downwards but the anchored position grows upwards, hence the minus.
            Element.AnchoredPosition = start + new Vector2(right, -down);
            Element.Scale = new(scale);
        }
    }
}
