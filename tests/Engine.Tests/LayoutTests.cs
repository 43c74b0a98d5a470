/*
 * Checks the sizes and positions that row, column, grid and aspect components give to the elements
 * of a tree. The expected numbers are mostly written as sums, so that the share of padding, gaps
 * and neighbours can be read from them. Positions here count from the middle of the parent, with y
 * upwards. xUnit builds a new instance for each test case, so no player is shared between them.
 */
namespace Quorvel.Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    static Element Cell(string name, float width, float height) => new(name, Place.Centre(width, height));

    [Fact]
    public void A_row_shares_spare_room_and_leaves_out_what_is_ignored_or_off()
    {
        var wide = new Element("wide", Place.Centre(50, 40)) { new LayoutItem { Flexible = new(1, 1) } };
        var row = new Element("row", Place.Centre(300, 100))
        {
            new RowLayout
            {
                Padding = new(10, 0, 20, 0),
                Spacing = 5,
                Align = new(0, 0.5f),
            },
            Cell("a", 60, 40),
            wide,
            Cell("off", 90, 10),
        };
        row.Children[2].Active = false;
        player.Show(row);
        // Padding takes 10 + 20, a takes 60 and the single gap 5, which leaves 205. The cell that
        // is off costs neither its 90 nor a second gap.
        Assert.Equal(new Vector2(300 - 30 - 60 - 5, 100), wide.Size);
        // The left edge is at -150; 10 of padding and half of the cell's 60 put its middle at
        // -110.
        Assert.Equal(new Vector2(-150 + 10 + 30, 0), row.Children[0].LocalPosition);

        // Switched on, the cell takes its 90 and a second gap of 5, so wide has 110 left, with no
        // frame stepped in between.
        row.Children[2].Active = true;
        Assert.Equal(300 - 30 - 60 - 90 - 10, wide.Width);
    }

    [Fact]
    public void A_layout_that_was_off_puts_things_back_when_it_is_on_again()
    {
        var column = new ColumnLayout();
        player.Show(new Element("column", Place.Centre(100, 100)) { column, Cell("a", 50, 40) });
        var cell = player.Find("a");
        column.Active = false;
        cell.Y = -300;
        Assert.Equal(-300, cell.Y);
        column.Active = true;
        // The column is filled from its top at 50, less half of the cell's 40. The -300 written
        // while the layout was off is lost.
        Assert.Equal(30, cell.Y);
    }

    [Fact]
    public void A_column_that_fits_its_content_grows_with_nested_groups_before_the_next_line_of_code()
    {
        var inner = new Element("inner", Place.Centre(100, 0))
        {
            new ColumnLayout { FitHeight = true, Spacing = 10 },
            Cell("a", 50, 40),
        };
        var outer = new Element("outer", Place.Centre(200, 0))
        {
            new ColumnLayout { FitHeight = true, Padding = 5 },
            inner,
            Cell("b", 50, 30),
        };
        player.Show(outer);
        Assert.Equal(40 + 30 + 10, outer.Height);

        // The change has to climb two levels: inner becomes 40 + 10 + 60 = 110, and outer 110 + 30
        // + 10 of padding = 150.
        inner.Add(Cell("c", 50, 60));
        Assert.Equal(40 + 10 + 60 + 30 + 10, outer.Height);
        // A destroyed child stops counting at once, and its gap goes with it.
        inner.Children[0].Destroy();
        Assert.Equal(60 + 30 + 10, outer.Height);
    }

    [Fact]
    public void A_grid_fills_row_by_row()
    {
        var grid = new Element("grid", Place.Centre(230, 400))
        {
            new GridLayout
            {
                Cell = new(50),
                Spacing = 10,
                RowSpacing = 20,
                Columns = 3,
            },
        };
        for (var i = 0; i < 5; i++)
            grid.Add(Cell($"{i}", 1, 1));
        player.Show(grid);
        // The first column is at -115 + 25 = -90, and the next ones follow at 50 + 10 apart.
        Assert.Equal([-90f, -30, 30, -90, -30], grid.Children.Select(static cell => cell.LocalPosition.X));
        Assert.Equal(200 - 25 - 70, grid.Children[3].LocalPosition.Y);
    }

    [Fact]
    public void Sizes_are_right_in_the_call_that_makes_things()
    {
        // Added to the root directly and not through the player, so that no frame is stepped
        // before the sizes are read.
        player.Stage.Root.Add(
            new Element("row", Place.Centre(300, 100))
            {
                new RowLayout { FitWidth = true },
                new Element("cell", Place.Centre(50, 10)) { new AspectFit { Ratio = 0.5f } },
                Cell("a", 30, 40),
            }
        );
        var cell = player.Find("cell");
        // The height follows from the width, 50 / 0.5 = 100, and the row fits 50 + 30 = 80.
        Assert.Equal((100, 80), (cell.Height, cell.Parent!.Width));
        cell.Width = 80;
        Assert.Equal((160, 110), (cell.Height, cell.Parent.Width));
    }

    [Theory]
    [InlineData(AspectMode.Inside, 200, 100)]
    [InlineData(AspectMode.Cover, 800, 400)]
    public void An_aspect_follows_the_size_of_its_parent(AspectMode mode, float width, float height)
    {
        var child = new Element("child", Place.Fill)
        {
            new AspectFit { Ratio = 2, Mode = mode },
        };
        var parent = new Element("parent", Place.Centre(100, 100)) { child };
        player.Show(parent);
        parent.Size = new(200, 400);
        // With ratio 2 in 200 x 400, Inside is bound by the width (200 x 100) and Cover by the
        // height (800 x 400).
        Assert.Equal(new Vector2(width, height), child.Size);
    }
}
