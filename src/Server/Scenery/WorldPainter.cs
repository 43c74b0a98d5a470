/*
 * Composes a world from layers that scroll at different speeds, and paints a whole view or just
 * the dots of the way. The constructor does the choosing: it records the land, then the ground
 * with way and garden on top of it, then lists sky, hills and ground from back to front. All of
 * these share one random sequence seeded with the world's number, so the order in which they draw
 * from it decides how the world looks. What is painted later, by the layers, DrawView and
 * DrawDots, takes nothing more from it.
 */
namespace Quorvel.Pelliwick.Server.Scenery;

using SkiaSharp;

/// <summary>Paints a world: for each number always the same one. Lengths are canvas units, y grows downwards.</summary>
sealed class WorldPainter : IDisposable
{
    public const int Width = 3200;
    public const int Height = 1136;

    /// <summary>Of a tablet.</summary>
    public const float WidestScreen = 852;

    const float Tile = 640;
    const float GroundTop = 340;

    /// <summary>How far the sky and the hills reach beyond the screen on the left.</summary>
    const float Margin = 120;

    readonly Art art = new();
    readonly WorldLook look;
    readonly Random luck;
    readonly SKPicture land;
    readonly SKPicture ground;

    public WorldPainter(int world)
    {
        look = new(world);
        luck = new(world);
        Trail = new(world);
        // DrawGround plays the land back and draws Trail.Way, so both must exist before it runs.
        // Moving one of these steps, or adding a call to luck, shifts the numbers for what comes
        // after and changes the worlds; WorldBundles.Version then has to go up, or kept bundles
        // stay in use.
        land = Record(DrawLand);
        ground = Record(DrawGround);
        // Spreading runs the three iterators to their end here, so each place is settled before
        // WorldBundle draws the layers in parallel.
        Layers = [.. Sky(), .. Hills(), .. Ground()];
    }

    public Trail Trail { get; }

    /// <summary>From back to front.</summary>
    public IReadOnlyList<Layer> Layers { get; }

    /// <summary>
    /// The layers still need ground and art when they are drawn, so all painting must be over by
    /// now.
    /// </summary>
    public void Dispose()
    {
        land.Dispose();
        ground.Dispose();
        Trail.Dispose();
        art.Dispose();
    }

    /// <summary>What a screen shows that begins at an x.</summary>
    public void DrawView(SKCanvas canvas, float x, bool bare = false)
    {
        // A bare view leaves out what scrolls with the ground or faster, and gets the land below
        // without way or things.
        foreach (var layer in Layers.Where(layer => !bare || layer.Scroll < 1))
        {
            canvas.Save();
            canvas.Translate(layer.LeftAt(x) - layer.Area.Left - x, 0);
            // The clip comes after the shift and so is in the layer's own coordinates. It keeps a
            // ground piece, which plays the whole recording, to its own tile.
            canvas.ClipRect(layer.Area);
            layer.Draw(canvas);
            canvas.Restore();
        }

        if (bare)
            canvas.DrawPicture(land, -x, 0);
    }

    /// <summary>The dots of the way from one x to another.</summary>
    public void DrawDots(SKCanvas canvas, float from, float to)
    {
        const float size = 20;
        // The centre of a dot decides, and the right end is left out, so a dot on the border of
        // two pieces is drawn in just one.
        foreach (var dot in Trail.Dots.Where(dot => dot.X >= from && dot.X < to))
            Draw(canvas, "things/dot", dot.X - (size / 2), dot.Y - (size / 2), size);
    }

