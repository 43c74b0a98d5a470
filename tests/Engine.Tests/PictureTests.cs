/*
 * Draws pictures on a black screen and compares single pixels with the colours of a small painted
 * sprite. Look replaces whatever was on the stage with one picture of 80 x 80 units and samples
 * it, so a sprite that was shown before falls out of use. Paint makes the pixels of the test
 * sprites and counts its calls, which shows when pixels are read anew.
 */
namespace Quorvel.Engine.Tests;

using SkiaSharp;

public sealed class PictureTests : IDisposable
{
    static readonly SKColor Red = new(255, 0, 0),
        Green = new(0, 255, 0),
        Blue = new(0, 0, 255),
        Black = SKColors.Black;

    readonly Player player = new();
    int reads;

    public void Dispose() => player.Dispose();

    /// <summary>
    /// 8 x 8 units at two pixels a unit: a red border 2 wide around a green middle, with a blue upper left corner.
    /// </summary>
    Sprite Framed() => new("framed", new(8, 8), Paint, border: 2);

    /// <summary>
    /// The callback that sprites call for their pixels. The blue corner is painted last, over the
    /// red, and 4 pixels are the 2 units of the border. The snapshot remains valid after the
    /// surface is disposed.
    /// </summary>
    SKImage Paint()
    {
        reads++;
        using var surface = SKSurface.Create(new SKImageInfo(16, 16));
        surface.Canvas.Clear(Red);
        using var paint = new SKPaint { Color = Green };
        surface.Canvas.DrawRect(4, 4, 8, 8, paint);
        paint.Color = Blue;
        surface.Canvas.DrawRect(0, 0, 4, 4, paint);
        return surface.Snapshot();
    }

    /// <summary>
    /// Shows the picture in the middle 80 x 80 units of the screen and returns the colours at these points, from its upper left
    /// corner.
    /// </summary>
    SKColor[] Look(Picture picture, params (float X, float Y)[] points)
    {
        player.Stage.Root.DestroyChildren();
        player.Show(new Element("picture", Place.Centre(80, 80)) { picture });
        // The middle of the screen is (320, 568), so the upper left corner of the picture is at
        // (280, 608). Points count downwards but the stage upwards, hence the minus.
        return [.. points.Select(point => player.ColourAt(new(280 + point.X, 608 - point.Y)))];
    }

    [Fact]
    public void Sizes_are_known_and_pixels_come_when_they_are_shown()
    {
        Assert.Equal(new Vector2(48, 48), Pictures.Get("icons/back").Size);
        Assert.Same(Pictures.Get("icons/back"), Pictures.Get("icons/back"));
        // The second point lies inside the element where the icon has no pixels, so the background
        // shows; the first shows the tint.
        var colours = Look(new() { Sprite = "icons/back", Colour = Green }, (30, 40), (70, 40));
        Assert.Equal([Green, Black], colours);
    }

    [Fact]
    public void What_cannot_be_read_is_a_plain_rectangle_and_one_line_in_the_log()
    {
        var lines = new List<string>();
        player.Stage.Logged += (line, fault) => lines.Add($"{line} {fault}");
        // Bytes that are no picture leave no image to hand over, so the callback fails when the
        // pixels are wanted.
        var damaged = new Sprite("damaged", new(8, 8), () => Pictures.FromBytes("x", [1, 2, 3])!.Image!);
        foreach (var sprite in new[] { "no/such", damaged })
        {
            Assert.Equal([Blue], Look(new() { Sprite = sprite, Colour = Blue }, (40, 40)));
            // Looking a second time must not log again: two sprites shown twice each give two
            // lines.
            Assert.Equal([Blue], Look(new() { Sprite = sprite, Colour = Blue }, (40, 40)));
        }
        Assert.True(lines.Count == 2, string.Join("\n", lines));
        Assert.Null(Pictures.FromBytes("text", "no picture"u8.ToArray()));
    }

