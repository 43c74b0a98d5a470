namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Text;

// The line between the board and the keyboard that shows the selected clue.
public sealed partial class PuzzleController
{
    /// <summary>None where the clues stand beside their rows.</summary>
    public Label? CifraHintText { get; init; }

    /// <summary>What the text lies on; only its outline is left when there is none.</summary>
    public Box? CifraHintBox { get; init; }

    /// <summary>Shows a clue that stands beside its row in large letters.</summary>
    public CifraHintZoomController? CifraHintContainerTablet { get; private set; }

    /// <summary>The cells of the main answer side by side, where there is no line to read it in.</summary>
    public required Element MainWordLine { get; init; }

    public required Button ArrowNextCifra { get; init; }

    public required Button ArrowPreviousCifra { get; init; }

    /// <summary>The clues before which the main answer begins another word.</summary>
    public HashSet<int> TextoDaDicaSpaceIndexes { get; } = [];

    /// <summary>Shows the clue, or the main answer as far as it is known.</summary>
    public IEnumerator<Wait> SetHintText()
    {
        yield return Wait.FrameEnd;
        if (Scene.IsInputBlocked)
            Scene.DoActionWhenUnblocked(() => Run(SetHintText()));
        else
            ShowHint(
                Puzzle.CifraSelecionada is not { } cifra ? ""
                : Puzzle.RespostaPrincipalSelecionada ? MainAnswer()
                : cifra.Dica
            );
    }

    /// <summary>Selects the clue on which a finger rests, and shows it in large letters until that leaves.</summary>
    public void ZoomHint(CifraController row, bool held)
    {
        if (!held)
            CifraHintContainerTablet!.Hide();
        else if (!Scene.IsInputBlocked)
        {
            CifraHintContainerTablet!.Show(row.Cifra.Dica, row.Element);
            Puzzle.SelecionarCifra(row.Cifra, true);
            FollowCursor();
        }
    }

    void ShowHint(string text)
    {
        if (CifraHintText is null || CifraHintText.Text == text)
            return;
        CifraHintText.Text = text;
        PuzzleTemplates.PaintHint(CifraHintBox!, text.Length > 0);
        CifraHintText.Element.Y = -10;
        CifraHintText.Element.MoveYTo(0, 0.2).With(Ease.OutBack);
    }

    string MainAnswer()
    {
        var line = new StringBuilder();
        foreach (var slot in Puzzle.SlotsDaRespostaPrincipal)
        {
            if (TextoDaDicaSpaceIndexes.Contains(slot.Cifra.Indice))
                line.Append("  ");
            line.Append(slot.Validado ? slot.LetraCorreta.ToUpperCurrentLanguage() : "_").Append(' ');
        }
        return line.ToString();
    }

    void SetupDicaDaRespostaPrincipal()
    {
        var before = 0;
        foreach (var cell in SlotsDaRespostaPrincipalControllers)
        {
            var slot = cell.Slot;
            if (!UseAsianLayout && before != 0 && slot.Indice != before)
                TextoDaDicaSpaceIndexes.Add(slot.Cifra.Indice);
            before = slot.Indice;
            if (!UseTabletLayout)
                continue;
            var letter = PuzzleTemplates.MainLetter(cell, TextoDaDicaSpaceIndexes.Contains(slot.Cifra.Indice));
            letter.Clicked += () => OnSlotClick(cell);
            MainWordLine.Add(letter.Element.Parent!);
        }
    }
}
