/*
 * Shows one clue as a row whose background and text colour tell whether it is selected; the
 * background is hidden through its alpha and stays in the tree.
 */
namespace Quorvel.Pelliwick.View.Crossword;

/// <summary>A clue in a list.</summary>
public sealed class CrosswordTabItemView : Component
{
    public required Box Background { get; init; }

    public required Label Text { get; init; }

    public required Clickable Button { get; init; }

    public void Select(bool selected) => (Background.Alpha, Text.Colour) = selected ? (1, Colour.Yellow) : (0, Colour.Paper0);

    protected override void Created() => Updates = false;
}