    [Fact]
    public void A_sliced_picture_keeps_the_width_of_its_borders()
    {
        // Stretched, 8 units fill 80, so the border of 2 becomes 20 wide and (10, 10) is still in
        // the blue corner.
        Assert.Equal([Blue, Blue, Green, Green], Look(new() { Sprite = Framed() }, (3, 3), (10, 10), (30, 30), (50, 50)));
        // Sliced, the border ends between 3 and 12, as 2 / 0.25 = 8 would have it, so a smaller
        // scale means a wider border.
        Assert.Equal(
            [Blue, Red, Green, Green],
            Look(
                new()
                {
                    Sprite = Framed(),
                    Kind = PictureKind.Sliced,
                    BorderScale = 0.25f,
                },
                (3, 3),
                (12, 3),
                (12, 12),
                (40, 40)
            )
        );
        // Hollow leaves out the middle only; corner and edge are as before.
        Assert.Equal(
            [Blue, Red, Black, Black],
            Look(
                new()
                {
                    Sprite = Framed(),
                    Kind = PictureKind.Sliced,
                    BorderScale = 0.25f,
                    Hollow = true,
                },
                (3, 3),
                (12, 3),
                (12, 12),
                (40, 40)
            )
        );
    }

    [Theory]
    [InlineData(FillWay.LeftToRight, 0.5f, "1001")]
    [InlineData(FillWay.RightToLeft, 0.5f, "0110")]
    [InlineData(FillWay.TopToBottom, 0.5f, "1100")]
    [InlineData(FillWay.BottomToTop, 0.5f, "0011")]
    [InlineData(FillWay.Clockwise, 0.25f, "0100")]
    [InlineData(FillWay.CounterClockwise, 0.25f, "1000")]
    [InlineData(FillWay.CounterClockwise, 0, "0000")]
    public void A_filled_picture_shows_a_part(FillWay way, float fill, string clockwise)
    {
        // The four points go round from the upper left by way of the upper right, which is the
        // order of the digits. A quarter clockwise therefore fills the upper right and gives 0100:
        // the turn begins at the top.
        var colours = Look(
            new()
            {
                Colour = Red,
                Kind = PictureKind.Filled,
                FillWay = way,
                Fill = fill,
            },
            (10, 10),
            (70, 10),
            (70, 70),
            (10, 70)
        );
        Assert.Equal(clockwise, string.Concat(colours.Select(static colour => colour == Red ? '1' : '0')));
    }

    [Fact]
    public void A_picture_keeps_its_aspect_and_shows_what_overrides_it()
    {
        var wide = new Sprite("wide", new(20, 10), Paint);
        var picture = new Picture { Sprite = wide, KeepAspect = true };
        // 20 x 10 fits into 80 x 80 as 80 x 40, from 20 to 60 down, so the points at 15 and 65 are
        // outside it. The blue corner becomes 20 wide and 10 high.
        Assert.Equal([Black, Blue, Green, Black], Look(picture, (5, 15), (5, 25), (40, 40), (40, 65)));
        picture.Override = Framed();
        // This is 8 below the upper edge, black until now. The square override fills the whole
        // element and brings its blue corner here.
        Assert.Equal(Blue, player.ColourAt(new(285, 600)));
    }

    [Fact]
    public void A_picture_that_was_flat_is_whole_while_it_grows()
    {
        var picture = new Picture { Sprite = Framed() }.On("picture", Place.Centre(80, 80));
        picture.Element.Scale = new(1, 0.03f);
        player.Show(picture);
        // The picture is drawn for 80 frames at 80 * 0.03 = 2.4 units high, so that anything kept
        // from drawing it flat would be settled before it grows.
        for (var i = 0; i < 80; i++)
        {
            player.Picture().Dispose();
            player.Step();
        }
        for (var i = 1; i <= 10; i++)
        {
            picture.Element.Scale = new(1, i * 0.1f);
            player.Picture().Dispose();
        }
        picture.Element.Scale = new(1, 0.95f);
        // At 0.95 the upper edge is at 606, so the first point lies 6 below it in the blue corner.
        // Both colours must be there, not just a part of the picture.
        Assert.Equal((Blue, Green), (player.ColourAt(new(285, 600)), player.ColourAt(new(320, 568))));
    }

    [Fact]
    public void Pixels_are_freed_when_nothing_shows_them_and_read_again_when_something_does()
    {
        var (shown, gone) = (Framed(), Framed());
        Assert.Equal([Green], Look(new() { Sprite = gone }, (40, 40)));
        // Showing the second sprite takes the first off the stage, which makes its pixels unused.
        Assert.Equal([Green], Look(new() { Sprite = shown }, (40, 40)));
        Pictures.FreeUnused();
        Assert.Equal(Green, player.ColourAt(new(320, 568)));
        // One read for each sprite: the one still on the stage kept its pixels through the
        // freeing.
        Assert.Equal(2, reads);
        Assert.Equal([Green], Look(new() { Sprite = gone }, (40, 40)));
        Assert.Equal(3, reads);
    }
}
