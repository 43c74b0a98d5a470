namespace Quorvel.Pelliwick.View;

/// <summary>Cards in columns that share the width of the screen and keep their shape.</summary>
public sealed class GridView : Component
{
    public required GridLayout GridLayoutGroup { get; init; }

    /// <summary>To be set before <see cref="Setup"/>.</summary>
    public required int GridColums { get; set; }

    // The size for which a card was drawn.
    public required float CardWidth { get; init; }

    public required float CardHeight { get; init; }

    /// <summary>No card gets wider.</summary>
    public float WidestCard { get; init; } = float.PositiveInfinity;

    public List<GridLayoutElement> Items { get; private set; } = [];

    /// <param name="archiveCards">The cards that lie in the grid. The list goes over to the grid, which empties it at its
    /// end.</param>
    public void Setup(List<GridLayoutElement> archiveCards)
    {
        Items = archiveCards;
        Run(GridSetup());
    }

    protected override void Destroyed() => Items.Clear();

    IEnumerator<Wait> GridSetup()
    {
        yield return Wait.FrameEnd;
        var grid = GridLayoutGroup;
        var width = MathF.Min(WidestCard, (Element.Width - grid.Padding.Sum.X - grid.Spacing * (GridColums - 1)) / GridColums);
        grid.Columns = GridColums;
        grid.Cell = new(width, CardHeight * width / CardWidth);
        foreach (var item in Items)
            item.FixLayout();
    }
}
