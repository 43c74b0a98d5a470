/*
 * Plays the typo animation on the clue just filled, then gives the clue its normal look again and
 * pops back to the state beneath.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;
using Quorvel.Pelliwick.State.Interface;

/// <summary>A nearly right answer keeps what is right in it.</summary>
public sealed class CifraTypoCrosswordState(
    CrosswordGameplayStateContext context,
    ICifraCrosswordTransform cifra,
    Vector2 cell,
    IPreenchimentoResult preenchimento
) : CrosswordGameplayBaseState(context)
{
    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        // Both forced non-nulls rest on Judge, which builds this state only when the filled clue
        // was judged a typo.
        Board.AnimarRespostaDaCifraComTypo(
            cifra,
            preenchimento.ValidarCifraPreenchidaResult!.TypoResult!,
            IfStillHere(() =>
            {
                Board.Normalizar(cifra);
                Manager.PopState();
            })
        );
        // The crossing clue plays alongside without a callback, so only the animation above
        // decides when to pop.
        ShowVerdict(preenchimento.ValidarCifraCruzadaResult, cell, preenchimento.PropagacoesDaCifraCruzada);
    }
}
