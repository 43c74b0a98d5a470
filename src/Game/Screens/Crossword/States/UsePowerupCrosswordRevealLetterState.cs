/*
 * Plays the power-up that reveals the letter of one cell. The clue is selected and the letter
 * drawn during the animation; GoOn then treats the letter like a typed one, pushing a verdict
 * state if the clue is full and popping otherwise.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

/// <summary>The letter bug leaves the right letter in a cell.</summary>
public sealed class UsePowerupCrosswordRevealLetterState(
    CrosswordGameplayStateContext context,
    BasePowerupController powerup,
    ICifraCrosswordTransform cifra,
    Vector2 cell
) : UsePowerupCrosswordState(context, powerup, cifra, cell)
{
    protected override void AnimatePowerupAction(IUsePowerupCrosswordResult result, bool paysWithCoins)
    {
        var reveal = (IUsePowerupCrosswordRevealLetterResult)result;
        var view = Board.GetCifraController(Cifra!);
        // The player may have been at another clue, whose highlight would otherwise stay beside
        // the new one.
        if (!reveal.CifraAnterior!.CifraTransform.Equals(Cifra))
            Board.Normalizar(reveal.CifraAnterior.CifraTransform);
        view.Selecionar(Cell);
        Board.ShowHint();
        Powerup.AnimateUseAction(
            view.SlotsControllers[Cell].Element.WorldCentre,
            paysWithCoins,
            () => view.UpdateUI(Cell),
            IfStillHere(() => GoOn(reveal.PreenchimentoResult!))
        );
    }

    void GoOn(IPreenchimentoResult letter)
    {
        if (Judge(Cifra!, Cell, letter) is { } verdict)
        {
            // Pushed on top, so this state is still beneath when the verdict has played.
            Manager.PushState(verdict);
            return;
        }
        // Only for a clue with letters missing; the pop does not wait for the crossing animation.
        ShowVerdict(letter.ValidarCifraCruzadaResult, Cell, letter.PropagacoesDaCifraCruzada);
        Manager.PopState();
    }
}
