namespace Quorvel.Pelliwick.View;

/// <summary>Cards in columns that share the width of the screen and keep their shape.</summary>
public sealed class GridView : Component
{
    public required GridLayout GridLayoutGroup { get; init; }

    public required int GridColums { get; init; }

    // The size for which a card was drawn.
    public required float CardWidth { get; init; }

    public required float CardHeight { get; init; }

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
        var width = (Element.Width - grid.Padding.Sum.X - grid.Spacing * (GridColums - 1)) / GridColums;
        grid.Cell = new(width, CardHeight * width / CardWidth);
        foreach (var item in Items)
            item.FixLayout();
    }
}
