namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Where the player wants to go after a right answer; nowhere in particular when both are null.</summary>
public sealed record CifraCorrectCrosswordStateResult(
    ICifraCrosswordTransform? CifraTransform = null,
    Vector2? SlotCoordinates = null
);

/// <summary>A right answer shines. The player can go on before it has ended.</summary>
public sealed class CifraCorrectCrosswordState(
    CrosswordGameplayStateContext context,
    ICifraCrosswordTransform cifra,
    Vector2 cell,
    IPreenchimentoResult preenchimento
) : CrosswordGameplayBaseState(context)
{
    CifraCorrectCrosswordStateResult result = new();

    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        Board.Normalizar(cifra);
        Screen.AnimarRespostaDaCifraCorretaEPropagar(
            cifra,
            cell,
            preenchimento.PropagacoesDaCifraPreenchida,
            IfStillHere(Manager.PopState)
        );
        ShowVerdict(preenchimento.ValidarCifraCruzadaResult, cell, preenchimento.PropagacoesDaCifraCruzada);
    }

    public override IStateExitValue Cleanup() => new StateExitValue(typeof(CifraCorrectCrosswordState), result);

    public override void OnClickSlot(Vector2 other)
    {
        if (CifraAt(other) is { } clue && !clue.CifraTransform.Equals(cifra))
            GoTo(new(SlotCoordinates: other));
    }

    public override void OnClickCifra(ICifraCrosswordTransform other)
    {
        if (!other.Equals(cifra))
            GoTo(new(other));
    }

    public override void OnClickNextCifra() => OnClickCifra(Puzzle.ProximaCifra());

    public override void OnClickPreviousCifra() => OnClickCifra(Puzzle.CifraAnterior());

    /// <summary>The next answer can be typed at once; there is nothing in it yet to take out.</summary>
    public override void OnKeyboardKeyPressed(string key)
    {
        if (string.IsNullOrEmpty(key))
            return;
        OnClickNextCifra();
        if (Manager.CurrentState() is TypingOnCifraCrosswordState next)
            next.OnKeyboardKeyPressed(key);
    }

    void GoTo(CifraCorrectCrosswordStateResult place)
    {
        result = place;
        Manager.PopState();
    }
}
