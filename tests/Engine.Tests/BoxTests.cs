/*
 * Draws single boxes with Player and compares the colours of chosen points with expected ones.
 * Look puts a box in the middle of the stage and turns points counted from its upper left corner
 * into stage positions, and Name shortens a colour to three hex digits, so small rounding
 * differences don't matter. The last test keeps one box and changes it between frames, to show
 * that changes are redrawn and that drawing stops when nothing changes.
 */
namespace Quorvel.Engine.Tests;

using SkiaSharp;

public sealed class BoxTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    /// <summary>Shows the box, 100 x 100, and returns the colours at these points from its upper left corner.</summary>
    string[] Look(Box box, params (float X, float Y)[] points)
    {
        // Look runs several times in a test, so the previous box has to go before the next is
        // shown.
        player.Stage.Root.DestroyChildren();
        player.Show(new Element("box", Place.Centre(100, 100)) { box });
        // Stage y runs upwards while points count downwards. The box's upper left corner is at
        // (270, 618), so (50, 1) becomes (320, 617).
        return [.. points.Select(point => Name(player.ColourAt(new(270 + point.X, 618 - point.Y))))];
    }

    /// <summary>
    /// Division by 16 keeps the upper four bits of a channel: 115 gives 7, and so does anything
    /// from 112 to 127.
    /// </summary>
    static string Name(SKColor colour) => $"{colour.Red / 16:x}{colour.Green / 16:x}{colour.Blue / 16:x}";

    [Fact]
    public void A_gradient_runs_its_way_and_corners_are_round()
    {
        Assert.Equal(["f00", "00f"], Look(new() { Fill = Fill.Down("#ff0000", "#0000ff") }, (50, 1), (50, 98)));
        // At 90 degrees the gradient runs from left to right with its stops at 20 and 80, so x =
        // 18 and x = 82 lie just outside them and show pure colours.
        Assert.Equal(
            ["f00", "00f"],
            Look(new() { Fill = Fill.Down("#ff0000", "#0000ff").At(0.2f, 0.8f) with { Angle = 90 } }, (18, 1), (82, 98))
        );
        Assert.Equal(["f00", "00f", "00f"], Look(new() { Fill = Fill.Round("#ff0000", "#0000ff") }, (50, 50), (1, 50), (1, 1)));
        // The radii go clockwise from the upper left. Point (4, 4) is about 37 from the centre of
        // its corner's circle, more than the radius 30, so it stays black.
        Assert.Equal(
            ["000", "f00", "f00", "000"],
            Look(new() { Fill = "#ff0000", Corners = new(30, 0, 4, 50) }, (4, 4), (98, 1), (96, 96), (8, 92))
        );
    }

    [Fact]
    public void Shadows_lie_around_the_box_or_in_it()
    {
        // The shadow is moved down by 10, so it shows from 100 to 110 below the box's top: 105 is
        // green and 115 is background.
        Assert.Equal(
            ["f00", "0f0", "000"],
            Look(
                new()
                {
                    Fill = "#ff0000",
                    Radius = 20,
                    Shadows = [Shadow.Of(0, 10, 0, 0, "#00ff00")],
                },
                (50, 98),
                (50, 105),
                (50, 115)
            )
        );
        Assert.Equal(
            ["00f", "0f0", "000"],
            Look(new() { Fill = "#0000ff", Shadows = [Shadow.Of(0, 0, 0, 4, "#00ff00")] }, (50, 1), (-2, 50), (-6, 50))
        );
        Assert.Equal(
            ["fff", "f00", "f00"],
            Look(
                new()
                {
                    Fill = "#ff0000",
                    Radius = 20,
                    Shadows = [Shadow.Inner(0, 5, 0, 0, "#ffffff")],
                },
                (50, 2),
                (50, 8),
                (50, 98)
            )
        );
        // A shadow is not seen through the box that throws it.
        Assert.Equal(
            ["000", "0f0"],
            Look(new() { Fill = "#00000000", Shadows = [Shadow.Of(0, 0, 0, 4, "#00ff00")] }, (50, 50), (-2, 50))
        );
        // The three points move outwards through a blurred white shadow. Its greys can be compared
        // as text because the digits 0 to 9 sort before a to f in ordinal order.
        var soft = Look(
            new() { Fill = "#ff0000", Shadows = [Shadow.Of(0, 0, 20, 0, "#ffffff")] },
            (50, 101),
            (50, 110),
            (50, 140)
        );
        Assert.True(string.CompareOrdinal(soft[0], soft[1]) > 0 && soft[1] != "000" && soft[2] == "000", string.Join(" ", soft));
    }

    [Fact]
    public void A_box_that_changes_is_right_in_every_frame_and_comes_to_rest()
    {
        var box = new Box { Fill = "#ff0000", Radius = 10 };
        Look(box);
        for (var width = 10; width <= 90; width += 20)
        {
            box.Element.Size = new(width, 100);
            player.Step();
            // The box stays centred on x = 320, so its right edge is at 320 + width / 2. Two units
            // inside must be red and two outside black, straight after one step.
            Assert.Equal(
                ["f00", "000"],
                new[] { -2f, 2 }.Select(beyond => Name(player.ColourAt(new(320 + width / 2f + beyond, 568))))
            );
        }
        // After two pictures without a change the stage must ask for no more drawing. The change
        // of Alpha below must still show: 0.45 of 255 is about 115, hence 7.
        player.Picture().Dispose();
        player.Picture().Dispose();
        Assert.False(player.Stage.NeedsDrawing);
        box.Alpha = 0.45f;
        Assert.Equal("700", Name(player.ColourAt(new(320, 616))));
    }
}
