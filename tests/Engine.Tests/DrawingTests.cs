/*
 * Draws small scenes through a player and checks the resulting colours, to pin down clipping,
 * fading, mirroring, effects, redrawing and pixel placement. A test builds elements, hands them to
 * player.Show and then changes the live objects between one look and the next, so later
 * expectations rest on the state that earlier steps left. Look reads single points, while the
 * tests about edges and distances read a whole picture. The player is created with the test object
 * and disposed with it, and xUnit makes a new object for each test case.
 */
namespace Quorvel.Engine.Tests;

using SkiaSharp;

public sealed class DrawingTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    static Element Square(string name, float size, string colour, params Component[] more)
    {
        var square = new Element(name, Place.Centre(size, size)) { new Box { Fill = colour } };
        foreach (var component in more)
            square.Add(component);
        return square;
    }

    /// <summary>The colours at these points, from the middle of the screen to the right and up, as hexadecimal digits.</summary>
    string Look(params (float X, float Y)[] points) =>
        string.Join(
            " ",
            points.Select(point =>
            {
                // The middle of the 640 by 1136 screen is (320, 568). Dividing by 16 keeps the
                // upper digit of a channel: 255 gives f, 128 gives 8 and 64 gives 4, so smaller
                // differences can go unseen.
                var colour = player.ColourAt(new(320 + point.X, 568 + point.Y));
                return $"{colour.Red / 16:x}{colour.Green / 16:x}{colour.Blue / 16:x}";
            })
        );

    /// <summary>
    /// The second case expects 153 because that is 0.6 of 255 over black.
    /// </summary>
    [Theory]
    [InlineData(1, 255)]
    [InlineData(0.6f, 153)]
    public void A_window_of_another_size_is_filled_to_its_edges_also_while_it_fades(float alpha, byte red)
    {
        player.Show(
            new Element("all", Place.Fill)
            {
                new Group { Freezes = true, Alpha = alpha },
                new Box { Fill = "#ff0000" },
            }
        );
        // Some of these sizes differ slightly in shape from 640 by 1136, so a scene merely scaled
        // to fit could leave a dark line at an edge. The first and last pixel would show it.
        foreach (var (width, height) in new[] { (400, 711), (607, 1079), (401, 711), (640, 1136) })
        {
            player.Stage.Resize(width, height);
            using var picture = player.Picture();
            Assert.All([picture.GetPixel(0, 0), picture.GetPixel(width - 1, height - 1)], corner =>
                Assert.Equal(new(red, 0, 0), corner)
            );
        }
    }

    [Fact]
    public void A_clip_cuts_what_lies_below_it_by_its_rectangle_corners_margin_or_a_picture()
    {
        (float, float)[] points = [(0, 0), (48, 48), (55, 0), (65, 0)];
        // The window reaches 50 from the middle and the square in it 100, so beyond 50 red shows
        // as far as the clip lets it through.
        var clip = new Clip();
        player.Show(new Element("window", Place.Centre(100, 100)) { clip, Square("inside", 200, "#ff0000") });
        Assert.Equal("f00 f00 000 000", Look(points));
        // A radius of 50 makes the square clip a circle; (48, 48) is about 68 from the middle and
        // drops out.
        clip.Radius = 50;
        Assert.Equal("f00 000 000 000", Look(points));
        // The margin moves the edge from 50 to 60, which takes in 55 but not 65. Pointers must
        // follow the same edge.
        clip.Margin = 10;
        clip.Radius = 0;
        Assert.Equal("f00 f00 f00 000", Look(points));
        Assert.Equal(["inside", null], new[] { 55, 65 }.Select(right => player.Stage.Pointers.Top(new(320 + right, 568))?.Name));
        clip.Margin = 0;
        // The left pixel is opaque and the right one transparent. Stretched over the clip, they
        // keep the left half and cut the right.
        clip.Mask = new("half", new(2, 1), static () =>
        {
            using var bitmap = new SKBitmap(2, 1);
            bitmap.SetPixel(0, 0, SKColors.White);
            bitmap.SetPixel(1, 0, SKColors.Transparent);
            return SKImage.FromBitmap(bitmap);
        });
        Assert.Equal("f00 000 000", Look((-40, 0), (40, 0), (55, 0)));
        clip.Active = false;
        Assert.Equal("f00 f00 f00 f00", Look(points));
    }

    [Fact]
    public void A_group_can_fade_as_one_picture_that_stands_still()
    {
        var group = new Group { Freezes = true, Alpha = 0.5f };
        var top = Square("top", 50, "#0000ff");
        player.Show(new Element("faded", Place.Fill) { group, Square("below", 100, "#ff0000"), top });
        (float, float)[] points = [(0, 0), (40, 0), (100, 0)];
        // Blue hides red before the fade is applied, hence 008 in the middle and no mixture with
        // red.
        Assert.Equal("008 800 000", Look(points));
        // The move stays unseen while the group is faded, since the picture already taken is used
        // again. At alpha 1 the elements are drawn live, and the next fade takes a new picture
        // with the square at 100.
        top.X = 100;
        Assert.Equal("008 800 000", Look(points));
        group.Alpha = 1;
        Assert.Equal("f00 f00 00f", Look(points));
        group.Alpha = 0.5f;
        Assert.Equal("800 800 008", Look(points));
        // Visible stops the drawing but leaves the element active, as the last check shows.
        top.Visible = false;
        group.Alpha = 1;
        Assert.Equal("f00 f00 000", Look(points));
        Assert.True(top.ActiveInTree);
    }

    [Fact]
    public void Groups_fade_what_lies_below_them_and_can_be_left_out_of_account()
    {
        var apart = new Group { IgnoresParents = true };
        var around = new Group { Alpha = 0 };
        player.Show(new Element("faded", Place.Fill) { around, Square("outer", 100, "#ff0000", apart) });
        Assert.Equal("f00", Look((0, 0)));
        apart.IgnoresParents = false;
        Assert.Equal("000", Look((0, 0)));
        (around.Alpha, apart.Alpha) = (0.5f, 0.5f);
        // Alphas multiply down the tree: 0.5 times 0.5 of 255 is about 64, whose upper digit is 4.
        Assert.Equal("400", Look((0, 0)));
    }

    [Fact]
    public void A_mirror_shows_its_source_alive_and_keeps_taps_to_itself()
    {
        var (taps, mirrored) = (0, 0);
        var button = new Clickable();
        button.Clicked += () => taps++;
        var source = Square("source", 40, "#ff0000", button);
        source.X = -200;
        source.Add(Square("inner", 10, "#00ff00"));
        var mirror = new Mirror { Source = source };
        mirror.Clicked += () => mirrored++;
        var page = new Element("page", Place.Fill)
        {
            source,
            mirror.On("mirror", Place.Centre(40, 40, 200)).Holding(Square("own", 4, "#ffffff")),
        };
        player.Show(page);
        mirror.Element.Scale = new(2);
        // At twice its size the mirror reaches 40 from x = 200. Its own child covers 4, the
        // mirrored inner square 10 and the red source the rest, so 242 lies outside.
        Assert.Equal("fff 0f0 f00 000", Look((200, 0), (208, 0), (236, 0), (242, 0)));

        source.Get<Box>()!.Fill = "#0000ff";
        // Without the source's children the inner square is gone, so 208 shows the source's new
        // colour instead of green.
        mirror.Childless = true;
        Assert.Equal("00f", Look((208, 0)));
        player.Tap("mirror");
        Assert.Equal((0, 1), (taps, mirrored));

        // A mirror in what it shows must not end in an endless row.
        source.Add(new Mirror { Source = page }.On("back", Place.Centre(10, 10)));
        mirror.Childless = false;
        // The result does not matter here; the check is that the drawing comes to an end.
        Look((0, 0));
        source.Destroy();
        Assert.Equal("000", Look((208, 0)));
    }

    [Fact]
    public void Effects_change_colours_or_make_a_picture_anew()
    {
        var swap = new Effect(
            "uniform float red; half4 main(half4 colour) { return half4(half(red) * colour.a, colour.gb, colour.a); }"
        );
        var box = new Box { Fill = "#00ff00", Effect = swap };
        player.Show(new Element("box", Place.Centre(100, 100)) { box });
        // The uniform is not set yet and counts as 0. Setting it afterwards must reach a box that
        // has already been drawn.
        Assert.Equal("0f0", Look((0, 0)));
        swap["red"] = 1;
        Assert.Equal("ff0", Look((0, 0)));

        var halves = new Effect(
            "uniform float2 size; uniform half4 right; uniform shader picture; half4 main(float2 at) { return at.x < size.x / 2 ? picture.eval(at) : right; }"
        );
        halves.SetColour("right", SKColors.Red);
        player.Show(
            new Element("picture", Place.Centre(100, 100))
            {
                new Picture { Effect = halves, Colour = new(255, 128, 255) },
            }
        );
        // In an element 100 wide, -30 is 20 from the left edge and shows the tinted picture, while
        // 30 is at 80 and gets the uniform's colour.
        Assert.Equal("f8f f00", Look((-30, 0), (30, 0)));
        // A copy keeps uniforms of its own, so blue must not reach the effect in use.
        var copy = halves.Copy();
        copy.SetColour("right", SKColors.Blue);
        Assert.Equal("f8f f00", Look((-30, 0), (30, 0)));
    }

    [Fact]
    public void A_shader_that_does_not_compile_is_logged_once_and_left_out()
    {
        var lines = new List<string>();
        player.Stage.Logged += (line, _) => lines.Add(line);
        player.Show(
            new Element("both", Place.Centre(100, 100))
            {
                new Box { Fill = "#ff0000", Effect = new("half4 main(half4 colour) { return nonsense; }") },
            }
        );
        player.Show(
            new Element("picture", Place.Centre(50, 50))
            {
                new Picture { Colour = SKColors.Blue, Effect = new("half4 main(float2 at) { return nonsense; }") },
            }
        );
        // What is shown second lies on top and reaches 25 from the middle, so the red box is still
        // seen at 40.
        Assert.Equal("00f f00", Look((0, 0), (40, 0)));
        Assert.Equal("00f f00", Look((0, 0), (40, 0)));
        // One line for each of the two effects; the repeated drawings add none.
        Assert.Equal(2, lines.Count);
    }

    [Fact]
    public void Only_a_change_asks_for_a_new_drawing()
    {
        var box = new Box { Fill = "#ff0000" };
        var group = new Group();
        var element = player.Show(new Element("box", Place.Centre(100, 100)) { box, group });
        // The order counts, because the changes act on the same objects and the last one switches
        // the element off.
        Action[] changes =
        [
            () => box.Active = false,
            () => box.Active = true,
            () => element.X = 5,
            () => element.Scale = new(2),
            () => group.Alpha = 0.5f,
            () => element.Active = false,
        ];
        foreach (var change in changes)
        {
            // Uses up the previous change, so that the flag is down before the next one has to
            // raise it.
            for (var i = 0; i < 3; i++)
                player.Picture().Dispose();
            player.Step();
            Assert.False(player.Stage.NeedsDrawing);
            change();
            Assert.True(player.Stage.NeedsDrawing);
        }
    }

    [Fact]
    public void What_moves_together_keeps_its_shape_on_the_pixels()
    {
        // The left edges of the squares are 40.7 apart. If each were rounded to pixels by itself,
        // the gap would switch between 40 and 41 as the group creeps along by 0.17.
        var group = new Element("group", Place.Centre(100, 100))
        {
            Square("left", 10, "#ff0000").Do(static left => left.X = -20.3f),
            Square("right", 10, "#00ff00").Do(static right => right.X = 20.4f),
        };
        player.Show(group);
        var distances = new HashSet<int>();
        for (var i = 0; i < 20; i++)
        {
            group.X += 0.17f;
            using var picture = player.Picture();
            int First(Func<SKColor, bool> found) =>
                Enumerable.Range(0, picture.Width).First(x => found(picture.GetPixel(x, 567)));
            distances.Add(First(static colour => colour.Green > 200) - First(static colour => colour.Red > 200));
        }
        Assert.Single(distances);
    }

    [Fact]
    public void A_graphic_that_fails_is_switched_off_and_the_rest_is_drawn()
    {
        player.Show(new Element("page", Place.Fill) { new Failing(), Square("after", 100, "#ff0000") });
        Assert.Equal("f00", Look((0, 0)));
        Assert.Single(player.TakeFaults());
    }

    sealed class Failing : Graphic
    {
        protected override void Draw(Painter painter, System.Numerics.Vector2 size)
        {
            // The clip is left in place without a Restore, so the square drawn afterwards shows in
            // the middle only if the canvas state is put back after the failure.
            painter.Canvas.Save();
            painter.Canvas.ClipRect(new(0, 0, 1, 1));
            throw new InvalidOperationException("on purpose");
        }
    }
}
