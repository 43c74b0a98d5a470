/*
 * Plays the wrong-answer animation on the clue just filled, then gives the clue its normal look
 * again and pops back to the state beneath.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;
using Quorvel.Pelliwick.State.Interface;

/// <summary>A wrong answer is marked.</summary>
public sealed class CifraWrongCrosswordState(
    CrosswordGameplayStateContext context,
    ICifraCrosswordTransform cifra,
    Vector2 cell,
    IPreenchimentoResult preenchimento
) : CrosswordGameplayBaseState(context)
{
    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        Board.AnimarRespostaDaCifraErrada(
            cifra,
            cell,
            IfStillHere(() =>
            {
                // Comes before the pop, because a typing state beneath selects its clue again on
                // Resume and that highlight must stay.
                Board.Normalizar(cifra);
                Manager.PopState();
            })
        );
        // Does nothing when the letter settled no crossing clue, as the result is then null.
        ShowVerdict(preenchimento.ValidarCifraCruzadaResult, cell, preenchimento.PropagacoesDaCifraCruzada);
    }
}
