/*
 * Lays the way of a world through its stops as one curve and sets dots along it. The constructor
 * needs its order: the stops come first, then the curve through them, then the dots, which are
 * measured along the finished curve. Trail owns that curve, so it can't be used after Dispose.
 */
namespace Quorvel.Pelliwick.Server.Scenery;

using SkiaSharp;

/// <summary>The way through a world: up and down past its twenty stops.</summary>
sealed class Trail : IDisposable
{
    const float Step = 150;
    const float FirstStop = 175;
    const float DotsFromStop = 62;
    const float DotSpace = 27;

    static readonly float[] Heights =
    [
        760,
        640,
        590,
        700,
        850,
        890,
        790,
        650,
        585,
        665,
        805,
        895,
        840,
        700,
        600,
        620,
        750,
        880,
        870,
        730,
    ];

    /// <param name="world">Worlds that follow each other go other ways.</param>
    public Trail(int world)
    {
        var heights = Heights.AsEnumerable();
        // Of four worlds in a row, the first takes the heights as they are, the second upside
        // down, the third backwards and the fourth both. Upside down, 760 becomes 585 + 895 - 760
        // = 720.
        if (world % 4 is 0 or 3)
            heights = heights.Reverse();
        if (world % 4 is 0 or 2)
            heights = heights.Select(height => Heights.Min() + Heights.Max() - height);
        Stops = [.. heights.Select((height, stop) => new SKPoint(FirstStop + (stop * Step), height))];

        // It comes from the world before and leads on to the next.
        SKPoint[] points =
        [
            new(FirstStop - (1.5f * Step), Stops[0].Y + 50),
            .. Stops,
            new(Stops[^1].X + (1.5f * Step), Stops[^1].Y + 50),
        ];
        using var way = new SKPathBuilder();
        way.MoveTo(points[0]);
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            // Both control points lie halfway in x, so the curve never runs backwards, which
            // PlaceDots relies on to find the stops.
            way.CubicTo((from.X + to.X) / 2, from.Y + Slope(i - 1), (from.X + to.X) / 2, to.Y - Slope(i), to.X, to.Y);
        }

        Way = way.Detach();
        Dots = [.. PlaceDots()];

        float Slope(int i) => i == 0 || i == points.Length - 1 ? 0 : 0.06f * (points[i + 1].Y - points[i - 1].Y);
    }

    public IReadOnlyList<SKPoint> Stops { get; }

    public IReadOnlyList<SKPoint> Dots { get; }

    public SKPath Way { get; }

    public void Dispose() => Way.Dispose();

    // Evenly between each two stops.
    IEnumerable<SKPoint> PlaceDots()
    {
        using var measure = new SKPathMeasure(Way);
        var stops = new List<float>();
        for (var at = 0f; at < measure.Length && stops.Count < Stops.Count; at += 1)
            if (measure.GetPosition(at).X >= Stops[stops.Count].X)
                stops.Add(at);

        // The added ends cancel the distance kept from a stop, so the dots begin and end with the
        // way itself.
        foreach (var (from, to) in stops.Prepend(-DotsFromStop).Zip(stops.Append(measure.Length + DotsFromStop)))
        {
            var room = to - from - (2 * DotsFromStop);
            // 200 units between two stops leave a room of 76: three gaps, so four dots about 25
            // apart.
            var gaps = Math.Max(1, MathF.Round(room / DotSpace));
            for (var dot = 0; dot <= gaps; dot++)
                yield return measure.GetPosition(from + DotsFromStop + (room * dot / gaps));
        }
    }
}
