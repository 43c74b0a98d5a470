namespace Quorvel.Engine;

/// <summary>Children in cells of one size, row by row.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 Cell
    {
        get;
        set => Change(ref field, value);
    } = new(100);

    /// <summary>The room between rows; <see cref="LayoutGroup.Spacing"/> is that between columns.</summary>
    public float RowSpacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>How many columns; 0 takes as many as fit.</summary>
    public int Columns
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>How many rows, with as many columns as that needs; 0 leaves it to <see cref="Columns"/>.</summary>
    public int Rows
    {
        get;
        set => Change(ref field, value);
    }

    public override Vector2 Measure(float width)
    {
        var (columns, rows) = Count(Placed().Count, width);
        return Extent(columns, rows) + Padding.Sum;
    }

    protected internal override void Arrange()
    {
        var children = Placed();
        var room = Element.RawSize - Padding.Sum;
        var (columns, rows) = Count(children.Count, Element.RawSize.X);
        var corner = new Vector2(Padding.Left, Padding.Top) + (room - Extent(columns, rows)) * Align;
        for (var i = 0; i < children.Count; i++)
            children[i]
                .PlaceByLayout(corner + new Vector2(i % columns * (Cell.X + Spacing), i / columns * (Cell.Y + RowSpacing)), Cell);
    }

    Vector2 Extent(int columns, int rows) =>
        new(columns * Cell.X + Math.Max(0, columns - 1) * Spacing, rows * Cell.Y + Math.Max(0, rows - 1) * RowSpacing);

    (int Columns, int Rows) Count(int cells, float width)
    {
        var columns =
            Rows > 0 ? (cells + Rows - 1) / Rows
            : Columns > 0 ? Columns
            : float.IsInfinity(width) ? cells
            : (int)((width - Padding.Sum.X + Spacing + 0.01f) / (Cell.X + Spacing));
        columns = Math.Max(1, columns);
        return (columns, (cells + columns - 1) / columns);
    }
}
