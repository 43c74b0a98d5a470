/*
 * Scatters the things of a world at random and keeps those that fit. The constructor does all the
 * work: it sets the gates, then calls Put for ever less important drawings, and Fits tests each
 * try against the trail and everything already placed. Earlier calls therefore get the best room.
 * All draw from the one Random, so a change in their order or number moves whatever comes later.
 */
namespace Quorvel.Pelliwick.Server.Scenery;

using SkiaSharp;

/// <summary>Finds a place for everything that stands in a world, so that nothing covers the way or each other.</summary>
sealed class Garden
{
    /// <summary>
    /// Horizon and Front are heights on the map, where y grows downwards: 482 is furthest away,
    /// 1050 closest.
    /// </summary>
    const float Horizon = 482;
    const float Front = 1050;
    const float TwinsApart = 500;
    /// <summary>
    /// For one call of Put altogether, tries that succeed included.
    /// </summary>
    const int Tries = 300;

    /// <summary>Drawings that many sceneries have: how many stand far away, and how many near.</summary>
    static readonly (string Name, int Far, int Near)[] Plants =
    [
        ("windmill", 1, 1),
        ("pod-house", 1, 1),
        ("letter-cubes", 0, 2),
        ("woolly", 1, 2),
        ("signpost", 1, 1),
        ("tree-drop", 9, 4),
        ("tree-round", 7, 4),
        ("tree-pink", 5, 3),
        ("lamp-flower", 2, 2),
        ("dandelion", 2, 2),
        ("bush", 4, 5),
        ("rocks", 2, 5),
        ("mushrooms", 3, 4),
        ("fence", 3, 4),
        ("daisies", 5, 26),
        ("grass", 8, 44),
    ];

    /// <summary>Layers of the world, and what floats.</summary>
    static readonly string[] NotHere = ["/sky", "/front", "/hills", "/ground", "fish", "whale"];

    readonly WorldLook look;
    readonly Trail trail;
    readonly Random luck;
    /// <summary>
    /// Grows while the garden is laid out; Fits compares each new thing with the whole list.
    /// </summary>
    readonly List<PlacedThing> placed = [];

    public Garden(WorldLook look, Trail trail, Random luck)
    {
        (this.look, this.trail, this.luck) = (look, trail, luck);

        // The way in from the last world, and the one out to the next.
        foreach (var x in (float[])[50, WorldPainter.Width - 119])
            placed.Add(new(Thing.Of("world-1/gate"), new(x, 566), 0.49f));

        if (Has("pond"))
            Put($"{look.Scenery}/pond", 3, 690, 960);
        foreach (var thing in look.Things)
        {
            // The near copies are placed first and get the first choice of room; the far ones are
            // made a little larger to make up for the distance.
            Put(thing, 2, 630, Front - 30, size: 0.95f);
            Put(thing, 2, Horizon + 20, 630, size: 1.1f);
        }

        // Locals come sorted by name, because the order in which a folder lists its files is not
        // fixed and would otherwise change the garden.
        foreach (var local in Locals())
            Put(local, 2, Horizon + 20, Front - 30);
        // A plant that this scenery has no drawing of is passed over without using up any luck.
        foreach (var (name, far, near) in Plants.Where(plant => Has(plant.Name)))
        {
            Put($"{look.Scenery}/{name}", far, Horizon, 570);
            Put($"{look.Scenery}/{name}", near, 570, Front);
        }
    }

    /// <summary>In the order in which they are drawn.</summary>
    public IEnumerable<PlacedThing> Things => placed.OrderBy(thing => !thing.Thing.IsFlat).ThenBy(thing => thing.At.Y);

    bool Has(string name) => File.Exists(Art.At($"{look.Scenery}/{name}.svg"));

    // What only this scenery has, and the theme has not.
    IEnumerable<string> Locals() =>
        Directory
            .EnumerateFiles(Art.At(look.Scenery), "*.svg")
            .Select(file => $"{look.Scenery}/{Path.GetFileNameWithoutExtension(file)}")
            .Where(name => !Thing.IsKnown(name) && !look.Things.Contains(name) && !NotHere.Any(name.Contains))
            .Order(StringComparer.Ordinal);

    /// <summary>
    /// Puts up to count things, fewer when the tries run out in a crowded world. At size 1 the
    /// scale runs from about 0.49 at y 482 to 1.07 at y 1050.
    /// </summary>
    void Put(string drawing, int count, float back, float front, float size = 1)
    {
        var thing = Thing.Of(drawing);
        for (var (put, tries) = (0, 0); put < count && tries < Tries; tries++)
        {
            var at = new SKPoint(luck.NextSingle() * WorldPainter.Width, back + ((front - back) * luck.NextSingle()));

            // What stands further back is smaller.
            var one = new PlacedThing(thing, at, size * (0.5f + (0.55f * (at.Y - 490) / 540)));
            if (!Fits(one))
                continue;

            placed.Add(one);
            put++;
        }
    }

    bool Fits(PlacedThing one)
    {
        // Shrunk so that edges may overlap a little: 12% goes from the left and right, 5% from top
        // and bottom. Things already placed are shrunk by 20% on every side.
        var area = Shrunk(one.Area, 0.12f, 0.05f);
        return !trail.Stops.Any(stop => IsNear(area, stop, 60))
            && !trail.Dots.Any(dot => IsNear(area, dot, 20))
            && !placed.Any(other => area.IntersectsWith(Shrunk(other.Area, 0.2f, 0.2f)) || Crowds(other));

        bool Crowds(PlacedThing other)
        {
            // With widths of 100 and 150 the reach is 100: closer than 100 across and 35 in depth
            // is too close. Two of the same thing that cast shade must also stand 500 apart
            // across, whatever their depth.
            var reach = 0.4f * (one.Area.Width + other.Area.Width);
            var (x, y) = (Math.Abs(one.At.X - other.At.X), Math.Abs(one.At.Y - other.At.Y));
            return (x < reach && y < 0.35f * reach) || (x < TwinsApart && one.Thing.CastsShade && one.Thing == other.Thing);
        }
    }

    static SKRect Shrunk(SKRect area, float x, float y)
    {
        // SKRect is a struct, so this changes only the copy passed in. The shares count for each
        // side: 0.2 of a width of 100 leaves 60. They must stay below a half, or the edges would
        // cross and Math.Clamp in IsNear would throw.
        area.Inflate(-x * area.Width, -y * area.Height);
        return area;
    }

    /// <summary>
    /// Clamping the point to the area gives the area's nearest spot; for a point inside, that is
    /// the point itself, at distance 0.
    /// </summary>
    static bool IsNear(SKRect area, SKPoint point, float distance) =>
        SKPoint.Distance(point, new(Math.Clamp(point.X, area.Left, area.Right), Math.Clamp(point.Y, area.Top, area.Bottom)))
        < distance;
}
