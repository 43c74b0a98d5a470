/*
 * Fills a list with one row per clue and marks the selected one. Setup makes the rows and must run
 * first; Select then lights a row, scrolls to it and shows the outline, and Deselect undoes the
 * marking.
 */
namespace Quorvel.Pelliwick.View.Crossword;

using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Vfx;

/// <summary>A list of clues. The one that holds the selected clue wears an outline.</summary>
public sealed class CrosswordTabView : Component
{
    /// <summary>
    /// Rows by the Id of their clue; Select throws for an Id that Setup did not add.
    /// </summary>
    readonly Dictionary<Guid, CrosswordTabItemView> items = [];

    public required Box Outline { get; init; }

    public required Label Title { get; init; }

    public required Element Container { get; init; }

    public required CrosswordTabScrollVfx TabScrollVfx { get; init; }

    public CrosswordTabItemView? SelectedTabItem { get; private set; }

    public void Setup(string title, IEnumerable<ICifraCrossword> clues, Action<ICifraCrossword> onClick)
    {
        Title.Text = title;
        foreach (var clue in clues)
        {
            var item = items[clue.Id] = Container.Make(CrosswordTemplates.TabItem);
            item.Text.Text = clue.Dica;
            item.Button.Clicked += () => onClick(clue);
            item.Select(false);
        }
        Deselect();
    }

    /// <summary>
    /// Does not clear the row selected before, so call Deselect first when moving within the same
    /// list.
    /// </summary>
    public void Select(Guid clue)
    {
        SelectedTabItem = items[clue];
        SelectedTabItem.Select(true);
        // The row's centre is converted to the container's own coordinates, so the result does not
        // depend on how far the list is scrolled.
        TabScrollVfx.ScrollToPosition(Container.ToLocal(SelectedTabItem.Element.WorldCentre).Y);
        ShowSelected(true);
    }

    /// <summary>
    /// Harmless when nothing is selected; Setup relies on that to give the list its first look.
    /// </summary>
    public void Deselect()
    {
        SelectedTabItem?.Select(false);
        SelectedTabItem = null;
        ShowSelected(false);
    }

    protected override void Created() => Updates = false;

    void ShowSelected(bool selected) =>
        (Outline.Element.Active, Title.Colour) = (selected, selected ? Colour.Yellow : Colours.Parse("#b9aef0"));
}
