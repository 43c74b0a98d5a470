namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.Keyboard;

// Each clue has a row, so up and down lead from clue to clue.
public sealed partial class PuzzleController : IKeyboardWalker
{
    /// <summary>The first one of the selected clue, or else of the board, that is still to be filled.</summary>
    public SlotController NextOpenCell =>
        ControllerOf(
            (Puzzle.CifraSelecionada?.Slots ?? [])
                .Concat(Puzzle.Cifras.SelectMany(static clue => clue.Slots))
                .First(static cell => !cell.Validado)
        );

    public string? DueLetter => Puzzle.CifraSelecionada?.SlotSelecionado?.LetraCorreta;

    public void Walk(int right, int down)
    {
        if (down != 0)
            WalkToClue(back: down < 0);
        else if (
            Puzzle.CifraSelecionada is { SlotSelecionado: { } cell } clue
            && clue.Slots.ElementAtOrDefault(cell.Indice + right) is { } next
        )
            OnSlotClick(ControllerOf(next));
    }

    public void WalkToClue(bool back)
    {
        if (!Stage.Pointers.Reaches(back ? ArrowPreviousCifra : ArrowNextCifra))
            return;
        if (back)
            OnPreviousCifraClick();
        else
            OnNextCifraClick();
    }
}
