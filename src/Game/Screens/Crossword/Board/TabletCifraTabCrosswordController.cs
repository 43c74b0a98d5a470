namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.View.Crossword;

/// <summary>All clues in two lists, one for each direction.</summary>
public sealed class TabletCifraTabCrosswordController : Component
{
    public required CrosswordTabView AcrossTabView { get; init; }

    public required CrosswordTabView DownTabView { get; init; }

    /// <summary>Lies beside the lists, and is the wider the more columns the grid has.</summary>
    public required Element PlayArea { get; init; }

    /// <summary>The line of the selected clue; null before there is one.</summary>
    public CrosswordTabItemView? SelectedItem => AcrossTabView.SelectedTabItem ?? DownTabView.SelectedTabItem;

    public void Setup(IPuzzleCrossword puzzle, Action<ICifraCrosswordTransform> onClick)
    {
        Fill(AcrossTabView, "crossword_tablet_cifra_container_across", CifraDirection.Across);
        Fill(DownTabView, "crossword_tablet_cifra_container_down", CifraDirection.Down);

        void Fill(CrosswordTabView tab, string title, CifraDirection direction) =>
            tab.Setup(
                Localizable.GetTranslation(title),
                puzzle.Cifras.Where(clue => clue.CifraTransform.Direction == direction),
                clue => onClick(clue.CifraTransform)
            );
    }

    public void OnCifraSelectedChanged(ICifraCrossword selectedCifra)
    {
        AcrossTabView.Deselect();
        DownTabView.Deselect();
        (selectedCifra.CifraTransform.Direction == CifraDirection.Down ? DownTabView : AcrossTabView).Select(selectedCifra.Id);
    }

    /// <summary>Must come before the grid is built.</summary>
    public void Divide(int columns)
    {
        var seam = 0.5f - 0.0375f * Math.Clamp(columns - 5, 0, 4);
        Element.AnchorMax = Element.AnchorMax with { X = seam };
        PlayArea.AnchorMin = PlayArea.AnchorMin with { X = seam };
    }

    protected override void Created() => Updates = false;
}