    static SKPicture Record(Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(SKRect.Create(Width, Height)));
        return recorder.EndRecording();
    }

    IEnumerable<Layer> Sky()
    {
        yield return Strip(
            "sky",
            0,
            Height,
            0.02f,
            density: 1,
            (canvas, x, _) => Draw(canvas, $"{look.Sky}/sky", x, 0, WidestScreen),
            WidestScreen
        );
        if (look is { Scenery: "world-sea", Sky: "world-sea" })
        {
            yield return Floating("world-sea/spouting-whale", 330, 90, 170, 0.06f);
            yield return Floating("world-sea/jellyfish", 90, 150, 110, 0.1f);
            yield return Floating("world-sea/jellyfish", 760, 120, 110, 0.1f);
        }
        else
        {
            if (look.Sky is "world-ice" or "world-1")
                yield return Floating("world-1/ring-planet", luck.Next(180, 420), luck.Next(70, 130), 150, 0.04f);
            if (look.Sky is not "world-ice")
                yield return Floating("world-1/sun", luck.Next(-60, 180), luck.Next(60, 110), 580, 0.02f);
            foreach (var x in (int[])[-60, 480, 800])
                yield return Floating("world-1/cloud-1", x + luck.Next(-40, 40), luck.Next(230, 270), 225, 0.08f);
        }
    }

    IEnumerable<Layer> Hills()
    {
        yield return Strip("hills-far", 142, 330, 0.25f, density: 2, (canvas, x, tile) =>
            Draw(canvas, $"{look.Scenery}/hills-far-{"ab"[tile % 2]}", x, 142, Tile + 0.5f, look.Sky)
        );
        if (look.Scenery is "world-1")
            yield return Floating("world-1/islet", luck.Next(60, 240), luck.Next(100, 150), 168, 0.3f);
        if (look.Scenery is not "world-sea")
            foreach (var x in (int[])[480, 1100])
                yield return Floating("world-1/balloon", x + luck.Next(-80, 80), luck.Next(150, 240), 66, 0.35f);

        if (look.Sky is not "world-ice" and not "world-sea")
            yield return Floating("world-1/glow", -10, 300, 720, 0.02f);
        yield return Strip("hills-near", 238, 310, 0.55f, density: 2, (canvas, x, tile) =>
            Draw(canvas, $"{look.Scenery}/hills-near-{"ba"[tile % 2]}", x, 238, Tile + 0.5f, look.Sky)
        );
    }

    IEnumerable<Layer> Ground()
    {
        // One unit wider than they have to be, against seams.
        for (var x = 0f; x < Width; x += Tile)
            yield return new(
                $"ground-{1 + (x / Tile)}",
                SKRect.Create(x, GroundTop, Math.Min(Tile + 1, Width - x), Height - GroundTop),
                1,
                canvas => canvas.DrawPicture(ground)
            );

        foreach (var drawing in look.Floating)
            for (var x = 240f; x < Width; x += 840)
                yield return Floating(drawing, x, luck.Next(340, 430), 84, 1.1f);
        // Scrolling 1.4 times as fast as the ground, the front needs 1.4 times its length: 4480
        // units, or seven tiles.
        for (var x = 0f; x < Width * 1.4f; x += Tile)
            yield return Floating($"{look.Scenery}/front", x, Height - 170, Tile, 1.4f);
    }

    Layer Floating(string drawing, float x, float y, float width, float scroll)
    {
        // The height follows from the drawing's proportions. The name leaves out folder and place,
        // and WorldBundle keeps one picture for each name, so layers of one name must look the
        // same.
        var size = art[drawing].CullRect;
        return new(drawing.Split('/')[1], SKRect.Create(x, y, width, width * size.Height / size.Width), scroll, canvas =>
            Draw(canvas, drawing, x, y, width)
        );
    }

    static Layer Strip(
        string name,
        float top,
        float height,
        float scroll,
        int density,
        Action<SKCanvas, float, int> drawTile,
        float tile = Tile
    )
    {
        // The faster a strip scrolls, the more of it comes into view, so its width grows with
        // scroll. Tiles of 640 begin at -120, 520, 1160 and so on; the last may reach beyond the
        // area.
        var width = Margin + WidestScreen + (scroll * (Width - Layer.Screen));
        return new(name, SKRect.Create(-Margin, top, width, height), scroll, Draw, density);

        void Draw(SKCanvas canvas)
        {
            for (var i = 0; i * tile < width; i++)
                drawTile(canvas, (i * tile) - Margin, i);
        }
    }

    void DrawLand(SKCanvas canvas)
    {
        using var turned = Turned(look.Turn);
        using var paint = new SKPaint { ColorFilter = turned };
        // Gathers the tiles first, so that the filter turns them together when the layer is
        // restored.
        canvas.SaveLayer(paint);
        var last = 0;
        for (var x = 0f; x < Width; x += Tile)
        {
            // Adds 1 or 2 out of 3, so no tile follows itself: after b comes c or a.
            last = (last + luck.Next(1, 3)) % 3;
            Draw(canvas, $"{look.Scenery}/ground-{"abc"[last]}", x, 424, Tile + 0.5f, look.Land);
        }

        canvas.Restore();
    }

    void DrawGround(SKCanvas canvas)
    {
        canvas.DrawPicture(land);
        using var way = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeCap = SKStrokeCap.Round,
            Color = new(0xfff7c4 | (107u << 24)),
            IsAntialias = true,
        };
        // The narrower stroke lies on the wider one, so the translucent middle builds up from 42
        // to about 66 percent while the edge stays fainter.
        foreach (var width in (float[])[52, 34])
        {
            way.StrokeWidth = width;
            canvas.DrawPath(Trail.Way, way);
        }

        using var shade = new SKPaint { Color = new(0x3314003f), IsAntialias = true };
        foreach (var thing in new Garden(look, Trail, luck).Things)
        {
            var area = thing.Area;
            if (thing.Thing.CastsShade)
                canvas.DrawOval(thing.At.X, thing.At.Y, 0.42f * area.Width, 0.08f * area.Width, shade);
            Draw(canvas, thing.Thing.Drawing, area.Left, area.Top, area.Width);
        }
    }

    void Draw(SKCanvas canvas, string drawing, float x, float y, float width, string? colours = null)
    {
        var picture = art[drawing, colours];
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(width / picture.CullRect.Width);
        canvas.DrawPicture(picture);
        canvas.Restore();
    }

    /// <summary>Turns all colours round the wheel and keeps how bright they look.</summary>
    static SKColorFilter Turned(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        const float red = 0.213f,
            green = 0.715f,
            blue = 0.072f;
        // Each of the three colour rows adds up to 1, so greys stay as they are, and at 0 degrees
        // nothing changes. The last row keeps the alpha.
        return SKColorFilter.CreateColorMatrix([
            red + (cos * (1 - red)) - (sin * red),
            green - (cos * green) - (sin * green),
            blue - (cos * blue) + (sin * (1 - blue)),
            0,
            0,
            red - (cos * red) + (sin * 0.143f),
            green + (cos * (1 - green)) + (sin * 0.140f),
            blue - (cos * blue) - (sin * 0.283f),
            0,
            0,
            red - (cos * red) - (sin * (1 - red)),
            green - (cos * green) + (sin * green),
            blue + (cos * (1 - blue)) + (sin * blue),
            0,
            0,
            0,
            0,
            0,
            1,
            0,
        ]);
    }
}
